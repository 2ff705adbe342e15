#include "drawing/modes/modes.h"

// Collects points for a command that is typed or replayed.

static constexpr mouseHelpStep help[] = {
    {lowestStep, 0, {{{click, "%1.point"}, {ctrlClick, "end mode"}, {middleClick, "end mode"}}}},
    {1,
     highestStep,
     {{{click, "%1.point"},
       {shiftClick, "perpendicular\npoint"},
       {ctrlClick, "abort"},
       {ctrlShiftClick, "clear last\npoint"},
       {middleClick, "abort"}}}},
};

const mouseMode modes::command{.number = 1, .help = help};
