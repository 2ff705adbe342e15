#include "render/shapeTiles.h"

#include "render/elementRun.h"

#include <array>
#include <cmath>
#include <numeric>
#include <utility>

static constexpr int widest = 64;  // tiles across

shapeTiles::shapeTiles(const chainPart& run, const raziveImagePainter* painter) : smallest(painter->pixelSize / 4.0) {
    scratchList<element*> found;
    found.reserve(run.nodes);
    int left = run.nodes;
    for (const elementList* node = run.first; node && left > 0 && !painter->aborted(); node = node->nextElement, left--)
        if (node->thisElement) found.push_back(node->thisElement);
    take(found, painter);
}

shapeTiles::shapeTiles(std::span<element* const> elements, const raziveImagePainter* painter)
    : smallest(painter->pixelSize / 4.0) {
    take(elements, painter);
}

void shapeTiles::take(std::span<element* const> found, const raziveImagePainter* painter) {
    pieces.reserve(found.size());
    tile whole;
    for (std::size_t i = 0; i < found.size() && !painter->aborted(); i++) {
        constexpr std::size_t ahead = 16;
        if (i + ahead < found.size()) __builtin_prefetch(found[i + ahead]);
        const std::optional<dot> look = dotOf(found[i], painter);
        if (!look || (look->isLabelled && painter->labels)) {
            others.push_back(found[i]);
        } else if (look->isVisible) {
            pieces.push_back({*look, found[i]});
            whole.look.add(*look, painter->kind);
        }
    }
    whole.elements = std::uint32_t(pieces.size());
    if (!pieces.empty()) all.push_back(whole);
}

// Reaches each of so many, and soon some in all parts of them.
static std::size_t strideThrough(std::size_t count) {
    std::size_t stride = std::size_t(0.618 * double(count)) + 1;
    while (std::gcd(stride, count) > 1) stride++;
    return stride;
}

// Sorts the pieces of a tile into smaller ones. They are a part of those in the first tile.
void shapeTiles::divide(std::size_t number, std::span<std::uint32_t> some, const raziveImagePainter* painter) {
    if (painter->aborted()) return;
    const extent where = all[number].look.place;
    const std::uint32_t begin = all[number].first;
    const double width = double(where.upper.x()) - where.lower.x() + 1,
                 height = double(where.upper.y()) - where.lower.y() + 1;
    const double least = where.longerSide() > 2 * smallest ? smallest : where.longerSide() / 8;
    const double size =
        std::max({least, std::sqrt(width * height / double(some.size())), width / widest, height / widest});
    const int columns = std::max(int(width / size), 1), rows = std::max(int(height / size), 1);
    const double across = columns / width, upward = rows / height;
    scratchList<tile> parts;
    parts.resize(columns * rows);
    scratchList<std::uint16_t> tileOf;
    tileOf.reserve(some.size());
    for (const std::uint32_t i : some) {
        const dot& look = pieces[i].look;
        const int x = int((double(look.place.lower.x()) - where.lower.x()) * across),
                  y = int((double(look.place.lower.y()) - where.lower.y()) * upward);
        tileOf.push_back(std::uint16_t(y * columns + x));
        tile& t = parts[tileOf.back()];
        t.look.add(look, painter->kind);
        t.elements++;
    }
    const std::uint32_t first = std::uint32_t(all.size());
    std::uint32_t next = 0;
    const std::size_t apart = strideThrough(parts.size());
    for (std::size_t i = 0, at = 0; i < parts.size(); i++, at = (at + apart) % parts.size()) {
        tile& t = parts[at];
        t.first = begin + next;
        if (t.elements) all.push_back(t);
        t.first = std::exchange(next, next + t.elements);
    }
    scratchList<std::uint32_t> before;
    before.assign(some.begin(), some.end());
    for (std::size_t i = 0; i < before.size(); i++) some[parts[tileOf[i]].first++] = before[i];

    const std::uint32_t tiles = std::uint32_t(all.size()) - first;
    all[number].first = first;
    all[number].tiles = tiles;
    all[number].elements = 0;
    if (tiles == 1) return;  // they lie in one place

    constexpr std::uint32_t few = 2, many = 64;  // for a small tile, which may lie on the border of a pixel
    for (std::uint32_t i = first; i < first + tiles; i++)
        if (all[i].elements > (all[i].look.place.longerSide() > 2 * smallest ? few : many))
            divide(i, some.subspan(all[i].first - begin, all[i].elements), painter);
}

// At most places of most cells there is nothing to do: the pieces are sorted for the first one that is different.
void shapeTiles::paint(raziveImagePainter* painter) {
    if (!all.empty() && !painter->drawWhole(all[0].look)) {
        if (order.empty()) {
            order.resize(pieces.size());
            std::iota(order.begin(), order.end(), 0);
            divide(0, order, painter);
        }
        paint(all[0], painter);
    }
    for (element* e : others) paintElement(e, painter);
}

// Most tiles lie in one pixel. The others come later, when there may be nothing left to do for them. After a few, the
// pixels may have all colours.
void shapeTiles::paint(const tile& t, raziveImagePainter* painter) const {
    if (painter->aborted()) return;
    for (std::uint32_t i = 0; i < t.elements; i++) paintElement(pieces[order[t.first + i]].source, painter);
    std::array<const tile*, widest * widest> open;
    std::size_t count = 0;
    for (std::uint32_t i = 0; i < t.tiles; i++) {
        if (i % 8 == 7 && painter->drawWhole(t.look)) return;
        const tile& part = all[t.first + i];
        if (!painter->drawWhole(part.look)) open[count++] = &part;
    }
    for (std::size_t i = 0; i < count; i++)
        if (!painter->drawWhole(open[i]->look)) paint(*open[i], painter);
}
