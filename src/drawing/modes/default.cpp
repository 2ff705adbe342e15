/*
 * Handles selecting by click or window, and the steps that move, scale, copy or combine the
 * selection. A press stores its start and a code in d.pressState; the release compares its
 * position with that start and selects what is hovered or what lies within the window. In the
 * steps by handle and by vector the presses do the work instead, with the frame of the selection
 * in entered points 0 and 1, the source in 2 and the target in 3. d.hoverNode carries the element
 * under the pointer from the hovering to the press, the release and the marks.
 */
#include "boolmw/booleanHandler.h"
#include "database/cell.h"
#include "database/element.h"
#include "database/elementList.h"
#include "database/knownRows.h"
#include "database/polygon.h"
#include "design/cellSearch.h"
#include "design/command.h"
#include "design/recording.h"
#include "drawing/drawingField.h"
#include "drawing/handles.h"
#include "drawing/modes/overlay.h"
#include "drawing/modes/tracking.h"
#include "drawing/shiftSelection.h"
#include "fileio/macroDump.h"
#include "layoutwindow/changeSelection.h"
#include "setup/setup.h"

#include <QApplication>
#include <QPalette>
#include <QPixmap>

#include <algorithm>
#include <memory>

// The canvas at rest: a click selects. The context menu starts the further steps: 2 and 3 move or scale the selection
// by a handle, 4 moves or copies it by a vector, 300 and 301 add it to a shape or cut it out of one.

enum steps { grabbing = 2, scaling = 3, copying = 4, adding = 300, subtracting = 301 };

// --- Moving and scaling by a handle ---

// Which of the nine handles the grabbed point is; the centre wins where a selection without size has all in one place.
static int handleAt(const std::array<QPoint, 9>& points, QPoint grabbed) {
    if (points[8] == grabbed) return 8;
    const auto found = std::find(points.begin(), points.end(), grabbed);
    // Corners have the indices 0 to 3, sides 4 to 7. If the frame has no width or no height,
    // several handles share a place and the lowest index is taken. A point that is no handle gives
    // -1.
    return found == points.end() ? -1 : int(found - points.begin());
}

// The same side of a corner or an edge.
static int opposite(int handle) { return handle < 4 ? (handle + 2) % 4 : 4 + (handle + 2) % 4; }

// The release of the press that ends a step selects nothing.
static void rest(drawingField& d, int step) {
    d.step = step;
    d.pressState = -1;
}

static void finishHandle(drawingField& d) {
    const auto points = handles(d.enteredPoint(0), d.enteredPoint(1));
    const int handle = handleAt(points, d.enteredPoint(2));
    const QPoint target = snapPointer(d);
    bool done = false;
    // The centre moves the selection, and the other handles scale it against the opposite one. The
    // centre has to be handled first, since opposite() is meant for corners and sides.
    if (handle == 8) {
        done = shiftSelection(d, &cell::moveSelect, offset(points[8], target),
                              {pointStatement(points[8]), pointStatement(target), onDrawing("move()")});
    } else {
        // -1 must not be used as an index, so both points fall back to (0, 0) then.
        const QPoint grabbed = handle < 0 ? QPoint() : points[handle];
        // This point stays where it is while the grabbed one goes to the target. Corner 1 is held
        // at (1 + 2) % 4 = 3, side 5 at 4 + (5 + 2) % 4 = 7.
        const QPoint fixed = handle < 0 ? QPoint() : points[opposite(handle)];
        done = placeSelection(
            d, [=](cell* c) { c->scaleSelect(fixed, grabbed, target); },
            {pointStatement(fixed), pointStatement(grabbed), pointStatement(target), onDrawing("scale()")});
    }
    if (done) rest(d, 1);  // else the next press tries again
}

// --- Copying and moving by a vector ---

static void finishVector(drawingField& d, int g) {
    const QPoint from = d.enteredPoint(2), to = d.enteredPoint(3);
    const bool copies = g == click;
    // A click copies and a Shift click moves; any other gesture just ends the step.
    if (copies || g == shiftClick)
        shiftSelection(d, copies ? &cell::copySelect : &cell::moveSelect, offset(from, to),
                       {pointStatement(from), pointStatement(to), onDrawing(copies ? "copy()" : "move()")});
    // Unlike after a handle, the step ends here whether or not the change succeeded.
    rest(d, 0);
    d.paint();
}

// --- Adding the selection to a shape, or cutting it out ---

// The hovered shape becomes a polygon where it is, and takes the outline.
static void recordOutline(drawingField& d, const elementList* place, const pointArray& ring) {
    if (!d.macroRecording) return;
    const QString calls =
        "razive->drawing->deselectAll(); e->select=true; razive->drawing->currentCell->toPolygonSelect(); "
        "node->thisElement->setPoints(points);";
    d.macroAddEdit(onElement(d, place->thisElement)(calls, ring));
}

