/*
 * Measures points and search windows against shapes: signed distances to outlines, nearest
 * vertices, whether a point lies inside, and edges in one of four directions. A path is stored as
 * a centre line with a width and its outline has to be built by toPolygon, so path methods try
 * cheaper tests first where they can. Polygons repeat their first point at the end and are
 * measured directly. The value hidden stands for nothing found and exceeds real distances.
 */
#include "database/edgeTree.h"
#include "database/outlineDistance.h"
#include "database/outlines.h"
#include "database/path.h"
#include "database/polygon.h"
#include "database/reference.h"
#include "geometry/outlineExtent.h"
#include "geometry/rectangle.h"
#include "geometry/rounding.h"
#include "layers/layers.h"

#include <span>

namespace {

constexpr double hidden = 1.1e99;  // of an element on a hidden layer, or without points

// count lets a polygon leave out its closing point. Of equally near points the first wins; found
// stays untouched when the result is hidden.
double nearestVertex(const pointArray& points, qsizetype count, QPoint p, QPoint* found) {
    double best = hidden;
    for (qsizetype i = 0; i < count; i++) {
        const double d = element::distance(p, points.at(i));
        if (d >= best) continue;
        best = d;
        *found = points.at(i);
    }
    return best;
}

// In 64 bits, as the difference of two coordinates can exceed an int.
std::int64_t manhattan(QPoint a, QPoint b) {
    return std::abs(std::int64_t(a.x()) - b.x()) + std::abs(std::int64_t(a.y()) - b.y());
}

// One of findEdge's four directions: sideways edges are sought by their x, level ones by their y.
struct direction {
    bool sideways, forward;
    // 0 seeks toward larger x, 1 toward larger y, 2 toward smaller x and 3 toward smaller y.
    explicit direction(char d) : sideways(d % 2 == 0), forward(d < 2) {}

    int place(QPoint p) const { return sideways ? p.x() : p.y(); }
    int across(QPoint p) const { return sideways ? p.y() : p.x(); }
};

// The outline of a long path that crosses itself takes seconds, and the pointer asks all the time: there, what lies
// within half the width of the centre line will do.
constexpr int manyPoints = 500;

}  // namespace

// --- outlines

double outlineDistance(const extent& frame, QPoint p) {
    if (!frame.contains(p)) return frame.distance(p);
    // Inside, the largest of these values belongs to the nearest side: in a frame from (0, 0) to
    // (100, 40) the point (30, 10) gives -10.
    return std::max({double(frame.lower.x()) - p.x(), double(p.x()) - frame.upper.x(), double(frame.lower.y()) - p.y(),
                     double(p.y()) - frame.upper.y()});
}

// The first step measures line[0] alone, so a line of one point works too; an empty one gives
// hidden.
static double lineDistance(std::span<const QPoint> line, QPoint p) {
    double best = hidden;
    for (std::size_t i = 0; i < line.size(); i++)
        best = std::min(best, nearestOnSegment(line[i > 0 ? i - 1 : 0], line[i], p));
    return best;
}

static double ringDistance(const pointArray& ring, QPoint p) {
    const double d = lineDistance(ring, p);
    return element::pointInPolygon(ring, p) ? -d : d;
}

double outlineDistance(element& e, QPoint p) {
    // The casts below rely on this order of tests; what is left at the end is a path.
    if (e.depend()) return outlineDistance(static_cast<reference&>(e), p);
    if (e.isText()) return element::distance(p, e.getPoints().first());
    if (e.isBox()) return outlineDistance(paintedExtent(e), p);
    const pointView points(static_cast<pointShape&>(e).points);
    if (e.isPolygon()) return ringDistance(points, p);
    const path& wire = *e.getPath();
    const double half = std::abs(double(wire.width)) / 2,
                 away = lineDistance(std::span(points.begin(), points.end()), p);
    const bool isBeside = away >= 4 * half;  // its bends and ends don't matter, and most wires are far
    // With width 100 a point 200 away gets 150 without an outline. A path without width is always
    // beside.
    return isBeside || wire.points.size() > manyPoints ? away - half : ringDistance(wire.toPolygon(false), p);
}

