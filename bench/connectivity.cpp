#include "database/cell.h"
#include "database/cellList.h"
#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "klayout.h"
#include "layers/layers.h"
#include "netlist/comparison/netListComparison.h"
#include "netlist/connectBuilder.h"

#include <QSet>

#include <random>

// Finding the nodes of layouts: two metals and a via. Where KLayout is installed, it looks for them in the same design.
namespace {

enum { metal1 = 1, via, metal2 };

void setLayers() {
    layers::technologyLayerRemoveAll();
    for (int layer : {metal1, via, metal2}) {
        layers::technologyLayerAdd(layer, layer == via ? 1 : 2);
        layers::technologyLayerSetParameter(layer, 0, layer - 1);
    }
}

// A million wires and vias in one cell.
void flat(layoutDesign& design) {
    std::mt19937 random(1);
    const auto upTo = [&random](int n) { return int(random() % unsigned(n)); };
    cell* top = design.currentCell;
    for (int i = 0; i < 400000; i++) {
        top->addBox(upTo(4000000), upTo(4000000), 1000 + upTo(5000), 100, metal1);
        top->addBox(upTo(4000000), upTo(4000000), 100, 1000 + upTo(5000), metal2);
    }
    for (int i = 0; i < 200000; i++) top->addBox(upTo(4000000), upTo(4000000), 50, 50, via);
}

// A gate of ten shapes: two rails that go on in its neighbours, and a net between two pins.
cell* addGate(layoutDesign& design) {
    cell* gate = design.addCell("GATE");
    for (int y : {0, 900}) gate->addBox(0, y, 1000, 100, metal1);
    for (int x : {200, 400, 600, 800}) gate->addBox(x, 300, 80, 300, metal1);
    for (int x : {200, 800}) gate->addBox(x + 20, 320, 40, 40, via);
    gate->addBox(200, 300, 680, 80, metal2);
    gate->addBox(450, 500, 80, 80, metal2);
    return gate;
}

// 10 million placed shapes: a million gates in rows, each a reference of its own, and wires over them.
void gates(layoutDesign& design) {
    cell* top = design.currentCell;
    cell* gate = addGate(design);
    for (int row = 0; row < 1000; row++)
        for (int i = 0; i < 1000; i++) top->addCellref(gate, QPoint(i * 1000, row * 1100));
    for (int i = 0; i < 20000; i++) top->addBox(i * 50, (i % 1000) * 1100 + 500, 2000, 80, metal2);
}

// The same gates as an array, in a block that stands ten times.
void blocks(layoutDesign& design) {
    cell* block = design.addCell("BLOCK");
    block->addCellrefArray(addGate(design), QPoint(), QPoint(1000, 1100), 1000, 1000);
    for (int i = 0; i < 10; i++) design.currentCell->addCellref(block, QPoint(i * 1000000, 0));
}

using maker = void (*)(layoutDesign&);

void build(benchmark::State& state, maker make) {
    setLayers();
    layoutDesign design;
    make(design);
    for (auto _ : state) {
        state.PauseTiming();
        design.firstCell->clearNode();
        state.ResumeTiming();
        connectBuilder builder(design.currentCell);
        if (!builder.find()) state.SkipWithError("not built");
        builder.write();
    }
}

void buildElsewhere(benchmark::State& state, maker make, const char* mode) {
    layoutDesign design;
    make(design);
    inKlayout(state, design, QString(mode) + "\na = input(1, 0); v = input(2, 0); b = input(3, 0)",
              "connect(a, v); connect(v, b); netlist.top_circuit_count", "circuits");
}

// A chain of equal inverters, of which only the ends have names.
void compare(benchmark::State& state) {
    netList drawn, wanted;
    for (netList* list : {&drawn, &wanted}) {
        const int count = int(state.range(0));
        for (const char* port : {"vdd", "vss", "in"}) list->setNodeExternal((list->addNode(port), port));
        for (int i = 0; i < count; i++) {
            const int n = list == &drawn ? count - 1 - i : i;  // in another order
            netListDevice inverter{.devicename = QString::number(n), .cellname = "inv"};
            inverter.addConnection("a", n ? 10 + n : list->getNode("in"));
            inverter.addConnection("y", 11 + n);
            inverter.addConnection("vdd", list->getNode("vdd"));
            inverter.addConnection("vss", list->getNode("vss"));
            list->devices.append(inverter);
        }
    }
    int errors = 0;
    for (auto _ : state) errors += netListComparison(drawn, wanted, [](const QString&, const QString&) {}).run();
    if (errors) state.SkipWithError("not the same");
}

BENCHMARK(compare)->Arg(20'000)->Arg(40'000)->Unit(benchmark::kMillisecond);

}  // namespace

int main(int argc, char** argv) {
    const struct {
        const char* name;
        maker make;
        const char* mode;
    } designs[] = {{"flat", flat, ""}, {"gates", gates, "deep"}, {"blocks", blocks, "deep"}};
    for (const auto& d : designs) {
        const std::string name = d.name;
        benchmark::RegisterBenchmark((name + "/maskwerk").c_str(), build, d.make)
            ->Unit(benchmark::kMillisecond)
            ->UseRealTime();
        benchmark::RegisterBenchmark((name + "/klayout").c_str(), buildElsewhere, d.make, d.mode)
            ->Unit(benchmark::kMillisecond)
            ->UseManualTime();
    }
    benchmark::Initialize(&argc, argv);
    benchmark::RunSpecifiedBenchmarks();
}
