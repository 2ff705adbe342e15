/*
 * Chooses and previews the symbol of a component and sets the offset of its label for each of
 * eight orientations. shownSymbol is the current choice, which setSymbol() takes from the box and
 * symbolCenter() replaces by a centred copy. Each change ends in updatePreview(), which passes the
 * symbol, the orientation in labelPos and the stored offset to the widget.
 */
#include "components/component.h"
#include "components/editComponent_.h"
#include "schematic/schematicDesign.h"
#include "schematic/sheetList.h"
#include "schematic/symbol.h"

#include <QScopedValueRollback>

// What an entry of the symbol box stands for.
enum symbolSource { ownSymbol, imported, ofSheet };

void editComponent_::showSymbols(const component& c) {
    while (setNewSymbol->count() > 1) setNewSymbol->removeItem(1);
    if (importedSymbol) setNewSymbol->addItem(tr("imported Symbol"), imported);
    // While the schematic is being changed, the box simply offers no sheets.
    if (design && design->mutexReadTryLock()) {
        for (const sheetList* node = design->firstSheet; node; node = node->nextSheet)
            setNewSymbol->addItem(node->thisSheet->sheetName, ofSheet);
        design->mutexReadUnlock();
    }
    setNewSymbol->setCurrentIndex(importedSymbol ? 1 : 0);
    shownSymbol = c.schematicSymbol;
    centerSymbol->setVisible(importedSymbol != nullptr);
    updatePreview();
}

// Null while somebody changes the schematic.
std::shared_ptr<symbol> editComponent_::symbolOfSheet(const QString& name) const {
    if (!design || !design->mutexReadTryLock()) return nullptr;
    std::shared_ptr<symbol> made;
    for (const sheetList* node = design->firstSheet; node; node = node->nextSheet)
        if (node->thisSheet->sheetName == name) made = node->thisSheet->getSymbol(editedComponent->getSymbol().get());
    design->mutexReadUnlock();
    return made;
}

void editComponent_::setSymbol() {
    if (filling) return;
    // An entry without data gives 0, so ownSymbol has to remain the first enumerator.
    const int source = setNewSymbol->currentData().toInt();
    shownSymbol = source == ownSymbol  ? editedComponent->getSymbol()
                  : source == imported ? importedSymbol
                                       : symbolOfSheet(setNewSymbol->currentText());
    centerSymbol->setVisible(source != ownSymbol);
    updatePreview();
}

// Offsets are kept by angle; mirrored placements have negative ones.
double editComponent_::labelKey() const {
    // In the order of labelPos, the mirrored four last. Mirrored 0 is kept as -360, because -0
    // equals 0 and would share the entry of the unmirrored one.
    constexpr double keys[] = {0, 90, 180, 270, -360, -90, -180, -270};
    return keys[std::clamp(labelPos->currentIndex(), 0, 7)];
}

void editComponent_::updatePreview() {
    const QScopedValueRollback guard(filling, true);
    const int w = symbolwidget->width() / 2, h = symbolwidget->height() / 2,
              turn = std::max(labelPos->currentIndex(), 0);
    strans view;
    view.setMirror_x();
    view.translate(w, -h);
    // Index 5, for instance, gives 5 % 4 * 90 = 90 degrees and is mirrored below.
    view.rotate(turn % 4 * 90);
    if (turn > 3) view.toggleMirror_x();
    // An orientation without an entry gives (0, 0), and value() doesn't add one.
    const QPoint offset = labelOffsets.value(labelKey());
    labelX->setValue(offset.x());
    labelY->setValue(offset.y());
    // The widget gets a plain pointer, so any change of shownSymbol needs an updatePreview()
    // before the next paint.
    symbolwidget->previewSymbol = shownSymbol.get();
    symbolwidget->transform = view;
    symbolwidget->origin = QPoint(w, h);
    symbolwidget->labelOffset = QPoint(labelX->value(), -labelY->value());
    editSymbol->setEnabled(shownSymbol != nullptr);
    symbolwidget->update();
}

void editComponent_::setLabel() {
    // Without this, setting labelX in updatePreview() could store the new x together with the y of
    // the orientation shown before.
    if (filling) return;
    labelOffsets[labelKey()] = QPoint(labelX->value(), labelY->value());
    updatePreview();
}

// Symbols never change once somebody may paint them.
void editComponent_::symbolCenter() {
    if (!shownSymbol) return;
    shownSymbol = shownSymbol->copy();
    shownSymbol->center();
    updatePreview();
}

void editComponent_::symbolEdit() {
    if (!shownSymbol) return;
    QString text = shownSymbol->writeSymbol();
    emit newSheet(componentName->text() + "_symbol", text.remove("<Symbol>").remove("</Symbol>"));
}
