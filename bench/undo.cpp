/*
 * Times prepareUndo on a drawing with up to two million polygons. The drawing is filled before the
 * loop, and nothing is edited between the rounds.
 */
#include "database/cell.h"
#include "database/polygon.h"
#include "drawing/drawingField.h"

#include <QApplication>
#include <benchmark/benchmark.h>

// What a user waits for before each edit of a large cell.
static void prepareUndo(benchmark::State& state) {
    drawingField drawing;
    const int sides = 8;
    for (int i = 0; i < state.range(0); ++i) {
        pointArray outline;
        // The ninth point repeats the first, as 8 % 8 is 0, and closes the outline. The others lie
        // on a parabola, from (0, 0) to (7, 49), within a square of 100.
        for (int k = 0; k <= sides; ++k)
            outline << QPoint(i % 1000 * 100 + k % sides, i / 1000 * 100 + k % sides * (k % sides));
        drawing.currentCell->addElement(new polygon(outline, 1));
    }
    for (auto _ : state) drawing.prepareUndo();
    state.SetItemsProcessed(state.iterations() * state.range(0));
}
BENCHMARK(prepareUndo)->Arg(10000)->Arg(800000)->Arg(2000000)->Unit(benchmark::kMillisecond);

int main(int argc, char** argv) {
    qputenv("QT_QPA_PLATFORM", "offscreen");
    QApplication application(argc, argv);
    benchmark::Initialize(&argc, argv);
    benchmark::RunSpecifiedBenchmarks();
}
