/*
 * Numbers the connected areas of a picture and walks round them. The constructor marks the pixels,
 * fills small holes, then numbers the areas that are large enough, all by flood filling from one
 * label to another. follow relies on the finished labels: it scans for upper sides not walked yet
 * and goes along each such border once.
 */
#include "background/pixelAreas.h"

#include <limits>

// The highest values mark pixels in progress, out of the way of the area numbers, which count up
// from 1.
static constexpr unsigned shape = std::numeric_limits<unsigned>::max(), hole = shape - 1, other = shape - 2;

pixelAreas::pixelAreas(int width, int height, const std::function<bool(int, int)>& isShape, unsigned ignored)
    : width(width), height(height), labels(std::size_t(width) * height) {
    const auto forEach = [&](auto work) {
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++) work(x, y, labels[index(x, y)]);
    };
    forEach([&](int x, int y, label& l) { l = isShape(x, y) ? shape : hole; });
    forEach([&](int x, int y, label& l) {
        // The first fill counts a region and marks it as seen; the second turns it into shape if
        // it is too small. This comes before the areas are counted, so filled holes add to their
        // size.
        if (l == hole && fill(x, y, hole, other) < ignored) fill(x, y, other, shape);
    });
    label last = 0;
    forEach([&](int x, int y, label& l) {
        if (l != shape) return;
        // A dropped area gives its number back, so the numbers have no gaps.
        if (fill(x, y, shape, ++last) < ignored) fill(x, y, last--, other);
    });
    forEach([&](int, int, label& l) {
        if (l == other) l = 0;
    });
}

// Relabels the connected pixels, run by run, and counts them.
unsigned pixelAreas::fill(int x, int y, label from, label to) {
    unsigned count = 0;
    std::vector<QPoint> seeds{{x, y}};
    while (!seeds.empty()) {
        const QPoint seed = seeds.back();
        seeds.pop_back();
        label* row = &labels[index(0, seed.y())];
        if (row[seed.x()] != from) continue;
        int first = seed.x(), last = seed.x();
        while (first > 0 && row[first - 1] == from) first--;
        while (last + 1 < width && row[last + 1] == from) last++;
        std::fill(row + first, row + last + 1, to);
        count += unsigned(last - first + 1);
        for (int beside : {seed.y() - 1, seed.y() + 1}) {
            if (beside < 0 || beside >= height) continue;
            const label* neighbours = &labels[index(0, beside)];
            // One seed for each run of neighbours is enough, since the run is widened when its
            // turn comes.
            for (int i = first; i <= last; i++)
                if (neighbours[i] == from && (i == first || neighbours[i - 1] != from)) seeds.push_back({i, beside});
        }
    }
    return count;
}

void pixelAreas::follow(const std::function<void(ring)>& begin,
                        const std::function<void(QPoint, QPoint, bool)>& step) const {
    // Every border runs left along the upper side of some pixel, which tells the borders that were walked already.
    std::vector<bool> walked(labels.size());
    std::vector<bool> outlined;
    const auto walk = [&](const QPoint start, const QPoint startWay, int area) {
        QPoint corner = start, way = startWay;
        // A border can pass one corner twice, so the walk ends only when the direction is the
        // first one too.
        do {
            // The pixels beside a way from this corner, y being downward.
            const auto pixelAt = [&](QPoint a, QPoint b) {
                return corner + QPoint(a.x() + b.x() < 0 ? -1 : 0, a.y() + b.y() < 0 ? -1 : 0);
            };
            const QPoint left(way.y(), -way.x());
            const QPoint pixel = pixelAt(way, left);
            if (way.x() < 0) walked[index(pixel.x(), pixel.y())] = true;
            corner += way;
            const QPoint aheadLeft = pixelAt(way, left), aheadRight = pixelAt(way, -left);
            const QPoint before = way;
            // Left is tried first: where two pixels of an area meet only at a corner, the walk
            // stays with the one it follows.
            if (at(aheadLeft.x(), aheadLeft.y()) != area)
                way = left;
            else if (at(aheadRight.x(), aheadRight.y()) == area)
                way = -left;
            step(corner, pixel, way != before);
        } while (corner != start || way != startWay);
    };
    for (int y = 0; y < height; y++)
        for (int x = 0; x < width; x++) {
            const int area = at(x, y);
            if (!area || at(x, y - 1) == area || walked[index(x, y)]) continue;
            if (std::size_t(area) >= outlined.size()) outlined.resize(area + 1);
            // Row by row, the first border met is the outline; a later one belongs to a hole.
            const bool isHole = outlined[area];
            outlined[area] = true;
            begin({area, isHole});
            isHole ? walk({x + 1, y}, {-1, 0}, area) : walk({x, y}, {0, 1}, area);
        }
}
