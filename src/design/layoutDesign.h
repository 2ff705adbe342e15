#pragma once

#include "database/arrayNodes.h"
#include "design/designMutex.h"
#include "design/deviceChanges.h"
#include "design/macroRecorder.h"
#include "design/rememberedCell.h"
#include "design/ruleMarkers.h"
#include "design/scriptCalls.h"
#include "fileio/describedCells.h"
#include "fileio/fileResult.h"
#include "fileio/knownFiles.h"
#include "geometry/propertyItem.h"

#include <QDateTime>
#include <QHash>
#include <QList>
#include <QRect>
#include <QSet>
#include <QStringList>

#include <atomic>
#include <functional>
#include <map>
#include <memory>
#include <mutex>
#include <optional>
#include <set>
#include <unordered_map>
#include <vector>

class cell;
class cellList;
class element;
class elementList;
class layerTranslator;
class layersOfDesign;
class netList;
class cellSearch;
class undoSteps;

// An open design: a list of cells, one of them current, with its units, its lock and its history. It needs no window
// and no application: files, rules, layer operations and scripts work on it.
//
//     layoutDesign design;
//     if (design.openFile("chip.gds")) design.saveFile("chip.oas");
//
// A canvas that shows it (drawingField) derives from it and overrides what stands at the end. Operations neither lock
// nor repaint: design/command.h does all that surrounds them.
class layoutDesign {
 public:
    layoutDesign();
    virtual ~layoutDesign();
    layoutDesign(const layoutDesign&) = delete;
    layoutDesign& operator=(const layoutDesign&) = delete;
    static QList<layoutDesign*> open();  // every one that there is

    cellList* firstCell = nullptr;  // owns every cell; new ones come first
    cell* currentCell = nullptr;    // always in the list, except while all cells are replaced
    const std::unique_ptr<cellSearch> search;
    QString libname = "unname";
    QString fileType;             // format of the file that the design came from
    double userunits = 0.001;     // size of a database unit in user units
    double databaseunits = 1e-9;  // and in metres
    QDate modificationDate, accessDate;
    QTime modificationTime, accessTime;
    int activeLayer = 1;  // of new shapes
    std::map<int, int>
        fileLayerOf;  // layers that stand for another one of the file, such as 2000; saved under its number
    // Of the masks that were read, on which no shape had the datatype 0 of new shapes.
    std::set<int> typedLayers;
    // By which readers know their cells again (gerber, filegeneral::finishLoad). They may be gone.
    std::unordered_map<const cell*, std::size_t> cellsAsRead;
    describedCells descriptions;  // of cells that another program has made
    // In micrometres, by the names of the cells: LEF files say them, and blocks are placed by them, whatever the cells
    // hold by then.
    QHash<QString, QRectF> libraryOutlines;

    // Whether the design differs from its file. Every change says so; only a successful save clears it.
    bool modified() const { return modifiedFlag; }
    void setModifyAdded();
    void setModifyChanged();
    void setModifySaved();
    void setUnsaved();                                // its file lacks something, but no shape has changed
    unsigned changeCount() const { return changes; }  // so many, idle ones among them
    void setModifyByMacro();                  // at its end; a design that it has saved or opened in the end stays saved
    std::atomic<bool> maybeModified = false;  // by a macro, which hasn't told it yet

    // --- Locks: who may use the design at a time (designMutex has the table) ---

