#include "database/cell.h"
#include "drawing/modes/modes.h"
#include "drawing/modes/tracking.h"
#include "drawing/modes/overlay.h"

// Shows what belongs to a node, a device or a cell of the netlist; the picture itself highlights it.

static void marks(overlay& o) { o.highlightHovered(); }

static void track(drawingField& d) {
    if (held(d) == noKeys) {
        d.hoverNode = nullptr;
        withDesign(d, [&] { d.hoverNode = d.currentCell->nearestForm(d.mousePos, false); });
    }
    trackFromFirst<anyKeys, shiftHeld | ctrlShiftHeld>(d);
}

static constexpr mouseHelpStep help[] = {
    {lowestStep, highestStep, {{{click, "show node"}}}},
};

const mouseMode modes::node{.number = 170, .output = track, .marks = marks, .help = help};
