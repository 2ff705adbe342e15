// Closing, straightening and untangling of rings.

#include "geometry/pointArray.h"

#include "boolmw/boolEngine.h"
#include "boolmw/point64.h"
#include "database/edgeTree.h"
#include "database/element.h"
#include "geometry/affine.h"
#include "geometry/cleanRectangle.h"
#include "geometry/cleanRing.h"
#include "geometry/cleanupCounts.h"
#include "geometry/joinAtCorners.h"
#include "geometry/rectangle.h"
#include "geometry/ringChange.h"
#include "geometry/rounding.h"
#include "geometry/signedArea.h"
#include "setup/errorreport.h"
#include "setup/setup.h"

#include <QVarLengthArray>

#include <algorithm>
#include <optional>
#include <vector>

std::atomic<int>& pointArray::notNeededPoints() {
    static std::atomic<int> ofProgram = 0;
    return workContext::own.cleaned ? workContext::own.cleaned->notNeededPoints : ofProgram;
}
std::atomic<int>& pointArray::selfIntersections() {
    static std::atomic<int> ofProgram = 0;
    return workContext::own.cleaned ? workContext::own.cleaned->selfIntersections : ofProgram;
}

namespace {

// A point list with a gap at the place of work, so that a ring of which every second point goes costs one pass.
class gapList {
 public:
    explicit gapList(const QList<QPoint>& points) : end(points.size()) {
        buffer.reserve(end);
        for (QPoint p : points) buffer.push_back({p, int(buffer.size())});
        start = end;
    }

    int size() const { return int(buffer.size() - (end - start)); }
    QPoint& operator[](int i) { return at(i).point; }
    // How far from the edge behind point i the points may lie that have been removed there.
    float& drift(int i) { return at(i).drift; }
    int origin(int i) { return at(i).origin; }  // its place in the given list
    void repeat(int from, int to) { set(to, at(from).point, at(from).origin); }
    void set(int i, QPoint p, int origin) {
        at(i).point = p;
        at(i).origin = origin;
    }
    void erase(int i) {
        moveGap(i);
        end++;
    }
    // Most rings keep their number of points, and with it their memory.
    void writeTo(QList<QPoint>* points) {
        moveGap(size());
        if (points->size() != size()) {
            QList<QPoint> shorter;
            shorter.reserve(size());
            shorter.resize(size());
            points->swap(shorter);
        }
        std::transform(buffer.begin(), buffer.begin() + start, points->begin(), [](const entry& e) { return e.point; });
    }

 private:
    struct entry {
        QPoint point;
        int origin;
        float drift = 0;
    };
    entry& at(int i) { return buffer[std::size_t(i) < start ? i : i + (end - start)]; }
    void moveGap(std::size_t i) {
        while (start < i) buffer[start++] = buffer[end++];
        while (start > i) buffer[--end] = buffer[--start];
    }

    std::vector<entry> buffer;
    std::size_t start, end;  // of the gap
};

// The points that a ring visits more than once: the ends of cut lines, and where it touches itself. Moving or removing
// one on a single visit would part what belongs together.
class sharedPoints {
 public:
    bool contains(gapList& ring, QPoint p) {
        if (!searched) search(ring);
        const auto found = find(p);
        return found != visits.end() && found->second > 1;
    }
    void removed(QPoint p) {
        const auto found = find(p);
        if (found != visits.end()) found->second--;
    }

 private:
    using visited = std::pair<QPoint, int>;
    static bool isBefore(QPoint a, QPoint b) { return a.x() != b.x() ? a.x() < b.x() : a.y() < b.y(); }
    std::vector<visited>::iterator find(QPoint p) {
        const auto found = std::lower_bound(visits.begin(), visits.end(), p,
                                            [](const visited& v, QPoint q) { return isBefore(v.first, q); });
        return found != visits.end() && found->first == p ? found : visits.end();
    }
    void search(gapList& ring) {
        searched = true;
        const int n = ring.size();
        std::vector<QPoint> sorted;
        for (int i = ring[0] == ring[n - 1] ? 1 : 0; i < n; i++) sorted.push_back(ring[i]);
        std::sort(sorted.begin(), sorted.end(), isBefore);
        for (std::size_t i = 0, next; i < sorted.size(); i = next) {
            for (next = i + 1; next < sorted.size() && sorted[next] == sorted[i];) next++;
            if (next - i > 1) visits.emplace_back(sorted[i], int(next - i));
        }
    }

