#include "database/cell.h"
#include "database/cellContent.h"
#include "database/cellList.h"
#include "database/elementCount.h"
#include "database/partWatch.h"
#include "database/restingRuns.h"
#include "database/scriptHandles.h"
#include "design/abortCheck.h"
#include "design/changeSeries.h"
#include "design/layoutDesign.h"
#include "design/onSelection.h"
#include "setup/system.h"

#include <QCoreApplication>

#include <algorithm>
#include <new>
#include <optional>
#include <utility>

// Undo swaps what the current cell holds with a copy of it or, where an edit is known to leave most of the cell alone,
// only what is different. The cells that grouping and pasting add leave and come back with their level.

layoutDesign::undoLevel::undoLevel() = default;
layoutDesign::undoLevel::undoLevel(undoLevel&&) noexcept = default;
layoutDesign::undoLevel::~undoLevel() { qDeleteAll(list.restore); }

// What an element and its node take at the most, beside a long list of points, which copies share.
static constexpr std::uint64_t bytesOfElement = 128;

// Older levels go. What a macro run has deleted comes back with the run, which is one level in the end.
void layoutDesign::shorten(undoHistory& history, std::size_t length) {
    for (; history.size() > length; history.pop_back())
        if (outer && !outer->undo.empty())
            outer->undo.front().list.restore += std::exchange(history.back().list.restore, {});
}

// A new level in front, and no more than twenty. Older ones go when all of them take more than half of the memory that
// is still free.
void layoutDesign::push(undoHistory& history, undoLevel level) {
    constexpr std::size_t most = 20;
    constexpr std::uint64_t always = 100'000'000;
    history.push_front(std::move(level));
    const std::uint64_t room = std::max(always, system::freeMem() / 2);
    std::uint64_t held = 0;
    std::size_t keep = 0;
    for (const undoLevel& l : history) {
        held += l.change->memory();
        if (keep == most || (keep > 0 && held > room)) break;
        ++keep;
    }
    shorten(history, keep);
}

QList<layoutDesign::undoHistory*> layoutDesign::histories() {
    QList<undoHistory*> all{&undoList, &redoList};
    if (outer) all << &outer->undo;
    return all;
}

// Whether the newest level leads back whatever happens to the cell.
template <class History>
static bool isSafe(const History& levels) {
    return levels.empty() || levels.front().change->isSafe();
}

// From here to the end of the lock.
void layoutDesign::expectChange() {
    isExpected = true;
    isSurprised = false;
}

void layoutDesign::resetUndo() {
    for (undoHistory* history : histories()) history->clear();
    endedRedo.clear();
    remembered = nullptr;
    expectChange();
    historyChanged();
}

// Nothing is edited where a lock only shows another cell. What is known of the last edit here has to do without the
// cell from now on.
void layoutDesign::restHistory() {
    const bool onlyTurns = !isExpected && !outer && !isInScript();
    const bool isTrue = !isSurprised || (isSafe(undoList) && isSafe(redoList));
    try {
        const bool isDone = undoList.empty() || remembered != currentCell;
        if (onlyTurns && isTrue && (isDone || undoList.front().change->finish(currentCell))) return;
    } catch (const std::bad_alloc&) {
    }
    resetUndo();
}

static bool hasRoomFor(std::uint64_t elements) {
    constexpr std::uint64_t few = 1024;
    return elements <= few || elements <= system::freeMem() / bytesOfElement;
}

// In the same order, which cell::copy() would turn round. The elements share their points.
static cellChange copyOf(cell* c) {
    if (!hasRoomFor(c->countElements())) throw std::bad_alloc();
    const auto add = [](heldElements& all, element* e) { all.add(heldElement::copyOf(e)); };
    heldElements copies;
    for (heldElements& run : gatherInRuns<heldElements>(c->firstElement, add)) copies.add(std::move(run));
    return cellChange(std::move(copies));
}

void layoutDesign::prepareUndo() {
    finishChange();
    restingRuns::expectChange(currentCell);
    prepareLevel([this] { return copyOf(currentCell); });
}

void layoutDesign::prepareUndoOfSelection(elementList* also) {
    if (restingRuns* runs = also ? restingRuns::of(currentCell) : nullptr) runs->wake(also);
    prepareUndoOf([one = also ? also->thisElement : nullptr](const element* e) { return e == one; });
}

