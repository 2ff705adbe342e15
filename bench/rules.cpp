#include "database/cell.h"
#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "design/layoutDesign.h"
#include "drc/designRules.h"

#include <QDir>
#include <QFile>
#include <QProcess>
#include <QTemporaryDir>
#include <benchmark/benchmark.h>

#include <random>

// Minimum width, spacing and enclosure. Where KLayout is installed, it checks the same file in the same run.

namespace {

constexpr int limit = 100;

void fill(cell* c, int boxes, int span) {
    std::mt19937 random(1);
    const auto upTo = [&random](int n) { return int(random() % unsigned(n)); };
    for (int layer : {1, 2})
        for (int i = 0; i < boxes; ++i) c->addBox(upTo(span), upTo(span), 40 + upTo(400), 40 + upTo(400), layer);
}

// 250,000 random boxes on each of two layers.
void flat(layoutDesign& design) { fill(design.currentCell, 250000, 1000000); }

// Some 10 million placed shapes: 5,000 of them in a cell that stands 2,000 times.
void hierarchical(layoutDesign& design) {
    cell* part = design.addCell("PART");
    fill(part, 2500, 100000);
    cell* const top = design.currentCell;
    for (int x = 0; x < 50; x++)
        for (int y = 0; y < 40; y++) top->addCellref(part, QPoint(x * 100300, y * 100300));
}

struct rule {
    const char* name;
    void (*check)(designRules&);
    const char* script;  // the same for the other program
};
constexpr rule rules[] = {
    {"width", [](designRules& r) { r.minimumSize(limit, 1, true, false); }, "a.width(100.dbu)"},
    {"spacing", [](designRules& r) { r.minimumElementDistance(limit, 1, true); }, "a.isolated(100.dbu)"},
    {"enclosure", [](designRules& r) { r.minimumInside(limit, 1, 2); }, "b.enclosing(a, 100.dbu)"},
};

using maker = void (*)(layoutDesign&);

void check(benchmark::State& state, maker make, const rule& r) {
    layoutDesign design;
    make(design);
    designRules rules(&design);
    rules.setGraphical(false);
    for (auto _ : state) {
        rules.violations.clear();
        r.check(rules);
    }
    state.counters["violations"] = rules.error.load();
}

// The time of the rule alone, without reading the file.
void checkElsewhere(benchmark::State& state, maker make, const rule& r, const char* mode) {
    layoutDesign design;
    make(design);
    const QTemporaryDir folder;
    const QString file = folder.filePath("design.gds");
    QFile script(folder.filePath("rule.drc"));
    if (!design.saveFile(file) || !script.open(QIODevice::WriteOnly)) return state.SkipWithError("no file");
    script.write(QString("source('%1')\n%2\na = input(1, 0); b = input(2, 0)\nstart = Time.now\nn = (%3).flatten.count\n"
                         "puts \"result #{Time.now - start} #{n}\"\n")
                     .arg(file, mode, r.script)
                     .toUtf8());
    script.close();
    for (auto _ : state) {
        QProcess other;
        other.start("klayout", {"-b", "-r", script.fileName()});
        if (!other.waitForFinished(-1)) return state.SkipWithError("KLayout is not installed");
        const QString output = other.readAllStandardOutput();
        const QStringList result = output.mid(output.indexOf("result ")).simplified().split(' ');
        if (result.size() < 3) return state.SkipWithError("no result");
        state.SetIterationTime(result[1].toDouble());
        state.counters["violations"] = result[2].toDouble();
    }
}

}  // namespace

int main(int argc, char** argv) {
    const struct {
        const char* name;
        maker make;
        const char* mode;
    } designs[] = {{"flat", flat, ""}, {"hierarchical", hierarchical, "deep"}};
    for (const auto& d : designs)
        for (const rule& r : rules) {
            const std::string name = std::string(d.name) + "/" + r.name;
            benchmark::RegisterBenchmark((name + "/maskwerk").c_str(), check, d.make, r)
                ->Unit(benchmark::kMillisecond)
                ->UseRealTime();
            benchmark::RegisterBenchmark((name + "/klayout").c_str(), checkElsewhere, d.make, r, d.mode)
                ->Unit(benchmark::kMillisecond)
                ->UseManualTime();
        }
    benchmark::Initialize(&argc, argv);
    benchmark::RunSpecifiedBenchmarks();
}
