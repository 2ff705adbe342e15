/*
 * Holds a wire as a centre line with width and cap, and measures, edits and converts it. Its
 * points are cleaned when it is made, cut or rounded, and the marks of selected points move along
 * with them. Extents come in two kinds: one from the points and the way the ends lie, another that
 * also follows the tips of bends. Conversions leave the wire as it is and give a new element, or
 * null where there is none to make. Some wires that can't be treated are counted in
 * untreatedShapes.
 */
#include "database/path.h"

#include "database/edgeTree.h"
#include "database/elementCount.h"
#include "database/elementList.h"
#include "database/polygon.h"
#include "database/untreatedShapes.h"
#include "geometry/cleanRing.h"
#include "geometry/rectangle.h"
#include "geometry/rounding.h"

#include <numbers>

namespace {

// Takes 64 bits, so that a width can be subtracted from a coordinate near the limit before the
// result is brought back to an int.
void lower(QPoint* p, std::int64_t x, std::int64_t y) {
    *p = QPoint(std::min(p->x(), saturate(x)), std::min(p->y(), saturate(y)));
}

void raise(QPoint* p, std::int64_t x, std::int64_t y) {
    *p = QPoint(std::max(p->x(), saturate(x)), std::max(p->y(), saturate(y)));
}

// How far the path reaches beyond a point, in x and in y. It ends flat across its first and last segment.
struct reach {
    int x, y;
    reach(const path& p, qsizetype i) {
        // A flat level wire of width 10 reaches 5 in y at its ends but 0 in x. At a slanted end
        // both stay at half the width, which may be more than is covered.
        const int half = std::max(p.width / 2, 0), end = p.cap ? half : 0;
        x = y = half;
        const qsizetype n = p.points.size();
        if (n == 1) x = y = end;
        if (n < 2 || (i > 0 && i < n - 1)) return;
        const QPoint here = p.points.at(i), next = p.points.at(i ? i - 1 : 1);
        if (here.x() == next.x())
            y = end;
        else if (here.y() == next.y())
            x = end;
    }
};

// The outer corner of a bend. Beyond 170 degrees it is cut off.
QPointF bendTip(QPointF before, QPointF p, QPointF after, double half) {
    const QPointF in = p - before, out = after - p;
    const double lengthIn = std::hypot(in.x(), in.y()), lengthOut = std::hypot(out.x(), out.y());
    // Repeated points give no direction, and dividing by their length would fail.
    if (lengthIn == 0 || lengthOut == 0) return p;
    const QPointF u = in / lengthIn, v = out / lengthOut;
    const double cosine = QPointF::dotProduct(u, v);
    // The root is the sine of the turn. For a wire that goes right and then up with half 5, u - v
    // is (1, -1) and the tip lies at p + (5, -5). The small addend prevents 0 / 0 on a straight
    // run.
    return cosine < -0.99 ? p : p + (u - v) * half / std::sqrt((1 - cosine * cosine) + 1e-12);
}

}  // namespace

// The list is cleaned at once, so the path may have fewer points than it was given.
path::path(pointArray list, int layer) {
    const changeMarks::copying isNew;
    points = list;
    layerNum = layer;
    path::clean();
}

// Negated in 64 bits, because the lowest int has no positive counterpart; it becomes the highest
// one.
void path::setWidth(int w) { width = w < 0 ? saturate(-std::int64_t(w)) : w; }

pointArray path::toPolygon(bool simple) const { return pointArray(points).pathToPolygon(width, cap, simple); }

pointArray path::fineOutline(int ofWidth) const {
    // At twice the size every corner is on the grid.
    constexpr int most = 1 << 29;
    pointArray line = points;
    const QRect extent = line.dimension();
    // Doubled coordinates and widths up to this limit still fit into an int with room for the
    // outline. Beyond it the plain outline has to do.
    if (!rectangle::contains(rectangle::make(-most, -most, most, most), extent) || ofWidth > most)
        return line.pathToPolygon(ofWidth, cap, false);
    for (QPoint& p : line) p = 2 * p;
    pointArray ring = line.pathToPolygon(2 * ofWidth, cap, false);
    // Halves go up on both sides of zero: 5 becomes 3 and -5 becomes -2.
    for (QPoint& p : ring) p = QPoint((p.x() + 1) >> 1, (p.y() + 1) >> 1);
    return ring;
}

static constexpr int alwaysHeld = 4;  // wires of this width and more

