/*
 * Turns clicks and drags into calls to the canvas's background module. Placing keeps the kind of
 * drag in step and its start in point 0 from press to release. Fitting collects picture and design
 * points in turn until a Shift or Ctrl click hands them to autoAdjust(). The module may be null,
 * so each call to it is guarded.
 */
#include "background/backgroundModule.h"
#include "drawing/modes/tracking.h"
#include "drawing/modes/overlay.h"
#include "render/canvasNote.h"

// Places and fits the pictures behind the design, and picks their colours.

// Each pair of points ties a point of the picture to its place in the design.
static void markPairs(overlay& o) {
    if (o.step < 1) return;
    drawVisibly(&o.painter, [&] {
        for (int i = 0; i + 1 < o.points.size(); i += 2)
            o.painter.drawLine(o.pixel(o.point(i)), o.pixel(o.point(i + 1)));
    });
}

// Between its two clicks, a pair's second point follows the mouse.
static void trackPair(drawingField& d) {
    // An odd step means that a picture point waits for its partner: at step 1, point 1 follows the
    // mouse. At an even step nothing is added.
    if (d.step % 2) d.setEnteredPoint(d.step, d.mousePos);
    tell(d);
}

// A drag moves, scales, turns or shears the current picture.
static void pressToPlace(drawingField& d, Qt::MouseButton button) {
    // Starts at 1 because 0 means that no drag begins. The values reach dragCurrent() through
    // step, so both sides have to agree on them.
    enum { move = 1, scale, turn, shear };
    const int g = gesture(d, button);
    const int started = g == click                           ? move
                        : g == ctrlClick || g == middleClick ? scale
                        : g == shiftClick                    ? turn
                        : g == ctrlShiftClick                ? shear
                                                             : 0;
    if (!started) return;
    // Point 0 becomes the start of the drag. A press at (10, 10) and a release at (40, 30) give a
    // way of (30, 20).
    d.setEnteredPoints({d.mousePos});
    d.step = started;
}

static void releaseToPlace(drawingField& d, QPoint) {
    if (d.background) d.background->dragCurrent(d.step, d.mousePos - d.enteredPoint(0));
    // Comes last, since the call above still needs the step and point 0.
    startOver(d);
}

static void pressToPick(drawingField& d, Qt::MouseButton button) {
    if (d.background && gesture(d, button) == click) d.background->colorChoosen(d.mousePos);
}

static void pressToFit(drawingField& d, Qt::MouseButton button) {
    const int g = gesture(d, button);
    if (g == click) {
        // The third click makes step 3, sizes the list to three and fills point 2, replacing a
        // point that trackPair() had let follow the mouse.
        d.resizeEnteredPoints(++d.step);
        d.setEnteredPoint(d.step - 1, d.mousePos);
    } else if (d.background && (g == shiftClick || g == ctrlClick)) {
        d.resizeEnteredPoints(d.step);  // without the one that follows the mouse
        d.background->autoAdjust(d.currentPoints());
        d.resizeEnteredPoints(0);
        startOver(d);
    }
}

static constexpr mouseHelpStep placeBackgroundHelp[] = {
    {lowestStep,
     highestStep,
     {{{click, "move\nimage"},
       {shiftClick, "rotate\nimage"},
       {ctrlClick, "scale\nimage"},
       {ctrlShiftClick, "shear\nimage"}}}},
};

static constexpr mouseHelpStep pickColorHelp[] = {
    {lowestStep, highestStep, {{{click, "select\ncolor"}}}},
};

// The trailing 2 makes the last rows alternate: steps 2, 4 and 6 ask for an image point, 3, 5 and
// 7 for a design point.
static constexpr mouseHelpStep fitBackgroundHelp[] = {
    {0, 0, {{{click, "image point"}}}},
    {1, 1, {{{click, "design point"}}}},
    {2, highestStep, {{{click, "image point"}, {shiftClick, "auto align"}, {ctrlClick, "auto align"}}}, 2},
    {3, highestStep, {{{click, "design point"}, {shiftClick, "auto align"}, {ctrlClick, "auto align"}}}, 2},
};

// The middle button has to drag as well, because pressToPlace() takes it for scaling, like Ctrl.
const mouseMode modes::placeBackground{.number = 590,
                                       .drags = true,
                                       .dragsBoth = true,
                                       .press = pressToPlace,
                                       .release = releaseToPlace,
                                       .help = placeBackgroundHelp};
const mouseMode modes::pickColor{.number = 591, .press = pressToPick, .help = pickColorHelp};
const mouseMode modes::fitBackground{
    .number = 592, .press = pressToFit, .output = trackPair, .marks = markPairs, .help = fitBackgroundHelp};
