/*
 * Looks for shapes on a layer whose outline crosses itself, and reports them under number 350. The
 * variant for the active layer only looks up its number and passes it on.
 */
#include "design/layoutDesign.h"
#include "drc/checkRun.h"

#include <QCoreApplication>

void designRules::noSelfintersectionOnLayer(int layer) {
    check(350, call("noSelfintersectionOnLayer", on(layer)), [=, this](checkRun& run) {
        if (const int repaired = design->repairedPolygons; repaired > 0)
            run.remark(QCoreApplication::translate("checkRun",
                                                   "self-intersections that were repaired when the file was read: %1")
                           .arg(repaired));
        run.judge(run.drawn({layer}), [](element& e, findings& found) {
            if (e.drcSelfintersection(&found)) return;
            // Errors is set and not added to, so a shape counts once whatever the test has counted
            // in it.
            found.reportFirst(e);
            found.errors = 1;
        });
    });
}

void designRules::noSelfintersectionOnActiveLayer() { noSelfintersectionOnLayer(design->activeLayer); }
