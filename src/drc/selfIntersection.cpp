#include "design/layoutDesign.h"
#include "drc/checkRun.h"

void designRules::noSelfintersectionOnLayer(int layer) {
    check(350, ruleCall("noSelfintersectionOnLayer", layer), [=](checkRun& run) {
        run.judge(
            run.drawn({layer}), [](element& e, drcReporter* report) { return e.drcSelfintersection(report); },
            [&](element& e) {
                run.reportError(&e);
                run.error++;
            });
    });
}

void designRules::noSelfintersectionOnActiveLayer() { noSelfintersectionOnLayer(design->activeLayer); }
