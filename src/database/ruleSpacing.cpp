#include "database/drcReporter.h"
#include "database/edgeFrame.h"
#include "database/edgeTree.h"
#include "database/narrowPlaces.h"
#include "database/outlines.h"
#include "database/polygon.h"
#include "geometry/rectangle.h"
#include "geometry/rounding.h"

#include <optional>
#include <set>

// Rules that compare an edge of one shape with what another shape has beside it. Everything is seen from the edge: the
// shape itself lies above it, the other one below.
namespace {

using place = edgeFrame::place;

struct span {
    int low = 0, high = 0;
};

// The height of the line through two places at x.
std::optional<int> heightAt(place a, place b, int x) {
    QPoint r;
    if (!element::cutPoint3(QPoint(x, 0), QPoint(x, -1000), QPoint(a.x, a.y), QPoint(b.x, b.y), &r)) return {};
    return r.y();
}

QRect around(QPoint a, QPoint b, std::int64_t by) { return rectangle::grown(rectangle::between(a, b), by + 2); }

// The gap to an edge below that runs the other way, over the part that lies beside the edge.
struct facingGap {
    span beside;
    int distance = -1;  // negative when no part of it does

    facingGap(place start, place end, int length) {
        if (start.x <= end.x || start.y > 0 || end.y > 0 || start.x < 0 || end.x > length) return;
        beside = {std::max(end.x, 0), std::min(start.x, length)};
        if (beside.high - beside.low < 1) return;
        const auto height = [&](place corner, int x) {
            return corner.x == x ? std::optional(corner.y) : heightAt(start, end, x);
        };
        distance = std::min(-height(end, beside.low).value_or(1), -height(start, beside.high).value_or(1));
    }
};

// Where the shape above an edge is wide, within a part of the edge's line: a square of that width has room in it there.
std::optional<span> wideStretch(const shapeBorder& shape, const edgeFrame& frame, int self, span part, int width) {
    const auto between = [&](place a, place b) { return rectangle::between(frame.unmap(a), frame.unmap(b)); };
    const QRect strip =
        rectangle::united(between({part.low, 0}, {part.high, width}), between({part.low, width}, {part.high, 0}));
    std::vector<span> borders;  // that run through the strip
    shape.search(rectangle::grown(strip, 2), [&](int i) {
        place low = frame.map(shape.at(i).from), high = frame.map(shape.at(i).to);
        if (low.y > high.y) std::swap(low, high);
        if (i == self || high.y <= 0 || low.y >= width) return;
        const auto at = [&](int y) {
            return element::runden(low.x + (double(high.x) - low.x) * (double(y) - low.y) / (double(high.y) - low.y));
        };
        const auto [from, to] = std::minmax({low.y < 0 ? at(0) : low.x, high.y > width ? at(width) : high.x});
        borders.push_back({from, to});
    });
    std::ranges::sort(borders, {}, &span::low);
    borders.push_back({part.high, part.high});
    for (int from = part.low; const span& s : borders) {
        const int to = std::min(s.low, part.high);
        if (to >= std::int64_t(from) + width) return span{from, to};
        from = std::max(from, s.high);
    }
    return {};
}

// The middles of circles on the line at y = 0 that a border comes into, which is convex.
std::optional<std::pair<double, double>> blocked(QPointF a, QPointF b, double radius) {
    if (a.y() > b.y()) std::swap(a, b);
    if (a.y() >= radius || b.y() <= -radius) return {};
    const QPointF way = b - a;
    const double length = std::hypot(way.x(), way.y());
    const auto end = [&](int side) {
        // The circle that touches the border beside its ends, or the one at an end.
        const double foot = std::clamp(length > 0 ? side * radius * way.x() / length : 0, std::max(a.y(), -radius),
                                       std::min(b.y(), radius));
        const double x =
            way.y() > 0 ? a.x() + (foot - a.y()) / way.y() * way.x() : side * std::max(side * a.x(), side * b.x());
        return x + side * std::sqrt(std::max(0.0, radius * radius - foot * foot));
    };
    return std::pair(end(-1), end(1));
}

// The same beside a corner that points into the shape, as if both of its edges went on. So the bend of a line isn't
// wider than the line.
std::optional<std::pair<double, double>> blocked(QPointF before, QPointF corner, QPointF after, double radius) {
    const auto direction = [](QPointF way) { return way / std::max(std::hypot(way.x(), way.y()), 1e-9); };
    const auto left = [](QPointF way) { return QPointF(-way.y(), way.x()); };
    const QPointF in = direction(corner - before), out = direction(after - corner);
    const double turn = in.x() * out.y() - in.y() * out.x(), straight = in.x() * out.x() + in.y() * out.y();
    if (turn >= 0) return {};
    const double further = std::min(1.0, -turn / std::max(1 + straight, 1e-9));
    const QPointF area[] = {corner, corner + radius * left(in), corner + radius * (left(in) + further * in),
                            corner + radius * (left(out) - further * out), corner + radius * left(out)};
    double from = INFINITY, to = -INFINITY;
    for (std::size_t i = 0; i < std::size(area); i++) {
        const QPointF a = area[i], b = area[(i + 1) % std::size(area)];
        if ((a.y() < 0) == (b.y() < 0)) continue;
        const double x = a.x() - a.y() / (b.y() - a.y()) * (b.x() - a.x());
        from = std::min(from, x);
        to = std::max(to, x);
    }
    if (from > to) return {};
    return std::pair(from, to);
}

// Where circles of a radius that touch the edge from above have room in the shape. That finds round shapes, which cut
// the corners of a square.
std::vector<std::pair<double, double>> roundRoom(const shapeBorder& shape, const edgeFrame& frame, int self,
                                                 double radius) {
    std::vector<std::pair<double, double>> taken, room;  // by the rest of the border
    const auto take = [&](const auto& part) {
        if (part) taken.push_back(*part);
    };
    const auto at = [&](QPoint p) {
        const place seen = frame.map(p);
        return QPointF(seen.x, seen.y - radius);
    };
    const int height = roundUp(radius);
    const QRect middles = rectangle::between(frame.unmap({0, height}), frame.unmap({frame.length(), height}));
    shape.search(rectangle::grown(middles, saturate(1.5 * radius + 2)), [&](int i) {
        const QPointF a = at(shape.at(i).from), b = at(shape.at(i).to);
        if (i != self) take(blocked(a, b, radius - 0.5));
        take(blocked(a, b, at(shape.after(i).to), radius - 0.5));
    });
    std::ranges::sort(taken);
    taken.emplace_back(frame.length(), frame.length());
    double free = 0;
    for (const auto& [from, to] : taken) {
        const double end = std::min<double>(from, frame.length());
        if (end > free) room.emplace_back(free, end);
        free = std::max(free, to);
    }
    return room;
}

narrowPlace shortestWay(const shapeBorder::edge& a, const shapeBorder::edge& b) {
    narrowPlace way{{}, {}, INFINITY};
    const auto offer = [&](const shapeBorder::edge& e, QPoint corner, bool isTo) {
        QPointF place;
        const double d = nearestOnSegment(e.from, e.to, corner, &place);
        if (d >= way.width) return;
        const QPoint foot(roundUp(place.x()), roundUp(place.y()));
        way = {isTo ? foot : corner, isTo ? corner : foot, foot == e.from || foot == e.to ? d : std::round(d)};
    };
    for (const QPoint p : {b.from, b.to}) offer(a, p, true);
    for (const QPoint p : {a.from, a.to}) offer(b, p, false);
    return way;
}

// Whether a way runs through a shape to its end. So it does to the far side of a frame's bar.
bool entersBefore(const shapeBorder& shape, const narrowPlace& way) {
    bool enters = false;
    shape.search(rectangle::between(way.from, way.to), [&](int i) {
        const edgeFrame frame(shape.at(i).from, shape.at(i).to);
        const place from = frame.map(way.from), to = frame.map(way.to);
        if (from.y >= 0 || to.y <= 1) return;  // the end may be rounded
        const double x = from.x + (double(to.x) - from.x) * from.y / (double(from.y) - to.y);
        enters = enters || (x >= 0 && x <= frame.length());
    });
    return enters;
}

struct violation {
    double value;
    QPoint from, to;
};

// The gap from a corner at the end of an edge to an edge that faces it, but lies beyond that end.
struct cornerGap {
    bool isThere;
    QPoint corner, vertex;
    span along;  // the part of its line at that end

