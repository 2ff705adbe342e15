// Cutting point lists and polygons into pieces.

#include "geometry/pointArray.h"

#include "boolmw/memoryCheck.h"
#include "boolmw/slit.h"
#include "database/abortCheck.h"
#include "database/element.h"
#include "geometry/pointSum.h"
#include "geometry/rounding.h"

#include <vector>

namespace {

double side(QPoint a, QPoint b) { return element::distance(a, b); }

}  // namespace

// Point i ends this list and also begins the returned one: 5 points cut at 2 become 0, 1, 2 and 2,
// 3, 4. An index past the end changes nothing and returns an empty list.
pointArray pointArray::cut(unsigned int i) {
    if (qsizetype(i) >= size()) return {};
    const pointArray rest = mid(i);
    QPolygon::resize(i + 1);
    return rest;
}

QList<pointArray> pointArray::cut(QPoint a, QPoint b) const {
    if (a == b) return {*this};
    const QList<pointArray> pieces = slitOpen(*this, {{a, b}});
    // The result is never empty: a line that does not part the polygon gives it back whole.
    return pieces.size() < 2 ? QList<pointArray>{*this} : pieces;
}

// Halves a polygon at its middle, in one direction or the other. False when no cut parts it.
static bool halve(const pointArray& polygon, bool* vertical, QList<pointArray>* pieces) {
    const QRect box = polygon.dimension();
    // Sums of many coordinates would overflow an int.
    std::int64_t sumX = 0, sumY = 0;
    for (QPoint p : polygon) {
        sumX += p.x();
        sumY += p.y();
    }
    const int meanX = int(sumX / polygon.size()), meanY = int(sumY / polygon.size());
    const auto upright = [&](int x) {
        *pieces = polygon.cut(QPoint(x, saturatedSum(box.bottom(), -5)), QPoint(x, saturatedSum(box.top(), 5)));
        return pieces->size() > 1;
    };
    const auto level = [&](int y) {
        *pieces = polygon.cut(QPoint(saturatedSum(box.left(), -5), y), QPoint(saturatedSum(box.right(), 5), y));
        return pieces->size() > 1;
    };
    // Tries the wanted direction through the mean of the points, then an upright line halfway
    // between the left border and that mean, then a level one 5 above the mean, so as not to
    // repeat a cut that failed.
    if (*vertical ? upright(meanX) : level(meanY)) return true;
    if (upright(box.left() / 2 + meanX / 2 + 1)) return true;
    *vertical = !*vertical;
    return level(saturatedSum(meanY, 5));
}

QList<pointArray> pointArray::split(int maximumPoints, bool vertical) const {
    if (maximumPoints <= 9 || maximumPoints >= size()) return {*this};
    struct part {
        pointArray polygon;
        bool vertical;
        int cuts;
    };
    constexpr int mostCuts = 60;  // then a piece is as small as a unit
    QList<pointArray> result;
    std::vector<part> open;
    // Only polygons of at least about four times the maximum are slit first: with 200 allowed, 803
    // points are halved directly, 804 go through slitIntoParts.
    if (size() / 4 <= maximumPoints)
        open.push_back({*this, vertical, 0});
    else
        for (const pointArray& piece : slitIntoParts(*this, maximumPoints / 2)) open.push_back({piece, vertical, 0});
    while (!open.empty()) {
        part p = open.back();
        open.pop_back();
        QList<pointArray> pieces;
        // A piece that no cut parts, or that was cut often enough, is kept even with more points
        // than the maximum.
        if (p.polygon.size() <= maximumPoints || p.cuts == mostCuts || !halve(p.polygon, &p.vertical, &pieces)) {
            result.append(p.polygon);
            continue;
        }
        for (pointArray& piece : pieces) {
            piece.clean();
            // Alternating directions keep the pieces from becoming ever thinner strips.
            open.push_back({piece, !p.vertical, p.cuts + 1});
        }
    }
    return result;
}

void pointArray::maxSize(int limit, QList<pointArray>* triangles) {
    if (limit < 2) return;
    memoryCheck isThereMemory;
    abortCheck check;
    // The list grows during the walk. After a cut, i stays, so the first half is measured again,
    // and the second waits at the end; no triangle is left with a side above the limit.
    for (qsizetype i = 0; i < triangles->size();) {
        check();
        const pointArray t = triangles->at(i);
        const bool closed = t.size() == 4 && t.first() == t.last();
        if (t.size() != 3 && !closed) {
            i++;
            continue;
        }
        const QPoint p[] = {t.at(0), t.at(1), t.at(2)};
        const double length[] = {side(p[0], p[1]), side(p[1], p[2]), side(p[2], p[0])};
        pointArray halves[2];
        if (length[0] > length[1] && length[0] > length[2] && length[0] > limit) {
            const QPoint m = middle(p[0], p[1]);
            halves[0] = {p[0], m, p[2]};
            halves[1] = {p[1], p[2], m};
        } else if (length[1] > length[2] && length[1] > limit) {
            // For (0, 0), (100, 0), (0, 80) and limit 90, the side of 128 is cut at (50, 40). One
            // half still has the side of 100 and is cut again, the other has none above 80. Both
            // halves run in the direction of the whole.
            const QPoint m = middle(p[1], p[2]);
            halves[0] = {p[1], m, p[0]};
            halves[1] = {p[0], m, p[2]};
        } else if (length[2] > limit) {
            const QPoint m = middle(p[2], p[0]);
            halves[0] = {p[0], p[1], m};
            halves[1] = {p[1], p[2], m};
        } else {
            i++;
            continue;
        }
        if (closed)
            for (pointArray& half : halves) half.append(QPoint(half.first()));
        (*triangles)[i] = halves[0];
        triangles->append(halves[1]);
        isThereMemory();
    }
}
