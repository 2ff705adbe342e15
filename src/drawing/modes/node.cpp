#include "drawing/modes/modes.h"
#include "drawing/modes/overlay.h"

// Shows what belongs to a node, a device or a cell of the netlist; the picture itself highlights it.

static void marks(overlay& o) { o.highlightHovered(); }

static constexpr mouseHelpStep help[] = {
    {lowestStep, highestStep, {{{click, "show node"}}}},
};

const mouseMode modes::node{.number = 170, .marks = marks, .help = help};
