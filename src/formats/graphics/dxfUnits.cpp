/*
 * Relates the unit numbers of a DXF header to lengths in metres. One table serves both directions:
 * dxfUnitNumber finds the number for a length, while otherUnit and reportUnit tell when a file
 * states another unit than the one it was read in.
 */
#include "formats/graphics/dxfUnits.h"

#include "database/cell.h"
#include "design/layoutDesign.h"
#include "formats/graphics/dxf.h"
#include "formats/graphics/dxfReader.h"
#include "setup/notice.h"

#include <cmath>

// The units that DXF files may state. Many drawings state one that their author never looked at, so that the
// preference counts.

static constexpr struct {
    int number;
    const char* name;
    double metres;
} units[] = {
    {1, "inch", 0.0254},       {2, "ft", 0.3048},  {3, "mi", 1609.344}, {4, "mm", 1e-3},
    {5, "cm", 1e-2},           {6, "m", 1},        {7, "km", 1e3},      {8, "µinch", 2.54e-8},
    {9, "mil", 2.54e-5},       {10, "yd", 0.9144}, {11, "A", 1e-10},    {12, "nm", 1e-9},
    {13, "µm", 1e-6},          {14, "dm", 0.1},    {15, "dam", 10},     {16, "hm", 100},
    {21, "ft", 1200 / 3937.0},
};

// Relative to b, so that nanometres and miles are judged alike. The two kinds of ft differ by 2e-6
// only, so 1200/3937 finds number 2, the first match.
static bool isEqual(double a, double b) { return std::abs(a - b) < 1e-5 * b; }

static QString nameOf(double metres) {
    for (const auto& u : units)
        if (isEqual(metres, u.metres)) return QString::fromUtf8(u.name);
    return QString::number(metres, 'g', 6) + " m";
}

int dxfUnitNumber(double metres) {
    for (const auto& u : units)
        if (isEqual(metres, u.metres)) return u.number;
    return 0;
}

const char* dxfReader::otherUnit() const {
    // databaseunits / unit is the metres in a drawing unit: with 1e-9 / 0.001 = 1e-6, a file
    // stating 4 gets "mm" back.
    for (const auto& u : units)
        if (u.number == statedUnit && !isEqual(design->databaseunits / unit, u.metres)) return u.name;
    return nullptr;
}

void dxfReader::reportUnit(const char* stated) const {
    const QPoint lower = shown->minimum(), upper = shown->maximum();
    if (lower.x() > upper.x()) return;  // nothing was drawn
    const auto size = [this](int from, int to) {
        // Widened before the subtraction, as the difference of two ints can overflow.
        return QString::number((double(to) - from) * design->databaseunits * 1e6, 'g', 6);
    };
    addNotice(report, dxf::tr("The drawing says %1, but was read in %2: %3 x %4 µm.")
                          .arg(QString::fromUtf8(stated), nameOf(design->databaseunits / unit),
                               size(lower.x(), upper.x()), size(lower.y(), upper.y())));
}
