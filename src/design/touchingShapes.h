#pragma once

#include "geometry/boxIndex.h"
#include "geometry/pointArray.h"

#include <QLine>

#include <memory>
#include <optional>
#include <vector>

class edgeTree;
class element;

// Shapes of one cell that are to shrink, and where they touch or overlap by so little that each by itself would shrink
// away from the other one. There they have to shrink as one area. Of slanted shapes, only those count that lie edge to
// edge: that is how operations and files leave an area that is too large for one polygon.
class touchingShapes {
 public:
    touchingShapes(const std::vector<element*>& all, int by);
    ~touchingShapes();
    bool any() const;

    struct neighbour {
        int shape;
        std::vector<QLine> edges;
    };
    // Shapes before it that it shares slanted edges with.
    const std::vector<neighbour>& slantedBefore(int shape) const { return slanted[shape]; }

    // The outlines of the others that a shape has to shrink among, as far as they come near it; none where it may
    // shrink by itself.
    QList<pointArray> near(int shape) const;

    // What is left of a box or another upright rectangle, where it shrinks by itself or makes up a larger one with
    // those that it shrinks among, as in a row. Else none.
    std::optional<QRect> shrunkRectangle(int shape) const;

 private:
    bool liesInAnother(int shape) const;
    bool covers(int one, int other) const;
    void find(int shape);
    bool needEachOther(int one, int other, std::vector<QLine>* slantedInBoth = nullptr) const;
    std::vector<int> among(int shape) const;

    const std::vector<element*> shapes;
    const int by;
    std::vector<QRect> extents;
    std::vector<char> rectangular;                 // and upright
    std::vector<char> upright;                     // they have no slanted edge
    std::vector<std::unique_ptr<edgeTree>> large;  // outlines with many points
    std::vector<char> within;                      // another one, which covers what they do: nothing depends on them
    std::unique_ptr<boxIndex> boxes;
    std::vector<std::vector<QRect>> joints;  // what each has in common with those that it needs
    std::vector<std::vector<neighbour>> slanted;
};