void layoutDesign::prepareUndoOf(const std::function<bool(element*)>& touched,
                                 const std::function<bool(element*)>& doomed) {
    restingRuns::expectChange(currentCell);
    prepareChange([&touched](element* e) { return e->hasSelection() || touched(e); }, doomed);
}

void layoutDesign::prepareUndoOfElement(elementList* node) {
    if (restingRuns* runs = restingRuns::of(currentCell)) runs->forget(node);
    prepareChange([one = node->thisElement](const element* e) { return e == one; });
}

void layoutDesign::prepareUndoOfAddition() { prepareChange(); }

void layoutDesign::prepareChange(const std::function<bool(element*)>& touched,
                                 const std::function<bool(element*)>& doomed) {
    if (outer || isInScript()) return prepareUndo();
    finishChange();
    prepareLevel([&] { return cellChange(currentCell, touched, doomed); });
}

void layoutDesign::prepareLevel(const std::function<cellChange()>& change) {
    undoLevel level;
    try {
        level.change = std::make_unique<changeSeries>(change(), modifiedFlag);
    } catch (const std::bad_alloc&) {
        return resetUndo();
    }
    level.isBuilt = currentCell->buildMarker;
    level.aside = aside;
    addLevel(std::move(level));
}

// What was kept of the cell doesn't fit it any more.
void layoutDesign::loseHistory() {
    resetUndo();
    tell(QCoreApplication::translate("drawingField", "The cell has changed since then: there is no way back."));
}

// The last edit is over.
void layoutDesign::finishChange() {
    if (isSafe(undoList) || remembered != currentCell) return;
    if (isSurprised || !undoList.front().change->finish(currentCell)) loseHistory();
}

void layoutDesign::addLevel(undoLevel level) {
    if (!outer) endedRedo.clear();
    if (std::exchange(remembered, currentCell) != currentCell)
        shorten(undoList, 0);
    else if (!outer && (level.change->isEmpty() || inMacroRun || workerThread::current()))  // which the user may end
        endedRedo.swap(redoList);
    shorten(redoList, 0);
    recordUndoable(true);
    level.list.recorded = recordedState();
    push(undoList, std::move(level));
    expectChange();
    historyChanged();
}

void layoutDesign::dropIdleEdit() {
    undoHistory redo = outer ? undoHistory() : std::exchange(endedRedo, {});
    const bool isChange = isExpected && !designLock.status().adding && !outer && !scriptLocks;
    if (isChange && abortCheck::isAbortedNow() && restore(undoList, redoList)) {  // half an edit is none
        modifiedFlag = redoList.front().change->designWasModified;
        redoList = std::move(redo);
        return historyChanged();
    }
    const auto isIdle = [this] {
        return canUndo() && undoList.front().change->isEmpty() && undoList.front().list.isEmpty();
    };
    if (!isIdle()) return;
    finishChange();
    if (!isIdle()) return;
    modifiedFlag = undoList.front().change->designWasModified;  // commands mark it whatever they find
    undoList.pop_front();
    redoList = std::move(redo);
    historyChanged();
}

bool layoutDesign::copiesForAnyChange() const { return !isSafe(undoList) || !isSafe(redoList); }

void layoutDesign::expectAnyChange() {
    if (remembered && remembered != currentCell) return resetUndo();
    for (const undoHistory* history : {&undoList, &redoList}) {
        if (isSafe(*history)) continue;
        if (isSurprised) return loseHistory();
        try {
            std::optional<restingRuns::use> runs;
            onSelection::useBefore(*this, &runs);
            changeSeries& changes = *history->front().change;
            if (!changes.finish(currentCell)) return loseHistory();
            changes.add(copyOf(currentCell));
        } catch (const std::bad_alloc&) {
            return resetUndo();
        }
    }
    expectChange();
}

void layoutDesign::prepareUndoOfCalls() {
    restingRuns::of(currentCell) ? prepareChange() : prepareUndo();
    endedRedo.clear();
}

