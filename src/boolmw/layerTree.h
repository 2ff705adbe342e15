#pragma once

#include "database/abortCheck.h"
#include "database/element.h"
#include "geometry/boxIndex.h"
#include "geometry/extent.h"
#include "geometry/lattice.h"
#include "geometry/placing.h"

#include <cstdint>
#include <functional>
#include <list>
#include <memory>
#include <unordered_map>
#include <unordered_set>
#include <vector>

class cell;
class reference;

// What a hierarchy has on some layers, as its top cell sees it. A cell stands here once for each way it is turned,
// however often it is placed: what a rule finds in it holds at all its places. An abort of the user throws workAborted.
class layerTree {
 public:
    struct shape {
        element* source;       // in its own cell
        const strans* placed;  // how it is turned; within a group that isn't moved
        extent box;
        short layer;                                       // the number of its layer among those asked for, from 0
        bool upright;                                      // a rectangle: `box` is its outline
        bool solid;                                        // has an outline: no text, no line without a width
        bool asDrawn;                                      // not even moved
        std::unique_ptr<element> copyAt(QPoint at) const;  // as the top cell has it; placed boxes are polygons
        QRect boxAt(QPoint at) const;
    };
    // A shape at one of its places.
    struct place {
        const shape* s;
        QPoint at;
        QRect box() const { return s->boxAt(at); }
        std::unique_ptr<element> copy() const { return s->copyAt(at); }
        bool operator==(const place&) const = default;
    };
    struct group;
    struct array {
        const group* used;
        lattice places;
        extent box;
        std::int64_t first = 0;  // number of its first place in the cell: all references' places, column by column
    };
    struct group {
        std::vector<shape> shapes;
        std::vector<array> arrays;
        extent box;
        std::uint64_t count = 0;  // shapes, those of the arrays included
        cell* source = nullptr;
        std::int64_t places = 0;  // of the cell's references, empty ones included

        // The shapes, then the arrays, by their boxes. Built when one thread asks for it first, or by buildIndexes().
        const boxIndex& index() const;
        void forgetIndex() { built.reset(); }

     private:
        mutable std::unique_ptr<boxIndex> built;
    };

    // Some references may be no part of it.
    using filter = std::function<bool(const reference& r, const cell* holder)>;
    layerTree(cell* top, const std::vector<int>& layerNumbers, filter isLeftOut = {});
    // Of many, each as it is drawn.
    layerTree(const std::vector<cell*>& cells, const std::vector<int>& layerNumbers, filter isLeftOut);
    layerTree(layerTree&&) = default;

    // Leaves one group: the shapes whose boxes touch a window, each at every place.
    void flatten(const QRect& window) { flatten(window, nullptr); }
    void flatten() { flatten(everywhere()); }
    static QRect everywhere();
    // Leaves the shapes that touch a window, and those that touch one of them, and so on, each at every place.
    void flattenConnected(const QRect& window);
    void buildIndexes() const;  // before several threads search

    // Gives each group other shapes, with the box of their outline.
    using shapeLists = std::unordered_map<const group*, std::vector<shape>>;
    void replaceShapes(shapeLists lists);
    // A shape of its own group, as drawn there.
    shape shapeOf(element* polygon, short layer);

    const group& top() const { return *root; }              // the last of many
    const group* of(cell* c) const;                         // of many; null for another cell
    const std::list<group>& groups() const { return all; }  // what a group uses stands before it
    const std::unordered_set<reference*>& leftOut() const { return others; }

    // Calls visit(shape, place) for each shape below a group whose box touches a window. The order is that of the
    // design when it matters.
    template <typename function>
    static void each(const group& g, const QRect& window, QPoint at, const function& visit, bool inOrder = false);

    // The groups that a question is true of, and those that use one of them.
    using groupSet = std::unordered_set<const group*>;
    template <typename function>
    groupSet holders(const function& isWanted) const;
    // Calls visit(group, place) for each place of those groups.
    template <typename function>
    void eachPlace(const groupSet& wanted, const function& visit) const;

    // Two groups beside each other, as the first one sees the other. The same two often stand so again.
    struct neighbours {
        const group *a, *b;
        QPoint offset;
        bool operator==(const neighbours&) const = default;
    };
    struct hash {
        std::size_t operator()(const neighbours& n) const;
        std::size_t operator()(const place& p) const;
    };

 private:
    struct turned {
        cell* source;
        affine matrix;  // moved by less than a unit
        bool asDrawn;
        bool operator==(const turned& other) const;
    };
    struct turnedHash {
        std::size_t operator()(const turned& t) const;
    };
    using placeSet = std::unordered_set<place, hash>;
    void flatten(const QRect& window, const placeSet* wanted);
    group* add(cell* c, const strans& placed, bool asDrawn);
    void setRoot(group g);
    void addReference(group& g, element* e, const strans& placed, bool asDrawn);

    std::vector<int> layers;
    std::list<group> all;
    std::list<strans> turns;
    std::unordered_map<turned, group*, turnedHash> known;
    group* root = nullptr;
    filter isLeftOut;
    std::unordered_set<reference*> others;
    int depth = 0;
    abortCheck check;
};

template <typename function>
void layerTree::each(const group& g, const QRect& window, QPoint at, const function& visit, bool inOrder) {
    if (g.box.isEmpty()) return;
    const extent inside{difference(rectangle::lower(window), at), difference(rectangle::upper(window), at)};
    const QRect w = rectangle::between(inside.lower, inside.upper);
    const auto enter = [&](const array& a, int column, int row) {
        each(*a.used, window, sum(at, a.places.at(column, row)), visit, inOrder);
    };
    if (rectangle::contains(w, rectOf(g.box))) {
        for (const shape& s : g.shapes) visit(s, at);
        for (const array& a : g.arrays)
            for (int i = 0; i < a.places.nx; i++)
                for (int j = 0; j < a.places.ny; j++) enter(a, i, j);
        return;
    }
    const auto take = [&](int i) {
        if (i < int(g.shapes.size())) return visit(g.shapes[i], at);
        const array& a = g.arrays[i - g.shapes.size()];
        a.places.touching(inside, a.used->box, [&](int column, int row) { enter(a, column, row); });
    };
    if (!inOrder) return g.index().search(w, take);
    std::vector<int> found;
    g.index().search(w, [&found](int i) { found.push_back(i); });
    std::sort(found.begin(), found.end());
    for (int i : found) take(i);
}

template <typename function>
layerTree::groupSet layerTree::holders(const function& isWanted) const {
    groupSet found;
    for (const group& g : all) {
        const auto uses = [&](const array& a) { return found.contains(a.used); };
        if (isWanted(g) || std::any_of(g.arrays.begin(), g.arrays.end(), uses)) found.insert(&g);
    }
    return found;
}

template <typename function>
void layerTree::eachPlace(const groupSet& wanted, const function& visit) const {
    const auto walk = [&](const auto& self, const group& g, QPoint at) -> void {
        if (!wanted.contains(&g)) return;
        visit(g, at);
        for (const array& a : g.arrays)
            for (int i = 0; i < a.places.nx && wanted.contains(a.used); i++)
                for (int j = 0; j < a.places.ny; j++) self(self, *a.used, sum(at, a.places.at(i, j)));
    };
    walk(walk, *root, {});
}
