#pragma once

#include "database/cell.h"
#include "geometry/extent.h"
#include "render/raziveImagePainter.h"

#include <algorithm>

// How large a painter draws a cell or a place, in pixels, however it is turned.
struct shownSize {
    double longerSide, pixels;
    shownSize(cell* c, const raziveImagePainter* painter) : shownSize(c->paintedExtent(), painter) {}
    shownSize(const extent& place, const raziveImagePainter* painter) {
        const double scale = painter->trans.magnification;
        const double width = (double(place.upper.x()) - place.lower.x()) * scale;
        const double height = (double(place.upper.y()) - place.lower.y()) * scale;
        longerSide = std::max(width, height);
        pixels = (width + 1) * (height + 1);
    }
};