    cornerGap(const shapeBorder& shape, int i, const edgeFrame& frame, QPoint start, QPoint end, int width) {
        const place s = frame.map(start), e = frame.map(end);
        const int l = frame.length();
        const bool atEnd = e.x >= l;
        corner = atEnd ? shape.at(i).to : shape.at(i).from;
        vertex = atEnd ? end : start;
        along = atEnd ? span{l - width, l} : span{0, width};
        const bool turnsAway = frame.map(atEnd ? shape.after(i).to : shape.before(i).from).y > 0;
        isThere = s.x > e.x && s.y <= 0 && e.y <= 0 && (atEnd || s.x <= 0) && turnsAway;
    }
};

// The gaps below a limit beside wide parts of a shape that touch an area.
class wideBorder {
 public:
    // Of a shape with this extent.
    wideBorder(const shapeBorder& shape, const QRect& extent, int limit, int width, const QRect& area)
        : shape(shape),
          area(area),
          limit(limit),
          width(width),
          holdsCircle(std::min(rectangle::width(extent), rectangle::height(extent)) > width) {}

    // Calls found(i, j, gap) for each.
    template <typename function>
    void gapsTo(const shapeBorder& other, function found) const {
        for (int i = 0; i < shape.count(); i++) {
            const QPoint a = shape.at(i).from, b = shape.at(i).to;
            const edgeFrame frame(a, b);
            std::optional<std::vector<std::pair<double, double>>> room;
            const auto hasCircleNear = [&](place below) {
                if (!room) room = roundRoom(shape, frame, i, radius);
                return std::ranges::any_of(*room, [&](const auto& part) {
                    const double x = std::clamp<double>(below.x, part.first, part.second);
                    return std::hypot(x - below.x, radius - below.y) - radius < limit;
                });
            };
            other.search(around(a, b, limit), [&](int j) {
                auto gap = besideSquare(i, frame, other.at(j));
                if (!gap && holdsCircle) {
                    gap = shortestGap(i, frame, other.at(j));
                    if (gap && (!hasCircleNear(frame.map(gap->to)) || entersBefore(other, *gap))) return;
                }
                if (gap) found(i, j, *gap);
            });
        }
    }

