#pragma once

#include "geometry/pointArray.h"

#include <QSet>

// Where lines meet: the vertices that several lines, or one line twice, have in common. Each is found once.
class junctions {
 public:
    void add(const pointArray& line) {
        for (qsizetype i = line.size() - 1; i >= 0; i--)
            if (seen.contains(line[i])) {
                if (!found.contains(line[i])) points.attachPoint(line[i]);
                found.insert(line[i]);
            } else {
                seen.insert(line[i]);
            }
    }
    pointArray take() {
        found.clear();
        return std::exchange(points, {});
    }

 private:
    QSet<QPoint> seen, found;
    pointArray points;
};
