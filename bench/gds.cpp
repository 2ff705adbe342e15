/*
 * Times saving and opening a large GDSII file, with its rectangles kept either as boxes or as
 * polygons. One function covers the four cases; its two flags choose the kind of shape and the
 * direction. It always saves once before the loop, which gives the reading cases their file.
 * Reading also reports how much resident memory a shape takes.
 */
#include "database/cell.h"
#include "database/cellList.h"
#include "drawing/drawingField.h"

#include <benchmark/benchmark.h>

#include <QApplication>
#include <QFileInfo>
#include <QTemporaryDir>

#include <malloc.h>
#include <unistd.h>

// A flat cell with 2,100,000 rectangles and 20,000 references, 136 MB as GDSII. The fastest other tool reads such a
// file in 0.3 s and writes it in 0.35 s.
namespace {

constexpr int shapes = 2100000;

// What the process really occupies.
double memory() {
    // Hands freed heap memory back to the system first, as it would otherwise still count as
    // occupied.
    malloc_trim(0);
    QFile file("/proc/self/statm");
    // The second number in statm is the resident size in pages, hence the factor.
    return file.open(QIODevice::ReadOnly) ? file.readAll().split(' ')[1].toDouble() * double(sysconf(_SC_PAGESIZE)) : 0;
}

void fill(drawingField* d, bool polygons) {
    d->deleteAllCell();
    cell* sub = d->addCell("SUB");
    sub->addBox(0, 0, 10, 10, 1);
    cell* top = d->addCell("TOP");
    for (int i = 0; i < shapes; ++i) {
        // Rows of 2000 at a pitch of 10. Shape 2001 lies at (10, 10) on layer 2.
        const int x = i % 2000 * 10, y = i / 2000 * 10, layer = i % 16 + 1;
        if (polygons) {
            top->addPolygon({{x, y}, {x + 8, y}, {x + 8, y + 8}, {x, y + 8}, {x, y}}, layer);
        } else {
            top->addBox(x, y, 8, 8, layer);
        }
    }
    for (int i = 0; i < 20000; ++i) top->addCellref(sub, {i * 20, -100});
    d->currentCell = top;
}

// Writes the design to a file and reads it back, as boxes or as boundaries.
void gdsFile(benchmark::State& state, bool polygons, bool reading) {
    // Static because QApplication keeps a reference to argc and uses argv for as long as it lives.
    static int argc = 1;
    static char program[] = "bench", *argv[] = {program, nullptr};
    // The four benchmarks run in one process, which may hold only one application object.
    if (!qApp) {
        qputenv("QT_QPA_PLATFORM", "offscreen");
        new QApplication(argc, argv);
    }
    const QTemporaryDir folder;
    const QString name = folder.filePath("large.gds");
    drawingField d;
    d.paintEnabled = false;
    fill(&d, polygons);
    if (!d.saveFile(name)) state.SkipWithError("not saved");
    for (auto _ : state) {
        if (reading) {
            state.PauseTiming();
            d.deleteAllCell();
            // Taken after the design is emptied, so the difference below is what opening the file
            // adds, with the references included.
            const double before = memory();
            state.ResumeTiming();
            if (!d.openFile(name)) state.SkipWithError("not opened");
            state.PauseTiming();
            state.counters["bytes per shape"] = (memory() - before) / shapes;
            state.ResumeTiming();
        } else if (!d.saveFile(name)) {
            state.SkipWithError("not saved");
        }
    }
    state.counters["MB"] = double(QFileInfo(name).size()) / 1e6;
}

}  // namespace

BENCHMARK_CAPTURE(gdsFile, readBoxes, false, true)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(gdsFile, readBoundaries, true, true)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(gdsFile, writeBoxes, false, false)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(gdsFile, writeBoundaries, true, false)->Unit(benchmark::kMillisecond);
BENCHMARK_MAIN();