    // The try forms never wait for work that is going on. The Gui forms are for what the user does: they wait a little
    // for the call of a script, and tell him why they refused.
    bool mutexReadTryLock();
    bool mutexReadGuiTryLock();
    void mutexReadLock();
    // Keeps changes out until another thread, which is about to read, has its own lock. Null: the design isn't free.
    std::shared_ptr<void> keepForReader();
    std::shared_ptr<void> keepForChange();  // the same for a change, which keeps everybody else out; it waits
    void mutexReadUnlock();
    bool mutexPaintTryLock();  // the paint thread only
    void mutexPaintUnlock();
    bool mutexCopyTryLock();  // to copy it for a picture, as long as no change wants it
    bool mutexCopyInterrupted();
    void mutexCopyUnlock();
    bool mutexAddGuiTryLock();  // to append finished elements, nothing else
    void mutexAddUnlock();
    bool mutexChangeTryLock();
    bool mutexChangeGuiTryLock();
    void mutexChangeLock();  // not on the GUI thread while a worker may hold the design
    bool mutexChangeLock(const std::function<bool()>& givenUp);  // false: that ended the wait
    void mutexChangeUnlock();
    void mutexInit();
    void mutexStatus();
    // Whether a macro or a script of another thread has the design to itself: it works with the entered points and the
    // active layer, so the user, who is told, can't choose them now. On the GUI thread.
    bool refusesInput();
    // While the user is asked about the design, and until that is done: no macro begins as long as somebody has this.
    std::shared_ptr<void> keepForAnswer();
    std::atomic<int> answers = 0;  // that are awaited, or carried out
    // A single call of a script changes the design, or reads much of it. Not needed: the calling thread holds a lock
    // already, and the call relies on that. Held: its script has the design for several calls, and this one, which is
    // no part of another, counts as a change like one that takes the lock. Beside: it shares its lock, and has the
    // design alone for this call. Refused: the design is in use, maybe by who waits for an answer that can't come
    // before the call has returned. A call that has another design already waits for a moment only.
    enum class callLock { taken, held, beside, notNeeded, refused };
    callLock lockForCall(bool onlyReads = false, bool isPart = true, bool hasOther = false);
    void endHeldCall();
    int takenByThread() const;  // locks that the calling one has, of any kind, with those that are lent
    void lockEnded() const;     // of the calling thread, by another one
    void unlockAfterCall(bool onlyReads = false);
    bool lockForScript(bool onlyReads);                       // for several calls; false: refused
    std::atomic<int> scriptLocks = 0;                         // of any kind, that scripts hold
    void noteScript();                                        // which is about to lock the design
    scriptCalls scripts;                                      // each call is inside while it uses the design
    static bool beginScriptCall(const layoutDesign* design);  // false: it's going, or has gone already
    void endScriptCalls();                                    // before anything of the design goes
    const std::shared_ptr<glances>& briefReads() const { return designLock.brief; }  // which need no lock
    workerThread* changer() const { return designLock.changer(); }                   // on the GUI thread

    // --- Undo: earlier states of the cell that was edited last, while it is the current one ---

    const std::unique_ptr<undoSteps> steps;  // those of scripts and macros begin and end there
    void prepareUndo();  // before a change, inside its lock; changes that nobody prepares belong to the one before
    // After an edit. True: nothing has changed, or it `isHalf`: the memory has ended it, or else the user. It is no
    // step then, and leaves redo alone.
    bool dropIdleEdit(bool isHalf = false);
    void undo();
    void redo();
    void endRedo();                       // an edit comes that nobody prepares
    void endOtherHistory();               // and is no step, but the last one was in another cell
    void otherCellsChange();              // besides the current one: undo ends, unless its step has all cells
    void noteWrites() { ++otherWrites; }  // that are neither told nor markers, and go back with the step before
    void resetUndo();
    bool canUndo() const;
    bool canRedo() const;
    bool changesMany(bool back) const;  // whether undo, or redo, takes a while now
    // What a command does to the list of cells goes back with it: a cell that it adds, a name that it is about to give.
    void keepForUndo(cell* added);
    void keepNameForUndo(cell* renamed);
    void keepPropertiesForUndo(cell* cleared);            // unless a save gives it others
    void deleteForUndo(cell* c);                          // the cell leaves, and comes back with the current one
    void deleteUnusedForUndo(const QList<cell*>& cells);  // the same for those that no cell places
    // What a schematic says about its devices is no step here, and holds in each state of the cell: it is done at once,
    // and to each other state that comes back.
    void followDevices(const std::vector<deviceChange>& changes);
    // What that took out of the cell, and may bring back. Each state has its own.
    using placementsAside = QHash<quint64, QList<std::shared_ptr<element>>>;  // by the identities of the devices
    placementsAside aside;

    // --- Cells ---

    // That scripts have beside the list, such as copies. They may place cells of the list, and lose those references
    // with them.
    QList<cell*> looseCells;

