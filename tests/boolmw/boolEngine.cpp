#include "boolmw/boolEngine.h"

#include <gtest/gtest.h>

#include <random>

namespace {

using rings = QList<pointArray>;

rings run(BOOL_OP operation, const rings& a, const rings& b) {
    boolEngine engine;
    for (pointArray p : a) engine.addPointArray(GROUP_A, &p);
    for (pointArray p : b) engine.addPointArray(GROUP_B, &p);
    engine.Do_Operation(operation);
    EXPECT_FALSE(engine.failed());
    rings results;
    for (bool more = true; more;) {
        const pointArray ring = engine.getPointArray(&more);
        if (more) results.append(ring);
    }
    return results;
}

pointArray box(int x1, int y1, int x2, int y2) { return {{x1, y1}, {x2, y1}, {x2, y2}, {x1, y2}, {x1, y1}}; }

// How often a ring winds round (x + 0.5, y + 0.5), found without the engine.
int windings(const pointArray& ring, QPoint p) {
    const auto twice = [](int v) { return std::int64_t(v) * 2; };
    const std::int64_t px = twice(p.x()) + 1, py = twice(p.y()) + 1;
    int count = 0;
    for (qsizetype i = 0; i + 1 < ring.size(); i++) {
        const std::int64_t ax = twice(ring.at(i).x()), ay = twice(ring.at(i).y());
        const std::int64_t bx = twice(ring.at(i + 1).x()), by = twice(ring.at(i + 1).y());
        if ((ay < py) == (by < py)) continue;
        __extension__ const __int128 cross =
            __extension__(__int128)(bx - ax) * (py - ay) - __extension__(__int128)(by - ay) * (px - ax);
        if (ay < by && cross > 0) count++;
        if (ay > by && cross < 0) count--;
    }
    return count;
}

bool covered(const rings& shapes, QPoint p) {
    return std::any_of(shapes.begin(), shapes.end(), [&](const pointArray& s) { return windings(s, p) != 0; });
}

bool expected(BOOL_OP operation, bool a, bool b) {
    switch (operation) {
        case OP_OR:
            return a || b;
        case OP_AND:
            return a && b;
        case OP_EXOR:
            return a != b;
        case OP_A_SUB_B:
            return a && !b;
        case OP_B_SUB_A:
            return b && !a;
    }
    return false;
}

// Whether a point lies so near to an edge that truncated corners may have moved the edge over it.
bool nearEdge(const rings& shapes, QPoint p) {
    for (const pointArray& s : shapes)
        for (qsizetype i = 0; i + 1 < s.size(); i++) {
            const double ax = s.at(i).x(), ay = s.at(i).y(), dx = s.at(i + 1).x() - ax, dy = s.at(i + 1).y() - ay;
            const double px = p.x() + 0.5 - ax, py = p.y() + 0.5 - ay, length = dx * dx + dy * dy;
            const double part = length > 0 ? std::clamp((px * dx + py * dy) / length, 0.0, 1.0) : 0;
            if (std::hypot(px - part * dx, py - part * dy) < 1.5) return true;
        }
    return false;
}

struct world {
    const char* name;
    int range;     // of the coordinates
    int grid;      // they are multiples of it
    bool upright;  // no slanted edges
    QPoint origin;
};

class shapesOf {
 public:
    shapesOf(const world& w, unsigned seed) : where(w), random(seed) {}

    int number(int below) { return int(random() % unsigned(below)); }
    QPoint point() {
        const auto coordinate = [&] {
            return (number(where.range / where.grid + 1) - where.range / where.grid / 2) * where.grid;
        };
        return where.origin + QPoint(coordinate(), coordinate());
    }
    pointArray shape() {
        pointArray ring;
        if (number(3) == 0) {
            const QPoint a = point(), b = point();
            return box(a.x(), a.y(), b.x(), b.y());
        }
        const int corners = 3 + number(6);
        for (int i = 0; i < corners; i++) {
            const QPoint p = point();
            if (where.upright && !ring.isEmpty()) ring.append(QPoint(p.x(), ring.last().y()));
            ring.append(p);
        }
        if (where.upright) ring.append(QPoint(ring.first().x(), ring.last().y()));
        ring.append(QPoint(ring.first()));
        return ring;
    }
    rings shapes() {
        rings list;
        for (int n = number(6); n >= 0; n--) list.append(shape());
        return list;
    }

 private:
    const world& where;
    std::mt19937 random;
};

class boolEngineTruth : public testing::TestWithParam<world> {};

TEST_P(boolEngineTruth, everyPointIsWhereItBelongs) {
    const int rounds =
        qEnvironmentVariableIntValue("BOOLEAN_ROUNDS") ? qEnvironmentVariableIntValue("BOOLEAN_ROUNDS") : 300;
    for (int seed = 0; seed < rounds; seed++) {
        shapesOf some(GetParam(), seed);
        const rings a = some.shapes(), b = some.shapes();
        for (BOOL_OP operation : {OP_OR, OP_AND, OP_EXOR, OP_A_SUB_B, OP_B_SUB_A}) {
            const rings result = run(operation, a, b);
            for (int i = 0; i < 60; i++) {
                const QPoint p = some.point() + QPoint(some.number(3) - 1, some.number(3) - 1);
                int count = 0;
                for (const pointArray& r : result) count += windings(r, p);
                if (count == expected(operation, covered(a, p), covered(b, p))) continue;
                if (!GetParam().upright && (nearEdge(a, p) || nearEdge(b, p) || nearEdge(result, p))) continue;
                FAIL() << "seed " << seed << " operation " << operation << " at " << p.x() << "," << p.y()
                       << " covered " << count << " times";
            }
        }
    }
}

const world worlds[] = {
    {"crowded", 12, 1, false, {0, 0}},
    {"crowdedUpright", 12, 1, true, {0, 0}},
    {"small", 1000, 1, false, {-300, 200}},
    {"gridded", 1000, 100, false, {0, 0}},
    {"griddedUpright", 1000, 100, true, {0, 0}},
    {"large", 2000000000, 1, false, {0, 0}},
    {"largeGridded", 2000000000, 400000000, false, {0, 0}},
    {"farAway", 3000, 1, false, {2147480000, -2147480000}},
    {"farAwayUpright", 3000, 300, true, {2147480000, -2147480000}},
};
INSTANTIATE_TEST_SUITE_P(worlds, boolEngineTruth, testing::ValuesIn(worlds),
                         [](const auto& info) { return std::string(info.param.name); });

}  // namespace
