#pragma once

#include "drc/layerTree.h"

#include <unordered_set>

// The shapes of a hierarchy that touch a shape of another cell, wherever their cell stands, and those that hang
// together with them. All others lie alone in their own cell at all its places. Boxes decide, so some more count as
// touching.
class crossings {
 public:
    explicit crossings(const layerTree& tree);

    bool contains(const layerTree::shape& s) const { return found.contains(&s); }
    // Calls visit(shape, place) for each of them at all its places.
    template <typename function>
    void each(const layerTree::group& g, QPoint at, const function& visit) const;

 private:
    using group = layerTree::group;
    using array = layerTree::array;
    using neighbours = layerTree::neighbours;

    void within(const group& g);
    void members(const array& a);
    void between(const array& a, const array& b);
    void meet(const group& a, const group& b, QPoint offset);  // b's place as a sees it
    void meet(const layerTree::shape& s, const group& b, QPoint offset);
    void addConnected(const group& g);

    std::unordered_set<const layerTree::shape*> found;
    std::unordered_set<const group*> holders;  // of some, themselves or below
    std::unordered_set<neighbours, neighbours::hash> met;  // what stands side by side again and again is looked at once
};

template <typename function>
void crossings::each(const layerTree::group& g, QPoint at, const function& visit) const {
    if (!holders.contains(&g)) return;
    for (const layerTree::shape& s : g.shapes)
        if (contains(s)) visit(s, at);
    for (const array& a : g.arrays)
        for (int i = 0; i < a.places.nx; i++)
            for (int j = 0; j < a.places.ny; j++) each(*a.used, sum(at, a.places.at(i, j)), visit);
}
