/*
 * Takes the area that all used layers have in common. What is left of it is the violation itself,
 * so each resulting shape is listed without a further test.
 */
#include "drc/checkRun.h"

void designRules::layerCombination(int layer1, int layer2, int layer3, int layer4, int layer5) {
    const std::vector<int> layers = checkRun::used({layer1, layer2}, {layer3, layer4, layer5});
    check(134, call("layerCombination", ruleCall::onLayers{layers}), [=](checkRun& run) {
        run.judge(run.combined({{"A*B*C*D*E", layers}}), [](element& e, findings& found) {
            found.keepFirst();
            found.reportFirstInList(e);
            found.errors = 1;
        });
    });
}
