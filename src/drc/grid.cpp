/*
 * Tests the drawn shapes of a layer against a grid. One that is off it is reported as a whole and
 * counts as one error.
 */
#include "drc/checkRun.h"

void designRules::onGrid(int grid, int layer) {
    if (grid < 1) return refuse(QT_TRANSLATE_NOOP("drc", "The grid has to be at least one database unit."));
    check(203, call("onGrid", grid, on(layer)), [=](checkRun& run) {
        const auto test = [=](element& e, findings& found) {
            if (e.drcOnGrid(grid, layer)) return;
            found.reportFirst(e);
            found.errors = 1;
        };
        run.judge(run.drawn({layer}), test, grid);
    });
}