    bool validCell(cell* c);
    cell* findCell(QString name);  // the first of that name in list order
    bool existCellname(QString name);
    QSet<QString> cellNames();
    bool depend(cell* c);  // whether any cell uses it
    bool useLayer(int layer);
    int unusedLayer(int layer);  // the first used layer from here on; -1: none
    cell* findTopCell();
    QList<cell*> findTopCells();
    QSet<cell*> cellsOutside(cell* top);  // neither this one nor placed anywhere below it
    arrayNodes joints;                    // of the connections, what arrays can't hold themselves
    ruleMarkers markers;
    QStringList undependendCells();         // cells that may be placed in the current one
    QString freeName(const QString& stem);  // the stem and the first number that gives a new name

    void setCell(const cell* c);
    bool setCell(const QString& name);
    virtual cell* shownCell() { return currentCell; }  // while that is edited in place, the outermost one
    void cellUp();                                     // to the first cell that references the current one
    cellList* addCell();
    cell* addCell(const QString& name);
    void newCellPure();  // the current cell stays
    void copyCurrentCell();
    cell* scaledCell(cell* c, double sx, double sy);  // made once for each pair of factors
    void renameCell(cell* c, const QString& name);    // and its markers, which go by that
    void deleteCell(cell* c);
    void deleteCells(QList<cell*> cells);
    void deleteCurrentCell();
    void deleteAllCell();  // the caller adds the next cell
    void deleteUnusedCells(QList<cell*> cells);
    void extractCurrentCell();
    void stripEmptyCells();
    bool stripEmptyCellsCore();  // true: the current cell was among them
    void stripUnneeded();
    void removeCellArrays();
    void removeNotOrthogonalCellref();
    void removeScaledCellref();
    void relink(const QString& name);

    // --- Files ---

    knownFiles files;          // with those of its cells' OpenAccess views
    rememberedCell drawnCell;  // that the own file shows, where that is a drawing: Save keeps it
    const std::unique_ptr<layersOfDesign> layersOfFiles;

    // False: the report says why. After openFile the design then holds what could be read of the file; after the
    // others, and where OpenAccess failed or nothing could be opened, it is as it was.
    bool openFile(QString fileName);
    // A folder or a pipe has nothing for which the open design should go: the report says so.
    static bool canOpen(const QString& fileName);
    // Of the file that was to be opened, some or all. Save then asks for a name.
    bool lacksShapes = false;
    // The design stayed. A macro may go on as if it had the other one: its save() asks for a name, the user's doesn't.
    bool openFailed = false;
    std::atomic<int> repairedPolygons = 0;  // that crossed themselves in the files of the design
    // What a result about some layers says that it lacks, beside markers (ruleMarkers) that are sure to be some.
    QStringList remarks(const std::unordered_set<reference*>& leftOut, const std::vector<int>& layers) const;
    bool importFile(QString fileName);
    bool updateFile(QString fileName);
    bool saveFile(QString fileName);  // also true when the file lacks something: modified() tells, and the report what
    bool openView(QString lib, QString cell, QString view);  // of OpenAccess
    void finishOpening();  // after a design was read into the list: something is current, the design counts as saved

    // --- Layers, in every cell where nothing else is said ---

    void extractLayer(int layer);
    void extractActiveLayer();
    void deleteLayer(int layer);
    void deleteLayer(int layer, int datatype);
    void deleteExceptOneLayer(int layer);
    void sizeLayer(int layer, int value);                 // when the user ends it, nothing has changed
    void copyLayer(int layer, int datatype, int target);  // datatype -1: any
    void moveLayer(int layer, int datatype, int target);
    void swapLayer(int a, int b);        // the current cell
    void swapLayerSelect(int a, int b);  // the selection
    void swapLayerAll(int a, int b);
    void mapLayer(layerTranslator* t);
    void separateLayer(layoutDesign* target, int layer);  // moves a layer into another design
    void deleteText();                                    // in every cell
    void deleteZeroWidthPath();                           // in every cell

    // --- Tools on the hierarchy below the current cell ---

    void searchPattern();
    void copyArea(QRect area, int sourceLayer, int targetLayer);
    void copyDimension(int a, int b, int c, int d, int e, int f = -1);
    void copyTouching(int layerA, int layerB, int targetA, int targetB = -1);
    void copyOverlapping(int layerA, int layerB, int targetA, int targetB = -1);
    void copyTouchingOrOverlapping(int layerA, int layerB, int targetA, int targetB = -1);
    void densityFill(int layer, double density, int value1, int value2, int value3, int value4);

