#include "formats/board/sweptOutline.h"

#include "boolmw/point64.h"
#include "geometry/pointSum.h"

#include <algorithm>
#include <utility>
#include <vector>

pointArray sweptOutline(const pointArray& outline, QPoint from, QPoint to) {
    std::vector<QPoint> corners;
    for (QPoint p : outline) {
        corners.push_back(sum(from, p));
        corners.push_back(sum(to, p));
    }
    const auto before = [](QPoint a, QPoint b) { return std::pair(a.x(), a.y()) < std::pair(b.x(), b.y()); };
    std::sort(corners.begin(), corners.end(), before);
    pointArray hull;
    for (int pass = 0; pass < 2; ++pass) {  // below from left to right, then back above
        const qsizetype begin = hull.size();
        for (QPoint p : corners) {
            while (hull.size() > begin + 1 &&
                   side(point64(hull[hull.size() - 2]), point64(hull.last()), point64(p)) <= 0)
                hull.removeLast();
            hull.append(p);
        }
        hull.removeLast();
        std::reverse(corners.begin(), corners.end());
    }
    return hull;
}
