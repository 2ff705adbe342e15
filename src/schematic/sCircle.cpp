/*
 * Draws the ellipse between two corners on screen and makes a round line of it for the layout. The
 * methods index both corners unchecked, so points must hold two entries from construction on.
 */
#include "schematic/sCircle.h"

#include "database/element.h"
#include "geometry/pointSum.h"
#include "render/raziveImagePainter.h"
#include "setup/setup.h"

#include <QPainter>

#include <cstdlib>

sCircle::sCircle(const QString& record) : drawingShape(record) {
    // Exactly two points remain, whatever the record held: the first and the last, with (0, 0) for
    // a missing one.
    points = {points.value(0), points.size() > 1 ? points.last() : QPoint()};
}

QPoint sCircle::centre() const { return middle(points[0], points[1]); }

void sCircle::paint(raziveImagePainter* painter) const { painter->drawCircle(points[0], points[1], color.rgb()); }

double sCircle::pointDistance(QPoint p) const { return element::distance(centre(), p); }

void sCircle::draw(QPainter* painter, const strans& t, bool highlighted) const {
    setInk(painter, highlighted ? setup::highlightColor : color, !highlighted);
    const QPoint a = element::convert(points[0], t), b = element::convert(points[1], t), c = middle(a, b);
    // The view may swap the corners, hence the absolute values.
    const int rx = std::abs(a.x() - b.x()) / 2, ry = std::abs(a.y() - b.y()) / 2;
    painter->drawEllipse(QRect(c.x() - rx, c.y() - ry, 2 * rx, 2 * ry));
}

pointArray sCircle::layoutLine() const {
    // Corners at x 0 and 10 give centre 5 and rim 10. The difference is taken in double so that it
    // can't overflow an int. The rim serves as start and end, which makes a full turn.
    const QPoint c = centre(), rim(saturate(c.x() + std::abs(double(c.x()) - points[1].x())), c.y());
    return element::spirale(toLayout(c), toLayout(rim), toLayout(rim), setup::circularDefault);
}
