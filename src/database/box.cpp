/*
 * Treats an upright rectangle as four edge coordinates, the top being the larger y, with two
 * levels of selection: the whole box through select, or single edges through the bits of
 * pointSelect. Selecting by area turns corners into edge marks, which minimumSelect(),
 * moveSelect() and snapSelectSnap() read later. Changes saturate or round the coordinates, and
 * clean() orders the edges again where a change may have turned them round. Snapping takes two
 * steps: snapSelectGet() offers the corners of boxes that aren't selected, then snapSelectSnap()
 * moves the selected edges.
 */
#include "database/box.h"

#include "database/cell.h"
#include "database/elementCount.h"
#include "database/path.h"
#include "database/polygon.h"
#include "database/snapTargets.h"
#include "database/untreatedShapes.h"
#include "geometry/rectangle.h"
#include "geometry/rounding.h"
#include "layers/layers.h"

namespace {

// The values are the bit numbers in pointSelect, so their order must not change.
enum edge : char { topEdge, rightEdge, bottomEdge, leftEdge };

struct corner {
    QPoint place;
    edge first, second;  // the edges that meet in it
};

// In the order in which corners are tried.
std::array<corner, 4> corners(const QRect& r) {
    return {{{{r.left(), r.top()}, topEdge, leftEdge},
             {{r.left(), r.bottom()}, bottomEdge, leftEdge},
             {{r.right(), r.top()}, topEdge, rightEdge},
             {{r.right(), r.bottom()}, rightEdge, bottomEdge}}};
}

void lower(QPoint* p, int x, int y) { *p = QPoint(std::min(p->x(), x), std::min(p->y(), y)); }
void raise(QPoint* p, int x, int y) { *p = QPoint(std::max(p->x(), x), std::max(p->y(), y)); }

// Added in 64 bits, as two large coordinates would overflow an int. Halves are cut towards zero:
// -3 and 0 give -1.
int middle(int a, int b) { return int((std::int64_t(a) + b) / 2); }

double nearestOf(std::array<QPoint, 4> candidates, QPoint p, QPoint* found) {
    const auto nearer = [p](QPoint a, QPoint b) { return element::distance(p, a) < element::distance(p, b); };
    *found = *std::min_element(candidates.begin(), candidates.end(), nearer);
    return element::distance(p, *found);
}

}  // namespace

box::box(int x, int y, int w, int h, int layer) {
    const changeMarks::copying isNew;
    // A positive h makes bottom() the larger y at first: y = 0 and h = 5 set top 0 and bottom 5,
    // which clean() exchanges. Negative sizes are put in order the same way.
    rect.edit().setCoords(x, y, saturatedSum(x, w), saturatedSum(y, h));
    layerNum = layer;
    box::clean();
}

box::box(QRect r, shortSelect s) : pointSelect(s), rect(r) {
    const changeMarks::copying isNew;
    box::clean();
}

box::box(QRect r, int layer) : rect(r) {
    const changeMarks::copying isNew;
    layerNum = layer;
    box::clean();
}

void box::clean() {
    // The marks aren't exchanged along with the edges here; moveSelect() does that itself.
    rect = rectangle::between(QPoint(rect->left(), rect->top()), QPoint(rect->right(), rect->bottom()));
}

// --- selection

void box::setAllPSelect() {
    for (char i = 0; i < 4; i++) markEdge(i);
}

void box::markEdge(char edge, bool on) {
    shortSelect now = pointSelect;
    now.setBit(edge, on);
    pointSelect = now;
}

int box::selectedEdges() const {
    int n = 0;
    for (char i = 0; i < 4; i++) n += pointSelect->testBit(i);
    return n;
}

bool box::somePointIn(QRect r) const { return rectangle::containsCorner(r, rect); }

bool box::everyPointIn(QRect r) const { return rectangle::contains(r, rect); }

// A wholly selected box is first split into four edge marks, so that a part can be taken away.
// Deselecting around its upper left corner clears top and left, and right and bottom stay marked.
void box::markEdges(QRect r, bool on) {
    if (!selectable() || !somePointIn(r)) return;
    if (select) {
        select = false;
        setAllPSelect();
    }
    for (const corner& c : corners(rect)) {
        if (!pointInRect(c.place, r)) continue;
        markEdge(c.first, on);
        markEdge(c.second, on);
    }
    // Two opposite corners are enough to mark four edges, and that counts as the whole box again.
    if (selectedEdges() == 4) setSelected(true);
}

