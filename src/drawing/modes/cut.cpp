/*
 * Cuts the selection along a line through two clicked points. The first click is stored, the
 * second, perpendicular to the first if Shift is held, runs cutSelect inside changeSelection and
 * records both points. Ctrl or the middle button drops the first point or leaves the mode.
 */
#include "database/cell.h"
#include "drawing/drawingField.h"
#include "drawing/modes/overlay.h"
#include "drawing/modes/tracking.h"
#include "layoutwindow/changeSelection.h"

static void cut(drawingField& d, bool straight) {
    const QPoint first = d.enteredPoint(0);
    snapPointer(d);
    if (straight) d.mousePos = drawingField::perpendicular(d.mousePos, first);
    // Copied now, so that the change and its recorded statement use the same point whatever the
    // mouse does meanwhile.
    const QPoint second = d.mousePos;
    const auto work = [=, &d] { d.currentCell->cutSelect(second, first); };
    // The first point is kept if the change fails, and the next click tries again.
    if (changeSelection(d, work, statements({first, second}, "cut()"))) d.step = 0;
}

static void press(drawingField& d, Qt::MouseButton button) {
    const int g = gesture(d, button);
    if (g == ctrlClick || g == middleClick) return startOverOrLeave(d);
    if (g != click && g != shiftClick) return;
    d.step == 0 ? enterFirst(d) : cut(d, g == shiftClick);
}

static constexpr mouseHelpStep help[] = {
    {0, 0, {{{click, "Cut:\npoint %1"}, {ctrlClick, "end mode"}, {middleClick, "end mode"}}}},
    {1, 1, {{{click, "cut"}, {shiftClick, "perpendicular\ncut"}, {ctrlClick, "abort"}, {middleClick, "abort"}}}},
    {lowestStep, highestStep, {{{click, "Cut:\npoint %1"}}}},
};

const mouseMode modes::cut{.number = 340,
                           .press = press,
                           .output = trackFromFirst<noKeys | shiftHeld, shiftHeld>,
                           .preview = previewLine,
                           .help = help};
