#pragma once

#include "boolmw/tiledRun.h"

#include <new>

// Asked for each part of a result that may outgrow the memory. Not every list notices when there is none left.
class memoryCheck {
 public:
    void operator()() {
        if (++parts % often == 0 && tiledRun::memoryIsShort()) throw std::bad_alloc();
    }

 private:
    static constexpr unsigned often = 8192;
    unsigned parts = 0;
};
