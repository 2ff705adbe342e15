/*
 * Works out where each layer lies in the 3D view, its colours and the drawing order. The
 * constructor sets heights and visibility; turns can be given only after the used layers have been
 * marked, and the smallest gap between their planes is found along with them.
 */
#include "layers/layers.h"
#include "view3d/scene3d.h"

#include <algorithm>
#include <cmath>

layerStack::layerStack(double viewExtent) {
    double low = 0, high = 0;
    for (const layer& l : layers::num) {
        if (!l.visible) continue;
        const double end = double(l.level3d) + l.thickness3d;
        low = std::min({low, double(l.level3d), end});
        high = std::max({high, double(l.level3d), end});
    }
    useLevels = low != 0 || high != 0;
    // Makes the stack an eighth as high as the view is wide: a range of 1000 in a view of 80000 is
    // scaled by 10. It never shrinks heights.
    heightScale = std::max(viewExtent / (useLevels ? high - low : 10000) * 0.125, 1.0);

    for (int n = 0; n <= count; n++) {
        const layer& l = layers::at(n);
        level& own = levels[n];
        own.shown = l.visible && (!useLevels || l.thickness3d != 0);
        // Without levels each layer is a flat sheet, 100 apart before scaling.
        own.top = own.bottom = (100.0 * n - 5) * heightScale;
        if (useLevels) {
            const auto [from, to] = std::minmax({double(l.level3d), double(l.level3d) + l.thickness3d});
            own.top = (1 - from) * heightScale;
            own.bottom = (-1 - to) * heightScale;
        }
        own.color = l.pen.color().rgb();
        // Hidden layers don't widen the range.
        if (!own.shown) continue;
        lowest = std::min({lowest, own.top, own.bottom});
        highest = std::max({highest, own.top, own.bottom});
    }
}

void layerStack::giveTurns() {
    std::set<double> lower, upper;
    for (level& l : levels) {
        if (!l.used) continue;
        l.turn = ++turns;
        lower.insert(l.top);
        upper.insert(l.bottom);
    }
    gap = std::min(smallestGap(lower), smallestGap(upper));
}

double layerStack::smallestGap(const std::set<double>& planes) {
    // Stays infinite with fewer than two different planes.
    double gap = INFINITY;
    for (auto next = planes.begin(); next != planes.end();)
        if (const double z = *next++; next != planes.end()) gap = std::min(gap, *next - z);
    return gap;
}

QRgb layerStack::sideColor(int layer) const {
    const QRgb c = at(layer).color;
    return qRgb(int(qRed(c) * 0.8), int(qGreen(c) * 0.8), int(qBlue(c) * 0.8));
}