    bool searched = false;  // most rings need no look at it
    std::vector<visited> visits;
};

// Whether the edge from c to d passes x the other way than the one from a to b.
bool passesBack(QPoint c, QPoint d, QPoint a, QPoint b, QPoint x) {
    const auto back = [](int from, int to, int c, int d) { return (to > from) != (d > c) || to == from; };
    return rectangle::contains(rectangle::grown(rectangle::between(c, d), 1), x) && element::identical(a, b, c, d) &&
           back(a.x(), b.x(), c.x(), d.x()) && back(a.y(), b.y(), c.y(), d.y());
}

enum class corner { stays, flat, spike };

constexpr double straight = 2;  // a point nearer to an edge than this isn't needed

corner classify(QPoint a, QPoint b, QPoint c, double* off) {
    double& distance = *off;
    corner kind = corner::spike;
    const auto span = [](QPoint p, QPoint q) {
        return std::abs(std::int64_t(p.x()) - q.x()) + std::abs(std::int64_t(p.y()) - q.y());
    };
    if (span(a, c) < span(a, b))
        distance = element::distance(a, b, c);
    else if (span(a, c) < span(b, c))
        distance = element::distance(b, c, a);
    else {
        distance = element::distance(a, c, b);
        kind = corner::flat;
    }
    distance = std::abs(distance);
    if (distance >= straight) return corner::stays;
    if (kind == corner::spike) return kind;
    const bool oneVertical = (a.x() == b.x()) != (b.x() == c.x());
    const bool oneHorizontal = (a.y() == b.y()) != (b.y() == c.y());
    return oneVertical || oneHorizontal || !element::nearlyParallel(a, b, b, c) ? corner::stays : kind;
}

// Of the points between two of a list the one that lies farthest from the edge that is to stand for them. In a ring
// they may lie around its start.
struct farthest {
    farthest(const pointArray& list, int from, int to) {
        constexpr int most = 1000;  // no edge is worth more time
        const int n = int(list.size()) - 1;
        if ((to - from + n) % n > most) {
            distance = straight;
            return;
        }
        for (int i = (from + 1) % n; i != to % n; i = (i + 1) % n) {
            const double off = std::abs(element::distance(list.at(from), list.at(to), list.at(i)));
            if (off <= distance) continue;
            distance = off;
            point = i;
        }
    }

    double distance = 0;
    int point = -1;  // none: they lie on the edge, or are too many
};

bool oneApart(int a, int b) { return std::abs(std::int64_t(a) - b) == 1; }

// Removing a spike at b would leave an edge one unit off its axis: put a or c onto it.
void snapBesideSpike(QPoint& a, QPoint b, QPoint& c) {
    if (a.x() == b.x() && b.x() != c.x()) {
        if (oneApart(a.x(), c.x())) c.setX(a.x());
    } else if (a.x() != b.x() && b.x() == c.x()) {
        if (oneApart(a.x(), b.x())) a.setX(b.x());
    } else if (a.y() == b.y() && b.y() != c.y()) {
        if (oneApart(a.y(), c.y())) c.setY(a.y());
    } else if (a.y() != b.y() && b.y() == c.y()) {
        if (oneApart(a.y(), c.y())) a.setY(c.y());
    }
}

// Takes out of a ring or a line the points that it doesn't need: those that repeat the one before and, when it is to
// be straightened, those on edges and at the ends of spikes.
class pointRemoval {
 public:
    pointRemoval(pointArray& outline, bool straighten)
        : given(outline), p(outline), closed(outline.first() == outline.last()), straighten(straighten) {}

    // Some points that were needed may not be any more when it is done.
    void run(bool isFirst) {
        for (int i = 0, next; i < p.size() - 1; i = next) {
            next = i + 1;
            if (p[i] == p[i + 1]) {
                removeRepeated(i);
                next = i--;
                if (i < 0) continue;
            }
            if (straighten && i < p.size() - 2 && removeCorner(i)) next = std::max(i - 1, 0);
        }
        while (straighten && p.size() >= 4 && removeStart()) {
        }
        if (straighten && isFirst && p.size() >= 4 && p.size() < given.size()) settle();
        p.writeTo(&given);
    }

 private:
    void removeRepeated(int i) {
        const bool last = i + 1 == p.size() - 1;
        shared.removed(p[i]);
        p.erase(i + 1);
        if (last) p.repeat(p.size() - 1, 0);
    }

