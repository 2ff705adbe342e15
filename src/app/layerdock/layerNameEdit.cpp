#include "app/layerdock/layerNameEdit.h"

layerNameEdit::layerNameEdit(QWidget* parent) : QLineEdit(parent) {}

void layerNameEdit::focusInEvent(QFocusEvent* e) {
    QLineEdit::focusInEvent(e);
    // Back from another window or menu the field had the focus already.
    if (e->reason() != Qt::ActiveWindowFocusReason && e->reason() != Qt::PopupFocusReason) emit entered();
}

#include "moc_layerNameEdit.cpp"
