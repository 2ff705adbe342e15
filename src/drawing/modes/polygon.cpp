/*
 * Collects the corners of a polygon or path click by click, or freehand for a path, and adds the
 * finished shape to the current cell. d.step counts the entered corners, and the point at index
 * d.step is a provisional one that follows the mouse for the preview. Both modes share the
 * presses, the tracking and the preview; template arguments choose the finishing function and
 * whether the outline closes. Finishing cuts the provisional point off, builds the shape, and
 * starts over once it has been added.
 */
#include "database/cell.h"
#include "database/path.h"
#include "database/polygon.h"
#include "drawing/drawingField.h"
#include "drawing/modes/overlay.h"
#include "drawing/modes/tracking.h"
#include "setup/setup.h"

// Polygons and paths: any number of points.

// --- Entering corners ---

static QPoint lastCorner(const drawingField& d) { return d.enteredPoint(d.step - 1); }

static void addCorner(drawingField& d) {
    const QPoint p = snapPointer(d);
    enterPoint(d, d.step > 0 ? constrained(p, lastCorner(d)) : p);
}

static void addStraight(drawingField& d) {
    // Without an earlier corner there is nothing to be perpendicular to, so a first Shift click
    // does nothing.
    if (d.step > 0) enterPoint(d, drawingField::perpendicular(snapPointer(d), lastCorner(d)));
}

static void cancel(drawingField& d) {
    startOver(d);
    d.setModifyChanged();
}

// --- Finishing. When the design is busy, the corners stay for another click ---

static void finishPolygon(drawingField& d) {
    if (d.step == 0) return leaveMode(d);
    // One or two corners enclose nothing, so finishing drops them; with none entered it leaves the
    // mode instead.
    if (d.step < 3) return cancel(d);
    pointArray corners = d.currentPoints();
    corners.resize(d.step);
    // Where the last edge may not lead straight to the first corner, it goes round another one.
    const QPoint first = corners.first(), closing = constrained(first, corners.last());
    // The added corner is recorded too, while the return to the first point is left to the
    // outline. A triangle gives 3 recorded points and an outline of 4; with an added corner these
    // are 4 and 5.
    if (closing != first) corners << closing;
    pointArray outline = corners;
    outline << first;
    // As the command that is recorded makes it: nothing when it has no area.
    auto shape = std::make_unique<::polygon>(outline, d.activeLayer);
    if (hasNoArea(d, *shape)) return startOver(d);
    // Ownership passes to the cell only when this runs. If addToDesign does not get that far, the
    // unique_ptr frees the shape.
    const auto make = [&] { return d.currentCell->addElement(shape.release()); };
    if (addToDesign(d, make, statements(corners, "polygon()"))) startOver(d);
}

static void finishPath(drawingField& d) {
    if (d.step == 0) return leaveMode(d);
    if (d.step < 2) return cancel(d);
    pointArray corners = d.currentPoints();
    // Removes the provisional point of the tracking, which would otherwise become a last corner
    // that nobody clicked.
    corners.resize(d.step);
    // Complete before others can see it.
    auto line = std::make_unique<::path>(corners, d.activeLayer);
    line->setCap(setup::defaultPathCap);
    line->setWidth(setup::defaultPathWidth);
    if (hasNoArea(d, *line)) return startOver(d);
    const auto make = [&] { return d.currentCell->addElement(line.release()); };
    if (addToDesign(d, make, statements(corners, "path()"))) startOver(d);
}

template <void finish(drawingField&)>
static void press(drawingField& d, Qt::MouseButton button) {
    switch (gesture(d, button)) {
        case click:
            // freehand adds corners only while pressState is 1, so a plain click turns it off
            // before it enters its own corner.
            d.pressState = 0;
            return addCorner(d);
        case shiftClick:
            return addStraight(d);
        case ctrlShiftClick:
            return void(takeBack(d));
        case ctrlClick:
        case middleClick:
            return finish(d);
    }
}

// --- Following the mouse ---

static void track(drawingField& d, QPoint p) {
    // Index d.step lies one past the last entered corner. The point kept there lets the polyline
    // of the preview reach to the mouse.
    d.mousePos = p;
    d.setEnteredPoint(d.step, p);
    tellFrom(d, lastCorner(d));
}

