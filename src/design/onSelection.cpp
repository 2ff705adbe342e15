/*
 * Joins the design's lock to the runs that spare a command the look through a large cell. A
 * command takes the lock first, then the runs, and gives them back in the opposite order. For
 * large cells, search() starts a thread that finds the runs while nobody else wants the design,
 * and begins again whenever designLock.changes() has moved on. While scripts have locks, commands
 * do without runs.
 */
#include "design/onSelection.h"

#include "database/cell.h"
#include "database/cellList.h"
#include "database/hastyMeasures.h"
#include "design/layoutDesign.h"

#include <QScopeGuard>

#include <atomic>
#include <chrono>
#include <system_error>
#include <utility>
#include <vector>

bool onSelection::take(layoutDesign& design, purpose wanted, bool anything) {
    switch (wanted) {
        case looking:
            return design.mutexReadTryLock();
        case selecting:
            return design.mutexReadGuiTryLock();
        case adding:
            return design.mutexAddGuiTryLock();
        case turning:
            return design.mutexChangeGuiTryLock();
        case changing: {
            // While this is set, find() doesn't give way to the waiting command but finishes, as
            // the command needs its result. A command that may do anything uses no runs, so for it
            // the search should stop.
            design.resting->awaited = !anything;
            const auto taken = qScopeGuard([&design] { design.resting->awaited = false; });
            return design.mutexChangeGuiTryLock();
        }
    }
    return false;
}

onSelection::onSelection(layoutDesign& d, purpose p, bool anything)
    : design(d), wanted(p), taken(take(d, p, anything)) {
    if (!taken) return;
    if (wanted == selecting) design.stopPainting();  // it shares the lock, and reads the selection
    restingRuns& resting = *design.resting;
    if (anything) {
        // Kept as long as the object lives, so that no other thread works on the runs meanwhile.
        alone = resting.takeTurn();
        forget(design);
    }
    // The selection is about to change without runs that could follow it, so what is known becomes
    // doubtful.
    if (design.scriptLocks && wanted == selecting) forget(design);
    if (anything || design.scriptLocks) return;
    using use = restingRuns::use;
    const bool changes = wanted == adding || wanted == changing;
    runs.emplace(resting, design.currentCell,
                 wanted == turning ? use::turning
                 : changes         ? use::changing
                                   : use::looking);
}

// The next one to need the extent, such as the painter, would have to look at the whole cell.
static void measureByRuns(cell* c) {
    if (!restingRuns::in(c).empty()) c->paintedExtent();
}

onSelection::~onSelection() {
    if (!taken) return;
    // Needs both the runs and the lock, so it comes first. The runs are reset by hand because a
    // member would otherwise outlive the unlocking below.
    measureByRuns(design.currentCell);
    runs.reset();
    if (wanted == changing || wanted == turning)
        design.mutexChangeUnlock();
    else if (wanted == adding)
        design.mutexAddUnlock();
    else
        design.mutexReadUnlock();
}

void onSelection::forget(layoutDesign& design, bool isInside) {
    design.resting->doubt();
    if (!isInside) return;
    // If another thread has the turn, this doesn't wait for it: the doubt has to do.
    if (const std::unique_lock turn(design.resting->turns, std::try_to_lock); turn) design.resting->lose();
}

void onSelection::use(layoutDesign& design, purpose p, std::optional<restingRuns::use>* runs) {
    using use = restingRuns::use;
    restingRuns& resting = *design.resting;
    const use::purpose wanted = p == turning ? use::turning : p == changing ? use::changing : use::looking;
    // Turning takes the runs in a cell of any size; the other purposes need one with many nodes.
    const bool pays = wanted == use::turning || restingRuns::areMany(design.currentCell->nodeCount);
    if (design.outer || design.isInScript() || !pays) return;
    try {
        runs->emplace(resting, design.currentCell, wanted);
    } catch (const std::bad_alloc&) {  // the call looks at all of the cell
        forget(design);
    }
}

void onSelection::prepareNext(layoutDesign& design, bool isLast) {
    restingRuns& resting = *design.resting;
    const std::unique_lock turn(resting.turns, std::try_to_lock);
    // Declared after `turn`, so the runs go before the turn is given back, and outside the try
    // block, so they still serve the recount.
    std::optional<restingRuns::use> runs;
    try {
        if (turn && !design.scriptLocks) {
            runs.emplace(resting, design.currentCell);
            measureByRuns(design.currentCell);
        }
        if (isLast) design.recountSelect();
    } catch (const std::bad_alloc&) {  // the next command looks for itself
    }
}

void onSelection::count(layoutDesign& design) {
    // If this says no, the count isn't lost: find() recounts at the end of its search.
    if (!ready(design)) return;
    if (const onSelection lock(design, looking); lock) design.recountSelect();
}

bool onSelection::isKnown(const layoutDesign& design) {
    return design.resting->areKnown(design.currentCell, design.designLock.changes());
}

bool onSelection::ready(layoutDesign& design) {
    if (design.scriptLocks || design.resting->areProven(design.currentCell, design.designLock.changes())) return true;
    if (isSearching(design)) return false;
    // The lock is needed to read the node count of the current cell.
    if (!design.mutexCopyTryLock()) return true;  // nobody gets a lock now, and the cell may be going
    const bool isLarge = restingRuns::areMany(design.currentCell->nodeCount) && !isKnown(design);
    design.mutexCopyUnlock();
    if (isLarge) search(design);
    return !isLarge;
}

