#include "drawing/editProperties.h"

#include "database/cell.h"
#include "database/element.h"
#include "database/elementList.h"
#include "drawing/drawingField.h"

#include <utility>

void editProperties(drawingField& d, elementList* node, bool details) {
    d.prepareUndo();
    if (!node || !node->thisElement) return;
    // Behind the wait cursor that the lock has asked for.
    QMetaObject::invokeMethod(
        &d, [&d] { d.setCursor(Qt::ForbiddenCursor); }, Qt::QueuedConnection);
    d.hoverFrozen = true;
    d.setModifyChanged();
    d.tellNotRecorded();
    // True: the element goes; the dialog has put what it became behind it.
    if (node->thisElement->showProperties(node, &d, details)) {
        delete std::exchange(node->thisElement, nullptr);
        d.currentCell->clean();
    }
    d.currentCell->paintInfoState = 0;
    d.hoverFrozen = false;
    d.hoverNode = nullptr;
}
