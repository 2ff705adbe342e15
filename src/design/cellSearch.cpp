#include "design/cellSearch.h"

#include "database/cell.h"
#include "database/cellList.h"
#include "database/hastyMeasures.h"
#include "database/knownRows.h"
#include "design/commandLock.h"
#include "design/layoutDesign.h"

#include <QScopeGuard>

#include <chrono>
#include <new>
#include <system_error>
#include <utility>
#include <vector>

void cellSearch::prepareNext(bool isLast) {
    knownRows::found(design.currentCell);
    try {
        if (isLast) design.recountSelect();
    } catch (const std::bad_alloc&) {  // the next command looks for itself
    }
}

void cellSearch::count() {
    if (!isDone()) return;
    if (const commandLock lock(design, commandLock::looking); lock) design.recountSelect();
}

bool cellSearch::isDone() {
    if (design.scriptLocks) return true;
    if (!design.mutexCopyTryLock()) return !isUnderWay();  // nobody gets a lock now, and the cell may be going
    const cell* const c = design.currentCell;
    const bool isKnown = knownRows::areKnownNow(c) || (!isUnderWay() && !knownRows(c).lackMany());
    design.mutexCopyUnlock();
    if (!isKnown) start();
    return isKnown;
}

void cellSearch::begin() {
    bool isLong = false;
    for (const cell* c : cellWalk(design.firstCell)) isLong |= knownRows::areMany(c->nodeCount);
    if (isLong) start();
}

void cellSearch::end() {
    closing.release();
    search = {};
}

bool cellSearch::isUnderWay() const {
    return search.valid() && search.wait_for(std::chrono::seconds(0)) != std::future_status::ready;
}

void cellSearch::start() {
    if (isUnderWay() || closing.available()) return;
    try {
        search = std::async(std::launch::async, [this] { findWhenQuiet(); });
    } catch (const std::system_error&) {  // the system gives no more threads now; the next command looks for itself
    }
}

// A change ends the search. The next one begins when no other change has followed for a moment: a script has many.
void cellSearch::findWhenQuiet() {
    constexpr int moment = 100;
    unsigned before = design.designLock.changes();
    bool isTold = false;
    while (design.designLock.changes() != before || findNext(&isTold)) {
        if (design.designLock.changes() != before) isTold = false;
        before = design.designLock.changes();
        if (closing.tryAcquire(1, moment)) return closing.release();
    }
}

// The current cell comes first, then others that may be shown. False: all are known.
bool cellSearch::findNext(bool* isTold) {
    if (!design.mutexCopyTryLock()) return true;
    const auto leave = qScopeGuard([this] { design.mutexCopyUnlock(); });
    if (design.designLock.status().adding || design.scriptLocks) return true;
    const auto lacksMany = [this](const cell* c) {
        return knownRows(c).lackMany() && knownRows::found(c, [this] { return isWanted(); }).lackMany();
    };
    if (lacksMany(design.currentCell)) return isWanted();  // or the memory is full
    if (!std::exchange(*isTold, true)) {
        design.recountSelect();
        design.cellSearched();
    }
    for (const cell* c : cellWalk(design.firstCell))
        if (lacksMany(c)) return isWanted();
    return !measureAll();
}

bool cellSearch::measureAll() {
    const hastyMeasures hasty([this] { return isWanted(); });
    for (cell* c : cellWalk(design.firstCell)) {
        if (isWanted()) return false;
        c->paintedExtent();
    }
    return true;
}

bool cellSearch::isWanted() const { return closing.available() || design.mutexCopyInterrupted(); }
