#include "schematic/modes/connectionPoint.h"

#include "geometry/pointSum.h"
#include "geometry/rectangle.h"
#include "geometry/rounding.h"
#include "render/paintPixmapThread.h"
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

// Zoomed out, a hand needs some pixels. 0 where these lie within what connects anyway.
static int reachOfHand(const schematicDisplay& d) {
    constexpr double pixels = 4;
    const int reach = roundAway(pixels / d.paintThread->viewTrans.getScale());
    return reach < connectionReach ? 0 : saturatedSum(reach, 1);  // what is found is nearer
}

static QPoint nearestIn(const QRect& places, QPoint p) {
    return {std::clamp(p.x(), places.left(), places.right()), std::clamp(p.y(), places.bottom(), places.top())};
}

// Where it connects near a point: at a pin or a vertex, else all along an upright or level leg.
template <class elements>
static std::optional<QRect> near(const elements& all, QPoint p, int reach, bool wires) {
    const auto snap = wires ? &sElement::snapWire : &sElement::snapBus;
    if (const auto connection = nearestConnection(all, p, reach, snap))
        return rectangle::between(*connection, *connection);
    std::optional<QRect> found;
    std::int64_t best = reach;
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

// What is close comes first, whatever it is: a click on a line means no pin beside it.
static QPoint pointNear(const schematicDisplay& d, bool wires) {
    const sheet& s = *d.currentSheet;
    const QPoint p = d.cursorPos;
    if (const auto places = near(s.elements(), p, connectionReach, wires)) return nearestIn(*places, p);
    for (const sElement* e : s.elements())
        if (const auto pin = pinOfLead(*e, p); pin && wires) return *pin;
    const int reach = reachOfHand(d);
    const auto places = reach ? near(s.elements(), p, reach, wires) : std::nullopt;
    return places ? nearestIn(*places, p) : p;
}

QPoint wirePointNear(const schematicDisplay& d) { return pointNear(d, true); }
QPoint busPointNear(const schematicDisplay& d) { return pointNear(d, false); }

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

// Of something at one of the places. Many elements times many pins would take longer than the pointer needs to its next
// place.
std::vector<neighbour> neighboursOf(const sheet& s, const pointArray& places, const pointArray& pins,
                                    const std::vector<sElement*>& moved, int farthest) {
    if (pins.isEmpty()) return {};
    const QRect box = pins.dimension(), at = places.dimension();
    const QRect area =
        rectangle::grown({sum(at.topLeft(), box.topLeft()), sum(at.bottomRight(), box.bottomRight())}, farthest);
    const QSet<const sElement*> leaving(moved.begin(), moved.end());
    std::vector<neighbour> found;
    for (const sElement* e : s.elements()) {
        const pointArray points = e->isDevice() ? e->getSnapPoints() : e->getPoints();
        const QRect reach = points.isEmpty() ? area : rectangle::grown(points.dimension(), farthest);
        if (rectangle::touches(reach, area) && !leaving.contains(e)) found.push_back({e, reach});
    }
    return found;
}

}  // namespace

// Beside those of wires, which begin at 0.
static int busNet(const sheet& s, QPoint p) { return -2 - s.busNodeAtPoint.value(p, -1); }

// Where something near p connects with one of its pins: on the shortest way, but not back home.
static std::optional<QRect> placesToConnect(const std::vector<neighbour>& around, QPoint p, const pointArray& pins,
                                            int reach, bool wires, std::optional<QPoint> home) {
    std::optional<QRect> places;
    int shortest = 0;
    std::vector<const sElement*> close;
    for (QPoint pin : pins) {
        const QPoint from = sum(p, pin);
        close.clear();
        for (const neighbour& n : around)
            if (rectangle::contains(n.reach, from)) close.push_back(n.element);
        const auto found = near(close, from, reach, wires);
        const QPoint way = found ? nearestIn(*found, from) - from : QPoint();
        if (!found || p + way == home || (places && way.manhattanLength() >= shortest)) continue;
        shortest = way.manhattanLength();
        places = rectangle::between(found->topLeft() - pin, found->bottomRight() - pin);
    }
    return places;
}

