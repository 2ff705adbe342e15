/*
 * Times work on a large generated sheet: finding its nets, writing its netlist and painting a
 * small part of it. The three benchmarks get their sheet from drawn, outside the timed loop, and
 * differ only in what they prepare and repeat.
 */
#include "components/component.h"
#include "components/components.h"
#include "render/raziveImage.h"
#include "render/raziveImagePainter.h"
#include "schematic/componentPlacement.h"
#include "schematic/schematicDesign.h"
#include "schematic/sheet.h"
#include "setup/setup.h"

#include <benchmark/benchmark.h>

// What follows each edit of a large sheet: the nets are found again. A sheet that others place writes its texts, too.
namespace {

std::unique_ptr<schematicDesign> drawn(std::int64_t devices) {
    setup::loadSettings();
    auto design = std::make_unique<schematicDesign>();
    sheet* s = design->currentSheet;
    component* resistor = components::findComponent("resistor", "devices");
    for (int i = 0; i < devices; i++) {
        // Fills rows of 200 devices, 100 apart: number 201 stands at (100, 100).
        const int x = i % 200 * 100, y = i / 200 * 100;
        s->addPlacement(resistor, {x, y}, {})->addParameter("devicename", "R" + QString::number(i));
        // The wire leaves at y + 32, goes 50 to the right and comes back at y + 68. It stays
        // within the device's own square, so the number of nets grows with that of the devices.
        s->addWire({{x, y + 32}, {x + 50, y + 32}, {x + 50, y + 68}, {x, y + 68}});
    }
    return design;
}

void findNets(benchmark::State& state) {
    const auto design = drawn(state.range(0));
    if (state.range(1)) design->currentSheet->useAsComponent();
    for (auto _ : state) design->currentSheet->rebuildNetList();
}

void writeNetlist(benchmark::State& state) {
    const auto design = drawn(state.range(0));
    // Done once before the loop, so that only the writing is timed.
    design->currentSheet->rebuildNetList();
    for (auto _ : state) design->generateNetList("spice", "");
}

// A window onto a few of the devices.
void paintCorner(benchmark::State& state) {
    const auto design = drawn(state.range(0));
    raziveImage image(1600, 1000);
    strans view;
    view.setMirror_x();
    view.translate(0, -1000);
    // At this scale the image covers about 16 by 10 devices out of 20,000.
    image.setDrawTrans(view);
    for (auto _ : state) design->currentSheet->paint(image.painter.get());
}

BENCHMARK(findNets)
    ->ArgNames({"devices", "block"})
    ->Args({5000, 0})
    ->Args({20000, 0})
    ->Args({5000, 1})
    ->Unit(benchmark::kMillisecond);
BENCHMARK(paintCorner)->Arg(20000)->Unit(benchmark::kMillisecond);
BENCHMARK(writeNetlist)->Arg(5000)->Arg(20000)->Unit(benchmark::kMillisecond);

}  // namespace

BENCHMARK_MAIN();
