/*
 * Goes down into a referenced cell, steps between its placements and comes back up. Each level on
 * the stack keeps the parent, the reference and a copy of its placement, and leaving undoes the
 * view with that copy, so it works even when the reference is gone. Entering, leaving and stepping
 * to another placement hold viewMutex while they change the view. Stepping rewrites the top level
 * without changing the current cell. The four direction slots take the change lock and repaint
 * themselves; the other operations leave both to their caller.
 */
#include "database/cell.h"
#include "database/cellList.h"
#include "database/cellrefArray.h"
#include "database/element.h"
#include "database/elementList.h"
#include "database/knownRows.h"
#include "design/commandLock.h"
#include "drawing/drawingField.h"
#include "drawing/topView.h"
#include "geometry/pointSum.h"
#include "render/paintPixmapThread.h"

#include <QMutexLocker>
#include <QSet>

#include <algorithm>
#include <cfloat>
#include <optional>
#include <utility>
#include <vector>

// Editing a cell where one of its references places it. Entering a reference adds its placement to the view, so that
// the cell stays in its place on the canvas; leaving takes it back.

static void addDirection(strans& view, const strans& placement) {
    if (placement.getMirror_x()) view.toggleMirror_x();
    view.rotate(placement.getAngle());
    view.scale(placement.getScale());
}

// Undoes addDirection() in exactly the opposite order, since these steps do not commute in
// general. A placement with scale 2 and angle 90 is taken back by scale 0.5, then angle -90;
// toggling the mirror twice cancels itself. The scale must not be 0.
static void removeDirection(strans& view, const strans& placement) {
    view.scale(1 / placement.getScale());
    view.rotate(-placement.getAngle());
    if (placement.getMirror_x()) view.toggleMirror_x();
}

static void removePlacement(strans& view, const editInPlace& level) {
    removeDirection(view, level.trans);
    // The point is in the parent's coordinates, so it can be subtracted only once the direction is
    // gone.
    view.translate(-level.points.first().x(), -level.points.first().y());
}

// Works on a copy of the view and peels the levels off it from the innermost outwards, which gives
// the view as the outermost parent has it. With an empty stack this is the current view.
strans topView(drawingField& drawing) {
    QMutexLocker lock(&drawing.paintThread->viewMutex);
    strans view = drawing.paintThread->viewTrans;
    const QList<editInPlace>& levels = drawing.editInPlaceStack;
    for (auto level = levels.crbegin(); level != levels.crend(); ++level) removePlacement(view, *level);
    return view;
}

// How a reference places its cell; of an array the first member.
static void takePlacement(editInPlace& level, element* reference) {
    level.reference = reference;
    level.trans = reference->getTrans();
    level.points = reference->getPoints();
    // -1 marks a plain reference, which has no members to step through.
    level.column = level.row = -1;
    if (!reference->isCellrefArray()) return;
    const cellrefArray* array = reference->getCellrefArray();
    const QPoint origin = level.points.first();
    // For an array the entries are: place of the current member, step per column, step per row,
    // origin, and the counts of columns and rows. goToMember() overwrites only the first, so the
    // origin is kept a second time.
    level.points = {origin, level.points.at(1) - origin, level.points.at(2) - origin, origin,
                    QPoint(array->nx, array->ny)};
    level.column = level.row = 0;
}

static void goToMember(editInPlace& level, int column, int row) {
    level.column = column;
    level.row = row;
    // With origin (100, 0) and steps (50, 0) and (0, 80), column 2 and row 1 give (200, 80).
    level.points[0] = level.points.at(3) + column * level.points.at(1) + row * level.points.at(2);
}

// The member that a point is in, or else the nearest one.
static QPoint memberAt(const cellrefArray& array, QPoint p) {
    const extent around = array.instanceExtent(), shapes = array.refCell->paintedExtent();
    // Without an extent there is nothing to measure, and (0, 0) is the first member.
    if (around.isEmpty()) return {};
    const QPoint centre = middle(shapes.lower, shapes.upper);
    QPoint found(-1, -1);
    std::pair nearest(DBL_MAX, DBL_MAX);
    const auto compare = [&](int column, int row) {
        const QPoint inside = array.trans->mapOut(p - array.origin(column, row));
        const std::pair distance(shapes.distance(inside), element::distance(inside, centre));
        // Pairs compare the distance to the shapes' extent first; the distance to its centre
        // decides between members that overlap at the point.
        if (distance < nearest) found = QPoint(column, row);
        nearest = std::min(nearest, distance);
    };
    array.places().touching({p, p}, around, compare);
    // Still (-1, -1) when no member's extent touches the point, as in a gap or outside the array.
    if (found.x() < 0) array.places().nearest(p - middle(around.lower, around.upper), &found.rx(), &found.ry());
    return found;
}

static cell* parentOf(drawingField* drawing, const editInPlace& level) {
    // The pointer counts only while the design still knows the cell; otherwise the name finds a
    // cell that has taken its place, or null.
    return drawing->validCell(level.parentCell) ? level.parentCell : drawing->findCell(level.parentName);
}

cell* drawingField::shownCell() {
    cell* const outermost = editInPlaceStack.isEmpty() ? nullptr : parentOf(this, editInPlaceStack.first());
    return outermost ? outermost : currentCell;
}

void drawingField::EIP_Down(element* reference, std::optional<QPoint> member) {
    cell* c = reference ? reference->depend() : nullptr;
    if (!c) return;
    editInPlace level;
    // The parent has to be noted before turnTo() replaces the current cell.
    level.parentCell = currentCell;
    level.parentName = currentCell->cellName;
    takePlacement(level, reference);
    if (member && reference->isCellrefArray()) {
        const QPoint place = memberAt(*reference->getCellrefArray(), *member);
        goToMember(level, place.x(), place.y());
    }
    editInPlaceStack.append(level);
    {
        QMutexLocker lock(&paintThread->viewMutex);
        strans& view = paintThread->viewTrans;
        view.translate(level.points.first().x(), level.points.first().y());
        addDirection(view, level.trans);
    }
    turnTo(c);
    // Points entered in the parent do not carry over into the cell.
    step = 0;
}

