#include "schematic/modes/deviceAxes.h"

#include "geometry/rectangle.h"
#include "schematic/componentPlacement.h"
#include "schematic/sheet.h"
#include "schematic/symbol.h"

#include <climits>

// Its texts may stand anywhere, and so may its global pins, which no wire reaches.
static QRect sizeOf(const symbol& picture) {
    QPoint min(INT_MAX, INT_MAX), max(INT_MIN, INT_MIN);
    for (const sElement* e : picture.elements())
        if (!e->isText() && !e->isGlobal()) e->infoMinMax(&min, &max);
    return rectangle::between(min, max);
}

QList<QLine> axesOf(const sElement& e) {
    const auto* const device = e.isDevice() ? static_cast<const componentPlacement*>(&e) : nullptr;
    const auto picture = device ? device->getSymbol() : nullptr;
    const pointArray pins = picture ? picture->getPorts() : pointArray();
    if (pins.size() < 2) return {};
    const QRect size = sizeOf(*picture);
    QList<QLine> axes;
    for (QPoint a : pins)
        for (QPoint b : pins) {
            const bool isUpright = a.x() == b.x() && a.y() == size.bottom() && b.y() == size.top();
            const bool isLevel = a.y() == b.y() && a.x() == size.left() && b.x() == size.right();
            if (a != b && (isUpright || isLevel)) axes += QLine(device->onSheet(a), device->onSheet(b));
        }
    return axes;
}

QRect placeOf(const sElement& e) {
    const auto* const device = e.isDevice() ? static_cast<const componentPlacement*>(&e) : nullptr;
    const auto picture = device ? device->getSymbol() : nullptr;
    if (!picture || !picture->firstElement) return {};
    const QRect size = sizeOf(*picture);
    return rectangle::between(device->onSheet(size.topLeft()), device->onSheet(size.bottomRight()));
}
