#include "app/widgets/renamingComboBox.h"

#include <QKeyEvent>

renamingComboBox::renamingComboBox(QWidget* parent) : newComboBox(parent) {
    setInsertPolicy(QComboBox::NoInsert);
    setFocusPolicy(Qt::TabFocus);  // a click takes no keys, for the list may close without a choice
}

void renamingComboBox::endEdit() {
    const QString name = currentText();
    setEditable(false);
    if (!name.isEmpty()) rename(name);
}

void renamingComboBox::keyPressEvent(QKeyEvent* e) {
    if (isEditable() && (e->key() == Qt::Key_Return || e->key() == Qt::Key_Enter)) endEdit();
    if (isEditable() && e->key() == Qt::Key_Escape) return setEditable(false);  // the old name stays
    newComboBox::keyPressEvent(e);
}

void renamingComboBox::focusOutEvent(QFocusEvent* e) {
    if (isEditable()) endEdit();
    newComboBox::focusOutEvent(e);
}

#include "moc_renamingComboBox.cpp"
