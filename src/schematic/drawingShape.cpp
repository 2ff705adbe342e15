/*
 * Paints shapes made of points and a colour, and adds them to a layout. Painting sets the pen and
 * leaves the outline to draw, while toRazive takes its line from layoutLine.
 */
#include "schematic/drawingShape.h"

#include "database/cell.h"
#include "database/element.h"
#include "layers/layers.h"
#include "setup/setup.h"

#include <QPainter>

drawingShape::drawingShape(const QString& record) {
    const QStringList fields = split(record);
    // Too short a record leaves the shape without points and with an invalid colour.
    if (fields.size() < 2) return;
    points = readPoints(fields, 1);
    color = sElement::getColor(fields.last());
}

void drawingShape::paint(QPainter* painter, const strans& t) const {
    painter->setPen(color);
    draw(painter, t, false);
}

void drawingShape::paintHighlighted(QPainter* painter, const strans& t) const {
    painter->setPen(setup::highlightColor);
    draw(painter, t, true);
}

void drawingShape::toRazive(cell* c, QSet<QPoint>*, QSet<QPoint>*) const {
    const pointArray line = layoutLine();
    if (line.isEmpty()) return;
    const int layer = layers::bestColorUsed(color);
    if (isPolygon())
        c->addPolygon(line, layer);
    else
        c->addPath(line, layer)->setWidth(0);
}

double drawingShape::cornerDistance(std::span<const QPoint> corners, QPoint p) const {
    if (corners.empty()) return 9e99;
    const surroundings near = around(corners, p);
    // Lower is nearer: at a distance of 4, a point between the corners in both directions gets -6,
    // one outside 5.
    return near.distance + (near.betweenX && near.betweenY ? -10 : 1);
}
