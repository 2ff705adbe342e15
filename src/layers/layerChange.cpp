#include "layers/layerChange.h"

#include "layers/layer.h"

void changeLayer(layer* l, const layer& from, const layer& to) {
    if (l->getName() == from.name) l->setName(to.name);
    const auto set = [&](auto... members) {
        ((l->*members == from.*members ? void(l->*members = to.*members) : void()), ...);
    };
    set(&layer::pen, &layer::style, &layer::visible, &layer::enabled, &layer::locked, &layer::level3d,
        &layer::thickness3d, &layer::shortkey, &layer::mapToLayer, &layer::mapToDatatype, &layer::type,
        &layer::typeParameters);
}
