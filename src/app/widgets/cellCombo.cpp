/*
 * Offers the cell commands in a context menu and passes a name typed into the list to the window,
 * which does the work.
 */
#include "app/widgets/cellCombo.h"

#include "app/topicMenu.h"
#include "layoutwindow/razive.h"

cellCombo::cellCombo(QWidget* parent, razive* window) : renamingComboBox(parent), window(window) {}

void cellCombo::editCellname() {
    setEditable(true);
    setFocus();
}

void cellCombo::rename(const QString& name) { window->setCurrentCellname(name); }

void cellCombo::contextMenuEvent(QContextMenuEvent* e) {
    // With a modifier key held, even the viewer goes on to run(), which hands the event to the
    // parent.
    if (window->viewMode == viewModeType::viewer && !QApplication::keyboardModifiers()) return;
    topicMenu menu;
    menu.add(49, window, &razive::setCellnameGui);
    menu.add(51, window, &razive::deleteActuellCellGui);
    menu.add(50, window, &razive::newCellGui);
    menu.run(e);
}

void cellCombo::wheelEvent(QWheelEvent* e) { e->ignore(); }

#include "moc_cellCombo.cpp"
