#include "drawing/drawingField.h"
#include "drawing/modes/modes.h"
#include "drawing/modes/overlay.h"

// A drag to the right zooms in, one to the left zooms out; a sign beside the pointer tells which.

static void marks(overlay& o) {
    if (!(o.drawing.mouseButtons & Qt::LeftButton)) return;
    const QPoint at = o.pixel(o.mouse);
    const int pressedX = o.point(1).x();  // a widget pixel
    o.painter.drawLine(at + QPoint(3, -5), at + QPoint(7, -5));
    if (o.drawing.mousePixel.x() >= pressedX) o.painter.drawLine(at + QPoint(5, -7), at + QPoint(5, -3));
}

static constexpr mouseHelpStep help[] = {
    {lowestStep,
     highestStep,
     {{{drag, "-> zoom in\n<- zoom out"}, {ctrlClick, "end mode"}, {middleClick, "end mode"}}}},
};

const mouseMode modes::zoom{.number = 200, .marks = marks, .help = help};