    // Where the side of a hole hardly bends away from its cut line, their corner b looks like the tip of a spike. But
    // the ring passes it again on its way back: without the corner, there would be a slit between the two ways.
    bool endsCutLine(QPoint a, QPoint b, QPoint c) {
        if (!edges) edges.emplace(given);
        constexpr int most = 1000;  // no corner is worth more time
        int seen = 0;
        bool found = false;
        edges->search(QRect(b, b), [&](int i) {
            const QPoint from = given.at(i), to = given.at(i + 1);
            found = element::onLine2(from, to, b) && (passesBack(from, to, a, b, b) || passesBack(from, to, b, c, b));
            return !found && ++seen < most;
        });
        return found;
    }

    // Whether the point behind point i went.
    bool removeCorner(int i) {
        double distance;
        const corner kind = classify(p[i], p[i + 1], p[i + 2], &distance);
        if (kind == corner::stays || shared.contains(p, p[i + 1])) return false;
        if (kind == corner::spike && distance > 0 && endsCutLine(p[i], p[i + 1], p[i + 2])) return false;
        if (kind == corner::spike) {
            forgetBetween(i, i + 2);
            snap(p[i], p[i + 1], p[i + 2]);
            keepClosed(i);
            keepClosed(i + 2);
        } else {
            float drift = drifted(i, i + 1, distance);
            if (drift >= straight) drift = float(farthest(given, p.origin(i), p.origin(i + 2)).distance);
            if (drift >= straight) return false;
            p.drift(i) = drift;
        }
        pointArray::notNeededPoints()++;
        p.erase(i + 1);
        return true;
    }

    // Whether the point went at which the ring began and ended.
    bool removeStart() {
        const int end = p.size() - 1;
        double distance;
        const corner kind = classify(p[1], p[0], p[end - 1], &distance);
        if (kind == corner::stays || shared.contains(p, p[0])) return false;
        if (kind == corner::spike && distance > 0 && endsCutLine(p[end - 1], p[0], p[1])) return false;
        const float drift = drifted(0, end - 1, distance);
        if (kind == corner::spike) {
            forgetBetween(end - 1, 1);
            snap(p[1], p[0], p[end - 1]);
        } else if (drift >= straight) {
            return false;
        }
        p.drift(0) = drift;
        pointArray::notNeededPoints()++;
        p.erase(end);
        p.repeat(end - 1, 0);
        return true;
    }

    // No edge has to stay near the points of a spike that goes.
    void forgetBetween(int i, int j) {
        const int n = int(given.size()) - 1, from = p.origin(i), to = p.origin(j) % n;
        for (int k = (from + 1) % n; k != to; k = (k + 1) % n) given[k] = given.at(from);
        if (closed) given[n] = given.at(0);
    }

    // Where an arc ends, a corner may have stayed only for points beside it that went before. Who cleans the outline
    // again doesn't know them, and would take the corner out as well. The farthest of them stays in its place.
    void settle() {
        for (int i = closed ? 0 : 1, moves = given.size(); i < p.size() - 1 && p.size() >= 4 && moves > 0; i++) {
            const int end = p.size() - 1, before = i == 0 ? end - 1 : i - 1;
            double distance;
            if (classify(p[before], p[i], p[i + 1], &distance) != corner::flat || shared.contains(p, p[i])) continue;
            const farthest other(given, p.origin(before), p.origin(i + 1));
            if (other.distance < straight) {
                pointArray::notNeededPoints()++;
                p.erase(i == 0 ? end : i);
                if (i == 0) p.repeat(end - 1, 0);
            } else if (other.point >= 0) {
                p.set(i, given.at(other.point), other.point);
                if (i == 0) p.repeat(0, end);
            } else {
                continue;
            }
            moves--;
            i = std::max(i - 2, closed ? -1 : 0);
        }
    }

    // The first and the last point of a ring are one.
    void keepClosed(int changed) {
        if (closed && changed == 0) p[p.size() - 1] = p[0];
        if (closed && changed == p.size() - 1) p[0] = p[p.size() - 1];
    }

    void snap(QPoint& a, QPoint b, QPoint& c) {
        QPoint first = a, last = c;
        snapBesideSpike(first, b, last);
        if (shared.contains(p, first == a ? c : a)) return;
        a = first;
        c = last;
    }

