/*
 * Shows four settings for placed cells and writes them back in accept(), the one place that
 * changes them, so cancelling leaves the setup as it was. The constructor reads the setup anew for
 * each dialog.
 */
#include "dialogs/displayCell.h"

#include "setup/setup.h"

displayCell::displayCell() {
    setupUi(this);
    viewCellrefName->setChecked(setup::displayCellName);
    viewCellrefCell->setChecked(setup::displayCells);
    viewCellrefOrigin->setChecked(setup::displayCellOrigin);
    depthOfCellrefs->setValue(setup::depthOfCellrefs);
    setModal(true);
}

void displayCell::accept() {
    setup::displayCellName = viewCellrefName->isChecked();
    setup::displayCellOrigin = viewCellrefOrigin->isChecked();
    setup::displayCells = viewCellrefCell->isChecked();
    setup::depthOfCellrefs = depthOfCellrefs->value();
    QDialog::accept();
}

#include "moc_displayCell.cpp"
