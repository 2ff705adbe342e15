/*
 * Compares the area or perimeter of each shape with a limit and reports the whole shape as one
 * error when it lies beyond. Each rule builds a predicate for passing and gives it to measure,
 * which skips texts.
 */
#include "database/outlines.h"
#include "design/layoutDesign.h"
#include "drc/checkRun.h"

// Area and perimeter of a shape against a limit.

void designRules::measure(int helpCode, const ruleCall& call, int layer, bool mergeBefore,
                          const std::function<bool(element&)>& passes) {
    check(helpCode, call, [&](checkRun& run) {
        run.judge(run.shapes(layer, mergeBefore), [&](element& e, findings& found) {
            if (e.isText() || passes(e)) return;
            found.reportFirst(e);
            found.errors = 1;
        });
    });
}

// In square database units, a little below or above: what the user typed has no exact counterpart there.
static constexpr double tolerance = 1e-9;

void designRules::minimumAreaOnLayer(int layer, double area, bool mergeBefore) {
    // Dividing twice turns square user units into square database units: with userunits at 0.001,
    // an area of 2 becomes 2000000.
    const double limit = area / design->userunits / design->userunits;
    // For a limit of 2000000 the tolerance is 0.002, so an area of 1999999.999 still passes.
    measure(127, call("minimumAreaOnLayer", on(layer), area, mergeBefore), layer, mergeBefore,
            [=](element& e) { return !(e.areaSelected() < limit - std::abs(limit) * tolerance); });
}

void designRules::maximumAreaOnLayer(int layer, double area, bool mergeBefore) {
    const double limit = area / design->userunits / design->userunits;
    measure(127, call("maximumAreaOnLayer", on(layer), area, mergeBefore), layer, mergeBefore,
            [=](element& e) { return !(e.areaSelected() > limit + std::abs(limit) * tolerance); });
}

void designRules::minimumPerimeterOnLayer(int layer, int limit, bool mergeBefore) {
    // Perimeter limits are compared as given, without userunits or tolerance; a perimeter equal to
    // the limit passes.
    measure(128, call("minimumPerimeterOnLayer", on(layer), limit, mergeBefore), layer, mergeBefore,
            [=](element& e) { return !(perimeterOf(e) < limit); });
}

void designRules::maximumPerimeterOnLayer(int layer, int limit, bool mergeBefore) {
    measure(128, call("maximumPerimeterOnLayer", on(layer), limit, mergeBefore), layer, mergeBefore,
            [=](element& e) { return !(perimeterOf(e) > limit); });
}
