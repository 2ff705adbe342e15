/*
 * Carries out what single references and arrays share: selecting, moving, extents, shape counts,
 * areas and the recognition of rule check markers. Extents are taken in the coordinates of the
 * cell, turned by trans and then spread over the instances by places, in that order, because trans
 * knows nothing of the positions. Extents need a cell to be set, while areas are 0 without one.
 */
#include "database/reference.h"

#include "database/cell.h"
#include "database/errorMark.h"
#include "database/visibility.h"
#include "geometry/pointSum.h"

#include <algorithm>

// A check leaves nothing but shapes of the error layer.
static bool mayHoldMarkers(const cell& c) {
    const element* first = nullptr;
    for (element* e : c.elements()) {
        if (!first) first = e;
        // A placed cell or a second layer rules it out. An empty cell passes.
        if (e->depend() || e->layerNum != first->layerNum) return false;
    }
    return true;
}

static const propertyItem errorMark(40, QStringLiteral("markers of a rule check"));

void setErrorMark(reference* r) { r->properties.append(errorMark); }

// Some files have the number as a text.
bool isErrorMark(const propertyItem& p) {
    return p.getNum() == errorMark.getNum() && p.getValueString() == errorMark.getValueString();
}

bool hasErrorMark(const reference& r) { return std::ranges::any_of(r.properties, isErrorMark); }

bool reference::marksErrorsOf(const cell* c) const {
    if (hasErrorMark(*this)) return true;
    // Without the mark, name and contents decide: in a cell "top" it must be a single reference at
    // the origin to a cell whose name starts with "top:". The walk through the elements comes
    // last, as it takes longest.
    return isCellref() && pos->isNull() && refCell && refCell->cellName.startsWith(c->cellName + ':') &&
           mayHoldMarkers(*refCell);
}

void reference::selectVisible() {
    if (isSeen(refCell)) select = true;
}

void reference::cSelect(QRect r) {
    // Only the position counts. An array whose first instance lies outside isn't selected, even if
    // others lie inside.
    if (pointInRect(pos, r)) select = true;
}

void reference::cDeselect(QRect r) {
    if (pointInRect(pos, r)) select = false;
}

void reference::move(QPoint d) { pos = sum(pos, d); }

void reference::moveSelect(QPoint d) {
    if (select) move(d);
}

// After a quarter turn, a d along x moves the reference along y.
void reference::moveOrigin(QPoint d) { move(trans->mapIn(d)); }

void reference::mapSelect(strans t) {
    if (select) map(t);
}

void reference::saveSelect(QDataStream* stream) {
    if (select) save(stream);
}

// --- extents

// The extent of turned contents: that of the four corners of their extent. At quarter turns two corners say it all.
static extent turned(const extent& contents, const strans& t) {
    extent result;
    // Nothing stays nothing; turning the start values of an empty extent would make up corners.
    if (contents.isEmpty()) return result;
    result.add(t.mapIn(contents.lower));
    result.add(t.mapIn(contents.upper));
    // At other angles two corners aren't enough: a square from (0,0) to (10,10) turned by 45
    // degrees would have no width, as both land on the y axis. The other two corners reach about 7
    // to each side.
    if (t.angle == 0 || t.angle == 90 || t.angle == 180 || t.angle == 270) return result;
    result.add(t.mapIn({contents.lower.x(), contents.upper.y()}));
    result.add(t.mapIn({contents.upper.x(), contents.lower.y()}));
    return result;
}

extent reference::instanceExtent() const { return turned(refCell->paintedExtent(), trans); }

static extent exactExtent(const reference& r) {
    extent contents;
    r.refCell->minimum(&contents.lower);
    r.refCell->maximum(&contents.upper);
    return r.places().around(turned(contents, r.trans));
}

static extent layerExtent(const reference& r, int layer) {
    extent contents;
    r.refCell->minimumLayer(layer, &contents.lower);
    r.refCell->maximumLayer(layer, &contents.upper);
    return r.places().around(turned(contents, r.trans));
}

// Each of these four calls works out both corners of the extent and uses one.
void reference::minimum(QPoint* p) { extent::lowerTo(p, exactExtent(*this).lower); }
void reference::maximum(QPoint* p) { extent::raiseTo(p, exactExtent(*this).upper); }
void reference::minimumLayer(int layer, QPoint* p) { extent::lowerTo(p, layerExtent(*this, layer).lower); }
void reference::maximumLayer(int layer, QPoint* p) { extent::raiseTo(p, layerExtent(*this, layer).upper); }

void reference::minimumSelect(QPoint* p) {
    if (select) minimum(p);
}

void reference::maximumSelect(QPoint* p) {
    if (select) maximum(p);
}

// Sums of shapes in deep hierarchies stay at the end of 64 bits.
static unsigned long long addTimes(unsigned long long sum, unsigned long long shapes, unsigned long long times) {
    unsigned long long product = 0;
    // Once at the limit the sum stays there, since adding further shapes overflows again.
    if (__builtin_mul_overflow(shapes, times, &product) || __builtin_add_overflow(sum, product, &sum))
        return std::numeric_limits<unsigned long long>::max();
    return sum;
}

void reference::paintInfo(QPoint* lower, QPoint* upper, unsigned long long* count) const {
    extent contents;
    unsigned long long shapes = 0;
    refCell->paintInfoGet(&contents.lower, &contents.upper, &shapes);
    // A cell that paints nothing doesn't stretch the extent to its position.
    if (shapes == 0) return;
    const extent whole = places().around(turned(contents, trans));
    extent::lowerTo(lower, whole.lower);
    extent::raiseTo(upper, whole.upper);
    *count = addTimes(*count, shapes, (unsigned long long)(places().count()));
}

// --- areas, overlaps counted twice

double reference::areaSelect() { return select ? areaSelected() : 0; }

static double scaledArea(const reference& r, double area) {
    // Areas grow with the square of the scale: 100 at magnification 2 in an array of 3 by 4 gives
    // 100 * 4 * 12 = 4800.
    return area * r.trans->magnification * r.trans->magnification * double(r.places().count());
}

double reference::areaSelected() { return refCell ? scaledArea(*this, refCell->areaSelected()) : 0; }
double reference::areaLayer(int layer) { return refCell ? scaledArea(*this, refCell->areaLayer(layer)) : 0; }
