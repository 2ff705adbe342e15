/*
 * Turns the collected groups of ellipses, splines and hatches into outlines in database units. The
 * finish methods start from the member `groups`; they build points through ellipse(), spline(),
 * vertexRing() and edge(), put them into the member `points` and hand over to addOutline() or
 * addPolygon(). Helpers return an empty list for numbers that make no curve, and the finish
 * methods then report the record instead of adding a shape. The edges of a hatch pass through
 * addRings() first, which chains them.
 */
#include "formats/graphics/curves.h"
#include "formats/graphics/dxf.h"
#include "formats/graphics/dxfReader.h"
#include "formats/graphics/filledRings.h"
#include "geometry/affine.h"
#include "setup/errorreport.h"

#include <algorithm>
#include <cmath>
#include <limits>
#include <numbers>
#include <tuple>
#include <utility>

// The ellipses, splines and hatches of DXF files.

// --- groups by their codes

static double number(dxfGroups groups, int code, double missing = 0) {
    // The first group with the code counts, and `missing` stands in when there is none.
    const auto found = std::ranges::find(groups, code, &dxfGroup::code);
    return found == groups.end() ? missing : found->value;
}

static int integer(dxfGroups groups, int code, int missing = 0) { return truncate(number(groups, code, missing)); }

static std::vector<double> numbers(dxfGroups groups, int code) {
    std::vector<double> all;
    for (const dxfGroup& g : groups)
        if (g.code == code) all.push_back(g.value);
    return all;
}

// Each part begins with the code.
static std::vector<dxfGroups> parts(dxfGroups groups, int code) {
    // Groups ahead of the first such code belong to no part and are dropped. The codes 93, 72, 10,
    // 72, 11 make two parts at 72.
    std::vector<dxfGroups> all;
    for (auto begin = std::ranges::find(groups, code, &dxfGroup::code); begin != groups.end();) {
        const auto end = std::ranges::find(begin + 1, groups.end(), code, &dxfGroup::code);
        all.emplace_back(begin, end);
        begin = end;
    }
    return all;
}

// In database units: x, and ten codes later y.
std::vector<QPointF> dxfReader::places(dxfGroups groups, int code) {
    const auto coordinate = [this](double drawn) {
        // Clamping to the range of int keeps the later rounding to QPoint from overflowing; each
        // clamped coordinate is counted.
        constexpr double farthest = std::numeric_limits<int>::max();
        const double units = drawn / unit;
        if (std::abs(units) > farthest) ++outOfRange;
        return std::clamp(units, -farthest, farthest);
    };
    std::vector<QPointF> all;
    for (const dxfGroup& g : groups) {
        if (g.code == code) all.emplace_back(coordinate(g.value), 0);
        // A y without an x before it is ignored, and an x without a y keeps 0.
        if (g.code == code + 10 && !all.empty()) all.back().setY(coordinate(g.value));
    }
    return all;
}

// --- curves; without points when the numbers make none

static pointArray rounded(const std::vector<QPointF>& line) {
    pointArray points;
    for (QPointF p : line) {
        const QPoint next(roundAway(p.x()), roundAway(p.y()));
        // Neighbours that round to the same point become one, which also removes the joints that a
        // spline's line has twice.
        if (points.isEmpty() || points.last() != next) points.append(next);
    }
    return points;
}

static double sweepOf(double from, double to) {
    // The result lies above 0 and goes up to 360: from 350 to 10 is 20, and from 0 to 359.995
    // counts as a whole turn.
    const double turn = to - from;
    constexpr double whole = 359.99;  // some programs write few digits
    if (turn == 0 || std::abs(turn) > whole) return 360;
    return turn < 0 ? turn + 360 : turn;
}

// The angles are those of the circle that the ellipse is a picture of.
pointArray dxfReader::ellipse(dxfGroups groups, double from, double to) {
    const std::vector<QPointF> center = places(groups, 10), axis = places(groups, 11);
    const double ratio = number(groups, 40);
    if (center.empty() || axis.empty() || axis[0].isNull() || ratio == 0) return {};
    // Maps the unit circle: its x axis goes to the given axis, its y axis to that one turned by a
    // quarter and scaled by the ratio. An axis of (100, 0) with ratio 0.5 has (0, 50) as the
    // other.
    const affine picture{axis[0].x(),         axis[0].y(),   -axis[0].y() * ratio,
                         axis[0].x() * ratio, center[0].x(), center[0].y()};
    const double sweep = sweepOf(from, to), start = from / 180 * std::numbers::pi;
    std::vector<QPointF> line{QPointF(std::cos(start), std::sin(start))};
    addEllipticArc(&line, QPointF(), 1, 1, from, from + sweep);
    // Sine and cosine of angles 360 degrees apart can differ in the last digits; this closes the
    // ring exactly.
    if (sweep == 360) line.back() = line.front();
    for (QPointF& p : line) p = picture.map(p);
    return rounded(line);
}

