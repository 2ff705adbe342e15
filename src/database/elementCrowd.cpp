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

void elementCrowd::deselectAll(std::span<element* const> crowd) {
    const auto deselect = [](auto& shape) {
        shape.select = false;
        shape.clearAllPSelect();
    };
    each(crowd, deselect, [](element& e) { e.deselectAll(); });
}

// Where selected and other shapes alternate, the processor would guess a branch wrong each time.
void elementCrowd::selectEnclosed(std::span<element* const> crowd, bool on) {
    const auto set = [on](auto& shape) {
        const layer& l = layers::at(shape.layerNum);
        const bool selectable = l.visible & !l.locked;
        shape.select = selectable ? on : shape.select;
        if (selectable) shape.clearAllPSelect();
    };
    each(crowd, set, [on](element& e) { e.selectEnclosed(on); });
}

void elementCrowd::countSelect(std::span<element* const> crowd, elementCount* count) {
    const auto add = [count]<class kind>(kind& shape) { shape.kind::countSelect(count); };
    each(crowd, add, [count](element& e) { e.countSelect(count); });
}
