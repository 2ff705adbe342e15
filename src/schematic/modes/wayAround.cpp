#include "schematic/modes/wayAround.h"

#include "geometry/pointSum.h"
#include "geometry/rectangle.h"
#include "geometry/rounding.h"
#include "schematic/connection.h"
#include "schematic/modes/connectionPoint.h"
#include "schematic/modes/deviceAxes.h"
#include "schematic/modes/passingLines.h"
#include "schematic/sheet.h"

#include <algorithm>
#include <cstdint>
#include <cstdlib>
#include <iterator>
#include <optional>
#include <utility>
#include <vector>

constexpr int closeBy = 3;  // whoever looks at a pin that close to a line takes it for connected
constexpr int detours[] = {24, 64};

// How far a way leads away from its two ends at first, where it must.
constexpr std::pair<int, int> starts[] = {{0, 0},  {24, 24}, {-24, -24}, {24, 0},  {-24, 0},
                                          {0, 24}, {0, -24}, {24, -24},  {-24, 24}};

static bool isPast(QPoint pin, QPoint a, QPoint b) {
    return rectangle::contains(rectangle::grown(rectangle::between(a, b), closeBy), pin);
}

static bool isAt(QPoint p, QPoint end) { return rectangle::contains(rectangle::grown({end, end}, closeBy), p); }

namespace {

// What a line between two points must keep away from.
class surroundings {
 public:
    surroundings(const sheet& s, QPoint from, QPoint to, const QRect& area, bool isBus);

    // Whether it only crosses what belongs to other nets, and runs through no symbol.
    bool isFree(const pointArray& way) const { return isOpen(way, false); }
    // The same for a straight piece as the user has drawn it: it ties the pins on it, but for those of a device at its
    // ends, which has only one of them meant.
    bool isMeant(const pointArray& way) const { return isOpen(way, true); }

 private:
    struct point {
        QPoint place;
        bool mayBeTied;
    };
    void add(const sElement& e);
    void addDevice(const sElement& e);
    int netAt(QPoint p) const;
    bool isOwn(QPoint p) const { return p == from || p == to || nets.contains(nodes.value(p, -1)); }
    bool isOpen(const pointArray& way, bool ties) const;
    bool isHit(const point& p, QPoint a, QPoint b, bool ties) const;

    const sheet& s;
    const QPoint from, to;
    const QRect area;
    const bool isBus;
    const QHash<QPoint, int>& nodes;
    QSet<int> nets;
    std::vector<QRect> symbols;
    std::vector<point> points;
    std::vector<QLine> legs;
};

surroundings::surroundings(const sheet& s, QPoint from, QPoint to, const QRect& area, bool isBus)
    : s(s),
      from(from),
      to(to),
      area(rectangle::grown(area, closeBy)),
      isBus(isBus),
      nodes(isBus ? s.busNodeAtPoint : s.nodeAtPoint),
      nets({netAt(from), netAt(to)}) {
    nets.remove(-1);
    for (const sElement* e : s.elements()) e->isDevice() ? addDevice(*e) : add(*e);
}

// -1 for a free place. A line that passes there is meant only where nothing else is.
int surroundings::netAt(QPoint p) const {
    if (nodes.contains(p)) return nodes.value(p);
    for (const sElement* e : s.elements())
        if (isBus ? e->isBus() : e->isWire())
            if (static_cast<const connection*>(e)->passes(p) >= 0) return nodes.value(e->getPoint(), -1);
    return -1;
}

void surroundings::add(const sElement& e) {
    const pointArray places = connectionPoints(e);
    if (places.isEmpty() || !rectangle::touches(places.dimension(), area)) return;
    const bool isLine = e.isConnection();
    if (isLine && e.isBus() == isBus && isOwn(places.first())) return;
    for (QPoint p : places)
        if (!isOwn(p)) points.push_back({p, true});
    for (qsizetype i = 1; isLine && i < places.size(); i++) legs.emplace_back(places[i - 1], places[i]);
}

// Where pins lie inside a symbol, wires lead to them, and only what is between them is in the way.
void surroundings::addDevice(const sElement& e) {
    QRect place = placeOf(e);
    if (!rectangle::touches(place, area)) return;
    const pointArray pins = pinsOf(e);
    if (pins.isEmpty()) return;  // a frame or a text
    const auto isInside = [place](QPoint p) { return rectangle::overlaps(place, {p, p}); };
    if (std::ranges::any_of(pins, isInside)) place = pins.dimension();
    if (place.topLeft() != place.bottomRight()) symbols.push_back(place);  // a bare pin is in nobody's way
    for (const QLine& axis : axesOf(e)) legs.push_back(axis);
    const bool isAtEnd = pins.contains(from) || pins.contains(to);
    for (QPoint p : pins)
        if (!isOwn(p)) points.push_back({p, !isAtEnd});
}

static bool overlap(int a, int b, int c, int d) {
    const auto [low, high] = std::minmax(a, b);
    return (low < std::max(c, d) && std::min(c, d) < high) || (low == high && low == c && low == d);
}

static bool runsInto(QPoint a, QPoint b, const QRect& r) {
    return overlap(r.left(), r.right(), a.x(), b.x()) && overlap(r.bottom(), r.top(), a.y(), b.y());
}

// Next to the ends there may be others, which no way could avoid.
bool surroundings::isHit(const point& p, QPoint a, QPoint b, bool ties) const {
    if (!isPast(p.place, a, b)) return false;
    const bool isOnIt = rectangle::contains(rectangle::between(a, b), p.place);
    return isOnIt ? !(ties && p.mayBeTied) : !isAt(p.place, from) && !isAt(p.place, to);
}

bool surroundings::isOpen(const pointArray& way, bool ties) const {
    for (QPoint p : way)  // its ends may lie on a line of its own net
        if (p != from && p != to)
            for (const QLine& leg : legs)
                if (connection::isInside(leg.p1(), leg.p2(), p)) return false;
    for (qsizetype i = 1; i < way.size(); i++) {
        const QPoint a = way[i - 1], b = way[i];
        const auto isAlong = [=](const QLine& leg) { return connection::areAlong(a, b, leg.p1(), leg.p2()); };
        if (std::ranges::any_of(symbols, [=](const QRect& place) { return runsInto(a, b, place); }) ||
            std::ranges::any_of(points, [&](const point& p) { return isHit(p, a, b, ties); }) ||
            std::ranges::any_of(legs, isAlong))
            return false;
    }
    return true;
}

}  // namespace

