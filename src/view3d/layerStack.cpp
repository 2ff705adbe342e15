#include "layers/layers.h"
#include "view3d/scene3d.h"

#include <algorithm>
#include <utility>

layerStack::layerStack(double viewExtent) {
    double low = 0, high = 0;
    for (const layer& l : layers::num) {
        if (!l.visible) continue;
        const double end = double(l.level3d) + l.thickness3d;
        low = std::min({low, double(l.level3d), end});
        high = std::max({high, double(l.level3d), end});
    }
    useLevels = low != 0 || high != 0;
    heightScale = std::max(viewExtent / (useLevels ? high - low : 10000) * 0.125, 1.0);

    for (int n = 0; n <= count; n++) {
        const layer& l = layers::at(n);
        level& own = levels[n];
        own.shown = l.visible && (!useLevels || l.thickness3d != 0);
        own.top = own.bottom = (100.0 * n - 5) * heightScale;
        if (useLevels) {
            own.top = (1.0 - l.level3d) * heightScale;
            own.bottom = (-1.0 - l.level3d - l.thickness3d) * heightScale;
            if (l.thickness3d < 0) std::swap(own.top, own.bottom);
        }
        own.color = l.pen.color().rgb();
        if (!own.shown) continue;
        lowest = std::min({lowest, own.top, own.bottom});
        highest = std::max({highest, own.top, own.bottom});
    }
}

void layerStack::giveTurns() {
    for (level& l : levels)
        if (l.used) l.turn = ++turns;
}

QRgb layerStack::sideColor(int layer) const {
    const QRgb c = at(layer).color;
    return qRgb(int(qRed(c) * 0.8), int(qGreen(c) * 0.8), int(qBlue(c) * 0.8));
}