// The nets that a pin would join at a place. That of another device's pin isn't among them: pins should meet.
static QSet<int> netsAt(const sheet& s, const std::vector<neighbour>& around, QPoint p) {
    QSet<int> nets;
    bool isAtPin = false;
    for (const auto& [e, reach] : around) {
        if (!rectangle::contains(reach, p) || !isAt(*e, p)) continue;
        if (e->isDevice())
            isAtPin = true;
        else
            nets += e->isBus() ? busNet(s, e->getPoint()) : s.nodeAtPoint.value(e->getPoint(), -1);
    }
    if (isAtPin) nets.remove(s.nodeAtPoint.value(p, -1));
    return nets;
}

// Where something near p goes. Along a leg, it does as where nothing connects, as far as the leg reaches. It lines up
// with its old place, too, but has to leave that. Lining up joins no other nets than the place on the grid does: only
// what is new and connects nowhere comes onto a net by that. The second reach counts where nothing is in the first.
static QPoint settled(schematicDisplay& d, QPoint p, const pointArray& pins, bool wires, std::optional<QPoint> home,
                      const std::vector<sElement*>& moved, QPoint otherwise, int secondReach = 0) {
    QPoint linedUp = d.snap(p, pins, otherwise, moved);
    if (!d.mutexReadTryLock()) return otherwise;
    const sheet& s = *d.currentSheet;
    const std::vector<neighbour> around =
        neighboursOf(s, {p, linedUp, otherwise}, pins, moved, std::max(connectionReach, secondReach));
    auto places = placesToConnect(around, p, pins, connectionReach, wires, home);
    if (!places && secondReach) places = placesToConnect(around, p, pins, secondReach, wires, home);
    const auto fits = [&](QPoint next) { return next != home && (!places || rectangle::contains(*places, next)); };
    for (QPoint* next : {&linedUp, &otherwise})
        if (places) places->left() == places->right() ? next->setX(places->left()) : next->setY(places->top());
    if (places && !fits(otherwise)) otherwise = nearestIn(*places, p);

    const auto joinsOthers = [&](QPoint next) {
        return std::ranges::any_of(pins, [&](QPoint pin) {
            QSet<int> nets = netsAt(s, around, sum(next, pin));
            if (nets.isEmpty()) return false;
            nets -= netsAt(s, around, sum(otherwise, pin));
            if (home) nets -= {s.nodeAtPoint.value(pin, -1), busNet(s, pin)};
            return nets.size() > (moved.empty() && !places);
        });
    };
    QPoint found = otherwise;
    for (QPoint next : {linedUp, QPoint(linedUp.x(), otherwise.y()), QPoint(otherwise.x(), linedUp.y())}) {
        if (next != otherwise && (!fits(next) || joinsOthers(next))) continue;
        found = next;
        break;
    }
    d.mutexReadUnlock();
    return found;
}

QPoint placeNear(schematicDisplay& d, const pointArray& pins) {
    const int secondReach = pins.size() == 1 ? reachOfHand(d) : 0;  // devices may be meant beside something
    return settled(d, d.cursorPos, pins, true, {}, {}, schematicDisplay::raster(d.cursorPos), secondReach);
}

QPoint hangNear(schematicDisplay& d, const pointArray& pins, const std::vector<sElement*>& moved, QPoint offset,
                QPoint place, bool wires) {
    constexpr int most = 1000;  // with more pins, the pointer would have to wait
    if (pins.size() > most) return place;
    const bool isLine = moved.size() == 1 && moved[0]->isConnection();
    if (!pins.isEmpty() && !isLine) place = schematicDisplay::raster(place);  // corners go where the pointer is
    return settled(d, offset, pins, wires, QPoint(), moved, place);
}
