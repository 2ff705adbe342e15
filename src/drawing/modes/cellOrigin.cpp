#include "drawing/modes/modes.h"
#include "drawing/modes/tracking.h"

static constexpr mouseHelpStep help[] = {
    {lowestStep, highestStep, {{{click, "set cell\norigin"}}}},
};

const mouseMode modes::cellOrigin{.number = 315, .output = trackSnapped<noKeys>, .help = help};
