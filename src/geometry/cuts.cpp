// Cutting point lists and polygons into pieces.

#include "geometry/pointArray.h"

#include "database/element.h"
#include "geometry/rounding.h"

#include <unordered_map>
#include <vector>

namespace {

// Where an edge of the polygon meets the cutting segment, seen from one of its ends.
struct crossing {
    QPoint point;
    int edge;
    bool start;     // the edge's start lies on the side, not its end
    bool negative;  // right of the segment
    int partner = -1;
    bool used = false;
};

std::vector<crossing> crossingsOf(const pointArray& polygon, QPoint a, QPoint b) {
    std::vector<crossing> found;
    for (int k = 0; k + 1 < polygon.size(); k++) {
        const QPoint from = polygon.at(k), to = polygon.at(k + 1);
        QPoint x;
        if (!element::cutPoint(from, to, a, b, &x)) continue;
        const double before = element::distance(a, b, from), after = element::distance(a, b, to);
        if (before != 0) found.push_back({x, k, true, before < 0});
        if (after != 0) found.push_back({x, k, false, after < 0});
    }
    return found;
}

// Joins each crossing through which the outline leaves a side with the next one through which it comes back.
int pairUp(std::vector<crossing>& crossings, QPoint a) {
    int pairs = 0;
    for (crossing& from : crossings) {
        if (!from.start) continue;
        const double own = element::distance(a, from.point);
        double nearest = std::numeric_limits<double>::infinity();
        for (std::size_t i = 0; i < crossings.size(); i++) {
            const crossing& to = crossings[i];
            if (to.start || to.negative != from.negative) continue;
            const double way = element::distance(from.point, to.point), position = element::distance(a, to.point);
            if (way == 0 || way >= nearest || (from.negative ? position > own : position < own)) continue;
            nearest = way;
            from.partner = int(i);
        }
        pairs += from.partner >= 0;
    }
    return pairs;
}

double side(QPoint a, QPoint b) { return element::distance(a, b); }

QPoint middle(QPoint a, QPoint b) {
    return QPoint(roundUp((double(a.x()) + b.x()) / 2), roundUp((double(a.y()) + b.y()) / 2));
}

}  // namespace

pointArray pointArray::cut(unsigned int i) {
    if (qsizetype(i) >= size()) return {};
    const pointArray rest = mid(i);
    QPolygon::resize(i + 1);
    return rest;
}

QList<pointArray> pointArray::cut(QPoint a, QPoint b) const {
    std::vector<crossing> crossings = crossingsOf(*this, a, b);
    if (crossings.empty()) return {*this};
    if (pairUp(crossings, a) < (int(crossings.size()) - 1) / 2) return {*this};

    std::unordered_map<int, int> startOnEdge;  // the last paired record of each edge
    for (std::size_t i = 0; i < crossings.size(); i++)
        if (crossings[i].partner >= 0) startOnEdge[crossings[i].edge] = int(i);

    QList<pointArray> pieces;
    for (std::size_t r = 0; r < crossings.size(); r++) {
        if (crossings[r].partner < 0 || crossings[r].used) continue;
        crossings[r].used = true;
        pointArray piece{crossings[r].point, crossings[crossings[r].partner].point};
        int v = crossings[crossings[r].partner].edge;
        while (piece.size() <= size()) {
            v = v + 1 >= size() - 1 ? 0 : v + 1;
            piece.append(QPoint(at(v)));
            const auto next = startOnEdge.find(v);
            if (next == startOnEdge.end()) continue;
            if (next->second == int(r)) break;
            crossing& t = crossings[next->second];
            t.used = true;
            piece.append(t.point);
            piece.append(crossings[t.partner].point);
            v = crossings[t.partner].edge;
        }
        piece.append(QPoint(piece.first()));
        pieces.append(piece);
    }
    return pieces.size() < 2 ? QList<pointArray>{*this} : pieces;
}

QList<pointArray> pointArray::split(int maximumPoints, bool vertical) const {
    if (maximumPoints <= 9 || maximumPoints >= size()) return {*this};
    const QRect box = dimension();
    std::int64_t sumX = 0, sumY = 0;
    for (QPoint p : *this) {
        sumX += p.x();
        sumY += p.y();
    }
    const int meanX = int(sumX / size()), meanY = int(sumY / size());
    const auto upright = [&](int x) { return cut(QPoint(x, saturate(std::int64_t(box.bottom()) - 5)), QPoint(x, saturate(std::int64_t(box.top()) + 5))); };
    const auto level = [&](int y, int reach) {
        return cut(QPoint(saturate(std::int64_t(box.left()) - reach), y), QPoint(saturate(std::int64_t(box.right()) + reach), y));
    };
    const auto uncut = [&](const QList<pointArray>& pieces) { return pieces.size() < 2 && pieces.first().size() >= size(); };

    QList<pointArray> pieces = vertical ? upright(meanX) : level(meanY, 5);
    if (uncut(pieces)) pieces = upright(box.left() / 2 + meanX / 2 + 1);
    if (uncut(pieces)) {
        vertical = !vertical;
        pieces = level(saturate(std::int64_t(meanY) + 5), 200);
    }
    if (uncut(pieces)) return {*this};

    QList<pointArray> result;
    while (!pieces.isEmpty()) {
        pointArray piece = pieces.takeLast();
        piece.clean();
        if (piece.size() > maximumPoints && piece.size() < size())
            result.append(piece.split(maximumPoints, !vertical));
        else
            result.append(piece);
    }
    return result;
}

void pointArray::maxSize(int limit, QList<pointArray>* triangles) {
    if (limit < 2) return;
    for (qsizetype i = 0; i < triangles->size();) {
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
    }
}
