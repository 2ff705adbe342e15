#include "drawing/modes/modes.h"
#include "drawing/modes/tracking.h"

static constexpr mouseHelpStep help[] = {
    {lowestStep, highestStep, {{{click, "Text: origin"}, {ctrlClick, "end mode"}, {middleClick, "end mode"}}}},
};

const mouseMode modes::text{.number = 140, .output = trackSnapped<anyKeys>, .help = help};
