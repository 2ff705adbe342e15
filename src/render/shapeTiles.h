#pragma once

#include "database/elementRuns.h"
#include "render/dots.h"
#include "render/scratchList.h"

#include <cstdint>
#include <span>

// A run of elements by where they lie, in tiles of tiles. What falls into one pixel is drawn as one, and nothing where
// the pixels have all its colours already. So a cell with more shapes than pixels costs little more than its pixels,
// however it is placed, and looks as if every shape had been drawn.
class shapeTiles {
 public:
    // For places like the painter's, or of a smaller scale.
    shapeTiles(const chainPart& run, const raziveImagePainter* painter);
    shapeTiles(std::span<element* const> elements, const raziveImagePainter* painter);
    void paint(raziveImagePainter* painter);

 private:
    struct tile {
        dot look;
        std::uint32_t first = 0;                // of its tiles or, when it has none, of its pieces in their order
        std::uint32_t tiles = 0, elements = 0;  // how many
    };
    struct piece {
        dot look;
        element* source;
    };
    void take(std::span<element* const> found, const raziveImagePainter* painter);
    void divide(std::size_t number, std::span<std::uint32_t> some, const raziveImagePainter* painter);
    void paint(const tile& t, raziveImagePainter* painter) const;

    const double smallest;  // tile
    scratchList<piece> pieces;
    scratchList<std::uint32_t> order;  // of the pieces, when they have been sorted
    scratchList<tile> all;             // the first one holds the others
    scratchList<element*> others;      // that are larger than a pixel, or show beyond their place
};
