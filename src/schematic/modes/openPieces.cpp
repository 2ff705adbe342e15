#include "schematic/modes/openPieces.h"

#include "database/element.h"
#include "geometry/rectangle.h"
#include "schematic/connection.h"
#include "schematic/modes/passingLines.h"
#include "schematic/modes/wayAround.h"
#include "schematic/sheet.h"

#include <algorithm>
#include <utility>

// A line's end is free if its point occurs once among the connection points of the whole sheet.
// dropLooseEnd() spares these ends, so they have to be counted before a move makes new ones.
openPieces::openPieces(sheet& s) : s(s) {
    QHash<QPoint, int> met;
    for (const sElement* e : s.elements())
        for (QPoint p : connectionPoints(*e)) met[p]++;
    for (const sElement* e : s.elements())
        for (QPoint p : e->isConnection() ? pinsOf(*e) : pointArray())
            if (met[p] == 1) freeEnds += p;
}

// The kind is stored apart from the line, because later steps ask for it when that line may have
// been deleted.
void openPieces::add(const piece& p) { all.push_back({p, p.line->isBus()}); }

// Where a part begins among the points of a line; -1: it has none like that.
static qsizetype placeIn(const pointArray& line, const pointArray& part) {
    // Direction counts: in A B C D the part B C is at 1, but C B is not found. lay() looks for the
    // turned part for that reason.
    const auto at = std::search(line.begin(), line.end(), part.begin(), part.end());
    return at == line.end() ? -1 : at - line.begin();
}

// The two old ends give way to the slanted points, as i + 2 skips both: with A B C D and the part
// B C, i is 1, and A and D stay around the new part. The part is updated too, or lay() could not
// find it.
void openPieces::slant() {
    for (gap& g : all) {
        pointArray& line = g.line->points;
        const qsizetype i = placeIn(line, g.part);
        g.part = slanted(s, g.part.first(), g.part.last());
        line = line.mid(0, i) + g.part + line.mid(i + 2);
    }
}

// Nothing is added where the place has no net or the pin is on that net already.
void openPieces::connect(QPoint place, QPoint pin, bool isBus) {
    QHash<QPoint, int>& nodes = isBus ? s.busNodeAtPoint : s.nodeAtPoint;
    const int there = nodes.value(place, -1), here = nodes.value(pin, -1);
    if (there < 0 || there == here) return;
    const pointArray part = slanted(s, place, pin);
    all.push_back({{nullptr, part, {}, true}, isBus});
    isBus ? s.addBus(part) : s.addWire(part);
    // The pin's net is merged into the other by hand, so that the next call compares right without
    // a new net list. The pin gets its entry separately, since it may have had none.
    for (int& node : nodes)
        if (node == here) node = there;
    nodes[pin] = there;
}

// The shortest pieces go first, and equal ones keep their order. Where the ends of a way were cut
// off, lines of the net get vertices at its points before the rest is laid, since a crossing
// without a vertex doesn't connect.
void openPieces::lead() {
    std::ranges::stable_sort(all, {}, [](const gap& g) { return element::distance(g.part.first(), g.part.last()); });
    for (const gap& g : all) {
        const auto [way, rest] = wayOf(g);
        for (QPoint p : way == rest ? pointArray() : way + rest) joinLinesAt(p, g);
        lay(g, rest);
    }
}

// And what is left of it without the ends that run along its own net.
std::pair<pointArray, pointArray> openPieces::wayOf(const gap& g) const {
    // The first choice that fits wins: a bend that gets shorter along its own net, then one that
    // continues a line, then the way from wayBetween(). Pieces that aren't straight have no bends
    // here and go directly to the last.
    const QPoint from = g.part.first(), to = g.part.last();
    const auto isOpen = [&](const pointArray& way) { return isFree(s, from, to, way, g.isBus); };
    const std::vector<pointArray> bends = g.isStraight ? bendsBetween(from, to) : std::vector<pointArray>();
    for (const pointArray& bend : bends)
        if (const pointArray rest = withoutEnds(bend); rest.size() < bend.size() && isOpen(rest)) return {bend, rest};
    for (const pointArray& bend : bends)
        if (bend.size() > 2 && (extendsLine(bend[1], to) || extendsLine(bend[1], from)) && isOpen(bend))
            return {bend, bend};
    pointArray way = wayBetween(s, from, to, g.wanted, g.isBus);
    // A slanted way is the last resort. Places beside the second end are tried before those beside
    // the first, and the slanted way stays if none gives a free one without a slant.
    if (isSlanted(way)) {
        std::vector<pointArray> others;
        for (QPoint p : placesBeside(g, to)) others.push_back(wayBetween(s, from, p, {}, g.isBus));
        for (QPoint p : placesBeside(g, from)) others.push_back(wayBetween(s, p, to, {}, g.isBus));
        const auto isBetter = [&](const pointArray& other) { return !isSlanted(other) && isOpen(other); };
        if (const auto other = std::ranges::find_if(others, isBetter); other != others.end()) way = *other;
    }
    // The cut way is tested anew; if it isn't free, the whole one is used.
    const pointArray rest = withoutEnds(way);
    return {way, isOpen(rest) ? rest : way};
}

