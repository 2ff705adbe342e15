#pragma once

#include "geometry/boxIndex.h"
#include "geometry/pointArray.h"

#include <optional>
#include <utility>
#include <vector>

class element;

// Shapes of one cell that lie edge to edge with others, which is how operations and files leave an area that is too
// large for one polygon. Only upright and level edges count.
class abuttingShapes {
 public:
    explicit abuttingShapes(const std::vector<element*>& all);
    bool any() const { return !joined.empty(); }

    // The outlines of the others that a shape hangs together with, as far as they come near it.
    QList<pointArray> near(int shape, int distance) const;

    // What is left of a box that shrinks, where it makes up a larger one with the boxes around it, as in a row. Else,
    // and where it abuts nothing, none.
    std::optional<QRect> shrunkBox(int shape, int by) const;

 private:
    // A stretch of a shape's edge.
    struct contact {
        int at, from, to, shape;
        bool upright;
        bool beyond;  // the shape lies to the right or above
    };
    using contacts = std::vector<contact>;
    using pairs = std::vector<std::pair<int, int>>;
    pairs find() const;
    void addEdges(int shape, std::vector<contacts>& lines) const;
    static pairs across(contacts& lines);
    QRect boxOf(int shape) const;
    bool isJoined(int shape) const { return std::binary_search(joined.begin(), joined.end(), shape); }
    template <class function>
    void eachNear(int shape, int distance, function use) const;
    int rootOf(int shape);

    const std::vector<element*> shapes;
    std::vector<int> groupOf;  // the first shape of those that hang together
    std::vector<int> joined;   // the shapes that abut any, as the index has them
    boxIndex boxes{{}};
};
