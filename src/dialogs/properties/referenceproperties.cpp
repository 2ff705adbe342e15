/*
 * Fills a chooser with cell names and points a reference to the chosen cell, for dialogs that
 * place cells.
 */
#include "dialogs/properties/referenceproperties.h"

#include "database/cell.h"
#include "database/reference.h"
#include "drawing/drawingField.h"

#include <QComboBox>

referenceproperties::referenceproperties(drawingField* drawing)
    : propertyDialog(userLength(*drawing)), drawing(drawing) {}

void referenceproperties::showCell(reference* r, QComboBox* chooser) {
    QStringList names = drawing->undependendCells();
    const QString present = r->refCell ? r->refCell->cellName : QString();
    // The present cell is added if the list lacks it, or else the chooser couldn't show it.
    if (!present.isEmpty() && !names.contains(present)) names << present;
    names.sort();
    chooser->addItems(names);
    chooser->setCurrentIndex(int(names.indexOf(present)));
}

void referenceproperties::takeCell(reference* r, const QComboBox* chooser) {
    const QString chosen = chooser->currentText();
    if (r->refCell && chosen == r->refCell->cellName) return;
    // An unknown name, or a cell that would end up containing itself, leaves the reference as it
    // was.
    if (cell* c = drawing->findCell(chosen); c && !drawing->currentCell->wouldCycle(c)) r->refCell = c;
}

#include "moc_referenceproperties.cpp"
