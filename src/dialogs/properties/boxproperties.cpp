/*
 * Shows the layer, datatype and sides of a box, and writes the edited rectangle back into it.
 * setElement() has to come before updateElement(), which uses the pointer kept there.
 */
#include "dialogs/properties/boxproperties.h"

#include "database/box.h"

boxproperties::boxproperties(double units, QString unitName) : propertyDialog(userLength(units, unitName)) {
    setupUi(this);
    setMoreTools(fullDisplay, attributeButton);
    setTool(toPolygon, 107, toPolygonResult);
    setTool(toPath, 158, toPathResult);
    setTool(deleteBox, 22, deleted);
    // edges keeps this pointer and needs it before setBox().
    edges->setLengths(&lengths);
    for (QLineEdit* field : edges->fields()) addLength(field);
}

void boxproperties::setElement(box* b) {
    editedBox = b;
    edit(b);
    showLayer(layerNr, datatype, datatypeBox);
    edges->setBox(b->rect);
    ready(edges->widthBox);
}

void boxproperties::updateElement() { editedBox->rect = edges->box(); }

#include "moc_boxproperties.cpp"
