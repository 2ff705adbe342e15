/*
 * Edits, measures and converts the closed ring of a polygon. The ring is either changed in place
 * through points.change or replaced as a whole, while the marks in pointSelect run beside it by
 * index, so code that reorders or drops points has to carry the marks along. Work on holes splits
 * the ring into its parts with seperate and joins them again with link or joinAtCorners. Where an
 * operation yields several shapes, one stays in this polygon and the others go back to the caller
 * as a chain of new elements.
 */
#include "database/polygon.h"

#include "boolmw/booleanHandler.h"
#include "database/box.h"
#include "database/elementCount.h"
#include "database/elementList.h"
#include "database/path.h"
#include "geometry/extent.h"
#include "geometry/joinAtCorners.h"
#include "geometry/rectangle.h"
#include "geometry/signedArea.h"

#include <algorithm>
#include <set>
#include <utility>

polygon::polygon(pointArray list, int layer) {
    // This guard lives until the constructor ends, so it spans the assignments and the cleaning
    // alike.
    const changeMarks::copying isNew;
    points = list;
    layerNum = layer;
    polygon::clean();
}

// Nothing is cleaned here: doubled points or a clockwise run stay until someone calls clean.
polygon::polygon(storedPoints list, short layer, short type) {
    points = std::move(list);
    layerNum = layer;
    datatype = type;
}

void polygon::clean() {
    // With marks set, even a rectangle is cleaned; without marks it is left alone.
    if (pointSelect.any()) {
        // Cleaning turns rings round and drops points; a mark stays where its point was.
        std::set<std::pair<int, int>> marked;
        // Coordinates serve as the key because indices don't survive cleaning. Points that share a
        // place, such as the first and the closing one, are therefore marked together afterwards,
        // and the mark of a dropped place vanishes.
        for (int i = 0; i < points.size(); i++)
            if (pointSelect.testBit(i)) marked.emplace(points.at(i).x(), points.at(i).y());
        points.change(&pointArray::clean);
        // The old bits belong to the old indices and have to go before the new ones are set.
        clearAllPSelect();
        for (int i = 0; i < points.size(); i++)
            if (marked.contains({points.at(i).x(), points.at(i).y()})) pointSelect.setBit(i);
    } else if (!points.isRectangle()) {
        points.change(&pointArray::clean);
    }
}

// --- selection

bool polygon::partialSelected() { return !select && pointSelect.any(); }

// The closing point is visited too, so an untreated first corner is listed twice.
QList<QPoint> polygon::notSelectedPoints() {
    QList<QPoint> left;
    for (int i = 0; i < points.size(); i++)
        if (!treated(i)) left.append(points.at(i));
    return left;
}

// Moves each mark one corner onward. In a ring of five points, 4 repeating 0, a mark at 3 moves to
// 4 and is then copied to 0.
void polygon::nextPoint() {
    const int n = points.size();
    if (n < 2 || !pointSelect.any()) return;
    const pointSelection old = pointSelect;
    clearAllPSelect();
    for (int i = 1; i < n; i++) pointSelect.setBit(i, old.testBit(i - 1));
    // In that ring a mark at 4 goes on to 1, because 0 would be the same corner again.
    if (old.testBit(n - 1)) pointSelect.setBit(1);  // the closing point is the first one
    pointSelect.setBit(0, pointSelect.testBit(n - 1));
}

// --- extents and measures

void polygon::minimum(QPoint* p) {
    // An empty ring leaves the caller's value as it is, so one QPoint can gather the minimum of
    // many elements.
    if (!points.isEmpty()) extent::lowerTo(p, rectangle::lower(points.dimension()));
}

void polygon::maximum(QPoint* p) {
    if (!points.isEmpty()) extent::raiseTo(p, rectangle::upper(points.dimension()));
}

void polygon::paintInfo(QPoint* min, QPoint* max, unsigned long long* count) const {
    // Empty polygons count as well; they only add nothing to the extent.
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
    // Mirroring reverses the direction of the ring, so the points are put in opposite order. The
    // marks follow below: of five points, the mark at 1 moves to 3.
    const bool mirrors = t.getMirror_x();
    points.change([&](pointArray& list) {
        list.map(t);
        if (mirrors) list.flip();  // it still runs counter-clockwise
    });
    if (!mirrors || !pointSelect.any()) return;
    const pointSelection old = pointSelect;
    for (int i = 0, last = int(points.size()) - 1; i <= last; i++) pointSelect.setBit(i, old.testBit(last - i));
}

void polygon::mapSelect(strans t) {
    if (select) return map(t);
    if (!pointSelect.any()) return;
    // Only marked points move. They may land on neighbours or turn the ring over, hence the
    // cleaning afterwards, which finds the marks again at the new places.
    points.change([&](pointArray& list) {
        for (int i = 0; i < list.size(); i++)
            if (pointSelect.testBit(i)) list[i] = t.matrix.map(list.at(i));
    });
    clean();
}

