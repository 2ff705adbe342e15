/*
 * Measures, snaps to and draws elements that stand at one point. Distances are in sheet units, so
 * clicks don't depend on the zoom; drawing converts the point to pixels first. Labels get a view
 * of their own that stays upright.
 */
#include "schematic/pointElement.h"

#include "database/element.h"
#include "geometry/pointSum.h"
#include "render/canvasText.h"

#include <QPainter>

double pointElement::distanceTo(QPoint p) const { return element::distance(point, p); }

double pointElement::distanceWithin(double reach, QPoint p) const {
    const double d = distanceTo(p);
    // With a reach of 4, a distance of 3 becomes -12 and beats any plain distance.
    return d < reach ? d - 15 : d;
}

// What lies that close to the line below belongs to the line.
bool pointElement::isOnText(QPoint p, const QString& text, QPoint offset) const {
    const QPoint from = p - point - offset;
    return from.y() > 2 && from.y() < 12 && from.x() >= 0 && from.x() <= textWidth(text, 6);
}

bool pointElement::snapPoint(QPoint* p, double* best) const {
    const double d = distanceTo(*p);
    // At equal distance the earlier find stays.
    if (!(d < *best)) return false;
    *best = d;
    *p = point;
    return true;
}

void pointElement::drawDot(QPainter* painter, const strans& t, const QString& name, QPoint offset) const {
    const QPoint pixel = element::convert(point, t);
    // QRect includes both corners, so the dot is 4 pixels wide.
    painter->drawEllipse(QRect(pixel - QPoint(2, 2), pixel + QPoint(1, 1)));
    drawLabel(painter, t, name, offset);
}

static strans upright(const strans& t, QPoint around) {
    if (t.getAngle() == 0 && t.getMirror_x()) return t;
    strans view;
    view.setMirror_x();
    view.scale(t.getScale());
    // Moves the new view so that the point keeps its pixel; otherwise the label would leave its
    // element.
    const QPointF move = t.mapDrawF(around) - view.mapDrawF(around);
    view.matrix.dx += move.x();
    view.matrix.dy += move.y();
    return view;
}

void pointElement::drawLabel(QPainter* painter, const strans& t, const QString& text, QPoint offset) const {
    canvasText over(painter, upright(t, point));
    over.drawText(text, textSize(over.trans), sum(point, offset), strans(), painter->pen().color().rgb());
}
