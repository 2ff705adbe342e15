#include "drc/checkRun.h"

void designRules::minimumNotchOnLayer(int size, int layer, bool mergeBefore, bool testSlots) {
    const auto outline = [](element& e) { return outlined(std::unique_ptr<element>(e.copy())); };
    const auto hasNotch = [=](element& e, drcReporter* report) { return !outline(e)->drcNotch(size, report); };
    const auto hasSlot = [=](element& e, drcReporter* report) {
        return testSlots && !outline(e)->drcSlot(size, report);
    };
    check(124, ruleCall("minimumNotchOnLayer", size, layer, mergeBefore, testSlots), [&](checkRun& run) {
        run.judge(
            run.shapes(layer, mergeBefore),
            [&](element& e, drcReporter* report) {
                const bool notch = hasNotch(e, report), slot = hasSlot(e, report);
                return !notch && !slot;
            },
            [&](element& e) {
                silentReporter nobody;
                run.keep(e);
                run.error += hasNotch(e, &nobody) + hasSlot(e, &nobody);
            });
    });
}