// The results take the place of the shape; without any it stays: a text has no outline to work with.
static void replaceShape(drawingField& d, elementList* place, booleanHandler& tool) {
    element* shape = place->thisElement;
    // Everything the results inherit is read now, because the shape is deleted as soon as the
    // first result takes its node.
    const int layer = shape->layerNum;
    const int datatype = shape->getDatatype();
    const auto properties = shape->properties;
    // Remembers the head of the list. Further results are put in front of it, so the nodes from
    // the new head up to this one are exactly the added ones, and these are recorded below.
    const elementList* others = d.currentCell->firstElement;
    bool more = false;
    bool first = true;
    for (pointArray ring = tool.getPointArray(&more); more && !ring.isEmpty(); ring = tool.getPointArray(&more)) {
        auto* result = new ::polygon(ring, layer);
        result->setDatatype(datatype);
        result->selectAll();
        // The first result goes into the node of the old shape, which keeps its place in the list;
        // the others become new elements. recordOutline has to run before the exchange, as it
        // describes the element that is still in the node. The old shape is deleted only after the
        // node points to its successor.
        if (std::exchange(first, false)) {
            d.currentCell->deselectAll();
            recordOutline(d, place, ring);
            result->properties = properties;
            delete std::exchange(place->thisElement, result);
            d.currentCell->select(place);
        } else {
            d.currentCell->addElement(result);
        }
    }
    // No result was taken, so the shape, the selection and the recording are as they were.
    if (first) return;
    if (d.macroRecording && d.currentCell->firstElement != others)
        d.macroAddEdit(addingStatement(d, "razive->drawing->currentCell", d.currentCell->firstElement, others));
    d.currentCell->clean();  // as the repeated conversion does
}

static void combineShapes(drawingField& d, bool adds) {
    // The node is captured by value when the click is made, so a later change of d.hoverNode
    // cannot redirect the operation to another shape.
    const auto work = [&d, adds, clicked = d.hoverNode] {
        elementList* const place = clicked;
        element* const shape = place ? place->thisElement : nullptr;
        if (!shape || !shape->correct()) return;
        // Accepts what encloses an area: boxes, polygons, and paths with a width above 0.
        if (!(shape->isBox() || shape->isPolygon() || (shape->isPath() && shape->getWidth() > 0))) return;
        if (refusesEdits(d, *shape)) return;
        booleanHandler tool(&d);
        for (elementList* n : selectedNodes(d.currentCell))  // copies: without a result the selection stays
            if (n->thisElement->select)
                tool.setElement(std::unique_ptr<element>(n->thisElement->copy()).get(), GROUP_A);
        // The selection is group A and the clicked shape group B. Adding therefore asks for A plus
        // B, and subtracting for B minus A, which leaves what remains of the clicked shape.
        tool.setElement(shape, GROUP_B);
        adds ? tool.performAPlusB() : tool.performBMinusA();
        if (!tool.failed()) replaceShape(d, place, tool);
    };
    // No statements are passed, because replaceShape records its own once the results are known.
    changeSelection(d, work, {});
    rest(d, 0);
}

// --- Presses and releases ---

static bool picks(const drawingField& d) { return !d.hoverFrozen && (d.step <= 1 || d.step >= adding); }

// What lies under the pointer, by one of the ways to pick it.
static void lookUnder(drawingField& d, picked (*pick)(drawingField&, pickKinds)) {
    if (d.step < adding) return hoverPicked(d, pick(d, everything));
    d.hoverNode = pick(d, shapesOnly).node;
    // A selected shape is already one of the operands in group A, so it cannot be the target too.
    if (hovered(d) && hovered(d)->select) d.hoverNode = nullptr;
}

// A drag with the left button needs nothing there, and goes on while another thread searches a large cell. If it is a
// click, the release looks.
static void press(drawingField& d, Qt::MouseButton button) {
    const bool canWait = button == Qt::LeftButton && d.step <= 1 && !d.search->isDone();
    if (!d.hoverNode && picks(d) && !canWait) withDesign(d, [&] { lookUnder(d, pickClicked); });
    const int g = gesture(d, button);
    // release() acts on two of these codes: 0 replaces the selection and 2 extends it. With 1, 3
    // or -1 it selects nothing.
    d.pressState = g == click                                      ? 0
                   : g == ctrlClick                                ? 1
                   : g == shiftClick || button == Qt::MiddleButton ? 2
                   : g == ctrlShiftClick                           ? 3
                                                                   : -1;
    if (button != Qt::LeftButton) return;
    // A single entered point marks the start of a click or window; release() goes on only if it
    // finds exactly one.
    if (d.step <= 1) d.setEnteredPoints({d.mousePos});
    // The first press fixes the handle that trackGrabbing has put into point 2 and starts the
    // target at the mouse; the second press carries out the change.
    if (d.step == grabbing) {
        d.step = scaling;
        d.setEnteredPoint(3, d.mousePos);
    } else if (d.step == scaling) {
        finishHandle(d);
    } else if (d.step == copying && g) {
        finishVector(d, g);
    } else if (d.step == adding || d.step == subtracting) {
        combineShapes(d, d.step == adding);
    }
}

