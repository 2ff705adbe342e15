#pragma once

#include "boolmw/point64.h"

#include <utility>

// How often the polygons of each group cover a place.
struct windings {
    int a = 0;
    int b = 0;

    bool none() const { return a == 0 && b == 0; }
    bool operator==(const windings&) const = default;
    windings operator+(windings o) const { return {a + o.a, b + o.b}; }
    windings operator-() const { return {-a, -b}; }
};

// The straight line through two points.
struct boolLine {
    point64 a;
    point64 b;
};

// An edge of the work graph, from the end that the scan beam meets first. "Above" is the side to the left of it.
struct boolLink {
    point64 begin;
    point64 end;
    windings step;   // what the windings grow by from above it to below it
    windings above;  // the windings above it, once the beam has passed
    // The line that it was cut from, by its number in the graph; -1 is the line through its ends. Ends that were
    // computed lie beside it by a rounding.
    int line = -1;
    // How many slits run along it. A slit parts what lies on its two sides, though both belong to the result.
    int slits = 0;

    boolLink() = default;
    // Along a ring that winds round what lies to its left.
    boolLink(point64 from, point64 to, windings left, int onLine = -1)
        : begin(from), end(to), step(-left), line(onLine) {
        if (isBefore(to, from)) {
            std::swap(begin, end);
            step = left;
        }
    }

    windings below() const { return above + step; }
    bool isNeedless() const { return step.none() && slits == 0; }
    bool isUpright() const { return begin.x == end.x; }
    bool isLevel() const { return begin.y == end.y; }
};
