/*
 * Brings a box or the selection into view by setting the scale and centre of the canvas. A box is
 * zoomed to, whereas the selection is only centred at the present scale. Selected elements are
 * visited by several threads, so the results they share are atomic.
 */
#include "drawing/showPlace.h"

#include "database/cellEditing.h"
#include "database/visibility.h"
#include "drawing/drawingField.h"
#include "geometry/outlineExtent.h"
#include "geometry/placing.h"
#include "geometry/rectangle.h"
#include "layers/layers.h"

#include <algorithm>
#include <atomic>
#include <cmath>
#include <numeric>

void showPlace(drawingField& drawing, QPoint a, QPoint b) {
    // Sides under 10 count as 20, which also avoids dividing by zero for a point.
    const auto side = [](int a, int b) {
        const double length = std::abs(double(a) - b);
        return length < 10 ? 20 : length;
    };
    // On a canvas of 1000 by 800, a box of 200 by 100 gives 190 / 200 = 0.95 and 150 / 100 = 1.5,
    // and the smaller is taken.
    const double scale =
        std::min((drawing.width() / 5 - 10) / side(a.x(), b.x()), (drawing.height() / 5 - 10) / side(a.y(), b.y()));
    // Halving before adding keeps the sum within int. A canvas too small for the margin gives a
    // scale of 0 or less, replaced by 1.
    drawing.setView(scale > 5 ? 5 : scale <= 0 ? 1 : scale, a.x() / 2 + b.x() / 2, a.y() / 2 + b.y() / 2);
}

void findPlace(drawingField& drawing, const QRect& place) {
    const QRect view = drawing.getVisibleRect();
    const bool isLarge =
        rectangle::width(place) * 3 > rectangle::width(view) || rectangle::height(place) * 3 > rectangle::height(view);
    if (!isLarge || !rectangle::touches(view, place)) showPlace(drawing, place.topLeft(), place.bottomRight());
}

// On all processors.
template <class Work>
static void eachVisiblePick(const drawingField& drawing, Work work) {
    eachSelectedNode(drawing.currentCell, [&](const elementList* node) {
        element* const e = node->thisElement;
        // References are judged by their cell, other elements by their layer.
        if (isReference(e) ? isSeen(e->depend()) : layers::at(e->layerNum).visible) work(e);
    });
}

bool showsSelection(drawingField& drawing) {
    const QRect view = drawing.getVisibleRect();
    std::atomic<bool> isSeen = false;
    eachVisiblePick(drawing, [&](const element* e) {
        if (rectangle::touches(rectOf(paintedExtent(*e)), view)) isSeen = true;
    });
    return isSeen;
}

void findSelection(drawingField& drawing) {
    if (showsSelection(drawing)) return;
    std::atomic<element*> one = nullptr;
    // Any visible element will do; which thread stores last doesn't matter.
    eachVisiblePick(drawing, [&](element* e) { one = e; });
    if (!one) return;
    const QRect view = drawing.getVisibleRect(), all = drawing.selectionExtent();
    const bool hasRoom =
        rectangle::width(all) < rectangle::width(view) && rectangle::height(all) < rectangle::height(view);
    // The middle of many, or of a large one, may be empty.
    const QPoint middle(std::midpoint(all.left(), all.right()), std::midpoint(all.bottom(), all.top()));
    const QPoint place = hasRoom ? middle : one.load()->getPoints().value(0);
    double scale = 0;
    int x = 0, y = 0;
    drawing.getView(&scale, &x, &y);
    drawing.setView(scale, place.x(), place.y());
}
