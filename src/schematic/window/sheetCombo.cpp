#include "schematic/window/sheetCombo.h"

#include "app/topicMenu.h"
#include "schematic/schematic.h"

#include <QKeyEvent>

sheetCombo::sheetCombo(QWidget* parent, schematic* window) : newComboBox(parent), window(window) {}

void sheetCombo::editSheetname() { setEditable(true); }

void sheetCombo::endEdit() {
    const QString name = currentText();
    setEditable(false);
    if (!name.isEmpty()) window->setCurrentSheetname(name);
}

void sheetCombo::keyPressEvent(QKeyEvent* e) {
    if (isEditable() && (e->key() == Qt::Key_Return || e->key() == Qt::Key_Enter)) endEdit();
    newComboBox::keyPressEvent(e);
}

void sheetCombo::focusOutEvent(QFocusEvent* e) {
    if (isEditable()) endEdit();
    newComboBox::focusOutEvent(e);
}

void sheetCombo::contextMenuEvent(QContextMenuEvent* e) {
    topicMenu menu;
    menu.add(292, window, &schematic::setSheetnameGui);
    menu.add(291, window, &schematic::deleteCurrentSheetGui);
    menu.add(293, window, qOverload<>(&schematic::newSheetGui));
    menu.run(e);
}

#include "moc_sheetCombo.cpp"
