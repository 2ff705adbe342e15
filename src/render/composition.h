/*
 * Joins two 32-bit colours bit by bit or by their numbers; the order of the two matters only for
 * cover, where next replaces color.
 */
#pragma once

#include <algorithm>
#include <cstdint>

// How a pixel joins what lies below it.
enum class composition { cover, lighten, darken, highest };

inline std::uint32_t joined(std::uint32_t color, std::uint32_t next, composition kind) {
    switch (kind) {
        case composition::lighten:
            return color | next;
        case composition::darken:
            return color & next;
        case composition::highest:
            return std::max(color, next);
        case composition::cover:
            break;
    }
    return next;
}
