#include "app/widgets/cellCombo.h"

#include "app/topicMenu.h"
#include "layoutwindow/razive.h"

cellCombo::cellCombo(QWidget* parent, razive* window) : newComboBox(parent), window(window) {
    setInsertPolicy(QComboBox::NoInsert);
}

void cellCombo::editCellname() { setEditable(true); }

void cellCombo::endEdit() {
    const QString name = currentText();
    setEditable(false);
    if (!name.isEmpty()) window->setCurrentCellname(name);
}

void cellCombo::keyPressEvent(QKeyEvent* e) {
    if (isEditable() && (e->key() == Qt::Key_Return || e->key() == Qt::Key_Enter)) endEdit();
    newComboBox::keyPressEvent(e);
}

void cellCombo::focusOutEvent(QFocusEvent* e) {
    if (isEditable()) endEdit();
    newComboBox::focusOutEvent(e);
}

void cellCombo::contextMenuEvent(QContextMenuEvent* e) {
    if (window->viewMode == viewModeType::viewer && !QApplication::keyboardModifiers()) return;
    topicMenu menu;
    menu.add(49, window, &razive::setCellnameGui);
    menu.add(51, window, &razive::deleteActuellCellGui);
    menu.add(50, window, &razive::newCellGui);
    menu.run(e);
}

void cellCombo::wheelEvent(QWheelEvent* e) { e->ignore(); }

#include "moc_cellCombo.cpp"
