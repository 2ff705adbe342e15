#pragma once

#include "design/abortCheck.h"
#include "geometry/boxIndex.h"
#include "geometry/extent.h"
#include "geometry/lattice.h"
#include "geometry/pointSum.h"
#include "geometry/strans.h"

#include <cstdint>
#include <list>
#include <memory>
#include <unordered_map>
#include <vector>

class cell;
class element;

// What a hierarchy has on some layers, as its top cell sees it. A cell stands here once for each way it is turned,
// however often it is placed: what a rule finds in it holds at all its places. An abort of the user throws workAborted.
class layerTree {
 public:
    struct shape {
        element* source;       // in its own cell
        const strans* placed;  // how it is turned; within a group that isn't moved
        extent box;
        short layer;                                       // the number of its layer among those asked for, from 0
        bool upright;                                      // a box whose sides are those of `box`
        bool solid;                                        // has an outline: no text, no line without a width
        bool asDrawn;                                      // not even moved
        std::unique_ptr<element> copyAt(QPoint at) const;  // as the top cell has it; placed boxes are polygons
        QRect boxAt(QPoint at) const;
    };
    struct group;
    struct array {
        const group* used;
        lattice places;
        extent box;
    };
    struct group {
        std::vector<shape> shapes;
        std::vector<array> arrays;
        extent box;
        std::uint64_t count = 0;  // shapes, those of the arrays included

        QRect boxOf() const { return rectangle::between(box.lower, box.upper); }
        // The shapes, then the arrays, by their boxes. Built when one thread asks for it first, or by buildIndexes().
        const boxIndex& index() const;

     private:
        mutable std::unique_ptr<boxIndex> built;
    };

    layerTree(cell* top, const std::vector<int>& layerNumbers);
    layerTree(layerTree&&) = default;

    // Leaves one group: the shapes whose boxes touch a window, each at every place.
    void flatten(const QRect& window);
    void flatten() { flatten(everywhere()); }
    static QRect everywhere();
    void join(layerTree other);  // whose layers come behind the own ones
    void buildIndexes();         // before several threads search

    const group& top() const { return *root; }
    const std::list<group>& groups() const { return all; }  // what a group uses stands before it

    // Calls visit(shape, place) for each shape below a group whose box touches a window.
    template <typename function>
    static void each(const group& g, const QRect& window, QPoint at, const function& visit);

 private:
    struct turned {
        cell* source;
        affine matrix;  // moved by less than a unit
        bool asDrawn;
        bool operator==(const turned& other) const;
    };
    struct hash {
        std::size_t operator()(const turned& t) const;
    };
    group* add(cell* c, const strans& placed, bool asDrawn);
    void setRoot(group g);
    void addReference(group& g, element* e, const strans& placed, bool asDrawn);

    std::vector<int> layers;
    std::list<group> all;
    std::list<strans> turns;
    std::unordered_map<turned, group*, hash> known;
    group* root = nullptr;
    abortCheck check;
};

template <typename function>
void layerTree::each(const group& g, const QRect& window, QPoint at, const function& visit) {
    if (g.box.isEmpty()) return;
    const extent inside{difference(rectangle::lower(window), at), difference(rectangle::upper(window), at)};
    const QRect w = rectangle::between(inside.lower, inside.upper);
    const auto enter = [&](const array& a, int column, int row) {
        each(*a.used, window, sum(at, a.places.at(column, row)), visit);
    };
    if (rectangle::contains(w, g.boxOf())) {
        for (const shape& s : g.shapes) visit(s, at);
        for (const array& a : g.arrays)
            for (int i = 0; i < a.places.nx; i++)
                for (int j = 0; j < a.places.ny; j++) enter(a, i, j);
        return;
    }
    g.index().search(w, [&](int i) {
        if (i < int(g.shapes.size())) return visit(g.shapes[i], at);
        const array& a = g.arrays[i - g.shapes.size()];
        a.places.touching(inside, a.used->box, [&](int column, int row) { enter(a, column, row); });
    });
}
