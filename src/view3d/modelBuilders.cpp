#include "boolmw/booleanHandler.h"
#include "database/element.h"
#include "layers/layers.h"
#include "layoutwindow/razive.h"
#include "view3d/prism3d.h"
#include "view3d/view3dModule.h"

#include <QScopedValueRollback>

#include <cmath>
#include <map>
#include <numbers>

// Solids from merged layers. Their faces run clockwise as one looks at them from outside.

static triangle3d face(QPoint a, int heightA, QPoint b, int heightB, QPoint c, int heightC, int layer) {
    const auto at = [](QPoint p, int height) { return point3d{p.x(), p.y(), saturate(-std::int64_t(height))}; };
    return {.points = {at(a, heightA), at(b, heightB), at(c, heightC)}, .layerNum = layer};
}

void view3dModule::addTriangle(QPoint p1, int height1, QPoint p2, int height2, QPoint p3, int height3, int modelLayer) {
    model.append({face(p1, height1, p2, height2, p3, height3, modelLayer)});
}

static QList<triangle3d> capOf(const QList<pointArray>& triangles, int height, bool keepWinding, int layer) {
    QList<triangle3d> cap;
    for (const pointArray& t : triangles)
        cap.append(face(t[0], height, t[keepWinding ? 1 : 2], height, t[keepWinding ? 2 : 1], height, layer));
    return cap;
}

void view3dModule::addPolygon(const pointArray& outline, int height, bool keepWinding, int modelLayer) {
    model.append(capOf(prism3d(outline).triangles, height, keepWinding, modelLayer));
}

void view3dModule::clearModel() { model.replace({}); }

QList<pointArray> view3dModule::outlines(int sourceLayer) {
    booleanHandler* tool = window->booleanTool;
    const QScopedValueRollback quiet(tool->quiet, true);  // it would tell of shapes in the layout
    if (layers::contains(sourceLayer)) {
        tool->performAPlusB();
        tool->addLayerA(sourceLayer);
        tool->performAPlusB();
    }
    return tool->resultingPointArrays();
}

void view3dModule::blockToModel(int sourceLayer, int modelLayer, int height1, int height2) {
    for (pointArray outline : outlines(sourceLayer)) {
        outline.clean();
        const prism3d solid(outline);
        QList<triangle3d> faces;
        for (const pointArray& t : solid.triangles)
            faces << capOf({t}, height1, false, modelLayer) << capOf({t}, height2, true, modelLayer);
        for (const auto& [from, to] : solid.walls)
            faces << face(from, height1, to, height2, to, height1, modelLayer)
                  << face(from, height2, to, height2, from, height1, modelLayer);
        model.append(faces);
    }
}

namespace {

// A solid whose upper and lower face are the same ring, moved edge by edge by an offset of their own.
class slantedWalls {
 public:
    slantedWalls(const pointArray& ring, int height1, int height2, int offset1, int offset2, int layer)
        : height1(height1), height2(height2), layer(layer) {
        const qsizetype n = ring.size();
        side one(offset1, ring.at(n - 2), ring.at(0)), two(offset2, ring.at(n - 2), ring.at(0));
        for (qsizetype j = 0; j < n; j++) {
            const QPoint from = ring.at(j), to = ring.at(j + 1 == n ? 1 : j + 1);
            one.turn(from, to);
            two.turn(from, to);
            // The first corner comes again at the end, where it closes the ring.
            if (j > 0) corner(one, two);
            one.finish(j > 0);
            two.finish(j > 0);
        }
        ring1 = one.ring;
        ring2 = two.ring;
        ring1.clean();
        ring2.clean();
    }

    pointArray ring1, ring2;  // the two faces
    QList<triangle3d> walls;

 private:
    // One face on its way around. Where moved edges don't meet in a corner, it has two points there.
    struct side {
        side(int offset, QPoint from, QPoint to) : offset(offset) {
            moveEdge(from, to);
            last = end;
        }

        void moveEdge(QPoint from, QPoint to) {
            const double angle = element::angle(from, to) * std::numbers::pi / 180;
            const double dx = offset * std::sin(angle), dy = -offset * std::cos(angle);
            const auto moved = [&](QPoint p) { return QPoint(roundAway(p.x() + dx), roundAway(p.y() + dy)); };
            start = moved(from);
            end = moved(to);
        }

