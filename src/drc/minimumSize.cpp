/*
 * Measures each shape, merged before if asked. A shape that fails counts as one error, however
 * many markers drcMinSize adds.
 */
#include "drc/checkRun.h"

void designRules::minimumSize(int size, int layer, bool mergeBefore, bool sharpAngles) {
    check(132, call("minimumSize", size, on(layer), mergeBefore, sharpAngles), [=](checkRun& run) {
        run.judge(run.shapes(layer, mergeBefore), [=](element& e, findings& found) {
            if (e.drcMinSize(size, &found, sharpAngles)) return;
            found.keepFirst();
            found.errors = 1;
        });
    });
}
