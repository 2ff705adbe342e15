/*
 * Opens the properties of the element under the pointer. Hovering picks an element and the marks
 * highlight it; a press picks one itself if none is hovered, then either steps to the next
 * candidate or starts the editing. While d.hoverFrozen is set, the hovering, the highlight and the
 * report of the element all pause.
 */
#include "database/cell.h"
#include "dialogs/selectElement.h"
#include "design/command.h"
#include "drawing/drawingField.h"
#include "drawing/editProperties.h"
#include "drawing/modes/overlay.h"
#include "drawing/modes/tracking.h"

// With Shift the user chooses from a list of what lies near.
static void edit(drawingField& d, int g) {
    // Taken before a dialog can open, since d.mousePos may move on while the user chooses.
    const QPoint p = d.mousePos;
    const auto work = [&] {
        elementList* node = d.hoverNode;
        if (g == shiftClick) node = selectElement::getElement(d.currentCell, p);
        editProperties(d, node, g == ctrlShiftClick);
        // The work ends with an empty selection, and the recorded deselectAll() brings a replay to
        // the same state.
        d.deselectAll();
    };
    letGo(d);
    changeWithoutUndo(d, work, {onDrawing("deselectAll()")});
    d.setFocus(Qt::OtherFocusReason);
}

static void cycle(drawingField& d) {
    if (!d.hoverNode) return startOver(d);
    d.pressState = cycling;
    withDesign(d, [&] { hoverPicked(d, pickNext(d, everything)); });
    d.prepareOutput();
    d.update();
}

static void press(drawingField& d, Qt::MouseButton button) {
    const int g = gesture(d, button);
    d.pressState = 0;
    // Done ahead of both branches: cycle starts over when nothing is hovered, and edit reads
    // d.hoverNode.
    if (g != 0 && !d.hoverNode) withDesign(d, [&] { hoverPicked(d, pickClicked(d, everything)); });
    if (g == ctrlClick || g == middleClick) return cycle(d);
    if (g != 0) edit(d, g);
}

static void marks(overlay& o) {
    if (!o.drawing.hoverFrozen) o.highlightHovered();
}

static void hover(drawingField& d) {
    if (d.step != 0 || d.hoverFrozen) return;
    hoverAnew(d, [&] { hoverPicked(d, pickHovered(d, everything)); });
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

const mouseMode modes::properties{
    .number = 400, .endsAtOnce = true, .press = press, .hover = hover, .output = output, .marks = marks, .help = help};
