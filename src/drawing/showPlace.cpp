#include "drawing/showPlace.h"

#include "drawing/drawingField.h"
#include "geometry/rectangle.h"

#include <algorithm>
#include <cmath>

void showPlace(drawingField& drawing, QPoint a, QPoint b) {
    const auto side = [](int a, int b) {
        const double length = std::abs(double(a) - b);
        return length < 10 ? 20 : length;
    };
    const double scale =
        std::min((drawing.width() / 5 - 10) / side(a.x(), b.x()), (drawing.height() / 5 - 10) / side(a.y(), b.y()));
    drawing.setView(scale > 5 ? 5 : scale <= 0 ? 1 : scale, a.x() / 2 + b.x() / 2, a.y() / 2 + b.y() / 2);
}

void findPlace(drawingField& drawing, const QRect& place) {
    const QRect view = drawing.getVisibleRect();
    const bool isLarge =
        rectangle::width(place) * 3 > rectangle::width(view) || rectangle::height(place) * 3 > rectangle::height(view);
    if (!isLarge || !rectangle::touches(view, place)) showPlace(drawing, place.topLeft(), place.bottomRight());
}
