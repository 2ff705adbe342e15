/*
 * Tests the box around each shape against one range for its longer side and one for its shorter
 * side. The public rules differ in the ranges they build: minimum and maximum rules set the other
 * end to the limit of int, and the exact rule uses one number for both ends. They all end in
 * dimensions(), which runs the same test on the shapes of the layer.
 */
#include "drc/checkRun.h"

#include <limits>

// The sides of the upright box around a shape. The longer one is its length, the other one its width.

struct designRules::bound {
    // Both ends belong to the range, so {100, 100} accepts 100 alone.
    int least, most;
    bool holds(std::int64_t v) const { return v >= least && v <= most; }
};

static constexpr int lowest = std::numeric_limits<int>::min(), highest = std::numeric_limits<int>::max();

void designRules::dimensions(const ruleCall& call, const bound& length, const bound& width, int layer,
                             bool mergeBefore) {
    const auto test = [&](element& e, findings& found) {
        if (e.isText()) return;
        extent box;
        e.minimum(&box.lower);
        e.maximum(&box.upper);
        const QRect r = rectangle::between(box.lower, box.upper);
        const std::int64_t dx = rectangle::width(r), dy = rectangle::height(r);
        // The sum is formed in 64 bits because two coordinates can exceed int together: 2000000000
        // twice gives 4000000000, and its half fits again.
        const auto half = [](int a, int b) { return int((std::int64_t(a) + b) / 2); };
        const int x = half(r.left(), r.right()), y = half(r.bottom(), r.top());
        // Measures one side and, if it is out of range, marks it with a line through the middle of
        // the box: level for dx, upright for dy.
        const auto compare = [&](const bound& limit, bool level) {
            if (limit.holds(level ? dx : dy)) return;
            found.errors++;
            found.keepFirst();
            if (level)
                found.reportError(QPoint(r.right(), y), QPoint(r.left(), y), double(dx));
            else
                found.reportError(QPoint(x, r.bottom()), QPoint(x, r.top()), double(dy));
        };
        // The two conditions are opposites, so each side is measured once. A box of 100 by 300 has
        // its length tested on dy = 300 and its width on dx = 100; a square takes dx as its
        // length. Both can fail, which counts two errors.
        compare(length, dx >= dy);
        compare(width, dx < dy);
    };
    check(126, call, [&](checkRun& run) { run.judge(run.shapes(layer, mergeBefore), test); });
}

void designRules::dimensionOnLayer(int lengthMin, int lengthMax, int widthMin, int widthMax, int layer,
                                   bool mergeBefore) {
    dimensions(call("dimensionOnLayer", lengthMin, lengthMax, widthMin, widthMax, on(layer), mergeBefore),
               {lengthMin, lengthMax}, {widthMin, widthMax}, layer, mergeBefore);
}

void designRules::minimumDimensionOnLayer(int length, int width, int layer, bool mergeBefore) {
    dimensions(call("minimumDimensionOnLayer", length, width, on(layer), mergeBefore), {length, highest},
               {width, highest}, layer, mergeBefore);
}

void designRules::maximumDimensionOnLayer(int length, int width, int layer, bool mergeBefore) {
    dimensions(call("maximumDimensionOnLayer", length, width, on(layer), mergeBefore), {lowest, length},
               {lowest, width}, layer, mergeBefore);
}

void designRules::exactDimensionOnLayer(int length, int width, int layer, bool mergeBefore) {
    dimensions(call("exactDimensionOnLayer", length, width, on(layer), mergeBefore), {length, length}, {width, width},
               layer, mergeBefore);
}
