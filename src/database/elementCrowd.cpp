#include "database/elementCrowd.h"

#include "database/box.h"
#include "database/elementCount.h"
#include "database/polygon.h"
#include "layers/layers.h"

#include <typeinfo>

// Calls common(shape) for boxes and polygons, with their class, and other(element) for the rest.
template <class Common, class Other>
static void each(std::span<element* const> crowd, Common common, Other other) {
    for (element* one : crowd) {
        element& e = *one;
        const std::type_info* const kind = &typeid(e);
        if (kind == &typeid(polygon))
            common(static_cast<polygon&>(e));
        else if (kind == &typeid(box))
            common(static_cast<box&>(e));
        else
            other(e);
    }
}

// Shapes on the layers for which may(layer) is true. Where selected and other shapes alternate, the processor would
// guess a branch wrong each time.
template <class May>
static auto setWhere(May may, bool on) {
    return [=](auto& shape) {
        const bool changes = may(layers::at(shape.layerNum));
        shape.select = changes ? on : shape.select;
        if (changes) shape.clearAllPSelect();
    };
}

void elementCrowd::selectAll(std::span<element* const> crowd) {
    const auto isFree = [](const layer& l) { return !l.locked; };
    each(crowd, setWhere(isFree, true), [](element& e) { e.selectAll(); });
}

void elementCrowd::deselectAll(std::span<element* const> crowd) {
    const auto always = [](const layer&) { return true; };
    each(crowd, setWhere(always, false), [](element& e) { e.deselectAll(); });
}

void elementCrowd::selectEnclosed(std::span<element* const> crowd, bool on) {
    const auto isSelectable = [](const layer& l) { return l.visible & !l.locked; };
    each(crowd, setWhere(isSelectable, on), [on](element& e) { e.selectEnclosed(on); });
}

void elementCrowd::countSelect(std::span<element* const> crowd, elementCount* count) {
    const auto add = [count]<class kind>(kind& shape) { shape.kind::countSelect(count); };
    each(crowd, add, [count](element& e) { e.countSelect(count); });
}
