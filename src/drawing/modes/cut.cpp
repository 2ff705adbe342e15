#include "drawing/modes/modes.h"
#include "drawing/modes/tracking.h"
#include "drawing/modes/overlay.h"

static void preview(overlay& o) {
    if (o.step >= 1) o.line(o.mouse, o.point(0));
}

static constexpr mouseHelpStep help[] = {
    {0, 0, {{{click, "Cut:\n%1.point"}, {ctrlClick, "end mode"}, {middleClick, "end mode"}}}},
    {1, 1, {{{click, "cut"}, {shiftClick, "perpendicular\ncut"}, {ctrlClick, "abort"}, {middleClick, "abort"}}}},
    {lowestStep, highestStep, {{{click, "Cut:\n%1.point"}}}},
};

const mouseMode modes::cut{
    .number = 340, .output = trackFromFirst<noKeys | shiftHeld, shiftHeld>, .preview = preview, .help = help};
