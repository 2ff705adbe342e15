/*
 * The constructor notes the cell's name, address and view; the destructor goes back by name, then
 * restores the view.
 */
#include "drawing/keptView.h"

#include "database/cell.h"
#include "drawing/drawingField.h"
#include "render/paintPixmapThread.h"

#include <QMutexLocker>

keptView::keptView(drawingField& drawing)
    : cellname(drawing.currentCell->cellName), drawing(drawing), shown(drawing.currentCell) {
    const QMutexLocker lock(&drawing.paintThread->viewMutex);
    view = drawing.paintThread->viewTrans;
}

keptView::~keptView() {
    if (drawing.currentCell->cellName != cellname) drawing.setCell(cellname);
    // Unless the same cell object is current, the old view isn't applied.
    if (drawing.currentCell != shown) return;
    drawing.paintThread->setTrans(view);
    drawing.setAutoGrid();
    drawing.paintView();
}
