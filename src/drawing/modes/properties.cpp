#include "database/cell.h"
#include "drawing/drawingField.h"
#include "drawing/modes/modes.h"
#include "drawing/modes/tracking.h"
#include "drawing/modes/overlay.h"

static void marks(overlay& o) {
    if (!o.drawing.hoverFrozen) o.highlightHovered();
}

static void hover(drawingField& d) {
    if (d.step != 0 || d.hoverFrozen) return;
    withDesign(d, [&] {
        QPoint p = d.enteredPoint(0);
        d.hoverNode = d.currentCell->nearestElement(d.mousePos, &p, true);
        d.setEnteredPoints({p});
    });
}

static void output(drawingField& d) {
    if (!d.hoverFrozen) tellKind(d, ": ");
}

static constexpr mouseHelpStep help[] = {
    {lowestStep,
     highestStep,
     {{{click, "Properties:\nopen dialog"},
       {shiftClick, "choose\nfrom list"},
       {ctrlClick, "next\nelement"},
       {ctrlShiftClick, "Properties:\nbasic editing"}}}},
};

const mouseMode modes::properties{.number = 400, .hover = hover, .output = output, .marks = marks, .help = help};
