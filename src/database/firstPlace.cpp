/*
 * Builds the matrix upward from the searched cell: a cell with an element that places one already
 * in the map enters it too, by the first such element.
 */
#include "database/firstPlace.h"

#include "database/bottomUp.h"
#include "database/reference.h"
#include "geometry/placing.h"

#include <unordered_map>

std::optional<affine> firstPlace(cell* searched, cell* top) {
    std::unordered_map<cell*, affine> places{{searched, {}}};
    bottomUp(top, [&](cell* c) {
        for (element* e : c->elements()) {
            const auto inside = c == searched ? places.end() : places.find(e->depend());
            if (inside == places.end()) continue;
            const auto* const placed = static_cast<const reference*>(e);
            // The right side is evaluated first, so inside is read before the insertion can rehash
            // the map and invalidate it.
            places[c] = inside->second * placedAt({}, placed->origin(0, 0), placed->trans).matrix;
            return;
        }
    });
    const auto found = places.find(top);
    return found == places.end() ? std::nullopt : std::optional(found->second);
}
