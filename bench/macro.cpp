/*
 * Times the macro interpreter on three kinds of program: a loop that only computes, a loop that
 * adds boxes to a cell, and a long text with one statement for each box. Each benchmark hands its
 * statements to a common function, which wraps them in a main(), writes them to a temporary file,
 * and loads and executes that file in every round. The two that draw also pass a window, through
 * which the macro reaches the current cell.
 */
#include "app/project.h"
#include "database/cell.h"
#include "drawing/drawingField.h"
#include "layoutwindow/razive.h"
#include "macro/macro.h"
#include "setup/errorreport.h"

#include <benchmark/benchmark.h>

#include <QApplication>
#include <QFile>
#include <QTemporaryDir>

// A macro that computes, one that draws, and the text of a large dump.

static void run(benchmark::State& state, const QString& statements, razive* window = nullptr) {
    QTemporaryDir folder;
    QString name = folder.filePath("m.razive");
    QFile file(name);
    if (!file.open(QIODevice::WriteOnly)) return;
    file.write(("int main(){" + statements + "}").toUtf8());
    file.close();
    for (auto _ : state) {
        // A new macro each round, so loading the text counts as well as running it.
        macro m(window, nullptr);
        m.load(&name);
        errorreport report;
        // Any result but 0 is a failure, and the text of the report becomes the error message.
        if (m.execute(&report)) state.SkipWithError(report.getReport().toStdString().c_str());
    }
}

static void loop(benchmark::State& state) {
    run(state, "int n=0; for (int i=0;i<100000;i++) {if (i%3==0) n+=i;}");
    state.SetItemsProcessed(state.iterations() * 100000);
}
BENCHMARK(loop)->Unit(benchmark::kMillisecond);

static void draw(benchmark::State& state) {
    razive* window = project::newRazive(viewModeType::full);
    window->drawing->paintEnabled = false;
    run(state, "cell *c=razive->drawing->currentCell; for (int i=0;i<100000;i++) c->addBox(i*10,0,5,5,1);", window);
    state.SetItemsProcessed(state.iterations() * 100000);
}
BENCHMARK(draw)->Unit(benchmark::kMillisecond);

static void dump(benchmark::State& state) {
    razive* window = project::newRazive(viewModeType::full);
    window->drawing->paintEnabled = false;
    // Written out without a loop, so the length of the text matters and not just the work.
    // Statement 1001 adds its box at (100, 100).
    QString text = "element *e; cell *c=razive->drawing->currentCell;\n";
    for (int i = 0; i < 100000; i++)
        text += QString("e=c->addBox(%1,%2,60,40,5);\n").arg(i % 1000 * 100).arg(i / 1000 * 100);
    run(state, text, window);
    state.SetItemsProcessed(state.iterations() * 100000);
}
BENCHMARK(dump)->Unit(benchmark::kMillisecond);

int main(int argc, char** argv) {
    qputenv("QT_QPA_PLATFORM", "offscreen");
    QTemporaryDir settings;
    // Settings kept under this directory start out empty, so the user's own do not influence the
    // result. It has to be set before the application exists.
    qputenv("XDG_CONFIG_HOME", settings.path().toUtf8());
    QApplication application(argc, argv);
    benchmark::Initialize(&argc, argv);
    benchmark::RunSpecifiedBenchmarks();
}
