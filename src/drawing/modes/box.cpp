#include "drawing/drawingField.h"
#include "drawing/modes/modes.h"
#include "drawing/modes/overlay.h"

static void preview(overlay& o) {
    if (o.step != 1) return;
    const bool centred = o.drawing.keyModifiers == Qt::ControlModifier ||
                         o.drawing.keyModifiers == (Qt::ControlModifier | Qt::ShiftModifier);
    o.rectangle(centred ? drawingField::makeDotPaintEvent(o.mouse, o.point(0))
                        : drawingField::makeRectPaintEvent(o.mouse, o.point(0)));
}

static constexpr mouseHelpStep help[] = {
    {0, 0, {{{click, "Box: 1.corner"}, {ctrlClick, "Box: center"}, {middleClick, "end mode"}}}},
    {lowestStep,
     highestStep,
     {{{click, "Box: 2.corner"},
       {shiftClick, "square"},
       {ctrlClick, "centered\nbox"},
       {ctrlShiftClick, "centered\nsquare"},
       {middleClick, "abort"}}}},
};

const mouseMode modes::box{.number = 100, .preview = preview, .help = help};
