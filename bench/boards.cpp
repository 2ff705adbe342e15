/*
 * Builds a Gerber or a DEF text of n items in memory, writes it to a temporary folder and times
 * its import into a new design. One function serves both formats: the registrations at the end
 * hand it the file name and the generator of the text. The layer and macro library that the DEF
 * text refers to is opened before each import, with the clock stopped. Each format runs in two
 * sizes, from which the benchmark library estimates how the time grows.
 */
#include "design/layoutDesign.h"
#include "setup/setup.h"

#include <benchmark/benchmark.h>

#include <QFile>
#include <QTemporaryDir>

#include <cmath>

// A Gerber file of 5,000,000 flashes, and a block of 1,000,000 components with a net and two wires for each. The
// fastest other tools take 3.9 s for the first and 13 s for the second, on a machine that takes 1.1 s and 7.7 s here.
namespace {

// The n-th place on a square field.
QByteArray place(int n, int all, int step, const char* between) {
    // One more than the root rounded down, so side * side exceeds all and no two n share a place.
    // For n = 5 of 8 with step 1000, side is 3 and the place is 2000, 1000.
    const int side = int(std::sqrt(all)) + 1;
    return QByteArray::number(n % side * step) + between + QByteArray::number(n / side * step);
}

QByteArray flashes(int n) {
    QByteArray text = "%FSLAX46Y46*%\n%MOMM*%\n%ADD10R,0.5X0.3*%\nD10*\n";
    for (int i = 0; i < n; ++i) text += "X" + place(i, n, 1000, "Y") + "D03*\n";
    return text + "M02*\n";
}

QByteArray block(int n) {
    QByteArray text = "DESIGN big ;\nUNITS DISTANCE MICRONS 1000 ;\nCOMPONENTS 1 ;\n";
    for (int i = 0; i < n; ++i)
        text += "- u" + QByteArray::number(i) + " inv + PLACED ( " + place(i, n, 6000, " ") + " ) FS ;\n";
    text += "END COMPONENTS\nNETS 1 ;\n";
    for (int i = 0; i < n; ++i) {
        const QByteArray number = QByteArray::number(i), at = place(i, n, 6000, " ");
        // A * in DEF repeats the coordinate of the point before: the m1 wire runs level to x = 7,
        // the m2 wire upright to y = 7. Both start where component i is placed, as place() gets
        // the same arguments there.
        text += "- n" + number + " ( u" + number + " a )\n + ROUTED m1 ( " + at + " ) ( 7 * ) via\n NEW m2 ( " + at +
                " ) ( * 7 ) ;\n";
    }
    return text + "END NETS\nEND DESIGN\n";
}

constexpr char library[] =
    "LAYER m1\n TYPE ROUTING ;\n WIDTH 0.2 ;\nEND m1\nLAYER m2\n TYPE ROUTING ;\n WIDTH 0.2 ;\nEND m2\n"
    "VIA via\n LAYER m1 ;\n RECT 0 0 1 1 ;\n LAYER m2 ;\n RECT 0 0 1 1 ;\nEND via\nMACRO inv\n SIZE 2 BY 5 ;\nEND "
    "inv\n";

void load(benchmark::State& state, const char* name, QByteArray (*content)(int)) {
    const QTemporaryDir folder;
    const auto write = [&folder](const QString& file, const QByteArray& text) {
        QFile out(folder.filePath(file));
        if (out.open(QIODevice::WriteOnly)) out.write(text);
        return out.fileName();
    };
    const QString tested = write(name, content(int(state.range(0)))), cells = write("a.lef", library);
    for (auto _ : state) {
        // Made and destroyed within the round while the clock runs, so both count towards the
        // time.
        layoutDesign design;
        setup::showReport = -1;
        state.PauseTiming();
        if (!design.openFile(cells)) state.SkipWithError("no library");
        state.ResumeTiming();
        if (!design.importFile(tested)) state.SkipWithError("not loaded");
    }
    state.SetComplexityN(state.range(0));
}

}  // namespace

BENCHMARK_CAPTURE(load, gerberFlashes, "a.gbr", flashes)
    ->Arg(1000000)
    ->Arg(5000000)
    ->Unit(benchmark::kMillisecond)
    ->Complexity();
BENCHMARK_CAPTURE(load, defComponents, "a.def", block)
    ->Arg(200000)
    ->Arg(1000000)
    ->Unit(benchmark::kMillisecond)
    ->Complexity();

BENCHMARK_MAIN();
