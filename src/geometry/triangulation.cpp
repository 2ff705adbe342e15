#include "geometry/triangulation.h"

#include "database/abortCheck.h"

#include <limits>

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

bool triangulation::snip(const pointArray& ring, int u, int v, int w, int n, const std::vector<int>& positions) {
    const auto point = [&](int k) { return ring.at(positions[k]); };
    const QPoint a = point(u), b = point(v), c = point(w);
    if (turn(a, b, c) > 0) return false;
    // Other corners may lie on the triangle's border, as they do at the two ends of a cut line; the direct neighbours
    // may not.
    const int before = u == 0 ? n - 1 : u - 1, after = w == n - 1 ? 0 : w + 1;
    for (int q = 0; q < n; q++) {
        if (q == u || q == v || q == w) continue;
        const bool neighbour = q == before || q == after;
        if (neighbour ? insideOrOnTriangle(a, b, c, point(q)) : insideTriangle(a, b, c, point(q))) return false;
    }
    return true;
}

bool triangulation::process(const pointArray& ring, QList<pointArray>* out) {
    const int n = int(ring.size()) - 1;
    if (n < 3) return false;
    std::vector<int> positions(n);
    for (int k = 0; k < n; k++) positions[k] = n - 1 - k;

    const qsizetype before = out->size();
    int left = n, budget = 2 * n, v = n - 1;
    while (left > 2) {
        abortCheck::now();
        if (budget-- <= 0) {
            out->resize(before);
            return slice(ring, out);
        }
        const int u = v < left ? v : 0;
        v = u + 1 < left ? u + 1 : 0;
        const int w = v + 1 < left ? v + 1 : 0;
        if (!snip(ring, u, v, w, left, positions)) continue;
        out->append(pointArray{ring.at(positions[u]), ring.at(positions[v]), ring.at(positions[w])});
        positions.erase(positions.begin() + v);
        left--;
        budget = 2 * left;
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
