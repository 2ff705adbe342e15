/*
 * Cuts a polygon by adding the slits as further edges to a graph of the boolean engine and
 * collecting the rings that this gives. slitIntoParts() first chooses lines from where the points
 * lie and estimates the number of pieces, then leaves the cutting to slitOpen(). A polygon that
 * would fall into too many pieces, or on which the engine fails, comes back whole.
 */
#include "boolmw/slit.h"

#include "boolmw/boolOperands.h"
#include "boolmw/boolRings.h"
#include "geometry/rectangle.h"
#include "geometry/rounding.h"

#include <QHash>

#include <algorithm>
#include <cmath>
#include <numeric>
#include <vector>

static QList<pointArray> parted(const pointArray& polygon, const QList<QLine>& slits) {
    boolGraphList list;
    list.add(GROUP_A, polygon);
    boolGraph graph;
    addOperands(graph, list, true);
    for (const QLine& slit : slits) {
        // Slits join the polygon's edges before Prepare(). They have default windings, as they
        // bound neither group, and are told apart by their count in `slits`.
        graph.links.emplace_back(point64(slit.p1()), point64(slit.p2()), windings());
        graph.links.back().slits = 1;
    }
    graph.Prepare();
    const boolRings::membership isInside = [](windings w) { return w.a != 0; };
    boolRings rings(graph, isInside);
    // Must come before moveTo(), for a piece is a single ring of points and can hold a hole only
    // by a cut line.
    if (rings.hasHoles()) rings.linkHoles(graph, isInside);
    list.clear();
    rings.moveTo(&list, GROUP_A);
    QList<pointArray> pieces;
    while (!list.isEmpty())
        if (const pointArray piece = list.take(3); !piece.isEmpty()) pieces.append(piece);
    return pieces;
}

QList<pointArray> slitOpen(const pointArray& polygon, const QList<QLine>& slits) {
    // Only a boolFailure is answered with the whole polygon. Other exceptions, such as a lack of
    // memory, reach the caller.
    try {
        return parted(polygon, slits);
    } catch (const boolFailure&) {
        return {polygon};
    }
}

// Where lines part the points into about so many groups of one size. They lie in the widest gaps nearby, as between
// rows of holes: a line along the top of a round hole leaves a slit where its slanted edges are rounded.
static std::vector<int> partingPlaces(const pointArray& points, int (QPoint::*coordinate)() const, qsizetype groups) {
    std::vector<int> all, places;
    for (QPoint p : points) all.push_back((p.*coordinate)());
    std::ranges::sort(all);
    // A quarter of a group to either side. For 1000 points in 4 groups this is 62, so the first
    // line is sought in the gaps after the sorted points 188 to 311, around 250.
    const qsizetype nearby = points.size() / groups / 4;
    for (qsizetype i = 1; i < groups; i++) {
        auto widest = all.begin() + i * points.size() / groups;
        const auto gap = [](auto p) { return double(p[1]) - p[0]; };
        for (auto p = widest - nearby, end = widest + nearby; p != end; ++p)
            if (gap(p) > gap(widest)) widest = p;
        places.push_back(std::midpoint(widest[0], widest[1]));
    }
    // The stretches searched do not overlap, so the places ascend and equal ones are neighbours.
    // Equal ones arise where many points share a coordinate.
    places.erase(std::unique(places.begin(), places.end()), places.end());
    return places;
}

// How many pieces lines make of a polygon, at most. Each ring that they cross adds one for every second time, but for
// the first, so that holes add none. A hole hangs on a cut line, which runs there and back: it parts the rings.
static double piecesBetween(const pointArray& polygon, const std::vector<int>& columns, const std::vector<int>& rows) {
    const auto edges = std::size_t(polygon.size());
    const auto end = [&](std::size_t edge) { return polygon.at(qsizetype((edge + 1) % edges)); };
    std::vector<std::size_t> next(edges);
    std::vector<bool> isCutLine(edges), isSeen(edges);
    // Edges that have not met their reverse yet, by their ends.
    QHash<std::pair<QPoint, QPoint>, std::size_t> single;
    for (std::size_t i = 0; i < edges; i++) next[i] = (i + 1) % edges;
    for (std::size_t i = 0; i < edges; i++) {
        const QPoint from = polygon.at(qsizetype(i)), to = end(i);
        if (const auto back = single.constFind({to, from}); back != single.cend()) {
            std::swap(next[i], next[*back]);
            isCutLine[i] = isCutLine[*back] = true;
            single.erase(back);
        } else {
            single.insert({from, to}, i);
        }
    }
    const auto between = [](const std::vector<int>& lines, int from, int to) {
        // A point on a line counts as lying below it, so that a corner there is not counted twice.
        // For a line at 10, the way from 5 to 10 crosses nothing, and that from 10 to 15 crosses
        // it once.
        return std::abs(std::ranges::lower_bound(lines, from) - std::ranges::lower_bound(lines, to));
    };
    // A square with one line each way: 2 + 1 * 1, and its 4 crossings add 4 / 2 - 1, which makes 4
    // pieces.
    double pieces = 2 + double(columns.size()) * double(rows.size());
    for (std::size_t first = 0; first < edges; first++) {
        std::ptrdiff_t crossings = 0;
        // Swapping kept `next` a permutation, so each way comes back to its first edge. Rings seen
        // before add no crossings.
        for (std::size_t i = first; !isSeen[i]; i = next[i]) {
            isSeen[i] = true;
            const QPoint from = polygon.at(qsizetype(i)), to = end(i);
            if (!isCutLine[i]) crossings += between(columns, from.x(), to.x()) + between(rows, from.y(), to.y());
        }
        if (crossings > 0) pieces += double(crossings) / 2 - 1;
    }
    return pieces;
}

QList<pointArray> slitIntoParts(const pointArray& polygon, qsizetype pointsOfPart) {
    const QRect box = polygon.dimension();
    const double parts = double(polygon.size()) / double(pointsOfPart);
    // Adding 1 keeps a flat box from dividing by zero. With 10000 points, 1000 for a part and a
    // shape of 2, there are 10 parts, round(sqrt(20)) = 4 columns and 3 rows; above 48 estimated
    // pieces the polygon stays whole.
    const double shape = (double(rectangle::width(box)) + 1) / (double(rectangle::height(box)) + 1);
    const auto columns = qsizetype(std::clamp(std::round(std::sqrt(parts * shape)), 1.0, std::ceil(parts)));
    const auto rows = qsizetype(std::ceil(parts / double(columns)));
    constexpr int beyond = 5;
    const std::vector<int> across = partingPlaces(polygon, &QPoint::x, columns);
    const std::vector<int> upward = partingPlaces(polygon, &QPoint::y, rows);
    const double most = 4 * double(columns) * double(rows);
    if (piecesBetween(polygon, across, upward) > most) return {polygon};
    QList<QLine> slits;
    // The lines reach beyond the box to cut through its outermost edges, but stop at the limits of
    // a coordinate.
    for (const int x : across)
        slits.append({x, saturatedSum(box.bottom(), -beyond), x, saturatedSum(box.top(), beyond)});
    for (const int y : upward)
        slits.append({saturatedSum(box.left(), -beyond), y, saturatedSum(box.right(), beyond), y});
    return slitOpen(polygon, slits);
}