        void turn(QPoint from, QPoint to) {
            const QPoint previousStart = start, previousEnd = end;
            moveEdge(from, to);
            QPoint x;
            crosses = element::cutPoint2(start, end, previousStart, previousEnd, &x);
            arrive = crosses ? x : previousEnd;
            leave = crosses ? x : start;
        }

        void finish(bool arrived) {
            if (arrived && !crosses) ring.append(QPoint(arrive));
            ring.append(QPoint(leave));
            last = leave;
        }

        int offset;
        QPoint start, end;     // the moved edge
        QPoint arrive, leave;  // the corner's points
        bool crosses = false;
        QPoint last;
        pointArray ring;
    };

    void corner(const side& one, const side& two) {
        wall(two.last, height2, two.arrive, height2, one.arrive, height1);
        wall(one.last, height1, two.last, height2, one.arrive, height1);
        if (!two.crosses) wall(two.arrive, height2, two.leave, height2, one.leave, height1);
        if (!one.crosses) wall(one.arrive, height1, two.arrive, height2, one.leave, height1);
    }

    void wall(QPoint a, int heightA, QPoint b, int heightB, QPoint c, int heightC) {
        walls.append(face(a, heightA, b, heightB, c, heightC, layer));
    }

    const int height1, height2, layer;
};

}  // namespace

// Where the cut line to a hole ends in the middle of an edge, a cap has a corner that the wall below hasn't. A flat
// triangle between the two closes the gap.
static QList<pointArray> fillers(const prism3d& cap, const QList<pointArray>& rings) {
    std::map<std::pair<int, int>, QPoint> next;  // along the border of the cap
    const auto key = [](QPoint p) { return std::pair(p.x(), p.y()); };
    for (const auto& [from, to] : cap.walls) next[key(from)] = to;
    QList<pointArray> flat;
    for (qsizetype r = 0; r < rings.size(); r++) {
        pointArray ring = rings.at(r);
        if ((ring.angle() > 0) != (r == 0)) ring.flip();  // holes run the other way round
        for (qsizetype i = 1; i < ring.size(); i++) {
            const QPoint from = ring.at(i - 1), to = ring.at(i);
            QPoint at = next.contains(key(from)) ? next[key(from)] : to;
            for (std::size_t steps = 0; at != to && next.contains(key(at)) && steps < next.size(); steps++) {
                const QPoint further = next[key(at)];
                flat.append(pointArray{from, at, further});
                at = further;
            }
        }
    }
    return flat;
}

void view3dModule::slantBlockToModel(int sourceLayer, int modelLayer, int height1, int height2, int offset1,
                                     int offset2) {
    for (pointArray outline : outlines(sourceLayer)) {
        if (outline.size() < 3) continue;
        outline.clean();
        // The walls of a hole slant as well, so the outline and its holes are moved as rings of their own.
        QList<pointArray> faces1, faces2;
        for (const pointArray& ring : outline.seperate()) {
            if (ring.size() < 3) continue;
            const slantedWalls moved(ring, height1, height2, offset1, offset2, modelLayer);
            model.append(moved.walls);
            faces1 << moved.ring1;
            faces2 << moved.ring2;
        }
        const auto cap = [&](const QList<pointArray>& rings, int height, bool keepWinding) {
            if (rings.isEmpty()) return;
            pointArray whole = rings.first();
            whole.link(rings.mid(1));
            addPolygon(whole, height, keepWinding, modelLayer);
            if (rings.size() > 1) model.append(capOf(fillers(prism3d(whole), rings), height, keepWinding, modelLayer));
        };
        cap(faces2, height2, true);
        cap(faces1, height1, false);
    }
}

void view3dModule::bottomRoundedBlockToModel(int sourceLayer, int modelLayer, int height, int size, int) {
    slantBlockToModel(sourceLayer, modelLayer, saturate(std::int64_t(height) - size), height, 0, size);
}

void view3dModule::topRoundedBlockToModel(int sourceLayer, int modelLayer, int height, int size, int) {
    slantBlockToModel(sourceLayer, modelLayer, height, saturatedSum(height, size), size, 0);
}
