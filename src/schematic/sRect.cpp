/*
 * Builds the rectangle's ring from its two corners whenever it is painted or measured; both must
 * exist, as outline() doesn't check.
 */
#include "schematic/sRect.h"

#include "database/element.h"
#include "render/raziveImagePainter.h"

#include <QPainter>

sRect::sRect(const QString& record) : drawingShape(record) {
    // Keeps the first and last point of the record and fills a missing one with (0, 0).
    points = {points.value(0), points.size() > 1 ? points.last() : QPoint()};
}

pointArray sRect::outline() const {
    const QPoint a = points[0], b = points[1];
    return {a, QPoint(a.x(), b.y()), b, QPoint(b.x(), a.y()), a};
}

void sRect::paint(raziveImagePainter* painter) const {
    const pointArray ring = outline();
    painter->drawPolygon(&ring, color.rgb());
}

double sRect::pointDistance(QPoint p) const {
    const pointArray ring = outline();
    // Four points suffice, as the fifth repeats the first.
    return cornerDistance({ring.constData(), 4}, p);
}

void sRect::draw(QPainter* painter, const strans& t, bool) const {
    painter->drawPolyline(element::convert(outline(), t));
}
