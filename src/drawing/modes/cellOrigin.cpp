#include "design/command.h"
#include "drawing/drawingField.h"
#include "drawing/modes/modes.h"
#include "drawing/modes/tracking.h"

static void press(drawingField& d, Qt::MouseButton button) {
    if (gesture(d, button) != click) return;
    const QPoint origin = snapPointer(d);
    const auto work = [&] {
        d.setEnteredPoints({origin});
        d.step = 1;
        d.moveOrigin();
    };
    if (!changeWithoutUndo(d, work, statements({origin}, "moveOrigin()"))) return;
    d.EIP_StopGui();
    leaveMode(d);
}

static constexpr mouseHelpStep help[] = {
    {lowestStep, highestStep, {{{click, "set cell\norigin"}}}},
};

const mouseMode modes::cellOrigin{.number = 315, .press = press, .output = trackSnapped<noKeys>, .help = help};
