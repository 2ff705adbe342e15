/*
 * Edits, selects, measures and snaps the points that paths and polygons share. A shape is selected
 * either as a whole, by select, or point by point in pointSelect; methods that act on the
 * selection look at both, often through treated. Marks go by index, so code that adds, removes or
 * replaces points has to adjust pointSelect along with them. After moving, snapping or setting
 * points, clean() runs on the new list.
 */
#include "database/pointShape.h"

#include "database/snapTargets.h"
#include "database/untreatedShapes.h"
#include "geometry/extent.h"
#include "geometry/pointSum.h"
#include "geometry/rectangle.h"
#include "geometry/rounding.h"
#include "layers/layers.h"

#include <numbers>

namespace {

// A second point of the line through p that stands upright on a to b.
QPoint upright(QPoint p, QPoint a, QPoint b) {
    // Turns the direction from a to b by a right angle: a (0, 0), b (100, 0) and p (30, 20) give
    // (30, -80). The sum needs 64 bits before it is brought back to an int.
    return QPoint(saturate(std::int64_t(p.x()) + b.y() - a.y()), saturate(std::int64_t(p.y()) + a.x() - b.x()));
}

}  // namespace

void pointShape::addPoint(unsigned int k) {
    points.change([k](pointArray& list) { list.addPoint(k); });
    // The double behind point k starts unselected, and later marks move on with their points.
    pointSelect.insert(int(k) + 1);
}

void pointShape::deletePoint(unsigned int k) {
    if (points.isEmpty()) return;
    // Comes before the points change, as it needs the old size. A k behind the end means the last
    // point in both lists.
    pointSelect.remove(int(std::min<qsizetype>(k, points.size() - 1)));
    points.change([k](pointArray& list) { list.deletePoint(k); });
}

void pointShape::setPoints(pointArray list) {
    if (list.isEmpty()) return;
    points = list;
    pointSelect.resize(points.size());
    clean();
}

bool pointShape::somePointIn(QRect r) const {
    if (points.isRectangle()) return rectangle::containsCorner(r, points.dimension());
    return std::ranges::any_of(pointView(points), [&](QPoint p) { return pointInRect(p, r); });
}

bool pointShape::everyPointIn(QRect r) const {
    if (points.isRectangle()) return rectangle::contains(r, points.dimension());
    return std::ranges::all_of(pointView(points), [&](QPoint p) { return pointInRect(p, r); });
}

void pointShape::settleSelection() {
    if (pointSelect.count() >= points.size()) setSelected(true);
}

void pointShape::markPoints(QRect r, bool on) {
    if (!selectable() || !somePointIn(r)) return;
    if (everyPointIn(r)) return setSelected(on);
    // Only some points are touched, so the selection of the whole first becomes marks, from which
    // single ones can be taken.
    if (select) {
        select = false;
        setAllPSelect();
    }
    for (int i = 0; i < points.size(); i++)
        if (pointInRect(points.at(i), r)) pointSelect.setBit(i, on);
    settleSelection();
}

void pointShape::invertSelect() {
    if (layers::at(layerNum).locked) {
        deselectAll();
    } else if (select || !pointSelect.any()) {
        setSelected(!select);
    } else {
        for (int i = 0; i < points.size(); i++) pointSelect.setBit(i, !pointSelect.testBit(i));
        settleSelection();
    }
}

void pointShape::minimumSelect(QPoint* p) {
    if (select) return minimum(p);
    if (!pointSelect.any()) return;
    for (int i = 0; i < points.size(); i++)
        if (pointSelect.testBit(i)) extent::lowerTo(p, points.at(i));
}

void pointShape::maximumSelect(QPoint* p) {
    if (select) return maximum(p);
    if (!pointSelect.any()) return;
    for (int i = 0; i < points.size(); i++)
        if (pointSelect.testBit(i)) extent::raiseTo(p, points.at(i));
}

void pointShape::moveSelect(QPoint d) {
    if (select) return move(d);
    if (!pointSelect.any()) return;
    points.change([&](pointArray& list) {
        for (int i = 0; i < list.size(); i++)
            if (pointSelect.testBit(i)) list[i] = sum(list.at(i), d);
    });
    clean();
}