void drawingField::EIP_Up() {
    if (editInPlaceStack.isEmpty()) return;
    const editInPlace level = editInPlaceStack.takeLast();
    {
        QMutexLocker lock(&paintThread->viewMutex);
        removePlacement(paintThread->viewTrans, level);
        if (editInPlaceStack.isEmpty()) paintThread->resetTrans();
    }
    cell* parent = parentOf(this, level);
    // If the parent cannot be found, the outer levels are dropped too and the current cell stays,
    // shown by itself.
    parent ? turnTo(parent) : EIP_Reset();
}

void drawingField::EIP_Stop() {
    if (editInPlaceStack.isEmpty()) return;
    // A copy, because the loop below empties the stack before the parent is looked up.
    const editInPlace outermost = editInPlaceStack.first();
    {
        QMutexLocker lock(&paintThread->viewMutex);
        while (!editInPlaceStack.isEmpty()) removePlacement(paintThread->viewTrans, editInPlaceStack.takeLast());
        paintThread->resetTrans();
    }
    if (cell* parent = parentOf(this, outermost)) turnTo(parent);
}

void drawingField::EIP_Reset() {
    editInPlaceStack.clear();
    paintThread->resetTrans();
}

// --- the neighbouring placements

// The placement of the current cell after (or before) this one in the parent, the list being a ring.
static element* neighbour(cell* parent, cell* placed, element* reference, bool forward) {
    using list = std::vector<element*>;
    const auto add = [placed](list& found, element* e) {
        if (e->depend() == placed) found.push_back(e);
    };
    const auto placements = listInRuns<list>(knownRows(parent).placingCells(), add);
    if (placements.empty()) return nullptr;
    const auto here = std::ranges::find(placements, reference);
    // A reference that has been cleared or deleted is not in the list, so stepping starts at one
    // end of it.
    if (here == placements.end()) return forward ? placements.front() : placements.back();
    const auto at = std::size_t(here - placements.begin());
    // Going back adds size - 1 instead of subtracting 1, which keeps the unsigned index from
    // wrapping: of three placements, index 0 leads to (0 + 2) % 3 = 2.
    return placements[(at + (forward ? 1 : placements.size() - 1)) % placements.size()];
}

// The cell stays where it is on the canvas; its surroundings change.
static void stepPlacement(drawingField* drawing, bool forward) {
    if (drawing->editInPlaceStack.isEmpty()) return;
    editInPlace& level = drawing->editInPlaceStack.last();
    cell* parent = parentOf(drawing, level);
    element* next = parent ? neighbour(parent, drawing->currentCell, level.reference, forward) : nullptr;
    if (!next || next == level.reference) return;
    paintPixmapThread* view = drawing->paintThread;
    QMutexLocker lock(&view->viewMutex);
    // Must come before takePlacement(), which overwrites the old direction. The translation in the
    // view stays; only the stored place changes, so leaving later subtracts the new place and the
    // surroundings shift instead of the cell.
    removeDirection(view->viewTrans, level.trans);
    if (drawing->editInPlaceStack.size() == 1) view->resetTrans();
    takePlacement(level, next);
    addDirection(view->viewTrans, level.trans);
}

void drawingField::EIP_next() { stepPlacement(this, true); }

void drawingField::EIP_previous() { stepPlacement(this, false); }

// One member further in an array; from its border on to the next placement.
static void stepMember(drawingField* drawing, int columns, int rows) {
    if (drawing->editInPlaceStack.isEmpty()) return;
    std::optional<commandLock> lock(std::in_place, *drawing, commandLock::changing);
    if (!*lock) return;
    editInPlace& level = drawing->editInPlaceStack.last();
    // A plain reference has no fifth entry; value() then gives (0, 0) instead of reading past the
    // end.
    const QPoint counts = level.points.value(4);
    const int column = level.column + columns, row = level.row + rows;
    // In an array of 3 columns, a step right from column 2 gives 3 and fails here, as does a step
    // left from column 0.
    if (level.column >= 0 && column >= 0 && row >= 0 && column < counts.x() && row < counts.y()) {
        goToMember(level, column, row);
    } else {
        // One of the two is 0 and the other 1 or -1, so the sum gives the direction. Another array
        // is entered at its first member, also when going backward.
        stepPlacement(drawing, columns + rows > 0);
    }
    // The change lock ends before painting is asked for, which is why it is held in an optional.
    lock.reset();
    drawing->paint();
}

void drawingField::EIP_TopGui() { stepMember(this, 0, 1); }
void drawingField::EIP_RightGui() { stepMember(this, 1, 0); }
void drawingField::EIP_BottomGui() { stepMember(this, 0, -1); }
void drawingField::EIP_LeftGui() { stepMember(this, -1, 0); }

// Parents and references that are gone are looked up again; their addresses may belong to something else soon.
void drawingField::cellsLeft(const QSet<cell*>& gone) {
    for (editInPlace& level : editInPlaceStack) {
        if (gone.contains(level.parentCell)) level.parentCell = nullptr;
        // The reference is only compared by address, never followed, as it may already be deleted.
        // A level without a parent finds nothing and loses its reference as well.
        elementList* l = nullptr;
        if (level.parentCell) l = level.parentCell->firstElement;
        while (l && l->thisElement != level.reference) l = l->nextElement;
        if (!l) level.reference = nullptr;
    }
}
