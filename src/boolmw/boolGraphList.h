#pragma once

#include "boolmw/boolLink.h"
#include "boolmw/operation.h"
#include "geometry/pointArray.h"

#include <vector>

class boolGraph;

// A corner of a ring, and the line that the edge to the next corner was cut from (-1: the one through both corners).
struct boolNode {
    point64 at;
    int line = -1;
};

// The polygons that an engine holds: what it was given before an operation, what came out after it. All of them stand
// in one block. Rings are not closed by a repeated point.
class boolGraphList {
 public:
    struct ring {
        std::size_t first;
        std::size_t count;
        GroupType group;
        bool simple;  // known to wind once, counter-clockwise, round its inside
    };

    bool isEmpty() const { return next == rings.size() && parts.empty(); }
    void clear();
    void setGroup(GroupType group);
    void keepFirst(std::ptrdiff_t count);  // of its rings

    void add(GroupType group, const pointArray& points);
    void add(GroupType group, const QRect& box);
    void add(GroupType group, const boolGraphList& from, const ring& r);  // a copy
    void add(GroupType group, const boolGraph* part) { parts.push_back({group, part}); }
    void beginResult(GroupType group, bool simple = true);  // its corners follow; of a simple one, counter-clockwise
    void add(const boolNode& corner) {
        nodes.push_back(corner);
        rings.back().count++;
    }

    // The next ring as a polygon; empty when too little of it remains on whole units. A computed coordinate within
    // `marge` of a whole unit means that unit.
    pointArray take(int marge);

    const ring* begin() const { return rings.data() + next; }
    const ring* end() const { return rings.data() + rings.size(); }
    const boolNode* corners(const ring& r) const { return nodes.data() + r.first; }

    std::vector<boolLine> lines;

    // What was cut off polygons beforehand, as links that wind once round their inside. Not owned.
    struct part {
        GroupType group;
        const boolGraph* links;
    };
    std::vector<part> parts;

 private:
    bool isStraight(const ring& r, std::size_t i) const;
    std::vector<point64> sharedCorners(const ring& r) const;

    std::vector<boolNode> nodes;
    std::vector<ring> rings;
    std::size_t next = 0;  // those before it were taken
};
