/*
 * Checks edge directions and corner angles by letting each element test itself. The three rules
 * differ only in the element method they pass on; edgesAndCorners runs it on the shapes of the
 * layer and turns a failed test into findings.
 */
#include "drc/checkRun.h"

// Directions of edges, and how far an outline turns at its corners.

void designRules::edgesAndCorners(const ruleCall& call, int layer, bool mergeBefore,
                                  const std::function<bool(element&, drcReporter*)>& passes) {
    check(125, call, [&](checkRun& run) {
        run.judge(run.shapes(layer, mergeBefore), [&](element& e, findings& found) {
            if (passes(e, &found)) return;
            // The test may have put findings of its own in front; the whole shape follows them.
            // However many corners fail, the shape counts as one error.
            found.reportFirst(e);
            found.errors = 1;
        });
    });
}

void designRules::angle90OnLayer(int layer, bool mergeBefore) {
    edgesAndCorners(call("angle90OnLayer", on(layer), mergeBefore), layer, mergeBefore,
                    [](element& e, drcReporter* report) { return e.drcAngle90(report); });
}

void designRules::angle45OnLayer(int layer, bool mergeBefore) {
    edgesAndCorners(call("angle45OnLayer", on(layer), mergeBefore), layer, mergeBefore,
                    [](element& e, drcReporter* report) { return e.drcAngle45(report); });
}

void designRules::maximumAngleOnLayer(double degrees, int layer, bool mergeBefore) {
    edgesAndCorners(call("maximumAngleOnLayer", degrees, on(layer), mergeBefore), layer, mergeBefore,
                    [=](element& e, drcReporter* report) { return e.drcAngle(degrees, report); });
}
