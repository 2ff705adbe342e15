/*
 * Times loading and saving of SPICE netlists with a given number of devices. A generator writes
 * the netlist to a temporary file, and one function then either loads that file in every round, or
 * loads it once and saves it in every round. The checks after the loop turn a run that did no real
 * work into an error. Window and tool are made anew for each run, and the application once.
 */
#include "app/project.h"
#include "layoutwindow/razive.h"
#include "netlist/netListModule.h"
#include "setup/setup.h"

#include <benchmark/benchmark.h>

#include <QApplication>
#include <QFile>
#include <QTemporaryDir>

// SPICE netlists as an extraction writes them: transistors by the million, a tenth of them in calls of sub-circuits.
// Twice the devices take twice the time.
namespace {

void write(const QString& fileName, int devices) {
    QFile file(fileName);
    if (!file.open(QIODevice::WriteOnly)) return;
    QByteArray text =
        "* large\n.subckt inv a y vdd vss\nMn y a vss vss nch w=1u l=0.1u\nMp y a vdd vdd pch w=2u l=0.1u\n.ends\n";
    for (int i = 0; i < devices; i++) {
        const QByteArray n = QByteArray::number(i), next = QByteArray::number(i + 1);
        // Every tenth device is a call of inv. Device 10 becomes "X10 n10 n11 vdd vss inv", and
        // device 11 "M11 n12 n11 vss vss nch" with its sizes on a continuation line. Each drives
        // the next, so all form one chain.
        text += i % 10 ? "M" + n + " n" + next + " n" + n + " vss vss nch\n+ w=1u l=0.1u\n"
                       : "X" + n + " n" + n + " n" + next + " vdd vss inv\n";
    }
    file.write(text);
}

void run(benchmark::State& state, bool saves) {
    // Static, as QApplication refers to them for as long as it lives.
    static int argc = 1;
    static char program[] = "bench", *argv[] = {program, nullptr};
    if (!qApp) {
        qputenv("QT_QPA_PLATFORM", "offscreen");
        new QApplication(argc, argv);
    }
    setup::showReport = -1;
    const QTemporaryDir folder;
    const QString file = folder.filePath("large.cir"), saved = folder.filePath("saved.cir");
    write(file, int(state.range(0)));
    razive* window = project::newRazive();
    netListModule& tool = *window->netlistTool;
    // Loaded outside the timed loop, so only the saving counts.
    if (saves) tool.loadNetlist(file);
    for (auto _ : state)
        if (saves)
            tool.saveNetlist(tool.netlists.current, saved, "spice");
        else
            tool.loadNetlist(file);
    // The file describes two circuits: inv, and the top level that calls it.
    if (tool.netlists.all().size() != 2) state.SkipWithError("not loaded");
    // A rough lower limit of 20 bytes a device: 200,000 devices must give at least 4 MB.
    if (saves && QFile(saved).size() < state.range(0) * 20) state.SkipWithError("not saved");
    state.SetItemsProcessed(state.iterations() * state.range(0));
    project::closeRazive(window);
    delete window;
}

void load(benchmark::State& state) { run(state, false); }
void save(benchmark::State& state) { run(state, true); }

BENCHMARK(load)->Arg(500'000)->Arg(1'000'000)->Arg(2'000'000)->Unit(benchmark::kMillisecond);
BENCHMARK(save)->Arg(200'000)->Arg(2'000'000)->Unit(benchmark::kMillisecond);

}  // namespace

BENCHMARK_MAIN();
