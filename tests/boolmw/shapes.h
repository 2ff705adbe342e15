#pragma once

#include "geometry/pointArray.h"

#include <algorithm>
#include <random>

// Polygons made at random, and the truth about them, found without the engine.

using rings = QList<pointArray>;

inline pointArray boxRing(int x1, int y1, int x2, int y2) { return {{x1, y1}, {x2, y1}, {x2, y2}, {x1, y2}, {x1, y1}}; }

// How often a ring winds round (x + 0.5, y + 0.5).
inline int windingsAt(const pointArray& ring, QPoint p) {
    __extension__ typedef __int128 wide;
    const auto twice = [](int v) { return wide(v) * 2; };
    const wide px = twice(p.x()) + 1, py = twice(p.y()) + 1;
    int count = 0;
    for (qsizetype i = 0; i + 1 < ring.size(); i++) {
        const wide ax = twice(ring.at(i).x()), ay = twice(ring.at(i).y());
        const wide bx = twice(ring.at(i + 1).x()), by = twice(ring.at(i + 1).y());
        if ((ay < py) == (by < py)) continue;
        const wide cross = (bx - ax) * (py - ay) - (by - ay) * (px - ax);
        if (ay < by && cross > 0) count++;
        if (ay > by && cross < 0) count--;
    }
    return count;
}

inline bool covers(const rings& shapes, QPoint p) {
    return std::any_of(shapes.begin(), shapes.end(), [&](const pointArray& s) { return windingsAt(s, p) != 0; });
}

// Whether (x + 0.5, y + 0.5) lies so near to an edge that truncated corners may have moved the edge over it.
inline bool nearEdge(const rings& shapes, QPoint p) {
    for (const pointArray& s : shapes)
        for (qsizetype i = 0; i + 1 < s.size(); i++) {
            const double ax = s.at(i).x(), ay = s.at(i).y(), dx = s.at(i + 1).x() - ax, dy = s.at(i + 1).y() - ay;
            const double px = p.x() + 0.5 - ax, py = p.y() + 0.5 - ay, length = dx * dx + dy * dy;
            const double part = length > 0 ? std::clamp((px * dx + py * dy) / length, 0.0, 1.0) : 0;
            if (std::hypot(px - part * dx, py - part * dy) < 1.5) return true;
        }
    return false;
}

// Where random shapes lie and what they are like.
struct world {
    const char* name;
    int range;     // of the coordinates
    int grid;      // they are multiples of it
    bool upright;  // no slanted edges
    QPoint origin = {0, 0};
    int size = 0;  // of a shape; 0: as large as the range
};
inline void PrintTo(const world& w, std::ostream* out) { *out << w.name; }

class shapeSource {
 public:
    shapeSource(const world& w, unsigned seed) : where(w), random(seed) {}

    int number(int below) { return int(random() % unsigned(below)); }
    QPoint point() { return where.origin + inRange(where.range); }
    // A box, or any polygon: it may cross, touch and repeat itself.
    pointArray shape() {
        const QPoint centre = where.size ? point() : where.origin;
        const auto near = [&] { return centre + inRange(where.size ? where.size : where.range); };
        if (number(3) == 0) {
            const QPoint a = near(), b = near();
            return boxRing(a.x(), a.y(), b.x(), b.y());
        }
        pointArray ring;
        for (int corners = 3 + number(6); corners > 0; corners--) {
            const QPoint p = near();
            if (where.upright && !ring.isEmpty()) ring.append(QPoint(p.x(), ring.last().y()));
            ring.append(p);
        }
        if (where.upright) ring.append(QPoint(ring.first().x(), ring.last().y()));
        ring.append(QPoint(ring.first()));
        return ring;
    }
    rings shapes(int most) {
        rings list;
        for (int n = number(most); n >= 0; n--) list.append(shape());
        return list;
    }

 private:
    QPoint inRange(int range) {
        const int steps = range / where.grid;
        const auto coordinate = [&] { return (number(steps + 1) - steps / 2) * where.grid; };
        const int x = coordinate();
        return {x, coordinate()};
    }

    const world where;
    std::mt19937 random;
};
