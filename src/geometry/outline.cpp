// Outlines of paths, Minkowski sums and sizing.

#include "geometry/pointArray.h"

#include "boolmw/boolEngine.h"
#include "boolmw/booleanHandler.h"
#include "database/abortCheck.h"
#include "database/box.h"
#include "database/edgeTree.h"
#include "database/element.h"
#include "database/outlines.h"
#include "geometry/affine.h"
#include "geometry/cleanRing.h"
#include "geometry/rectangle.h"
#include "geometry/ringChange.h"
#include "geometry/ringsAround.h"
#include "geometry/rounding.h"
#include "geometry/shrinkAmong.h"
#include "geometry/signedArea.h"
#include "setup/setup.h"

#include <QMutex>

#include <algorithm>
#include <cmath>
#include <numbers>

void takePart(pointArray& ring, const pointArray& part) {
    qsizetype from = 0, to = 0;
    double nearest = std::numeric_limits<double>::infinity();
    for (qsizetype i = 0; i < ring.size() && nearest > 0; i++)
        for (qsizetype j = 0; j < part.size() && nearest > 0; j++) {
            const double way = element::distance(ring.at(i), part.at(j));
            if (way >= nearest) continue;
            nearest = way;
            from = i;
            to = j;
        }
    const pointArray rest = ring.mid(nearest > 0 ? from : from + 1);
    ring = ring.mid(0, nearest > 0 ? from + 1 : from);
    ring.append(part.mid(to));
    ring.append(part.mid(1, to));
    ring.append(rest);
}

namespace {

QPoint turned(QPoint vector, double degrees) {
    affine turn;
    turn.rotate(degrees);
    return turn.map(vector);
}

pointArray dot(QPoint p, int width, int cap) {
    const int r = std::abs(width) / 2;
    if (cap == 1) return element::spirale(p, p + QPoint(r, 0), p + QPoint(r, 0), setup::circularDefault);
    if (cap == 2) return {p + QPoint(r, r), p + QPoint(-r, r), p + QPoint(-r, -r), p + QPoint(r, -r), p + QPoint(r, r)};
    return {p, p};
}

// The outline of a centre line without equal neighbours, made of a list of points on its left and one on its right.
class pathOutline {
 public:
    // simple: the corners inside a bend may lie beyond short parts of the line. Else the ring runs over itself there.
    pathOutline(const QList<QPoint>& centre, int width, int cap, bool simple)
        : line(centre), width(std::abs(double(width))), cap(cap), simple(simple) {}

    pointArray make() {
        start();
        for (int i = 1; i + 1 < line.size(); i++) {
            const double turn = element::angle(line.at(i - 1), line.at(i), line.at(i + 1));
            join(left, i, 90, -turn);
            join(right, i, -90, turn);
        }
        finish();
        pointArray ring = left;
        for (auto p = right.rbegin(); p != right.rend(); ++p) ring.append(*p);
        ring.append(QPoint(ring.first()));
        return ring;
    }

 private:
    // Half the width along segment k.
    QPoint half(int k) const {
        const double dx = double(line.at(k + 1).x()) - line.at(k).x(), dy = double(line.at(k + 1).y()) - line.at(k).y();
        const double s = width / 2 / std::hypot(dx, dy);
        return QPoint(element::runden(dx * s), element::runden(dy * s));
    }

    void start() {
        const QPoint p = line.first(), h = half(0);
        if (cap == 1) {
            for (int a = 90; a <= 270; a += 10) left.append(p + turned(h, -a));
            right.append(p + turned(h, -90));
        } else {
            const QPoint back = cap == 2 ? h : QPoint(0, 0);
            left.append(p + turned(h, 90) - back);
            right.append(p + turned(h, -90) - back);
        }
    }

    void finish() {
        const QPoint p = line.last(), h = half(int(line.size()) - 2);
        if (cap == 1) {
            for (int a = 270; a >= 90; a -= 10) left.append(p - turned(h, a));
        } else {
            const QPoint on = cap == 2 ? h : QPoint(0, 0);
            left.append(p + turned(h, 90) + on);
            right.append(p + turned(h, -90) + on);
        }
    }

