/*
 * Describes points, rectangles, point arrays, transformations and layer translators to macros.
 * Each classOf builds its table once and hands out the same object afterwards. Simple calls go
 * straight to the C++ member; lambdas stand between where arguments need a check, another order or
 * a fixed extra value. Bad indexes and counts of point arrays are thrown as failure::outOfRange
 * before the array is touched.
 */
#include "geometry/layerTranslator.h"
#include "geometry/pointArray.h"
#include "geometry/strans.h"
#include "macro/classes.h"
#include "macro/onLayer.h"

template <>
const macroClass& classOf<QPoint>() {
    static const macroClass c(values<QPoint>("point", valueKind::point),
                              members<QPoint>{
                                  {any, "set", [](QPoint* p, int x, int y) { *p = QPoint(x, y); }},
                                  {any, "setX", &QPoint::setX},
                                  {any, "setY", &QPoint::setY},
                                  {any, "x", &QPoint::x},
                                  {any, "y", &QPoint::y},
                              });
    return c;
}

// Edges are read and written as they are, whatever their order.
static void setEdges(QRect* r, int left, int bottom, int right, int top) { r->setCoords(left, top, right, bottom); }

template <>
const macroClass& classOf<QRect>() {
    // Both forms of set end in setEdges, which takes left, bottom, right, top and reorders them
    // for setCoords, where top comes second. set(0, 5, 10, 20) gives left 0, bottom 5, right 10
    // and top 20. With two points, the first gives left and bottom, the second right and top.
    static const macroClass c(
        values<QRect>("rect", valueKind::rect),
        members<QRect>{
            {any, "left", &QRect::left},
            {any, "top", &QRect::top},
            {any, "right", &QRect::right},
            {any, "bottom", &QRect::bottom},
            {any, "setLeft", &QRect::setLeft},
            {any, "setRight", &QRect::setRight},
            {any, "setTop", &QRect::setTop},
            {any, "setBottom", &QRect::setBottom},
            {any, "set", [](QRect* r, QPoint p1, QPoint p2) { setEdges(r, p1.x(), p1.y(), p2.x(), p2.y()); }},
            {any, "set", [](QRect* r, int a, int b, int c, int d) { setEdges(r, a, b, c, d); }},
        });
    return c;
}

static QPoint& pointAt(pointArray* points, int i) {
    // The reference points into the array and holds only until the array changes its size, so
    // callers use it at once. With 3 points the indexes 0 to 2 pass; an empty array has no valid
    // index.
    if (i < 0 || i >= points->size()) throw failure::outOfRange;
    return (*points)[i];
}

static void checkCount(qint64 n, qint64 most) {
    // The upper limit itself is allowed, unlike in pointAt: inserting into 3 points may use 0 to
    // 3, where 3 puts the point behind the last. The wide type takes an int as well as a
    // container's size without cutting it.
    if (n < 0 || n > most) throw failure::outOfRange;
}

template <>
const macroClass& classOf<pointArray>() {
    using points = pointArray*;
    // The comma in resize and insert makes the check run first, and its throw skips the change.
    // For insert this has to come before the conversion to unsigned, which would turn -1 into
    // 4294967295. point returns a copy, so changing it leaves the array alone until setPoint
    // writes it back. Where corners is left out it is 0, and the last argument of the corner
    // methods is passed empty because macros have no way to give it here.
    static const macroClass c(
        values<pointArray>("pointArray", valueKind::points),
        members<pointArray>{
            {any, "point", [](points p, int i) { return QPoint(pointAt(p, i)); }, continues},
            {any, "setPoint", [](points p, int i, QPoint to) { pointAt(p, i) = to; }},
            {any, "set", [](points p, int i, int x, int y) { pointAt(p, i) = QPoint(x, y); }},
            {any, "resize", [](points p, int n) { checkCount(n, pointArray::mostForScripts), p->resize(n); }},
            {any, "size", [](points p) { return int(p->size()); }},
            {any, "flip", &pointArray::flip},
            {any, "insert", [](points p, int i, QPoint q) { checkCount(i, p->size()), p->insert(unsigned(i), q); }},
            {any, "attachPoint", &pointArray::attachPoint},
            {any, "attach",
             [](points p, int x, int y) {
                 p->attachPoint({x, y});
             }},
            {any, "addCornerArea",
             [](points p, double a, double b, int corners) { p->addCornerArea(a, b, corners, {}); }, missing(0)},
            {any, "chamfer", [](points p, double size, int type, int corners) { p->chamfer(size, type, corners, {}); },
             missing(0)},
            {any, "filletRound",
             [](points p, double size, int type, int corners) { p->filletRound(size, type, corners, {}); }, missing(0)},
            {any, "filletBezier",
             [](points p, double size, int type, int corners) { p->filletBezier(size, type, corners, {}); },
             missing(0)},
        });
    return c;
}

template <>
const macroClass& classOf<strans>() {
    // scale is overloaded, so qOverload has to pick the version with a double; the bare name would
    // not tell the compiler which address is meant.
    static const macroClass c(values<strans>("strans"), members<strans>{
                                                            {any, "clearMirror_x", &strans::clearMirror_x},
                                                            {any, "setMirror_x", &strans::setMirror_x},
                                                            {any, "toggleMirror_x", &strans::toggleMirror_x},
                                                            {any, "rotate", &strans::rotate},
                                                            {any, "reset", &strans::reset},
                                                            {any, "scale", qOverload<double>(&strans::scale)},
                                                            {any, "getAngle", &strans::getAngle},
                                                            {any, "getScale", &strans::getScale},
                                                            {any, "getMirror_x", &strans::getMirror_x},
                                                        });
    return c;
}

template <>
const macroClass& classOf<layerTranslator>() {
    // map sends the number through checkedLayer before the translator sees it. Keep that step if
    // the entry is rewritten, as a direct pointer to the member would bypass it.
    static const macroClass c(
        values<layerTranslator>("layerTranslator"),
        members<layerTranslator>{
            {any, "invert", &layerTranslator::invert},
            {any, "map", [](layerTranslator* t, int layer) { return t->map(checkedLayer(layer)); }},
            {any, "mapAll", onLayer<layerTranslator, 0>(&layerTranslator::mapAll)},
            {any, "mapLayer", onLayer<layerTranslator, 0, 1>(&layerTranslator::mapLayer)},
        });
    return c;
}
