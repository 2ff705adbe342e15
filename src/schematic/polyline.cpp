/*
 * Draws the line in the picture and on the widget; a single point has no segment, so it is drawn
 * as a dot.
 */
#include "schematic/polyline.h"

#include "database/element.h"
#include "render/raziveImagePainter.h"

#include <QPainter>

void polyline::paint(raziveImagePainter* painter) const {
    painter->drawPolygon(&points, color.rgb());
    if (points.size() == 1) painter->drawPixel(points[0], color.rgb());
}

void polyline::draw(QPainter* painter, const strans& t, bool) const {
    const pointArray line = element::convert(points, t);
    if (line.size() == 1)
        painter->drawPoints(line);
    else
        painter->drawPolyline(line);
}
