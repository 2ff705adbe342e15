#include "database/polygon.h"

#include "boolmw/booleanHandler.h"
#include "database/box.h"
#include "database/elementCount.h"
#include "database/elementList.h"
#include "database/path.h"
#include "geometry/extent.h"
#include "geometry/rectangle.h"

#include <set>

polygon::polygon(pointArray list, int layer) {
    points = list;
    layerNum = layer;
    polygon::clean();
}

polygon::polygon(storedPoints list, short layer, short type) {
    points = std::move(list);
    layerNum = layer;
    datatype = type;
}

void polygon::clean() {
    if (pointSelect.any()) {
        // Cleaning turns rings round and drops points; a mark stays where its point was.
        std::set<std::pair<int, int>> marked;
        for (int i = 0; i < points.size(); i++)
            if (pointSelect.testBit(i)) marked.emplace(points.at(i).x(), points.at(i).y());
        points.change(&pointArray::clean);
        clearAllPSelect();
        for (int i = 0; i < points.size(); i++)
            if (marked.contains({points.at(i).x(), points.at(i).y()})) pointSelect.setBit(i);
    } else if (!points.isRectangle()) {
        points.change(&pointArray::clean);
    }
}

// --- selection

bool polygon::partialSelected() { return !select && pointSelect.any(); }

QList<QPoint> polygon::notSelectedPoints() {
    QList<QPoint> left;
    for (int i = 0; i < points.size(); i++)
        if (!treated(i)) left.append(points.at(i));
    return left;
}

void polygon::nextPoint() {
    const int n = points.size();
    if (n < 2 || !pointSelect.any()) return;
    const pointSelection old = pointSelect;
    clearAllPSelect();
    for (int i = 1; i < n; i++) pointSelect.setBit(i, old.testBit(i - 1));
    if (old.testBit(n - 1)) pointSelect.setBit(1);  // the closing point is the first one
    pointSelect.setBit(0, pointSelect.testBit(n - 1));
}

// --- extents and measures

void polygon::minimum(QPoint* p) {
    if (!points.isEmpty()) extent::lowerTo(p, rectangle::lower(points.dimension()));
}

void polygon::maximum(QPoint* p) {
    if (!points.isEmpty()) extent::raiseTo(p, rectangle::upper(points.dimension()));
}

void polygon::paintInfo(QPoint* min, QPoint* max, unsigned long long* count) const {
    ++*count;
    if (points.isEmpty()) return;
    const QRect box = points.dimension();
    extent::lowerTo(min, rectangle::lower(box));
    extent::raiseTo(max, rectangle::upper(box));
}

double polygon::areaSelected() { return points.area(); }

bool polygon::hasHoles() { return pointArray(points).seperate().size() > 1; }

// --- moves and transformations

void polygon::map(strans t) {
    points.change([&](pointArray& list) { list.map(t); });
    if (t.getMirror_x()) clean();
}

void polygon::mapSelect(strans t) {
    if (select) return map(t);
    if (!pointSelect.any()) return;
    points.change([&](pointArray& list) {
        for (int i = 0; i < list.size(); i++)
            if (pointSelect.testBit(i)) list[i] = t.matrix.map(list.at(i));
    });
    clean();
}

// Rounding may move the end of a cut line off its edge, so holes are joined anew. Quarter turns round nothing.
void polygon::mapSelectWithCheck(strans t) {
    const affine& m = t.matrix;
    const bool quarterTurn = (m.m12 == 0 && m.m21 == 0) || (m.m11 == 0 && m.m22 == 0);
    if (!select || quarterTurn) return mapSelect(t);
    QList<pointArray> rings = pointArray(points).seperate();
    int outer = -1;
    for (int i = 0; i < rings.size(); i++) {
        if (rings.at(i).angle() > 350) outer = i;
        rings[i].map(t);
    }
    if (rings.size() < 2 || outer < 0) return mapSelect(t);
    pointArray linked = rings.takeAt(outer);
    linked.link(rings);
    points = linked;
    clean();
}

