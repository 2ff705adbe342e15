#include "drawing/modes/modes.h"
#include "drawing/modes/tracking.h"
#include "drawing/modes/overlay.h"

static void preview(overlay& o) {
    if (o.step >= 1) o.line(o.mouse, o.point(0));
}

static constexpr mouseHelpStep help[] = {
    {1,
     1,
     {{{click, "cross section\n%1.point"},
       {shiftClick, "perpendicular\ncross section"},
       {ctrlClick, "abort"},
       {middleClick, "abort"}}}},
    {lowestStep, highestStep, {{{click, "cross section\n%1.point"}}}},
};

const mouseMode modes::cross{
    .number = 550, .output = trackFromFirst<noKeys | shiftHeld, shiftHeld>, .preview = preview, .help = help};
