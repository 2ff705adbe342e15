#include "design/undoSteps.h"

#include "database/abortCheck.h"
#include "database/cell.h"
#include "database/cellList.h"
#include "database/knownRows.h"
#include "database/partWatch.h"
#include "database/scriptHandles.h"
#include "design/cellState.h"
#include "design/longWork.h"
#include "design/markerChange.h"
#include "design/undoRun.h"
#include "setup/system.h"

#include <QCoreApplication>

#include <algorithm>
#include <functional>
#include <iterator>
#include <new>
#include <unordered_map>
#include <unordered_set>

undoSteps::undoSteps(layoutDesign& d) : design(d) {}
undoSteps::~undoSteps() = default;

undoSteps::step::~step() {
    cells.clear();  // or they would keep what the deleted ones hold
    qDeleteAll(list.restore);
}

bool undoSteps::step::isIdle() const {
    return list.isEmpty() && std::ranges::all_of(cells, [](const keptCell& kept) { return kept.state->isOf(kept.of); });
}

// Older steps go. What a run has deleted comes back with the run, which is one step in the end.
void undoSteps::shorten(history& steps, std::size_t length) {
    for (; steps.size() > length; steps.pop_back())
        if (outer && !outer->past.empty())
            outer->past.front().list.restore += std::exchange(steps.back().list.restore, {});
}

// A new step in front, and no more than twenty. Older ones go when all of them take more than half of the memory that
// is still free.
void undoSteps::push(history& steps, step next) {
    constexpr std::size_t most = 20;
    constexpr std::uint64_t always = 100'000'000;
    steps.push_front(std::move(next));
    const std::uint64_t room = std::max(always, system::freeMem() / 2);
    while (steps.size() > most || (steps.size() > 1 && cellState::memory() > room)) shorten(steps, steps.size() - 1);
}

QList<undoSteps::history*> undoSteps::histories() {
    QList<history*> all{&past, &future};
    if (outer) all << &outer->past;
    return all;
}

void undoSteps::reset() {
    for (history* steps : histories()) steps->clear();
    ended = {};
    remembered = nullptr;
    present = nullptr;
    design.historyChanged();
}

// In the cell of the last step, and where a script has turned to another one, also there.
bool undoSteps::isAbout(const history& steps) const {
    return !steps.empty() && (remembered == design.currentCell || steps.front().shown == design.currentCell);
}

// --- Steps of commands

void undoSteps::prepare() {
    if (isRunOver) endRun();
    undoRun::enter(design, true);  // a script may have called the command
    cellState::keepReserve();
    cell* const c = design.currentCell;
    step next;
    try {
        next.cells.push_back({c, std::make_shared<cellState>(c, remembered == c ? present.get() : nullptr)});
    } catch (const std::bad_alloc&) {
        return reset();
    }
    add(std::move(next));
    isPrepared = true;
}

void undoSteps::add(step next) {
    if (!past.empty()) settle(past.front());
    if (!next.shown) next.shown = design.currentCell;
    const bool isOther = remembered != next.shown && (past.empty() || past.front().shown != next.shown);
    if (!outer) {
        ended = {remembered, {}, std::exchange(future, {})};
        if (isOther) ended.past.swap(past);
    }
    if (isOther) shorten(past, 0);
    shorten(future, 0);
    remembered = next.shown;
    present = std::ranges::find(next.cells, remembered, &step::keptCell::of)->state;
    design.recordUndoable(true);
    next.wasModified = design.modifiedFlag;
    next.isBuilt = remembered->buildMarker;
    next.aside = design.aside;
    next.list.recorded = design.recordedState();
    if (markerChange::isGoing()) next.markersOnly = design.otherWrites;
    push(past, std::move(next));
    design.historyChanged();
}

// There was no edit.
void undoSteps::goOn(endedHistory before) {
    if (before.of && before.of != remembered) {
        remembered = before.of;
        present = nullptr;
    }
    if (past.empty()) past = std::move(before.past);
    future = std::move(before.future);
    design.recordUndoable(areAbout(design.currentCell));
    design.historyChanged();
}

