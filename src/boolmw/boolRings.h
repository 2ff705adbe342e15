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
    boolRings(boolGraph& graph, const membership& isResult);

    bool hasHoles() const;
    void linkHoles();  // joins each hole by a cut line from its top straight up to the outline above it
    void moveTo(boolGraphList* list, GroupType group);  // the topmost first

 private:
    // One way along a ring, with the result to its left.
    struct way {
        point64 from;
        int line;
        int next;
    };
    struct ring {
        bool hole;
        int highest;  // the link that reaches highest, of several the rightmost
        point64 top;  // where a hole is joined
    };
    // Where a cut line can go off downward: after a way that ends there, or in the middle of it.
    struct outlet {
        int way = -1;
        point64 at;
        bool inside = false;
    };

    void connect(const std::vector<int>& ended, const std::vector<int>& begun);
    void collect();
    ring walk(int first);
    outlet above(point64 node, const boolScanBeam& beam, const outlet& previous) const;
    int join(int arrival, point64 top, const outlet& from);

    std::vector<boolLink> links;  // in the order of the graph
    std::vector<way> ways;        // one for each link, then those of the cut lines
    std::vector<int> ringOf;      // for each link
    std::vector<ring> rings;
    std::vector<boolLine> lines;
    std::vector<int> around;
};
