/*
 * Offers names in a sorted list, runs the dialog modally and returns the texts of the selected
 * items, or an empty list unless it was accepted.
 */
#include "dialogs/cellSelect.h"

cellSelect::cellSelect(QStringList names) {
    setupUi(this);
    cells->addItems(names);
    cells->setSortingEnabled(true);
}

void cellSelect::accept() { QDialog::accept(); }

QStringList cellSelect::getCells(QStringList names) {
    cellSelect dialog(names);
    QStringList chosen;
    if (dialog.exec() == Accepted)
        for (const QListWidgetItem* item : dialog.cells->selectedItems()) chosen << item->text();
    return chosen;
}

#include "moc_cellSelect.cpp"
