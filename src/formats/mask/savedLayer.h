#pragma once

#include <map>

class element;

// The layer and datatype under which a shape goes into a GDSII or OASIS file.
struct savedLayer {
    // `fileLayerOf`: of the design. `mapped`: by the mapping of the layer table, where it has the layer.
    savedLayer(const element* e, const std::map<int, int>& fileLayerOf, bool mapped);

    int layer, datatype;
};

// Whether a shape lies on no enabled layer: the settings of a format can leave such shapes out.
bool onDisabledLayer(const element* e);
