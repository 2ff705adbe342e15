/*
 * Moves, scales, turns, mirrors, copies, cuts and slots the elements of a cell, mostly the
 * selected ones. The methods wrap their operation, often with a strans built here, and hand it to
 * a walker such as eachSelectedNode, breakSelected or changeWhole, which runs it on one node after
 * the other. Before arrays are mapped or scaled, those whose rounded steps would drift give way to
 * single references, so the walk that follows must start afterwards. Copies and cut pieces are
 * gathered in chains of their own and join the cell only after the walk.
 */
#include "database/cellEditing.h"
#include "database/cellrefArray.h"
#include "database/knownRows.h"
#include "geometry/rectangle.h"
#include "geometry/strans.h"

#include <cmath>
#include <memory>
#include <numbers>
#include <vector>

// --- one operation of each element with a selection

template <class Operation, class... Arguments>
static void edit(cell* c, Operation operation, Arguments... arguments) {
    eachSelectedNode(c, [=](elementList* n) { (n->thisElement->*operation)(arguments...); });
}

template <class Operation, class... Arguments>
static void editSelected(cell* c, Operation operation, Arguments... arguments) {
    changeSelected(c, [=](elementList* n) { (n->thisElement->*operation)(arguments...); });
}

// qOverload picks the version that takes a QPoint; the template couldn't deduce its operation from
// an overloaded name.
void cell::moveSelect(QPoint d) { edit(this, qOverload<QPoint>(&element::moveSelect), d); }
void cell::move(QPoint d) {
    eachInRuns(firstElement, [d](element* e) { e->move(d); });
}
void cell::setWidthSelect(int width) { editSelected(this, &element::setWidth, width); }
void cell::setCapSelect(int cap) { editSelected(this, &element::setCap, cap); }

// Arrays whose instances would drift from their places give way to single references.
static void dissolveDrifting(cell* c, const strans& t, bool onlySelected) {
    const toTheEnd all;
    elementChain singles;
    using nodes = std::vector<elementList*>;
    // Only collects. The nodes are emptied in the loop below, when the search is through. An array
    // with too many instances to flatten is left out and gets mapped with its rounded steps.
    const auto find = [&](nodes& drifting, elementList* n) {
        cellrefArray* array = n->thisElement->getCellrefArray();
        if (array && (array->select || !onlySelected) && array->drifts(t) && !array->tooManyToFlatten())
            drifting.push_back(n);
    };
    const knownRows known(c);
    for (const nodes& run : gatherInRuns<nodes>(onlySelected ? known.placingSelected() : known.placingCells(), find))
        for (elementList* n : run) {
            cellrefArray* array = n->thisElement->getCellrefArray();
            // The array counts as selected while it is flattened, whatever it was before. The
            // former state goes to the single references, so an unselected array doesn't leave
            // selected ones behind.
            const bool selected = std::exchange(array->select, true);
            elementList* chain = array->flatSelect();
            for (elementList* single = chain; single; single = single->nextElement) {
                single->thisElement->select = selected;
                single->thisElement->properties = array->properties;
            }
            singles.addFirst(chain);
            // Comes last, because the loop above still reads the properties of the array.
            emptyNode(n);
        }
    if (!singles.first) return;
    singles.appendTo(c);
    c->clean();
}

// Scaling concerns the whole cell, so unselected arrays are looked at as well.
static void dissolveDrifting(cell* c, double factor) {
    strans t;
    t.scale(factor);
    dissolveDrifting(c, t, false);
}

void cell::resize(double factor) {
    dissolveDrifting(this, factor);
    for (element* e : elements()) e->resize(factor);
}

void cell::resize(double factor, int grid, bool* offGrid) {
    // A remainder of either sign counts: with a grid of 5, both 12 and -12 are off. The grid must
    // not be 0 here, which the condition below ensures.
    const auto isOff = [grid](QPoint p) { return p.x() % grid != 0 || p.y() % grid != 0; };
    for (element* e : elements())
        if (auto* placed = dynamic_cast<reference*>(e); placed && grid != 0) {
            // Looks at the places before they are scaled. A step matters only where a second
            // column or row uses it. The flag is only ever raised, so a finding the caller already
            // had stays.
            const lattice l = placed->places();
            *offGrid |= isOff(l.pos) || (l.nx > 1 && isOff(l.columnStep)) || (l.ny > 1 && isOff(l.rowStep));
        }
    dissolveDrifting(this, factor);
    for (element* e : elements()) e->resize(factor, grid, offGrid);
}