void polygon::resize(double factor) { points = pointArray(points) * factor; }

void polygon::resize(double factor, int step, bool* offGrid) {
    if (step != 0 && isOffStep(step)) *offGrid = true;
    resize(factor);
}

// --- editing

void polygon::roundSelect(int grid) {
    if (roundPoints(grid)) clean();
}

// The first piece stays in this polygon; the chain of the others starts with the last one.
elementList* polygon::spread(const QList<pointArray>& pieces) {
    elementList* chain = nullptr;
    for (const pointArray& piece : pieces) {
        polygon* part = takeOver(new polygon(piece, layerNum));
        part->select = true;
        chain = new elementList(part, chain);
    }
    return chain;
}

elementList* polygon::cutSelect(QPoint a, QPoint b) {
    if (!select) return nullptr;
    clean();
    QList<pointArray> pieces = pointArray(points).cut(a, b);
    if (pieces.isEmpty()) return nullptr;
    points = pieces.takeFirst();
    return spread(pieces);
}

elementList* polygon::sizeadjustSelect(int d) {
    if (d == 0 || !select) return nullptr;
    QList<pointArray> pieces;
    points.change([&](pointArray& list) { pieces = list.sizeAdjust(d); });
    return spread(pieces);
}

elementList* polygon::sizeadjustSelect(int dx, int dy) {
    if (!select) return nullptr;
    QList<pointArray> pieces;
    points.change([&](pointArray& list) { pieces = list.sizeAdjust(dx, dy); });
    return spread(pieces);
}

bool polygon::mergeSelect(polygon* other) {
    if (!select || !other->select || layerNum != other->layerNum || !(*this && *other)) return false;
    clean();
    other->clean();
    return mergeBoolean(other);
}

bool polygon::mergeBoolean(polygon* other) {
    booleanHandler engine;
    pointArray own = points, others = other->points;
    engine.setA(&own);
    engine.setB(&others);
    const QList<pointArray> merged = engine.getAPlusB();
    if (merged.size() != 1 || engine.failed()) return false;
    points = merged.first();
    clean();
    return true;
}

void polygon::slotSelect(int slotWidth, int minLength, int maxLength, int edgeDistance, int distance) {
    if (!select) return;
    const pointArray slotted =
        withoutSlots(points, pointArray(points).slot(slotWidth, minLength, maxLength, edgeDistance, distance));
    if (slotted.isEmpty()) return;
    points = slotted;
}

void polygon::edgeRemoveSelect(int length) {
    if (!select && !pointSelect.any()) return;
    pointArray list = points;
    for (int i = list.size() - 1; i > 0; i--) {
        const QPoint removed = list.at(i - 1);
        if (!treated(i) || std::trunc(distance(removed, list.at(i))) > length) continue;
        const int n = list.size();
        const QPoint before = list.at(i > 1 ? i - 2 : std::max(n - 2, 0));
        // The edge that now runs on to point i keeps its direction.
        if (before.x() == removed.x()) list[i].setX(removed.x());
        if (before.y() == removed.y()) list[i].setY(removed.y());
        if (i == 1) list[n - 1] = list.at(1);
        if (i == n - 1) list[0] = list.at(i);
        list.removeAt(i - 1);
        pointSelect.remove(i - 1);
    }
    points = list;
}

void polygon::cropSharpAnglesSelect(int width) {
    if (!select && !pointSelect.any()) return;
    pointArray list = points;
    const auto crop = [&](int i) {
        const double turn = -angle(list.at(i + 1), list.at(i), list.at(i - 1));
        if (turn > 90.001 && turn < 179.999) cropCorner(list, i, turn, width);
    };
    const bool firstToo = treated(0) && list.size() > 3;
    for (int i = list.size() - 2; i > 0; i--)
        if (treated(i)) crop(i);
    if (firstToo) {
        // Turned by one point, the first corner has neighbours on both sides.
        list.attachPoint(QPoint(list.at(1)));
        crop(list.size() - 2);
        list.removeLast();
        list.first() = list.last();
    }
    points = list;
}

