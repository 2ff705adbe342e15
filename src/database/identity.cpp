/*
 * Compares shapes and texts, and hashes them, in two strengths: hash(), operator== and identical()
 * include the position, while hashStructure(), operator% and identicalStructure() disregard it.
 * What compares as equal must not differ in its hash, so the terms for paths and polygons are
 * chosen to come out the same when a path runs backward or a closed outline starts at another
 * point. Each hash() adds the position to the result of hashStructure(), so a new term belongs in
 * the latter only if a move leaves it alone.
 */
#include "database/box.h"
#include "database/path.h"
#include "database/polygon.h"
#include "database/txt.h"
#include "geometry/rectangle.h"
#include "setup/setup.h"

// Hashes wrap at 32 bits, so all of their sums are unsigned.
namespace {

struct shapeExtent {
    // Without points these values stay, so that an empty shape has a hash as well.
    unsigned x = 0x7fffffff, y = 0x7fffffff, width = 1, height = 1;

    explicit shapeExtent(const pointArray& points) {
        if (points.isEmpty()) return;
        const QRect box = points.dimension();
        x = box.left();
        y = box.bottom();
        width = unsigned(box.right()) - x;
        height = unsigned(box.top()) - y;
    }
};

template <typename function>
unsigned sumOfSegments(const pointArray& points, function term) {
    // Fewer than two points give 0. The differences are taken as unsigned because an overflow of
    // signed numbers would be undefined. Addition makes the order of the segments irrelevant.
    unsigned sum = 0;
    for (qsizetype i = 1; i < points.size(); i++)
        sum += term(int(unsigned(points.at(i - 1).x()) - unsigned(points.at(i).x())),
                    int(unsigned(points.at(i - 1).y()) - unsigned(points.at(i).y())));
    return sum;
}

// Converting a double that doesn't fit into unsigned is undefined, so large values end at the
// maximum, and negative ones and NaN at 0.
unsigned limited(double v) { return v >= 4294967295.0 ? 4294967295u : v > 0 ? unsigned(v) : 0; }

template <typename shape>
bool sameKindOfPoints(const shape& a, const shape& b) {
    return a.layerNum == b.layerNum && a.datatype == b.datatype && a.points.size() == b.points.size();
}

// Whether the points of b, moved, follow those of a in the same or in the opposite order.
bool follows(const pointArray& a, const pointArray& b, QPoint move, bool backward) {
    // Only the size of a is looked at, so callers have to compare the sizes first, as
    // sameKindOfPoints() does.
    const qsizetype n = a.size();
    for (qsizetype i = 0; i < n; i++)
        if (a.at(i) != b.at(backward ? n - 1 - i : i) + move) return false;
    return true;
}

}  // namespace

// --- boxes

unsigned int box::hashStructure() {
    // A box from 10 to 30 gives w = 21, and still does after a move by 5.
    const unsigned w = unsigned(rect->right()) - unsigned(rect->left()) + 1;
    const unsigned h = unsigned(rect->bottom()) - unsigned(rect->top()) + 1;
    return unsigned(layerNum) + 13 * unsigned(datatype) + 124 * w + 76823 * h;
}

unsigned int box::hash() { return hashStructure() + 3 * unsigned(rect->left()) + 9 * unsigned(rect->bottom()); }

bool operator==(const box& a, const box& b) {
    return a.layerNum == b.layerNum && a.datatype == b.datatype && a.rect == b.rect;
}

bool operator%(const box& a, const box& b) {
    return a.layerNum == b.layerNum && a.datatype == b.datatype &&
           rectangle::width(a.rect) == rectangle::width(b.rect) &&
           rectangle::height(a.rect) == rectangle::height(b.rect);
}

bool box::identical(element* other) { return other->isBox() && *other->getBox() == *this; }

bool box::identicalStructure(element* other) { return other->isBox() && *other->getBox() % *this; }

// --- paths

unsigned int path::hashStructure() {
    const shapeExtent e(points);
    // The squares lose the sign, so a path and its reverse agree: the step (3, -2) and its
    // opposite (-3, 2) both add 9 + 28 = 37.
    return unsigned(layerNum) + 14 * unsigned(datatype) + 603 * unsigned(width) + 98691 * unsigned(points.size()) +
           21 * e.width + 238 * e.height +
           sumOfSegments(points, [](unsigned dx, unsigned dy) { return dx * dx + 7 * dy * dy; });
}

