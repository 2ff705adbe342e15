/*
 * Connects elements that have come to new places with the lines they meet there, by setting
 * vertices in those lines, and cuts out wires that would bridge a device. The legs of all lines
 * are sorted into those that came and those that were there, and the steps compare one group with
 * the other. Ends are joined first, then legs along each other, then dots, which are asked for
 * once the earlier vertices are set. Devices come last, because cutting wires changes and deletes
 * the lines to which the legs point. The functions before that tell where an element connects and
 * are of use on their own.
 */
#include "schematic/modes/passingLines.h"

#include "schematic/connection.h"
#include "schematic/modes/deviceAxes.h"
#include "schematic/sheet.h"

#include <algorithm>
#include <cstdint>

// A line counts with its two ends here, while connectionPoints() adds its corners. Elements of
// other kinds than these have no pins, and neither has a line without points.
pointArray pinsOf(const sElement& e) {
    if (e.isDevice()) return e.getSnapPoints();
    const pointArray points = e.getPoints();
    if (e.isConnection()) return points.isEmpty() ? points : pointArray{points.first(), points.last()};
    return e.isGround() || e.isPortOrBusport() || e.isWireLabel() ? pointArray{e.getPoint()} : pointArray();
}

pointArray connectionPoints(const sElement& e) { return e.isConnection() ? e.getPoints() : pinsOf(e); }

// This also holds between two vertices, where a line passes but has no connection yet.
bool isAt(const sElement& e, QPoint p) {
    return connectionPoints(e).contains(p) || (e.isConnection() && static_cast<const connection&>(e).passes(p) >= 0);
}

std::vector<const sElement*> elementsAt(const sheet& s, QPoint p) {
    std::vector<const sElement*> found;
    for (const sElement* e : s.elements())
        if (isAt(*e, p)) found.push_back(e);
    return found;
}

// The element has to be a wire or a bus, as the cast isn't checked. A line that doesn't pass p
// stays as it is. In (0,0) (10,0) (10,10) the point (10,5) is on leg 1 and is inserted at 2.
void addVertex(sElement* line, QPoint p) {
    pointArray& points = static_cast<connection*>(line)->points;
    if (const qsizetype i = static_cast<connection*>(line)->passes(p); i >= 0) points.insert(i + 1, p);
}

namespace {

// The ends are copies, so a leg keeps its extent when its line gets more vertices.
struct leg {
    sElement* line;
    QPoint a, b;
    bool isAlong(QPoint c, QPoint d) const { return connection::areAlong(a, b, c, d); }
};
using legs = std::vector<leg>;

// Elements that have come to some places, and what they meet there. A line connects where it has a vertex.
class arrival {
 public:
    arrival(sheet& s, const std::vector<sElement*>& placed, const QSet<QPoint>& places)
        : s(s), own(placed.begin(), placed.end()), places(places) {
        for (sElement* e : s.elements()) {
            // Points of placed elements outside the given places count as known, like those of the
            // others.
            for (QPoint p : connectionPoints(*e))
                if (!hasCome(*e, p)) known += p;
            const pointArray line = e->isConnection() ? e->getPoints() : pointArray();
            // One end that has come is enough. If of a placed line A B C just C has come, B C came
            // and A B was there.
            for (qsizetype i = 1; i < line.size(); i++)
                (hasCome(*e, line[i - 1]) || hasCome(*e, line[i]) ? came : there).push_back({e, line[i - 1], line[i]});
        }
    }

    // Wires only cross where pieces of a bus meet, and where a bus ends.
    void joinEnds() {
        const pointArray joints = s.getBusDots();
        for (sElement* e : s.elements())
            for (QPoint end : pinsOf(*e)) {
                // What is new meets the old legs and the other way round; two elements that came
                // together aren't joined here.
                const bool isNew = hasCome(*e, end);
                const legs& met = isNew ? there : came;
                if (isNew && e->isConnection()) addVertex(e, end);  // it may come back to itself
                if (e->isConnection() || e->isBusport()) join(met, end, true);
                // A bus port stops here, and so does a bus whose end was there before or lies on a
                // bus dot: they don't join wires.
                if (e->isBusport() || (e->isBus() && (!isNew || joints.contains(end)))) continue;
                // A label that was there doesn't catch a wire that comes to pass it; a new label
                // does connect to the wire under it.
                if (isNew || !e->isWireLabel()) join(met, end, false);
            }
    }

    // Lines of one kind that lie along each other connect at the ends of the legs that do.
    void joinAlong() {
        for (const leg& l : came)
            for (const leg& other : there) {
                if (l.line->isBus() != other.line->isBus() || !l.isAlong(other.a, other.b)) continue;
                // If (0,0)-(20,0) comes to lie on (10,0)-(30,0), the first gets a vertex at (10,0)
                // and the second one at (20,0), so they share both.
                for (QPoint p : {l.a, l.b, other.a, other.b}) join({l, other}, p, l.line->isBus());
            }
    }

    // All lines that meet at a dot do so by a vertex.
    void joinDots() {
        const auto joinAt = [&](QPoint dot, bool buses) {
            const auto isOnIt = [dot](const leg& l) { return connection::isInside(l.a, l.b, dot); };
            // A leg that came may just cross something, so it joins a dot only if a connection
            // point was there before. At one of the new places the old legs join in any case.
            const bool isPassed = known.contains(dot) && std::ranges::any_of(came, isOnIt);
            if (isPassed || places.contains(dot)) join(there, dot, buses);
            if (isPassed) join(came, dot, buses);
        };
        for (QPoint dot : s.getWireDots() + s.getPinDots()) joinAt(dot, false);
        for (QPoint dot : s.getBranchDots()) {
            joinAt(dot, true);
            joinAt(dot, false);
        }
    }