void box::invertSelect() {
    // On a locked layer inverting can only deselect. A box without marks, or wholly selected,
    // flips as a whole; otherwise each edge flips, so that a marked top becomes right, bottom and
    // left.
    if (layers::at(layerNum).locked) {
        deselectAll();
    } else if (select || !selectedEdges()) {
        setSelected(!select);
    } else {
        for (char i = 0; i < 4; i++) markEdge(i, !pointSelect->testBit(i));
    }
}

void box::countSelect(elementCount* count) {
    count->boxes += select;
    // Points are counted by edges: a single marked corner adds 2.
    if (pointSelect->any() && !select) count->points += selectedEdges();
}

// --- extents

void box::minimum(QPoint* p) { lower(p, rect->left(), rect->bottom()); }

void box::maximum(QPoint* p) { raise(p, rect->right(), rect->top()); }

// Takes the lower left end of each marked edge: the top alone gives (left, top), the right alone
// (right, bottom). Bottom and left share (left, bottom). Without marks p stays as it is.
void box::minimumSelect(QPoint* p) {
    if (select) return minimum(p);
    if (pointSelect->testBit(topEdge)) lower(p, rect->left(), rect->top());
    if (pointSelect->testBit(rightEdge)) lower(p, rect->right(), rect->bottom());
    if (pointSelect->testBit(bottomEdge) || pointSelect->testBit(leftEdge)) lower(p, rect->left(), rect->bottom());
}

void box::maximumSelect(QPoint* p) {
    if (select) return maximum(p);
    if (pointSelect->testBit(topEdge) || pointSelect->testBit(rightEdge)) raise(p, rect->right(), rect->top());
    if (pointSelect->testBit(bottomEdge)) raise(p, rect->right(), rect->bottom());
    if (pointSelect->testBit(leftEdge)) raise(p, rect->left(), rect->top());
}

void box::paintInfo(QPoint* min, QPoint* max, unsigned long long* count) const {
    ++*count;
    lower(min, rect->left(), rect->bottom());
    raise(max, rect->right(), rect->top());
}

// --- points and measures

pointArray box::getPoints() { return {QPoint(rect->left(), rect->top()), QPoint(rect->right(), rect->bottom())}; }

void box::setPoints(pointArray list) {
    // A longer list may be an outline. If newBox() makes a box of it, the two corners of that box
    // replace the list; otherwise the first two points count.
    if (list.size() > 2)
        if (const std::unique_ptr<element> ring(cell::newBox(list, layerNum)); ring->isBox()) list = ring->getPoints();
    // A single point moves just the upper left corner, and an empty list leaves the coordinates
    // alone.
    if (list.size() >= 1) rect.edit().setCoords(list.at(0).x(), list.at(0).y(), rect->right(), rect->bottom());
    if (list.size() >= 2) rect.edit().setCoords(rect->left(), rect->top(), list.at(1).x(), list.at(1).y());
    clean();
}

pointArray box::outline() const {
    const QPoint start(rect->left(), rect->top());
    return {start, QPoint(rect->left(), rect->bottom()), QPoint(rect->right(), rect->bottom()),
            QPoint(rect->right(), rect->top()), start};
}

double box::length() { return 2.0 * (std::abs(rectangle::width(rect)) + std::abs(rectangle::height(rect))); }

// Multiplied as doubles, since the product of two sides can exceed the integers.
double box::areaSelected() { return std::abs(double(rectangle::width(rect)) * double(rectangle::height(rect))); }

double box::areaSelect() { return select ? areaSelected() : 0; }

double box::areaLayer(int layer) { return layerNum == layer ? areaSelected() : 0; }

double box::circumferenceSelected() { return length(); }

double box::circumferenceSelect() { return select ? length() : 0; }

bool box::isRectangle(QPoint* center, int* w, int* h, double* angle) {
    *angle = 0;
    *w = saturate(rectangle::width(rect));
    *h = saturate(rectangle::height(rect));
    *center = QPoint(middle(rect->left(), rect->right()), middle(rect->top(), rect->bottom()));
    return true;
}

// --- editing

void box::move(QPoint d) {
    // Each edge stops at the limit of int instead of wrapping. The same shift keeps the order of
    // the edges, so clean() isn't needed.
    rect.edit().setCoords(saturatedSum(rect->left(), d.x()), saturatedSum(rect->top(), d.y()),
                          saturatedSum(rect->right(), d.x()), saturatedSum(rect->bottom(), d.y()));
}