    // Each point that goes lies close to the new edge, but those that went before may lie farther from it than from
    // theirs: in the end a long arc would be a chord.
    float drifted(int i, int j, double distance) { return std::max(p.drift(i), p.drift(j)) + float(distance); }

    pointArray& given;
    gapList p;
    const bool closed, straighten;
    sharedPoints shared;
    std::optional<edgeTree> edges;  // of the given ring; most need no look at them
};

void closeRing(pointArray& ring) {
    if (ring.size() > 2 && ring.first() != ring.last()) ring.append(QPoint(ring.first()));
}

double measure(QPoint a, QPoint b, QPoint c) { return 180 - element::angle(a, b, c); }

double positiveMeasure(QPoint a, QPoint b, QPoint c) {
    const double m = measure(a, b, c);
    return m < 0 ? m + 360 : m;
}

// Reverses the inner points of a clockwise ring; its start stays. The turning sum can't tell the way: where cut lines
// turn back, half a turn may count to either side.
void orient(pointArray& ring) {
    if (signedArea(ring) < 0) std::reverse(ring.begin() + 1, ring.end() - 1);
}

bool boxesMeet(QPoint a, QPoint b, QPoint c, QPoint d) {
    return std::min(a.x(), b.x()) < std::max(c.x(), d.x()) && std::max(a.x(), b.x()) > std::min(c.x(), d.x()) &&
           std::min(a.y(), b.y()) < std::max(c.y(), d.y()) && std::max(a.y(), b.y()) > std::min(c.y(), d.y());
}

// Whether the ring also passes x the other way than on the edge from a to b: on a cut line is nothing to untangle.
bool runsBack(const pointArray& ring, QPoint a, QPoint b, QPoint x) {
    for (qsizetype k = 0; k + 1 < ring.size(); k++)
        if (passesBack(ring.at(k), ring.at(k + 1), a, b, x)) return true;
    return false;
}

// Turns the first crossing of two edges into a point that the ring visits twice. False when there is none. Edges before
// `from` are known to cross none.
bool untangleCrossing(pointArray& ring, int& from) {
    const int n = int(ring.size());
    for (int i = from; i + 1 < n; i++)
        for (int j = i + 2; j + 1 < n; j++) {
            if (i == 0 && j == n - 2) continue;
            const QPoint a = ring.at(i), b = ring.at(i + 1), c = ring.at(j), d = ring.at(j + 1);
            QPoint x;
            if (!boxesMeet(a, b, c, d) || !element::cutPoint2(a, b, c, d, &x)) continue;
            bool nearEnd = false;
            for (QPoint end : {a, b, c, d}) nearEnd |= element::distance(end, x) <= 10;
            if (nearEnd || element::nearlyParallel(a, b, c, d)) continue;
            if (runsBack(ring, a, b, x) || runsBack(ring, c, d, x)) continue;
            ring.insert(j + 1, x);
            ring.insert(i + 1, x);
            std::reverse(ring.begin() + i + 2, ring.begin() + j + 2);
            from = i;
            return true;
        }
    return false;
}

// Returns the number of crossings.
int untangle(pointArray& ring) {
    int from = 0, found = 0;
    for (int scan = 0; scan < 99; scan++) {
        if (untangleCrossing(ring, from)) {
            found++;
            continue;
        }
        if (from == 0) break;
        from = 0;  // the new points are rounded: an edge that was clear may cross now
    }
    return found;
}

// Walks two passes of a ring along the stretch that they share and turns them round where they cross there.
class touchingRepair {
 public:
    explicit touchingRepair(pointArray& r) : ring(r), n(int(r.size())) {}

    // Whether any pair of edges would be changed. Most rings touch themselves nowhere.
    bool isNeeded() {
        if (constexpr int few = 40; n > few) edges.emplace(ring);
        bool changes = false;
        for (int i = 1; i <= n - 2 && !changes; i++) {
            const QPoint a = ring.at(i - 1), b = ring.at(i);
            const QRect first = extent(i - 1);
            const auto stays = [&](int j) {
                const QPoint c = ring.at(j), d = ring.at(j + 1);
                changes = (d == a && j < n - 2) || overlap(a, b, c, d);
                return !changes;
            };
            if (edges)
                edges->search(first, stays, i + 1);
            else
                for (int j = i + 1; j <= n - 2 && !changes; j++)
                    if (rectangle::touches(first, extent(j))) stays(j);
        }
        return changes;
    }

