/*
 * Moves, copies or otherwise places the selection, but only if the result keeps within 32-bit
 * coordinates. Plain shifts are checked by arithmetic on the extent, other work by trying it on a
 * probe cell. The shiftInside and placeInside functions do the check and the work, and the command
 * versions wrap them in change(), which picks the worker or the direct way.
 */
#include "drawing/shiftSelection.h"

#include "database/cell.h"
#include "database/element.h"
#include "design/command.h"
#include "drawing/drawingField.h"
#include "geometry/rectangle.h"
#include "geometry/rounding.h"
#include "layoutwindow/changeSelection.h"

static QRect extentOf(cell* c, void (cell::*lowerTo)(QPoint*), void (cell::*raiseTo)(QPoint*)) {
    // The limits start inside out, so if nothing lowers or raises them, left stays greater than
    // right, which staysInside takes as empty.
    QPoint lower(INT32_MAX, INT32_MAX), upper(INT32_MIN, INT32_MIN);
    (c->*lowerTo)(&lower);
    (c->*raiseTo)(&upper);
    // The larger y goes to the top, as y grows upwards here.
    return QRect(QPoint(lower.x(), upper.y()), QPoint(upper.x(), lower.y()));
}

QRect extentOf(cell* c) { return extentOf(c, &cell::minimum, &cell::maximum); }
QRect selectionOf(cell* c) { return extentOf(c, &cell::minimumSelect, &cell::maximumSelect); }

bool staysInside(const QRect& selection, QPoint step, int times) {
    const auto within = [times](int coordinate, int by) {
        // Computed in 64 bits, so the sum can't overflow before it is compared: 2000000000 +
        // 100000000 * 2 gives 2200000000, which is beyond 2147483647 and is refused. Checking the
        // last step is enough, since the earlier ones lie between it and the start.
        const std::int64_t last = coordinate + std::int64_t(by) * times;
        return last == saturate(last);
    };
    if (selection.left() > selection.right()) return true;  // nothing is selected
    const QPoint lower = rectangle::lower(selection), upper = rectangle::upper(selection);
    return within(lower.x(), step.x()) && within(upper.x(), step.x()) && within(lower.y(), step.y()) &&
           within(upper.y(), step.y());
}

// Coordinates stop at the ends of 32 bits.
bool staysInside(const QRect& extent, const std::function<void(cell*)>& work) {
    if (extent.left() > extent.right()) return true;
    cell probe;
    element* const corners =
        probe.addPath({extent.topLeft(), extent.topRight(), extent.bottomRight(), extent.bottomLeft()}, 0, 0);
    corners->select = true;
    work(&probe);
    const QPoint lower = probe.minimum(), upper = probe.maximum();
    // A corner exactly at a limit is refused too, since it can't be told from one that was stopped
    // there.
    return std::min(lower.x(), lower.y()) > INT32_MIN && std::max(upper.x(), upper.y()) < INT32_MAX;
}

static bool unlessOutside(drawingField& d, bool inside, const std::function<void(cell*)>& work) {
    if (inside)
        work(d.currentCell);
    else
        emit d.message(drawingField::tr("The selection would lie outside the drawing area!"));
    return inside;
}

bool shiftInside(drawingField& d, void (cell::*work)(QPoint), QPoint way) {
    return unlessOutside(d, staysInside(d.selectionExtent(), way), [=](cell* c) { (c->*work)(way); });
}

bool placeInside(drawingField& d, const std::function<void(cell*)>& work) {
    // The work runs twice, first on the probe and then on the current cell, so it should change
    // nothing but the cell it is given.
    return unlessOutside(d, staysInside(d.selectionExtent(), work), work);
}

// What wasn't done isn't recorded, unless the worker does it.
static bool change(drawingField& d, const std::function<bool()>& work, const QStringList& statements) {
    if (goesToWorker(d))
        return changeSelection(
            d, [work] { work(); }, statements);
    // Stays empty when the work was refused, and is filled only while changeCurrentCell runs the
    // work.
    QStringList recorded;
    const auto recording = [&] {
        if (work()) recorded = statements;
    };
    return changeCurrentCell(d, recording, recorded);
}

bool shiftSelection(drawingField& d, void (cell::*work)(QPoint), QPoint way, const QStringList& statements) {
    return change(
        d, [=, &d] { return shiftInside(d, work, way); }, statements);
}

bool placeSelection(drawingField& d, const std::function<void(cell*)>& work, const QStringList& statements) {
    return change(
        d, [=, &d] { return placeInside(d, work); }, statements);
}

bool shiftSelection(drawingField& d, const std::function<QPoint(const QRect& selection)>& way,
                    const QStringList& statements) {
    // The way is worked out inside the work, from the extent at that moment, not when the command
    // is given.
    return change(
        d, [=, &d] { return shiftInside(d, &cell::moveSelect, way(d.selectionExtent())); }, statements);
}
