#pragma once

#include "database/edgeTree.h"
#include "geometry/boxIndex.h"

#include <cstdint>
#include <optional>
#include <vector>

class cell;
class element;

// Cuts the elements of a cell by its selected shapes, which go. Cropping keeps what lies inside of them, punching what
// lies outside. What isn't cut stays as and where it is, and so does all when one of the shapes has no outline.
class cellClipping {
 public:
    enum side { inside, outside };
    cellClipping(cell* c, side kept);

    void run();

 private:
    enum place { within, beside, across };  // of the selected shapes
    class cutting;

    void addCutters(element* e);
    place placeOf(element* e) const;
    place placeOf(const QRect& box) const;
    place placeOfSquare(int column, int row) const;
    place find(const QRect& box) const;
    bool covers(QPoint p) const;
    template <class Visit>
    void eachNear(const QRect& box, Visit visit) const {
        if (index) index->search(box, [&](int i) { visit(cutters[i]); });
    }

    cell* const owner;
    const side kept;
    bool isWhole = true;  // no cutter is missing
    std::vector<edgeTree> cutters;
    std::optional<boxIndex> index;  // of them

    // Most shapes lie in squares that the border doesn't touch. What is known of those around the cutters: 1 + place.
    static constexpr int squares = 256;
    QRect around;
    std::int64_t width = 1, height = 1;  // of a square
    mutable std::vector<char> known;
};
