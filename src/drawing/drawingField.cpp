#include "drawing/drawingField.h"

void drawingField::setModifyAdded() {
    modifiedFlag = true;
    emit changed(1);
}

void drawingField::setModifyChanged() {
    modifiedFlag = true;
    emit changed(2);
}

void drawingField::setModifySaved() {
    modifiedFlag = false;
    emit changed(0);
}

#include "moc_drawingField.cpp"