pointArray dxfReader::spline(dxfGroups groups, int degree, int weightCode, bool isClosed) {
    bSpline curve{degree, numbers(groups, 40), places(groups, 10), numbers(groups, weightCode)};
    if (curve.controls.empty()) {
        std::vector<QPointF> through = places(groups, 11), tangents = places(groups, 12), last = places(groups, 13);
        // bSpline::through() divides by the distance between neighbours, so repeated places have
        // to go. On a closed curve the last and the first are neighbours, too.
        through.erase(std::unique(through.begin(), through.end()), through.end());
        if (isClosed && through.size() > 1 && through.front() == through.back()) through.pop_back();
        if (through.size() < 2) return {};
        // A tangent that the file doesn't give becomes (0, 0), which through() takes as free.
        tangents.resize(1);
        last.resize(1);
        curve = bSpline::through(std::move(through), isClosed, tangents[0], last[0]);
    }
    if (!curve.isSound()) return {};
    constexpr double flatness = 2;  // no mask shows that
    return rounded(curve.line(flatness));
}

void dxfReader::addCurve(const pointArray& line, bool isClosed) {
    if (line.isEmpty()) return reportUnusable();
    points = line;
    // Three points with equal ends are just a line there and back, so they don't count as closed.
    addOutline(isClosed || (points.size() > 3 && points.first() == points.last()));
}

// Its places are those of the drawing, whichever side it is seen from: only the angles then run the other way.
void dxfReader::finishEllipse() {
    constexpr double degrees = 180 / std::numbers::pi;
    const double from = number(groups, 41) * degrees, to = number(groups, 42, 2 * std::numbers::pi) * degrees;
    // The flag is cleared because the swapped angles already do the mirroring: 0 to 90 becomes -90
    // to 0.
    const bool isMirrored = std::exchange(v.isMirrored, false);
    addCurve(isMirrored ? ellipse(groups, -to, -from) : ellipse(groups, from, to), false);
}

void dxfReader::finishSpline() {
    const bool isClosed = integer(groups, 70) & 1;
    addCurve(spline(groups, integer(groups, 71), 41, isClosed), isClosed);
}

// --- hatches

// A side bulges by what stands behind the vertex that it begins at.
pointArray dxfReader::vertexRing(dxfGroups path) {
    pointArray ring;
    double bulge = 0;
    for (dxfGroups vertex : parts(path, 10)) {
        // `bulge` is still that of the vertex before, as the side ending here needs it. The last
        // one shapes the closing side.
        dxf::addVertex(&ring, QPoint(length(number(vertex, 10)), length(number(vertex, 20))), bulge);
        bulge = number(vertex, 42);
    }
    // The point is copied first, since growing the ring could move what first() refers to.
    if (!ring.isEmpty()) dxf::addVertex(&ring, QPoint(ring.first()), bulge);
    return ring;
}

// The angles of a clockwise arc count clockwise, too.
pointArray dxfReader::edge(dxfGroups groups) {
    double from = number(groups, 50), to = number(groups, 51);
    // Clockwise from 30 to 60 becomes counter-clockwise from -60 to -30, so the cases below need
    // just one direction.
    if (!integer(groups, 73, 1)) std::tie(from, to) = std::pair(-to, -from);
    switch (integer(groups, 72)) {
        case 1: {
            std::vector<QPointF> ends = places(groups, 10), last = places(groups, 11);
            ends.insert(ends.end(), last.begin(), last.end());
            return ends.size() == 2 ? rounded(ends) : pointArray();
        }
        case 2: {
            const std::vector<QPointF> center = places(groups, 10);
            const double radius = number(groups, 40) / unit;
            if (center.empty() || !(radius > 0)) return {};
            // A whole circle is handed over as the same angle twice.
            return arc(center[0], radius, from, sweepOf(from, to) == 360 ? from : to);
        }
        case 3:
            return ellipse(groups, from, to);
        case 4:
            // Weights have code 42 here, but 41 in a spline record of its own.
            return spline(groups, integer(groups, 94), 42, integer(groups, 74));
        default:
            return {};
    }
}

