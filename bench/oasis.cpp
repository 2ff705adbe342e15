/*
 * Times saving and loading of an OASIS file with random boxes and references. One design is built
 * and saved when a benchmark first asks for it, and both share it from then on. Writing repeats
 * the save over the same file, while reading loads it into a separate design. Since both ask for
 * it before their loop, either can run alone and neither times the building.
 */
#include "database/cell.h"
#include "drawing/drawingField.h"
#include "formats/mask/oasis.h"

#include <benchmark/benchmark.h>

#include <QApplication>
#include <QFileInfo>
#include <QTemporaryDir>

#include <random>

namespace {

// 2,100,000 boxes in a flat top cell that also places 20,000 cells: 24 MB.
void fill(drawingField& design) {
    cell* below = design.addCell("below");
    below->addBox(0, 0, 500, 500, 5);
    cell* top = design.currentCell = design.addCell("top");
    // The fixed seed gives the same boxes in every run, so timings can be compared.
    std::mt19937 random(1);
    const auto upTo = [&random](int n) { return int(random() % unsigned(n)); };
    // The layer changes after every 100,000 boxes, which fills layers 0 to 20 one after the other.
    for (int i = 0; i < 2100000; ++i)
        top->addBox(upTo(1000000), upTo(1000000), 40 + upTo(400), 40 + upTo(400), i / 100000);
    for (int i = 0; i < 20000; ++i) top->addCellref(below, QPoint(upTo(1000000), upTo(1000000)));
}

struct savedDesign {
    QTemporaryDir folder;
    QString path = folder.filePath("boxes.oas");
    drawingField design;

    savedDesign() {
        fill(design);
        // Without the file there is nothing to read, so the program ends here.
        if (oasis::save(path, &design) != fileResult::done) std::abort();
    }
    static savedDesign& get() {
        static savedDesign one;
        return one;
    }
};

void writeBoxes(benchmark::State& state) {
    savedDesign& saved = savedDesign::get();
    for (auto _ : state) benchmark::DoNotOptimize(oasis::save(saved.path, &saved.design));
    state.counters["MB"] = double(QFileInfo(saved.path).size()) / 1e6;
}
BENCHMARK(writeBoxes)->Unit(benchmark::kMillisecond);

void readBoxes(benchmark::State& state) {
    const QString path = savedDesign::get().path;
    drawingField design;
    for (auto _ : state) {
        if (oasis::load(path, &design, fileOpenType::open) != fileResult::done) std::abort();
        state.PauseTiming();
        // Empties the design for the next load, with the clock stopped.
        design.deleteAllCell();
        state.ResumeTiming();
    }
}
BENCHMARK(readBoxes)->Unit(benchmark::kMillisecond);

}  // namespace

int main(int argc, char** argv) {
    qputenv("QT_QPA_PLATFORM", "offscreen");
    QApplication application(argc, argv);
    benchmark::Initialize(&argc, argv);
    benchmark::RunSpecifiedBenchmarks();
}
