#pragma once

#include "database/box.h"
#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "database/path.h"
#include "database/polygon.h"
#include "database/shapeMemory.h"
#include "database/txt.h"

#include <tuple>
#include <typeinfo>

// Every kind of element that a design can hold. A test takes each of them through all writers, the clipboard and undo.
using elementKinds = std::tuple<box, path, polygon, txt, cellref, cellrefArray>;

static_assert([]<class... Kinds>(const std::tuple<Kinds...>*) {
    return ((sizeof(Kinds) <= shapeMemory::largest) && ...);
}(static_cast<const elementKinds*>(nullptr)));

template <class Use, class... Kinds>
void inItsKind(element& e, Use use, const std::tuple<Kinds...>*) {
    ((typeid(e) == typeid(Kinds) ? use(static_cast<Kinds&>(e)) : void()), ...);
}

// Calls use(e) with the class of an element.
template <class Use>
void inItsKind(element& e, Use use) {
    inItsKind(e, use, static_cast<const elementKinds*>(nullptr));
}