bool path::isHeldBy(pointArray outline) const {
    if (width >= alwaysHeld) return true;
    cleanRing(outline, Qt::WindingFill);  // as whoever reads it does
    // A closed ring repeats its first point, so fewer than 4 points enclose nothing.
    if (outline.size() < 4) return false;
    const edgeTree edges(outline);
    const auto isHeld = [&](QPoint p) {
        // A point of the centre line also counts as held when it is outside, but an edge is within
        // this distance.
        double near = 5;
        return edges.nearest(p, &near) >= 0 || pointInPolygon(outline, p);
    };
    const pointArray line = points;
    return std::all_of(line.begin(), line.end(), isHeld);
}

// Removes repeated points and those between their neighbours, also where an end runs back over its neighbour segment.
// The point before the last one always stays.
void path::clean() {
    const int n = points.size();
    if (n < 3) return;
    const auto between = [this](int a, int b, int p) { return onLine(points.at(a), points.at(b), points.at(p)); };
    QVarLengthArray<int, 64> kept{0};
    int next = 1;
    // Stops as soon as only two points would be left, so cleaning never goes below that. Of (0,0),
    // (5,0), (10,0), (10,10), the second is removed once the third has been kept, since it lies
    // between its neighbours.
    while (next < n && kept.size() + n - next >= 3) {
        const int i = kept.size() - 1, last = kept[i];
        if (points.at(last) == points.at(next)) {
            next++;
            continue;
        }
        // After a removal next stays where it is, so that the new neighbours are compared as well.
        if (i > 1 && between(last, kept[i - 2], kept[i - 1])) {
            kept.remove(i - 1);
        } else if (i == 2 && between(last, kept[1], kept[0])) {
            // The start lies between the two points after it: from x 5 back to 0 and on to 10, the
            // wire covers 0 to 10 without the 5.
            kept.remove(0);
        } else if (i >= 3 && next == n - 1 && between(last, kept[i - 1], next)) {
            next++;
            break;
        }
        kept.append(next++);
    }
    for (; next < n; next++) kept.append(next);
    if (kept.size() == n) return;

    pointArray cleaned;
    cleaned.reserve(kept.size());
    pointSelection marks;
    for (int i : kept) {
        // Marks go by index, so each one is carried over to the new place of its point.
        marks.setBit(cleaned.size(), pointSelect.testBit(i));
        cleaned.append(points.at(i));
    }
    points = cleaned;
    pointSelect = marks;
}

bool path::correct() {
    if (points.size() < 2) return false;
    // Two equal points cover an area only with a cap; a flat end has no extent there.
    return points.size() > 2 || points.at(0) != points.at(1) || cap != 0;
}

void path::countSelect(elementCount* count) {
    if (select)
        count->paths++;
    else
        count->points += pointSelect.count();
}

void path::minimum(QPoint* p) {
    // Only ever lowers p, so one corner can be carried through many elements.
    for (qsizetype i = 0; i < points.size(); i++) {
        const reach r(*this, i);
        lower(p, std::int64_t(points.at(i).x()) - r.x, std::int64_t(points.at(i).y()) - r.y);
    }
}

void path::maximum(QPoint* p) {
    for (qsizetype i = 0; i < points.size(); i++) {
        const reach r(*this, i);
        raise(p, std::int64_t(points.at(i).x()) + r.x, std::int64_t(points.at(i).y()) + r.y);
    }
}

void path::paintInfo(QPoint* min, QPoint* max, unsigned long long* count) const {
    ++*count;
    // A negative width is one that isn't scaled, but it covers as much as a positive one.
    const std::int64_t half = std::abs(std::int64_t(width)) / 2;
    for (QPoint p : pointView(points)) {
        lower(min, p.x() - half, p.y() - half);
        raise(max, p.x() + half, p.y() + half);
    }
    if (half == 0 || cap == 1) return;  // no bends, or round ones
    // Keeps rounding errors from adding a unit: a tip at 5.0000001 gives 5 and not 6.
    constexpr double noise = 1e-6;
    for (qsizetype i = 1; i + 1 < points.size(); i++) {
        const QPointF tip = bendTip(points.at(i - 1), points.at(i), points.at(i + 1), double(half));
        lower(min, std::int64_t(std::floor(tip.x() + noise)), std::int64_t(std::floor(tip.y() + noise)));
        raise(max, std::int64_t(std::ceil(tip.x() - noise)), std::int64_t(std::ceil(tip.y() - noise)));
    }
}

