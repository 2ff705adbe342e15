#include "setup/seenColor.h"

#include "setup/setup.h"

#include <cstdlib>

seenColor::operator QColor() const {
    const QColor back = setup::backgroundColor;
    const auto isNear = [](int a, int b) { return std::abs(a - b) < 64; };
    if (!isNear(chosen.red(), back.red()) || !isNear(chosen.green(), back.green()) ||
        !isNear(chosen.blue(), back.blue()))
        return chosen;
    return qGray(back.rgb()) < 128 ? QColor(Qt::white) : QColor(Qt::black);
}
