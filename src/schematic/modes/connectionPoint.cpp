#include "schematic/modes/connectionPoint.h"

#include "geometry/pointSum.h"
#include "geometry/rectangle.h"
#include "schematic/connection.h"
#include "schematic/nearestConnection.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sheet.h"

#include <algorithm>
#include <cstdlib>
#include <vector>

// Moves p onto an upright or level segment that is nearer than best.
static void snapToSegment(QPoint a, QPoint b, QPoint from, QPoint* p, std::int64_t* best) {
    const auto within = [](int u, int v, int w) { return std::min(u, v) < w && w < std::max(u, v); };
    const std::int64_t dx = std::int64_t(a.x()) - from.x(), dy = std::int64_t(a.y()) - from.y();
    if (a.x() == b.x() && within(a.y(), b.y(), from.y()) && std::abs(dx) < *best) {
        *best = std::abs(dx);
        *p = {a.x(), from.y()};
    } else if (a.y() == b.y() && within(a.x(), b.x(), from.x()) && std::abs(dy) < *best) {
        *best = std::abs(dy);
        *p = {from.x(), a.y()};
    }
}

template <class elements>
static std::optional<QPoint> near(const elements& all, QPoint p, bool wires) {
    const auto snap = wires ? &sElement::snapWire : &sElement::snapBus;
    if (const auto connection = nearestConnection(all, p, connectionReach, snap)) return connection;
    QPoint found;
    std::int64_t best = connectionReach;
    for (const sElement* e : all) {
        if (!e->isBus() && !(wires && e->isWire())) continue;
        const pointArray line = e->getPoints();
        for (qsizetype i = 1; i < line.size(); i++) snapToSegment(line[i - 1], line[i], p, &found, &best);
    }
    return best < connectionReach ? std::optional(found) : std::nullopt;
}

QPoint wirePointNear(const sheet& s, QPoint p) { return near(s.elements(), p, true).value_or(p); }
QPoint busPointNear(const sheet& s, QPoint p) { return near(s.elements(), p, false).value_or(p); }

static bool takes(sheet& s, QPoint p, bool (sElement::*connects)(QPoint)) {
    for (sElement* e : s.elements()) {
        const auto line = e->isWire() || e->isBus() ? e->copy() : nullptr;
        if (((line ? line.get() : e)->*connects)(p)) return true;
    }
    return false;
}

bool takesWire(sheet& s, QPoint p) { return takes(s, p, &sElement::wirePoint); }
bool takesBus(sheet& s, QPoint p) { return takes(s, p, &sElement::busPoint); }

static bool isLine(const sElement& e) { return e.isWire() || e.isBus(); }

static pointArray pinsOf(const sElement& e) {
    if (e.isDevice()) return e.getSnapPoints();
    const pointArray points = e.getPoints();
    if (isLine(e)) return points.isEmpty() ? points : pointArray{points.first(), points.last()};
    return e.isGround() || e.isPortOrBusport() || e.isWireLabel() ? pointArray{e.getPoint()} : pointArray();
}

// Many elements times many pins would take longer than the pointer needs to its next place.
static std::vector<const sElement*> elementsAround(const sheet& s, QPoint p, const pointArray& pins) {
    const QRect box = pins.dimension();
    const QRect area = rectangle::grown({sum(p, box.topLeft()), sum(p, box.bottomRight())}, connectionReach);
    std::vector<const sElement*> found;
    for (const sElement* e : s.elements()) {
        const pointArray points = e->isDevice() ? e->getSnapPoints() : e->getPoints();
        if (points.isEmpty() || rectangle::touches(points.dimension(), area)) found.push_back(e);
    }
    return found;
}

// The shortest way from p on that brings a pin to a connection. One that is moved leaves its place.
static std::optional<QPoint> wayToConnection(const sheet& s, QPoint p, const pointArray& pins, bool moved,
                                             bool wires = true) {
    if (pins.isEmpty()) return {};
    std::optional<QPoint> way;
    const std::vector<const sElement*> around = elementsAround(s, p, pins);
    for (QPoint pin : pins) {
        const QPoint from = sum(p, pin);
        const auto found = near(around, from, wires);
        if (!found || (moved && *found == pin)) continue;
        if (!way || (*found - from).manhattanLength() < way->manhattanLength()) way = *found - from;
    }
    return way;
}

QPoint placeNear(schematicDisplay& d, const pointArray& pins) {
    std::optional<QPoint> way;
    if (d.mutexReadTryLock()) {
        way = wayToConnection(*d.currentSheet, d.cursorPos, pins, false);
        d.mutexReadUnlock();
    }
    return way ? d.cursorPos + *way : d.snap(d.cursorPos, pins);
}

QPoint moveNear(const sheet& s, const sElement& e, QPoint offset) {
    const pointArray pins = isLine(e) ? pointArray() : pinsOf(e);  // a line would catch itself
    return offset + wayToConnection(s, offset, pins, true, !e.isBusport()).value_or(QPoint());
}

