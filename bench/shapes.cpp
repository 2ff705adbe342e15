/*
 * Times basic operations on shapes: filling a cell, moving a selection, the gap between two
 * outlines, a point in a polygon and the crossing of two lines. The outlines come from comb, which
 * makes them as long as a benchmark asks. Inputs are computed from counters, so runs are
 * comparable.
 */
#include "database/cell.h"
#include "database/outlines.h"
#include "database/polygon.h"

#include <benchmark/benchmark.h>

// A cell full of boxes, as a reader fills it.
static void twoMillionBoxes(benchmark::State& state) {
    for (auto _ : state) {
        auto c = std::make_unique<cell>();
        for (int i = 0; i < 2000000; i++) c->addBox(i % 2000 * 10, i / 2000 * 10, 8, 8, i % 16);
        // Destroying two million boxes takes time as well; the pause keeps it out of the result.
        state.PauseTiming();
        c.reset();
        state.ResumeTiming();
    }
}
BENCHMARK(twoMillionBoxes)->Unit(benchmark::kMillisecond);

static void selectAndMoveTwoMillionBoxes(benchmark::State& state) {
    cell c;
    for (int i = 0; i < 2000000; i++) c.addBox(i % 2000 * 10, i / 2000 * 10, 8, 8, i % 16);
    for (auto _ : state) {
        c.selectAll();
        c.moveSelect(QPoint(1, 0));
    }
}
BENCHMARK(selectAndMoveTwoMillionBoxes)->Unit(benchmark::kMillisecond);

namespace {

// Teeth 10 wide reach from y = 0 to 100 under a solid back from 100 to 200. Each tooth adds four
// points, so 250 teeth make about 1,000.
pointArray comb(int teeth, QPoint place) {
    pointArray points{place};
    for (int i = 0; i < teeth; i++)
        for (QPoint p : {QPoint(20 * i, 100), QPoint(20 * i, 0), QPoint(20 * i + 10, 0), QPoint(20 * i + 10, 100)})
            points.attachPoint(place + p);
    points.attachPoint(place + QPoint(20 * teeth, 200));
    points.attachPoint(place + QPoint(0, 200));
    points.attachPoint(place);
    return points;
}

}  // namespace

static void gapBetweenLargeOutlines(benchmark::State& state) {
    // The back of a ends at y = 200 and the teeth of b begin at 230, so the gap is 30 along many
    // edges.
    const pointArray a = comb(int(state.range(0)) / 4, QPoint(0, 0)), b = comb(int(state.range(0)) / 4, QPoint(3, 230));
    for (auto _ : state) benchmark::DoNotOptimize(outlineGap(a, b).distance);
}
BENCHMARK(gapBetweenLargeOutlines)->Arg(1000)->Arg(50000)->Unit(benchmark::kMillisecond);

static void pointInPolygon(benchmark::State& state) {
    const pointArray a = comb(250, QPoint(0, 0));
    int i = 0;
    for (auto _ : state) benchmark::DoNotOptimize(element::pointInPolygon(a, QPoint(i++ % 5000, 150)));
}
BENCHMARK(pointInPolygon);

static void crossings(benchmark::State& state) {
    QPoint r;
    int i = 0, found = 0;
    for (auto _ : state) {
        // The ends change with d, from 0 to 1023, but the lines still cross near the middle: for d
        // = 0 at about (45955, 25534).
        const int d = i++ & 1023;
        found += element::cutPoint(QPoint(d, 7), QPoint(90000, 50000 + d), QPoint(0, 60000 - d), QPoint(80000, d), &r);
    }
    benchmark::DoNotOptimize(found);
}
BENCHMARK(crossings);

BENCHMARK_MAIN();
