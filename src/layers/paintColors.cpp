#include "layers/layers.h"
#include "setup/setup.h"

#include <algorithm>

namespace {

// Turns 3D levels into ranks from 0 to 254: a higher level never has a lower rank.
class ranking {
 public:
    ranking() {
        const auto [low, high] = std::minmax_element(std::begin(layers::num), std::end(layers::num),
                                                     [](auto& a, auto& b) { return a.level3d < b.level3d; });
        lowest = std::min(low->level3d, 0);
        step = (std::max<double>(high->level3d, 1) - lowest) / 253;
        // Few levels reach beyond the top byte: then the highest one takes its last value.
        if (const double top = high->level3d - lowest + 1; top / step >= 255) step = top / 253;
    }
    std::uint32_t operator()(const layer& l) const { return std::uint32_t((l.level3d - lowest + 1) / step); }

 private:
    double lowest, step;
};

}  // namespace

void layers::calLayerColor() {
    const ranking rank;
    for (int n = 0; n < count; ++n) layerColor[n] = ((rank(num[n]) + 1) << 24) + (num[n].pen.color().rgb() & 0xffffff);
}

void layers::calLayerColorSurroundView() {
    const ranking rank;
    const QColor back = setup::backgroundColor;
    for (int n = 0; n < count; ++n) {
        const layer& l = num[n];
        const QRgb half =
            qRgb((back.red() + l.red()) / 2, (back.green() + l.green()) / 2, (back.blue() + l.blue()) / 2);
        // Rank 0 is the background's.
        layerColorSurroundView[n] = (std::max(rank(l), 1u) << 24) + (half & 0xffffff);
    }
}
