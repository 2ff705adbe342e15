#include "drc/checkRun.h"

void designRules::layerCombination(int layer1, int layer2, int layer3, int layer4, int layer5) {
    const std::vector<int> layers = checkRun::used({layer1, layer2}, {layer3, layer4, layer5});
    QString statement = ruleCall("layerCombination", layer1, layer2);
    for (std::size_t i = 2; i < layers.size(); i++)
        statement.insert(statement.size() - 1, "," + QString::number(layers[i]));
    check(134, statement, [=](checkRun& run) {
        run.judge(run.combined({{"A*B*C*D*E", layers}}), [](element& e, findings& found) {
            found.keepFirst();
            found.reportFirstInList(e);
            found.errors = 1;
        });
    });
}
