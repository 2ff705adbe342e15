/*
 * Works out on which placed cells the gates of searched devices lie. The constructor gathers those
 * devices from the top cell, puts the boxes of its other placed cells into an index, and asks the
 * ones whose box holds a gate whether they have a shape at that point on the gate's layer. Hits go
 * into a hash by cell name and place, which in() reads later through placeOf(). After construction
 * nothing changes any more.
 */
#include "netlist/comparison/coveredCells.h"

#include "components/component.h"
#include "database/abortCheck.h"
#include "database/cell.h"
#include "database/reference.h"
#include "design/extractedDevices.h"
#include "extraction/extractionMethodCore.h"
#include "geometry/boxIndex.h"
#include "geometry/placing.h"

#include <map>
#include <vector>

namespace {

// The shapes of a cell on one layer, with those of the cells that it places.
class shapesAt {
 public:
    shapesAt(cell* c, int layer) : layer(layer) {
        std::vector<QRect> boxes;
        for (element* e : c->elements()) {
            // References stay whatever layer they have themselves, since what they place may be on
            // the wanted one.
            if (e->isText() || (!e->depend() && e->layerNum != layer)) continue;
            shapes.push_back(e);
            boxes.push_back(rectangle::between(e->minimum(), e->maximum()));
        }
        index.emplace(std::move(boxes), abortCheck::now);
    }
    bool contain(QPoint p) const {
        bool found = false;
        // The index only compares boxes, so pointOnLayer() has the last word on a candidate.
        index->search(QRect(p, p), [&](int i) { found = found || shapes[i]->pointOnLayer(p, layer); });
        return found;
    }

 private:
    int layer;
    std::vector<element*> shapes;
    std::optional<boxIndex> index;
};

struct gate {
    QPoint at;
    int layer;
};

// A transistor has the name of its gate there, others have only their ends.
gate gateOf(element* device) {
    const auto* const placed = static_cast<const reference*>(device);
    const QPoint spot = extractionMethodCore::spotOf(device);
    gate found{spot, -1};
    for (element* text : device->depend()->elements()) {
        const gate port{sum(placed->pos, placed->trans->mapIn(text->getPoints().value(0))), text->layerNum};
        // The first text serves until one lies on the spot itself; a cell without texts keeps the
        // spot and layer -1.
        if (found.layer < 0 || port.at == spot) found = port;
    }
    return found;
}

}  // namespace

coveredCells::coveredCells(cell* top) {
    struct instance {
        const reference* placed;
        QPoint at;
    };
    std::vector<element*> devices;
    for (element* e : top->elements())
        if (e->isCellref() && e->depend() && isFoundBySearch(e)) devices.push_back(e);
    if (devices.empty()) return;
    std::vector<instance> cells;
    std::vector<QRect> boxes;
    abortCheck check;
    for (element* e : top->elements()) {
        const component* const own = e->depend() ? e->getComponent() : nullptr;
        if (!e->depend() || (own && !own->isOfSheet()) || hasOnlyTexts(e->depend())) continue;
        const auto* const placed = static_cast<const reference*>(e);
        // An array counts as one instance for each of its places: 3 by 2 gives six boxes, in step
        // with cells.
        const lattice places = placed->places();
        for (int i = 0; i < places.nx; i++)
            for (int j = 0; j < places.ny; j++) {
                check();
                cells.push_back({placed, places.at(i, j)});
                boxes.push_back(rectOf(placed->instanceExtent(), places.at(i, j)));
            }
    }
    const boxIndex index(std::move(boxes), abortCheck::now);
    std::map<std::pair<cell*, int>, shapesAt> known;
    for (element* device : devices) {
        const gate g = gateOf(device);
        index.search(QRect(g.at, g.at), [&](int i) {
            check();
            const auto& [placed, at] = cells[i];
            cell* const c = placed->refCell;
            // Shapes are collected once for a cell and layer, however many gates and places ask
            // for them.
            const shapesAt& shapes = known.try_emplace({c, g.layer}, c, g.layer).first->second;
            // The index works in coordinates of the top cell, the shapes in those of their own
            // cell.
            if (!shapes.contain(placed->trans->mapOut(difference(g.at, at)))) return;
            gates& here = covered[{c->cellName, at}];
            here.kinds.insert(device->getComponent());
            here.places.insert({device->depend()->cellName, static_cast<const reference*>(device)->pos});
        });
    }
}

const coveredCells::gates* coveredCells::in(const netListDevice& placed) const {
    const auto found = covered.constFind(placeOf(placed));
    return found == covered.constEnd() ? nullptr : &*found;
}