// Where a middle leg may lie: between two coordinates, or else beyond one.
static std::vector<int> placesOfLeg(int from, int to, double scale) {
    const double way = double(to) - from;
    std::vector<int> places;
    for (const int quarters : {2, 1, 3}) places.push_back(int(from + way * quarters / 4));
    for (const int detour : detours) {
        places.push_back(saturate(std::min(from, to) - detour * scale));
        places.push_back(saturate(std::max(from, to) + detour * scale));
    }
    return places;
}

// The ways that lead round something, from the shortest on.
static std::vector<pointArray> waysRound(QPoint from, QPoint to, double scale) {
    const std::vector<int> xs = placesOfLeg(from.x(), to.x(), scale), ys = placesOfLeg(from.y(), to.y(), scale);
    std::vector<pointArray> ways;
    for (const auto& [first, second] : starts)
        for (std::size_t i = 0; i < xs.size(); i++) {
            const int a = int(first * scale), b = int(second * scale);
            const QPoint above = sum(from, {0, a}), last = sum(to, {0, b}), aside = sum(from, {a, 0}),
                         lastAside = sum(to, {b, 0});
            ways.push_back({from, above, {xs[i], above.y()}, {xs[i], last.y()}, last, to});
            ways.push_back({from, aside, {aside.x(), ys[i]}, {lastAside.x(), ys[i]}, lastAside, to});
        }
    for (pointArray& way : ways) way.erase(std::unique(way.begin(), way.end()), way.end());
    return ways;
}

bool isSlanted(const pointArray& line) {
    for (qsizetype i = 1; i < line.size(); i++)
        if (line[i].x() != line[i - 1].x() && line[i].y() != line[i - 1].y()) return true;
    return false;
}

pointArray slanted(const sheet& s, QPoint from, QPoint to) {
    if (from.x() != to.x() && from.y() != to.y()) return {from, to};
    const bool isUpright = from.x() == to.x();
    QPoint corner = middle(from, to);
    if (corner == from || corner == to) corner += isUpright ? QPoint(0, 2) : QPoint(2, 0);
    do corner += isUpright ? QPoint(8, 0) : QPoint(0, 8);
    while (!elementsAt(s, corner).empty());
    return {from, corner, to};
}

// With one corner, the longer leg first, and the other order.
std::vector<pointArray> bendsBetween(QPoint from, QPoint to) {
    const QPoint level(to.x(), from.y()), upright(from.x(), to.y()), way = difference(to, from);
    if (level == to || upright == to) return {{from, to}};
    const bool levelFirst = std::abs(way.y()) < std::abs(way.x());
    return {{from, levelFirst ? level : upright, to}, {from, levelFirst ? upright : level, to}};
}

static QRect areaAround(QPoint from, QPoint to) {
    return rectangle::grown(rectangle::between(from, to), std::end(detours)[-1]);
}

bool isFree(const sheet& s, QPoint from, QPoint to, const pointArray& way, bool isBus) {
    return surroundings(s, from, to, way.dimension(), isBus).isFree(way);
}

