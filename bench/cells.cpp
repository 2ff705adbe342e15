/*
 * Times single operations on very large cells: picking under the pointer, snapping, finding the
 * extent, flattening and comparing. Two helpers build the cells, one from shapes and one from
 * references to a small cell. Building happens before the timed loop, except for flattening, which
 * uses up its cell and needs a new one each round. A placed cell is declared before the cell that
 * refers to it and so outlives it.
 */
#include "database/cell.h"
#include "database/cellref.h"
#include "database/element.h"
#include "database/textPicking.h"

#include <benchmark/benchmark.h>

#include <memory>

// A cell with a million shapes, and one that places a small cell a million times: what a mouse move, an edit and a
// flattening cost there.
static std::unique_ptr<cell> shapes(int count) {
    auto c = std::make_unique<cell>();
    // A thousand to a row at a pitch of 100. Shape 1001 stands at (100, 100) on layer 1.
    for (int i = 0; i < count; i++) c->addBox(i % 1000 * 100, i / 1000 * 100, 60, 40, i % 5);
    return c;
}

static std::unique_ptr<cell> references(cell* inner, int count) {
    auto c = std::make_unique<cell>();
    // The four quarter turns alternate, so neighbours differ in orientation.
    for (int i = 0; i < count; i++) c->addCellref(inner, {i % 1000 * 100, i / 1000 * 100})->rotate(i % 4 * 90);
    return c;
}

constexpr int million = 1000000;
// In column 500 and row 500 of the grid, near its middle.
constexpr QPoint mouse(50010, 50010);

static elementList* point(cell* c) {
    constexpr double scale = 0.01;  // pixels for a unit
    // Four pixels at 0.01 pixels for a unit make a reach of 400 units.
    return elementUnderPointer(c, mouse, int(4 / scale), everything, false, scale).node;
}

static void pickShape(benchmark::State& state) {
    const auto c = shapes(million);
    for (auto _ : state) benchmark::DoNotOptimize(point(c.get()));
}
BENCHMARK(pickShape)->Unit(benchmark::kMillisecond);

static void pickReference(benchmark::State& state) {
    const auto inner = shapes(4);
    const auto c = references(inner.get(), million);
    for (auto _ : state) benchmark::DoNotOptimize(point(c.get()));
}
BENCHMARK(pickReference)->Unit(benchmark::kMillisecond);

static void pickInASensor(benchmark::State& state) {
    const auto pixel = shapes(1);
    cell c;
    // 100 million placements held as a single array, with the text standing outside it.
    c.addCellrefArray(pixel.get(), {0, 0}, {100, 100}, 10000, 10000);
    c.addText(1, {-1000, 0}, "sensor");
    for (auto _ : state) benchmark::DoNotOptimize(point(&c));
}
BENCHMARK(pickInASensor)->Unit(benchmark::kMillisecond);

static void snapThroughReferences(benchmark::State& state) {
    const auto inner = shapes(4);
    const auto c = references(inner.get(), million);
    for (auto _ : state) benchmark::DoNotOptimize(c->nearestPoint(mouse, 50));
}
BENCHMARK(snapThroughReferences)->Unit(benchmark::kMillisecond);

static void measure(benchmark::State& state) {
    const auto inner = shapes(4);
    const auto c = references(inner.get(), million);
    for (auto _ : state) {
        // Reset each round, so that none starts from the state the round before it left.
        c->paintInfoState = 0;
        benchmark::DoNotOptimize(c->minimum());
    }
}
BENCHMARK(measure)->Unit(benchmark::kMillisecond);

static void flatten(benchmark::State& state) {
    const auto inner = shapes(4);
    for (auto _ : state) {
        state.PauseTiming();
        // 250,000 references to four shapes each flatten to a million shapes.
        auto c = references(inner.get(), million / 4);
        c->selectAll();
        state.ResumeTiming();
        c->flatSelect();
        state.PauseTiming();
        c.reset();
        // The benchmark library needs the clock running when a round ends.
        state.ResumeTiming();
    }
}
BENCHMARK(flatten)->Unit(benchmark::kMillisecond);

static void compareCells(benchmark::State& state) {
    const auto c = shapes(million);
    const std::unique_ptr<cell> other(c->copy());
    for (auto _ : state) benchmark::DoNotOptimize(c->identical(other.get()));
}
BENCHMARK(compareCells)->Unit(benchmark::kMillisecond);

BENCHMARK_MAIN();
