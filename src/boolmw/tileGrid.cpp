#include "boolmw/tileGrid.h"

namespace {

// A shape's size on average, or five times that when some are far longer: few shapes should cross many tiles.
class sizes {
 public:
    void add(std::int64_t size) {
        sum += size;
        largest = std::max(largest, size);
        count++;
    }
    int tilesIn(std::int64_t length) const {
        const std::int64_t average = sum / count;
        const std::int64_t wanted = (largest > 100 * average ? 50 : 10) * average;
        return wanted > 999 ? int(std::clamp<std::int64_t>(length / wanted, 1, 200)) : 1;
    }

 private:
    std::int64_t sum = 0, largest = 0, count = 0;
};

std::int64_t tileSize(std::int64_t length, int tiles) { return (length / tiles + 100) / 100 * 100; }

}  // namespace

tileGrid::tileGrid(const QRect& region, const std::vector<placedShapes>& sources, int wantedNx, int wantedNy)
    : origin(rectangle::lower(region)) {
    std::size_t shapes = 0;
    sizes widths, heights;
    for (const placedShapes& source : sources)
        for (const placedShapes::item& i : source.items) {
            widths.add(std::int64_t(i.box.upper.x()) - i.box.lower.x());
            heights.add(std::int64_t(i.box.upper.y()) - i.box.lower.y());
            shapes++;
        }
    if (shapes == 0) return;
    nx = ny = 1;
    if (shapes > 500) {
        nx = widths.tilesIn(rectangle::width(region));
        ny = heights.tilesIn(rectangle::height(region));
        while (count() > 1 && shapes / count() <= 299) {
            nx = std::max(1, nx / 2);
            ny = std::max(1, ny / 2);
        }
    }
    if (wantedNx > 0) nx = std::min(wantedNx, most);
    if (wantedNy > 0) ny = std::min(wantedNy, most);
    width = tileSize(rectangle::width(region), nx);
    height = tileSize(rectangle::height(region), ny);
}