 private:
    bool isWithin(QPoint a, QPoint b) const { return rectangle::touches(rectangle::between(a, b), area); }

    std::optional<narrowPlace> besideSquare(int i, const edgeFrame& frame, const shapeBorder::edge& other) const {
        if (const cornerGap gap(shape, i, frame, other.from, other.to, width); gap.isThere) {
            const double d = element::distance(gap.corner, gap.vertex);
            if (d <= 0 || d >= limit || !isWithin(gap.corner, gap.vertex)) return {};
            if (!wideStretch(shape, frame, i, gap.along, width)) return {};
            return narrowPlace{gap.corner, gap.vertex, d};
        }
        const facingGap gap(frame.map(other.from), frame.map(other.to), frame.length());
        if (gap.distance <= 0 || gap.distance >= limit) return {};
        if (!isWithin(frame.unmap({gap.beside.low, 0}), frame.unmap({gap.beside.high, -gap.distance}))) return {};
        // What faces the edge may be the end of a line, and the shape goes on wide beyond that.
        const span near{saturatedSum(gap.beside.low, 1 - width), saturatedSum(gap.beside.high, width - 1)};
        const auto wide = wideStretch(shape, frame, i, near, width);
        if (!wide) return {};
        const int x = std::max(wide->low, gap.beside.low) / 2 + std::min(wide->high, gap.beside.high) / 2;
        return narrowPlace{frame.unmap({x, 0}), frame.unmap({x, -gap.distance}), double(gap.distance)};
    }