// Moves just the references and arrays that place c, by the operation each of them has for it.
void cell::moveOrigin(cell* c, QPoint d) {
    if (!c || placesNothing()) return;
    eachInRuns(knownRows(this).placingCells(), [=](element* e) {
        if (e->depend() == c) e->moveOrigin(d);
    });
}

// --- transformations

// A box can't turn. It travels as a polygon, and becomes a box again when it arrives upright.
static void mapBox(elementList* node, const strans& t) {
    element* moved = node->thisElement->convertToPolygon();
    // Without a polygon the box stays in its node as it was.
    if (!moved) return;
    moved->map(t);
    if (element* upright = moved->convertToBox()) {
        delete moved;
        moved = upright;
    }
    // The element is a new one by now, so the selection has to be set again before it takes the
    // place of the box.
    moved->select = true;
    replaceElement(node, moved);
}

// On all processors. Selected boxes go as a whole, the others by their own operation, which may move single points.
template <class Operation>
static void mapSelection(cell* c, const strans& t, Operation operation) {
    // Has to come first: the single references inherit the selection of their array and are then
    // mapped below like other elements.
    dissolveDrifting(c, t, true);
    eachSelectedNode(c, [&](elementList* node) {
        element* const e = node->thisElement;
        if (e->isBox() && e->select)
            mapBox(node, t);
        else
            std::invoke(operation, e, t);
    });
}

// Takes only elements selected as a whole. The methods below leave this test to the elements, so
// that single points can follow.
void cell::mapSelect(strans t) {
    mapSelection(this, t, [](element* e, const strans& by) {
        if (e->select) e->mapSelect(by);
    });
}

void cell::rotateSelect(double angle, QPoint center) {
    // Whole turns such as 0, 360 or -720 change nothing and would only cost rounding.
    if (std::fmod(angle, 360) == 0) return;
    strans t;
    // The last call acts first on a point: the center goes to the origin, the turn follows, and
    // then everything goes back.
    t.translate(center.x(), center.y());
    t.rotate(angle);
    t.translate(-center.x(), -center.y());
    mapSelection(this, t, &element::mapSelectWithCheck);
}

void cell::mirrorSelect(QPoint a, QPoint b) {
    strans t;
    t.translate(a.x(), a.y());
    if (a == b) {
        // Two equal points give no line, so this reflects in the point: with a at (10, 10), (12,
        // 10) goes to (8, 10).
        t.scale(-1.0);
    } else {
        // Subtracted as doubles, because the difference of two far coordinates may not fit into an
        // int.
        const double dx = double(a.x()) - b.x();
        const double dy = double(a.y()) - b.y();
        // Upright and level lines get their exact angle, and the upright one avoids a division by
        // zero. From (0, 0) to (10, 10) both differences are -10, their quotient is 1 and the
        // angle 45. The direction of the line doesn't matter.
        const double angle = dx == 0 ? 90 : dy == 0 ? 0 : std::atan(dy / dx) * 180 / std::numbers::pi;
        t.rotate(angle);
        t.toggleMirror_x();
        t.rotate(-angle);
    }
    t.translate(-a.x(), -a.y());
    mapSelection(this, t, &element::mapSelect);
}

// What carries `from` to `to` along one axis; 1 where that is impossible.
static double factor(int origin, int from, int to) {
    // With origin 0, from 10 and to 25 this is 2.5. If from lies on the origin, the quotient isn't
    // finite; if to lies there, it is 0 and would flatten the elements. Both give 1.
    const double f = (double(to) - origin) / (double(from) - origin);
    return std::isfinite(f) && f != 0 ? f : 1;
}

void cell::scaleSelect(QPoint origin, QPoint from, QPoint to) {
    const double sx = factor(origin.x(), from.x(), to.x());
    const double sy = factor(origin.y(), from.y(), to.y());
    strans t;
    t.translate(origin.x(), origin.y());
    if ((sx < 0) == (sy < 0)) {
        t.scale(sx, sy);
    } else {  // a mirrored scale: the mean of both factors would say nothing about the size
        // The mirror takes over one sign, so both factors handed to scale agree in theirs: -2 and
        // 3 become a mirror with -2 and -3.
        t.toggleMirror_x();
        t.scale(sx, -sy);
    }
    t.translate(-origin.x(), -origin.y());
    mapSelection(this, t, &element::mapSelect);
}

