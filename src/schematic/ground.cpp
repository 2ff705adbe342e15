/*
 * Draws a ground and exports it. Both rest on bars(), which works out three level lines from the
 * element's point; the paint methods differ in ink and transformation, and toRazive() adds the
 * lines to a cell as paths, ten times as large.
 */
#include "schematic/ground.h"

#include "database/cell.h"
#include "database/element.h"
#include "render/raziveImagePainter.h"
#include "setup/setup.h"

#include <QPainter>

std::array<pointArray, 3> ground::bars() const {
    // For a point at (100, 50), bar(7, 3) runs from (93, 47) to (107, 47).
    const auto bar = [this](int half, int below) {
        return pointArray{point + QPoint(-half, -below), point + QPoint(half, -below)};
    };
    return {bar(10, 0), bar(7, 3), bar(4, 6)};
}

void ground::paint(raziveImagePainter* painter) const {
    for (const pointArray& bar : bars()) painter->drawPolygon(&bar, setup::wireColor.rgb());
}

void ground::paint(QPainter* painter, const strans& t) const {
    setInk(painter, setup::selectColor, true);
    for (const pointArray& bar : bars()) painter->drawPolyline(element::convert(bar, t));
}

void ground::paintHighlighted(QPainter* painter, const strans& t) const {
    setInk(painter, setup::highlightColor, false);
    for (const pointArray& bar : bars()) painter->drawPolyline(element::convert(bar, t));
}

void ground::paint(QPainter* painter) {
    for (const pointArray& bar : ground(QPoint()).bars()) painter->drawPolyline(bar);
}

void ground::toRazive(cell* c, QSet<QPoint>*, QSet<QPoint>*) const {
    for (const pointArray& bar : bars()) c->addPath(bar * 10.0, wireLayer())->setWidth(0);
}