    // To an edge that faces this one. What turns away by nearly half a right angle or more has a neighbour that does.
    std::optional<narrowPlace> shortestGap(int i, const edgeFrame& frame, const shapeBorder::edge& other) const {
        const place start = frame.map(other.from), end = frame.map(other.to);
        if (double(start.x) - end.x <= 1.2 * std::abs(double(start.y) - end.y)) return {};
        const narrowPlace way = shortestWay(shape.at(i), other);
        if (way.width <= 0 || way.width >= limit || frame.map(way.to).y >= 0 || !isWithin(way.from, way.to)) return {};
        return way;
    }

    const shapeBorder& shape;
    const QRect area;
    const int limit, width;
    const bool holdsCircle;
    const double radius = (width + 1) / 2.0;  // a line of just this width has no room for the circle
};

double rangeOf(const std::set<double>& angles, double turn) {
    double low = 360, high = 0;
    for (double a : angles) {
        const double turned = a + turn > 360 ? a + turn - 360 : a + turn;
        low = std::min(low, turned);
        high = std::max(high, turned);
    }
    return high - low;
}

// How far a piece reaches beyond an edge of the shape that it borders, and where.
violation margin(const pointArray& piece, const edgeFrame& frame) {
    violation most{0, {}, {}};
    const int l = frame.length();
    const auto offer = [&](int y, int x) {
        if (-double(y) > most.value) most = {-double(y), frame.unmap({x, 0}), frame.unmap({x, y})};
    };
    for (qsizetype i = 1; i < piece.size(); i++) {
        const place from = frame.map(piece.at(i - 1)), to = frame.map(piece.at(i));
        if (from.x >= to.x || from.x > l || to.x < 0) continue;
        const double slope = (double(to.y) - from.y) / (double(to.x) - from.x);
        const auto at = [&](int x) { return from.y + element::runden((double(x) - from.x) * slope); };
        const int first = std::max(from.x, 0), last = std::min(to.x, l);
        offer(first == from.x ? from.y : at(first), first);
        offer(last == to.x ? to.y : at(last), last);
    }
    return most;
}

}  // namespace

bool polygon::drcWidthDependentDistance(int limit, int width, drcReporter* check, element* other) {
    if (!other->isBox() && !other->isPolygon()) return true;
    width = std::max(width, 1);
    const pointArray there = outlineOf(*other);
    if (points.size() < 2 || there.size() < 2) return true;
    const QRect own = points.dimension(), its = there.dimension();
    if (!rectangle::touches(rectangle::grown(own, limit), its)) return true;
    // How wide a shape is shows farther away than the other one, mostly when it is slanted.
    const std::int64_t reach = std::int64_t(limit) + width + width / 2 + 2;
    const shapeBorder a(points, rectangle::grown(its, reach)), b(there, rectangle::grown(own, reach));
    if (!check->isMerged && outlinesTouch(edgeTree(points), edgeTree(there))) return true;
    nearEdges near(a, b);
    wideBorder(b, its, limit, width, check->area).gapsTo(a, [&](int i, int j, const narrowPlace& gap) {
        near.add(j, i, gap);
    });
    wideBorder(a, own, limit, width, check->area).gapsTo(b, [&](int i, int j, const narrowPlace& gap) {
        near.add(i, j, gap);
    });
    const std::vector<narrowPlace> places = near.places();
    for (const narrowPlace& p : places) check->reportError(p.from, p.to, p.width);
    return places.empty();
}

