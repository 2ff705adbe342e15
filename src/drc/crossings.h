#pragma once

#include "boolmw/layerTree.h"

// The shapes of a hierarchy that lie near a shape of another cell, wherever their cell stands. All others have the same
// surroundings at all its places. Boxes decide, so some more count as near.
class crossings {
 public:
    // Whose surroundings matter: the layers of a tree, a bit for each, and how far they reach. All other shapes matter
    // only as surroundings.
    struct reaching {
        unsigned layers;
        std::int64_t far;
        bool holds(const layerTree::shape& s) const { return layers >> s.layer & 1; }
    };
    crossings(const layerTree& tree, reaching who);

    // From now on also those that hang together with them, over any number of reaching shapes.
    void connect();

    bool contains(const layerTree::shape& s) const { return found.contains(&s); }
    double count() const;  // at all their places
    // Calls visit(shape, place) for each of them at all its places.
    template <typename function>
    void each(const function& visit) const;

 private:
    using group = layerTree::group;
    using array = layerTree::array;

    QRect near(const extent& box) const { return rectangle::grown(rectOf(box), 2 * who.far); }
    extent nearExtent(const extent& box) const;
    void within(const group& g);
    void members(const array& a);
    void between(const array& a, const array& b);
    void meet(const group& a, const group& b, QPoint offset);  // b's place as a sees it
    void meet(const layerTree::shape& s, const group& b, QPoint offset);
    bool reach(const layerTree::shape& a, const layerTree::shape& b, QPoint offset) const;

    const layerTree& tree;
    const reaching who;
    std::unordered_set<const layerTree::shape*> found;
    std::unordered_set<layerTree::neighbours, layerTree::hash> met;
    abortCheck check;
};

template <typename function>
void crossings::each(const function& visit) const {
    const auto isFound = [&](const layerTree::shape& s) { return contains(s); };
    const auto holders =
        tree.holders([&](const group& g) { return std::any_of(g.shapes.begin(), g.shapes.end(), isFound); });
    tree.eachPlace(holders, [&](const group& g, QPoint at) {
        for (const layerTree::shape& s : g.shapes)
            if (contains(s)) visit(s, at);
    });
}