static void selectHovered(drawingField& d, QPoint position, QStringList* statements) {
    // Catches up on the search that press() put off while a large cell was still being searched.
    if (!d.hoverNode && picks(d)) d.hoverNode = pickAt(d, position, everything).node;
    if (!hovered(d)) return;
    *statements << selectionStatement(d, hovered(d));
    d.currentCell->select(d.hoverNode);
}

static void selectWithin(drawingField& d, QPoint a, QPoint b, bool anew, QStringList* statements) {
    const QRect r = drawingField::makeRect(a, b);
    // For a new selection the old one is dropped by the byArea call itself, so release() calls
    // d.deselectAll() only for a plain click.
    byArea::select(d.currentCell, r, byArea::fcSelect, anew ? byArea::withNothing : byArea::asItIs);
    for (const char* command : {"fSelect()", "cSelect()"})
        *statements << pointStatement(a) << pointStatement(b) << onDrawing(command);
    d.hoverNode = nullptr;
}

static void release(drawingField& d, QPoint position) {
    const bool replaces = d.pressState == 0, extends = d.pressState == 2;
    // The later steps are finished by press(), so their releases must not touch the selection or
    // the step.
    if (d.step > 1) return;
    d.step = 1;  // a double click counts from now on
    if (!(replaces || extends) || d.currentPoints().size() != 1) return;
    QStringList statements;
    const auto work = [&] {
        if (replaces) statements << onDrawing("deselectAll()");
        const QPoint from = d.enteredPoint(0);
        // Any difference from the start makes a window; just the very same position counts as a
        // click.
        if (position != from) return selectWithin(d, position, from, replaces, &statements);
        if (replaces) d.deselectAll();
        selectHovered(d, position, &statements);
    };
    // The list is filled while the work runs, so it too has to be read after it.
    selectInDesign(d, work, statements);
}

// --- Following the mouse ---

static void hover(drawingField& d) {
    // While the left button is held a window may be drawn, and the element under the pointer is of
    // no interest.
    if (!leftHeld(d) && picks(d)) hoverAnew(d, [&] { lookUnder(d, pickHovered); });
}

static void trackGrabbing(drawingField& d) {
    const auto points = handles(d.enteredPoint(0), d.enteredPoint(1));
    const auto nearer = [&](QPoint a, QPoint b) {
        return element::distance(a, d.mousePos) < element::distance(b, d.mousePos);
    };
    // Stores the exact coordinates of the nearest handle, not those of the mouse: handleAt
    // compares for equality later and would not find a point beside it.
    d.setEnteredPoint(2, *std::min_element(points.begin(), points.end(), nearer));
    tell(d);
}

// The middle of a side moves only across it.
static void trackScaling(drawingField& d) {
    const QPoint grabbed = d.enteredPoint(2);
    QPoint p = snapMoved(d);
    const int handle = handleAt(handles(d.enteredPoint(0), d.enteredPoint(1)), grabbed);
    // Handles 4 and 6 are the left and right side and keep their y, 5 and 7 keep their x. With
    // side 4 grabbed at (100, 50) and the mouse at (130, 70), the target becomes (130, 50).
    if (handle == 4 || handle == 6) p.setY(grabbed.y());
    if (handle == 5 || handle == 7) p.setX(grabbed.x());
    d.mousePos = p;
    d.setEnteredPoint(3, p);
    emit d.mousePosDifChange(p, grabbed);
}

static void output(drawingField& d) {
    if (d.step == grabbing) return trackGrabbing(d);
    if (d.step == scaling) return trackScaling(d);
    if (d.step == copying) {
        d.setEnteredPoint(3, snapMoved(d));
        emit d.mousePosDifChange(d.mousePos, d.enteredPoint(2));
    }
    if (d.step > 1) return;
    // During a drag the distance is measured from the point that press() stored.
    if (d.mouseButtons == Qt::LeftButton) return tellFrom(d, d.enteredPoint(0));
    if (!d.hoverNode) return tell(d);
    if (!d.hoverFrozen) tellKind(d, " ");
}

static QPoint plus(QPoint p, QPoint d) { return p + d; }

