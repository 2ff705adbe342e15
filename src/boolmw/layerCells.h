#pragma once

#include "boolmw/shapeSizes.h"
#include "database/abortCheck.h"
#include "geometry/boxIndex.h"
#include "geometry/placing.h"

#include <list>
#include <memory>
#include <unordered_map>
#include <vector>

class cell;
class element;

// What the cells of a hierarchy have on one layer, each cell once however often it is placed: its boxes, paths and
// polygons. Texts and lines without a width have no outline and are left out.
class layerCells {
 public:
    layerCells(cell* top, int layer);  // an abort leaves out the rest

    struct content;
    struct entry {
        element* source;
        extent box;           // of a reference: around all its places
        const content* used;  // what a reference places, otherwise null
    };
    struct content {
        std::vector<entry> entries;  // in the order of the cell
        extent box;
        shapeSizes sizes;  // of the shapes below it too, each at every place

        // Visits the entries that touch a window, in their order.
        template <typename function>
        void search(const extent& window, const function& visit) const;
        std::unique_ptr<boxIndex> index;
    };
    const content& top() const { return all.front(); }
    int layer;

    // The same in cells of its own, the top one first, with the shapes on another layer. It stays as it is when the
    // design changes.
    std::list<cell> copy(int to) const;

    // Before windows are searched that hold a small part of the whole.
    void buildIndexes();

 private:
    const content* add(cell* c);
    void addReference(content& to, element* e);

    std::list<content> all;
    std::unordered_map<cell*, const content*> known;
    int depth = 0;
    abortCheck check;
};

template <typename function>
void layerCells::content::search(const extent& window, const function& visit) const {
    const QRect w = rectOf(window);
    if (!index || rectangle::contains(w, rectOf(box))) {
        for (const entry& e : entries)
            if (rectangle::touches(w, rectOf(e.box))) visit(e);
        return;
    }
    std::vector<int> found;
    index->search(w, [&](int i) { found.push_back(i); });
    std::sort(found.begin(), found.end());
    for (int i : found) visit(entries[i]);
}
