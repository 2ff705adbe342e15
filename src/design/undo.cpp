#include "database/abortCheck.h"
#include "database/cell.h"
#include "database/cellContent.h"
#include "database/cellList.h"
#include "database/knownRows.h"
#include "database/partWatch.h"
#include "database/scriptHandles.h"
#include "design/cellState.h"
#include "design/layoutDesign.h"
#include "design/longWork.h"
#include "design/markerChange.h"
#include "design/scriptSteps.h"
#include "setup/system.h"

#include <QCoreApplication>

#include <algorithm>
#include <new>
#include <optional>
#include <unordered_set>
#include <utility>

// Undo brings a state of the current cell back (design/cellState.h), and of others where a script has changed them. The
// cells that grouping and pasting add leave and come back with their level.

layoutDesign::undoLevel::undoLevel() = default;
layoutDesign::undoLevel::undoLevel(undoLevel&&) noexcept = default;
layoutDesign::undoLevel::~undoLevel() {
    others.reset();  // or it would keep what the cells hold
    qDeleteAll(list.restore);
}

QList<cell*> layoutDesign::undoLevel::changedOthers() const {
    QList<cell*> all;
    if (others)
        for (const auto& [c, state] : others->asKeyValueRange())
            if (state) all << c;
    return all;
}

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
    while (history.size() > most || (history.size() > 1 && cellState::memory() > room))
        shorten(history, history.size() - 1);
}

QList<layoutDesign::undoHistory*> layoutDesign::histories() {
    QList<undoHistory*> all{&undoList, &redoList};
    if (outer) all << &outer->undo;
    return all;
}

void layoutDesign::resetUndo() {
    for (undoHistory* history : histories()) history->clear();
    ended = {};
    remembered = nullptr;
    present = nullptr;
    historyChanged();
}

// A step in which a run has changed nothing is none for the user. The script itself may count on it.
bool layoutDesign::dropIdleRun() {
    if (scriptSteps::isRunning() || !canUndo()) return false;
    const undoLevel& last = undoList.front();
    if (!last.isOfRun || !last.list.isEmpty()) return false;
    const auto isSame = [&last](cell* c) { return last.others->value(c)->isOf(c); };
    if (!last.state->isOf(currentCell) || !std::ranges::all_of(last.changedOthers(), isSame)) return false;
    undoList.pop_front();
    historyChanged();
    return true;
}

void layoutDesign::prepareUndo() {
    cellState::keepReserve();
    undoLevel level;
    try {
        present = std::make_shared<cellState>(currentCell, remembered == currentCell ? present.get() : nullptr);
    } catch (const std::bad_alloc&) {
        return resetUndo();
    }
    level.state = present;
    level.wasModified = modifiedFlag;
    level.isBuilt = currentCell->buildMarker;
    level.aside = aside;
    addLevel(std::move(level));
    isPrepared = true;
}

void layoutDesign::prepareUndoOfScript(bool isForRun) {
    scriptSteps::note(this);
    cell* const now = currentCell;
    if (cell* const first = scriptSteps::firstCell(this); isForRun && validCell(first)) currentCell = first;
    prepareUndo();
    if (canUndo()) {
        undoList.front().others.emplace();
        undoList.front().isOfRun = scriptSteps::isRunning();
    }
    if (currentCell == now) return;
    currentCell = now;
    recordUndoable(false);
    historyChanged();
}

// Scripts do so for each shape: the cells are looked up once.
void layoutDesign::keepOtherForUndo(cell* changing) {
    if (changing == remembered || undoList.empty() || !undoList.front().others) return;
    auto& others = *undoList.front().others;
    if (others.isEmpty())
        for (cell* c : cellWalk(firstCell)) others.insert(c, nullptr);
    const auto found = others.find(changing);
    if (found == others.end() || *found) return;
    const bool isNext = undoList.size() > 1 && undoList[1].others;
    const std::shared_ptr<cellState> earlier = isNext ? undoList[1].others->value(changing) : nullptr;
    try {
        *found = std::make_shared<cellState>(changing, earlier.get());
    } catch (const std::bad_alloc&) {
        resetUndo();
    }
}