double path::areaSelected() {
    if (width < 1) return 0;
    double area = 0;
    for (qsizetype i = 1; i < points.size(); i++) area += width * distance(points.at(i - 1), points.at(i));
    const std::int64_t square = std::int64_t(width) * width;
    // Two round ends make one circle, two extended ones a square. At length 100 and width 10 the
    // area is 1000 flat, about 1078.5 round and 1100 extended.
    if (cap == 1) area += std::numbers::pi * double(square / 4);
    if (cap == 2) area += double(square);
    return area;
}

double path::circumferenceSelected() {
    // What both ends add, in widths: the two flat edges, two half circles, or two edges with half
    // a width on either side of each.
    const double ends[] = {2, std::numbers::pi, 4};
    return 2 * length() + (cap >= 0 && cap <= 2 ? ends[cap] * width : 0);
}

bool path::isRectangle() { return points.size() <= 2 && width != 0 && cap != 1; }

void path::map(strans t) {
    points.change([&](pointArray& list) { list.map(t); });
    if (width > 0) width = truncate(width * t.magnification);
}

void path::mapSelect(strans t) {
    // A path selected as a whole also has its width scaled. With single points marked, just these
    // move.
    if (select) return map(t);
    if (!pointSelect.any()) return;
    points.change([&](pointArray& list) {
        for (int i = 0; i < list.size(); i++)
            if (pointSelect.testBit(i)) list[i] = t.matrix.map(list.at(i));
    });
}

void path::resize(double factor) {
    width = runden(width * factor);
    points = pointArray(points) * factor;
}

void path::resize(double factor, int step, bool* offGrid) {
    // Checked before scaling, and only ever set to true, so one flag can serve for many shapes.
    if (step != 0 && (width % step || isOffStep(step))) *offGrid = true;
    resize(factor);
}

void path::roundSelect(int grid) {
    const storedPoints before = points;
    if (!roundPoints(grid)) return;
    const bool withWidth = select && width > 0 && grid >= 2;
    // To the nearest multiple: with grid 10, width 14 becomes 10, and width 4 becomes 0.
    const int rounded = withWidth ? saturate((std::int64_t(width) + grid / 2) / grid * grid) : width;
    // A wire whose width or length would vanish gets its points back and is counted instead.
    if ((withWidth && rounded == 0) || (points.length() == 0 && before.length() > 0)) {
        points = before;
        untreatedShapes::add();
        return;
    }
    width = rounded;
    clean();
}

elementList* path::sizeadjustSelect(int value) {
    if (!select) return nullptr;
    if (width < 1) {
        untreatedShapes::addWithoutWidth();
        return nullptr;
    }
    // The value applies to each side: width 10 with -3 gives 4, and with -5 nothing is left.
    const std::int64_t grown = width + 2 * std::int64_t(value);
    width = saturate(std::max<std::int64_t>(grown, 0));
    if (grown <= 0) points = {};  // the cell drops it
    return nullptr;
}

// Cuts where the segment from a to b crosses, but not where one of its ends touches.
elementList* path::cutSelect(QPoint a, QPoint b) {
    if (!select) return nullptr;
    clean();
    QList<pointArray> parts(1);
    for (qsizetype i = 0; i + 1 < points.size(); i++) {
        const QPoint here = points.at(i), next = points.at(i + 1);
        // A piece that a cut has begun may already start at this point, which must not be
        // repeated.
        if (parts.last().isEmpty() || parts.last().last() != here) parts.last().attachPoint(here);
        QPoint x;
        if (!cutPoint(here, next, a, b, &x) || x == next || x == a || x == b) continue;
        if (parts.size() == 1 && x == here) continue;
        parts.last().attachPoint(x);
        parts.append(pointArray{x});
    }
    if (parts.size() == 1) return nullptr;
    parts.last().attachPoint(points.last());
    // This path keeps the first piece and the others are returned as new paths. A wire from (0, 0)
    // to (10, 0) cut at x = 4 ends at 4 itself and returns the piece from 4 to 10.
    points = parts.takeFirst();
    clean();
    elementList* pieces = nullptr;
    for (const pointArray& part : parts) pieces = new elementList(like(part), pieces);
    return pieces;
}

