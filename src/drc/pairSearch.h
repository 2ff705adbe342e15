#pragma once

#include "boolmw/layerTree.h"
#include "database/edgeTree.h"
#include "drc/findings.h"

#include <deque>
#include <functional>
#include <mutex>

// Finds the pairs of neighbours that break a rule. What lies within a cell, or between two cells that are placed side
// by side in the same way again and again, is looked at once.
class pairSearch {
 public:
    // A shape at one of its places. Thousands of others may lie beside one with many corners, and each needs only a few
    // of those: they all look into the same tree, which holds its outline as its own cell sees it.
    struct place : layerTree::place {
        place(const layerTree::place& p, const edgeTree* outline = nullptr) : layerTree::place(p), outline(outline) {}
        const edgeTree* outline;
    };
    struct pair {
        layerTree::place first, second;
        const findings* found;
        QPoint moved;  // since it was looked at
    };
    // Adds what is wrong, on several threads. It must not depend on where in the design both lie.
    using test = std::function<void(const place& first, const place& second, findings& found)>;

    // Pairs within a reach of each other: of one layer, the earlier shape first, or of a tree's first and second layer.
    enum kind { oneLayer, twoLayers };
    pairSearch(layerTree& tree, std::int64_t reach, kind pairs, test judge);

    // The search as a number of independent jobs for any threads, and afterwards the pairs at all their places, in an
    // order that depends on the design alone.
    int jobs() const { return int(parts.size()); }
    void work(int job);
    void each(const std::function<void(const pair&)>& visit);

 private:
    struct pairs {
        std::vector<pair> list;
        std::deque<findings> own;  // of those that were looked at here
    };
    using neighbours = layerTree::neighbours;
    using group = layerTree::group;
    struct part {
        const group* in;
        int from, to;
        pairs found;
    };
    void member(const group& g, int i, pairs* found);
    void compare(layerTree::place a, layerTree::place b, pairs* found);
    place seen(const layerTree::place& p);
    void shapeAndArray(const layerTree::shape& s, const layerTree::array& a, pairs* found);
    void arrays(const layerTree::array& a, const layerTree::array& b, pairs* found);
    void within(const layerTree::array& a, pairs* found);
    std::shared_ptr<const pairs> between(const neighbours& n);
    pairs search(const neighbours& n);

    layerTree& tree;
    std::int64_t reach;
    kind wanted;
    test judge;
    std::vector<part> parts;
    std::mutex mutex;  // guards what follows
    std::unordered_map<neighbours, std::shared_ptr<const pairs>, layerTree::hash> known;
    std::vector<std::shared_ptr<const pairs>> further;  // no longer known, but in use
    std::unordered_map<const layerTree::shape*, edgeTree> outlines;
};
