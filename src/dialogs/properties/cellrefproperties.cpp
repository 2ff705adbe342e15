#include "dialogs/properties/cellrefproperties.h"

#include "database/cellref.h"

cellrefproperties::cellrefproperties(drawingField* drawing) : referenceproperties(drawing) {
    setupUi(this);
    setMoreTools(fullDisplay, attributeButton);
    setTool(flat, 97, flatResult);
    setTool(makeArray, 9, arrayResult);
    setTool(deleteCell, 22, deleted);
    addLength(orginX, unit1);
    addLength(orginY, unit2);
    for (QLineEdit* field : placement->fields()) addField(field);
}

void cellrefproperties::setElement(cellref* r) {
    editedRef = r;
    edit(r);
    showCell(r, cellname);
    placement->setPlacement(r->trans);
    orginX->setText(lengths.text(r->pos.x()));
    orginY->setText(lengths.text(r->pos.y()));
    ready();
}

void cellrefproperties::updateElement() {
    takeCell(editedRef, cellname);
    editedRef->trans = placement->placement();
    editedRef->pos = QPoint(lengths.length(orginX->text()), lengths.length(orginY->text()));
}

#include "moc_cellrefproperties.cpp"
