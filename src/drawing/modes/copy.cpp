#include "drawing/modes/modes.h"
#include "drawing/modes/tracking.h"
#include "drawing/modes/overlay.h"

static void preview(overlay& o) {
    if (o.step < 1) return;
    o.line(o.mouse, o.point(0));
    o.movedSelection(o.moved());
}

static constexpr mouseHelpStep help[] = {
    {0,
     0,
     {{{click, "Copy: source\npoint"}, {shiftClick, "copy by"}, {ctrlClick, "end mode"}, {middleClick, "end mode"}}}},
    {1,
     1,
     {{{click, "set destination\npoint"},
       {shiftClick, "perpendicular\ncopy"},
       {ctrlClick, "repeat copy"},
       {middleClick, "repeat copy"}}}},
};

const mouseMode modes::copy{
    .number = 330, .output = trackFromFirst<noKeys | shiftHeld, shiftHeld>, .preview = preview, .help = help};