void onSelection::lookAhead(layoutDesign& design) {
    bool isLong = design.changedByScripts;
    for (const cell* c : cellWalk(design.firstCell)) isLong |= restingRuns::areMany(c->nodeCount);
    if (isLong) search(design);
}

bool onSelection::isSearching(const layoutDesign& design) {
    const std::future<void>& last = design.resting->search;
    // A future that was never given a thread isn't valid, and waiting on it is not allowed. Zero
    // seconds just asks.
    return last.valid() && last.wait_for(std::chrono::seconds(0)) != std::future_status::ready;
}

void onSelection::search(layoutDesign& design) {
    if (isSearching(design)) return;
    try {
        // Assigning over a future of std::async waits for its thread. The check above has made
        // sure that the old one is done, so the caller isn't held up.
        design.resting->search = std::async(std::launch::async, [&design] { findWhenQuiet(design); });
    } catch (const std::system_error&) {  // the system gives no more threads now; the next command looks for itself
    }
}

// A change ends the search. The next one begins when no other change has followed for a moment: a script has many.
void onSelection::findWhenQuiet(layoutDesign& design) {
    constexpr int moment = 100;
    unsigned before = design.designLock.changes();
    bool isTold = false;
    // If the count goes from 7 to 9, findNext() is skipped, 9 is noted, and after the pause the
    // loop looks again. It ends by itself when the count has stood still and findNext() has
    // nothing left.
    while (design.designLock.changes() != before || findNext(design, &isTold)) {
        if (design.designLock.changes() != before) isTold = false;
        before = design.designLock.changes();
        // The pause lets others get the design between two steps, and ends at once when the design
        // closes.
        if (design.resting->closing.tryAcquire(1, moment)) return;
    }
}

// The current cell comes first, then others that may be shown. False: all are known.
bool onSelection::findNext(layoutDesign& design, bool* isTold) {
    if (!design.mutexCopyTryLock()) return true;
    const auto leave = qScopeGuard([&design] { design.mutexCopyUnlock(); });
    restingRuns& resting = *design.resting;
    // Declared after `leave`, so the turn is given back before the lock. Without the turn the
    // answer is true, which means: try again after the pause.
    const std::unique_lock turn(resting.turns, std::try_to_lock);
    if (!turn || design.designLock.status().adding || design.scriptLocks) return true;
    if (!isKnown(design)) {
        find(design);
        return true;
    }
    // Told once the current cell is known, and again only after another change.
    if (!std::exchange(*isTold, true)) design.cellSearched();
    const auto isNew = [&](const cell* c) { return restingRuns::areMany(c->nodeCount) && !resting.knows(c); };
    for (cell* c : cellWalk(design.firstCell)) {
        if (!isNew(c)) continue;
        // One cell for each call, so that the lock is free in between. The search breaks off when
        // somebody wants the design.
        resting.findOther(c, [&design] { return isWanted(design); });
        return true;
    }
    return !measureAll(design);
}

bool onSelection::heedScripts(layoutDesign& design) {
    // Reading and clearing in one step gives the news to a single caller.
    const bool isNews = design.changedByScripts.exchange(false);
    if (isNews) design.firstCell->paintInfoClear();
    return isNews;
}

using corners = std::vector<std::pair<QPoint, QPoint>>;

static corners extentsOf(const layoutDesign& design) {
    corners all;
    // The order is that of cellWalk, so two such lists can be compared cell by cell.
    for (cell* c : cellWalk(design.firstCell))
        all.emplace_back(std::atomic_ref(c->paintMin).load(), std::atomic_ref(c->paintMax).load());
    return all;
}

// What the canvas shows may lack shapes that a script has moved to where there were none.
bool onSelection::measureAll(layoutDesign& design) {
    // Has to come before heedScripts(), which clears the flag that is tested here.
    const corners before = design.changedByScripts ? extentsOf(design) : corners();
    const bool isNews = heedScripts(design);
    const hastyMeasures hasty([&design] { return isWanted(design); });
    for (cell* c : cellWalk(design.firstCell)) {
        if (isWanted(design)) {
            // Puts the news back, so that the next round clears and compares again instead of
            // taking a half measured design for done.
            if (isNews) design.changedByScripts = true;
            return false;
        }
        c->paintedExtent();
    }
    if (isNews && extentsOf(design) != before) design.paint();
    return true;
}

bool onSelection::isWanted(layoutDesign& design) {
    return design.resting->closing.available() || design.mutexCopyInterrupted();
}

void onSelection::find(layoutDesign& design) {
    restingRuns& resting = *design.resting;
    bool stopped = false;
    // Once true it stays true, even if the one who wanted the design has gone: runs that were cut
    // short must not be used for the count.
    const auto stops = [&] { return stopped = stopped || (!resting.awaited && isWanted(design)); };
    const restingRuns::use runs(resting, design.currentCell, restingRuns::use::looking, stops);
    if (!stopped) design.recountSelect();
}
