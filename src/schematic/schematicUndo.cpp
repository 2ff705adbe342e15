/*
 * Keeps snapshots of one sheet for undo and redo, and finds out what a macro run has changed. An
 * edit hands a copy from before it to keep; revert later swaps the newest copy with the live
 * sheet, which moves to the opposite stack. A macro run is framed by beginUndoRun and endUndoRun,
 * which compare the states of all sheets and make at most one step of it. Snapshots aren't in the
 * list of sheets, so forDevices visits them separately.
 */
#include "schematic/componentPlacement.h"
#include "schematic/schematicDesign.h"
#include "schematic/sheetList.h"

#include <new>
#include <utility>

constexpr std::size_t mostSteps = 20;

void schematicDesign::push(history* steps, std::unique_ptr<sheet> s) {
    // The newest step is in front; the 21st pushes the oldest out at the back.
    steps->push_front(std::move(s));
    if (steps->size() > mostSteps) steps->pop_back();
}

std::unique_ptr<sheet> schematicDesign::snapshot() {
    std::unique_ptr<sheet> step = currentSheet->copy();
    // A copy has no home, but revert may make this one a live sheet.
    step->home = this;
    return step;
}

void schematicDesign::keep(std::unique_ptr<sheet> before) {
    // Steps belong to a single sheet: the first one on another sheet drops those of the last.
    if (std::exchange(remembered, currentSheet) != currentSheet) undoSheets.clear();
    push(&undoSheets, std::move(before));
    redoSheets.clear();
    historyChanged();
}

// Has to be called before the change, as it copies the sheet as it is now.
void schematicDesign::prepareUndo() { keep(snapshot()); }

template <class Part>
static bool areSame(const sheet& a, const sheet& b, Part (sElement::*part)() const) {
    const auto end = a.elements().end();
    auto x = a.elements().begin(), y = b.elements().begin();
    for (; x != end && y != end && ((*x)->*part)() == ((*y)->*part)(); ++y) ++x;
    // Both must run out together; an element more on either side is a difference.
    return !(x != end) && !(y != end);
}

// In a file. Most changes show in the points, which take less time than records.
static bool areSame(const sheet& a, const sheet& b) {
    return a.sheetName == b.sheetName && areSame(a, b, &sElement::getPoints) && areSame(a, b, &sElement::write);
}

bool schematicDesign::asStep(const std::function<void()>& work) {
    std::unique_ptr<sheet> before = snapshot();
    const bool wasModified = modified();
    try {
        work();
        if (areSame(*before, *currentSheet)) return false;
    } catch (const std::bad_alloc&) {  // half of it
        // The snapshot becomes a step only to be undone at once, which swaps the half-changed
        // sheet out. That lands among the redo steps, so these are cleared, and the modified flag
        // that undo has set is taken back.
        keep(std::move(before));
        undo();
        redoSheets.clear();
        if (!wasModified) setModified(false, 0);
        historyChanged();
        throw;
    }
    keep(std::move(before));
    return true;
}

void schematicDesign::resetUndo() {
    // Without its snapshot, the run that is under way can't add a step at its end.
    if (ofMacro) ofMacro->step.reset();
    undoSheets.clear();
    redoSheets.clear();
    historyChanged();
}

void schematicDesign::tellEdit() {
    if (!redoSheets.empty()) {
        redoSheets.clear();
        historyChanged();
    }
    if (!modified()) setModifyChanged();  // scripts draw element by element
}

void schematicDesign::undo() { revert(&undoSheets, &redoSheets); }
void schematicDesign::redo() { revert(&redoSheets, &undoSheets); }

// The current sheet and the newest snapshot change places. What a snapshot doesn't have stays with the current sheet:
// its component, which placements on other sheets show, its cell information, and the name that the layout knows.
void schematicDesign::revert(history* from, history* to) {
    sheetList* node = firstSheet;
    while (node && node->thisSheet.get() != currentSheet) node = node->nextSheet;
    // The steps fit only the sheet that they were taken from, and only while it is in the list.
    if (from->empty() || !node || remembered != currentSheet) return;
    reset();
    QString& name = from->front()->sheetName;
    // If a sheet was renamed from A to B and another has become A since, undo leaves it B.
    if (const sheet* taken = findSheet(name); taken && taken != currentSheet) name = currentSheet->sheetName;
    std::unique_ptr<sheet> before = std::exchange(node->thisSheet, std::move(from->front()));
    from->pop_front();
    remembered = currentSheet = node->thisSheet.get();
    // The swap leaves the old sheet without a component. Otherwise its destructor would give up
    // the block once the step is dropped.
    std::swap(currentSheet->subComponent, before->subComponent);
    std::swap(currentSheet->properties, before->properties);
    std::swap(currentSheet->toldName, before->toldName);
    sheet* const left = before.get();
    push(to, std::move(before));
    setModifyChanged();
    historyChanged();
    sheetReverted(currentSheet, left);
}

// --- Macro runs ---

schematicDesign::states schematicDesign::statesNow() const {
    states now;
    for (const sheetList* node = firstSheet; node; node = node->nextSheet)
        now.insert(node->thisSheet.get(), node->thisSheet->state());
    return now;
}

void schematicDesign::beginUndoRun() {
    const states now = statesNow();
    ofMacro = macroRun{now, modified() ? std::nullopt : std::optional(now), currentSheet, snapshot()};
}

bool schematicDesign::endUndoRun(unsigned run) {
    // The run is closed first, so that nothing called below finds it still open.
    macroRun ended = std::move(*ofMacro);
    ofMacro.reset();
    const states now = statesNow();
    // Changes that cancel out count as none, so such a run can clear the modified flag again.
    const bool isSame = now == ended.before, isSaved = ended.saved ? now == *ended.saved : isSame && !modified();
    if (isSaved == modified()) isSaved ? setModified(false, 0) : setModifyChanged();
    if (isSame) return true;

    // A run that ends several times under one number makes one step: if nothing has changed in
    // between, the older snapshot stays and undo takes back all of it.
    const bool goesOn = lastStep.run == run && lastStep.end == ended.before && canUndo();
    const auto stateOfCurrent = [&](states* all) { return all->take(ended.current); };
    states others = now;
    // Both calls take the current sheet out of their map, so goesOn had to compare before, and
    // what remains are the other sheets.
    const bool isChanged = stateOfCurrent(&others) != stateOfCurrent(&ended.before);
    const bool isStep = isChanged && ended.step && currentSheet == ended.current;
    const bool isOpened = !ended.step && ended.saved == now;  // which has told of its nets
    if (isStep) {
        if (!goesOn) keep(std::move(ended.step));
        lastStep = {run, now};
        sheetReverted(currentSheet, undoSheets.front().get());
    }
    if (!isOpened && (!isStep || others != ended.before)) updateNetlist();
    // False if another sheet was changed, added or deleted, which the step doesn't hold.
    return others == ended.before;
}

void schematicDesign::forDevices(const std::function<void(componentPlacement&)>& change) {
    const auto visit = [&change](const sheet& s) {
        for (sElement* e : s.elements())
            if (e->isDevice()) change(static_cast<componentPlacement&>(*e));
    };
    for (const sheetList* node = firstSheet; node; node = node->nextSheet) visit(*node->thisSheet);
    // Undo can bring these back, so their devices must not keep a component that has been
    // replaced.
    for (const history* steps : {&undoSheets, &redoSheets})
        for (const auto& s : *steps) visit(*s);
    if (ofMacro && ofMacro->step) visit(*ofMacro->step);
}
