/*
 * Turns the stored points, centre first, into an arc for the image painter, for a QPainter and for
 * a layout. The last two go through element::spirale(), with the points converted before the curve
 * is made.
 */
#include "schematic/sArc.h"

#include "database/element.h"
#include "render/raziveImagePainter.h"
#include "setup/setup.h"

#include <QPainter>

void sArc::paint(raziveImagePainter* painter) const {
    if (points.size() > 2) painter->drawArc(points[0], points[1], points[2], color.rgb());
}

// Measures to the centre, not to the curve. Without points the result is 9e99, which is never
// picked.
double sArc::pointDistance(QPoint p) const { return points.isEmpty() ? 9e99 : element::distance(points[0], p); }

// A mirrored view turns the sense of the arc round.
void sArc::draw(QPainter* painter, const strans& t, bool) const {
    if (points.size() < 3) return;
    QPoint start = element::convert(points[1], t), end = element::convert(points[2], t);
    if (t.getMirror_x()) std::swap(start, end);
    painter->drawPolyline(element::spirale(element::convert(points[0], t), start, end, 5));
}

pointArray sArc::layoutLine() const {
    if (points.size() < 3) return {};
    return element::spirale(toLayout(points[0]), toLayout(points[1]), toLayout(points[2]), setup::circularDefault);
}
