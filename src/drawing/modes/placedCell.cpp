/*
 * Builds, records and turns the cell reference that a placing mode puts into the design. Both the
 * cell and its orientation are read from the canvas, so a turn made by turnPlacedCell applies to
 * the next reference that placedCell builds.
 */
#include "drawing/modes/placedCell.h"

#include "database/cell.h"
#include "database/cellref.h"
#include "database/elementList.h"
#include "design/recording.h"
#include "drawing/drawingField.h"
#include "drawing/modes/gesture.h"
#include "fileio/macroDump.h"
#include "setup/macroLiteral.h"

bool isPlaceable(const drawingField& d) { return d.placeCell && !d.currentCell->wouldCycle(d.placeCell); }

std::unique_ptr<cellref> placedCell(const drawingField& d, QPoint p) {
    if (!d.placeCell) return {};
    auto placed = std::make_unique<cellref>(d.placeCell, p);
    placed->map(d.placementTrans);
    // Set once more after the mapping, so that the reference stands on p whatever placementTrans
    // did to its position.
    placed->setPos(p);
    return placed;
}

// The call places it unturned.
QStringList placingStatements(const drawingField& d, const pointArray& points, const QString& call,
                              const QString& arguments) {
    QStringList all = statements(points, call + '(' + macroLiteral(d.placeCell->cellName) + arguments + ')');
    element* const placed = d.currentCell->firstElement->thisElement;
    const QString turning = transStatements(placed->getTrans());
    if (turning.isEmpty()) return all;
    const std::unique_ptr<element> unturned(placed->copy());
    // In a replay the reference is still unturned when these statements reach it, so they are
    // built from a copy in that state.
    unturned->setTrans(strans());
    all << onElement(d, unturned.get())(turning);
    return all;
}

void turnPlacedCell(drawingField& d, int gesture) {
    if (gesture == shiftClick) d.placementTrans.rotate(90);
    if (gesture == ctrlClick) d.placementTrans.rotate(-90);
    if (gesture == ctrlShiftClick) d.placementTrans.toggleMirror_x();
    d.update();
}
