/*
 * Times a Boolean operation between layers 1 and 2 of a cell full of random boxes. The source is
 * filled once for each run, while every round gets its own manager and an empty cell for the
 * result on layer 3. Both processor time and real time are measured.
 */
#include "boolmw/booleanThreadManager.h"
#include "database/cell.h"

#include <benchmark/benchmark.h>

#include <random>

namespace {

// As many random boxes on each of two layers, equally dense whatever their number.
void fill(cell* design, int boxes) {
    std::mt19937 random(1);
    // The area grows with the number of boxes: 250,000 of them get a span of 1,000,000, and
    // 1,000,000 get 2,000,000.
    const int span = int(std::sqrt(boxes / 250000.0) * 1000000);
    const auto upTo = [&random](int n) { return int(random() % unsigned(n)); };
    for (int layer : {1, 2})
        for (int i = 0; i < boxes; ++i) design->addBox(upTo(span), upTo(span), 40 + upTo(400), 40 + upTo(400), layer);
}

void combine(benchmark::State& state, const char* operation) {
    cell design;
    fill(&design, int(state.range(0)));
    for (auto _ : state) {
        cell result;
        booleanThreadManager manager;
        manager.setSource(&design, 1, 2);
        manager.setDest(&result, 3);
        manager.doOperation(operation);
        state.counters["polygons"] = result.countElements();
    }
    // Twice the argument, because it counts the boxes of one layer.
    state.SetItemsProcessed(state.iterations() * 2 * state.range(0));
}
BENCHMARK_CAPTURE(combine, AND, "A*B")
    ->Arg(10000)
    ->Arg(100000)
    ->Arg(250000)
    ->Arg(1000000)
    ->Unit(benchmark::kMillisecond)
    ->MeasureProcessCPUTime()
    ->UseRealTime();
BENCHMARK_CAPTURE(combine, OR, "A+B")
    ->Arg(10000)
    ->Arg(100000)
    ->Arg(250000)
    ->Arg(1000000)
    ->Unit(benchmark::kMillisecond)
    ->MeasureProcessCPUTime()
    ->UseRealTime();

}  // namespace

BENCHMARK_MAIN();
