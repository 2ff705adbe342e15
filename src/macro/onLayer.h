#pragma once

#include "database/datatype.h"
#include "layers/layers.h"
#include "macro/failure.h"

#include <tuple>

// A layer that macros give to shapes: they have 16 bits for it, where a larger number would turn into another layer.
inline int checkedLayer(int layer) {
    if (!layers::contains(layer)) throw failure::outOfRange;
    return layer;
}

inline int checkedDatatype(int type) {
    if (!isDatatype(type)) throw failure::outOfRange;
    return type;
}

// A call whose parameters at these places are layers that shapes come to lie on.
template <class T, int... places, class base, class result, class... A>
auto onLayer(result (base::*call)(A...)) {
    return [call](T* o, A... a) -> result {
        (checkedLayer(std::get<places>(std::tie(a...))), ...);
        return (o->*call)(a...);
    };
}