// Whether a leg to the end of a line continues that.
bool openPieces::extendsLine(QPoint from, QPoint end) const {
    // Both directions of a leg are tried, as the end may be either of its vertices. From (0,0) to
    // the end (10,0), a leg on to (20,0) continues the line, one to (10,10) doesn't.
    for (const sElement* e : s.elements()) {
        const pointArray line = e->isConnection() ? e->getPoints() : pointArray();
        for (qsizetype i = 1; i < line.size(); i++)
            for (const auto& [a, b] : {std::pair(line[i - 1], line[i]), {line[i], line[i - 1]}})
                if (a == end && connection::isInside(from, b, end)) return true;
    }
    return false;
}

// That run along the lines on which they end.
pointArray openPieces::withoutEnds(pointArray way) const {
    // One round shortens one end and turns the way round, so two rounds treat both ends and
    // restore the direction.
    for (int end = 0; end < 2; end++) {
        way = shortened(s, way);
        std::ranges::reverse(way);
    }
    return way;
}

// Where an end can't be reached, the lines on which it lies may be.
pointArray openPieces::placesBeside(const gap& g, QPoint end) const {
    pointArray places;
    for (const sElement* e : s.elements()) {
        const bool isSame = g.isBus ? e->isBus() : e->isWire();
        const pointArray line = isSame ? e->getPoints() : pointArray();
        for (qsizetype i = 0; i < line.size(); i++)
            for (qsizetype next : {i - 1, i + 1}) {
                if (line[i] != end || next < 0 || next == line.size() || isSlanted({end, line[next]})) continue;
                const double length = element::distance(end, line[next]);
                // A leg from (0,0) to (48,0) gives (24,0) but nothing for 64, since the place has
                // to lie on the leg.
                for (const int away : {24, 64})
                    if (length >= away) places += end + ((QPointF(line[next]) - end) * away / length).toPoint();
            }
    }
    return places;
}

// In the line that has the gap. Where the way ends elsewhere, that line does, too.
void openPieces::lay(const gap& g, const pointArray& way) {
    // The stored line can't be used: uniteLines() may have deleted it for an earlier piece, and
    // pieces from connect() have none.
    connection* line = nullptr;
    pointArray turned = g.part;  // uniteLines() may have turned its line round
    std::ranges::reverse(turned);
    for (sElement* e : s.elements()) {
        if (g.isBus ? !e->isBus() : !e->isWire()) continue;
        pointArray& points = static_cast<connection*>(e)->points;
        if (placeIn(points, turned) >= 0) std::ranges::reverse(points);
        if (placeIn(points, g.part) >= 0) line = static_cast<connection*>(e);
    }
    if (!line) return;
    const pointArray points = line->points;
    const qsizetype i = placeIn(points, g.part);
    // With the line A B C D, the part B C and the way B X C, everything joins to A B X C D. A way
    // X Y that ends elsewhere leaves three parts: A B, X Y and C D.
    std::vector<pointArray> parts{points.mid(0, i + 1)};
    for (const pointArray& next : {way, pointArray(points.mid(i + g.part.size() - 1))})
        if (next.first() == parts.back().last())
            parts.back() += next.mid(1);
        else
            parts.push_back(next);
    // A single point is left where the piece began or ended its line, or where the way has shrunk
    // to one place.
    std::erase_if(parts, [](const pointArray& part) { return part.size() < 2; });
    if (parts.empty()) return void(s.deleteElement(line));
    std::vector<sElement*> laid{line};
    line->points = parts[0];
    for (std::size_t k = 1; k < parts.size(); k++) laid.push_back(g.isBus ? s.addBus(parts[k]) : s.addWire(parts[k]));
    for (sElement* e : laid) meet(static_cast<connection*>(e), g, way);
    // A way of one point lays no leg, so both old ends are checked even if it is one of them.
    // Stubs go before lines are united, because a stub would count as a further line there.
    for (QPoint end : {g.part.first(), g.part.last()})
        if (way.size() == 1 || !way.contains(end)) dropLooseEnd(end);
    for (QPoint end : {way.first(), way.last()}) uniteLines(end);
}

