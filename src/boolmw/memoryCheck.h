#pragma once

#include "boolmw/tiledRun.h"

#include <cstddef>
#include <new>

// Asked for each part of a result that may outgrow the memory. Not every list notices when there is none left.
class memoryCheck {
 public:
    void operator()() { at(parts++); }
    // The same for parts that several threads make, by their numbers.
    static void at(std::size_t part) {
        constexpr std::size_t often = 8192;  // a circle takes many times what a rectangle does
        if (part % often == often - 1 && tiledRun::memoryIsShort()) throw std::bad_alloc();
    }

 private:
    std::size_t parts = 0;
};
