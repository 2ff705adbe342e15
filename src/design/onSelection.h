#pragma once

#include "database/restingRuns.h"

#include <optional>

class layoutDesign;

// The lock of a command of the user. For as long as it lives, the calling thread's operations of the current cell cost
// what is selected, however large the cell is. What the command changes is noticed by itself, but only by the next
// lock: who selects, changes or deletes elements without their cell calls forget(design, true) before an operation of
// the cell that has to see it. Undo needs no word: it brings back whatever has changed since it was prepared
// (design/cellState.h).
class onSelection {
 public:
    // Unless the command only looks, the user is told when the design is busy.
    enum purpose { looking, selecting, adding, changing, turning };  // the last one to another cell
    // One that may do anything to the cell pays for all of it.
    onSelection(layoutDesign& design, purpose p, bool anything = false);
    ~onSelection();
    explicit operator bool() const { return taken; }  // whether the command has the design
    // Before anything else selects, and after any other change; or inside, while the thread may use the runs.
    static void forget(layoutDesign& design, bool isInside = false);
    // Counts what is selected. In a large cell another thread does, once it has looked through it. On the GUI thread.
    static void count(layoutDesign& design);
    // Whether a lock costs little. If it doesn't, another thread now finds what it needs; who only follows the pointer
    // does without it until then, and looks again at cellSearched(). On the GUI thread.
    static bool ready(layoutDesign& design);
    // Another thread looks through cells that may be shown next, when that takes long. Needs a lock, on the GUI thread.
    static void lookAhead(layoutDesign& design);
    // Before the extents of cells count: scripts may have changed any cell, unheard. Needs a lock.
    static bool heedScripts(layoutDesign& design);
    // At the end of a change by another thread, inside its lock: the next command finds all that it needs, and the
    // selection is counted, unless the thread goes on with the lock.
    static void prepareNext(layoutDesign& design, bool isLast = true);
    // A single call of a script, inside its lock, which keeps to the same, for as long as the runs are used. Without
    // them it looks at all of the cell, which isn't large, or the script goes on with the rest.
    static void use(layoutDesign& design, purpose p, std::optional<restingRuns::use>* runs);
    onSelection(const onSelection&) = delete;
    onSelection& operator=(const onSelection&) = delete;

 private:
    static bool take(layoutDesign& design, purpose wanted, bool anything);
    static bool isSearching(const layoutDesign& design);
    static void search(layoutDesign& design);
    static bool isKnown(const layoutDesign& design);
    static void findWhenQuiet(layoutDesign& design);
    static bool findNext(layoutDesign& design, bool* isTold);
    static bool measureAll(layoutDesign& design);  // false: somebody else wants the design
    static void find(layoutDesign& design);
    static bool isWanted(layoutDesign& design);

    layoutDesign& design;
    const purpose wanted;
    const bool taken;
    std::unique_lock<std::recursive_timed_mutex> alone;
    std::optional<restingRuns::use> runs;
};
