/*
 * Gathers what a hierarchy has on one layer, with one content for each cell. add() and
 * addReference() call each other downwards, so the box and count of a used cell are complete
 * before the reference to it is entered. The top content is created first and stays in front.
 * Pointers between contents hold because std::list never moves its nodes.
 */
#include "boolmw/layerCells.h"

#include "boolmw/nesting.h"
#include "boolmw/parallelJobs.h"
#include "database/cell.h"
#include "database/reference.h"
#include "geometry/outlineExtent.h"
#include "geometry/placing.h"
#include "setup/system.h"

layerCells::layerCells(cell* top, int l) : layer(l) {
    if (layer >= 0 && top)
        add(top);
    else
        all.emplace_back();
}

const layerCells::content* layerCells::add(cell* c) {
    const auto [entry, isNew] = known.try_emplace(c, nullptr);
    if (!isNew) return entry->second;  // null for a cell that holds itself
    const nesting level(&depth);
    content& to = all.emplace_back();
    for (element* e : c->elements()) {
        if (check.isAborted()) break;
        if (e->depend()) {
            addReference(to, e);
        } else if (e->layerNum == layer && (e->isBox() || e->isPolygon() || (e->isPath() && e->getWidth() > 0))) {
            const extent box = outlineExtent(*e);
            if (box.isEmpty()) continue;
            to.entries.push_back({e, box, nullptr});
            to.sizes.add(box);
            to.box.add(box);
        }
    }
    // Looked up again because the cells below may have made the map rehash, which invalidates
    // `entry`. Until now the value was null, by which addReference() skips a cell that holds
    // itself.
    return known[c] = &to;
}

void layerCells::addReference(content& to, element* e) {
    const content* used = add(e->depend());
    const auto* r = static_cast<reference*>(e);
    const lattice places = r->places();
    if (!used || used->box.isEmpty() || places.count() == 0) return;
    const affine turn = placedAt(strans(), QPoint(), r->trans).matrix;
    const extent box = places.around(placedAround(used->box, turn));
    to.entries.push_back({e, box, used});
    // Counted for each place: a cell with 10 shapes in an array of 5 by 4 adds 200.
    to.sizes.add(used->sizes, turn, double(places.count()));
    to.box.add(box);
}

std::list<cell> layerCells::copy(int to) const {
    std::list<cell> cells(all.size());
    std::unordered_map<const content*, cell*> copyOf;
    auto next = cells.begin();
    for (const content& c : all) copyOf[&c] = &*next++;
    // All addresses are known by now, so references can be set in any order. Entries are walked
    // backwards because addElement() puts each new element in front.
    for (const content& c : all)
        for (auto e = c.entries.rbegin(); e != c.entries.rend(); ++e) {
            element* const own = copyOf[&c]->addElement(e->source->copy());
            own->layerNum = short(to);
            if (e->used) own->setCellRef(copyOf[e->used]);
        }
    return cells;
}

void layerCells::buildIndexes() {
    constexpr std::size_t few = 100;
    std::vector<content*> large;
    for (content& c : all)
        if (c.entries.size() > few && !c.index) large.push_back(&c);
    parallelJobs(int(large.size()), system::getProcessors(), [&](int i) {
        std::vector<QRect> boxes;
        boxes.reserve(large[i]->entries.size());
        for (const entry& e : large[i]->entries) boxes.push_back(rectOf(e.box));
        large[i]->index = std::make_unique<boxIndex>(std::move(boxes), abortCheck::now, parallelParts);
    });
}
