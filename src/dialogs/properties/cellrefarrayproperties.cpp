/*
 * Edits an array of cell references: its cell, placement, counts, origin and two steps.
 * setElement() fills the fields and keeps the array; updateElement() reads the same fields back
 * into it and so needs setElement() before.
 */
#include "dialogs/properties/cellrefarrayproperties.h"

#include "database/cellrefArray.h"

cellrefarrayproperties::cellrefarrayproperties(drawingField* drawing) : referenceproperties(drawing) {
    setupUi(this);
    setMoreTools(fullDisplay, attributeButton);
    setTool(flat, 97, flatResult);
    setTool(deleteCell, 22, deleted);
    addLength(orginX, unit1);
    addLength(orginY, unit2);
    addLength(stepXX, unit3);
    addLength(stepXY, unit4);
    addLength(stepYX, unit5);
    addLength(stepYY, unit6);
    for (QLineEdit* field : placement->fields()) addField(field);
}

void cellrefarrayproperties::setElement(cellrefArray* a) {
    editedArray = a;
    edit(a);
    showCell(a, cellname);
    placement->setPlacement(a->trans);
    // A spin box cuts a value down to its maximum, so the limit is raised first where needed. With
    // a maximum of 999 an array of 1500 would otherwise show 999, and updateElement() would write
    // that back.
    anzX->setMaximum(std::max(anzX->maximum(), *a->nx));
    anzY->setMaximum(std::max(anzY->maximum(), *a->ny));
    anzX->setValue(a->nx);
    anzY->setValue(a->ny);
    const auto show = [this](QPoint p, QLineEdit* x, QLineEdit* y) {
        x->setText(lengths.text(p.x()));
        y->setText(lengths.text(p.y()));
    };
    show(a->pos, orginX, orginY);
    show(a->columnStep, stepXX, stepXY);
    show(a->rowStep, stepYX, stepYY);
    ready(anzX);
}

void cellrefarrayproperties::updateElement() {
    const auto typed = [this](const QLineEdit* x, const QLineEdit* y) {
        return QPoint(lengths.length(x->text()), lengths.length(y->text()));
    };
    takeCell(editedArray, cellname);
    editedArray->trans = placement->placement();
    editedArray->nx = anzX->value();
    editedArray->ny = anzY->value();
    editedArray->pos = typed(orginX, orginY);
    editedArray->columnStep = typed(stepXX, stepXY);
    editedArray->rowStep = typed(stepYX, stepYY);
}

#include "moc_cellrefarrayproperties.cpp"
