#include "formats/graphics/dxf.h"

#include <cmath>
#include <cstdlib>

// From 10 to 249 each ten numbers are the shades of one hue, 15 degrees apart; odd shades are half as saturated.
static QColor shade(int index) {
    static constexpr double brightness[] = {1.0, 0.65, 0.5, 0.3, 0.15};
    const double hue = (index / 10 - 1) * 15 / 60.0;
    const double value = 255 * brightness[index % 10 / 2], saturation = index % 2 ? 0.5 : 1.0;
    const auto part = [&](double sector) {
        // How far the hue lies from the sectors where this component is strongest.
        const double away = std::abs(std::remainder(hue - sector, 6));
        return int(value * (1 - saturation * std::clamp(away - 1, 0.0, 1.0)));
    };
    return QColor(part(0), part(2), part(4));
}

QColor dxf::getColor(int index) {
    static const QColor first[] = {{128, 128, 128}, {255, 0, 0},   {255, 255, 0},   {0, 255, 0},     {0, 255, 255},
                                   {0, 0, 255},     {255, 0, 255}, {255, 255, 255}, {128, 128, 128}, {192, 192, 192}};
    static constexpr int greys[] = {84, 118, 160, 192, 224, 0};
    if (index < 0 || index > 255) return first[0];
    if (index < 10) return first[index];
    if (index < 250) return shade(index);
    const int grey = greys[index - 250];
    return QColor(grey, grey, grey);
}

int dxf::bestColor(QColor color) {
    int best = 0, least = 1000;
    for (int i = 1; i <= 253; ++i) {
        const QColor c = getColor(i);
        const int distance =
            std::abs(c.red() - color.red()) + std::abs(c.green() - color.green()) + std::abs(c.blue() - color.blue());
        if (distance < least) {
            least = distance;
            best = i;
        }
    }
    return best;
}
