#pragma once

#include "database/shapeBorder.h"

// A place where two sides come too near to each other: the way between them where they are nearest. They touch where
// its width is 0. A side goes on where it bends a little, so that two curves beside each other are one place.
struct narrowPlace {
    QPoint from, to;
    double width;  // beside an edge a whole number, so that slanted shapes on a grid keep their nominal distance
};

// Edges of two borders, or of one, with the shortest way between each two that are too near to each other.
class nearEdges {
 public:
    nearEdges(const shapeBorder& a, const shapeBorder& b) : a(a), b(b) {}
    void add(int i, int j, const narrowPlace& way) { found.push_back({i, j, way}); }
    std::vector<narrowPlace> places();  // that they make up

 private:
    struct pair {
        int i, j;
        narrowPlace way;
        std::pair<int, int> key() const { return {i, j}; }
    };
    int at(int i, int j, int otherwise) const;

    const shapeBorder &a, &b;
    std::vector<pair> found;
};

// All such places below a limit that touch an area, to the right of the edges: in the space that a shape leaves free,
// or, for a border that was turned, in the shape itself.
std::vector<narrowPlace> narrowPlaces(const shapeBorder& border, double limit, const QRect& area);
// In the space between two shapes. Those that touch have none, unless that counts as a place.
enum class contact { joins, counts };
std::vector<narrowPlace> narrowPlaces(const shapeBorder& a, const shapeBorder& b, double limit, const QRect& area,
                                      contact c);
