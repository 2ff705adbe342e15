#pragma once

#include "geometry/extent.h"

#include <functional>

class cell;
class reference;
class txt;

// The place of all that a cell shows, with the letters of its texts. Labels keep their size in pixels, so that it holds
// for one scale.
struct shownExtent {
    extent growing;  // without labels
    extent all;

    extent in(const reference& r) const;
};

// Adds the letters of a text to one of both.
using addsLetters = std::function<void(const txt* t, shownExtent* shown)>;

// Of the selected elements only, where `top` has other ones, too. `shapesOf` measures a cell without letters.
shownExtent shownWithLetters(cell* top, bool isSelection, const std::function<extent(cell*)>& shapesOf,
                             const addsLetters& add);
// The same for a picture: where no letters stand out, it is exactly what the shapes of the cell take.
extent pictureExtent(cell* top, const addsLetters& add);
