#include "database/cell.h"
#include "database/cellList.h"
#include "design/cellState.h"
#include "design/undoRun.h"
#include "design/undoSteps.h"

#include <QCoreApplication>

#include <algorithm>
#include <functional>
#include <iterator>
#include <new>
#include <unordered_map>
#include <unordered_set>

// Steps of scripts and macros, which may change anything.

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
            new designBefore{{}, designHeader(design), s.list.rename.size(), s.list.restore.size()});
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

void undoSteps::expectAnything() {
    if (outer || past.empty() || past.front().before) return;  // a run has all from its beginning on
    takeAll(past.front(), nullptr);
}

// What scripts do from now on belongs to another step, the next one if there is one already.
void undoSteps::settle(step& s, step* next) {
    const std::unique_ptr<designBefore> before = std::exchange(s.before, nullptr);
    if (!before) return;
    const auto isSame = [&s](const auto& kept) { return kept.of != s.shown && kept.state->isOf(kept.of); };
    const auto same = std::partition(s.cells.begin(), s.cells.end(), std::not_fn(isSame));
    const std::vector<cell*> now = listedCells(design);
    if (next) {
        const std::unordered_set<const cell*> listed(now.begin(), now.end());
        std::copy_if(std::move_iterator(same), std::move_iterator(s.cells.end()), std::back_inserter(next->cells),
                     [&](const step::keptCell& kept) { return kept.of != next->shown && listed.contains(kept.of); });
    }
    s.cells.erase(same, s.cells.end());
    cellListChange& list = s.list;
    if (!list.header && before->header != designHeader(design)) list.header = before->header;
    std::vector<cell*> order;
    for (const designBefore::listed& l : before->cells) {
        order.push_back(l.of);
        if (l.of->cellName != l.name) list.rename.insert(before->renamed, {l.of, l.name});
        if (l.of->properties != l.properties) list.describe.append({l.of, l.properties});
    }
    const bool isListSame = now == order;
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

void undoSteps::otherCellsChange(QStringList remarks) {
    if (ofAll())
        endCommands();
    else {
        reset();
        ++endings;
        remarks.prepend(QCoreApplication::translate("drawingField", "This change can't be undone."));
    }
    if (!remarks.isEmpty()) design.tell(remarks.join(' '));
}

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
    const bool isSaved = outer->isSaved, isOutdated = outer->isOutdated;
    outer.reset();
    endedHistory endedByRun = std::exchange(ended, {});
    if (past.empty()) {
        design.historyChanged();
        return false;
    }
    step& all = past.front();
    // A script has taken it out of the list, and may still hold it.
    const auto isTakenOut = [this](const designBefore::listed& l) { return design.looseCells.contains(l.of); };
    const bool lacksCells = all.before && std::ranges::any_of(all.before->cells, isTakenOut);
    settle(all);
    if (all.isIdle()) {  // no step, and redo stays
        design.modifiedFlag = all.wasModified || (isSaved && design.modifiedFlag);
        if (isOutdated) design.modifiedChanged(2);
        design.maybeModified = false;
        past.pop_front();
        goOn(std::move(endedByRun));
        return true;
    }
    if (lacksCells || std::ranges::any_of(all.cells, [](const auto& kept) { return kept.state->isLost(); })) {
        reset();
        return false;
    }
    if (remembered != design.currentCell) present = nullptr;
    remembered = design.currentCell;
    design.historyChanged();
    return true;
}

// Whether a run is at work that has changed something by now, which may go back before its end.
bool undoSteps::isBetween() const {
    if (!outer || outer->past.empty() || !outer->past.front().before) return false;
    const step& all = outer->past.front();
    const auto isSame = [](const cell* c, const designBefore::listed& l) {
        return c == l.of && c->cellName == l.name && c->properties == l.properties;
    };
    return !all.isIdle() || all.before->header != designHeader(design) ||
           !std::ranges::equal(listedCells(design), all.before->cells, isSame);
}

bool undoSteps::isUnsaved() const {
    const bool isUnknown = !outer || outer->past.empty();  // what there was before
    return design.maybeModified && (isUnknown || isBetween());
}

void undoSteps::saved() {
    if (!outer) return;
    outer->isSaved = true;
    if (!outer->past.empty()) outer->past.front().wasModified = isBetween();
}

void undoSteps::connected() {
    if (outer) outer->isOutdated |= isBetween();
}