    // One side of the corner at point i. `outward` is its turn, positive where this side is the outer one.
    void join(pointArray& side, int i, int square, double outward) {
        const QPoint p = line.at(i), after = half(i);
        const QPoint end = p + turned(half(i - 1), square), begin = p + turned(after, square);
        QPoint from = side.last();
        if (from == end) from = line.at(i - 1) + turned(half(i - 1), square);
        QPoint mitre;
        if (!element::cutPoint3(from, end, begin, line.at(i + 1) + turned(after, square), &mitre)) {
            side.append(begin);
        } else if (cap == 1 && outward > 0) {
            side.append(end);
            for (int r = int(outward) - 10; r > 0; r -= 10)
                side.append(p + turned(after, square > 0 ? square + r : square - r));
            side.append(begin);
        } else if (outward > 170) {
            side.append(end);
            side.append(begin);
        } else if (!simple && outward < 0 && reach(outward) > std::min(length(i - 1), length(i))) {
            side.append(end);
            side.append(p);
            side.append(begin);
        } else {
            side.append(mitre);
        }
    }

    double length(int k) const { return element::distance(line.at(k), line.at(k + 1)); }
    // How far along the line the inner corner of a bend lies.
    double reach(double turn) const { return width / 2 * std::tan(std::abs(turn) / 2 * std::numbers::pi / 180); }

    const QList<QPoint> line;
    const double width;
    const int cap;
    const bool simple;
    pointArray left, right;
};

// What the outlines of one path cover together: in one ring. Who looks where a path lies counts on it.
pointArray coveredBy(const QList<pointArray>& outlines) {
    const toTheEnd outline;
    boolEngine engine;
    for (pointArray p : outlines) engine.addPointArray(GROUP_A, &p);
    engine.Do_Operation(OP_OR);
    QList<pointArray> parts = engine.results();
    if (parts.isEmpty() || engine.failed()) {  // the memory is full: they stay above each other
        pointArray all = outlines.first();
        for (const pointArray& part : outlines.sliced(1)) {
            all.append(part);
            all.append(QPoint(all.first()));
        }
        return all;
    }
    pointArray whole = parts.takeFirst();
    for (const pointArray& part : std::as_const(parts)) takePart(whole, part);
    return whole;
}

// A long line that often crosses itself takes seconds, and pictures and the pointer ask for the last ones all the time.
pointArray knownCover(const QList<pointArray>& outlines) {
    constexpr qsizetype few = 2000, kept = 8;
    qsizetype points = 0;
    for (const pointArray& p : outlines) points += p.size();
    if (points < few) return coveredBy(outlines);
    static QMutex mutex;
    static QList<std::pair<QList<pointArray>, pointArray>> known;
    {
        const QMutexLocker lock(&mutex);
        for (const auto& [asked, cover] : std::as_const(known))
            if (asked == outlines) return cover;
    }
    const pointArray cover = coveredBy(outlines);
    const QMutexLocker lock(&mutex);
    known.prepend({outlines, cover});
    known.resize(std::min(known.size(), kept));
    return cover;
}

// The strips between the edges of a ring and the same edges moved sideways. `distance` gives each edge, by its angle,
// its way.
template <class way>
class offsetStrips {
 public:
    offsetStrips(const pointArray& r, way distance) : ring(r), m(int(r.size()) - 1) {
        if (m < 2) return;
        for (int j = 0; j < m; j++) {
            const QPoint a = ring.at(j), b = ring.at(j + 1);
            const double angle = element::angle(a, b), d = distance(angle);
            affine turn;
            turn.rotate(angle);
            const QPointF out = turn.map(QPointF(0, -d));
            const auto move = [&](QPoint p) { return QPoint(roundUp(p.x() + out.x()), roundUp(p.y() + out.y())); };
            const double square = distance(angle > 0 ? angle - 90 : angle + 90);
            moved.append({move(a), move(b), {}, {}, d, std::abs(square)});
        }
        for (int j = 0; j < m; j++) join(j);
    }

    // Hands over each strip with its distance. It mostly ends where the moved edge meets its moved neighbours, and has
    // what lies behind the cut where its first corner is cut off. Where the neighbours meet each other before, the edge
    // is gone from the new outline, and no corner says how far the strips reach.
    template <class taker>
    void forEach(taker take) const {
        for (int j = 0; j < moved.size(); j++) {
            const QPoint a = ring.at(j), b = ring.at(j + 1), last = moved.at(before(j)).end;
            const auto [from, to, start, end, distance, beyond] = moved.at(j);
            const bool isCut = last != start;
            if (!isGone(before(j)) && !isGone(j) && !isGone(after(j))) {
                take(isCut ? pointArray{a, b, end, start, last, a} : pointArray{a, b, end, start, a}, distance);
                continue;
            }
            take({a, b, to, from, a}, distance);
            if (isCut || along(j, from, start) < 0) take({a, from, start, last, a}, distance);
            if (along(j, to, end) > 0) take({b, end, to, b}, distance);
        }
    }

