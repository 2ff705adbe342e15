#pragma once

#include "boolmw/boolGraph.h"
#include "boolmw/boolGraphList.h"

#include <functional>
#include <vector>

// The rings of a result. At each node every link that leads in is followed by the one beside it that leads out with the
// result between the two, so each ring closes, and areas that touch in a corner only stay apart.
class boolRings {
 public:
    using membership = std::function<bool(windings)>;

    // Of a prepared graph, whose sides it sets: the links that have the result on one side only.
    // Nodes of no importance between two pieces of one line go; with `exact` those stay that rounding put beside it.
    boolRings(boolGraph& graph, const membership& isResult, bool exact = false);

    bool hasHoles() const;
    // Joins each hole by a cut line from its top to the outline above it: straight up or, where that would put a new
    // corner between whole units on a slanted edge and so bend it, to a corner of the outline nearby.
    // Needs what the rings were made from.
    void linkHoles(boolGraph& graph, const membership& isResult);
    // The topmost first. Holes that were linked have no ring of their own any more.
    void moveTo(boolGraphList* list, GroupType group, bool withHoles = false);

 private:
    // One way along a ring, with the result to its left.
    struct way {
        point64 from;
        int line;
        int next;
        int back = -1;  // of a cut line: the same way back
    };
    struct ring {
        bool hole;
        int highest;  // the link that reaches highest, of several the rightmost
        point64 top;  // where a hole is joined
    };
    // A cut line: from the top of a hole, where a way comes in, to the end or the middle of another way.
    struct cut {
        int hole;
        point64 top;
        int outline;
        point64 at;
        bool inside;
    };

    bool continues(const std::vector<int>& ended, const std::vector<int>& begun, const std::vector<boolLine>& all);
    void connect(const std::vector<int>& ended, const std::vector<int>& begun);
    void collect();
    ring walk(int first);

    bool findCuts(std::vector<cut>* cuts) const;  // false when links that lost a node have come to cross others
    static bool findCutAbove(const std::vector<cut>& cuts, const cut& c, std::int64_t widest, boolLine* above);
    void useCorner(cut* c, const boolLine& above, const std::vector<int>& follows);
    int placeAt(point64 node, int arrival, point64 direction) const;
    void join(const cut& c);
    point64 otherEnd(int link, point64 node) const {
        return links[link].begin == node ? links[link].end : links[link].begin;
    }

    std::vector<boolLink> links;  // in the order of the graph
    std::vector<way> ways;        // one for each link, then those of the cut lines
    std::vector<int> ringOf;      // for each link
    std::vector<ring> rings;
    std::vector<boolLine> lines;
    bool isExact;
    std::vector<int> around;
    std::vector<int> lastPart;  // of a link that cut lines have parted, by its number
    struct corner {
        point64 at;
        int arrival;
    };
    std::vector<corner> corners;  // from left to right, when they are needed
};