bool undoSteps::dropIdleEdit(bool isHalf) {
    endedHistory before = outer ? endedHistory() : std::exchange(ended, {});
    const bool isChange = isPrepared && !design.designLock.status().adding && !macros && !design.scriptLocks;
    const bool isEnded = isChange && (isHalf || abortCheck::isAbortedNow()) && restore(past, future);
    history& edit = isEnded ? future : past;
    if (!isEnded && !(isPrepared && isAbout(past) && edit.front().isIdle())) return false;
    design.modifiedFlag = edit.front().wasModified;
    edit.pop_front();
    goOn(std::move(before));
    return true;
}

void undoSteps::endRedo() {
    if (future.empty()) return;
    shorten(future, 0);
    design.historyChanged();
}

void undoSteps::endOtherHistory() {
    if (remembered != design.currentCell && !isAbout(past)) reset();
}

// --- Steps of scripts and macros

// From now on the step has everything. False: the memory is full, and there is no way back.
bool undoSteps::takeAll(step& s, const step* earlier) {
    cellState::keepReserve();
    try {
        std::unordered_map<const cell*, const cellState*> known;
        if (earlier)
            for (const step::keptCell& kept : earlier->cells) known.emplace(kept.of, kept.state.get());
        if (present) known[remembered] = present.get();
        std::unordered_set<const cell*> own;
        for (const step::keptCell& kept : s.cells) own.insert(kept.of);
        std::unique_ptr<designBefore> before(
            new designBefore{{}, header(), s.list.rename.size(), s.list.restore.size()});
        std::vector<std::pair<cell*, const cellState*>> others;
        for (cell* c : cellWalk(design.firstCell)) {
            before->cells.push_back({c, c->cellName, c->properties});
            if (own.contains(c)) continue;
            const auto state = known.find(c);
            others.emplace_back(c, state == known.end() ? nullptr : state->second);
        }
        std::vector<std::shared_ptr<cellState>> states = cellState::ofEach(others);
        s.cells.reserve(s.cells.size() + others.size());
        for (std::size_t i = 0; i < others.size(); i++) s.cells.push_back({others[i].first, std::move(states[i])});
        s.before = std::move(before);
        return true;
    } catch (const std::bad_alloc&) {
        reset();
        return false;
    }
}

// Scripts make a step for each shape: what hasn't changed since the last one goes on to this one.
void undoSteps::prepareForScript() {
    step next;
    next.shown = design.currentCell;
    if (!past.empty()) settle(past.front(), &next);
    if (takeAll(next, ofAll())) add(std::move(next));
}

void undoSteps::expectScript() {
    if (outer || past.empty() || past.front().before) return;  // a run has all from its beginning on
    takeAll(past.front(), nullptr);
}

