/*
 * Passes what the user does in the sheet list on to the window: a typed name becomes the name of
 * the current sheet, and the context menu calls the window's own slots.
 */
#include "schematic/window/sheetCombo.h"

#include "app/topicMenu.h"
#include "schematic/schematic.h"

sheetCombo::sheetCombo(QWidget* parent, schematic* window) : renamingComboBox(parent), window(window) {}

void sheetCombo::editSheetname() {
    setEditable(true);
    setFocus();
}

void sheetCombo::rename(const QString& name) { window->setCurrentSheetname(name); }

void sheetCombo::contextMenuEvent(QContextMenuEvent* e) {
    topicMenu menu;
    menu.add(292, window, &schematic::setSheetnameGui);
    menu.add(291, window, &schematic::deleteCurrentSheetGui);
    menu.add(293, window, qOverload<>(&schematic::newSheetGui));
    menu.run(e);
}

#include "moc_sheetCombo.cpp"
