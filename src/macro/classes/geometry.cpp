#include "geometry/layerTranslator.h"
#include "geometry/pointArray.h"
#include "geometry/strans.h"
#include "macro/classes.h"
#include "macro/onLayer.h"

template <>
const macroClass& classOf<QPoint>() {
    static const macroClass c(values<QPoint>("point", valueKind::point),
                              members<QPoint>{
                                  {"set", [](QPoint* p, int x, int y) { *p = QPoint(x, y); }},
                                  {"setX", &QPoint::setX},
                                  {"setY", &QPoint::setY},
                                  {"x", &QPoint::x},
                                  {"y", &QPoint::y},
                              });
    return c;
}

// Edges are read and written as they are, whatever their order.
static void setEdges(QRect* r, int left, int bottom, int right, int top) { r->setCoords(left, top, right, bottom); }

template <>
const macroClass& classOf<QRect>() {
    static const macroClass c(
        values<QRect>("rect", valueKind::rect),
        members<QRect>{
            {"left", &QRect::left},
            {"top", &QRect::top},
            {"right", &QRect::right},
            {"bottom", &QRect::bottom},
            {"setLeft", &QRect::setLeft},
            {"setRight", &QRect::setRight},
            {"setTop", &QRect::setTop},
            {"setBottom", &QRect::setBottom},
            {"set", [](QRect* r, QPoint p1, QPoint p2) { setEdges(r, p1.x(), p1.y(), p2.x(), p2.y()); }},
            {"set", [](QRect* r, int a, int b, int c, int d) { setEdges(r, a, b, c, d); }},
        });
    return c;
}

static QPoint& pointAt(pointArray* points, int i) {
    if (i < 0 || i >= points->size()) throw failure::outOfRange;
    return (*points)[i];
}

static void checkCount(qint64 n, qint64 most) {
    if (n < 0 || n > most) throw failure::outOfRange;
}

template <>
const macroClass& classOf<pointArray>() {
    using points = pointArray*;
    static const macroClass c(
        values<pointArray>("pointArray", valueKind::points),
        members<pointArray>{
            {"point", [](points p, int i) { return QPoint(pointAt(p, i)); }, continues},
            {"setPoint", [](points p, int i, QPoint to) { pointAt(p, i) = to; }},
            {"set", [](points p, int i, int x, int y) { pointAt(p, i) = QPoint(x, y); }},
            {"resize", [](points p, int n) { checkCount(n, pointArray::mostForScripts), p->resize(n); }},
            {"size", [](points p) { return int(p->size()); }},
            {"flip", &pointArray::flip},
            {"insert", [](points p, int i, QPoint q) { checkCount(i, p->size()), p->insert(unsigned(i), q); }},
            {"attachPoint", &pointArray::attachPoint},
            {"attach",
             [](points p, int x, int y) {
                 p->attachPoint({x, y});
             }},
            {"addCornerArea", [](points p, double a, double b, int corners) { p->addCornerArea(a, b, corners, {}); },
             missing(0)},
            {"chamfer", [](points p, double size, int type, int corners) { p->chamfer(size, type, corners, {}); },
             missing(0)},
            {"filletRound",
             [](points p, double size, int type, int corners) { p->filletRound(size, type, corners, {}); }, missing(0)},
            {"filletBezier",
             [](points p, double size, int type, int corners) { p->filletBezier(size, type, corners, {}); },
             missing(0)},
        });
    return c;
}

template <>
const macroClass& classOf<strans>() {
    static const macroClass c(values<strans>("strans"), members<strans>{
                                                            {"clearMirror_x", &strans::clearMirror_x},
                                                            {"setMirror_x", &strans::setMirror_x},
                                                            {"toggleMirror_x", &strans::toggleMirror_x},
                                                            {"rotate", &strans::rotate},
                                                            {"reset", &strans::reset},
                                                            {"scale", qOverload<double>(&strans::scale)},
                                                            {"getAngle", &strans::getAngle},
                                                            {"getScale", &strans::getScale},
                                                            {"getMirror_x", &strans::getMirror_x},
                                                        });
    return c;
}

template <>
const macroClass& classOf<layerTranslator>() {
    static const macroClass c(values<layerTranslator>("layerTranslator"),
                              members<layerTranslator>{
                                  {"invert", &layerTranslator::invert},
                                  {"map", [](layerTranslator* t, int layer) { return t->map(checkedLayer(layer)); }},
                                  {"mapAll", onLayer<layerTranslator, 0>(&layerTranslator::mapAll)},
                                  {"mapLayer", onLayer<layerTranslator, 0, 1>(&layerTranslator::mapLayer)},
                              });
    return c;
}
