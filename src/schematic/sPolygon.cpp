/*
 * Draws the filled polygon for the image painter and for a QPainter. The latter sets just the
 * brush, sparser when highlighted, and leaves the pen to the caller.
 */
#include "schematic/sPolygon.h"

#include "database/element.h"
#include "render/raziveImagePainter.h"
#include "setup/setup.h"

#include <QPainter>

void sPolygon::paint(raziveImagePainter* painter) const { painter->drawPolygon(&points, color.rgb(), 9); }

void sPolygon::draw(QPainter* painter, const strans& t, bool highlighted) const {
    painter->setBrush(highlighted ? QBrush(setup::highlightColor, Qt::Dense6Pattern)
                                  : QBrush(color, Qt::Dense4Pattern));
    painter->drawPolygon(element::convert(points, t));
}