pointArray wayBetween(const sheet& s, QPoint from, QPoint to, const std::vector<pointArray>& wanted, bool isBus,
                      bool isDrawn) {
    QRect area = areaAround(from, to);
    for (const pointArray& way : wanted) area = rectangle::united(area, way.dimension());
    const surroundings around(s, from, to, area, isBus);
    if (isDrawn && around.isMeant(wanted[0])) return wanted[0];
    for (const auto& ways : {wanted, bendsBetween(from, to), waysRound(from, to, 1)})
        for (const pointArray& way : ways)
            if (around.isFree(way)) return way;
    // Through narrower places, or farther round.
    const surroundings farther(s, from, to, rectangle::grown(area, 4 * std::end(detours)[-1]), isBus);
    for (const double scale : {1 / 3., 2 / 3., 2., 4.})
        for (const pointArray& way : waysRound(from, to, scale))
            if (farther.isFree(way)) return way;
    return slanted(s, from, to);
}

pointArray cornersBetween(const sheet& s, QPoint from, QPoint to, bool turned, bool toConnection, bool isBus) {
    std::vector<pointArray> bends = bendsBetween(from, to);
    if (bends.size() > 1 && !toConnection) {
        const surroundings around(s, from, to, areaAround(from, to), isBus);
        if (!around.isFree(bends[0]) && around.isFree(bends[1])) std::swap(bends[0], bends[1]);
    }
    if (turned) std::ranges::reverse(bends);
    const QPoint way = difference(to, from);
    const bool isStraight =
        std::min(std::abs(way.x()), std::abs(way.y())) < connectionReach;  // but for an unsteady hand
    const pointArray led = toConnection ? wayBetween(s, from, to, {bends[0]}, isBus, isStraight) : bends[0];
    return led.size() > 2 ? led.mid(1, led.size() - 2) : pointArray{to};
}

// Only lines with a vertex there count, or those that pass as well.
static QPoint meetingOf(const sheet& s, QPoint from, QPoint to, bool passing) {
    QPoint met = to;
    for (const sElement* e : s.elements()) {
        const pointArray line = e->isConnection() ? e->getPoints() : pointArray();
        const int net = s.nodeAtPoint.value(line.value(0), -1);
        if (s.nodeAtPoint.value(to, net) != net) continue;  // it only passes a pin
        for (qsizetype i = 1; i < line.size(); i++) {
            const QPoint a = line[i - 1], b = line[i];
            const QRect leg = rectangle::between(a, b);
            if (!connection::areAlong(from, to, a, b) || !rectangle::contains(leg, to)) continue;
            if (!passing && to != a && to != b) continue;
            const QPoint p(std::clamp(from.x(), leg.left(), leg.right()),
                           std::clamp(from.y(), leg.bottom(), leg.top()));
            if ((p - from).manhattanLength() < (met - from).manhattanLength()) met = p;
        }
    }
    return met == to ? to : meetingOf(s, from, met, passing);  // further legs may lie in line
}

QPoint meetingOf(const sheet& s, QPoint from, QPoint to) { return meetingOf(s, from, to, true); }

pointArray shortened(const sheet& s, pointArray way) {
    while (way.size() > 1) {
        const QPoint before = way[way.size() - 2];
        way.last() = meetingOf(s, before, way.last(), false);
        if (way.last() != before) break;
        way.removeLast();
    }
    return way;
}

// How far the nearest pin lies aside of a piece that passes it.
static QPoint asideOf(const sheet& s, QPoint a, QPoint b) {
    std::optional<QPoint> nearest;
    for (const sElement* e : s.elements())
        for (QPoint pin : e->isConnection() || e->isBusport() ? pointArray() : pinsOf(*e)) {
            if (!isPast(pin, a, b)) continue;
            const QPoint aside = a.x() == b.x() ? QPoint(pin.x() - a.x(), 0) : QPoint(0, pin.y() - a.y());
            if (!nearest || aside.manhattanLength() < nearest->manhattanLength()) nearest = aside;
        }
    return nearest.value_or(QPoint());
}

void meetPins(sheet& s, pointArray* way) {
    const qsizetype end = way->size() - 1;
    for (qsizetype first = 0, last = 1; first < end; first = last) {
        const QPoint a = way->at(first), next = way->at(first + 1);
        const auto isInLine = [&](QPoint p) { return a.x() == next.x() ? p.x() == a.x() : p.y() == a.y(); };
        for (last = first + 1; last < end && isInLine(way->at(last + 1));) last++;
        if ((first == 0 && takesWire(s, a)) || (last == end && takesWire(s, way->last()))) continue;
        const QPoint aside = asideOf(s, a, way->at(last));
        for (qsizetype i = first; i <= last; i++) (*way)[i] += aside;
    }
    way->erase(std::unique(way->begin(), way->end()), way->end());  // a small step may have gone
}
