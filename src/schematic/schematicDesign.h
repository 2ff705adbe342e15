#pragma once

#include "design/designMutex.h"
#include "fileio/knownFiles.h"

#include <QHash>
#include <QSet>
#include <QStringList>

#include <atomic>
#include <deque>
#include <functional>
#include <memory>
#include <mutex>
#include <optional>
#include <thread>
#include <vector>

class component;
class componentPlacement;
class errorreport;
class sheet;
class sheetList;

// What the netlist of a sheet lacks, with all that it places as blocks.
struct netlistGaps {
    QStringList devices;   // whose component is in no open library
    QStringList others;    // that have texts for other formats only, or none any more
    QStringList blocks;    // whose symbol has other pins than their sheet has ports, with the names of these
    QStringList symbols;   // the same for those of libraries, which keep their symbols
    QStringList endless;   // blocks that lie in themselves
    QStringList partial;   // values that simulators read in part: "4k7"
    QStringList nameless;  // values that name what nothing has a value for: "$Rc"
    QStringList pins;      // of components, that their texts name and their symbols lack
    QStringList empty;     // values that a device can't do without
    QStringList left;      // values of devices from other programs that the format has no place for
    QStringList passed;    // pins below a wire that has no vertex there: a stored sheet may have some
    QStringList strange;   // names of wires on a bus that none of its ports has
    QStringList grounds;   // blocks that have no ground, since the port that lies there is open, with its name
    QStringList sheets;    // of LTspice that are called, while only their symbols are here

    void comparePins(const sheet* block);
    void checkValues(const componentPlacement& device, const QString& name, const component* block);
    void checkLeft(const componentPlacement& device, const QString& name, const QString& format);
    void checkPins(const component& c, const QString& format);
    void checkGrounds(const QList<sheet*>& sheets);
    void checkPassed(const sheet& s, const QString& block);
    void checkBuses(const sheet& s, const QString& block);
};

// An open schematic: a chain of sheets, one of them current, with its lock and its history. It needs no window: files,
// netlists and scripts work on it. The canvas that shows it (schematicDisplay) derives from it and overrides what
// stands at the end.
//
// It holds the sheet of each block that it places, under a name that no other of its blocks has: what is pasted or
// placed from another schematic brings its sheets along. One that is opened joins the sheets that are there. The layout
// cell of a sheet follows its name, also when that is taken back or goes unsaved. A cell doesn't rename its sheet, and
// neither does a sheet that takes the place of an empty one (blankSheet).
//
// Operations neither lock nor repaint; the caller does.
class schematicDesign {
 public:
    schematicDesign();  // with one empty sheet, named noname
    virtual ~schematicDesign();
    schematicDesign(const schematicDesign&) = delete;
    schematicDesign& operator=(const schematicDesign&) = delete;

    sheetList* firstSheet = nullptr;  // owns the sheets
    sheet* currentSheet = nullptr;    // null only while all sheets are replaced
    QSet<sheetList*> besideSheets;    // that a script has taken out of the list: they may come back

    bool modified() const { return modifiedFlag; }
    void setModifyAdded();
    void setModifyChanged();
    void setModifySaved();

    // --- Locks: who may use the sheets at a time (designMutex has the table). Nobody is told of a refusal. ---

    bool mutexReadTryLock(int forScript = designMutex::moment) { return taken(hold::shared, lock.tryRead(forScript)); }
    bool mutexReadGuiTryLock() { return mutexReadTryLock(); }
    void mutexReadLock() { taken(hold::shared, lock.read()); }
    void mutexReadUnlock();
    bool mutexPaintTryLock() { return lock.tryPaint(); }  // the paint thread only
    void mutexPaintUnlock() { lock.endPaint(); }
    bool mutexAddGuiTryLock() { return taken(hold::shared, lock.tryAdd()); }
    void mutexAddUnlock();
    bool mutexChangeTryLock(int forScript = designMutex::moment, int forReaders = 0);
    bool mutexChangeGuiTryLock() { return mutexChangeTryLock(); }
    bool tryChangeBeside(const std::function<int()>& own);  // by which the calling thread reads or adds
    virtual void mutexChangeLock();
    bool mutexChangeLock(const std::function<bool()>& givenUp);  // which is asked now and then, and ends the wait
    bool waitForScript(bool onlyReads, const std::function<bool()>& givenUp);  // not on the GUI thread
    void mutexChangeUnlock();
    bool changeInside(const std::function<void()>& work);  // an operation for which the caller may hold a read lock

    enum class hold { none, shared, whole };
    const std::shared_ptr<glances>& briefReads() const { return lock.brief; }  // which need no lock
    workerThread* changer() const { return lock.changer(); }                   // on the GUI thread
    hold ofThread() const;  // the strongest lock of the calling thread, or of one that waits for it (workForThread)

    knownFiles files;  // with those of its sheets' OpenAccess views; the own one is where libraries lie beside it

    // --- Which of them has which sheets: none gets those of another one unasked ---

    void newSheetsAreIn(const QString& file);  // those that no file has yet; an empty name is a file, too
    void sheetsCameFrom(const QString& file);  // the same for what was just opened
    void sheetsAreIn(const QString& file, const sheet* only = nullptr);  // after a save, also of a copy
    // After a save with which the schematic goes on there: they are no longer of the files before. A bundle keeps its
    // own, which it saves with the layout.
    void sheetsGoOnIn(const QString& file);
    QStringList sheetsIn(const QString& file) const;  // by their names
    // That came from others, but for empty ones. New ones belong to the schematic that was opened last.
    QStringList sheetsBesides(const QString& file) const;
    bool isOnlyIn(const QString& file) const;  // a save there takes nobody's place, and brings no sheets of others
    // Together they have all sheets that were ever saved, and none twice. The own one comes last.
    QStringList filesOfSheets(const QString& own) const;

