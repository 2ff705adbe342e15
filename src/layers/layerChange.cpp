/*
 * Carries a change over member by member, writing only where the layer still has the old value.
 * Name and namer count as one.
 */
#include "layers/layerChange.h"

#include "layers/layer.h"

void changeLayer(layer* l, const layer& from, const layer& to) {
    const bool isSame = l->getName() == from.name && l->namedBy == from.namedBy;
    if (isSame && (from.name != to.name || from.namedBy != to.namedBy)) {
        to.namedBy == namer::file ? l->nameByFile(to.name, l->pen.color()) : l->setName(to.name);
        // setName() records the user, whoever `to` names.
        l->namedBy = to.namedBy;
    }
    // From style 3 to 5, a layer with 3 gets 5, but one with 9 keeps it.
    const auto set = [&](auto... members) {
        ((l->*members == from.*members ? void(l->*members = to.*members) : void()), ...);
    };
    set(&layer::pen, &layer::style, &layer::visible, &layer::enabled, &layer::locked, &layer::level3d,
        &layer::thickness3d, &layer::shortkey, &layer::mapToLayer, &layer::mapToDatatype, &layer::type,
        &layer::typeParameters);
}
