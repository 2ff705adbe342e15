#pragma once

#include "fileio/fileOpenType.h"
#include "fileio/fileResult.h"

#include <QObject>
#include <QStringList>

class cellList;
class designAside;
class layoutDesign;
class errorreport;

// What all readers of layouts share: how the cells of a file join the design that was open before. A reader for import
// or update takes the design's list of cells out of the drawing field (`previous`), reads into an empty one, and hands
// both over. Also the macros that stand for whole designs.
class filegeneral : public QObject {
    Q_OBJECT
 public:
    explicit filegeneral(QObject* parent = nullptr, const char* = nullptr) : QObject(parent) {}

    // Binds references that only know a name: to cells of the file, then, except on open, to cells of the design. An
    // empty cell is added for a name that neither has. Afterwards the cells are clean and free of cycles. The report
    // names what a file lacks that should be whole.
    static void resolveBrockenCellrefs(errorreport* report, layoutDesign* design, cellList* previous, fileOpenType type,
                                       bool isWhole = true);
    // Scales the cells of the file, when its database unit differs, and gives the design its own unit back.
    static void fitDifferentDatabaseunits(errorreport* report, layoutDesign* design, double previousUnits);
    static QString roundedTo(double units);  // tells the user that shapes lost precision
    static void import(errorreport* report, layoutDesign* design, cellList* previous);
    static void update(errorreport* report, layoutDesign* design, cellList* previous);
    // All of this in its order: what a reader calls when the design holds the cells of the file. Shows the top cell.
    // False: the user doesn't want the update.
    static bool finishLoad(errorreport* report, layoutDesign* design, designAside& aside, fileOpenType type);

    // A macro that restores the window's layout, schematic, pictures and layers from files beside it.
    static fileResult saveBundle(QString fileName, layoutDesign* design);
    static QString layoutOfBundle(const QString& fileName);  // the files beside it
    static QString sheetsOfBundle(const QString& fileName);
    static bool isOfBundle(const QString& file);     // the layout or the sheets of one that lies beside them
    static bool isAsSaved(const QString& fileName);  // nobody has added a line to the bundle, which the next save drops
    static QStringList layerStatements(const QString& bundle);  // that set them up, whichever are in use
    // But for that of the sheets, about which their window asks.
    static QStringList foreignBundleFiles(const QString& fileName, layoutDesign* design);
    // A macro that loads files closes the open design, whatever it is chosen for. A dump joins it, unless it is opened.
    static bool replacesDesign(const QString& fileName);
    // Runs a bundle or dump macro in the design's window.
    static fileResult openBundle(QString fileName, layoutDesign* design, fileOpenType type);
    // A macro that adds the selected elements of the current cell to the cell that is current when it runs.
    static fileResult saveDump(QString fileName, layoutDesign* design);
};
