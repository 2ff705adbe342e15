#include "drawing/editProperties.h"

#include "database/cell.h"
#include "database/element.h"
#include "database/elementList.h"
#include "drawing/drawingField.h"

#include <utility>

// Looking at an element is no change. One dialog can lead to another, and undo takes back what both did.
static bool unchanged = false;

void beginPropertyChange(drawingField& d) {
    if (!std::exchange(unchanged, false)) return;
    d.prepareUndo();
    d.setModifyChanged();
    d.tellNotRecorded();
}

void editProperties(drawingField& d, elementList* node, bool details) {
    if (!node || !node->thisElement) return;
    // Behind the wait cursor that the lock has asked for.
    QMetaObject::invokeMethod(
        &d, [&d] { d.setCursor(Qt::ForbiddenCursor); }, Qt::QueuedConnection);
    d.hoverFrozen = true;
    unchanged = true;
    // True: the element goes; the dialog has put what it became behind it.
    if (node->thisElement->showProperties(node, &d, details)) {
        delete std::exchange(node->thisElement, nullptr);
        d.currentCell->clean();
    }
    unchanged = false;
    d.currentCell->paintInfoState = 0;
    d.hoverFrozen = false;
    d.hoverNode = nullptr;
}