void layoutDesign::keepAddedForUndo(cell* c) {
    if (!undoList.empty() && undoList.front().others) undoList.front().list.remove.append(c);
}

void layoutDesign::addLevel(undoLevel level) {
    const bool isOther = remembered != currentCell;
    const bool isInStep = scriptLocks && !undoList.empty() && undoList.front().others;
    if (isInStep || scriptSteps::isRunning()) level.others.emplace();  // the script goes on
    if (!outer) {
        ended = {remembered, {}, std::exchange(redoList, {})};
        if (isOther) ended.undo.swap(undoList);
    }
    remembered = currentCell;
    if (isOther) shorten(undoList, 0);
    shorten(redoList, 0);
    recordUndoable(true);
    level.list.recorded = recordedState();
    if (markerChange::isGoing()) level.markersOnly = otherWrites;
    push(undoList, std::move(level));
    historyChanged();
}

// There was no edit.
void layoutDesign::goOn(endedHistory before) {
    if (before.of && before.of != currentCell) {
        undoList = std::move(before.undo);
        remembered = before.of;
        recordUndoable(false);
    }
    redoList = std::move(before.redo);
    historyChanged();
}

bool layoutDesign::dropIdleEdit(bool isHalf) {
    endedHistory before = outer ? endedHistory() : std::exchange(ended, {});
    const bool isChange = isPrepared && !designLock.status().adding && !outer && !scriptLocks;
    const bool isEnded = isChange && (isHalf || abortCheck::isAbortedNow()) && restore(undoList, redoList);
    undoHistory& edit = isEnded ? redoList : undoList;
    if (!isEnded && !(isPrepared && canUndo() && edit.front().list.isEmpty() && edit.front().state->isOf(currentCell)))
        return false;
    modifiedFlag = edit.front().wasModified;
    edit.pop_front();
    goOn(std::move(before));
    return true;
}

bool layoutDesign::changesMany(bool back) const {
    if (!(back ? canUndo() : canRedo())) return false;
    const undoLevel& next = (back ? undoList : redoList).front();
    const auto isLong = [](const std::shared_ptr<cellState>& s) { return s && s->differsByMore(longWork::design); };
    return isLong(next.state) || (next.others && std::any_of(next.others->begin(), next.others->end(), isLong));
}

void layoutDesign::endRedo() {
    if (redoList.empty()) return;
    shorten(redoList, 0);
    historyChanged();
}

void layoutDesign::endOtherHistory() {
    if (remembered != currentCell) resetUndo();
}

void layoutDesign::undo() {
    while (dropIdleRun()) {
    }
    travel(undoList, redoList);
    while (dropIdleRun()) {
    }
}

void layoutDesign::redo() { travel(redoList, undoList); }

void layoutDesign::travel(undoHistory& from, undoHistory& to) {
    if (!restore(from, to)) return;
    scriptSteps::forget(this);
    historyChanged();
    std::optional<markerChange> only;
    if (to.front().markersOnly == otherWrites) only.emplace();
    setModifyChanged();
}

// The cells get their earlier states, and the level the present ones. The cells themselves stay: references and scripts
// hold them.
bool layoutDesign::exchangeState(undoLevel& level) {
    cellState::useReserve();
    try {
        std::vector<cellState::way> cells{
            {currentCell, level.state, std::make_shared<cellState>(currentCell, present.get())}};
        for (cell* c : level.changedOthers()) {
            const std::shared_ptr<cellState>& before = level.others->find(c).value();
            cells.push_back({c, before, std::make_shared<cellState>(c, before.get())});
        }
        if (!cellState::restore(cells)) return false;
        present = std::exchange(level.state, cells.front().now);
        level.isBuilt = currentCell->buildMarker.exchange(level.isBuilt);
        for (const cellState::way& w : cells) {
            if (w.of == currentCell) continue;
            level.others->insert(w.of, w.now);
            w.of->buildMarker = false;
        }
        return true;
    } catch (const std::bad_alloc&) {
        return false;
    }
}