    // Wires lead up to a device from both sides, not through it, unless they may have been drawn from pin to pin.
    void leaveOutDevices(bool areDrawn) {
        // The axes are collected before the first cut, since clear() may delete lines that the
        // legs still point to.
        QList<QLine> shorts;
        for (const sElement* e : s.elements()) {
            const legs& met = own.contains(e) ? there : came;
            if (met.empty() || !e->isDevice()) continue;
            for (const QLine& axis : axesOf(*e)) {
                const auto isOnIt = [&](const leg& l) { return l.line->isWire() && l.isAlong(axis.p1(), axis.p2()); };
                // Wires that cover just a part of the axis don't bridge the device and stay.
                if (std::ranges::any_of(met, isOnIt) && isWired(axis) && !(areDrawn && isMeant(*e))) shorts += axis;
            }
        }
        for (const QLine& axis : std::as_const(shorts)) clear(axis);
    }

 private:
    bool hasCome(const sElement& e, QPoint p) const { return own.contains(&e) && places.contains(p); }

    static void join(const legs& all, QPoint p, bool buses) {
        for (const leg& l : all)
            if (l.line->isBus() == buses && connection::isInside(l.a, l.b, p)) addVertex(l.line, p);
    }

    // From one pin to the other, by however many wires.
    bool isWired(const QLine& axis) const {
        // On such a line one coordinate is constant, so the sum orders the points. It has 64 bits
        // because two int coordinates could overflow.
        const auto height = [](QPoint p) { return std::int64_t(p.x()) + p.y(); };  // along any upright or level line
        std::vector<std::pair<std::int64_t, std::int64_t>> parts;
        for (const legs* all : {&came, &there})
            for (const leg& l : *all)
                if (l.line->isWire() && l.isAlong(axis.p1(), axis.p2()))
                    parts.emplace_back(std::minmax({height(l.a), height(l.b)}));
        std::ranges::sort(parts);
        // The braces matter: for a list minmax returns values, for two arguments it would return
        // references to temporaries.
        auto [reached, end] = std::minmax({height(axis.p1()), height(axis.p2())});
        // The parts are sorted, so a gap ends the progress for good. For pins at 0 and 40, the
        // parts 0-20 and 20-40 reach 40, but 0-10 and 20-40 stop at 10.
        for (const auto& [from, to] : parts)
            if (from <= reached) reached = std::max(reached, to);
        return reached >= end;
    }

    // A wire from pin to pin.
    bool isMeant(const sElement& device) const {
        // A placed wire whose ends are two different pins of the device is taken as wanted; one
        // that runs on beyond a pin isn't.
        const pointArray pins = device.getSnapPoints();
        for (const sElement* e : own) {
            const pointArray ends = e->isWire() ? pinsOf(*e) : pointArray();
            if (ends.size() == 2 && ends[0] != ends[1] && pins.contains(ends[0]) && pins.contains(ends[1])) return true;
        }
        return false;
    }

    void clear(const QLine& axis) {
        std::vector<sElement*> gone;
        for (sElement* e : s.elements()) {
            if (!e->isWire()) continue;
            pointArray& line = static_cast<connection*>(e)->points;
            QList<pointArray> pieces = static_cast<connection*>(e)->without(axis.p1(), axis.p2());
            if (pieces.isEmpty()) {
                gone.push_back(e);
                continue;
            }
            // The first piece stays in the old element, the others become new wires.
            line = pieces.takeFirst();
            for (const pointArray& piece : std::as_const(pieces)) s.addWire(piece);
        }
        for (sElement* e : gone) s.deleteElement(e);
        keepNames(axis);
    }

    // What named the piece that has gone names the nearer one of those that stay.
    void keepNames(const QLine& axis) {
        // Has to run after the cut, as it looks for vertices that are left. With the axis
        // (0,0)-(40,0) a label at (10,0) moves by (-10,0) to the first pin; at (20,0) both are
        // equally near and the second is taken.
        QSet<QPoint> vertices;
        for (const sElement* e : s.elements())
            for (QPoint p : e->isWire() ? e->getPoints() : pointArray()) vertices += p;
        for (sElement* e : s.elements()) {
            const QPoint p = e->getPoint(), toFirst = axis.p1() - p, toSecond = axis.p2() - p;
            if (!(e->isWireLabel() || e->isPort() || e->isGround()) || vertices.contains(p)) continue;
            if (connection::isInside(axis.p1(), axis.p2(), p))
                e->move(toFirst.manhattanLength() < toSecond.manhattanLength() ? toFirst : toSecond);
        }
    }

    sheet& s;
    const QSet<const sElement*> own;
    // A reference, so the caller's set has to outlive this object.
    const QSet<QPoint>& places;
    QSet<QPoint> known;
    legs came, there;
};

}  // namespace

static void join(sheet& s, const std::vector<sElement*>& placed, const QSet<QPoint>& places, bool areDrawn) {
    arrival here(s, placed, places);
    here.joinEnds();
    here.joinAlong();
    here.joinDots();
    here.leaveOutDevices(areDrawn);
}

// Only the given places count as new, and a wire from pin to pin of a device is cut out like any
// other.
void joinPassingLines(sheet& s, const std::vector<sElement*>& placed, const QSet<QPoint>& places) {
    join(s, placed, places, false);
}

// Every connection point of the placed elements counts as new, and a wire placed from pin to pin
// is kept.
void joinPassingLines(sheet& s, const std::vector<sElement*>& placed) {
    QSet<QPoint> places;
    for (const sElement* e : placed)
        for (QPoint p : connectionPoints(*e)) places += p;
    join(s, placed, places, true);
}
