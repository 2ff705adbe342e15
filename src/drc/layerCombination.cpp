#include "drc/checkRun.h"

void designRules::layerCombination(int layer1, int layer2, int layer3, int layer4, int layer5) {
    QString statement = ruleCall("layerCombination", layer1, layer2);
    for (int layer : {layer3, layer4, layer5})
        if (layer >= 0) statement.insert(statement.size() - 1, "," + QString::number(layer));
    check(134, statement, [=](checkRun& run) {
        run.judge(run.combined({{"A*B*C*D*E", {layer1, layer2, layer3, layer4, layer5}}}),
                  [](element& e, findings& found) {
                      found.keepFirst();
                      found.reportFirstInList(e);
                      found.errors = 1;
                  });
    });
}