// --- paths

bool path::nearPoint(QPoint p, int d) {
    // A Manhattan distance is at most the root of 2 times the straight one, so 1.42 misses no
    // vertex within d.
    return std::ranges::any_of(pointView(points), [&](QPoint v) { return double(manhattan(p, v) - width) < 1.42 * d; });
}

double path::nearestDistance(QPoint p) {
    QPoint found;
    return nearestDistance(p, &found);
}

double path::nearestDistance(QPoint p, QPoint* found) const {
    return layers::at(layerNum).visible ? nearestVertex(points, points.size(), p, found) : hidden;
}

double path::nearestDistance(element* other) {
    if (points.size() < 2 || width <= 0) return 0;
    return polygon(toPolygon(false), layerNum).nearestDistance(other);
}

bool path::pointInsideElement(QPoint p) {
    if (width == 0 || points.size() <= manyPoints) return width != 0 && pointInPolygon(toPolygon(false), p);
    QPoint found;
    // nearestLine finds only perpendicular feet within a segment; the vertices cover bends and
    // ends.
    return 2 * std::min(nearestLine(p, &found, 0), nearestDistance(p)) <= std::abs(double(width));
}

bool path::pointNearElement(QPoint p) {
    QPoint vertex;
    const double nearest = nearestVertex(points, points.size(), p, &vertex);
    const auto between = [](int a, int b, int v) { return std::min(a, b) < v && v < std::max(a, b); };
    for (qsizetype i = 1; i < points.size(); i++) {
        const QPoint a = points.at(i - 1), b = points.at(i);
        // Near an edge from (0, 0) to (100, 0) the point (50, 20) counts, as 53.9 > 40; (10, 8)
        // doesn't, as 12.8 < 16: the vertex is too close.
        if ((between(a.x(), b.x(), p.x()) || between(a.y(), b.y(), p.y())) && nearest > 2 * std::abs(distance(a, b, p)))
            return true;
    }
    return false;
}

bool path::pointOnLayer(QPoint p, int layer) {
    return layerNum == layer && !points.isEmpty() && pointInPolygon(toPolygon(false), p);
}

void path::lineDistanceLayer(QPoint a, QPoint b, int* left, int* right, int layer, QPoint min, QPoint max) {
    if (layerNum != layer || points.isEmpty()) return;
    const QRect extent = points.dimension();
    // The grown frame spares building the outline of a path that is out of range; a negative width
    // must not shrink it.
    const int half = std::max(width / 2, 0);
    const QRect grown =
        rectangle::make(extent.left() - half, extent.bottom() - half, extent.right() + half, extent.top() + half);
    if (rectangle::touches(grown, rectangle::between(min, max))) toPolygon(false).lineDistance(a, b, left, right);
}

void path::findEdge(QPoint a, QPoint b, int layer, char code, int* best) {
    const qsizetype n = points.size();
    if (layerNum != layer || width < 1 || n < 2) return;
    const direction d(code);
    // A cap above 0 lets the ends reach half the width beyond their points.
    const int half = width / 2, end = cap > 0 ? half : 0, sign = d.forward ? 1 : -1;
    const auto offer = [&](int from, int to, int place) {
        if (std::min(from, to) < d.across(a) && std::max(from, to) > d.across(b)) offerEdge(a, b, code, place, best);
    };
    for (qsizetype i = 1; i < n; i++) {
        const QPoint p = points.at(i - 1), q = points.at(i);
        // A segment from (0, 0) to (100, 0) with width 20 offers 10 for code 1 and -10 for code 3.
        if (d.place(p) == d.place(q)) offer(d.across(p), d.across(q), d.place(p) + sign * half);
    }
    // The flat side of an end, where the path runs out toward the sought side.
    for (const auto& [last, before] :
         {std::pair(points.first(), points.at(1)), std::pair(points.last(), points.at(n - 2))})
        if (d.across(last) == d.across(before) &&
            (d.forward ? d.place(last) > d.place(before) : d.place(last) < d.place(before)))
            offer(d.across(last) - half, d.across(last) + half, d.place(last) + sign * end);
}

