#include "layers/layersBefore.h"

#include "layers/layers.h"

layersBefore::layersBefore() {
    for (const layer& l : layers::num) all.push_back({l.getName(), l.type, l.typeParameters});
}

void layersBefore::putBack() const {
    for (int n = 0; n < layers::count; ++n) {
        layers::num[n].setName(all[n].name);
        layers::num[n].type = all[n].type;
        layers::num[n].typeParameters = all[n].typeParameters;
    }
}
