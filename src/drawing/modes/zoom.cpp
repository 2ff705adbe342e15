#include "drawing/drawingField.h"
#include "drawing/modes/overlay.h"
#include "drawing/modes/tracking.h"

// A drag to the right zooms in, one to the left zooms out; a sign beside the pointer tells which.

static void press(drawingField& d, Qt::MouseButton button) {
    const int g = gesture(d, button);
    if (g == middleClick || g == ctrlClick) return leaveMode(d);
    d.pressState = g == click ? 1 : -1;  // only its own press makes a release zoom
    if (g == click) d.setEnteredPoints({d.mousePos, d.mousePixel});
}

static void release(drawingField& d, QPoint position) {
    if (std::exchange(d.pressState, -1) != 1) return;
    const QPoint from = d.enteredPoint(0);
    d.zoomPos(position.x(), position.y(), from.x(), from.y());
}

static void output(drawingField& d) {
    if (leftHeld(d) && d.pressState == 1) return tellFrom(d, d.enteredPoint(0));
    tell(d);
}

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

const mouseMode modes::zoom{
    .number = 200, .drags = true, .press = press, .output = output, .release = release, .marks = marks, .help = help};
