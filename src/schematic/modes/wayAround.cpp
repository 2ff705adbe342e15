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

// -1 for a free place.
static int netAt(const sheet& s, QPoint p) {
    for (const sElement* e : s.elements())
        if (e->isWire() && static_cast<const connection*>(e)->passes(p) >= 0) p = e->getPoint();
    return s.nodeAtPoint.value(p, -1);
}

namespace {

// What ways between two points must not touch.
class surroundings {
 public:
    surroundings(const sheet& s, QPoint from, QPoint to);

    bool haveDeviceOn(const pointArray& way) const;
    bool wouldShort(const pointArray& way) const;
    bool haveLineOn(const pointArray& way) const;

 private:
    struct device {
        QRect place;
        QList<QLine> axes;
        pointArray pins;  // of other nets
    };
    std::vector<device> devices;
    std::vector<pointArray> lines;  // of other nets
};

surroundings::surroundings(const sheet& s, QPoint from, QPoint to) {
    const QRect around = rectangle::grown(rectangle::between(from, to), std::end(detours)[-1] + closeBy);
    const QSet<int> nets = QSet<int>{netAt(s, from), netAt(s, to)} - QSet<int>{-1};
    const auto isOwn = [&](QPoint p) { return p == from || p == to || nets.contains(s.nodeAtPoint.value(p, -1)); };
    for (const sElement* e : s.elements()) {
        if (e->isBus() || (e->isWire() && !isOwn(e->getPoint())))
            if (const pointArray line = e->getPoints(); rectangle::touches(line.dimension(), around))
                lines.push_back(line);
        const QRect place = e->isDevice() ? placeOf(*e) : QRect();
        if (!e->isDevice() || !rectangle::touches(place, around)) continue;
        pointArray pins = e->getSnapPoints();
        if (pins.isEmpty()) continue;  // a frame or a text
        pins.removeIf(isOwn);
        devices.push_back({place, axesOf(*e), pins});
    }
}

// Whether it goes through a symbol, or past pins.
bool surroundings::haveDeviceOn(const pointArray& way) const {
    for (const device& d : devices)
        for (qsizetype i = 1; i < way.size(); i++) {
            const QPoint a = way[i - 1], b = way[i];
            if (rectangle::overlaps(d.place, rectangle::between(a, b))) return true;
            if (std::ranges::any_of(d.pins, [=](QPoint pin) { return isPast(pin, a, b); })) return true;
        }
    return wouldShort(way);
}

// Whether it runs from pin to pin: a wire to the farther one would end at the nearer.
bool surroundings::wouldShort(const pointArray& way) const {
    for (const device& d : devices)
        for (const QLine& axis : d.axes)
            for (qsizetype i = 1; i < way.size(); i++)
                if (connection::areAlong(way[i - 1], way[i], axis.p1(), axis.p2())) return true;
    return false;
}

// Whether it does more than cross one, but for its ends.
bool surroundings::haveLineOn(const pointArray& way) const {
    for (const pointArray& line : lines)
        for (qsizetype i = 1; i < way.size(); i++)
            for (qsizetype j = 1; j < line.size(); j++) {
                const QPoint a = way[i - 1], b = way[i], c = line[j - 1], d = line[j];
                if (!rectangle::touches(rectangle::between(a, b), rectangle::between(c, d))) continue;
                const QPoint common = a.x() == b.x() ? QPoint(a.x(), c.y()) : QPoint(c.x(), a.y());
                const bool isCrossing = connection::isInside(a, b, common) && connection::isInside(c, d, common);
                const bool isEnd = common == way.first() || common == way.last();
                if (connection::areAlong(a, b, c, d) || !(isCrossing || isEnd)) return true;
            }
    return false;
}

}  // namespace

// Where a middle leg may lie: between two coordinates, or else beyond one.
static std::vector<int> placesOfLeg(int from, int to) {
    const double way = double(to) - from;
    std::vector<int> places;
    for (const int quarters : {2, 1, 3}) places.push_back(int(from + way * quarters / 4));
    for (const int detour : detours) {
        places.push_back(saturate(double(std::min(from, to)) - detour));
        places.push_back(saturate(double(std::max(from, to)) + detour));
    }
    return places;
}

pointArray cornersBetween(const sheet& s, QPoint from, QPoint to, bool turned, bool toConnection) {
    const std::int64_t dx = std::int64_t(to.x()) - from.x(), dy = std::int64_t(to.y()) - from.y();
    if (dx == 0 || dy == 0) return {to};
    const QPoint level(to.x(), from.y()), upright(from.x(), to.y());
    const bool levelFirst = std::abs(dy) < std::abs(dx);
    const QPoint usual = levelFirst ? level : upright, other = levelFirst ? upright : level;
    const surroundings around(s, from, to);
    if (!around.haveDeviceOn({from, usual, to})) return {turned ? other : usual};
    if (!around.haveDeviceOn({from, other, to})) return {turned ? usual : other};
    const bool isStraight = std::min(std::abs(dx), std::abs(dy)) < connectionReach;  // but for an unsteady hand
    if (turned || !toConnection || isStraight) return {turned ? other : usual};
    const std::vector<int> xs = placesOfLeg(from.x(), to.x()), ys = placesOfLeg(from.y(), to.y());
    for (const auto& [a, b] : starts)
        for (std::size_t i = 0; i < xs.size(); i++) {
            const QPoint above = sum(from, {0, a}), last = sum(to, {0, b}), aside = sum(from, {a, 0}),
                         lastAside = sum(to, {b, 0});
            pointArray ways[] = {{from, above, {xs[i], above.y()}, {xs[i], last.y()}, last, to},
                                 {from, aside, {aside.x(), ys[i]}, {lastAside.x(), ys[i]}, lastAside, to}};
            for (pointArray& way : ways) {
                way.erase(std::unique(way.begin(), way.end()), way.end());
                if (!around.haveDeviceOn(way) && !around.haveLineOn(way)) return way.mid(1, way.size() - 2);
            }
        }
    return {around.wouldShort({from, usual, to}) ? other : usual};
}

QPoint meetingOf(const sheet& s, QPoint from, QPoint to) {
    QPoint met = to;
    for (const sElement* e : s.elements()) {
        const pointArray line = e->isWire() || e->isBus() ? e->getPoints() : pointArray();
        const int net = s.nodeAtPoint.value(line.value(0), -1);
        if (s.nodeAtPoint.value(to, net) != net) continue;  // it only passes a pin
        for (qsizetype i = 1; i < line.size(); i++) {
            const QRect leg = rectangle::between(line[i - 1], line[i]);
            if (!connection::areAlong(from, to, line[i - 1], line[i]) || !rectangle::contains(leg, to)) continue;
            const QPoint p(std::clamp(from.x(), leg.left(), leg.right()),
                           std::clamp(from.y(), leg.bottom(), leg.top()));
            if ((p - from).manhattanLength() < (met - from).manhattanLength()) met = p;
        }
    }
    return met == to ? to : meetingOf(s, from, met);  // further legs may lie in line
}

// How far the nearest pin lies aside of a piece that passes it.
static QPoint asideOf(const sheet& s, QPoint a, QPoint b) {
    std::optional<QPoint> nearest;
    for (const sElement* e : s.elements())
        for (QPoint pin : e->isWire() || e->isBus() || e->isBusport() ? pointArray() : pinsOf(*e)) {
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