void layoutDesign::expectChangeOfSelection() {
    restingRuns::expectChange(currentCell);
    const unsigned now = designLock.changes();
    const bool isTouched = touchedUntil.exchange(now) == now - 1;
    if (isSafe(undoList)) return expectChange();
    if (isSurprised || remembered != currentCell) return expectAnyChange();
    if (isTouched && undoList.front().change->isOpen()) return expectChange();
    expectChangeOf(currentCell->countSelect().elements(), [](element* e) { return e->hasSelection(); });
}

// The next edit of the newest level.
void layoutDesign::expectChangeOf(std::uint64_t count, const std::function<bool(element*)>& touched) {
    changeSeries& changes = *undoList.front().change;
    if (changes.isLong(currentCell->nodeCount, count)) return expectAnyChange();
    try {
        if (!changes.finish(currentCell)) return loseHistory();
        changes.add(cellChange(currentCell, touched));
    } catch (const std::bad_alloc&) {
        return resetUndo();
    }
    expectChange();
}

bool layoutDesign::isWorthSearching() {
    return !isSafe(undoList) && !isSurprised && remembered == currentCell &&
           undoList.front().change->isWorthSearching();
}

void layoutDesign::expectChangeOfElement(elementList* node) {
    endRedo();
    restingRuns::of(currentCell)->forget(node);
    expectChangeOf(1, [one = node->thisElement](const element* e) { return e == one; });
}

bool layoutDesign::expectAddition() {
    if (!isSafe(undoList) && (isSurprised || remembered != currentCell || !undoList.front().change->isOpen()))
        return false;
    isExpected = true;
    return true;
}

// Undo may be about the other cell.
void layoutDesign::expectChangeElsewhere() {
    if (remembered != currentCell) expectAnyChange();
    isExpected = true;
}

void layoutDesign::expectCallInside() {
    expectChangeOfElements();
    onSelection::forget(*this, true);  // the change that is under way may have begun
    expectAnyChange();
}

bool layoutDesign::changesMany(bool back) const {
    constexpr std::uint64_t many = 250'000;
    const undoHistory& from = back ? undoList : redoList;
    return (back ? canUndo() : canRedo()) && from.front().change->touchesMore(many, currentCell->nodeCount);
}

void layoutDesign::endRedo() {
    if (redoList.empty()) return;
    shorten(redoList, 0);
    historyChanged();
}

void layoutDesign::undo() {
    if (!restore(undoList, redoList)) return;
    historyChanged();
    setModifyChanged();
}

void layoutDesign::redo() {
    if (!restore(redoList, undoList)) return;
    historyChanged();
    setModifyChanged();
}

// The current cell gets its earlier state, and the level the present one. The cell itself stays: references and scripts
// hold it.
bool layoutDesign::exchangeState(undoLevel& level) {
    if (isSurprised && !level.change->isSafe()) return false;
    std::optional<restingRuns::use> runs;
    if (level.change->hasMany() && !restingRuns::of(currentCell)) {
        using use = restingRuns::use;  // a copy of the cell comes first: then they are found behind it
        runs.emplace(*resting, currentCell, level.change->isSafe() ? use::turning : use::changing);
    }
    if (!level.change->exchange(currentCell)) return false;
    level.isBuilt = currentCell->buildMarker.exchange(level.isBuilt);
    return true;
}

bool layoutDesign::restore(undoHistory& from, undoHistory& to) {
    if (from.empty() || remembered != currentCell) return false;
    if (!exchangeState(from.front())) {
        loseHistory();
        return false;
    }
    expectChange();
    undoLevel level = std::move(from.front());
    from.pop_front();
    const listChange list = std::exchange(level.list, {});
    level.list = apply(list);
    level.list.recorded = recordedState();
    restoreRecording(list.recorded);
    level.aside.swap(aside);
    const deviceChanges missed = std::exchange(level.missed, {});
    push(to, std::move(level));
    missed.applyTo(*this);
    return true;
}

void layoutDesign::followDevices(const std::vector<deviceChange>& changes) {
    deviceChanges now;
    now.add(changes);
    now.applyTo(*this);
    if (remembered != currentCell) return;
    for (undoHistory* history : histories())
        for (undoLevel& level : *history) level.missed.add(changes);
}

