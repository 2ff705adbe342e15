/*
 * Resolves placed cells into elements of the parent: one level down for a whole reference, for one
 * layer or for an array, and by way of the cell's own flatSelectedElements for what is selected
 * inside it. The results are carried by the map from placement and come back as a chain that the
 * caller owns. Null can mean not selected, too large or simply empty, so a caller that must tell
 * these apart has to ask beforehand.
 */
#include "database/cellEditing.h"
#include "database/cellref.h"
#include "database/cellrefArray.h"

#include <cmath>

// The map that carries the contents of an instance into the parent cell.
static strans placement(const reference& r, QPoint place) {
    strans t;
    t.translate(place.x(), place.y());
    if (r.trans->mirror_x) t.toggleMirror_x();
    t.rotate(r.trans->angle);
    t.scale(r.trans->magnification);
    return t;
}

static element* selected(element* e) {
    e->select = true;
    return e;
}

// --- one level down

bool cellrefArray::drifts(const strans& t) const {
    const auto error = [&](QPoint step, int count) {
        // The mapped step has to fit whole coordinates, and its error grows along the array. A
        // step of 10 at scale 1.05 becomes 10.5, half a unit off: three columns add up to 1 and
        // drift, two don't.
        const double x = t.matrix.m11 * step.x() + t.matrix.m21 * step.y();
        const double y = t.matrix.m12 * step.x() + t.matrix.m22 * step.y();
        return (count - 1) * std::max(std::abs(x - std::round(x)), std::abs(y - std::round(y)));
    };
    return error(columnStep, nx) >= 1 || error(rowStep, ny) >= 1;
}

static void addPlaced(elementChain* chain, element* e, const strans& t) {
    // An array that would drift becomes single references, each mapped from its own place. One
    // with too many instances stays an array and accepts the rounding.
    if (const cellrefArray* array = e->getCellrefArray(); array && array->drifts(t) && !array->tooManyToFlatten()) {
        const lattice places = array->places();
        for (int i = 0; i < array->nx; i++)
            for (int j = 0; j < array->ny; j++) {
                auto* single = new cellref(array->refCell, places.at(i, j));
                single->trans = array->trans;
                single->map(t);
                chain->addFirst(selected(single));
            }
        return;
    }
    // A box can't hold a turned shape, so it travels as a polygon and becomes a box again where
    // convertToBox still gives one.
    element* placed = e->isBox() ? e->convertToPolygon() : e->copy();
    if (!placed) return;
    placed->map(t);
    if (e->isBox())
        if (element* upright = placed->convertToBox()) {
            delete placed;
            placed = upright;
        }
    chain->addFirst(selected(placed));
}

elementList* cellref::flatSelect() {
    if (!select || !refCell) return nullptr;
    const strans t = placement(*this, pos);
    elementChain chain;
    abortCheck check;
    for (element* e : refCell->elements()) {
        if (check.isAborted()) {
            // Nobody else knows this chain yet, so it has to go before the exception leaves.
            elementChain::destroy(chain.first);
            throw workAborted();
        }
        addPlaced(&chain, e, t);
    }
    return chain.first;
}

// Needs no selection, unlike flatSelect, but what it returns is selected all the same.
elementList* cellref::flatLayer(int layer) {
    if (!refCell) return nullptr;
    const strans t = placement(*this, pos);
    elementChain chain;
    for (element* e : refCell->elements())
        if (e->layerNum == layer) addPlaced(&chain, e, t);
    return chain.first;
}

// 10000 by 5000 instances are just allowed.
bool cellrefArray::tooManyToFlatten() const { return places().count() > 50'000'000; }

elementList* cellrefArray::flatSelect() {
    if (!select || tooManyToFlatten()) return nullptr;
    const lattice all = places();
    elementChain chain;
    for (int i = 0; i < nx; i++)
        for (int j = 0; j < ny; j++) {
            auto* single = new cellref(refCell, all.at(i, j));
            single->trans = trans;
            chain.addFirst(selected(single));
        }
    return chain.first;
}

// --- the selection inside the placed cell

// Boxes stay behind when a map turns them, so they travel as polygons.
static void prepareForMap(elementList* node) {
    if (node->thisElement->isBox()) replaceElement(node, node->thisElement->convertToPolygon());
    node->thisElement->selectAll();
}

elementList* cellref::flatSelectedElements() {
    if (!refCell) return nullptr;
    elementList* contents = refCell->flatSelectedElements();
    const strans t = placement(*this, pos);
    for (elementList* n = contents; n; n = n->nextElement) {
        if (!n->thisElement) continue;
        prepareForMap(n);
        n->thisElement->map(t);
    }
    return contents;
}

elementList* cellrefArray::flatSelectedElements() {
    if (!refCell || tooManyToFlatten()) return nullptr;
    elementList* contents = refCell->flatSelectedElements();
    // Done once on the pattern, so that the copies for the instances need nothing but the map.
    for (elementList* n = contents; n; n = n->nextElement)
        if (n->thisElement) prepareForMap(n);
    const lattice all = places();
    elementChain chain;
    for (int i = 0; i < nx && contents; i++)
        for (int j = 0; j < ny; j++) {
            const strans t = placement(*this, all.at(i, j));
            for (elementList* n = contents; n; n = n->nextElement) {
                if (!n->thisElement) continue;
                // The pattern itself stays unmapped, since the next instance starts from it again.
                element* copy = n->thisElement->copy();
                copy->map(t);
                chain.addFirst(copy);
            }
        }
    elementChain::destroy(contents);
    return chain.first;
}
