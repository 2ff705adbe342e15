#include "drawing/modes/modes.h"

static constexpr mouseHelpStep help[] = {
    {lowestStep, highestStep, {{{click, "set cell\norigin"}}}},
};

const mouseMode modes::cellOrigin{.number = 315, .help = help};
