/*
 * Looks for notches and, if asked, for slots in the outline of each shape. Both tests run even
 * when the first one fails, so a shape can add two errors.
 */
#include "drc/checkRun.h"

void designRules::minimumNotchOnLayer(int size, int layer, bool mergeBefore, bool testSlots) {
    check(124, call("minimumNotchOnLayer", size, on(layer), mergeBefore, testSlots), [=](checkRun& run) {
        run.judge(run.shapes(layer, mergeBefore), [=](element& e, findings& found) {
            const std::unique_ptr<element> outline = outlined(std::unique_ptr<element>(e.copy()));
            found.errors += !outline->drcNotch(size, &found);
            found.errors += testSlots && !outline->drcSlot(size, &found);
            if (found.errors > 0) found.keepFirst();
        });
    });
}
