/*
 * Works out the geometry of a placed device from the drawing of its symbol. Measuring is done in
 * the symbol's own coordinates: results go to the sheet through onSheet, and a sheet point comes
 * in through mapOut once the device's place is taken off. Elements that are no devices, or have no
 * symbol, give an empty result.
 */
#include "schematic/modes/deviceAxes.h"

#include "geometry/rectangle.h"
#include "schematic/componentPlacement.h"
#include "schematic/drawingShape.h"
#include "schematic/sheet.h"
#include "schematic/symbol.h"

#include <algorithm>
#include <climits>
#include <cstdlib>

// Its texts may stand anywhere, and so may its global pins, which no wire reaches.
static QRect sizeOf(const symbol& picture) {
    // An inverted start, so that whatever counts first sets both corners.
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
            // a has to be at the bottom or left edge and b at the opposite one, so the same two
            // pins aren't taken twice. With pins at (0, 0) and (0, 64), at the ends of the symbol,
            // only a = (0, 0) passes.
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

static bool isDrawnAt(const symbol& picture, QPoint p, int reach) {
    const auto isIn = [&](const QRect& place) { return rectangle::contains(rectangle::grown(place, reach), p); };
    for (const sElement* e : picture.elements()) {
        const auto* const shape = dynamic_cast<const drawingShape*>(e);
        const pointArray line = shape ? shape->points : pointArray();
        // Polylines are tested leg by leg below: the box of a bent one would take in empty space
        // beside it.
        if (!line.isEmpty() && !e->isPolyline() && isIn(line.dimension())) return true;
        for (qsizetype i = 1; i < line.size() && e->isPolyline(); i++)
            if (isIn(rectangle::between(line[i - 1], line[i]))) return true;
    }
    return false;
}

std::optional<QPoint> pinOfLead(const sElement& e, QPoint p) {
    constexpr int aside = 3, longest = 24;
    const auto* const device = e.isDevice() ? static_cast<const componentPlacement*>(&e) : nullptr;
    const auto picture = device ? device->getSymbol() : nullptr;
    if (!picture) return {};
    const QPoint place = device->trans.mapOut(p - device->point);
    std::optional<QPoint> found;
    int shortest = longest + 1;
    for (QPoint pin : picture->getPorts()) {
        const auto [least, most] = std::minmax({std::abs(pin.x() - place.x()), std::abs(pin.y() - place.y())});
        // A point off the pin by (2, 10) has least 2 and most 10, and passes; one off by (5, 10)
        // is too far aside. Of several pins, the nearest wins.
        if (least > aside || most >= shortest || !isDrawnAt(*picture, place, aside)) continue;
        shortest = most;
        found = device->onSheet(pin);
    }
    return found;
}