 private:
    struct edge {
        QPoint from, to;    // moved sideways
        QPoint start, end;  // its part of the new outline
        double distance;
        double beyond;  // how far it goes on at a right angle
    };

    int before(int j) const { return j == 0 ? m - 1 : j - 1; }
    int after(int j) const { return j + 1 == m ? 0 : j + 1; }
    double along(int j, QPoint p, QPoint q) const {
        const QPointF edge = QPointF(ring.at(j + 1)) - ring.at(j);
        return QPointF::dotProduct(edge, QPointF(q) - p);
    }
    bool isGone(int j) const { return along(j, moved.at(j).start, moved.at(j).end) < 0; }

    // Moved edges go on until they meet. At a sharp corner, that may be far away: there, each goes no farther than it
    // would at a right angle, and the corner is cut off.
    void join(int j) {
        edge &one = moved[before(j)], &other = moved[j];
        const QPoint old = ring.at(j);
        QPoint corner;
        if (!element::cutPoint3(other.from, other.to, one.from, one.to, &corner)) corner = other.from;
        one.end = other.start = corner;
        constexpr double rightAngle = 95;  // those of turned shapes are hardly ever exact
        const bool isOutside = along(before(j), old, corner) > 0 && along(j, old, corner) < 0;
        if (!isOutside || std::abs(element::angle(ring.at(before(j)), old, ring.at(j + 1))) < rightAngle) return;
        one.end = onwards(one.from, one.to, corner, one.beyond);
        other.start = onwards(other.to, other.from, corner, other.beyond);
    }

    static QPoint onwards(QPoint from, QPoint to, QPoint corner, double most) {
        if (element::distance(to, corner) <= most) return corner;
        const QPointF line = QPointF(to) - from, end = to + line * (most / std::hypot(line.x(), line.y()));
        return QPoint(roundUp(end.x()), roundUp(end.y()));
    }

    const pointArray& ring;
    const int m;
    QList<edge> moved;
};

// Puts the engine's first result in place of the polygon and returns the others. A failed run changes nothing.
QList<pointArray> takeSized(pointArray& polygon, boolEngine& engine) {
    if (engine.failed()) return {};
    QList<pointArray> results = engine.results();
    // Where a cut line ends on a slanted edge, the rounded corner may lie beyond that, out of reach of the strips. What
    // is left there is less than one unit wide.
    results.removeIf([](const pointArray& part) { return 2 * part.area() + 2 < part.length(); });
    if (results.isEmpty()) {
        polygon = pointArray{polygon.first(), polygon.first()};
        return {};
    }
    polygon = results.takeFirst();
    return results;
}

}  // namespace

pointArray pointArray::pathToPolygon(int width, int cap, bool simple) const {
    if (isEmpty()) return {};
    pointArray line;
    for (QPoint p : *this)
        if (line.isEmpty() || line.last() != p) line.append(p);
    if (line.size() < 2) return dot(first(), width, cap);

    // Where the line runs straight back, the two ways are outlined by themselves and united.
    QList<pointArray> pieces;
    pointArray rest = line;
    for (int i = 1; !simple && i + 1 < rest.size(); i++) {
        if (std::abs(element::angle(rest.at(i - 1), rest.at(i), rest.at(i + 1))) <= 179.5) continue;
        pointArray after = rest.cut(i);
        pieces.append(rest);
        rest = after;
        i = 0;
    }
    pieces.append(rest);
    for (pointArray& piece : pieces) piece = pathOutline(piece, width, cap, simple).make();
    if (simple || line.size() == 2 || (pieces.size() == 1 && !meetsItself(pieces.first()))) return pieces.first();
    return knownCover(pieces);
}