    // --- Undo: snapshots of the sheet that was edited last, while it is the current one ---

    void prepareUndo();  // before each change
    // Work on the current sheet as one step; none, and false, where that is as before.
    bool asStep(const std::function<void()>& work);
    void undo();
    void redo();
    void resetUndo();
    void tellEdit();  // by a script, which prepares nothing: it goes back with the step before
    // A macro tells of no change. What its run changes on the current sheet is one step, and the schematic counts as
    // modified when it isn't as its file has it. Inside the change lock, as the end, which is false when other sheets
    // have changed, too: that can't be undone. A run that gives the sheets back for a while goes on with its step,
    // unless somebody has changed them meanwhile.
    void beginUndoRun();
    bool endUndoRun(unsigned run);
    bool canUndo() const { return !undoSheets.empty() && remembered == currentSheet; }
    bool canRedo() const { return !redoSheets.empty() && remembered == currentSheet; }
    // The devices of all sheets, and of the earlier states that Undo brings back.
    void forDevices(const std::function<void(componentPlacement&)>& change);

    // --- Sheets ---

    sheetList* addSheet();  // at the end; the current sheet stays
    sheet* blankSheet();    // for something new: the current one where it holds nothing, else one at the end
    bool existSheetname(QString name);
    sheet* findSheet(const QString& name) const;  // the first of that name; null for none
    QString freeName(const QString& stem);        // the stem and the first number that gives a new name
    sheet* findBlock(const QString& name) const;  // that stands for the internal component of that name; null for none
    void nameBlocks();                            // files find them by name: each gets one of its own
    void bindBlocks();                            // after reading: devices place the blocks here, not those of others
    // A device that was read to the block here that has its name, and one whose component is missing or was given up to
    // the one that is there now. Whether it has another one.
    bool bind(componentPlacement* device) const;
    bool hasFoundMissing() const;    // whether another program has made a component that a device lacked
    QSet<component*> bindMissing();  // the components that are there by now
    // A library that was opened beside the file comes before another one of its name: the components that it has.
    QSet<component*> takeFrom(const QString& library);
    void setSheet(QString name);  // the first of that name
    void setSheet(sheet* s);
    void deleteSheet(sheet* s);
    void deleteCurrentSheet();
    void deleteAllSheet();  // the caller adds the next one
    // What is opened takes the place of all sheets. When that fails, they stay.
    bool replaceSheets(const std::function<bool()>& open);

    // The netlist of the current sheet in a format of the settings. The file is named in it.
    QString generateNetList(QString format, QString file);
    // The texts that a block brings along are made when its own sheet changes. What lies deeper may have changed since.
    void updateBlocks(sheet* top, const QString& format);
    // Devices take the parameters and pins that their components have now, which may cost connections.
    void follow(const QSet<component*>& changed, errorreport* report);
    netlistGaps gapsOfNetlist(sheet* top, const QString& format) const;

    // --- What a canvas adds. Without one, nothing happens at these moments. ---

    virtual void modifiedChanged(int) {}  // 0: saved, 1: something was added, 2: something was changed or deleted
    virtual void historyChanged() {}
    virtual void sheetShown() {}                                      // another one is current
    virtual void reset() {}                                           // forget what was picked and entered
    virtual void stopPainting() {}                                    // and return when nobody paints; any thread
    virtual void sheetReverted(sheet* /*now*/, sheet* /*before*/) {}  // by undo, redo or a macro
    virtual void updateNetlist() {}                                   // of all sheets, also for the layout

 protected:
    // A sheet and those that it places as blocks, at any depth. The innermost ones come first.
    QList<sheet*> sheetsOfNetlist(sheet* top, QStringList* endless) const;

 private:
    std::atomic<int> openings = 0;  // of files, so far
    void setModified(bool modified, int change);

    void followLibraries();
    void readLibraryBlocks(sheet* top);

    // Of blocks that no open sheet stands for, as their libraries had them for the last netlist.
    std::vector<std::unique_ptr<sheet>> librarySheets;

    bool taken(hold what, bool done);
    void left(hold what);

    designMutex lock;
    struct holder {
        std::thread::id thread;
        hold what;
    };
    QList<holder> holders;  // but painters
    mutable std::mutex holdersMutex;
    std::atomic<bool> modifiedFlag = false;

    std::unique_ptr<sheet> snapshot();
    void keep(std::unique_ptr<sheet> before);

    using states = QHash<const sheet*, std::size_t>;
    states statesNow() const;
    struct macroRun {
        states before;
        std::optional<states> saved;  // as the file has them; none while it lacks something
        sheet* current;
        std::unique_ptr<sheet> step;  // how that was; null when it has gone, or its history has ended
    };
    std::optional<macroRun> ofMacro;
    struct {
        unsigned run = 0;
        states end;
    } lastStep;  // of a macro

    using history = std::deque<std::unique_ptr<sheet>>;  // newest first
    static void push(history* steps, std::unique_ptr<sheet> s);
    void revert(history* from, history* to);
    history undoSheets, redoSheets;
    sheet* remembered = nullptr;  // that both are about
};
