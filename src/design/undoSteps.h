#pragma once

#include "design/cellListChange.h"
#include "design/deviceChanges.h"
#include "design/layoutDesign.h"

#include <QList>
#include <QSet>
#include <QString>
#include <QStringList>

#include <atomic>
#include <cstddef>
#include <deque>
#include <memory>
#include <optional>
#include <utility>
#include <vector>

class cell;
class cellState;

// The steps that a design can take back. They bring back states of its cells (design/cellState.h). A command changes
// the current cell, and says what it does to the list of cells. Scripts and macros may change everything, and say
// nothing: their steps have all cells, and are compared with the design when they are over.
//
// All of it inside the design's lock, unless something else is said.
class undoSteps {
 public:
    explicit undoSteps(layoutDesign& d);
    ~undoSteps();
    undoSteps(const undoSteps&) = delete;
    undoSteps& operator=(const undoSteps&) = delete;

    void prepareForScript();  // a step that goes on until the next one
    void expectAnything();    // any cell is about to change, which belongs to the step before

    // A run of a script or a macro is one step, however many it makes for itself; those serve its own undo() and go at
    // its end. Parts with the same number come back together, where nobody has made a step between them.
    static unsigned newRun();
    void enter(unsigned run, bool isEdit);  // it begins with the first edit, where the user was before
    bool endRun(unsigned run);              // false: nothing before its end can be undone any more
    std::atomic<unsigned> runAtWork = 0;    // asked in any thread
    std::atomic<bool> isRunOver = false;    // but its end has to wait for the design
    void beginMacro(unsigned run);          // the same for one whose own undo() never reaches what was
    bool endMacro(unsigned run);            // there before
    std::atomic<int> macros = 0;            // of them
    bool isUnsaved() const;                 // one that is going on has changed something, and hasn't told it yet
    void saved();                           // the design was, perhaps in the middle of one
    void connected();                       // its connections were found, likewise

    unsigned newest();  // the number of the step that goes back next; 0: none
    bool areAbout(const cell* c) const { return !remembered || remembered == c; }
    std::atomic<bool> isPrepared = false;  // for the change that has the lock
    std::atomic<unsigned> endings = 0;     // of the history, by changes of other cells

    // Cells leave the design.
    QSet<cell*> comingBack(const QSet<cell*>& going);  // with the step of a script that is going on
    void leave(const QSet<cell*>& comingBack);
    void forget(const QSet<cell*>& gone);        // for good
    void forgetAside(const QSet<cell*>& going);  // in what devices have left behind
    bool needs(const QSet<cell*>& cells, const QSet<cell*>& except) const;

 private:
    friend class layoutDesign;
    // What there was when scripts began to change it.
    struct designBefore {
        struct listed {
            cell* of;
            QString name;
            propertyList properties;
        };
        std::vector<listed> cells;
        designHeader header;
        qsizetype renamed, deleted;  // by the step, until then
    };
    struct step {
        step() = default;
        step(step&&) noexcept = default;
        ~step();
        struct keptCell {
            cell* of;
            std::shared_ptr<cellState> state;  // the other one
        };
        std::vector<keptCell> cells;
        std::unique_ptr<designBefore> before;  // as long as scripts may change anything
        cell* shown = nullptr;                 // on the other side
        unsigned number = 0;
        unsigned run = 0;                      // of a script or a macro
        bool wasModified = false;              // the design
        bool isBuilt = false;                  // the connections of the cell were, in that state
        unsigned markersOnly = 0;              // the markers of a rule check, as long as this is otherWrites
        cellListChange list;
        recordedEdits recorded;               // what had led to that state
        layoutDesign::placementsAside aside;  // of the other state,
        deviceChanges missed;                 // and what it has to follow yet
        bool isIdle() const;
    };
    using history = std::deque<step>;  // the newest first

    void prepare();
    void add(step next);
    void beginRun(unsigned run, cell* of);
    bool dropIdleEdit(bool isHalf);
    void endRedo();
    void endOtherHistory();
    void otherCellsChange(QStringList remarks = {});  // which the status line tells beside that
    void reset();
    bool isAbout(const history& steps) const;
    bool changesMany(bool back) const;
    void undo();
    void redo();
    void followDevices(const std::vector<deviceChange>& changes);
    void deleteUnused(const QList<cell*>& cells);
    void deleteCell(cell* c);

    bool takeAll(step& s, const step* earlier);
    void settle(step& s, step* next = nullptr);
    step* ofAll();
    void endCommands();
    bool endRun();
    bool isBetween() const;
    struct endedHistory {  // by the last edit, which may prove to be idle
        cell* of = nullptr;
        history past, future;  // the first one only when it was about another cell
    };
    void goOn(endedHistory before);
    void shorten(history& steps, std::size_t length);
    void push(history& steps, step next);
    void travel(history& from, history& to);
    bool restore(history& from, history& to);
    bool exchangeStates(step& s);
    QList<history*> histories();

    layoutDesign& design;
    history past, future;
    unsigned added = 0;                  // steps so far
    cell* remembered = nullptr;          // where the last step has ended; another one may be shown
    std::shared_ptr<cellState> present;  // of that, as far as it is known
    endedHistory ended;
    struct {
        unsigned run = 0;
        cell* shown = nullptr;  // when that came to the design
    } visitor;
    struct outerHistory {  // what a run has found, with its own step in front
        history past;
        bool isSaved = false;     // in the meantime
        bool isOutdated = false;  // the connections, should nothing have changed in the end
    };
    std::optional<outerHistory> outer;
};