unsigned int path::hash() {
    const shapeExtent e(points);
    return hashStructure() + e.x + 3 * e.y;
}

bool operator==(const path& a, const path& b) {
    return sameKindOfPoints(a, b) && a.width == b.width &&
           (follows(a.points, b.points, {}, false) || follows(a.points, b.points, {}, true));
}

bool operator%(const path& a, const path& b) {
    if (!sameKindOfPoints(a, b) || a.width != b.width) return false;
    // The first point of a must fall on the first one of b, or on its last one if b runs backward,
    // and that fixes the move. For a = (0,0), (10,0) and b = (15,5), (5,5) the backward move is
    // (-5,-5), and both points match. Empty paths are settled before first() and last() are
    // called.
    return a.points.isEmpty() || follows(a.points, b.points, a.points.first() - b.points.first(), false) ||
           follows(a.points, b.points, a.points.first() - b.points.last(), true);
}

bool path::identical(element* other) { return other->isPath() && *other->getPath() == *this; }

bool path::identicalStructure(element* other) { return other->isPath() && *other->getPath() % *this; }

// --- polygons

unsigned int polygon::hashStructure() {
    const shapeExtent e(points);
    return 11 * unsigned(layerNum) + 12 * unsigned(datatype) + 8691 + 38891 * unsigned(points.size()) + 34 * e.width +
           945 * e.height + sumOfSegments(points, [](int dx, int dy) {
               // The division must stay signed: it rounds towards zero, so both directions of a
               // segment agree. 70 gives 2 * 70 = 140, and -70 gives -2 * -70 = 140.
               return unsigned(dx / 34) * unsigned(dx) + unsigned(dy / 21) * unsigned(dy);
           });
}

unsigned int polygon::hash() {
    const shapeExtent e(points);
    return hashStructure() + 7 * e.x + 2 * e.y;
}

bool operator==(const polygon& a, const polygon& b) {
    return sameKindOfPoints(a, b) && pointArray(a.points).identical(b.points);
}

bool operator%(const polygon& a, const polygon& b) {
    const qsizetype n = a.points.size();
    if (!sameKindOfPoints(a, b) || n == 0) return false;
    // Tries each point of b as the partner of the first one of a. The last point repeats the
    // first, so n - 1 matches are enough: with n = 5 and start = 3, j runs through 3, 4, 1, 2.
    for (qsizetype start = 0; start < n; start++) {
        const QPoint move = a.points.first() - b.points.at(start);
        qsizetype i = 0, j = start;
        while (i < n - 1 && a.points.at(i) == b.points.at(j) + move) {
            i++;
            j = j + 1 < n ? j + 1 : 1;  // the first point is the last one again
        }
        if (i == n - 1) return true;
    }
    return false;
}

bool polygon::identical(element* other) { return other->isPolygon() && *other->getPolygon() == *this; }

bool polygon::identicalStructure(element* other) { return other->isPolygon() && *other->getPolygon() % *this; }

// --- texts

// Some files say nothing about it.
static int sizeOf(const txt& t) { return t.width ? t.width : setup::defaultTextWidth; }

unsigned int txt::hashStructure() {
    unsigned h = unsigned(qHash(name)) + 65;
    h = limited(653 * trans->angle + h);
    h = limited(67 * trans->magnification + h);
    // operator% compares sizeOf() too, so a text without a width and one that states the default
    // width count as the same in both places.
    return h + 3 * unsigned(sizeOf(*this)) + (trans->mirror_x ? 87 : 0);
}

unsigned int txt::hash() { return hashStructure() + 7 * unsigned(pos->x()) + 21 * unsigned(pos->y()); }

bool operator==(const txt& a, const txt& b) { return a.pos == b.pos && a % b; }

bool operator%(const txt& a, const txt& b) {
    return a.layerNum == b.layerNum && a.datatype == b.datatype && a.name == b.name && a.trans == b.trans &&
           sizeOf(a) == sizeOf(b);
}

bool txt::identical(element* other) { return other->isText() && *other->getText() == *this; }

bool txt::identicalStructure(element* other) { return other->isText() && *other->getText() % *this; }
