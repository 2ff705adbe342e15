/*
 * Keeps undo and redo as states of cells, not as commands to reverse. prepare() takes the state of
 * the current cell before an edit, and add() puts it in front of past; restore() exchanges it with
 * the present state and pushes the same step to the other history, so that one step serves both
 * ways. During a run, outer holds the earlier steps with the run's own in front, and past and
 * future only what is done within it. When the memory for a state runs out, the histories are
 * emptied rather than left with a gap.
 */
#include "design/undoSteps.h"

#include "database/abortCheck.h"
#include "database/cell.h"
#include "design/cellState.h"
#include "design/longWork.h"
#include "design/markerChange.h"
#include "design/undoRun.h"
#include "layers/layersOfDesign.h"
#include "setup/system.h"

#include <QCoreApplication>

#include <algorithm>
#include <new>
#include <unordered_set>

undoSteps::undoSteps(layoutDesign& d) : design(d) {}
undoSteps::~undoSteps() = default;

// A step owns the cells in list.restore, which are out of the design. Whoever takes them over has
// to empty the list, as shorten() does with its exchange, or they are deleted here.
undoSteps::step::~step() {
    cells.clear();  // or they would keep what the deleted ones hold
    qDeleteAll(list.restore);
}

// For a step of a script the list is complete only after settle(), which enters new, renamed and
// reordered cells.
bool undoSteps::step::isIdle() const {
    const auto isSame = [](const keptCell& kept) { return kept.state->isOf(kept.of, false); };
    return list.isEmpty() && std::ranges::all_of(cells, isSame);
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
    // With 150,000,000 free, half would be 75,000,000, so the lower bound of 100,000,000 counts.
    // The newest step stays even if it takes more than that alone.
    const std::uint64_t room = std::max(always, system::freeMem() / 2);
    while (steps.size() > most || (steps.size() > 1 && cellState::memory() > room)) shorten(steps, steps.size() - 1);
}

QList<undoSteps::history*> undoSteps::histories() {
    QList<history*> all{&past, &future};
    if (outer) all << &outer->past;
    return all;
}

// A run that is going on stays open, but its step is gone: endRun() then finds past empty and
// returns false, which is how the user gets told.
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
    // A run that is over but not yet closed would otherwise take this command in as a part of
    // itself.
    if (isRunOver) endRun();
    undoRun::enter(design, true);  // a script may have called the command
    cellState::keepReserve();
    cell* const c = design.currentCell;
    step next;
    try {
        next.cells.push_back({c, std::make_shared<cellState>(c, remembered == c ? present.get() : nullptr)});
    } catch (const std::bad_alloc&) {
        // Older steps can't stay without this one: undoing them would skip the edit that follows.
        return reset();
    }
    add(std::move(next));
    isPrepared = true;
}

// Settles the step before first, so that the coming edit isn't counted as a part of it. Outside a
// run, what the new step displaces goes to ended, from where goOn() can bring it back. Example:
// past has steps of cell A and an edit begins in B; then the steps of A move to ended.past and the
// redo steps to ended.future, and past begins anew with the one of B.
void undoSteps::add(step next) {
    if (!past.empty()) settle(past.front());
    if (!next.shown) next.shown = design.currentCell;
    next.number = ++added;
    const bool isOther = remembered != next.shown && (past.empty() || past.front().shown != next.shown);
    if (!outer) {
        ended = {remembered, {}, std::exchange(future, {})};
        if (isOther) ended.past.swap(past);
    }
    if (isOther) shorten(past, 0);
    shorten(future, 0);
    remembered = next.shown;
    // The step must have a state of the cell it shows, as the result isn't checked; prepare() puts
    // in just that one.
    present = std::ranges::find(next.cells, remembered, &step::keptCell::of)->state;
    design.recordUndoable(true);
    next.wasModified = design.modifiedFlag;
    next.isBuilt = remembered->buildMarker;
    next.aside = design.aside;
    next.recorded = design.recordedState();
    if (markerChange::isGoing()) next.markersOnly = design.otherWrites;
    push(past, std::move(next));
    design.historyChanged();
}

// There was no edit.
void undoSteps::goOn(endedHistory before) {
    // Present is a state of the cell that was remembered until now, so it can't be kept for
    // another one.
    if (before.of && before.of != remembered) {
        remembered = before.of;
        present = nullptr;
    }
    // Past is empty if add() had set the older steps aside, or if there were none. Otherwise they
    // are still in it, and only the redo steps have to come back.
    if (past.empty()) past = std::move(before.past);
    future = std::move(before.future);
    design.recordUndoable(areAbout(design.currentCell));
    design.historyChanged();
}

