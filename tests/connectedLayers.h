#pragma once

#include "layers/layers.h"

#include <utility>

// The technology gets two conductors and the contact between them, and loses all others.
inline void connectLayers(int lower, int contact, int upper) {
    layers::technologyLayerRemoveAll();
    for (const auto& [layer, level] : {std::pair(lower, 0), {contact, 1}, {upper, 2}}) {
        layers::technologyLayerAdd(layer, layer == contact ? 1 : 2);
        layers::technologyLayerSetParameter(layer, 0, level);
    }
}
