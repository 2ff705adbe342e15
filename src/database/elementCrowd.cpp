/*
 * Selects, deselects and counts the elements of a span in one pass. The elements are sorted by
 * exact class: boxes and polygons are handled in place without virtual dispatch, the rest through
 * the virtual methods of element or the caller's work.
 */
#include "database/elementCrowd.h"

#include "database/box.h"
#include "database/elementCount.h"
#include "database/polygon.h"
#include "geometry/rectangle.h"
#include "layers/layers.h"

#include <typeinfo>

// Calls common(shape) for boxes and polygons, with their class, and other(element) for the rest.
template <class Common, class Other>
static void each(std::span<element* const> crowd, Common common, Other other) {
    for (element* one : crowd) {
        element& e = *one;
        // Only the exact class matches; a derived one goes to other, where virtual calls reach its
        // overrides.
        const std::type_info* const kind = &typeid(e);
        if (kind == &typeid(polygon))
            common(static_cast<polygon&>(e));
        else if (kind == &typeid(box))
            common(static_cast<box&>(e));
        else
            other(e);
    }
}

// No branch hangs on what differs from one shape to the next: the processor would guess it wrong each time.
template <class kind>
static void set(kind& shape, bool changes, bool on) {
    // While changes is false the old value stays; otherwise on replaces it.
    shape.select = (shape.select & !changes) | (on & changes);
    if (changes) shape.clearAllPSelect();
}

void elementCrowd::selectAll(std::span<element* const> crowd) {
    const auto select = [](auto& shape) { set(shape, !layers::at(shape.layerNum).locked, true); };
    each(crowd, select, [](element& e) { e.selectAll(); });
}

void elementCrowd::deselectAll(std::span<element* const> crowd) {
    const auto deselect = [](auto& shape) { set(shape, true, false); };
    each(crowd, deselect, [](element& e) { e.deselectAll(); });
}

static bool hasPlace(const box&) { return true; }
static bool hasPlace(const polygon& p) { return !p.points.isEmpty(); }
static QRect placeOf(const box& b) { return b.rect; }
static QRect placeOf(const polygon& p) { return p.points.dimension(); }

void elementCrowd::selectWithin(std::span<element* const> crowd, QRect r, bool on,
                                const std::function<void(element*)>& work) {
    const auto select = [&](auto& shape) {
        // A polygon without points has no extent to compare, so the work decides.
        if (!hasPlace(shape)) return work(&shape);
        const QRect place = placeOf(shape);
        const layer& l = layers::at(shape.layerNum);
        const bool touched = rectangle::touches(r, place), enclosed = rectangle::contains(r, place);
        set(shape, enclosed & l.visible & !l.locked, on);
        // With r from 0 to 10, a box from 2 to 5 was set above, one from 8 to 12 goes to the work,
        // and one from 20 to 30 is left alone.
        if (touched != enclosed) work(&shape);
    };
    each(crowd, select, [&work](element& e) { work(&e); });
}

void elementCrowd::countSelect(std::span<element* const> crowd, elementCount* count) {
    // The qualified name skips virtual dispatch, which is right only because the exact class has
    // been matched.
    const auto add = [count]<class kind>(kind& shape) { shape.kind::countSelect(count); };
    each(crowd, add, [count](element& e) { e.countSelect(count); });
}
