/*
 * Keeps the measures that take() gathers statement by statement, in any order, and lets draw()
 * compute from them two metals and a grid of cuts centred on the origin.
 */
#include "formats/board/generatedVia.h"

#include "fileio/textValues.h"

#include <algorithm>
#include <cmath>

bool generatedVia::take(std::span<const QByteArrayView> statement) {
    if (statement.size() < 3) return false;
    const QByteArrayView keyword = statement[0];
    const auto values = statement.subspan(1);
    const auto numbers = [&values](std::span<double> to) {
        // Surplus values are ignored; entries without a value keep what they had.
        std::transform(values.begin(), values.begin() + std::min(values.size(), to.size()), to.begin(), numberIn);
        return true;
    };
    if (keyword == "LAYERS")
        return std::copy_n(values.begin(), std::min<std::size_t>(values.size(), 3), layers.begin());
    if (keyword == "CUTSIZE") return numbers(cutSize);
    if (keyword == "CUTSPACING") return numbers(spacing);
    if (keyword == "ORIGIN") return numbers(origin);
    if (keyword == "ENCLOSURE") return numbers(enclosure);
    if (keyword == "OFFSET") return numbers(offset);
    if (keyword != "ROWCOL") return false;
    numbers(rowsAndColumns);
    // Counts are whole and at least 1: "0 2.7" becomes one row and two columns.
    for (double& n : rowsAndColumns) n = std::max(1.0, std::trunc(n));
    return true;
}

void generatedVia::draw(const useRectangle& use) const {
    const auto [rows, columns] = rowsAndColumns;
    const double stepX = cutSize[0] + spacing[0], stepY = cutSize[1] + spacing[1];
    // There is one gap fewer than cuts: 3 columns of width 10 and spacing 20 give (3 * 30 - 20) /
    // 2 = 35, with cuts from -35, -5 and 25.
    const double halfWidth = (columns * stepX - spacing[0]) / 2, halfHeight = (rows * stepY - spacing[1]) / 2;
    // 0 and 2 are the index of the metal and also of its x value in `enclosure` and `offset`; y
    // follows it.
    for (int metal : {0, 2}) {
        const double x = origin[0] + offset[metal], y = origin[1] + offset[metal + 1];
        const double reachX = halfWidth + enclosure[metal], reachY = halfHeight + enclosure[metal + 1];
        use(layers[metal], x - reachX, y - reachY, x + reachX, y + reachY);
    }
    for (double row = 0; row < rows; ++row)
        for (double column = 0; column < columns; ++column) {
            // The offsets move the metals only, not the cuts.
            const double x = origin[0] - halfWidth + column * stepX, y = origin[1] - halfHeight + row * stepY;
            use(layers[1], x, y, x + cutSize[0], y + cutSize[1]);
        }
}