static void previewHandle(overlay& o) {
    const QPoint lower = o.point(0), upper = o.point(1), grabbed = o.point(2), target = o.point(3);
    const auto points = handles(lower, upper);
    const int index = handleAt(points, grabbed);
    if (index < 0) return;
    if (index == 8) {
        const QPoint d = offset(grabbed, target);
        o.rectangle(plus(lower, d), plus(upper, d));
        o.movedSelection(d);
    } else if (index < 4) {
        // The opposite corner stays fixed, as in finishHandle: for corner 1 the rectangle spans
        // from the target to corner 3.
        o.rectangle(target, points[(index + 2) % 4]);
    } else if (index % 2 == 0) {  // the left or right side follows in x
        // Two opposite corners of the new frame are enough. With a frame from (0, 0) to (10, 10)
        // and the target x at 14, side 6 gives (14, 0) and (0, 10): the left edge stays and the
        // right one moves.
        o.rectangle(QPoint(target.x(), lower.y()), index == 4 ? upper : QPoint(lower.x(), upper.y()));
    } else {
        // Side 5 keeps the lower edge and moves the upper one; side 7 keeps the upper edge. In the
        // frame above, a target y of 14 on side 5 gives (0, 14) and (10, 0).
        o.rectangle(QPoint(lower.x(), target.y()), index == 5 ? QPoint(upper.x(), lower.y()) : upper);
    }
}

static void preview(overlay& o) {
    // The old frame stays visible in the colour of the grid for comparison, and the usual pen is
    // set again before the moving parts are drawn.
    if (o.step >= 2 && o.step < 300) {
        o.painter.setPen(QPen(setup::gridColor, 0));
        o.rectangle(o.point(0), o.point(1));
        o.usePen();
    }
    if (o.step == 3) previewHandle(o);
    // Whether this becomes a copy or a move is decided by the keys of the final click, so the
    // preview shows the copy in both cases.
    if (o.step == 4) {
        const QPoint d = offset(o.point(2), o.point(3));
        o.line(o.point(2), o.point(3));
        o.rectangle(plus(o.point(0), d), plus(o.point(1), d));
        o.copiedSelection(d);
    }
}

static void markHandles(overlay& o) {
    const auto points = handles(o.point(0), o.point(1));
    const auto dot = [&o](QPoint p, int radius, const QColor& colour) {
        o.painter.setPen(QPen(colour, 0));
        o.painter.setBrush(colour);
        // The radius is in pixels and added after the conversion, so the dots keep their size at
        // any zoom.
        o.painter.drawEllipse(QRect(o.pixel(p) - QPoint(radius, radius), QSize(2 * radius, 2 * radius)));
    };
    for (int i = 0; i < 8; ++i) dot(points[i], 3, setup::gridColor);
    dot(points[8], 8, QApplication::palette().color(QPalette::Active, QPalette::Button));
    o.painter.setBrush(Qt::NoBrush);
    // Loaded at the first call and kept. It cannot be a global object, because a QPixmap needs the
    // application to exist.
    static const QPixmap moveIcon(":/icons/moveicon.png");
    o.painter.drawPixmap(o.pixel(points[8]) - QPoint(7, 7), moveIcon);
    o.usePen();
    // Shows which handle a press would take now, the one that trackGrabbing chose. The pen and
    // brush of the dots are reset first, or they would colour the cross.
    o.cross(o.point(2), 3);
}

static void marks(overlay& o) {
    if (o.step == 2) return markHandles(o);
    // While a window is dragged with the left button nothing is highlighted; when adding or
    // subtracting, the shape that a click would change is.
    const bool picking = o.step > 299 || (o.step <= 1 && !(o.drawing.mouseButtons & Qt::LeftButton));
    if (picking && !o.drawing.hoverFrozen) o.highlightHovered();
}

static constexpr mouseHelpStep help[] = {
    {lowestStep,
     1,
     {{{click, "select element"},
       {drag, "select elements\nin window"},
       {shiftClick, "add element\nto selection"},
       {shiftDrag, "add window\nto selection"},
       {ctrlClick, "double click\nstart Edit in Place"},
       {shiftClick, "double click\ncell above"},
       {click, "double click\nproperties"}}}},
    {2, 2, {{{click, "source point"}}}},
    {3, 3, {{{click, "destination\npoint"}}}},
    {4, 4, {{{click, "copy"}, {shiftClick, "move"}}}},
    {300, 300, {{{click, "add selected\nshapes"}}}},
    {301, 301, {{{click, "subtract\nselected shapes"}}}},
};

const mouseMode modes::normal{.number = 0,
                              .drags = true,
                              .selects = true,
                              .endsAtOnce = true,
                              .press = press,
                              .hover = hover,
                              .output = output,
                              .release = release,
                              .preview = preview,
                              .marks = marks,
                              .help = help};
