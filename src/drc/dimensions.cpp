#include "drc/checkRun.h"

#include <limits>

// The sides of the upright box around a shape. The longer one is its length, the other one its width.

struct designRules::bound {
    int least, most;
    bool holds(std::int64_t v) const { return v >= least && v <= most; }
};

static constexpr int lowest = std::numeric_limits<int>::min(), highest = std::numeric_limits<int>::max();

void designRules::dimensions(const QString& statement, const bound& length, const bound& width, int layer,
                             bool mergeBefore) {
    const auto failures = [&](element& e, drcReporter* report) {
        if (e.isText()) return 0;
        extent box;
        e.minimum(&box.lower);
        e.maximum(&box.upper);
        const QRect r = rectangle::between(box.lower, box.upper);
        const std::int64_t dx = rectangle::width(r), dy = rectangle::height(r);
        const auto half = [](int a, int b) { return int((std::int64_t(a) + b) / 2); };
        const int x = half(r.left(), r.right()), y = half(r.bottom(), r.top());
        int found = 0;
        const auto test = [&](const bound& limit, bool level) {
            if (limit.holds(level ? dx : dy)) return;
            found++;
            if (level)
                report->reportError(QPoint(r.right(), y), QPoint(r.left(), y), double(dx));
            else
                report->reportError(QPoint(x, r.bottom()), QPoint(x, r.top()), double(dy));
        };
        test(length, dx >= dy);
        test(width, dx < dy);
        return found;
    };
    check(126, statement, [&](checkRun& run) {
        run.judge(
            run.shapes(layer, mergeBefore), [&](element& e, drcReporter* report) { return failures(e, report) == 0; },
            [&](element& e) {
                silentReporter nobody;
                run.keep(e);
                run.error += failures(e, &nobody);
            });
    });
}

void designRules::dimensionOnLayer(int lengthMin, int lengthMax, int widthMin, int widthMax, int layer,
                                   bool mergeBefore) {
    dimensions(ruleCall("dimensionOnLayer", lengthMin, lengthMax, widthMin, widthMax, layer, mergeBefore),
               {lengthMin, lengthMax}, {widthMin, widthMax}, layer, mergeBefore);
}

void designRules::minimumDimensionOnLayer(int length, int width, int layer, bool mergeBefore) {
    dimensions(ruleCall("minimumDimensionOnLayer", length, width, layer, mergeBefore), {length, highest},
               {width, highest}, layer, mergeBefore);
}

void designRules::maximumDimensionOnLayer(int length, int width, int layer, bool mergeBefore) {
    dimensions(ruleCall("maximumDimensionOnLayer", length, width, layer, mergeBefore), {lowest, length},
               {lowest, width}, layer, mergeBefore);
}

void designRules::exactDimensionOnLayer(int length, int width, int layer, bool mergeBefore) {
    dimensions(ruleCall("exactDimensionOnLayer", length, width, layer, mergeBefore), {length, length}, {width, width},
               layer, mergeBefore);
}
