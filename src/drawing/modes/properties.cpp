#include "drawing/drawingField.h"
#include "drawing/modes/modes.h"
#include "drawing/modes/overlay.h"

static void marks(overlay& o) {
    if (!o.drawing.hoverFrozen) o.highlightHovered();
}

static constexpr mouseHelpStep help[] = {
    {lowestStep,
     highestStep,
     {{{click, "Properties:\nopen dialog"},
       {shiftClick, "choose\nfrom list"},
       {ctrlClick, "next\nelement"},
       {ctrlShiftClick, "Properties:\nbasic editing"}}}},
};

const mouseMode modes::properties{.number = 400, .marks = marks, .help = help};