    // --- Macro recording ---

    void startMacroRecording(const QString& setting = {});  // of the active layer, for a macro that draws on it
    QString stopMacroRecording();                           // the recording as a complete macro
    // While recording; any thread. An edit is what undo takes back, selecting included: it leaves the recording then.
    void macroAdd(const QString& statement);
    void macroAddEdit(const QString& statement);
    void tellNotRecorded();        // of a change that no statement repeats
    void tellScriptNotRecorded();  // the same for those of scripts: once in a recording, as there are many
    static QString str(QPoint p);  // "x,y" as statements have it

    std::atomic<bool> macroRecording = false;
    QString macroText;  // the statements so far, guarded by macroAdd()
    QString macroSetting;
    QString recordedText();  // the same on any thread

    std::function<void(double)> tellsShare(const QString& work);  // how much of the work is done, in the status line

    // --- What a canvas adds. Without one, little happens at these moments. ---

    virtual void tell(const QString&) {}             // for the status line; any thread
    virtual void tellReport(const QString&, int) {}  // a report and its severity
    // 0: only whether it is saved, 1: something was added, 2: something was changed or deleted
    virtual void modifiedChanged(char) {}
    virtual void historyChanged() {}
    virtual void cellsChanged() {}                        // the list of cells, or a name in it
    virtual void cellsLeaving(const QSet<cell*>& going);  // are still there
    virtual void cellsLeft(const QSet<cell*>&) {}         // are deleted, and references may have been replaced
    virtual void allCellsLeaving();
    virtual void currentCellReplaced() {}          // the one before is gone
    virtual void cellShown() {}                    // another cell was chosen
    virtual void cellSearched() {}                 // what lies under the pointer is quickly found now; any thread
    virtual void recountSelect() {}                // the selection is another one
    virtual void paint() {}                        // the picture is out of date; any thread
    virtual void designOpened() {}                 // before it counts as saved
    virtual void designJoined() {}                 // cells of another file came in
    virtual void netlistLoaded(const netList&) {}  // of a cell, from the file that the cell came from; any thread
    virtual void workBegins() {}                   // an add or a change has the lock; any thread
    virtual void workEnds() {}
    virtual void stopPainting() {}                               // and return when nobody paints; any thread
    virtual void reset() {}                                      // another cell is about to be shown
    virtual void EIP_Reset() {}                                  // end editing in place
    virtual pointArray pointsForCommands() const { return {}; }  // entered, and not used by a command yet
    // Whether the calling thread may sleep until the design is free. One that may not serves its window meanwhile.
    virtual bool mayWait() const { return true; }
    virtual void serveWhileBusy(const std::function<bool()>&) {}
    virtual bool isAnswering() const { return false; }  // the calling thread asks the user for a waiting worker
    virtual bool hasWindow() const { return false; }

 protected:
    designMutex designLock;
    void turnTo(cell* c);

 private:
    friend class cellSearch;
    friend class undoSteps;
    friend void recordLayer(layoutDesign& design);

    bool openFromPlugIn(const QString& name, const std::function<fileResult()>& load);
    void makeCurrent(cell* c);
    bool removeCells(QSet<cell*> going);
    void keepOneCell();

    static std::atomic<unsigned> made;
    const unsigned number = ++made;  // the next design may have the same address
    bool tryChange(int forScript);
    std::atomic<bool> isReadByScripts = false;  // of other threads, since a change last waited in vain
    bool waitForScript(bool onlyReads, bool hasOther = false);

    void modify(char level);
    std::atomic<bool> modifiedFlag = false;
    std::atomic<unsigned> changes = 0;      // since the design began
    std::atomic<unsigned> otherWrites = 1;  // than the markers of rule checks
    recordedEdits recordedState();
    void recordUndoable(bool isUndoable);
    void restoreRecording(const recordedEdits& before);
    macroRecorder recorder;
    std::mutex macroMutex;  // guards recorder and macroText
    std::atomic<bool> toldOfScripts = false;
};
