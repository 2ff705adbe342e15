/*
 * Measures how long a large random design takes to paint into an image, with no window. main
 * registers one benchmark per zoom, and paint serves them all: it builds the design on its first
 * call, sets layer colours and view from the scale, then times rounds of clearing, painting and
 * waiting.
 */
#include "database/box.h"
#include "database/cell.h"
#include "database/cellref.h"
#include "layers/layers.h"
#include "render/raziveImage.h"
#include "render/raziveImagePainter.h"
#include "setup/setup.h"

#include <benchmark/benchmark.h>

#include <QApplication>

#include <random>

// The picture of a large design on a canvas: two million boxes, and 20,000 references to cells of 2,000 shapes.
namespace {

constexpr int side = 10000000, width = 1600, height = 1000;

struct design {
    // top refers to these cells by address, so a design must stay where it was built. Declared
    // first, they also outlive top.
    cell parts[10];
    cell top;

    design() {
        std::mt19937 random(1);
        const auto any = [&](int below) { return int(random() % below); };
        const auto fill = [&](cell& c, int count, int extent, int largest) {
            for (int i = 0; i < count; i++) {
                const int x = any(extent), y = any(extent), layer = any(20);
                c.addBox(QRect(QPoint(x, y + 20 + any(largest)), QPoint(x + 20 + any(largest), y)), layer);
            }
        };
        for (cell& part : parts) {
            fill(part, 1990, 60000, 2000);
            for (int i = 0; i < 10; i++) part.addCircle(any(20), QPoint(any(60000), any(60000)), 1000, 40);
        }
        fill(top, 2000000, side, 4000);
        // Puts 142 references in a row, 70,422 apart: i = 143 goes to (70422, 70422). The boxes of
        // a part end by 62,018, so those of neighbours don't meet.
        for (int i = 0; i < 20000; i++)
            top.addCellref(&parts[i % 10], QPoint(i % 142 * (side / 142), i / 142 * (side / 142)));
        for (int i = 0; i < 20; i++) {
            layers::num[i].setColor(30 + i * 11, 250 - i * 12, 120 + i * 29 % 130);
            layers::num[i].setStyle(1 + i);
        }
    }
};

void paint(benchmark::State& state, double scale, int detail) {
    // Static, because the library may call paint several times for one benchmark, and the design
    // is the same for all scales.
    static design d;
    raziveImage image(width, height);
    image.setMultiThread();
    strans view;
    view.translate(width / 2, height / 2);
    view.setMirror_x();
    view.scale(scale);
    view.translate(-side / 2, -side / 2);
    layers::calLayerColor();
    image.setDrawTrans(view);
    image.painter->detail = detail;
    image.setDetailLevel(detail);
    for (auto _ : state) {
        image.reset();
        d.top.paint(image.painter.get(), true);
        // With several threads, painting may go on after paint returns. Without the wait, that
        // work would be missing from the time.
        image.waitFinished();
    }
}

}  // namespace

int main(int argc, char** argv) {
    qputenv("QT_QPA_PLATFORM", "offscreen");
    QApplication application(argc, argv);
    setup::init();
    const auto add = [](const char* name, double scale, int detail) {
        benchmark::RegisterBenchmark(name, paint, scale, detail)->Unit(benchmark::kMillisecond)->UseRealTime();
    };
    // A design of this size starts at level 2.
    add("full view", double(height) / side, 2);
    add("full view, every detail", double(height) / side, 1);
    add("zoomed in tenfold", 10.0 * height / side, 1);
    add("zoomed in a hundredfold", 100.0 * height / side, 1);
    add("zoomed in a thousandfold", 1000.0 * height / side, 1);
    benchmark::Initialize(&argc, argv);
    benchmark::RunSpecifiedBenchmarks();
}