// --- changes that bring new elements

void cell::copySelect(QPoint d) {
    // The selection passes from the original to its copy, so the next command acts on the copies.
    const auto add = [d](elementChain& copies, element* e) {
        if (!e->select) return;
        element* copy = e->copy();
        copy->select = true;
        e->select = false;
        copy->move(d);
        copies.addFirst(copy);
    };
    chainInRuns(knownRows(this).awake(), add).appendTo(this);
}

void cell::sizeadjustSelect(int d) {
    if (d != 0) breakSelected(this, [=](elementList* n) { return n->thisElement->sizeadjustSelect(d); });
}

void cell::sizeadjustSelect(int dx, int dy) {
    breakSelected(this, [=](elementList* n) {
        if (n->thisElement->isPath() && replaceElement(n, n->thisElement->convertToPolygon()))
            n->thisElement->select = true;
        // Reads the node again, since a path may just have given way to its polygon.
        return n->thisElement->sizeadjustSelect(dx, dy);
    });
}

void cell::minkowskiSumSelect(pointArray shape) {
    const auto sum = [&shape](element* e) {
        if (!e || !e->isPolygon()) return;
        pointArray points = e->getPoints();
        points.minkowskiSum(shape);
        e->setPoints(points);
    };
    breakSelected(this, [sum](elementList* n) {
        // The conversion may put another element into the node and return more of them. The owner
        // frees these if a sum throws, and hands them over at the end.
        elementChain::owned letters(::toPolygon(n));
        sum(n->thisElement);
        for (elementList* letter = letters.get(); letter; letter = letter->nextElement) sum(letter->thisElement);
        return letters.release();
    });
}

// A selected box is cut as a polygon; what remains in its place may be a box again.
static elementList* cutBox(elementList* node, QPoint a, QPoint b) {
    // Owned here until the cut succeeds. If there are no pieces, the polygon is dropped and the
    // node keeps its untouched box.
    std::unique_ptr<element> rest(node->thisElement->convertToPolygon());
    if (!rest) return nullptr;
    rest->select = true;
    elementList* const pieces = rest->cutSelect(a, b);
    if (!pieces) return nullptr;
    if (element* upright = rest->convertToBox()) {
        upright->select = true;
        rest.reset(upright);
    }
    replaceElement(node, rest.release());
    return pieces;
}

void cell::cutSelect(QPoint a, QPoint b) {
    const QRect line = rectangle::between(a, b);
    const auto change = [=](elementList* n) -> elementList* {
        // A cheap test on the surrounding rectangles, which spares elements far from the line the
        // real cut.
        if (!rectangle::touches(line, rectangle::between(n->thisElement->minimum(), n->thisElement->maximum())))
            return nullptr;
        const bool boxed = n->thisElement->isBox() && n->thisElement->select;
        return boxed ? cutBox(n, a, b) : n->thisElement->cutSelect(a, b);
    };
    changeWhole(this, change).appendTo(this);
    clean();
}

void cell::slotSelect(int slotWidth, int minLength, int maxLength, int edgeDistance, int distance) {
    // Room for one slot and the distance to both edges: a width of 10 with edges of 5 needs 20.
    // Computed in 64 bits, since twice the distance may exceed an int.
    const std::int64_t need = slotWidth + 2 * std::int64_t(edgeDistance);
    changeWhole(this, [=](elementList* n) -> elementList* {
        element* e = n->thisElement;
        if (!e->select) return nullptr;
        const bool widePath = e->isPath() && e->getWidth() >= need;
        // A wide path is first tried as a path. If that gives nothing, it goes on as a polygon
        // below.
        if (widePath && replaceElement(n, e->slotPathSelect(slotWidth, minLength, maxLength, edgeDistance, distance)))
            return nullptr;
        const bool wideBox = e->isBox() && std::int64_t(e->maximum().x()) - e->minimum().x() >= need;
        if ((widePath || wideBox) && replaceElement(n, e->convertToPolygon())) n->thisElement->select = true;
        // Must not use e, which the replacement above may have made invalid.
        n->thisElement->slotSelect(slotWidth, minLength, maxLength, edgeDistance, distance);
        return nullptr;
    });
}