void box::moveSelect(QPoint d) {
    if (select) return move(d);
    if (!pointSelect->any()) return;
    int left = rect->left(), top = rect->top(), right = rect->right(), bottom = rect->bottom();
    // An edge moves just across its own direction: a marked top ignores d.x(). A marked corner
    // follows both, as its two edges are marked.
    if (pointSelect->testBit(topEdge)) top = saturatedSum(top, d.y());
    if (pointSelect->testBit(rightEdge)) right = saturatedSum(right, d.x());
    if (pointSelect->testBit(bottomEdge)) bottom = saturatedSum(bottom, d.y());
    if (pointSelect->testBit(leftEdge)) left = saturatedSum(left, d.x());
    // With left 0, right 10 and the right edge marked, d.x() = -15 makes right -5. The mark then
    // passes to the left edge and clean() orders the box to -5 and 0, so that the next move still
    // takes the edge being dragged.
    rect.edit().setCoords(left, top, right, bottom);
    // The marks stay with the edges that the user drags past each other.
    if (right < left) exchangeMarks(rightEdge, leftEdge);
    if (bottom > top) exchangeMarks(topEdge, bottomEdge);
    clean();
}

void box::exchangeMarks(char a, char b) {
    const bool wasSet = pointSelect->testBit(a);
    markEdge(a, pointSelect->testBit(b));
    markEdge(b, wasSet);
}

void box::resize(double factor) {
    rect.edit().setCoords(runden(rect->left() * factor), runden(rect->top() * factor), runden(rect->right() * factor),
                          runden(rect->bottom() * factor));
    // A negative factor turns the edges round.
    clean();
}

void box::resize(double factor, int step, bool* offGrid) {
    // Tests the coordinates before they are scaled. The flag is set but not cleared, so one flag
    // can serve many elements; a step of 0 skips the test and with it a division by zero.
    if (step != 0 && (rect->left() % step || rect->top() % step || rect->right() % step || rect->bottom() % step))
        *offGrid = true;
    resize(factor);
}

// Sides that would leave no area between them stay.
static void changeSides(noted<QRect>* rect, const QRect& to) {
    if (to.left() < to.right() && to.bottom() < to.top())
        *rect = to;
    else
        untreatedShapes::add();
}

void box::roundSelect(int grid) {
    if (!select) return;
    const QPoint a = round(QPoint(rect->left(), rect->top()), grid),
                 b = round(QPoint(rect->right(), rect->bottom()), grid);
    // On a coarse grid opposite sides may fall onto the same line; then the box keeps its old
    // coordinates and is counted as untreated.
    changeSides(&rect, rectangle::make(a.x(), b.y(), b.x(), a.y()));
}

elementList* box::sizeadjustSelect(int d) { return sizeadjustSelect(d, d); }

elementList* box::sizeadjustSelect(int dx, int dy) {
    if (!select) return nullptr;
    // These two sides are settled first, as the others are held against them. From 0 to 10 with dx
    // = -6, left becomes 6 and right would be 4, so right is set to 6 too.
    const int left = saturate(std::int64_t(rect->left()) - dx), top = saturatedSum(rect->top(), dy);
    // Shrunk past nothing it becomes a line, which the cell drops.
    rect.edit().setCoords(left, top, std::max(left, saturatedSum(rect->right(), dx)),
                          std::min(top, saturate(std::int64_t(rect->bottom()) - dy)));
    return nullptr;
}

// --- picking

bool box::nearPoint(QPoint p, int d) {
    const std::int64_t away =
        std::abs(std::int64_t(p.x()) - rect->left()) + std::abs(std::int64_t(p.y()) - rect->top());
    // A quick test that may let farther points pass but misses none within a positive d: the way
    // along the axes from the upper left corner to a point of the box is at most width plus
    // height, and 1.42 is just above the root of 2, for a slanting rest.
    return double(away - rectangle::width(rect) - rectangle::height(rect)) < 1.42 * d;
}

double box::nearestDistance(QPoint p) {
    QPoint found;
    return nearestDistance(p, &found);
}

double box::nearestDistance(QPoint p, QPoint* found) const {
    // Larger than the distances that occur, so it means that nothing was found; *found is
    // untouched then.
    double best = 1.1e99;
    if (!layers::at(layerNum).visible) return best;
    for (const corner& c : corners(rect)) {
        const double d = distance(p, c.place);
        // Of corners equally far away the first in the order of corners() wins.
        if (d >= best) continue;
        best = d;
        *found = c.place;
    }
    return best;
}