// What a finishing click with Ctrl would do: close the polygon, end the path.
static void trackFinish(drawingField& d, bool closes) {
    const QPoint last = lastCorner(d);
    // The limits are those of the finishing functions: three corners for a polygon, two for a
    // path. Below them Ctrl would only abort, and the provisional point is left alone.
    if (closes && d.step > 2) {
        const QPoint first = d.enteredPoint(0);
        d.setEnteredPoint(d.step, constrained(first, last));
        // Reports the direct way back to the first corner, even where the preview goes through a
        // constrained point. From a last corner (40, 30) to a first one (0, 0) it is (-40, -30).
        emit d.mousePosDifChange(first, first - last);
    } else if (!closes && d.step > 1) {
        d.setEnteredPoint(d.step, last);
        emit d.mousePosChange(last);
    }
}

template <bool closes>
static void output(drawingField& d) {
    const int keys = held(d);
    if (keys == otherHeld) return;
    if (keys == ctrlHeld) return trackFinish(d, closes);
    const QPoint p = snapMoved(d);
    if (d.step <= 0) return tell(d);
    const QPoint last = lastCorner(d);
    if (keys == noKeys) return track(d, constrained(p, last));
    if (keys == shiftHeld) return track(d, drawingField::perpendicular(p, last));
    // For the key states left over, the provisional point is laid on the last corner, so the
    // preview shows no open edge.
    d.setEnteredPoint(d.step, last);
    emit d.mousePosChange(last);
}

// Holding the button draws freehand: a corner wherever the snapped pointer gets to.
static void freehand(drawingField& d) {
    if (d.mouseButtons != Qt::LeftButton || d.keyModifiers || d.pressState != 1) return;
    QPoint p = snapPointer(d);
    if (d.step > 0) p = constrained(p, lastCorner(d));
    // A pointer that still snaps to the last corner adds nothing, which keeps equal corners from
    // piling up. The step is tested first because lastCorner would read index -1 at step 0.
    if (d.step == 0 || p != lastCorner(d)) enterPoint(d, p);
}

static void endFreehand(drawingField& d, QPoint) { d.pressState = 0; }

static void preview(overlay& o) {
    if (o.step >= 1) o.polyline(o.points);
}

static constexpr mouseHelpStep polygonHelp[] = {
    {0, 0, {{{click, "Polygon:\npoint %1"}, {ctrlClick, "end mode"}, {middleClick, "end mode"}}}},
    {1,
     2,
     {{{click, "Polygon:\npoint %1"},
       {shiftClick, "perpendicular\npoint"},
       {ctrlClick, "abort"},
       {ctrlShiftClick, "clear last\npoint"},
       {middleClick, "abort"}}}},
    {3,
     highestStep,
     {{{click, "Polygon:\npoint %1"},
       {shiftClick, "perpendicular\npoint"},
       {ctrlClick, "close polygon"},
       {ctrlShiftClick, "clear last\npoint"},
       {middleClick, "close polygon"},
       {click, "double click\nclose polygon"}}}},
    {lowestStep, -1, {{{click, "Polygon:\npoint %1"}}}},
};

static constexpr mouseHelpStep pathHelp[] = {
    {0, 0, {{{click, "Path:\npoint %1"}, {ctrlClick, "end mode"}, {middleClick, "end mode"}, {hold, "free hand"}}}},
    {1,
     1,
     {{{click, "Path:\npoint %1"},
       {shiftClick, "perpendicular\npoint"},
       {ctrlClick, "abort"},
       {ctrlShiftClick, "clear last\npoint"},
       {middleClick, "abort"},
       {hold, "free hand"},
       {click, "double click\nnext path"}}}},
    {2,
     highestStep,
     {{{click, "Path:\npoint %1"},
       {shiftClick, "perpendicular\npoint"},
       {ctrlClick, "next path"},
       {ctrlShiftClick, "clear last\npoint"},
       {middleClick, "next path"},
       {hold, "free hand"},
       {click, "double click\nnext path"}}}},
    {lowestStep, -1, {{{click, "Path:\npoint %1"}}}},
};

// Has neither hover nor release, so holding the button draws no freehand polygon.
const mouseMode modes::polygon{.number = 110,
                               .draws = true,
                               .corners = 3,
                               .press = press<finishPolygon>,
                               .output = output<true>,
                               .preview = preview,
                               .help = polygonHelp};
// The release sets pressState to 0, which ends a freehand stroke but leaves its corners in place;
// the path is finished by a separate press.
const mouseMode modes::path{.number = 150,
                            .draws = true,
                            .corners = 2,
                            .press = press<finishPath>,
                            .hover = freehand,
                            .output = output<false>,
                            .release = endFreehand,
                            .preview = preview,
                            .help = pathHelp};
