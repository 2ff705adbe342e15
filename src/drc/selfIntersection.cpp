#include "design/layoutDesign.h"
#include "drc/checkRun.h"

void designRules::noSelfintersectionOnLayer(int layer) {
    check(350, ruleCall("noSelfintersectionOnLayer", layer), [=](checkRun& run) {
        run.judge(run.drawn({layer}), [](element& e, findings& found) {
            if (e.drcSelfintersection(&found)) return;
            found.reportFirst(e);
            found.errors = 1;
        });
    });
}

void designRules::noSelfintersectionOnActiveLayer() { noSelfintersectionOnLayer(design->activeLayer); }
