/*
 * Lists shapes whose outline has holes, one error for each shape however many holes it has. Boxes
 * are passed before an outline is built.
 */
#include "drc/checkRun.h"

void designRules::noHolesOnLayer(int layer, bool mergeBefore) {
    check(123, call("noHolesOnLayer", on(layer), mergeBefore), [=](checkRun& run) {
        run.judge(run.shapes(layer, mergeBefore), [](element& e, findings& found) {
            if (e.isBox() || !outlined(std::unique_ptr<element>(e.copy()))->hasHoles()) return;
            found.keepFirst();
            found.reportFirstInList(e);
            found.errors = 1;
        });
    });
}