void pointShape::deleteSelect() {
    if (!pointSelect.any()) return;
    // Without its closing point a ring would be open: A B C D A without A leaves B C D, and B is
    // attached again.
    const bool reclose = pointSelect.testBit(points.size() - 1) && points.first() == points.last();
    pointArray kept;
    for (int i = 0; i < points.size(); i++)
        if (!pointSelect.testBit(i)) kept.attachPoint(points.at(i));
    // The copy keeps the point valid should attaching move the list's storage.
    if (reclose && !kept.isEmpty()) kept.attachPoint(QPoint(kept.first()));
    points = kept;
    clearAllPSelect();
}

bool pointShape::isOffStep(int step) const {
    return std::ranges::any_of(pointView(points), [step](QPoint p) { return p.x() % step || p.y() % step; });
}

bool pointShape::roundPoints(int grid) {
    if (!select && !pointSelect.any()) return false;
    points.change([&](pointArray& list) {
        for (int i = 0; i < list.size(); i++)
            if (treated(i)) list[i] = round(list.at(i), grid);
    });
    return true;
}

QPoint pointShape::toward(QPoint p, QPoint target, double by) {
    const double length = distance(p, target);
    // From (0, 0) toward (100, 0) by 30 gives (30, 0). p and target must differ.
    return QPoint(p.x() - roundUp((double(p.x()) - target.x()) * by / length),
                  p.y() - roundUp((double(p.y()) - target.y()) * by / length));
}

void pointShape::cropCorner(pointArray& list, int i, double turn, int width) {
    // 180 - turn is the angle between the edges; points this far back on both lie about width
    // apart. With width 100, a turn of 120 leaves 60 degrees and back is 50 / sin 30 = 100. Point
    // i needs a neighbour on either side.
    const double back = (width / 2) / std::sin((180 - turn) * std::numbers::pi / 360);
    const QPoint corner = list.at(i), before = list.at(i - 1), after = list.at(i + 1);
    // Something has to be left of the edges.
    if (back > std::min(distance(corner, before), distance(corner, after)) - 1) return;
    list.insert(i + 1, toward(corner, after, back));
    list[i] = toward(corner, before, back);
    pointSelect.insert(i + 1);
    // Both ends of the new edge carry the mark of the old corner.
    pointSelect.setBit(i + 1, pointSelect.testBit(i));
}

double pointShape::nearestLine(QPoint p, QPoint* found, int) {
    double best = 1.1e99;
    if (!layers::at(layerNum).visible) return best;
    for (qsizetype i = 1; i < points.size(); i++) {
        const QPoint a = points.at(i - 1), b = points.at(i);
        QPoint foot;
        // A foot beyond a or b isn't on the edge and doesn't count.
        if (!cutPoint3(a, b, p, upright(p, a, b), &foot) || !pointInRect(foot, rectangle::between(a, b))) continue;
        const double d = distance(p, foot);
        if (d >= best) continue;
        best = d;
        *found = foot;
    }
    return best;
}

double pointShape::nearestMiddle(QPoint p, QPoint* found, int) {
    double best = 1.1e99;
    if (!layers::at(layerNum).visible) return best;
    for (qsizetype i = 1; i < points.size(); i++) {
        const QPoint half = middle(points.at(i - 1), points.at(i));
        const double d = distance(p, half);
        if (d >= best) continue;
        best = d;
        *found = half;
    }
    return best;
}

void pointShape::snapSelectGet(snapTargets* targets) {
    // Only points that stay in place are offered here, and a selected shape has none.
    if (select) return;
    // The closing point of a polygon is its first one.
    for (int i = points.size() - (isPolygon() ? 2 : 1); i >= 0; i--)
        if (!pointSelect.testBit(i)) targets->add(points.at(i), this);
}

void pointShape::snapSelectSnap(snapTargets* targets, int range) {
    if (!select && !pointSelect.any()) return;
    pointArray list = points;
    for (int i = 0; i < list.size(); i++)
        if (treated(i)) targets->snapPoint(&list[i], range, this);
    // Snapping would pull the whole shape onto one place. The work was done on a copy, so the
    // shape stays as it was and is counted as untreated.
    if (list.length() == 0 && points.length() > 0) {
        untreatedShapes::add();
    } else if (list != points) {
        points = list;
        clean();
    }
    // Comes last, so that the targets get the final places of the points.
    for (qsizetype i = points.size() - 1; i >= 0; i--) targets->add(points.at(i), this);
}
