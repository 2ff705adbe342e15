/*
 * Keeps layers on a shared technology level together while levels are computed from heights or an
 * empty one is closed.
 */
#include "layers/sharedLevels.h"

#include "layers/layers.h"

#include <vector>

void sharedLevels::followHeights() {
    struct companion {
        int number, leader;
        layerTypesType type;
    };
    std::vector<companion> companions;
    for (int n = 0; n < layers::count; ++n) {
        const int leader = layers::levelOf(n) < 0 ? n : layers::findLevel(layers::levelOf(n));
        const layerTypesType type = layers::at(n).type;
        if (leader != n && layers::at(leader).type == type) companions.push_back({n, leader, type});
    }
    // technologyLevelFrom3d() passes over layers without a type, so companions take up no level of
    // their own; afterwards they copy the new one of their leader.
    for (const companion& c : companions) layers::num[c.number].type = layerTypesType::none;
    layers::technologyLevelFrom3d();
    for (const companion& c : companions) {
        layers::num[c.number].type = c.type;
        layers::num[c.number].setTypeParameter(0, layers::levelOf(c.leader));
    }
}

void sharedLevels::close(int level) {
    if (level < 0) return;
    for (int n = 0; n < layers::count; ++n)
        if (layers::levelOf(n) == level) return;
    // With layers on levels 0, 1, 3 and 4, close(2) turns 3 and 4 into 2 and 3.
    for (int n = 0; n < layers::count; ++n)
        if (layers::levelOf(n) > level) layers::num[n].setTypeParameter(0, layers::levelOf(n) - 1);
}
