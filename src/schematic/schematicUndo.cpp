#include "schematic/componentPlacement.h"
#include "schematic/schematicDesign.h"
#include "schematic/sheetList.h"

#include <utility>

constexpr std::size_t mostSteps = 20;

void schematicDesign::push(history* steps, std::unique_ptr<sheet> s) {
    steps->push_front(std::move(s));
    if (steps->size() > mostSteps) steps->pop_back();
}

void schematicDesign::prepareUndo() {
    if (std::exchange(remembered, currentSheet) != currentSheet) undoSheets.clear();
    std::unique_ptr<sheet> step = currentSheet->copy();
    step->home = this;
    push(&undoSheets, std::move(step));
    redoSheets.clear();
    historyChanged();
}

void schematicDesign::resetUndo() {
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
    if (from->empty() || !node || remembered != currentSheet) return;
    reset();
    QString& name = from->front()->sheetName;
    if (const sheet* taken = findSheet(name); taken && taken != currentSheet) name = currentSheet->sheetName;
    std::unique_ptr<sheet> before = std::exchange(node->thisSheet, std::move(from->front()));
    from->pop_front();
    remembered = currentSheet = node->thisSheet.get();
    std::swap(currentSheet->subComponent, before->subComponent);
    std::swap(currentSheet->properties, before->properties);
    std::swap(currentSheet->toldName, before->toldName);
    sheet* const left = before.get();
    push(to, std::move(before));
    setModifyChanged();
    historyChanged();
    sheetReverted(currentSheet, left);
}

void schematicDesign::forDevices(const std::function<void(componentPlacement&)>& change) {
    const auto visit = [&change](const sheet& s) {
        for (sElement* e : s.elements())
            if (e->isDevice()) change(static_cast<componentPlacement&>(*e));
    };
    for (const sheetList* node = firstSheet; node; node = node->nextSheet) visit(*node->thisSheet);
    for (const history* steps : {&undoSheets, &redoSheets})
        for (const auto& s : *steps) visit(*s);
}
