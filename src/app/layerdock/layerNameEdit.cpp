#include "app/layerdock/layerNameEdit.h"

layerNameEdit::layerNameEdit(QWidget* parent) : QLineEdit(parent) {}

void layerNameEdit::focusInEvent(QFocusEvent* e) {
    QLineEdit::focusInEvent(e);
    emit entered();
}

#include "moc_layerNameEdit.cpp"
