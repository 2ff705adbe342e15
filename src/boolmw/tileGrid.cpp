/*
 * Chooses how many tiles cover a region, and their size, from the number and lengths of the
 * shapes. Averages give a first proposal, tiles with too few shapes are merged, and wanted numbers
 * then replace the result. The sizes come last, as they depend on the final numbers.
 */
#include "boolmw/tileGrid.h"

// A shape's size on average, or five times that when some are far longer: few shapes should cross many tiles.
static int tilesIn(std::int64_t length, const shapeSizes::lengths& sizes, double count) {
    const double average = std::floor(sizes.sum / count);
    // With an average of 200 and a largest of 30000, tiles are 10000 wide: 100 of them for a
    // length of 1000000.
    const double wanted = (sizes.largest > 100 * average ? 50 : 10) * average;
    return wanted > 999 ? int(std::clamp(double(length) / wanted, 1.0, 200.0)) : 1;
}

// Rounds up to a multiple of 100, so that the tiles cover the length: 1000 in 3 tiles gives 400
// each.
static std::int64_t tileSize(std::int64_t length, int tiles) { return (length / tiles + 100) / 100 * 100; }

tileGrid::tileGrid(const QRect& region, const shapeSizes& shapes, int wantedNx, int wantedNy)
    : origin(rectangle::lower(region)) {
    // Without shapes there are no tiles: count() is 0.
    if (shapes.count == 0) return;
    nx = ny = 1;
    if (shapes.count > 500) {
        nx = tilesIn(rectangle::width(region), shapes.widths, shapes.count);
        ny = tilesIn(rectangle::height(region), shapes.heights, shapes.count);
        while (count() > 1 && shapes.count / count() < 300) {
            nx = std::max(1, nx / 2);
            ny = std::max(1, ny / 2);
        }
    }
    if (wantedNx > 0) nx = std::min(wantedNx, most);
    if (wantedNy > 0) ny = std::min(wantedNy, most);
    width = tileSize(rectangle::width(region), nx);
    height = tileSize(rectangle::height(region), ny);
}
