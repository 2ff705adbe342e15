#include "schematic/pointElement.h"

#include "database/element.h"

#include <QPainter>

double pointElement::distanceTo(QPoint p) const { return element::distance(point, p); }

double pointElement::distanceWithin(double reach, QPoint p) const {
    const double d = distanceTo(p);
    return d < reach ? d - 15 : d;
}

bool pointElement::snapPoint(QPoint* p, double* best) const {
    const double d = distanceTo(*p);
    if (!(d < *best)) return false;
    *best = d;
    *p = point;
    return true;
}

void pointElement::drawDot(QPainter* painter, const strans& t, const QString& text) const {
    const QPoint pixel = element::convert(point, t);
    painter->drawEllipse(QRect(pixel - QPoint(2, 2), pixel + QPoint(1, 1)));
    drawLabel(painter, t, text);
}

void pointElement::drawLabel(QPainter* painter, const strans& t, const QString& text) const {
    painter->drawText(element::convert(point, t) + QPoint(2, -2), text);
}