    // Returns the number of crossings. Only for rings that need it.
    int run() {
        for (int i = 1; i <= n - 2; i++) {
            if (edges) findBeside(i);
            for (int j = following(i + 1); j <= n - 2; j = following(j + 1)) {
                const verdict v = pair(i, j);
                if (v == endPass) return found;
                if (v == nextFirst) break;
            }
        }
        return found;
    }

 private:
    enum verdict { nextSecond, nextFirst, endPass };

    QRect extent(int edge) const { return rectangle::between(ring.at(edge), ring.at(edge + 1)); }

    // The edges behind point i that may touch the one to there.
    void findBeside(int i) {
        beside.clear();
        const auto add = [&](int edge) {
            beside.push_back(edge);
            return true;
        };
        edges->search(extent(i - 1), add, i + 1);
    }

    // The first of them from point j on.
    int following(int j) const {
        if (!edges) return j;
        const auto at = std::ranges::lower_bound(beside, j);
        return at == beside.end() ? n : *at;
    }

    // On one line, and more than one point in common.
    static bool overlap(QPoint a, QPoint b, QPoint c, QPoint d) {
        return element::identical(a, b, c, d) &&
               (a == d || element::onLine2(a, b, d) || element::onLine2(c, d, a) || element::onLine2(c, d, b));
    }

    // Whether two ways from a point lie on each other but for a rounding: a cut line that goes on along the side of its
    // hole parts so when the polygon is turned. Which of them is on which side says nothing then: whether they cross
    // shows where they part.
    static bool liesTogether(QPoint from, QPoint a, QPoint b) {
        if (element::distance(from, a) > element::distance(from, b)) std::swap(a, b);
        const QPointF p = a - from, q = b - from;
        return a != from && QPointF::dotProduct(p, q) > 0 && std::abs(element::distance(from, b, a)) < 1.5;
    }

    int next(int k) const { return k + 1 == n ? 1 : k + 1; }
    int previous(int k) const { return k == 0 ? n - 2 : k - 1; }
    void reverse(int from, int to) {
        std::reverse(ring.begin() + from, ring.begin() + to + 1);
        edges.reset();
    }

    verdict pair(int i, int j) {
        const QPoint a = ring.at(i - 1), b = ring.at(i), c = ring.at(j), d = ring.at(j + 1);
        const QPoint before = ring.at(i == 1 ? n - 2 : i - 2);
        const QPoint after = ring.at(j + 2 == n ? 1 : j + 2);
        if (!element::identical(a, b, c, d)) {
            if (d == a && j < n - 2 && !liesTogether(a, b, c) && !liesTogether(a, before, after)) {
                const double a1 = measure(before, a, b), a2 = measure(before, a, c), a3 = measure(before, a, after);
                if ((a2 < a1 && a1 < a3) || (a3 < a1 && a1 < a2)) {
                    found++;
                    reverse(i, j);
                }
            }
            return nextSecond;
        }
        bool side;
        if (a == d) {
            const std::optional<bool> atStart = sideAtStart(i - 1, j + 1);
            if (!atStart) return nextSecond;
            side = *atStart;
        } else if (element::onLine2(a, b, d))
            side = element::distance(a, b, after) >= 0;
        else if (element::onLine2(c, d, a))
            side = element::distance(c, d, before) >= 0;
        else {
            if (element::onLine2(c, d, b)) reverse(i, j);
            return nextSecond;
        }
        return sharedStretch(i, j, side);
    }

    // On which side the second pass leaves the stretch on which both points lie, where the first one comes to it.
    std::optional<bool> sideAtStart(int first, int second) const {
        for (int steps = 0; steps < n && ring.at(previous(first)) == ring.at(next(second)); steps++) {
            first = previous(first);
            second = next(second);
        }
        const QPoint start = ring.at(first), ahead = ring.at(next(first));
        const QPoint before = ring.at(previous(first)), after = ring.at(next(second));
        if (liesTogether(start, before, after)) return {};
        return positiveMeasure(after, start, ahead) <= positiveMeasure(before, start, ahead);
    }