// Edges follow each other round, but some programs write them backwards or in another order. A new ring begins where
// one is complete.
static void addRings(std::vector<pointArray>* rings, std::vector<pointArray> edges) {
    // No edge may be empty, because first() and last() are read unchecked; finishHatch() sees to
    // that.
    constexpr double rounding = 3;
    constexpr std::ptrdiff_t most = 200;  // edges that are looked at for the next one
    const auto gap = [](QPoint a, QPoint b) { return std::hypot(double(a.x()) - b.x(), double(a.y()) - b.y()); };
    bool isComplete = true;
    for (auto edge = edges.begin(); edge != edges.end(); ++edge) {
        if (isComplete) {
            rings->push_back(*edge);
        } else {
            pointArray& ring = rings->back();
            const QPoint end = ring.last();
            const auto way = [&](const pointArray& e) { return std::min(gap(end, e.first()), gap(end, e.last())); };
            auto next = edge;
            // Looks for the edge with an end nearest to the ring's, and stops as soon as one lies
            // within the rounding. The limit keeps long paths from taking quadratic time.
            for (auto e = edge; e != edges.end() && e - edge < most && way(*next) > rounding; ++e)
                if (way(*e) < way(*next)) next = e;
            std::swap(*edge, *next);
            if (gap(end, edge->last()) < gap(end, edge->first())) edge->flip();
            // Ends within 3 units are one corner, so one of the two points goes. Across a wider
            // gap both stay, and a straight side joins them.
            if (gap(end, edge->first()) <= rounding) ring.removeLast();
            ring += *edge;
        }
        pointArray& ring = rings->back();
        // Four sides of a square give 2, 3, 4 and then 5 points; the fifth meets the first, and
        // the next edge opens a new ring.
        isComplete = ring.size() > 3 && gap(ring.first(), ring.last()) <= rounding;
        if (isComplete) ring.last() = QPoint(ring.first());
    }
}

// Its paths stand between their number and what says how they are filled, with places of its own.
void dxfReader::finishHatch() {
    const auto isBehind = [](const dxfGroup& g) { return g.code == 75 || g.code == 76 || g.code == 98; };
    const auto begin = std::ranges::find(groups, 91, &dxfGroup::code);
    std::vector<pointArray> rings;
    // Without a code 91 the range is empty, no ring comes out and the record is reported.
    for (dxfGroups path : parts(dxfGroups(begin, std::find_if(begin, groups.end(), isBehind)), 92)) {
        constexpr int ofVertices = 2;
        if (integer(path, 92) & ofVertices) {
            rings.push_back(vertexRing(path));
            continue;
        }
        std::vector<pointArray> edges;
        for (dxfGroups part : parts(path, 72)) {
            edges.push_back(edge(part));
            // One unusable edge gives up the whole hatch, as the ring would otherwise be closed by
            // a side that isn't in the drawing.
            if (edges.back().isEmpty()) return reportUnusable();
        }
        addRings(&rings, std::move(edges));
    }
    std::erase_if(rings, [](const pointArray& ring) { return ring.size() < 3; });
    if (rings.empty()) return reportUnusable();
    for (pointArray& ring : rings) {
        // addRings() leaves a ring open when its edges run out before they meet.
        if (ring.first() != ring.last()) ring.append(QPoint(ring.first()));
        if (v.isMirrored)
            for (QPoint& p : ring) p = mirrored(p);
    }
    if (rings.size() > 1) rings = filledRings(std::move(rings), true);
    for (pointArray& outline : rings) {
        points = std::move(outline);
        addPolygon();
    }
}

void dxfReader::reportUnusable() {
    // Any kind but ellipse and spline is reported as a hatch, so another caller would need its own
    // case here.
    const char* const record = entity == kind::ellipse ? "ELLIPSE" : entity == kind::spline ? "SPLINE" : "HATCH";
    report->addLoss(dxf::tr("Shape(s) with impossible values can't be read."), record);
}