// Of the references that came back: scripts may have placed the cell meanwhile where these lead.
static void removeCycles(cell* c, const std::vector<cell*>& before) {
    std::unordered_set<cell*> known(before.begin(), before.end());  // a QSet would end the program without memory
    QSet<cell*> closing;
    for (cell* placed : c->placedCells())
        if (known.insert(placed).second && placed->depend(c)) closing.insert(placed);
    if (!closing.isEmpty()) c->deleteRefs(closing);
}

bool layoutDesign::restore(undoHistory& from, undoHistory& to) {
    if (from.empty() || remembered != currentCell) return false;
    std::vector<std::pair<cell*, std::vector<cell*>>> placed{{currentCell, currentCell->placedCells()}};
    for (cell* c : from.front().changedOthers()) placed.emplace_back(c, c->placedCells());
    if (!exchangeState(from.front())) {
        resetUndo();
        tell(QCoreApplication::translate("drawingField", "The memory doesn't suffice: there is no way back."));
        return false;
    }
    undoLevel level = std::move(from.front());
    from.pop_front();
    const listChange list = std::exchange(level.list, {});
    level.list = apply(list);
    for (const auto& [c, before] : placed) removeCycles(c, before);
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
        if (!cells.contains(c)) std::ranges::copy(knownRows(c).placingCells(), std::back_inserter(parts));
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
    partWatch::leaveDesign(parts.data(), parts.size());
}

// Takes cells out of the list, except for those that the design uses elsewhere by now, and returns them. What a script
// has taken out before stays beside the design.
static QList<cell*> takeOut(cellList*& first, const QList<cell*>& cells) {
    if (cells.isEmpty()) return {};
    const QSet<cell*> wanted(cells.begin(), cells.end());
    markUsed(first, wanted);
    QSet<cell*> gone;
    for (cellList** link = &first; *link;) {
        cellList* entry = *link;
        if (entry->thisCell->marker || !wanted.contains(entry->thisCell)) {
            link = &entry->nextCell;
            continue;
        }
        *link = entry->nextCell;
        gone.insert(entry->thisCell);
        endVariables(std::exchange(entry->thisCell, nullptr));  // lives on in the history
        delete entry;
    }
    QList<cell*> taken = cells;
    taken.removeIf([&gone](cell* c) { return !gone.contains(c); });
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
        if (change.remove.contains(c)) {  // it was made and deleted in this step
            back.remove.append(c);
            back.restore.append(c);
            continue;
        }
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
    if (canUndo())
        undoList.front().list.remove.append(added);
    else
        keepAddedForUndo(added);  // a script may have turned to another cell since its step began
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
    const auto isNew = [this](cell* c) { return isPrepared && canUndo() && undoList.front().list.remove.contains(c); };
    if (!std::ranges::all_of(going, isNew)) ended = {};  // nothing before the edit places a cell that it has made
    const auto uses = [&going](cell* c) {
        for (element* e : c->elements())
            if (going.contains(e->depend())) return true;
        return false;
    };
    if (going.contains(remembered)) return resetUndo();
    for (undoHistory* history : histories())
        for (undoLevel& level : *history) {
            listChange& change = level.list;
            if (level.state->places(going)) return resetUndo();
            for (cell* c : level.changedOthers())
                if (!going.contains(c) && level.others->value(c)->places(going)) return resetUndo();
            for (cell* c : going)
                if (level.others) level.others->remove(c);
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
    endedHistory endedByRun = std::exchange(ended, {});
    QList<cell*> added;  // the oldest first: redo puts each in front of the others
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
            added.prepend(c);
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
        modifiedFlag = undoList.front().wasModified;
        undoList.pop_front();
        goOn(std::move(endedByRun));
    }
    if (isIdle) maybeModified = false;
    historyChanged();
    return undoable || isIdle;
}
