#include "geometry/triangulation.h"

#include "database/abortCheck.h"
#include "geometry/boxIndex.h"
#include "geometry/rectangle.h"

#include <limits>
#include <numeric>
#include <utility>
#include <vector>

namespace {

// The sign of the turn from a to b to c. Differences take 33 bits, their products 66.
int turn(QPoint a, QPoint b, QPoint c) {
    const __int128 cross = __int128(std::int64_t(b.x()) - a.x()) * (std::int64_t(c.y()) - b.y()) -
                           __int128(std::int64_t(b.y()) - a.y()) * (std::int64_t(c.x()) - b.x());
    return cross > 0 ? 1 : cross < 0 ? -1 : 0;
}

}  // namespace

bool triangulation::insideTriangle(QPoint a, QPoint b, QPoint c, QPoint p) {
    return turn(b, c, p) < 0 && turn(c, a, p) < 0 && turn(a, b, p) < 0;
}

bool triangulation::insideOrOnTriangle(QPoint a, QPoint b, QPoint c, QPoint p) {
    return turn(b, c, p) <= 0 && turn(c, a, p) <= 0 && turn(a, b, p) <= 0;
}

namespace {

// What ears have left of a ring, clockwise. A comb has as many tries as pairs of corners, so most have to cost nothing.
class ringRest {
 public:
    explicit ringRest(const pointArray& r)
        : ring(r), corners(r.size() - 1), isLeft(corners.size(), true), blocked(corners.size()) {
        std::iota(corners.rbegin(), corners.rend(), 0);
    }

    int size() const { return int(corners.size()); }
    QPoint point(int k) const { return ring.at(corners[k]); }

    // Other corners may lie on the ear's border, as they do at the two ends of a cut line; the direct neighbours may
    // not.
    bool isEar(int u, int v, int w) {
        blockedEar& known = blocked[corners[v]];
        if (known.from == corners[u] && known.to == corners[w] && isLeft[known.by]) return false;
        const QPoint a = point(u), b = point(v), c = point(w);
        if (turn(a, b, c) > 0) return false;
        for (int q : {u == 0 ? size() - 1 : u - 1, w == size() - 1 ? 0 : w + 1})
            if (q != u && q != w && triangulation::insideOrOnTriangle(a, b, c, point(q))) return false;
        const int by = cornerInside(a, b, c);
        if (by >= 0) known = {corners[u], corners[w], by};
        return by < 0;
    }

    void cut(int v) {
        isLeft[corners[v]] = false;
        corners.erase(corners.begin() + v);
    }

 private:
    struct blockedEar {
        int from = -1, to = -1, by = -1;
    };

    int cornerInside(QPoint a, QPoint b, QPoint c) {
        int found = -1;
        const auto look = [&](int corner) {
            if (found < 0 && isLeft[corner] && triangulation::insideTriangle(a, b, c, ring.at(corner))) found = corner;
        };
        constexpr int few = 50;
        if (size() <= few) {
            for (int corner : corners) look(corner);
            return found;
        }
        if (indexed.empty() || 2 * corners.size() < indexed.size()) {
            indexed = corners;
            std::vector<QRect> places;
            for (int corner : indexed) places.emplace_back(ring.at(corner), ring.at(corner));
            index = boxIndex(std::move(places));
        }
        index.search(rectangle::united(rectangle::between(a, b), QRect(c, c)), [&](int i) { look(indexed[i]); });
        return found;
    }

    const pointArray& ring;
    std::vector<int> corners;
    std::vector<char> isLeft;
    std::vector<blockedEar> blocked;  // by the corner to be cut off
    std::vector<int> indexed;
    boxIndex index{{}};
};

}  // namespace

bool triangulation::process(const pointArray& ring, QList<pointArray>* out) {
    if (ring.size() < 4) return false;
    ringRest rest(ring);
    const qsizetype before = out->size();
    int budget = 2 * rest.size(), v = rest.size() - 1;
    abortCheck::now();
    for (abortCheck check; rest.size() > 2; check()) {
        if (budget-- <= 0) {
            out->resize(before);
            return slice(ring, out);
        }
        const int u = v < rest.size() ? v : 0;
        v = u + 1 < rest.size() ? u + 1 : 0;
        const int w = v + 1 < rest.size() ? v + 1 : 0;
        if (!rest.isEar(u, v, w)) continue;
        out->append(pointArray{rest.point(u), rest.point(v), rest.point(w)});
        rest.cut(v);
        budget = 2 * rest.size();
    }
    return true;
}

// Some valid rings come to a state without an ear: what is left of them touches itself in a way that no ear fits.
// Trapezoids always do.
bool triangulation::slice(const pointArray& ring, QList<pointArray>* out) {
    if (ring.angle() < -180) return false;  // clockwise; a ring that crosses itself may turn by 0 in all
    for (const pointArray& piece : ring.fractureTrapezoid(std::numeric_limits<int>::max())) {
        out->append(pointArray{piece.at(2), piece.at(1), piece.at(0)});
        if (piece.size() == 5) out->append(pointArray{piece.at(3), piece.at(2), piece.at(0)});
    }
    return true;
}

QList<pointArray> pointArray::triangulate() const {
    if (size() < 3) return {};
    if (size() == 3 || (size() == 4 && first() == last())) return {*this};
    QList<pointArray> triangles;
    triangulation::process(*this, &triangles);
    return triangles;
}
