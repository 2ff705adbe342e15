#pragma once

#include <QList>
#include <QPoint>
#include <QPolygon>
#include <QRect>

#include <atomic>

class errorreport;
class strans;

// The points of an outline, a centre line or a screen shape, in database units.
//
// A polygon is a closed ring: its last point repeats the first. Outer rings run counter-clockwise with y upward. A hole
// is joined to its outline by a cut line that the ring runs along twice. A shape of which nothing remains is left as
// two equal points. Copies share their points until one of them is written.
class pointArray : public QPolygon {
 public:
    static constexpr int mostForScripts = 100'000'000;  // one that asks for more would fill the memory by mistake
    pointArray() = default;
    pointArray(const QList<QPoint>& points) : QPolygon(points) {}
    pointArray(std::initializer_list<QPoint> points) : QPolygon(QList<QPoint>(points)) {}
    explicit pointArray(int size) : QPolygon(size) {}

    // --- points
    void attachPoint(QPoint p) { append(p); }
    void insert(unsigned int i, QPoint p);
    void addPoint(unsigned int i);     // doubles point i; beyond the end the list grows by (0, 0)
    void deletePoint(unsigned int i);  // beyond the end the last point goes; a ring's closing point is the caller's
    void resize(int n);
    void move(QPoint d);
    void flip();
    void map(const strans& t);  // by the matrix
    pointArray operator*(double factor) const;

    // --- measures
    double area() const;
    double angle()
        const;  // sum of the turning angles: 360 for a simple counter-clockwise ring, -360 for a clockwise one
    double length() const;
    int minSize() const;                            // the smaller side of the bounding box
    QRect dimension() const;                        // bounding box, top() being the largest y; empty without points
    bool identical(const pointArray& other) const;  // the same ring in the same direction, wherever it starts
    QList<int> identicalEdges(const pointArray& other) const;
    bool selfIntersecting() const;
    pointArray cutPoints(QPoint a, QPoint b) const;
    static bool doAngle(double turn, int mask);  // whether a corner mask leaves this turning angle in
    void debug() const;

    // --- clean-up
    void removeNotNeeded(bool force);
    void cleanUnneeded();
    void cleanSimple();
    void clean();
    void smallEdgeRemove(int d);
    // Lowers left and right to the free distances beside the segment from a to b.
    void lineDistance(QPoint a, QPoint b, int* left, int* right) const;
    static void addStatistic(errorreport* report);
    // Counted for the file that the work reads (geometry/cleanupCounts.h), or for the program.
    static std::atomic<int>& notNeededPoints();
    static std::atomic<int>& selfIntersections();

    // --- corners; a mask bit leaves a class of corners out, excluded points are left out too
    void chamferBasic(double size, int mode, int mask, QList<QPoint> excluded);
    void filletRoundBasic(double size, int mode, int mask, QList<QPoint> excluded);
    void filletBezierBasic(double size, int mode, int mask, QList<QPoint> excluded);
    void addCornerAreaBasic(double area, double ratio, int mask, QList<QPoint> excluded);
    void modifyCorners(double area, double ratio);
    // The same on a polygon with holes.
    void chamfer(double size, int mode, int mask, QList<QPoint> excluded);
    void filletRound(double size, int mode, int mask, QList<QPoint> excluded);
    void filletBezier(double size, int mode, int mask, QList<QPoint> excluded);
    void addCornerArea(double area, double ratio, int mask, QList<QPoint> excluded);

    // --- outlines and sizes
    // The outline of a path; cap 0 ends flush, 1 round, 2 half a width further. `simple` keeps spikes in one piece.
    pointArray pathToPolygon(int width, int cap, bool simple) const;
    void minkowskiSum(pointArray other);
    // Grows (d > 0) or shrinks by d. The first polygon that remains replaces this one, the further ones are returned.
    QList<pointArray> sizeAdjust(int d);
    QList<pointArray> sizeAdjust(int dx, int dy);

    // --- holes and cuts
    QList<pointArray> seperate() const;  // the outline and the holes of a polygon
    pointArray cut(unsigned int i);      // keeps points 0 to i, returns the rest from i on
    void link(QList<pointArray> holes);
    bool linkY(pointArray* hole);
    bool linkX(pointArray* hole);
    void link(pointArray* hole);
    QList<pointArray> cut(QPoint a, QPoint b) const;  // the pieces on both sides of a segment
    QList<pointArray> split(int maximumPoints, bool vertical) const;
    static void maxSize(int limit, QList<pointArray>* triangles);

    // --- fracturing
    QList<pointArray> triangulate() const;
    QList<pointArray> fractureBox(int limit) const;
    QList<pointArray> fractureTrapezoid(int limit) const;
    QList<pointArray> slot(int width, int minimum, int maximum, int margin, int spacing) const;
    static int fractueBoxSub(int x1, int x2, pointArray outline, int base, int limit);
    static QList<pointArray> fractueBoxSub(int x1, int x2, int y1, int y2, pointArray outline, pointArray remainder);
};
