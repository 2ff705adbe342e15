#pragma once

#include <array>

// Maps each layer of the table to a target layer. Numbers outside the table keep theirs.
class layerTranslator {
 public:
    layerTranslator();

    void mapLayer(int from, int to);
    void mapAll(int to) { targets.fill(to); }
    int map(int layer) const { return inTable(layer) ? targets[layer] : layer; }
    void invert();  // of several layers with one target, the highest wins

 private:
    static constexpr int size = 1024;
    static bool inTable(int layer) { return layer >= 0 && layer < size; }

    std::array<int, size> targets;
};
