#pragma once

#include "layers/layer.h"

#include <vector>

// What readers change in the layer table while they read, as it was when the object was made: names and roles.
class layersBefore {
 public:
    layersBefore();
    void putBack() const;

 private:
    struct layerBefore {
        QString name;
        layerTypesType type;
        QList<int> typeParameters;
    };
    std::vector<layerBefore> all;
};
