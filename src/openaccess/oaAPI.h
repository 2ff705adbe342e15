#pragma once

#include "fileio/fileResult.h"

#include <QList>
#include <QString>
#include <QStringList>

#include <functional>
#include <memory>

class QObject;
class QPluginLoader;
class component;
class errorreport;
class layoutDesign;
class libraryFile;
class netListDevice;
class oaPlugInCore;
class oaPlugInHelper;
class propertyItem;
class razive;
class schematicDisplay;
class sheet;
struct oaView;

// Everything that the program asks of the OpenAccess plug-in. The plug-in is loaded at the first request that needs it;
// without it, questions get empty answers and commands say why. Any thread may ask.
//
// A view has a name of one of two forms: that of a file, "library/cell/view/name.oa", or "library|cell|view". What the
// program keeps as the file name of a library is its name with ".oa".
class oaAPI {
 public:
    static bool available();
    static bool demand();    // the same for commands: false is told
    static bool isLoaded();  // never loads
    static bool isBusy();    // with a file, a view or a netlist: another one would wait
    static bool openAccess() { return available(); }
    static void about();
    static void showNoOa();  // tells the user why there is no OpenAccess

    // --- The file of the plug-in. A change counts from the next start.
    static QString getPluginFilename();  // searches when none is chosen
    static void setPluginFilename(QString file);
    static void setKnownPlugins(QStringList files);
    static QStringList getKnownPlugins();  // searches when there is none of them any more
    static QString searchPlugIn();

    // --- Libraries, cells and views
    static QStringList getLibs();
    static QString getLib();                                              // asks the user; empty when he cancels
    static bool getView(QString* library, QString* cell, QString* view);  // likewise; false leaves them alone
    static QStringList getCellNames(QString library);
    static QStringList getViewNames(QString library, QString cell);
    static QString getViewType(QString library, QString cell, QString view);  // "schematic", or something of a layout
    static QStringList getComponents(QString library, QString path);
    static bool existComponent(QString library, QString cell);
    static QString getComponentFile(const QString& library, const QString& cell);  // empty where nobody can tell
    static bool hasOriginal(const component& c);  // made by others, and left when the program's texts go
    static QString getViewFile(const oaView& v);  // empty for one that isn't there
    static QString getLibName(QString path);      // of a library's folder; else empty
    static QString getLibPath(QString library);
    static bool isLib(QString path);
    static bool isLib(QString library, QString path) { return checkLib(library, path, false); }
    static bool checkLib(QString library, QString path, bool flag);
    static bool isOaLibrary(QString path, QString* library, QString* libraryPath);
    static QString libraryOf(const QString& file);  // that the name of a file means, known or not
    static void registerLibrary();                  // asks for the folder
    static void registerLibrary(QString directory);
    static bool showCellInfo(QList<propertyItem>* properties);  // true: the user has cleared them

    // --- Layouts
    static fileResult raziveLoad(QString file, layoutDesign* design);
    static fileResult raziveLoad(QString library, QString cell, QString view, layoutDesign* design);
    static fileResult raziveImport(QString file, layoutDesign* design);
    static fileResult raziveUpdate(QString file, layoutDesign* design);
    static fileResult raziveSaveCurrentCell(QString file, layoutDesign* design);  // to where the cell came from
    static QString savedView(const layoutDesign* design);                         // as "library|cell|view"
    static QString savedFile(const layoutDesign* design);                         // of that view
    static bool changedElsewhere(const layoutDesign* design);  // that view, since it was read or saved here
    // The view that this would replace, when the cell neither came from it nor was saved there before.
    static QStringList foreignViews(const QString& file, layoutDesign* design);

    // --- Schematics, components and netlists
    static fileResult schematicLoad(schematicDisplay* display, QString file);
    static fileResult schematicLoad(QString library, QString cell, QString view, schematicDisplay* display);
    static fileResult schematicSave(schematicDisplay* display, QString file);  // the current sheet
    static QString savedView(const schematicDisplay* display);
    static QString savedFile(const schematicDisplay* display);
    static bool changedElsewhere(const schematicDisplay* display);
    static QStringList foreignViews(const QString& file, schematicDisplay* display);
    static component loadComponent(QString name, QString library);
    // The sheet that a component of a library has its netlist texts from; null for one with texts of its own.
    static std::unique_ptr<sheet> loadBlock(component* c);
    // What a sheet remembers of its component, which may have got another name or be deleted by now.
    static component getBlock(const oaView& v);
    static void keepBlock(const component& c);
    static void writeBlock(const component& c);                                  // the same inside a transfer
    static component* findBlock(const oaView& v);                                // made of that sheet; null for none
    static component* findBlockIn(const QString& library, const QString& cell);  // made of any sheet there
    // The lines that tell which names the components of a library got, and where they went.
    static std::shared_ptr<const libraryFile> getRenamed(const QString& library);
    static void keepNewName(const QString& library, const QString& name, const QString& line);
    static void writeSymbol(component* c);
    static bool writeRaziveData(QString library, QString cell, QString text);
    static bool removeRaziveData(QString library, QString cell);
    static bool netlistLoad(QString name, razive* window);  // as that of the current cell
    static void netlistLoad(razive* window);                // from where the current cell came
    // Brings a device's cell into the design and names it in the device. Negative: done; else what a rule answers.
    static int loadLibraryCell(netListDevice* device, QString libraryPath, QString library, QString cell, QString view,
                               layoutDesign* design, errorreport* report);

    // --- Layers
    static void loadLayerMap(QString file);  // a table of names and numbers; needs no plug-in
    static void importLayer(QString file, razive* window);

    static oaPlugInCore* plugIn;
    static QPluginLoader* plugInLoader;
    static oaPlugInHelper* helper;
    static QObject* helperObject;  // the plug-in's object, which sends the signals
    static bool loaded, loadTry;
    static QString loadError;
    static QString plugInFile;  // empty: to be searched
    static QStringList knownPlugins;

 private:
    static void load();
    static void connectPlugIn();
    static bool loadNetlist(razive* window, const std::function<oaView()>& find);
};
