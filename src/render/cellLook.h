#pragma once

#include "geometry/affine.h"

#include <cstddef>
#include <cstdint>
#include <functional>

class cell;

// What one picture of a cell can be copied to: places where it is turned, scaled and coloured alike.
struct cellLook {
    cellLook(cell* c, const affine& m, int depth, std::uint8_t colorMode)
        : source(c), m11(m.m11), m12(m.m12), m21(m.m21), m22(m.m22), depth(depth), colorMode(colorMode) {}
    cell* source;
    double m11, m12, m21, m22;
    int depth;
    std::uint8_t colorMode;
    bool operator==(const cellLook&) const = default;
    struct hash {
        std::size_t operator()(const cellLook& l) const {
            std::size_t h = std::hash<cell*>()(l.source) + std::size_t(l.depth) * 4 + l.colorMode;
            for (double v : {l.m11, l.m12, l.m21, l.m22}) h = h * 31 + std::hash<double>()(v);
            return h;
        }
    };
    static constexpr std::size_t room = 32 << 20;  // pixels in all pictures of a thread
};