// What scripts do from now on belongs to another step, the next one if there is one already.
void undoSteps::settle(step& s, step* next) {
    const std::unique_ptr<designBefore> before = std::exchange(s.before, nullptr);
    if (!before) return;
    const auto isSame = [&s](const auto& kept) { return kept.of != s.shown && kept.state->isOf(kept.of); };
    const auto same = std::partition(s.cells.begin(), s.cells.end(), std::not_fn(isSame));
    std::vector<cell*> now;
    for (cell* c : cellWalk(design.firstCell)) now.push_back(c);
    if (next) {
        const std::unordered_set<const cell*> listed(now.begin(), now.end());
        std::copy_if(std::move_iterator(same), std::move_iterator(s.cells.end()), std::back_inserter(next->cells),
                     [&](const step::keptCell& kept) { return kept.of != next->shown && listed.contains(kept.of); });
    }
    s.cells.erase(same, s.cells.end());
    listChange& list = s.list;
    if (!list.header && before->header != header()) list.header = before->header;
    std::vector<const cell*> order;
    for (const designBefore::listed& l : before->cells) {
        order.push_back(l.of);
        if (l.of->cellName != l.name) list.rename.insert(before->renamed, {l.of, l.name});
        if (l.of->properties != l.properties) list.describe.append({l.of, l.properties});
    }
    const bool isListSame = std::ranges::equal(now, order);
    if (isListSame && list.restore.isEmpty()) return;
    QSet<cell*> known(list.remove.cbegin(), list.remove.cend());
    for (const designBefore::listed& l : before->cells) known.insert(l.of);
    const QSet<cell*> passing =  // made and deleted
        QSet<cell*>(list.restore.cbegin() + before->deleted, list.restore.cend()) - known;
    list.restore.removeIf([&passing](cell* c) { return passing.contains(c); });
    for (cell* c : std::as_const(list.restore)) c->deleteRefs(passing);
    qDeleteAll(passing);
    if (isListSame) return;
    for (cell* c : now)
        if (!known.contains(c)) list.remove << c;
    if (list.order.empty()) list.order = std::move(order);
}

// That is going on, of a script or a macro. Null: none.
undoSteps::step* undoSteps::ofAll() {
    if (!past.empty() && past.front().before) return &past.front();
    return outer && !outer->past.empty() ? &outer->past.front() : nullptr;
}

// Those in a run, for its own undo(), know one cell each.
void undoSteps::endCommands() {
    if (!past.empty() && past.front().before) return;
    shorten(past, 0);
    shorten(future, 0);
}

void undoSteps::otherCellsChange() { ofAll() ? endCommands() : reset(); }

static std::atomic<unsigned> runs = 0;
unsigned undoSteps::newRun() { return ++runs; }

void undoSteps::enter(unsigned run, bool isEdit) {
    if (visitor.run != run) visitor = {run, design.currentCell};
    if (isEdit && (!runAtWork || isRunOver)) beginRun(run, visitor.shown);
}

void undoSteps::beginRun(unsigned run, cell* of) {
    if (isRunOver) endRun();
    if (outer) return;  // which this one is a part of
    step next;
    next.run = run;
    next.shown = design.validCell(of) ? of : design.currentCell;
    if (takeAll(next, nullptr)) add(std::move(next));
    outer = outerHistory{std::exchange(past, {})};
    runAtWork = run;
    design.historyChanged();
}

void undoSteps::beginMacro(unsigned run) {
    ++macros;
    beginRun(run, design.currentCell);
}

bool undoSteps::endMacro(unsigned run) {
    --macros;
    return undoRun::goesOn(run) || endRun(run);
}

bool undoSteps::endRun(unsigned run) { return runAtWork != run || endRun(); }

bool undoSteps::endRun() {
    isRunOver = false;
    runAtWork = 0;
    if (!outer) return true;
    shorten(past, 0);
    shorten(future, 0);
    past = std::move(outer->past);
    const bool isSaved = outer->isSaved;
    outer.reset();
    endedHistory endedByRun = std::exchange(ended, {});
    if (past.empty()) {
        design.historyChanged();
        return false;
    }
    step& all = past.front();
    settle(all);
    if (all.isIdle()) {  // no step, and redo stays
        if (!isSaved) design.modifiedFlag = all.wasModified;
        design.maybeModified = false;
        past.pop_front();
        goOn(std::move(endedByRun));
        return true;
    }
    if (std::ranges::any_of(all.cells, [](const auto& kept) { return kept.state->isLost(); })) {
        reset();
        return false;
    }
    if (remembered != design.currentCell) present = nullptr;
    remembered = design.currentCell;
    design.historyChanged();
    return true;
}

void undoSteps::saved() {
    if (outer) outer->isSaved = true;
}

// --- The way back and forth

bool undoSteps::changesMany(bool back) const {
    const history& steps = back ? past : future;
    return isAbout(steps) && std::ranges::any_of(steps.front().cells, [](const auto& kept) {
               return kept.state->differsByMore(longWork::design);
           });
}

