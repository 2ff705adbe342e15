/*
 * Two clicks define the line of the cut, the second one perpendicular to the first with Shift. The
 * section is then built inside makeFromShown together with its recorded statement, and on success
 * the list of cells is announced as changed and the mode ends. A failed attempt keeps the first
 * point, so the second can be set again.
 */
#include "drawing/drawingField.h"
#include "drawing/modes/overlay.h"
#include "drawing/modes/tracking.h"
#include "layoutwindow/changeSelection.h"

// Shows the layers along a line from the side, in a cell of its own. The cell that was cut is the previous one then.

static void section(drawingField& d, bool straight) {
    const QPoint first = d.enteredPoint(0);
    snapPointer(d);
    if (straight) d.mousePos = drawingField::perpendicular(d.mousePos, first);
    const QPoint second = d.mousePos;
    const auto work = [&d, first, second] {
        d.preparePreviousCell();
        d.crossSection(first, second);
    };
    if (!makeFromShown(d, work, statements({first, second}, "crossSection()"))) return;
    emit d.cellsChange();
    leaveMode(d);
}

static void press(drawingField& d, Qt::MouseButton button) {
    const int g = gesture(d, button);
    if (g == ctrlClick || g == middleClick) return startOver(d);
    if (g != click && g != shiftClick) return;
    d.step == 0 ? enterFirst(d) : section(d, g == shiftClick);
}

// The second range covers step 1 as well; the entry before it has the fuller text for that step.
static constexpr mouseHelpStep help[] = {
    {1,
     1,
     {{{click, "cross section:\npoint %1"},
       {shiftClick, "perpendicular\ncross section"},
       {ctrlClick, "abort"},
       {middleClick, "abort"}}}},
    {lowestStep, highestStep, {{{click, "cross section:\npoint %1"}}}},
};

const mouseMode modes::cross{.number = 550,
                             .press = press,
                             .output = trackFromFirst<noKeys | shiftHeld, shiftHeld>,
                             .preview = previewLine,
                             .help = help};
