#include "formats/mask/wireOutline.h"

#include "database/path.h"
#include "database/polygon.h"
#include "geometry/rectangle.h"
#include "setup/errorreport.h"

#include <QCoreApplication>

std::unique_ptr<element> wireOutline(const path& wire, errorreport* report) {
    std::unique_ptr<element> outline(wire.convertToPolygon());
    if (!outline || wire.width % 2 == 0) return outline;
    report->addItem(
        QCoreApplication::translate("wireOutline", "Wires of odd width lie half a database unit beside their line."),
        severity::information);
    // At twice the size every corner is on the grid.
    constexpr int most = 1 << 29;
    pointArray line = wire.points;
    const QRect extent = line.dimension();
    if (!rectangle::contains(rectangle::make(-most, -most, most, most), extent) || wire.width > most) return outline;
    for (QPoint& p : line) p = 2 * p;
    pointArray ring = line.pathToPolygon(2 * wire.width, wire.cap, false);
    for (QPoint& p : ring) p = QPoint((p.x() + 1) >> 1, (p.y() + 1) >> 1);
    outline->getPolygon()->points = ring;
    outline->clean();
    return outline;
}
