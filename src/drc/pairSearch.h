#pragma once

#include "drc/layerTree.h"

#include <functional>
#include <mutex>

// Finds the pairs of neighbours that break a rule. What lies within a cell, or between two cells that are placed side
// by side in the same way again and again, is looked at once.
class pairSearch {
 public:
    struct place {
        const layerTree::shape* shape;
        QPoint at;
        QRect box() const { return shape->boxAt(at); }
        std::unique_ptr<element> copy() const { return shape->copyAt(at); }
    };
    struct pair {
        place first, second;
    };
    // Called on several threads. It must not depend on where in the design both lie.
    using test = std::function<bool(const place& first, const place& second)>;

    // Pairs within a reach of each other: of one layer, the earlier shape first, or of the first and the second layer.
    enum kind { oneLayer, twoLayers };
    pairSearch(layerTree& tree, std::int64_t reach, kind pairs, test breaks);

    // The search as a number of independent jobs for any threads, and afterwards the pairs at all their places, in an
    // order that depends on the design alone.
    int jobs() const { return int(parts.size()); }
    void work(int job);
    void each(const std::function<void(const pair&)>& visit);

 private:
    using pairs = std::vector<pair>;
    using group = layerTree::group;
    struct part {
        const group* in;
        int from, to;
        pairs found;
    };
    using neighbours = layerTree::neighbours;

    void member(const group& g, int i, pairs* found);
    void compare(place a, place b, pairs* found) const;
    void shapeAndArray(const layerTree::shape& s, const layerTree::array& a, pairs* found) const;
    void arrays(const layerTree::array& a, const layerTree::array& b, pairs* found);
    void within(const layerTree::array& a, pairs* found);
    std::shared_ptr<const pairs> between(const neighbours& n);
    pairs search(const neighbours& n) const;

    layerTree& tree;
    std::int64_t reach;
    kind wanted;
    test breaks;
    std::vector<part> parts;
    std::mutex mutex;  // guards known
    std::unordered_map<neighbours, std::shared_ptr<const pairs>, neighbours::hash> known;
};
