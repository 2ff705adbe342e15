#include "schematic/modes/connectionPoint.h"

#include "geometry/pointSum.h"
#include "geometry/rectangle.h"
#include "schematic/connection.h"
#include "schematic/modes/deviceAxes.h"
#include "schematic/modes/passingLines.h"
#include "schematic/nearestConnection.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sheet.h"

#include <QSet>

#include <algorithm>
#include <cstdlib>
#include <optional>

static QPoint nearestIn(const QRect& places, QPoint p) {
    return {std::clamp(p.x(), places.left(), places.right()), std::clamp(p.y(), places.bottom(), places.top())};
}

// Where it connects near a point: at a pin or a vertex, else all along an upright or level leg.
template <class elements>
static std::optional<QRect> near(const elements& all, QPoint p, bool wires) {
    const auto snap = wires ? &sElement::snapWire : &sElement::snapBus;
    if (const auto connection = nearestConnection(all, p, connectionReach, snap))
        return rectangle::between(*connection, *connection);
    std::optional<QRect> found;
    std::int64_t best = connectionReach;
    for (const sElement* e : all) {
        if (!e->isBus() && !(wires && e->isWire())) continue;
        const pointArray line = e->getPoints();
        for (qsizetype i = 1; i < line.size(); i++) {
            const QPoint a = line[i - 1], b = line[i];
            const QRect leg = rectangle::between(a, b);
            const QPoint place = nearestIn(leg, p);
            const std::int64_t away =
                std::abs(std::int64_t(p.x()) - place.x()) + std::abs(std::int64_t(p.y()) - place.y());
            if (away >= best || !connection::isInside(a, b, place)) continue;
            best = away;
            found = leg;
        }
    }
    return found;
}

QPoint wirePointNear(const sheet& s, QPoint p) {
    if (const auto places = near(s.elements(), p, true)) return nearestIn(*places, p);
    for (const sElement* e : s.elements())
        if (const auto pin = pinOfLead(*e, p)) return *pin;
    return p;
}

QPoint busPointNear(const sheet& s, QPoint p) {
    const auto places = near(s.elements(), p, false);
    return places ? nearestIn(*places, p) : p;
}

// A line connects wherever it passes: it gets its vertex with the new element.
template <bool (sElement::*connects)(QPoint), bool (sElement::*isLine)() const>
static bool takes(sheet& s, QPoint p) {
    for (sElement* e : s.elements()) {
        const auto* const line = e->isConnection() ? static_cast<const connection*>(e) : nullptr;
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

// Where something near p connects with one of its pins: on the shortest way, but not back home.
static std::optional<QRect> placesToConnect(const sheet& s, QPoint p, const pointArray& pins, bool wires,
                                            std::optional<QPoint> home, const std::vector<sElement*>& moved) {
    if (pins.isEmpty()) return {};
    std::optional<QRect> places;
    int shortest = 0;
    const std::vector<neighbour> around = neighboursOf(s, p, pins, moved);
    std::vector<const sElement*> close;
    for (QPoint pin : pins) {
        const QPoint from = sum(p, pin);
        close.clear();
        for (const neighbour& n : around)
            if (rectangle::contains(n.reach, from)) close.push_back(n.element);
        const auto found = near(close, from, wires);
        const QPoint way = found ? nearestIn(*found, from) - from : QPoint();
        if (!found || p + way == home || (places && way.manhattanLength() >= shortest)) continue;
        shortest = way.manhattanLength();
        places = rectangle::between(found->topLeft() - pin, found->bottomRight() - pin);
    }
    return places;
}

// Where something near p goes. Along a leg, it does as where nothing connects, as far as the leg reaches. It lines up
// with its old place, too, but has to leave that.
static QPoint settled(schematicDisplay& d, QPoint p, const pointArray& pins, bool wires, std::optional<QPoint> home,
                      const std::vector<sElement*>& moved, QPoint otherwise) {
    if (!d.mutexReadTryLock()) return otherwise;
    const auto places = placesToConnect(*d.currentSheet, p, pins, wires, home, moved);
    d.mutexReadUnlock();
    for (QPoint next : {d.snap(p, pins, otherwise, moved), otherwise}) {
        if (places) places->left() == places->right() ? next.setX(places->left()) : next.setY(places->top());
        if (next != home && (!places || rectangle::contains(*places, next))) return next;
    }
    return places ? nearestIn(*places, p) : otherwise;
}

QPoint placeNear(schematicDisplay& d, const pointArray& pins) {
    return settled(d, d.cursorPos, pins, true, {}, {}, schematicDisplay::raster(d.cursorPos));
}

QPoint hangNear(schematicDisplay& d, const pointArray& pins, const std::vector<sElement*>& moved, QPoint offset,
                QPoint place, bool wires) {
    constexpr int most = 1000;  // with more pins, the pointer would have to wait
    if (pins.size() > most) return place;
    const bool isLine = moved.size() == 1 && moved[0]->isConnection();
    if (!pins.isEmpty() && !isLine) place = schematicDisplay::raster(place);  // corners go where the pointer is
    return settled(d, offset, pins, wires, QPoint(), moved, place);
}
