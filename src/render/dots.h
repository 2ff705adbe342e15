#pragma once

#include "geometry/extent.h"

#include <cstdint>
#include <optional>

enum class composition;
class cell;
class element;
class raziveImagePainter;

// What lies within one pixel shows as a dot, in the colours of all its shapes.
struct dot {
    extent place;
    std::uint32_t color = 0;
    bool isVisible = false;

    void add(const dot& other, composition kind);
};

// How an element or a cell looks. Nothing when it is larger than a pixel or may show beyond its place, as letters and
// marks of a fixed size do.
std::optional<dot> dotOf(element* e, const raziveImagePainter* painter);
std::optional<dot> dotOf(cell* c, const raziveImagePainter* painter);
