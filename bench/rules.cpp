/*
 * Times three design rules on two random designs, once with designRules and once with KLayout.
 * main pairs each design with each rule and registers both programs under a common name, such as
 * flat/width/maskwerk and flat/width/klayout. Both sides build their design with the same maker
 * and a fixed seed, so they check the same shapes, and both report a count of violations to
 * compare.
 */
#include "database/cell.h"
#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "design/layoutDesign.h"
#include "drc/designRules.h"
#include "klayout.h"

#include <QDir>
#include <benchmark/benchmark.h>

#include <random>

// Minimum width, spacing and enclosure. Where KLayout is installed, it checks the same file in the same run.

namespace {

// The scripts in rules repeat this number as 100.dbu, so both have to change together.
constexpr int limit = 100;

// Sides are 40 to 439 long, so some boxes are narrower than the limit of 100 and others aren't.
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
    // The copies stand 100,300 apart, but a box that starts at 99,999 can reach 100,438. Shapes of
    // neighbouring copies can therefore meet, and a check can't look at the cell alone.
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
        // Violations of the last round would otherwise pile up and make later rounds slower.
        rules.violations.clear();
        r.check(rules);
    }
    state.counters["violations"] = rules.error.load();
}

// The time of the rule alone, without reading the file.
void checkElsewhere(benchmark::State& state, maker make, const rule& r, const char* mode) {
    layoutDesign design;
    make(design);
    // The mode comes first in the script: "deep" or an empty line. Flattening before the count
    // makes a violation inside a repeated cell count once for each placement.
    inKlayout(state, design, QString(mode) + "\na = input(1, 0); b = input(2, 0)",
              QString("(%1).flatten.count").arg(r.script), "violations");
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
            // With manual time the benchmark counts only what inKlayout reports, so starting the
            // program and reading the file can stay out.
            benchmark::RegisterBenchmark((name + "/klayout").c_str(), checkElsewhere, d.make, r, d.mode)
                ->Unit(benchmark::kMillisecond)
                ->UseManualTime();
        }
    benchmark::Initialize(&argc, argv);
    benchmark::RunSpecifiedBenchmarks();
}