// --- polygons

bool polygon::nearPoint(QPoint p, int d) {
    // Takes extent as the farthest reach from the first point in x or y, so twice that bounds the
    // Manhattan distance of the others.
    return !points.isEmpty() && double(manhattan(p, points.first()) - 2 * std::int64_t(points.extent())) <= 1.42 * d;
}

double polygon::nearestDistance(QPoint p) {
    QPoint found;
    return nearestDistance(p, &found);
}

double polygon::nearestDistance(QPoint p, QPoint* found) const {
    return layers::at(layerNum).visible ? nearestVertex(points, points.size() - 1, p, found) : hidden;
}

double polygon::nearestDistance(element* other) { return outlineGap(points, outlineOf(*other)).distance; }

double polygon::nearestCenter(QPoint p, QPoint* found, int) {
    const qsizetype n = points.size() - 1;
    if (!layers::at(layerNum).visible || n < 1) return hidden;
    double x = 0, y = 0;
    // The closing point would count the first twice: a square from 0 to 10 gives (5, 5), with it
    // (4, 4).
    for (qsizetype i = 0; i < n; i++) {
        x += points.at(i).x();
        y += points.at(i).y();
    }
    *found = QPoint(roundUp(x / n), roundUp(y / n));
    return distance(p, *found);
}

bool polygon::pointInsideElement(QPoint p) { return pointInPolygon(points, p); }

bool polygon::pointOnLayer(QPoint p, int layer) {
    if (layerNum != layer || points.isEmpty()) return false;
    const QPoint first = points.first();
    const int size = points.extent();
    return std::abs(std::int64_t(p.x()) - first.x()) <= size && std::abs(std::int64_t(p.y()) - first.y()) <= size &&
           pointInPolygon(pointView(points), p);
}

void polygon::lineDistanceLayer(QPoint a, QPoint b, int* left, int* right, int layer, QPoint min, QPoint max) {
    if (layerNum == layer && !points.isEmpty() && rectangle::touches(points.dimension(), rectangle::between(min, max)))
        pointArray(points).lineDistance(a, b, left, right);
}

void polygon::findEdge(QPoint a, QPoint b, int layer, char code, int* best) {
    if (layerNum != layer) return;
    const direction d(code);
    const QPoint corner = d.forward ? a : b;  // on the side that is sought
    const QPoint other =
        d.sideways ? QPoint(corner.x(), d.forward ? b.y() : a.y()) : QPoint(d.forward ? b.x() : a.x(), corner.y());
    // a has the larger coordinates and b the smaller; corner and other are the ends of the
    // window's sought side. If one lies inside, the polygon reaches past that side and offers no
    // edge.
    if (pointInPolygon(points, corner) || pointInPolygon(points, other)) return;

    // A counter-clockwise outline runs upward on its right side and to the left on its top.
    const bool ascending = d.sideways == d.forward;
    for (qsizetype i = 1; i < points.size(); i++) {
        const QPoint from = points.at(i - 1), to = points.at(i);
        // low < high holds only on the sought side. For code 0, a square from (0, 0) to (10, 10)
        // gives low 0 and high 10 on its right edge, but 10 and 0 on its left.
        const int low = d.across(ascending ? from : to), high = d.across(ascending ? to : from);
        if (high <= d.across(b) || low >= d.across(a)) continue;
        const bool along = d.place(from) == d.place(to) && low < high;
        // Slanted edges have no single place; a vertex strictly inside the window counts for them.
        const bool within = b.x() < to.x() && to.x() < a.x() && b.y() < to.y() && to.y() < a.y();
        if (along || within) offerEdge(a, b, code, d.place(to), best);
    }
}