bool path::mergeSelect(path* other) {
    if (!select || !other->select || width != other->width || layerNum != other->layerNum) return false;
    if (points.isEmpty() || other->points.isEmpty()) return false;
    // Works on copies, turned until the end of front is the start of back. When no ends meet, both
    // paths are still unchanged.
    pointArray front = other->points, back = points;
    if (front.first() == back.first()) {
        front.flip();
    } else if (front.last() != back.first()) {
        std::swap(front, back);
        if (back.first() != front.last()) back.flip();
        if (back.first() != front.last()) return false;
    }
    front.append(back);
    points = front;
    return true;
}

void path::cropSharpAnglesSelect(int size) {
    pointArray list = points;
    // From the last corner to the first, so that a change in the number of points behind i doesn't
    // shift the corners still to come.
    for (int i = list.size() - 2; i > 0; i--) {
        if (!treated(i)) continue;
        const double turn = std::abs(angle(list.at(i + 1), list.at(i), list.at(i - 1)));
        // Right angles, blunter bends and full reversals stay; the margins allow for rounding of
        // the angle.
        if (turn > 90.001 && turn < 179.999) cropCorner(list, i, turn, size);
    }
    points = list;
}

void path::expandCaps(int startExtension, int endExtension) {
    const qsizetype n = points.size();
    if (n < 2) return;
    // The extensions become part of the points, so a cap would lengthen the ends once more.
    cap = 0;
    const auto outward = [](QPoint end, QPoint next, int by, int side) {
        // Equal points give no direction: the start then moves to the left and the end to the
        // right.
        if (end == next) return QPoint(end.x() + side * by, end.y());
        return toward(end, next, -by);
    };
    points.change([&](pointArray& list) {
        // Both ends are computed before the first point is replaced, since with two points each is
        // the neighbour of the other. From (0, 0) to (10, 0), extensions 3 and 4 give (-3, 0) and
        // (14, 0).
        const QPoint start = outward(list.at(0), list.at(1), startExtension, -1);
        list.last() = outward(list.at(n - 1), list.at(n - 2), endExtension, 1);
        list.first() = start;
    });
}

// --- conversions

path* path::like(pointArray part) const {
    path* piece = takeOver(new path(part, layerNum));
    piece->width = width;
    piece->cap = cap;
    piece->select = select;
    return piece;
}

// At the end of the coordinates, the outline would go on at the other end: the wire stays as it is.
static bool reachesEnd(const path& wire) {
    // Callers have made sure that the width is at least 1; a negative one would overflow here.
    const int most = std::numeric_limits<int>::max() - wire.width;
    if (wire.points.isEmpty() ||
        rectangle::contains(rectangle::make(-most, -most, most, most), wire.points.dimension()))
        return false;
    untreatedShapes::add();
    return true;
}

element* path::convertToPolygon() const {
    if (width < 1 || reachesEnd(*this)) return nullptr;
    const changeMarks::copying isNew;
    pointArray outline = toPolygon(false);
    cleanRing(outline, Qt::WindingFill);
    // Widens by one unit until cleaning leaves the whole wire: width 2 tries 3 and then 4. The
    // outline at 4 is taken in any case.
    for (int wider = width + 1; wider <= alwaysHeld && !isHeldBy(outline); wider++) {
        outline = fineOutline(wider);
        cleanRing(outline, Qt::WindingFill);
    }
    return takeOver(new polygon(outline, layerNum, datatype));
}

element* path::convertToPath(elementList*) const {
    if (width < 1 || reachesEnd(*this)) return nullptr;
    path* outline = takeOver(new path(toPolygon(false), layerNum));
    outline->select = select;
    return outline;
}

element* path::convertToLines(elementList* more) const {
    if (points.size() <= 2) return nullptr;
    // The segments after the first go into the list and the first is returned: 4 points give one
    // path and two more in the list. Without a list only the first is made.
    for (qsizetype i = 2; more && i < points.size(); i++) more->insert(like({points.at(i - 1), points.at(i)}));
    return like({points.at(0), points.at(1)});
}

element* path::closeToPolygon() {
    if (points.size() < 3) return nullptr;
    // The points themselves become the outline; the width plays no part.
    pointArray ring = points;
    ring.attachPoint(points.first());
    return takeOver(new polygon(ring, layerNum));
}

element* path::convertToPolygonIfClosed() {
    if (points.size() < 3 || points.first() != points.last()) return nullptr;
    return takeOver(new polygon(points, layerNum));
}

// --- descriptions

QString path::elementName() {
    return QStringLiteral("path on layer %1, %2 vertexes").arg(getLayerName()).arg(points.size());
}