// Marks those of some cells that the others in the list place, and what these place.
static void markUsed(cellList* first, const QSet<cell*>& cells) {
    first->clearMarker();
    std::vector<chainPart> parts;
    for (cell* c : cellWalk(first))
        if (!cells.contains(c)) std::ranges::copy(restingRuns::placingCells(c), std::back_inserter(parts));
    using found = QSet<cell*>;
    const auto add = [&cells](found& used, element* e) {
        if (cell* const placed = e->depend(); placed && cells.contains(placed)) used.insert(placed);
    };
    for (const found& used : gatherInRuns<found>(parts, add))
        for (cell* c : used) c->markDepend();
}

// A macro's variables don't follow a cell out of the design.
static void endVariables(cell* c) {
    std::vector<void*> parts{c};
    for (elementList* node = c->firstElement; node; node = node->nextElement)
        for (void* part : {static_cast<void*>(node), static_cast<void*>(node->thisElement)})
            if (scriptHandles::mayHold(part)) parts.push_back(part);
    partWatch::end(parts.data(), parts.size());
}

// Takes cells out of the list, except for those that the design uses elsewhere by now, and returns them.
static QList<cell*> takeOut(cellList*& first, const QList<cell*>& cells) {
    if (cells.isEmpty()) return {};
    markUsed(first, {cells.begin(), cells.end()});
    QList<cell*> taken;
    for (cell* c : cells)
        if (!c->marker) taken.append(c);
    const QSet<cell*> going(taken.begin(), taken.end());
    for (cellList** link = &first; *link;) {
        cellList* entry = *link;
        if (!going.contains(entry->thisCell)) {
            link = &entry->nextCell;
            continue;
        }
        *link = entry->nextCell;
        endVariables(std::exchange(entry->thisCell, nullptr));  // lives on in the history
        delete entry;
    }
    return taken;
}

// Returns what takes the list of cells back. Who has a name by now keeps it.
layoutDesign::listChange layoutDesign::apply(const listChange& change) {
    listChange back;
    back.restore = takeOut(firstCell, change.remove);
    if (!back.restore.isEmpty()) cellsLeaving({back.restore.cbegin(), back.restore.cend()});
    const bool isNaming = !change.rename.isEmpty() || !change.restore.isEmpty();
    QSet<QString> names = isNaming ? cellNames() : QSet<QString>();
    for (auto named = change.rename.rbegin(); named != change.rename.rend(); ++named) {
        if (names.contains(named->second)) continue;
        names.remove(named->first->cellName);
        names.insert(named->second);
        back.rename.append({named->first, named->first->cellName});
        named->first->cellName = named->second;
    }
    for (const auto& [c, properties] : change.describe) {
        if (!c->properties.isEmpty() && !properties.isEmpty()) continue;  // it was saved somewhere else since
        back.describe.append({c, std::exchange(c->properties, properties)});
    }
    for (cell* c : change.restore) {
        while (names.contains(c->cellName)) c->cellName += "_";
        names.insert(c->cellName);
        cellList* entry = new cellList;
        delete std::exchange(entry->thisCell, c);
        entry->nextCell = std::exchange(firstCell, entry);
        back.remove.append(c);
    }
    return back;
}

void layoutDesign::keepForUndo(cell* added) {
    if (canUndo()) undoList.front().list.remove.append(added);
}

void layoutDesign::deleteUnusedForUndo(const QList<cell*>& cells) {
    if (!canUndo()) return deleteUnusedCells(cells);
    const QList<cell*> taken = takeOut(firstCell, cells);
    const QSet<cell*> going(taken.begin(), taken.end());
    cellsLeaving(going);
    undoList.front().list.restore += taken;
    cellsLeft(going);
    setModifyChanged();
}

// A cell that others place too leaves for good, and undo with it: it would not give them their references back.
void layoutDesign::deleteForUndo(cell* c) {
    if (canUndo()) {
        currentCell->deleteRefs(c);
        deleteUnusedForUndo({c});
        if (!validCell(c)) return;
        resetUndo();
    }
    deleteCell(c);
}

void layoutDesign::keepNameForUndo(cell* renamed) {
    if (canUndo()) undoList.front().list.rename.append({renamed, renamed->cellName});
}

