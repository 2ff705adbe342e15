#include "drawing/keptView.h"

#include "drawing/drawingField.h"
#include "render/paintPixmapThread.h"

#include <QMutexLocker>

keptView::keptView(drawingField& drawing) : drawing(drawing), shown(drawing.currentCell) {
    const QMutexLocker lock(&drawing.paintThread->viewMutex);
    view = drawing.paintThread->viewTrans;
}

keptView::~keptView() {
    if (drawing.currentCell != shown) return;
    drawing.paintThread->setTrans(view);
    drawing.setAutoGrid();
    drawing.paintView();
}
