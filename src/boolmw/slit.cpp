#include "boolmw/slit.h"

#include "boolmw/boolOperands.h"
#include "boolmw/boolRings.h"
#include "geometry/rectangle.h"
#include "geometry/rounding.h"

#include <algorithm>
#include <cmath>
#include <vector>

static QList<pointArray> parted(const pointArray& polygon, const QList<QLine>& slits) {
    boolGraphList list;
    list.add(GROUP_A, polygon);
    boolGraph graph;
    addOperands(graph, list, true);
    for (const QLine& slit : slits) {
        graph.links.emplace_back(point64(slit.p1()), point64(slit.p2()), windings());
        graph.links.back().slits = 1;
    }
    graph.Prepare();
    const boolRings::membership isInside = [](windings w) { return w.a != 0; };
    boolRings rings(graph, isInside);
    if (rings.hasHoles()) rings.linkHoles(graph, isInside);
    list.clear();
    rings.moveTo(&list, GROUP_A);
    QList<pointArray> pieces;
    while (!list.isEmpty())
        if (const pointArray piece = list.take(3); !piece.isEmpty()) pieces.append(piece);
    return pieces;
}

QList<pointArray> slitOpen(const pointArray& polygon, const QList<QLine>& slits) {
    try {
        return parted(polygon, slits);
    } catch (const boolFailure&) {
        return {polygon};
    }
}

// Where lines part the points into so many groups of one size.
static std::vector<int> partingPlaces(const pointArray& points, int (QPoint::*coordinate)() const, qsizetype groups) {
    std::vector<int> all, places;
    for (QPoint p : points) all.push_back((p.*coordinate)());
    std::ranges::sort(all);
    for (qsizetype i = 1; i < groups; i++) places.push_back(all[std::size_t(i * points.size() / groups)]);
    places.erase(std::unique(places.begin(), places.end()), places.end());
    return places;
}

QList<pointArray> slitIntoParts(const pointArray& polygon, qsizetype pointsOfPart) {
    const QRect box = polygon.dimension();
    const double parts = double(polygon.size()) / double(pointsOfPart);
    const double shape = (double(rectangle::width(box)) + 1) / (double(rectangle::height(box)) + 1);
    const auto columns = qsizetype(std::clamp(std::round(std::sqrt(parts * shape)), 1.0, std::ceil(parts)));
    const auto rows = qsizetype(std::ceil(parts / double(columns)));
    constexpr int beyond = 5;
    QList<QLine> slits;
    for (const int x : partingPlaces(polygon, &QPoint::x, columns))
        slits.append({x, saturatedSum(box.bottom(), -beyond), x, saturatedSum(box.top(), beyond)});
    for (const int y : partingPlaces(polygon, &QPoint::y, rows))
        slits.append({saturatedSum(box.left(), -beyond), y, saturatedSum(box.right(), beyond), y});
    const QList<pointArray> pieces = slitOpen(polygon, slits);
    return pieces.size() > 4 * columns * rows ? QList<pointArray>{polygon} : pieces;
}