    verdict sharedStretch(int i, int j, bool side) {
        int k = i - 1;
        bool forwardWrapped = false, backwardWrapped = false;
        for (int steps = 0; steps < n && ring.at(next(k)) == ring.at(j); steps++) {
            k = next(k);
            forwardWrapped |= k == 1;
            j = previous(j);
            backwardWrapped |= j == n - 2;
        }
        const QPoint leave = ring.at(next(k)), other = ring.at(j);
        const QPoint other1 = ring.at(next(j)), other2 = ring.at(next(next(j)));
        bool otherSide;
        if (element::onLine2(ring.at(k), leave, other))
            otherSide = element::distance(ring.at(k), leave, ring.at(previous(j))) < 0;
        else if (element::onLine2(other, other1, leave))
            otherSide = element::distance(other, other1, ring.at(next(next(k)))) < 0;
        else
            otherSide =
                positiveMeasure(ring.at(previous(k)), ring.at(k), leave) < positiveMeasure(other2, other1, other);
        if (side == otherSide && !liesTogether(ring.at(k), leave, other)) {
            found++;
            if (k + 1 <= j) reverse(k + 1, j);
        }
        if (forwardWrapped) return endPass;
        return backwardWrapped ? nextFirst : nextSecond;
    }

    pointArray& ring;
    const int n;
    std::optional<edgeTree> edges;  // of many, until some are turned round
    std::vector<int> beside;
    int found = 0;
};

// Whether one of the loops that a ring closes runs like its outline: a window that is one only where it runs the other
// way, or an island.
bool mayGoRoundTwice(const pointArray& ring) {
    struct visit {
        QPoint point;
        double swept;  // twice the area between the way to there and the ring's first point
    };
    const double area = signedArea(ring);
    QVarLengthArray<visit, 64> way;
    int alike = 0;
    for (QPoint p : ring) {
        double swept = 0;
        if (!way.isEmpty()) {
            const QPointF a = QPointF(way.last().point) - ring.first(), b = QPointF(p) - ring.first();
            swept = way.last().swept + a.x() * b.y() - a.y() * b.x();
        }
        const auto met = std::ranges::find(way, p, &visit::point);
        if (met == way.end()) {
            way.append({p, swept});
            continue;
        }
        alike += (swept - met->swept) * area > 0;
        way.resize(met - way.begin() + 1);
    }
    return alike > 1;
}

constexpr int scribble = 50;  // crossings: its regions would have thousands of corners

// Makes a ring that doesn't cross itself of one that does, and returns how often it did. What it covers stays, but for
// scribbles.
int removeCrossings(pointArray& ring, bool simple, Qt::FillRule rule) {
    if (ring.size() > 8199) return 0;
    pointArray given = ring;
    const int crossings = ring.size() <= 399 || !simple ? untangle(ring) : 0;
    touchingRepair repair(ring);
    const bool touches = ring.size() >= 8 && repair.isNeeded();
    int found = crossings + (touches ? repair.run() : 0);
    if (ring == given) {
        if (!touches || !mayGoRoundTwice(ring)) return 0;
        found = 1;
    }
    if (crossings > scribble) {
        pointArray::selfIntersections() += found;
        return crossings;
    }

    // Turning round what lies between two passes fills holes that touch each other, which look like crossings.
    boolEngine engine;
    engine.setInternalMarge(point64::unit / 2);  // a crossing is a corner at the nearest point
    engine.setKeepOrientation(rule == Qt::OddEvenFill);
    engine.addPointArray(GROUP_A, &given);
    if (rule == Qt::OddEvenFill)
        engine.oddOverlap();
    else
        engine.Do_Operation(OP_OR);
    QList<pointArray> regions = engine.results();
    if (!engine.failed() && !regions.isEmpty()) {
        double covered = 0;
        for (const pointArray& region : std::as_const(regions)) covered += region.area();
        const auto error = [covered](const pointArray& r) { return std::abs(signedArea(r) - covered); };
        const bool isRounding = error(given) < given.length() && error(given) < error(ring);
        if (error(given) == 0 || isRounding) {
            ring = given;
            return 0;
        }
        for (joinAtCorners(regions); regions.size() > 1; joinAtCorners(regions)) {
            const pointArray part = regions.takeAt(1);
            takePart(regions.first(), part);
        }
        ring = regions.first();
    }
    pointArray::selfIntersections() += found;
    return crossings;
}

}  // namespace