void layoutDesign::keepPropertiesForUndo(cell* cleared) {
    if (canUndo()) undoList.front().list.describe.append({cleared, cleared->properties});
}

// Cells leave the design: a snapshot that places one of them could not be restored any more.
void layoutDesign::forgetInHistory(const QSet<cell*>& going) {
    endedRedo.clear();
    const auto uses = [&going](cell* c) {
        if (!c) return false;
        for (element* e : c->elements())
            if (going.contains(e->depend())) return true;
        return false;
    };
    if (going.contains(remembered)) return resetUndo();
    const bool usedNow = uses(remembered);
    for (undoHistory* history : histories())
        for (undoLevel& level : *history) {
            listChange& change = level.list;
            if ((usedNow && !level.change->isSafe()) || level.change->places(going)) return resetUndo();
            if (std::any_of(change.restore.begin(), change.restore.end(), uses)) return resetUndo();
            change.remove.removeIf([&going](cell* c) { return going.contains(c); });
            const auto isGoing = [&going](const auto& entry) { return going.contains(entry.first); };
            change.rename.removeIf(isGoing);
            change.describe.removeIf(isGoing);
        }
}

// --- Macro runs ---

// Which elements a cell has, and where: the steps that an idle run leaves alone count on both.
static std::size_t placesOf(cell* c) {
    const auto add = [](std::size_t& sum, elementList* node) {
        sum += qHashMulti(0, std::size_t(node), std::size_t(node->nextElement.get()),
                          std::size_t(node->thisElement.get()));
    };
    const auto sums = gatherInRuns<std::size_t>(c->firstElement, add);
    return std::accumulate(sums.begin(), sums.end(), std::size_t(0));
}

static std::size_t contentOf(cell* c) {
    return qHashMulti(0, c->cellName, c->properties.isEmpty(),
                      cellContent(c, [](cell* placed) { return std::size_t(placed); }));
}

static std::size_t contentOf(const layoutDesign& design, cell* current) {
    return qHashMulti(contentOf(current), placesOf(current), design.libname, design.userunits, design.databaseunits);
}

void layoutDesign::beginUndoRun() {
    if (outer) return;
    inMacroRun = true;
    prepareUndo();
    outer = outerHistory{std::exchange(undoList, {}), currentCell, {}};
    if (!outer->undo.empty())
        for (cell* c : cellWalk(firstCell))
            outer->contents.insert(c, c == currentCell ? contentOf(*this, c) : contentOf(c));
    historyChanged();
}

bool layoutDesign::endUndoRun() {
    if (!outer) return true;
    shorten(undoList, 0);
    shorten(redoList, 0);
    outerHistory before = std::move(*outer);
    outer.reset();
    inMacroRun = false;
    undoHistory redo = std::exchange(endedRedo, {});
    QList<cell*> added;
    qsizetype changed = before.contents.size() - before.contents.contains(before.current);  // others, and deleted ones
    if (!before.undo.empty())
        for (cell* c : std::exchange(before.undo.front().list.restore, {})) {
            if (!before.contents.contains(c)) {  // the run has made it, too
                delete c;
                continue;
            }
            changed -= before.contents.value(c) == contentOf(c);
            before.undo.front().list.restore << c;
        }
    bool isCurrentSame = false;
    for (cell* c : cellWalk(firstCell)) {
        if (c == before.current)
            isCurrentSame = before.contents.value(c) == contentOf(*this, c);
        else if (before.contents.contains(c))
            changed -= before.contents.value(c) == contentOf(c);
        else
            added << c;
    }
    const bool undoable = !before.undo.empty() && currentCell == before.current && changed == 0;
    const bool isListSame = added.isEmpty() && (before.undo.empty() || before.undo.front().list.isEmpty());
    const bool isIdle = isCurrentSame && changed == 0 && isListSame;
    if (undoable) {
        undoList = std::move(before.undo);
        remembered = currentCell;
        for (cell* c : added) keepForUndo(c);
    }
    if (undoable && isIdle) {  // no step, and redo stays
        modifiedFlag = undoList.front().change->designWasModified;
        undoList.pop_front();
        redoList = std::move(redo);
    }
    if (isIdle) maybeModified = false;
    historyChanged();
    return undoable || isIdle;
}
