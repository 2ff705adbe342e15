#include "drawing/modes/modes.h"
#include "drawing/modes/tracking.h"
#include "drawing/modes/overlay.h"

// Places and fits the pictures behind the design, and picks their colours.

// Each pair of points ties a point of the picture to its place in the design.
static void markPairs(overlay& o) {
    if (o.step < 1) return;
    for (int i = 0; i + 1 < o.points.size(); i += 2) o.painter.drawLine(o.pixel(o.point(i)), o.pixel(o.point(i + 1)));
}

// Between its two clicks, a pair's second point follows the mouse.
static void trackPair(drawingField& d) {
    if (d.step % 2) d.setEnteredPoint(d.step, d.mousePos);
    tell(d);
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

static constexpr mouseHelpStep fitBackgroundHelp[] = {
    {0, 0, {{{click, "image point"}}}},
    {1, 1, {{{click, "design point"}}}},
    {2, highestStep, {{{click, "image point"}, {shiftClick, "auto align"}, {ctrlClick, "auto align"}}}, 2},
    {3, highestStep, {{{click, "design point"}, {shiftClick, "auto align"}, {ctrlClick, "auto align"}}}, 2},
};

const mouseMode modes::placeBackground{.number = 590, .help = placeBackgroundHelp};
const mouseMode modes::pickColor{.number = 591, .help = pickColorHelp};
const mouseMode modes::fitBackground{.number = 592, .output = trackPair, .marks = markPairs, .help = fitBackgroundHelp};