// A free way touches only its own net, but for its old ends. Both get a vertex there.
void openPieces::meet(connection* line, const gap& g, const pointArray& way) {
    // The old ends are left out, since foreign lines may touch the way there. Vertices are set in
    // both directions: points of others that lie on the way, and points of the way that lie on
    // other lines.
    const QRect area = way.dimension();
    const auto isNew = [&](QPoint p) { return p != g.part.first() && p != g.part.last(); };
    const auto isOnWay = [&](QPoint p) {
        for (qsizetype i = 1; i < way.size(); i++)
            if (connection::isInside(way[i - 1], way[i], p)) return true;
        return false;
    };
    for (sElement* e : s.elements()) {
        const pointArray points = connectionPoints(*e);
        if (e == line || points.isEmpty() || !rectangle::touches(points.dimension(), area)) continue;
        for (QPoint p : points)
            if (isNew(p) && isOnWay(p)) addVertex(line, p);
        for (QPoint p : e->isConnection() ? way : pointArray())
            if (isNew(p)) addVertex(e, p);
    }
}

// Two lines of its net that cross where it was.
void openPieces::joinLinesAt(QPoint p, const gap& g) {
    const QHash<QPoint, int>& nodes = g.isBus ? s.busNodeAtPoint : s.nodeAtPoint;
    for (sElement* e : s.elements())
        if ((g.isBus ? e->isBus() : e->isWire()) && nodes.value(e->getPoint(), -1) == nodes.value(g.part.first()))
            addVertex(e, p);
}

// None where something else hangs on them.
std::vector<connection*> openPieces::linesAt(QPoint p) const {
    std::vector<connection*> lines;
    for (sElement* e : s.elements()) {
        if (!connectionPoints(*e).contains(p)) continue;
        // An empty list stops the callers, which go on with one or two lines only.
        if (!e->isConnection()) return {};
        lines.push_back(static_cast<connection*>(e));
    }
    return lines;
}

// A line that ended there with the piece ends where that has gone to. One that was free is meant.
void openPieces::dropLooseEnd(QPoint end) {
    const std::vector<connection*> lines = linesAt(end);
    if (lines.size() != 1 || freeEnds.contains(end)) return;
    pointArray& points = lines[0]->points;
    const bool isLast = points.last() == end;
    if (!isLast && points.first() != end) return;
    isLast ? points.removeLast() : points.removeFirst();
    // Copied first, as the line may be deleted. The stub is followed point by point, over into the
    // next line, until something else hangs there or the end was free from the start.
    const QPoint next = isLast ? points.last() : points.first();
    if (points.size() == 1) s.deleteElement(lines[0]);
    dropLooseEnd(next);
}

// Two lines that only continue each other are one.
void openPieces::uniteLines(QPoint end) {
    const std::vector<connection*> lines = linesAt(end);
    if (lines.size() == 1) return smooth(end);
    if (lines.size() != 2 || lines[0]->isBus() != lines[1]->isBus()) return;
    for (connection* line : lines)
        if (line->points.first() != end && line->points.last() != end) return;
    // Just the first is a reference. The second is a copy, so turning it leaves its line as it is
    // until that is deleted.
    pointArray &first = lines[0]->points, second = lines[1]->points;
    if (first.last() != end) std::ranges::reverse(first);
    if (second.first() != end) std::ranges::reverse(second);
    first += second.mid(1);
    s.deleteElement(lines[1]);
    smooth(end);
}

// A corner that is none goes, also where the way has come back over the next leg.
void openPieces::smooth(QPoint corner) {
    const std::vector<connection*> lines = linesAt(corner);
    if (lines.size() != 1) return;
    pointArray& points = lines[0]->points;
    const qsizetype i = points.indexOf(corner);
    if (i < 1 || i + 1 >= points.size()) return;
    // In (0,0) (10,0) (20,0) (10,0) (10,10) the corner (20,0) goes, then the doubled (10,0), which
    // is looked at again and stays as a real corner.
    const QPoint a = points[i - 1], b = points[i + 1];
    if ((a.x() == corner.x() && b.x() == corner.x()) || (a.y() == corner.y() && b.y() == corner.y()))
        points.removeAt(i);
    if (a != b) return;
    points.removeAt(i);
    smooth(a);
}
