#pragma once

#include "app/viewModeType.h"

#include <QList>
#include <QObject>

class guiThreadManager;
class layerManager;
class libraryManager;
class razive;
class schematic;
class textEdit;

// The open editor windows of the program. An entry pairs a layout window with at most one schematic window; at most
// 127 entries are used. Every operation may be called from any thread. Windows are not owned here: they destroy
// themselves when closed and leave the registry first.
class project : public QObject {
    Q_OBJECT

 public:
    razive* raziveWindow = nullptr;
    schematic* schematicWindow = nullptr;
    bool reserved = false;  // for a window that is being built

    static project projects[128];
    static QList<textEdit*> notewerks;  // the open text editors, oldest first
    static textEdit* centralNotewerk;
    static guiThreadManager* staticProject;
    static layerManager* layerManagerWindow;
    static libraryManager* libManager;
    static bool defaultGui;  // false: the host builds the menus and toolbars of new windows
    static bool disable3d;

    static void init();
    static bool buildingWindow();  // GUI thread: a window's constructor is running, so don't ask for another one

    // New windows; null when the table is full.
    static razive* newRazive(viewModeType mode = viewModeType::configured);
    static schematic* newSchematic();
    static void closeRazive(razive* window);
    static void closeSchematic(schematic* window);
    static bool validRazive(razive* window);
    static bool validSchematic(schematic* window);
    static bool hasSchematic(razive* window) { return schematicBeside(window); }
    static schematic* schematicBeside(razive* window);  // the partner if there is one; null for none
    static razive* layoutBeside(schematic* window);     // likewise

    // The partner window, made and linked on demand.
    static schematic* getSchematic(razive* window);
    static razive* getRazive(schematic* window);
    static void link(razive* layoutWindow, schematic* schematicWindow);

    static razive* getRazive();  // the first one, made on demand
    // For other files: without unsaved changes, and without a partner that the user knows.
    static bool isFree(razive* window);
    static bool isFree(schematic* window);
    static razive* getFreeRazive();  // the first one, made on demand
    static schematic* getFreeSchematic();
    static void abortMacros(razive* window);  // those that text editors run on it
    static QList<razive*> layoutWindows();
    static razive* getNextRazive(razive* window);  // cyclic; null for an unregistered window
    static double getUserunits();                  // of the window that the user works in

    static void addNotewerk(textEdit* editor);     // a text editor that has been built
    static void removeNotewerk(textEdit* editor);  // one that goes
    static textEdit* getCentralNotewerk();
    static textEdit* getOpenNotewerk();  // where reports go

    static void showLayerManager(razive* window);
    static void showLibraryManager();
    static int XInitThreads();
};
