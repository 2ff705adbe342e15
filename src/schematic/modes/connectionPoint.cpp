#include "schematic/modes/connectionPoint.h"

#include "geometry/pointSum.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sElement.h"
#include "schematic/sheet.h"

#include <algorithm>
#include <cstdlib>

static constexpr int reach = 7;  // in sheet units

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

static std::optional<QPoint> near(const sheet& s, QPoint p, sheet::connectionSearch snap, bool wires) {
    if (const auto connection = s.connection(p, reach, snap)) return connection;
    QPoint found;
    std::int64_t best = reach;
    for (const sElement* e : s.elements()) {
        if (!e->isBus() && !(wires && e->isWire())) continue;
        const pointArray line = e->getPoints();
        for (qsizetype i = 1; i < line.size(); i++) snapToSegment(line[i - 1], line[i], p, &found, &best);
    }
    return best < reach ? std::optional(found) : std::nullopt;
}

QPoint wirePointNear(const sheet& s, QPoint p) { return near(s, p, &sElement::snapWire, true).value_or(p); }
QPoint busPointNear(const sheet& s, QPoint p) { return near(s, p, &sElement::snapBus, false).value_or(p); }

static pointArray pinsOf(const sElement& e) {
    if (e.isDevice()) return e.getSnapPoints();
    const pointArray points = e.getPoints();
    if (e.isWire()) return {points.value(0), points.value(points.size() - 1)};
    return e.isGround() || e.isPort() || e.isWireLabel() ? pointArray{e.getPoint()} : pointArray();
}

// The shortest way from p on that brings a pin to a connection. One that is moved leaves its place.
static std::optional<QPoint> wayToConnection(const sheet& s, QPoint p, const pointArray& pins, bool moved) {
    std::optional<QPoint> way;
    for (QPoint pin : pins) {
        const QPoint from = sum(p, pin);
        const auto found = near(s, from, &sElement::snapWire, true);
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
    const pointArray pins = e.isWire() ? pointArray() : pinsOf(e);  // a wire would catch itself
    return offset + wayToConnection(s, offset, pins, true).value_or(QPoint());
}

void joinPassingWires(const sheet& s, const sElement& e) {
    const pointArray pins = pinsOf(e);
    for (sElement* wire : s.elements())
        if (wire->isWire() && wire != &e)
            for (QPoint p : pins) wire->wirePoint(p);
}
