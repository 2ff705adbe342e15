#include "schematic/modes/connectionPoint.h"

#include "geometry/pointSum.h"
#include "geometry/rectangle.h"
#include "schematic/connection.h"
#include "schematic/modes/passingLines.h"
#include "schematic/nearestConnection.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sheet.h"

#include <QSet>

#include <algorithm>
#include <cstdlib>
#include <optional>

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

// A line connects wherever it passes: it gets its vertex with the new element.
template <bool (sElement::*connects)(QPoint), bool (sElement::*isLine)() const>
static bool takes(sheet& s, QPoint p) {
    for (sElement* e : s.elements()) {
        const auto* const line = e->isWire() || e->isBus() ? static_cast<const connection*>(e) : nullptr;
        if (line ? (e->*isLine)() && (line->points.contains(p) || line->passes(p) >= 0) : (e->*connects)(p))
            return true;
    }
    return false;
}

bool takesWire(sheet& s, QPoint p) { return takes<&sElement::wirePoint, &sElement::isWire>(s, p); }
bool takesBus(sheet& s, QPoint p) { return takes<&sElement::busPoint, &sElement::isBus>(s, p); }

namespace {

struct neighbour {
    const sElement* element;
    QRect reach;
};

// Many elements times many pins would take longer than the pointer needs to its next place.
std::vector<neighbour> neighboursOf(const sheet& s, QPoint p, const pointArray& pins,
                                    const std::vector<sElement*>& moved) {
    const QRect box = pins.dimension();
    const QRect area = rectangle::grown({sum(p, box.topLeft()), sum(p, box.bottomRight())}, connectionReach);
    const QSet<const sElement*> leaving(moved.begin(), moved.end());
    std::vector<neighbour> found;
    for (const sElement* e : s.elements()) {
        const pointArray points = e->isDevice() ? e->getSnapPoints() : e->getPoints();
        const QRect reach = points.isEmpty() ? area : rectangle::grown(points.dimension(), connectionReach);
        if (rectangle::touches(reach, area) && !leaving.contains(e)) found.push_back({e, reach});
    }
    return found;
}

}  // namespace

// The shortest way from p on that brings a pin to a connection, but not back home.
static std::optional<QPoint> wayToConnection(const sheet& s, QPoint p, const pointArray& pins, bool wires = true,
                                             std::optional<QPoint> home = {},
                                             const std::vector<sElement*>& moved = {}) {
    if (pins.isEmpty()) return {};
    std::optional<QPoint> way;
    const std::vector<neighbour> around = neighboursOf(s, p, pins, moved);
    std::vector<const sElement*> close;
    for (QPoint pin : pins) {
        const QPoint from = sum(p, pin);
        close.clear();
        for (const neighbour& n : around)
            if (rectangle::contains(n.reach, from)) close.push_back(n.element);
        const auto found = near(close, from, wires);
        if (!found || *found - from == home) continue;
        if (!way || (*found - from).manhattanLength() < way->manhattanLength()) way = *found - from;
    }
    return way;
}

QPoint placeNear(schematicDisplay& d, const pointArray& pins) {
    std::optional<QPoint> way;
    if (d.mutexReadTryLock()) {
        way = wayToConnection(*d.currentSheet, d.cursorPos, pins);
        d.mutexReadUnlock();
    }
    return way ? d.cursorPos + *way : d.snap(d.cursorPos, pins, schematicDisplay::raster(d.cursorPos));
}

QPoint hangNear(schematicDisplay& d, const pointArray& pins, const std::vector<sElement*>& moved, QPoint offset,
                QPoint place, bool wires) {
    constexpr int most = 1000;  // with more pins, the pointer would have to wait
    if (pins.size() > most || !d.mutexReadTryLock()) return place;
    const auto way = wayToConnection(*d.currentSheet, offset, pins, wires, -offset, moved);
    d.mutexReadUnlock();
    if (way) return offset + *way;
    const bool isLine = moved.size() == 1 && (moved[0]->isWire() || moved[0]->isBus());
    if (!pins.isEmpty() && !isLine) place = schematicDisplay::raster(place);  // corners go where the pointer is
    const QPoint linedUp = d.snap(offset, pins, place, moved);
    return linedUp.isNull() ? place : linedUp;  // it lines up with its old place, too, but has to leave that
}