pointArray connectionPoints(const sElement& e) { return isLine(e) ? e.getPoints() : pinsOf(e); }

namespace {

// Whether two upright or level legs have more than a point in common: they look like one line.
bool areAlong(QPoint a, QPoint b, QPoint c, QPoint d) {
    const auto overlap = [](int a, int b, int c, int d) {
        return std::max(std::min(a, b), std::min(c, d)) < std::min(std::max(a, b), std::max(c, d));
    };
    return (a.x() == b.x() && c.x() == d.x() && a.x() == c.x() && overlap(a.y(), b.y(), c.y(), d.y())) ||
           (a.y() == b.y() && c.y() == d.y() && a.y() == c.y() && overlap(a.x(), b.x(), c.x(), d.x()));
}

// Elements that have come to some places, and the lines that they meet there. A line connects where it has a vertex.
class arrival {
 public:
    arrival(const sheet& s, const std::vector<sElement*>& placed, const QSet<QPoint>& places)
        : s(s), placed(placed), places(places) {
        const QSet<const sElement*> own(placed.begin(), placed.end());
        for (sElement* e : s.elements()) (own.contains(e) ? came : there).push_back(e);
    }

    void joinEnds() {
        forEnds([this](const sElement& e, QPoint end) {
            if (isLine(e) || e.isBusport()) joinBuses(there, end);
        });
        const pointArray joints = s.getBusDots();  // wires only cross where pieces of a bus meet
        forEnds([&](const sElement& e, QPoint end) {
            if (!e.isBusport() && !(e.isBus() && joints.contains(end))) joinWires(there, end);
        });
    }

    // Lines of one kind that lie along each other connect at the ends of the legs that do.
    void joinAlong() {
        for (sElement* e : came) {
            if (!isLine(*e)) continue;
            const pointArray line = e->getPoints();
            const QRect box = line.dimension();
            for (sElement* other : there) {
                if (!isLine(*other) || e->isBus() != other->isBus()) continue;
                const pointArray passed = other->getPoints();
                if (!rectangle::touches(passed.dimension(), box)) continue;
                for (qsizetype i = 1; i < line.size(); i++) {
                    if (!places.contains(line[i - 1]) && !places.contains(line[i])) continue;
                    for (qsizetype j = 1; j < passed.size(); j++) {
                        if (!areAlong(line[i - 1], line[i], passed[j - 1], passed[j])) continue;
                        const auto join = e->isBus() ? joinBuses : joinWires;
                        for (QPoint p : {line[i - 1], line[i], passed[j - 1], passed[j]}) join({e, other}, p);
                    }
                }
            }
        }
    }

    void joinDots() {
        QSet<QPoint> known;
        for (const sElement* e : there)
            for (QPoint p : connectionPoints(*e)) known += p;
        const auto join = [&](QPoint dot, void (*joinLines)(const lines&, QPoint)) {
            if (places.contains(dot)) joinLines(there, dot);
            if (known.contains(dot)) joinLines(cameTo(dot), dot);
        };
        for (QPoint dot : s.getWireDots() + s.getPinDots()) join(dot, joinWires);
        for (QPoint dot : s.getBranchDots()) {
            join(dot, joinBuses);
            join(dot, joinWires);
        }
    }

 private:
    using lines = std::vector<sElement*>;

    static void joinWires(const lines& all, QPoint p) {
        for (sElement* e : all)
            if (e->isWire()) e->wirePoint(p);
    }
    static void joinBuses(const lines& all, QPoint p) {
        for (sElement* e : all)
            if (e->isBus()) e->busPoint(p);
    }

    // A line that has come in part only may have passed there before.
    lines cameTo(QPoint p) const {
        lines found;
        for (sElement* e : came) {
            if (!isLine(*e)) continue;
            const auto& line = static_cast<const connection&>(*e);
            const qsizetype i = line.passes(p);
            if (i >= 0 && (places.contains(line.points[i]) || places.contains(line.points[i + 1]))) found.push_back(e);
        }
        return found;
    }

    template <typename Work>
    void forEnds(Work work) const {
        for (const sElement* e : placed)
            for (QPoint end : pinsOf(*e))
                if (places.contains(end)) work(*e, end);
    }

    const sheet& s;
    const std::vector<sElement*>& placed;
    const QSet<QPoint>& places;
    lines came, there;
};

}  // namespace

void joinPassingLines(const sheet& s, const std::vector<sElement*>& placed, const QSet<QPoint>& places) {
    arrival here(s, placed, places);
    here.joinEnds();
    if (std::ranges::none_of(placed, [](const sElement* e) { return isLine(*e); })) return;
    here.joinAlong();
    here.joinDots();
}

void joinPassingLines(const sheet& s, const std::vector<sElement*>& placed) {
    QSet<QPoint> places;
    for (const sElement* e : placed)
        for (QPoint p : connectionPoints(*e)) places += p;
    joinPassingLines(s, placed, places);
}