void pointArray::removeNotNeeded(bool force) {
    const bool straighten = force || setup::defaultPolygonRemoveNotNeededPoints;
    for (qsizetype before = 0; size() >= 4 && size() != before;) {  // what stays does so when it is cleaned again
        const bool isFirst = before == 0;
        before = size();
        pointRemoval(*this, straighten).run(isFirst);
    }
}

void pointArray::cleanUnneeded() {
    closeRing(*this);
    if (size() <= 99999) removeNotNeeded(false);
}

void pointArray::cleanSimple() {
    closeRing(*this);
    if (size() >= 60000) return;
    orient(*this);
    removeNotNeeded(false);
}

static void straightenAndUntangle(pointArray& ring, Qt::FillRule rule) {
    for (int pass = 0; pass < 6; pass++) {  // until cleaning it again changes nothing
        orient(ring);
        ring.removeNotNeeded(false);
        if (ring.size() < 4 || !setup::defaultPolygonFixSelfintersectingPolygons) return;
        const double turns = ring.angle();
        const pointArray before = ring;
        const int crossings = removeCrossings(ring, turns >= 350 && turns <= 370, rule);
        if (ring == before) return;
        if (crossings > scribble && pass > 0) break;
    }
    orient(ring);  // a repaired ring can have come out the other way round
}

// So narrow that all of its corners lie near one line, but on average at least a unit wide.
static bool isThin(const pointArray& ring) {
    const double area = std::abs(signedArea(ring));
    const QRect box = ring.dimension();
    return area < 2 * straight * (double(rectangle::width(box)) + rectangle::height(box)) && 2 * area >= ring.length();
}

void cleanRing(pointArray& ring, Qt::FillRule rule) {
    if (cleanRectangle(ring)) return;
    closeRing(ring);
    if (ring.size() >= 60000) return;
    const pointArray thin = isThin(ring) ? ring : pointArray();
    straightenAndUntangle(ring, rule);
    if (ring.size() >= 4 || thin.isEmpty()) return;
    ring = thin;  // or nothing of it would be left
    pointRemoval(ring, false).run(true);
}

void pointArray::clean() { cleanRing(*this, Qt::OddEvenFill); }

void untangleRing(pointArray& ring) {
    if (!setup::defaultPolygonFixSelfintersectingPolygons) removeCrossings(ring, false, Qt::OddEvenFill);
}

void pointArray::smallEdgeRemove(int d) {
    for (qsizetype k = size() - 1; k >= 1; k--) {
        if (std::trunc(element::distance(at(k - 1), at(k))) > d) continue;
        if (k == 1) last() = at(1);
        removeAt(k - 1);
    }
}

void pointArray::lineDistance(QPoint a, QPoint b, int* left, int* right) const {
    if (size() < 2) return;
    affine toEdge;
    toEdge.rotate(-element::angle(a, b));
    toEdge.translate(-double(a.x()), -double(a.y()));
    pointArray ring = *this;
    for (QPoint& p : ring) p = toEdge.map(p);
    ring.clean();
    const int length = toEdge.map(b).x();

    // The free way to a stretch of outline that may reach beyond the segment: to the nearest point of it beside the
    // segment. Upright edges don't count: either an edge that does ends there, or the shape goes on towards the
    // segment.
    const auto lower = [](int* free, double way) {
        if (way > 0 && way < *free) *free = truncate(way);
    };
    for (qsizetype i = 0; i + 1 < ring.size(); i++) {
        const QPoint p = ring.at(i), q = ring.at(i + 1);
        const double slope = p.x() == q.x() ? 0 : (double(q.y()) - p.y()) / (double(q.x()) - p.x());
        const auto beside = [&](QPoint end) {
            const double x = std::clamp(double(end.x()), 0.0, double(length));
            return x == end.x() ? double(end.y()) : p.y() + slope * (x - p.x());
        };
        const double low = std::min(beside(p), beside(q)), high = std::max(beside(p), beside(q));
        if (p.x() < q.x() && q.x() > 0 && p.x() < length) lower(left, low);
        if (q.x() < p.x() && p.x() > 0 && q.x() < length) lower(right, -high);
    }
}

void pointArray::addStatistic(errorreport* report) {
    if (!report) return;
    if (selfIntersections() > 0)
        report->addItem(QObject::tr("Fix %1 self-intersecting polygons").arg(selfIntersections().load()),
                        severity::information);
    if (notNeededPoints() > 0)
        report->addItem(QObject::tr("%1 not needed points removed").arg(notNeededPoints().load()),
                        severity::information);
}