// An edit leaves no step in two cases: it was aborted or is half done, and restore() takes it
// back, which moves its step to future; or it has changed nothing, and its step is still in past.
// Both times the step is dropped, so that it can't be redone, and goOn() returns what add() had
// set aside. If the edit did change something, the older redo steps go with the local variable.
bool undoSteps::dropIdleEdit(bool isHalf) {
    endedHistory before = outer ? endedHistory() : std::exchange(ended, {});
    if (isPrepared && !outer && !past.empty()) settle(past.front());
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

// --- The way back and forth

bool undoSteps::changesMany(bool back) const {
    const history& steps = back ? past : future;
    return isAbout(steps) && std::ranges::any_of(steps.front().cells, [](const auto& kept) {
               return kept.state->differsByMore(longWork::design);
           });
}

unsigned undoSteps::newest() {
    if (isRunOver) endRun();
    return isAbout(past) ? past.front().number : 0;
}

// A script also takes back what its run has done so far.
void undoSteps::undo() {
    // While a run has steps of its own in past, only the latest of them is undone. With none left,
    // endRun() first brings the step of the whole run back into past.
    if (isRunOver || (outer && past.empty() && !macros)) endRun();
    travel(past, future);
}

void undoSteps::redo() { travel(future, past); }

void undoSteps::travel(history& from, history& to) {
    // Noted before restore() takes the step out. Steps with the same number go together: with 7,
    // 7, 0 from the front, one undo takes back two steps and stops at the third. Steps with 0 go
    // one by one.
    const unsigned run = from.empty() ? 0 : from.front().run;
    design.layersOfFiles->followCopies(design);
    bool any = false;
    do any |= restore(from, to);
    while (run && isAbout(from) && from.front().run == run);
    if (!any) return;
    design.historyChanged();
    design.layersOfFiles->followCopies(design, true);
    std::optional<markerChange> only;
    // If otherWrites is still what add() has noted during a markerChange, setModifyChanged() runs
    // within a markerChange again; so this object has to live until after that call.
    if (to.front().markersOnly == design.otherWrites) only.emplace();
    design.setModifyChanged();
}

// The cells get their earlier states, and the step the present ones. The cells themselves stay: references and scripts
// hold them.
bool undoSteps::exchangeStates(step& s) {
    const auto states = [&] {
        std::vector<cellState::way> cells;
        for (const auto& [c, state] : s.cells) {
            const cellState* const earlier = present && c == remembered ? present.get() : state.get();
            cells.push_back({c, state, std::make_shared<cellState>(c, earlier)});
        }
        return cells;
    };
    try {
        // The present states of all cells are taken before the first one changes, so a lack of
        // memory while taking them leaves the cells as they are.
        const std::vector<cellState::way> cells = cellState::withReserve(states);
        if (!cellState::restore(cells)) return false;
        present = nullptr;
        const bool wasBuilt = std::exchange(s.isBuilt, false);
        for (std::size_t i = 0; i < cells.size(); i++) {
            cell* const c = cells[i].of;
            s.cells[i].state = cells[i].now;
            const bool isShown = c == s.shown;
            if (isShown) present = cells[i].to;
            // The shown cell and the step swap their flags, and the flag of the step counts only
            // if that cell is also the current one. The other cells of the step lose theirs.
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
    // Only cells that weren't placed before the exchange are looked at, each once. Example: the
    // earlier state of A places B, and a script has since placed A in B; then A loses its
    // references to B again.
    std::unordered_set<cell*> known(before.begin(), before.end());  // a QSet would end the program without memory
    QSet<cell*> closing;
    for (cell* placed : c->placedCells())
        if (known.insert(placed).second && placed->depend(c)) closing.insert(placed);
    if (!closing.isEmpty()) c->deleteRefs(closing);
}

bool undoSteps::restore(history& from, history& to) {
    if (!isAbout(from)) return false;
    cellState::useReserveIfShort();
    // Turns what a script's step knows of the whole design into the list of changes that is
    // applied below.
    settle(from.front());
    std::vector<std::pair<cell*, std::vector<cell*>>> placed;
    // Has to be noted before the exchange, since removeCycles() tells by it which references have
    // come back.
    for (const auto& kept : from.front().cells) placed.emplace_back(kept.of, kept.of->placedCells());
    if (!exchangeStates(from.front())) {
        reset();
        design.tell(QCoreApplication::translate("drawingField", "The memory doesn't suffice: there is no way back."));
        return false;
    }
    step s = std::move(from.front());
    from.pop_front();
    // The step gets the cell that is current now, so that the opposite way leads back to it.
    remembered = std::exchange(s.shown, design.currentCell);
    const bool isOther = remembered != design.currentCell;  // a script has turned to this one
    if (isOther) {
        design.EIP_Reset();
        design.turnTo(remembered);
    }
    // Comes after turning to the other cell, since the list may remove the one shown until now,
    // such as a cell that a script has made and turned to. What applyTo() returns is kept for the
    // opposite way.
    s.list = s.list.applyTo(design);
    for (const auto& [c, before] : placed) removeCycles(c, before);
    const recordedEdits recorded = std::exchange(s.recorded, design.recordedState());
    design.restoreRecording(recorded);
    s.aside.swap(design.aside);
    // The state that has come back doesn't know the device changes made while it was in the
    // history, and gets them at the end. The one stored in exchange has seen them, so its own list
    // begins empty.
    const deviceChanges missed = std::exchange(s.missed, {});
    push(to, std::move(s));
    missed.applyTo(design);
    if (isOther) design.cellShown();
    return true;
}

// Applies the changes to the design at once, and adds them to every step that shows the same cell,
// for restore() to catch up on. That includes the steps from before a run.
void undoSteps::followDevices(const std::vector<deviceChange>& changes) {
    deviceChanges now;
    now.add(changes);
    now.applyTo(design);
    if (remembered != design.currentCell) return;
    for (history* steps : histories())
        for (step& s : *steps)
            if (s.shown == remembered) s.missed.add(changes);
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

// To be called once the step of the edit is there, as it goes into the front one; without a step
// for the current cell nothing is noted.
void layoutDesign::keepForUndo(cell* added) {
    if (canUndo()) steps->past.front().list.remove.append(added);
}

// To be called before the cell gets its new name, since the name it has at this moment is the one
// that is kept.
void layoutDesign::keepNameForUndo(cell* renamed) {
    if (canUndo()) steps->past.front().list.rename.append({renamed, renamed->cellName});
}

// Likewise before the properties are cleared, or there would be nothing left to bring back.
void layoutDesign::keepPropertiesForUndo(cell* cleared) {
    if (canUndo()) steps->past.front().list.describe.append({cleared, cleared->properties});
}