// A script also takes back what its run has done so far.
void undoSteps::undo() {
    if (isRunOver || (outer && past.empty() && !macros)) endRun();
    travel(past, future);
}

void undoSteps::redo() { travel(future, past); }

void undoSteps::travel(history& from, history& to) {
    const unsigned run = from.empty() ? 0 : from.front().run;
    bool any = false;
    do any |= restore(from, to);
    while (run && isAbout(from) && from.front().run == run);
    if (!any) return;
    design.historyChanged();
    std::optional<markerChange> only;
    if (to.front().markersOnly == design.otherWrites) only.emplace();
    design.setModifyChanged();
}

// The cells get their earlier states, and the step the present ones. The cells themselves stay: references and scripts
// hold them.
bool undoSteps::exchangeStates(step& s) {
    cellState::useReserveIfShort();
    try {
        std::vector<cellState::way> cells;
        for (const auto& [c, state] : s.cells) {
            const cellState* const earlier = present && c == remembered ? present.get() : state.get();
            cells.push_back({c, state, std::make_shared<cellState>(c, earlier)});
        }
        if (!cellState::restore(cells)) return false;
        present = nullptr;
        const bool wasBuilt = std::exchange(s.isBuilt, false);
        for (std::size_t i = 0; i < cells.size(); i++) {
            cell* const c = cells[i].of;
            s.cells[i].state = cells[i].now;
            const bool isShown = c == s.shown;
            if (isShown) present = cells[i].to;
            const bool isBuilt = c->buildMarker.exchange(isShown && c == design.currentCell && wasBuilt);
            if (isShown) s.isBuilt = isBuilt;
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

bool undoSteps::restore(history& from, history& to) {
    if (!isAbout(from)) return false;
    settle(from.front());
    std::vector<std::pair<cell*, std::vector<cell*>>> placed;
    for (const auto& kept : from.front().cells) placed.emplace_back(kept.of, kept.of->placedCells());
    if (!exchangeStates(from.front())) {
        reset();
        design.tell(QCoreApplication::translate("drawingField", "The memory doesn't suffice: there is no way back."));
        return false;
    }
    step s = std::move(from.front());
    from.pop_front();
    remembered = std::exchange(s.shown, design.currentCell);
    const bool isOther = remembered != design.currentCell;  // a script has turned to this one
    if (isOther) {
        design.EIP_Reset();
        design.turnTo(remembered);
    }
    const listChange list = std::exchange(s.list, {});
    s.list = apply(list);
    for (const auto& [c, before] : placed) removeCycles(c, before);
    s.list.recorded = design.recordedState();
    design.restoreRecording(list.recorded);
    s.aside.swap(design.aside);
    const deviceChanges missed = std::exchange(s.missed, {});
    push(to, std::move(s));
    missed.applyTo(design);
    if (isOther) design.cellShown();
    return true;
}

void undoSteps::followDevices(const std::vector<deviceChange>& changes) {
    deviceChanges now;
    now.add(changes);
    now.applyTo(design);
    if (remembered != design.currentCell) return;
    for (history* steps : histories())
        for (step& s : *steps)
            if (s.shown == remembered) s.missed.add(changes);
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

// Any number of cells may have none of their own yet.
static bool isTaken(const QString& name, const QSet<QString>& names) {
    return names.contains(name) && name != u"noname";
}

// Who has a name by now keeps it. `names` are those of the listed cells.
static QList<std::pair<cell*, QString>> rename(const QList<std::pair<cell*, QString>>& earlier, QSet<QString>& names,
                                               cellList* list) {
    if (earlier.isEmpty()) return {};
    QList<std::pair<cell*, QString>> back;
    QSet<cell*> listed, done;
    for (cell* c : cellWalk(list)) listed.insert(c);
    for (const auto& [c, name] : earlier)
        if (listed.contains(c)) names.remove(c->cellName);
    for (const auto& [c, name] : earlier) {  // the first name of each counts
        if (done.contains(c)) continue;
        done.insert(c);
        back.append({c, c->cellName});
        if (!listed.contains(c) || !isTaken(name, names)) c->cellName = name;
        if (!listed.contains(c)) continue;
        while (isTaken(c->cellName, names)) c->cellName += "_";
        names.insert(c->cellName);
    }
    return back;
}

// Those that it doesn't have stay in front.
static void arrange(cellList*& first, const std::vector<const cell*>& order) {
    std::unordered_map<const cell*, cellList*> entries;
    for (cellList* entry = first; entry; entry = entry->nextCell) entries.emplace(entry->thisCell, entry);
    std::vector<cellList*> known, all;
    for (const cell* c : order)
        if (const auto found = entries.extract(c)) known.push_back(found.mapped());
    for (cellList* entry = first; entry; entry = entry->nextCell)
        if (entries.contains(entry->thisCell)) all.push_back(entry);
    all.insert(all.end(), known.begin(), known.end());
    cellList** link = &first;
    for (cellList* entry : all) link = &(*link = entry)->nextCell;
    *link = nullptr;
}

// Returns what takes the list of cells back.
undoSteps::listChange undoSteps::apply(const listChange& change) {
    listChange back;
    if (change.header) {
        back.header = header();
        design.libname = change.header->libname;
        design.userunits = change.header->userunits;
        design.databaseunits = change.header->databaseunits;
    }
    cellList*& first = design.firstCell;
    if (!change.order.empty())
        for (const cell* c : cellWalk(first)) back.order.push_back(c);
    back.restore = takeOut(first, change.remove);
    if (!back.restore.isEmpty()) design.cellsLeaving({back.restore.cbegin(), back.restore.cend()});
    const bool isNaming = !change.rename.isEmpty() || !change.restore.isEmpty();
    QSet<QString> names = isNaming ? design.cellNames() : QSet<QString>();
    back.rename = rename(change.rename, names, first);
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
        while (isTaken(c->cellName, names)) c->cellName += "_";
        names.insert(c->cellName);
        cellList* entry = new cellList;
        delete std::exchange(entry->thisCell, c);
        entry->nextCell = std::exchange(first, entry);
        back.remove.append(c);
    }
    if (!change.order.empty()) arrange(first, change.order);
    return back;
}

// --- Cells that leave

void undoSteps::deleteUnused(const QList<cell*>& cells) {
    if (!isAbout(past)) return design.deleteUnusedCells(cells);
    const QList<cell*> taken = takeOut(design.firstCell, cells);
    const QSet<cell*> going(taken.begin(), taken.end());
    design.cellsLeaving(going);
    past.front().list.restore += taken;
    design.cellsLeft(going);
    design.setModifyChanged();
}

// A cell that others place too leaves for good, and undo with it: it would not give them their references back.
void undoSteps::deleteCell(cell* c) {
    if (isAbout(past)) {
        design.currentCell->deleteRefs(c);
        deleteUnused({c});
        if (!design.validCell(c)) return;
        otherCellsChange();
    }
    design.deleteCell(c);
}

QSet<cell*> undoSteps::comingBack(const QSet<cell*>& going) {
    QSet<cell*> kept;
    if (const step* const all = ofAll())
        for (const designBefore::listed& l : all->before->cells)
            if (going.contains(l.of)) kept.insert(l.of);
    return kept;
}

void undoSteps::leave(const QSet<cell*>& comingBack) {
    if (comingBack.isEmpty()) return;
    endCommands();
    for (cell* c : cellWalk(design.firstCell))
        if (!comingBack.contains(c)) c->deleteRefs(comingBack);
    ofAll()->list.restore += takeOut(design.firstCell, comingBack.values());
}

// A state that places one of them could not be restored any more.
void undoSteps::forget(const QSet<cell*>& gone) {
    const auto isNew = [this](cell* c) { return isPrepared && isAbout(past) && past.front().list.remove.contains(c); };
    if (!outer && !std::ranges::all_of(gone, isNew)) ended = {};  // nothing before the edit places what it has made
    if (ofAll())  // what a script has deleted gets its earlier contents back
        for (const history* steps : histories())
            for (const step& s : *steps)
                for (cell* c : s.list.restore) c->deleteRefs(gone);
    const auto places = [&gone](cell* c) {
        for (element* e : c->elements())
            if (gone.contains(e->depend())) return true;
        return false;
    };
    const auto isNeeded = [&](const history* steps) {
        return std::ranges::any_of(*steps, [&](const step& s) {
            return gone.contains(s.shown) || std::any_of(s.list.restore.begin(), s.list.restore.end(), places);
        });
    };
    if (gone.contains(remembered) || isNeeded(&past) || isNeeded(&future) || needs(gone, gone))
        return otherCellsChange();
    for (history* steps : histories())
        for (step& s : *steps) {
            const auto isGone = [&gone](const auto& entry) { return gone.contains(entry.first); };
            std::erase_if(s.cells, [&gone](const auto& kept) { return gone.contains(kept.of); });
            s.list.remove.removeIf([&gone](cell* c) { return gone.contains(c); });
            s.list.rename.removeIf(isGone);
            s.list.describe.removeIf(isGone);
        }
}

// Whether a state of another cell than these places some. Those of a script's step that is going on, and those before
// it, can't: it lets none go that it has seen.
bool undoSteps::needs(const QSet<cell*>& cells, const QSet<cell*>& except) const {
    for (const history* steps : {&past, &future})
        for (const step& s : *steps)
            for (const auto& kept : s.cells)
                if (!s.before && !except.contains(kept.of) && kept.state->places(cells)) return true;
    return false;
}

void undoSteps::forgetAside(const QSet<cell*>& going) {
    const auto forget = [&going](layoutDesign::placementsAside& placements) {
        for (auto& ofDevice : placements)
            ofDevice.removeIf([&going](const auto& e) { return going.contains(e->depend()); });
    };
    forget(design.aside);
    for (history* steps : histories())
        for (step& s : *steps) {
            forget(s.aside);
            s.missed.forget(going);
        }
}

// --- What a design offers of it

void layoutDesign::prepareUndo() { steps->prepare(); }
bool layoutDesign::dropIdleEdit(bool isHalf) { return steps->dropIdleEdit(isHalf); }
void layoutDesign::undo() { steps->undo(); }
void layoutDesign::redo() { steps->redo(); }
void layoutDesign::endRedo() { steps->endRedo(); }
void layoutDesign::endOtherHistory() { steps->endOtherHistory(); }
void layoutDesign::otherCellsChange() { steps->otherCellsChange(); }
void layoutDesign::resetUndo() { steps->reset(); }
bool layoutDesign::canUndo() const { return steps->isAbout(steps->past); }
bool layoutDesign::canRedo() const { return steps->isAbout(steps->future); }
bool layoutDesign::changesMany(bool back) const { return steps->changesMany(back); }
void layoutDesign::followDevices(const std::vector<deviceChange>& changes) { steps->followDevices(changes); }
void layoutDesign::deleteUnusedForUndo(const QList<cell*>& cells) { steps->deleteUnused(cells); }
void layoutDesign::deleteForUndo(cell* c) { steps->deleteCell(c); }

void layoutDesign::keepForUndo(cell* added) {
    if (canUndo()) steps->past.front().list.remove.append(added);
}

void layoutDesign::keepNameForUndo(cell* renamed) {
    if (canUndo()) steps->past.front().list.rename.append({renamed, renamed->cellName});
}

void layoutDesign::keepPropertiesForUndo(cell* cleared) {
    if (canUndo()) steps->past.front().list.describe.append({cleared, cleared->properties});
}