// This polygon is a piece of the enclosing layer from which the enclosed layer was cut away.
bool polygon::drcEnclosure(int enclosure, drcReporter* check, element* enclosed) {
    if (!enclosed->isBox() && !enclosed->isPolygon()) return true;
    const pointArray inner = counterClockwise(outlineOf(*enclosed));
    const edgeTree piece(counterClockwise(points));
    violation worst{double(enclosure), {}, {}};
    const QRect extent = piece.points().dimension();
    std::set<double> borders;  // directions of the edges that the piece lies on
    for (int i = 0; i + 1 < inner.size(); i++) {
        const QPoint a = inner.at(i), b = inner.at(i + 1);
        if (!rectangle::touches(around(a, b, 2), extent)) continue;  // most edges of a large shape
        const edgeFrame frame(a, b);
        bool touched = false;
        const auto isOnEdge = [&](place p) { return std::abs(p.y) <= 2 && p.x >= 0 && p.x <= frame.length(); };
        piece.search(around(a, b, 2), [&](int j) {
            const place from = frame.map(piece.points().at(j)), to = frame.map(piece.points().at(j + 1));
            touched = from.x >= to.x && (isOnEdge(from) || isOnEdge(to));
            return !touched;
        });
        if (!touched) continue;
        const double direction = angle(a, b);
        borders.insert(direction < 0 ? direction + 360 : direction);
        const violation most = margin(piece.points(), frame);
        if (most.value >= 1 && most.value < worst.value) worst = most;
    }
    // A piece that borders the shape around a corner reaches on beyond it.
    const bool aroundCorner = borders.size() > 1 && rangeOf(borders, 0) > 100 && rangeOf(borders, 100) > 100;
    if (worst.value >= enclosure || aroundCorner) return true;
    check->reportError(worst.from, worst.to, worst.value);
    return false;
}

bool polygon::drcInside(int distance, bool exact, drcReporter* check, element* enclosing) {
    if (!enclosing->isPolygon()) return true;
    const pointArray inner = counterClockwise(points), outer = counterClockwise(enclosing->getPolygon()->points);
    if (inner.size() < 2 || outer.size() < 2) return true;
    if (!rectangle::touches(rectangle::grown(inner.dimension(), distance), outer.dimension())) return true;
    const edgeTree edges(outer);
    for (int i = 0; i + 1 < inner.size(); i++) {
        const QPoint a = inner.at(i), b = inner.at(i + 1);
        const edgeFrame frame(a, b);
        const int l = frame.length();
        double lean = std::abs(angle(a, b));
        while (lean > 89) lean -= 90;
        const double tolerance = std::abs(lean) <= 0.4 ? 0.5 : 2;
        double covered = 0, worst = distance;
        int at = l / 2;
        const auto isBad = [&](double v, int x) {
            if (v <= distance + tolerance && (!exact || v >= distance - tolerance)) return false;
            if (worst == distance || v < worst) {
                worst = v;
                at = x;
            }
            return true;
        };
        const auto measure = [&](int j) {
            const place from = frame.map(outer.at(j)), to = frame.map(outer.at(j + 1));
            if (from.x >= to.x || from.y >= 0 || to.y >= 0 || from.x >= l || to.x <= 0) return true;
            const int first = std::max(from.x, 0), last = std::min(to.x, l);
            const bool startBad = isBad(from.x > 0 ? -from.y : -heightAt(from, to, 0).value_or(-distance), first);
            const bool endBad = isBad(to.x < l ? -to.y : -heightAt(from, to, l).value_or(-distance), last);
            if (!startBad && !endBad) covered += last - first;
            return true;
        };
        edges.search(around(a, b, distance + 2), measure);
        if (l <= 2 * double(distance) + covered + 2) continue;
        // It fails. What to report may lie farther away.
        worst = distance;
        at = l / 2;
        for (int j = 0; j + 1 < outer.size(); j++) measure(j);
        check->reportError(frame.unmap({at, 0}), frame.unmap({at, -runden(worst)}), worst);
        return false;
    }
    return true;
}
