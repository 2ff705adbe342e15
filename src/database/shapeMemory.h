#pragma once

#include <cstddef>

// Memory for what a design holds by the million: elements, and the nodes of their lists. Pieces take no room beside
// their own, and those that are made one after another lie side by side, as they are walked later. Every thread may
// take and give; memory that no piece uses goes back to the system.
class shapeMemory {
 public:
    static void* take(std::size_t size);
    static void give(void* piece, std::size_t size) noexcept;
    static constexpr std::size_t largest = 256;  // what one takes at the most, unless it is rare
    static void freeSpares();                    // gives the system what shapes have left for the next ones
};
