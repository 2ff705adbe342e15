/*
 * A plain click moves the origin to the snapped pointer position. While editInPlaceStack holds
 * something the change goes through changeWithoutUndo, otherwise through changeCells. Editing in
 * place ends and the mode closes only after the change succeeded, so a refused one can be clicked
 * again.
 */
#include "design/command.h"
#include "drawing/drawingField.h"
#include "drawing/modes/tracking.h"
#include "layoutwindow/changeSelection.h"

static void press(drawingField& d, Qt::MouseButton button) {
    if (gesture(d, button) != click) return;
    const QPoint origin = snapPointer(d);
    const auto work = [&d, origin] { d.moveOriginTo(origin); };
    const QStringList recorded = statements({origin}, "moveOrigin()");
    const bool inPlace = !d.editInPlaceStack.isEmpty();
    if (!(inPlace ? changeWithoutUndo(d, work, recorded) : changeCells(d, work, recorded))) return;
    d.EIP_StopGui();
    leaveMode(d);
}

static constexpr mouseHelpStep help[] = {
    {lowestStep, highestStep, {{{click, "set cell\norigin"}}}},
};

const mouseMode modes::cellOrigin{.number = 315, .press = press, .output = trackSnapped<noKeys>, .help = help};