// Treats the outline and each hole for itself and joins them again. A hole that turns over is gone; without an outline
// nothing is left.
template <typename function>
void polygon::treatCorners(function treat) {
    QList<pointArray> rings = pointArray(points).seperate();
    int outer = -1;
    double outerAngle = 0;
    for (int i = 0; i < rings.size();) {
        const double before = rings.at(i).angle();
        treat(rings[i]);
        const double after = rings.at(i).angle();
        if (before > 350) {
            outer = i;
            outerAngle = after;
        } else if (int(std::abs(before - after)) > 10) {
            rings.removeAt(i);
            continue;
        }
        i++;
    }
    if (outer < 0) {
        points.change(treat);
    } else if (outerAngle < 350) {
        points = {points.first(), points.first()};
    } else {
        pointArray linked = rings.takeAt(outer);
        linked.link(rings);
        points = linked;
    }
    if (!select) deselectAll();
    clean();
}

void polygon::modifyCornersSelect(double area, double ratio) {
    if (select) treatCorners([&](pointArray& ring) { ring.modifyCorners(area, ratio); });
}

void polygon::addCornerAreaSelect(double area, double ratio, int mask) {
    if (!select && !partialSelected()) return;
    const QList<QPoint> left = notSelectedPoints();
    treatCorners([&](pointArray& ring) { ring.addCornerAreaBasic(area, ratio, mask, left); });
}

void polygon::chamferSelect(double size, int mode, int mask) {
    if (!select && !partialSelected()) return;
    const QList<QPoint> left = notSelectedPoints();
    treatCorners([&](pointArray& ring) { ring.chamferBasic(size, mode, mask, left); });
}

void polygon::filletRoundSelect(double size, int mode, int mask) {
    if (!select && !partialSelected()) return;
    const QList<QPoint> left = notSelectedPoints();
    treatCorners([&](pointArray& ring) { ring.filletRoundBasic(size, mode, mask, left); });
}

void polygon::filletBezierSelect(double size, int mode, int mask) {
    if (!select && !partialSelected()) return;
    const QList<QPoint> left = notSelectedPoints();
    treatCorners([&](pointArray& ring) { ring.filletBezierBasic(size, mode, mask, left); });
}

// --- conversions

element* polygon::convertToPath(elementList* more) const {
    const QList<pointArray> rings = pointArray(points).seperate();
    if (rings.isEmpty()) return nullptr;
    const auto line = [this](const pointArray& ring) {
        path* part = takeOver(new path(ring, layerNum));
        part->select = select;
        return part;
    };
    for (qsizetype i = 1; more && i < rings.size(); i++) more->insert(line(rings.at(i)));
    return line(rings.first());
}

element* polygon::convertToBox() {
    if (points.size() != 5 || points.first() != points.last()) return nullptr;
    const QRect extent = points.dimension();
    const auto isCorner = [&](QPoint p) {
        return (p.x() == extent.left() || p.x() == extent.right()) &&
               (p.y() == extent.top() || p.y() == extent.bottom());
    };
    if (!std::ranges::all_of(pointView(points), isCorner)) return nullptr;
    return takeOver(new box(extent, layerNum));
}

element* polygon::convertToCircle() {
    const pointArray circle = fitToCircle(points, false);
    return circle.isEmpty() ? nullptr : takeOver(new polygon(circle, layerNum));
}

// --- descriptions

QString polygon::elementName() {
    const QString place = QStringLiteral(" on layer ") + getLayerName();
    if (isCircle()) return QStringLiteral("circle") + place;
    if (isSector()) return QStringLiteral("sector") + place;
    return QStringLiteral("polygon%1, %2 vertexes").arg(place).arg(points.size() - 1);
}
