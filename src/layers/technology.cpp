#include "layers/layers.h"

#include <algorithm>
#include <map>

static constexpr int globalLevel = -2;

static bool typed(int n) { return layers::num[n].type != layerTypesType::none; }
static void setLevel(int n, int level) { layers::num[n].setTypeParameter(0, level); }

void layers::technologyLayerRemoveAll() {
    for (layer& l : num) l.setType(layerTypesType::none);
}

void layers::technologyLayerAdd(int number, int type) { getNum(number)->setType(type); }

void layers::technologyLayerSetParameter(int number, int index, int value) {
    getNum(number)->setTypeParameter(index, value);
}

static int conductorParameter(int number, int index) {
    const layer& l = layers::at(number);
    return l.type == layerTypesType::conductor ? l.getTypeParameter(index) : -1;
}
int layers::technologyLayerConductorSize(int number) { return conductorParameter(number, 1); }
int layers::technologyLayerConductorSpaceing(int number) { return conductorParameter(number, 2); }

int layers::maxLevel() {
    int highest = -1;
    for (int n = 0; n < count; ++n)
        if (typed(n)) highest = std::max(highest, levelOf(n));
    return highest;
}

// Of layers that share a level, the thickest one is the metal, and the others have its labels and pins.
int layers::findLevel(int level) {
    int found = -1, global = -1;
    for (int n = 0; n < count; ++n) {
        if (!typed(n)) continue;
        if (levelOf(n) == level && (found < 0 || num[n].thickness3d > num[found].thickness3d)) found = n;
        if (levelOf(n) == globalLevel) global = n;
    }
    return found < 0 ? global : found;
}

int layers::globalVia() {
    for (int n = 0; n < count; ++n)
        if (typed(n) && levelOf(n) == globalLevel) return n;
    return -1;
}

QList<int> layers::conductorLayers() {
    QList<int> found;
    for (int n = count - 1; n >= 0; --n)
        if (num[n].type == layerTypesType::conductor) found << n;
    return found;
}

QList<int> layers::viaLevels() {
    // One pass for all levels: the layer of a level is its lowest-numbered one, the global via stands in for none.
    std::map<int, int> layerOf;
    int global = -1;
    for (int n = 0; n < count; ++n)
        if (typed(n)) {
            layerOf.try_emplace(levelOf(n), n);
            if (levelOf(n) == globalLevel) global = n;
        }
    QList<int> found;
    for (int level = std::min(maxLevel(), 1 << 20); level >= 0; --level) {
        const auto at = layerOf.find(level);
        const int n = at == layerOf.end() ? global : at->second;
        if (n >= 0 && num[n].type == layerTypesType::via) found << level;
    }
    return found;
}

void layers::checkLayer() {
    std::multimap<int, int> byLevel;
    for (int n = count - 1; n >= 0; --n)  // layers of one level: the highest number comes first
        if (typed(n) && levelOf(n) >= 0 && levelOf(n) < count) byLevel.emplace(levelOf(n), n);

    const bool global = globalVia() >= 0;
    int next = 0, previous = -1;
    for (const auto& [level, n] : byLevel) {
        // The global via keeps one free level wherever some were missing between two layers.
        if (global && next > 0 && level > previous + 1) ++next;
        setLevel(n, next++);
        previous = level;
    }
}

// How far what a via reaches may lie off it, since heights are rounded. Where the unit is coarse, other layers are
// near.
static int nearly(int via) { return std::min(10, layers::num[via].thickness3d / 10); }

// A via reaches down to whatever its cut meets: one that lands on a lower layer as well begins below it. What counts is
// the conductor at its upper end, above which it doesn't go.
static int heightInOrder(int via) {
    const std::int64_t end = std::int64_t(layers::num[via].level3d) + layers::num[via].thickness3d;
    int height = layers::num[via].level3d;
    for (const int n : layers::conductorLayers()) {
        const layer& l = layers::num[n];
        const bool isReached = l.level3d <= end + nearly(via) && end <= std::int64_t(l.level3d) + l.thickness3d;
        if (isReached) height = std::max(height, l.level3d);
    }
    return height;
}

void layers::technologyLevelFrom3d() {
    const int global = globalVia();
    std::multimap<std::pair<int, bool>, int> inOrder;  // a via comes before the conductor that it reaches
    for (int n = 0; n < count; ++n) {
        if (!typed(n) || levelOf(n) == globalLevel) continue;
        const int height = num[n].type == layerTypesType::via ? heightInOrder(n) : num[n].level3d;
        inOrder.emplace(std::pair(height, height == num[n].level3d), n);
    }

    const auto upperEnd = [](int n) { return std::int64_t(num[n].level3d) + num[n].thickness3d; };
    int next = 0;
    std::int64_t top = INT64_MIN;
    for (const auto& [height, n] : inOrder) {
        // The global via connects two layers that it reaches and that lie apart: a level stays free for it.
        const bool spans = global >= 0 && num[global].level3d <= top && top <= upperEnd(global);
        if (next > 0 && spans && top < std::int64_t(num[n].level3d) - nearly(global)) ++next;
        setLevel(n, next++);
        top = std::max(top, upperEnd(n));
    }
}
