#include "schematic/modes/wayAround.h"

#include "geometry/rectangle.h"
#include "schematic/connection.h"
#include "schematic/modes/connectionPoint.h"
#include "schematic/modes/deviceAxes.h"
#include "schematic/modes/passingLines.h"
#include "schematic/sheet.h"

#include <algorithm>
#include <cstdint>
#include <cstdlib>
#include <optional>

constexpr int closeBy = 3;  // whoever looks at a pin that close to a line takes it for connected

static bool isPast(QPoint pin, QPoint a, QPoint b) {
    return rectangle::contains(rectangle::grown(rectangle::between(a, b), closeBy), pin);
}

// -1 for a free place.
static int netAt(const sheet& s, QPoint p) {
    for (const sElement* e : s.elements())
        if (e->isWire() && static_cast<const connection*>(e)->passes(p) >= 0) p = e->getPoint();
    return s.nodeAtPoint.value(p, -1);
}

// From pin to pin: a wire to the farther one would end at the nearer.
static bool runsThrough(const sElement& device, const pointArray& way) {
    for (const QLine& axis : axesOf(device))
        for (qsizetype i = 1; i < way.size(); i++)
            if (connection::areAlong(way[i - 1], way[i], axis.p1(), axis.p2())) return true;
    return false;
}

// Whether it goes through the symbol, or past pins of other nets than its own. One without pins is a frame or a text.
static bool meetsDevice(const sheet& s, const sElement& device, const pointArray& way, const QSet<int>& nets) {
    pointArray pins = device.getSnapPoints();
    const QRect place = placeOf(device);
    if (pins.isEmpty() || !rectangle::touches(place, rectangle::grown(way.dimension(), closeBy))) return false;
    pins.removeIf([&](QPoint pin) {
        return pin == way.first() || pin == way.last() || nets.contains(s.nodeAtPoint.value(pin, -1));
    });
    for (qsizetype i = 1; i < way.size(); i++) {
        const QPoint a = way[i - 1], b = way[i];
        if (rectangle::overlaps(place, rectangle::between(a, b))) return true;
        for (QPoint pin : pins)
            if (isPast(pin, a, b)) return true;
    }
    return runsThrough(device, way);
}

static bool meetsDevices(const sheet& s, const pointArray& way) {
    const QSet<int> nets = QSet<int>{netAt(s, way.first()), netAt(s, way.last())} - QSet<int>{-1};
    for (const sElement* e : s.elements())
        if (e->isDevice() && meetsDevice(s, *e, way, nets)) return true;
    return false;
}

// Whether it does more than cross other lines, but for its ends.
static bool meetsLines(const sheet& s, const pointArray& way) {
    for (const sElement* e : s.elements()) {
        const pointArray line = e->isWire() || e->isBus() ? e->getPoints() : pointArray();
        for (qsizetype i = 1; i < way.size(); i++)
            for (qsizetype j = 1; j < line.size(); j++) {
                const QPoint a = way[i - 1], b = way[i], c = line[j - 1], d = line[j];
                if (!rectangle::touches(rectangle::between(a, b), rectangle::between(c, d))) continue;
                const QPoint common = a.x() == b.x() ? QPoint(a.x(), c.y()) : QPoint(c.x(), a.y());
                const bool isCrossing = connection::isInside(a, b, common) && connection::isInside(c, d, common);
                const bool isEnd = common == way.first() || common == way.last();
                if (connection::areAlong(a, b, c, d) || !(isCrossing || isEnd)) return true;
            }
    }
    return false;
}

pointArray cornersBetween(const sheet& s, QPoint from, QPoint to, bool turned, bool toConnection) {
    const std::int64_t dx = std::int64_t(to.x()) - from.x(), dy = std::int64_t(to.y()) - from.y();
    if (dx == 0 || dy == 0) return {to};
    const QPoint level(to.x(), from.y()), upright(from.x(), to.y());
    const bool levelFirst = std::abs(dy) < std::abs(dx);
    const QPoint usual = levelFirst ? level : upright, other = levelFirst ? upright : level;
    if (!meetsDevices(s, {from, usual, to})) return {turned ? other : usual};
    if (!meetsDevices(s, {from, other, to})) return {turned ? usual : other};
    if (turned || !toConnection) return {turned ? other : usual};
    for (const int quarters : {2, 1, 3}) {
        const int x = int(from.x() + dx * quarters / 4), y = int(from.y() + dy * quarters / 4);
        const pointArray bends[] = {{{x, from.y()}, {x, to.y()}}, {{from.x(), y}, {to.x(), y}}};
        for (const pointArray& bend : bends) {
            const pointArray way{from, bend[0], bend[1], to};
            if (!meetsDevices(s, way) && !meetsLines(s, way)) return bend;
        }
    }
    for (const sElement* e : s.elements())
        if (e->isDevice() && runsThrough(*e, {from, usual, to})) return {other};
    return {usual};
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
