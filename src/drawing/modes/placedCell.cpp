#include "drawing/modes/placedCell.h"

#include "database/cell.h"
#include "database/cellref.h"
#include "drawing/drawingField.h"
#include "drawing/modes/gesture.h"

bool isPlaceable(const drawingField& d) { return d.placeCell && !d.currentCell->wouldCycle(d.placeCell); }

std::unique_ptr<cellref> placedCell(const drawingField& d, QPoint p) {
    if (!d.placeCell) return {};
    auto placed = std::make_unique<cellref>(d.placeCell, p);
    placed->map(d.placementTrans);
    placed->setPos(p);
    return placed;
}

void turnPlacedCell(drawingField& d, int gesture) {
    if (gesture == shiftClick) d.placementTrans.rotate(90);
    if (gesture == ctrlClick) d.placementTrans.rotate(-90);
    if (gesture == ctrlShiftClick) d.placementTrans.toggleMirror_x();
    d.update();
}
