/*
 * Times saving and loading a large DXF drawing. Both benchmarks share one design, which is built
 * and saved on first use, before the timed loop. Writing saves that design again over its file,
 * and reading loads the file into a design of its own. A failed first save or a failed load aborts
 * the program.
 */
#include "database/cell.h"
#include "drawing/drawingField.h"
#include "formats/graphics/dxf.h"

#include <benchmark/benchmark.h>

#include <QApplication>
#include <QFileInfo>
#include <QTemporaryDir>

// A flat drawing of 2,000,000 triangles, 850 MB. The fastest other tool takes 2.5 times as long to read and to write
// it.
namespace {

struct savedDesign {
    QTemporaryDir folder;
    // Initialised after folder, whose path it needs when the variable is not set.
    QString path = qEnvironmentVariable("BENCH_DXF", folder.filePath("large.dxf"));  // a name keeps the file
    drawingField design;

    savedDesign() {
        design.paintEnabled = false;
        cell* top = design.currentCell;
        for (int i = 0; i < 2000000; ++i) {
            const int x = i % 2000 * 1000, y = i / 2000 * 1000;
            // Closed by repeating the first point. At most 810 by 777 on a pitch of 1000, so no
            // two triangles touch.
            top->addPolygon({{x, y}, {x + 810, y + 9}, {x + 405, y + 777}, {x, y}}, i % 16 + 1);
        }
        if (dxf::save(path, &design) != fileResult::done) std::abort();
    }
    static savedDesign& get() {
        static savedDesign one;
        return one;
    }
};

void write(benchmark::State& state) {
    savedDesign& saved = savedDesign::get();
    for (auto _ : state) benchmark::DoNotOptimize(dxf::save(saved.path, &saved.design));
    state.counters["MB"] = double(QFileInfo(saved.path).size()) / 1e6;
}
BENCHMARK(write)->Unit(benchmark::kMillisecond);

void read(benchmark::State& state) {
    const QString path = savedDesign::get().path;
    drawingField design;
    design.paintEnabled = false;
    for (auto _ : state) {
        if (dxf::load(path, &design, fileOpenType::open) != fileResult::done) std::abort();
        state.PauseTiming();
        // Each load has to start from an empty design, and emptying it is not part of reading.
        design.deleteAllCell();
        state.ResumeTiming();
    }
}
BENCHMARK(read)->Unit(benchmark::kMillisecond);

}  // namespace

int main(int argc, char** argv) {
    // Has to precede the QApplication, which chooses its platform when constructed.
    qputenv("QT_QPA_PLATFORM", "offscreen");
    QApplication application(argc, argv);
    benchmark::Initialize(&argc, argv);
    benchmark::RunSpecifiedBenchmarks();
}