// Rounding may move the end of a cut line off its edge, so holes are joined anew. Quarter turns round nothing. Where
// several outlines hang together by lines, the points stay as they follow each other.
void polygon::mapSelectWithCheck(strans t) {
    const affine& m = t.matrix;
    // Turns by 0 and 180 degrees leave m12 and m21 zero, those by 90 and 270 degrees m11 and m22.
    const bool quarterTurn = (m.m12 == 0 && m.m21 == 0) || (m.m11 == 0 && m.m22 == 0);
    if (!select || quarterTurn) return mapSelect(t);
    QList<pointArray> rings = pointArray(points).seperate();
    const auto outline = std::ranges::find_if(rings, [](const pointArray& ring) { return ring.angle() > 350; });
    // Without holes, or without a ring that passes as the outline, there is nothing to link.
    if (rings.size() < 2 || outline == rings.end()) return mapSelect(t);
    pointArray mapped = points;
    mapped.map(t);
    for (pointArray& ring : rings) ring.map(t);
    pointArray linked = rings.takeAt(outline - rings.begin());
    linked.link(rings);
    // Compares the newly linked ring with the plainly mapped one. Rounding shifts edges by about a
    // unit, so the area may differ by up to the length: 4000 for a square of side 1000. More means
    // that linking has changed the shape, and the plain mapping is used.
    if (std::abs(signedArea(linked) - signedArea(mapped)) > mapped.length()) return mapSelect(t);
    points = linked;
    clean();
}

void polygon::resize(double factor) { points = pointArray(points) * factor; }

void polygon::resize(double factor, int step, bool* offGrid) {
    // The flag is raised but not cleared, so one flag can serve many elements. A step of 0 turns
    // the test off, and the polygon is scaled in either case.
    if (step != 0 && isOffStep(step)) *offGrid = true;
    resize(factor);
}

// --- editing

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
    // No pieces means the ring stays. A single piece also gives null in the end, but by then the
    // ring has been replaced.
    if (pieces.isEmpty()) return nullptr;
    points = pieces.takeFirst();
    return spread(pieces);
}

elementList* polygon::sizeadjustSelect(int d) {
    if (d == 0 || !select) return nullptr;
    QList<pointArray> pieces;
    // sizeAdjust changes the ring itself and returns only the further pieces.
    points.change([&](pointArray& list) { pieces = list.sizeAdjust(d); });
    return spread(pieces);
}

elementList* polygon::sizeadjustSelect(int dx, int dy) {
    if (!select) return nullptr;
    QList<pointArray> pieces;
    points.change([&](pointArray& list) { pieces = list.sizeAdjust(dx, dy); });
    return spread(pieces);
}

// On success this polygon covers both, and the other still exists for the caller to remove. Both
// may have been cleaned even when the result is false.
bool polygon::mergeSelect(polygon* other) {
    if (!select || !other->select || layerNum != other->layerNum || !(*this && *other)) return false;
    clean();
    other->clean();
    return mergeBoolean(other);
}

// Empty when the engine breaks off.
static QList<pointArray> unionOf(pointArray a, pointArray b = {}) {
    booleanHandler engine;
    // The engine gets pointers to the parameters, which are copies and outlive it.
    engine.setA(&a);
    if (!b.isEmpty()) engine.setB(&b);
    const QList<pointArray> rings = engine.getAPlusB();
    return engine.failed() ? QList<pointArray>() : rings;
}

bool polygon::mergeBoolean(polygon* other) {
    const pointArray own = points, others = other->points;
    QList<pointArray> rings = unionOf(own, others);
    if (rings.isEmpty()) return false;
    // Counted before joining, for the test below. Two squares that meet at a corner give 2 parts,
    // and 1 + 1 alone, so they stay apart. A shape of 2 parts that overlaps a square in one of
    // them still gives 2, less than 2 + 1, and is merged.
    const qsizetype parts = rings.size();
    joinAtCorners(rings);
    if (rings.size() > 1) return false;
    // A shape may touch itself at a corner. Two that only touch each other there stay two.
    if (parts > 1 && parts >= unionOf(own).size() + unionOf(others).size()) return false;
    // The first write to this polygon; each return of false comes earlier and leaves it unchanged.
    points = rings.first();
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

// --- conversions

element* polygon::convertToPath(elementList* more) const {
    const QList<pointArray> rings = pointArray(points).seperate();
    if (rings.isEmpty()) return nullptr;
    const auto line = [this](const pointArray& ring) {
        path* part = takeOver(new path(ring, layerNum));
        part->select = select;
        return part;
    };
    // Without a list the further rings are dropped and only the first becomes a path.
    for (qsizetype i = 1; more && i < rings.size(); i++) more->insert(line(rings.at(i)));
    return line(rings.first());
}

element* polygon::convertToBox() {
    if (points.size() != 5 || points.first() != points.last()) return nullptr;
    const QRect extent = points.dimension();
    // Each point has to be a corner of the extent. A diamond through (5,0), (10,5), (5,10) and
    // (0,5) fails at once, as 5 is neither 0 nor 10.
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
    // The closing point isn't a vertex of its own: five stored points are reported as 4.
    return QStringLiteral("polygon%1, %2 vertexes").arg(place).arg(points.size() - 1);
}