void pointArray::minkowskiSum(pointArray other) {
    if (size() < 2 || other.size() < 2) return;
    booleanHandler service;
    for (qsizetype i = 1; i < size(); i++) {
        abortCheck::now();
        for (qsizetype j = 1; j < other.size(); j++) {
            const QPoint a = at(i - 1), b = at(i), c = other.at(j - 1), d = other.at(j);
            service.addA({a + d, a + c, b + c, b + d, a + d});
        }
    }
    pointArray moved = other;
    moved.move(at(0));
    service.addA(moved);
    moved = *this;
    moved.move(other.at(0));
    service.addA(moved);
    const QList<pointArray> sum = service.getAPlusB();
    if (!sum.isEmpty()) *this = sum.first();
}

// Grows or shrinks a polygon by strips beside its rings. The polygon itself would leave slits between them: where a cut
// line ends on a slanted edge, the rounded corner lies beside that.
template <class way>
static QList<pointArray> sized(pointArray& polygon, way distance) {
    boolEngine engine;
    engine.setKeepOrientation(true);
    const double least = std::min(distance(0), distance(90));
    const auto closes = [least](const pointArray& ring) {  // the strips of many such holes would all lie on each other
        const QRect box = ring.dimension();
        return signedArea(ring) < 0 && double(std::min(rectangle::width(box), rectangle::height(box))) < 2 * least;
    };
    for (pointArray& ring : ringsAround(polygon)) {
        if (closes(ring)) continue;
        offsetStrips(ring, distance).forEach([&](pointArray strip, double d) {
            if (signedArea(strip) < 0) strip.flip();
            engine.addPointArray(d < 0 ? GROUP_B : GROUP_A, &strip);
        });
        engine.addPointArray(GROUP_A, &ring);
    }
    engine.Do_Operation(OP_A_SUB_B);
    return takeSized(polygon, engine);
}

QList<pointArray> pointArray::sizeAdjust(int d) {
    if (size() < 3) return {};
    return sized(*this, [d](double) { return d; });
}

QList<pointArray> shrinkAmong(pointArray& polygon, const QList<pointArray>& others, int by) {
    const QRect box = polygon.dimension();
    QRect window = rectangle::grown(box, 3 * std::int64_t(by));
    const QList<pointArray> rings = ringsAround(others + QList<pointArray>{polygon}, window);
    if (rings.isEmpty()) return polygon.sizeAdjust(-by);
    boolEngine engine;
    engine.setKeepOrientation(true);
    pointArray whole = polygon;
    untangleRing(whole);
    engine.addPointArray(GROUP_A, &whole);
    // What goes is the strips and, as the rings lack corners that hardly bend them, whatever lies outside of those.
    pointArray outside = outlineOf(::box(rectangle::grown(box, 1), 0));
    engine.addPointArray(GROUP_B, &outside);
    for (pointArray ring : rings) {
        offsetStrips(ring, [by](double) { return -by; }).forEach([&](pointArray strip, double) {
            if (!rectangle::touches(strip.dimension(), box)) return;
            if (signedArea(strip) < 0) strip.flip();
            engine.addPointArray(GROUP_B, &strip);
        });
        ring.flip();
        engine.addPointArray(GROUP_B, &ring);
    }
    engine.Do_Operation(OP_A_SUB_B);
    return takeSized(polygon, engine);
}

QList<pointArray> pointArray::sizeAdjust(int dx, int dy) {
    if (size() < 3) return {};
    if ((dx < 0 && dy > 0) || (dx > 0 && dy < 0)) {  // strips that add and strips that take away would meet in corners
        pointArray wide = *this;
        QList<pointArray> level = wide.sizeAdjust(dx, 0), all;
        level.prepend(wide);
        for (pointArray& piece : level) {
            const QList<pointArray> further = piece.sizeAdjust(0, dy);
            if (piece.size() > 3) all.append(piece);
            all.append(further);
        }
        *this = all.isEmpty() ? pointArray{first(), first()} : all.takeFirst();
        return all;
    }
    const QRect box = dimension();
    if (std::int64_t(box.right()) - box.left() < -2 * std::int64_t(dx) ||
        std::int64_t(box.top()) - box.bottom() < -2 * std::int64_t(dy)) {
        *this = pointArray{first(), first()};
        return {};
    }
    return sized(*this, [=](double angle) {
        const double steep = std::abs(angle) > 90 ? 180 - std::abs(angle) : std::abs(angle);
        return double(element::runden(steep / 90 * dx + (90 - steep) / 90 * dy));
    });
}