double box::nearestDistance(element* other) { return polygon(outline(), layerNum).nearestDistance(other); }

double box::nearestLine(QPoint p, QPoint* found, int) {
    double best = 1.1e99;
    if (!layers::at(layerNum).visible) return best;
    for (QPoint foot : {QPoint(p.x(), rect->top()), QPoint(rect->left(), p.y()), QPoint(rect->right(), p.y()),
                        QPoint(p.x(), rect->bottom())}) {
        const double d = distance(p, foot);
        // Drops feet beyond the ends of an edge. For a box from (0, 0) to (10, 5) the point (12,
        // 7) has no foot on an edge, and the result stays 1.1e99.
        if (d >= best || !pointInRect(foot, rect)) continue;
        best = d;
        *found = foot;
    }
    return best;
}

double box::nearestMiddle(QPoint p, QPoint* found, int) {
    if (!layers::at(layerNum).visible) return 1.1e99;
    const int x = middle(rect->left(), rect->right()), y = middle(rect->top(), rect->bottom());
    return nearestOf(
        {QPoint(x, rect->top()), QPoint(rect->left(), y), QPoint(rect->right(), y), QPoint(x, rect->bottom())}, p,
        found);
}

double box::nearestCenter(QPoint p, QPoint* found, int) {
    if (!layers::at(layerNum).visible) return 1.1e99;
    *found = QPoint(middle(rect->left(), rect->right()), middle(rect->top(), rect->bottom()));
    return distance(p, *found);
}

bool box::pointInsideElement(QPoint p) { return pointInRect(p, rect); }

bool box::pointOnLayer(QPoint p, int layer) { return layerNum == layer && pointInRect(p, rect); }

void box::lineDistanceLayer(QPoint a, QPoint b, int* left, int* right, int layer, QPoint min, QPoint max) {
    if (layerNum == layer && rectangle::touches(rect, rectangle::between(min, max)))
        outline().lineDistance(a, b, left, right);
}

void box::findEdge(QPoint a, QPoint b, int layer, char direction, int* best) {
    if (layerNum != layer) return;
    const bool spans =
        direction % 2 ? rect->left() < a.x() && rect->right() > b.x() : rect->top() > b.y() && rect->bottom() < a.y();
    // In the order of direction: 0 right, 1 top, 2 left, 3 bottom. This differs from the numbers
    // of the edge marks.
    const int offered[] = {rect->right(), rect->top(), rect->left(), rect->bottom()};
    if (spans && direction >= 0 && direction < 4) offerEdge(a, b, direction, offered[int(direction)], best);
}

void box::snapSelectGet(snapTargets* targets) {
    // What is going to be snapped must not be a target for itself.
    if (select) return;
    for (QPoint p : {QPoint(rect->right(), rect->top()), QPoint(rect->right(), rect->bottom()),
                     QPoint(rect->left(), rect->bottom()), QPoint(rect->left(), rect->top())})
        targets->add(p, this);
}

void box::snapSelectSnap(snapTargets* targets, int range) {
    const auto treated = [this](edge e) { return select || pointSelect->testBit(e); };
    int left = rect->left(), top = rect->top(), right = rect->right(), bottom = rect->bottom();
    if (treated(topEdge)) targets->snapHeight(&top, left, right, range, this);
    if (treated(rightEdge)) targets->snapColumn(&right, bottom, top, range, this);
    if (treated(bottomEdge)) targets->snapHeight(&bottom, left, right, range, this);
    if (treated(leftEdge)) targets->snapColumn(&left, bottom, top, range, this);
    // The sides were snapped in local copies, so a result without area can still be refused as a
    // whole.
    changeSides(&rect, rectangle::make(left, bottom, right, top));

    // snapSelectGet() offers nothing for a selected box, so the selection is lifted for the call.
    // The corners at their new places then become targets too.
    const bool selected = std::exchange(select, false);
    snapSelectGet(targets);
    select = selected;
}

QString box::elementName() { return QStringLiteral("box on layer ") + getLayerName(); }

// --- conversions

element* box::convertToPolygon() const { return takeOver(new polygon(outline(), layerNum)); }

// The path follows the closed outline as one element, so the list isn't needed.
element* box::convertToPath(elementList*) const { return takeOver(new path(outline(), layerNum)); }
