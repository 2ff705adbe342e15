/*
 * Maps points, rectangles and outlines through a transformation for drawing, and keeps the results
 * within the coordinate limits of elements.
 */
#include "database/element.h"
#include "render/outlineClip.h"

// A QPainter draws nothing sensible far outside its canvas, so that what lies there is brought nearer.
static constexpr clipWindow drawable{element::minX, element::minY, element::maxX, element::maxY};

// Clamping suits a lone point only: done to each corner of an outline, it would bend the edges,
// which is why point arrays are clipped instead.
QPoint element::convert(QPoint p, strans t) {
    const QPoint q = t.mapDraw(p);
    return QPoint(std::clamp(q.x(), minX, maxX), std::clamp(q.y(), minY, maxY));
}

// The first corner is repeated at the end to close the outline.
pointArray element::convert(QRect r, strans t) {
    return convert(pointArray{QPoint(r.left(), r.top()), QPoint(r.right(), r.top()), QPoint(r.right(), r.bottom()),
                              QPoint(r.left(), r.bottom()), QPoint(r.left(), r.top())},
                   t);
}

pointArray element::convert(const pointArray& points, strans t) {
    if (points.isEmpty()) return {};
    if (t.angle == 0) t.matrix.m12 = t.matrix.m21 = 0;  // as mapDraw does
    std::vector<QPoint> clipped;
    clipped.reserve(points.size());
    outlineClip outline(drawable, &clipped);
    outline.start(t.mapDrawF(points.at(0)));
    for (qsizetype i = 1; i < points.size(); i++) outline.lineTo(t.mapDrawF(points.at(i)));
    return pointArray(QList<QPoint>(clipped.begin(), clipped.end()));
}
