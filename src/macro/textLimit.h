#pragma once

#include "macro/failure.h"

#include <QtGlobal>

#include <algorithm>
#include <utility>

// How long a text of a macro may become. One that doubles it again and again stops before it has used up the memory.
// While an object lives, the macros of its thread have less room.
class textLimit {
 public:
    explicit textLimit(qsizetype length) : before(std::exchange(most, std::min(most, length))) {}
    ~textLimit() { most = before; }
    textLimit(const textLimit&) = delete;
    textLimit& operator=(const textLimit&) = delete;

    static void check(qsizetype length) {
        if (length > most) throw failure::outOfMemory;
    }

 private:
    static inline constinit thread_local qsizetype most = 1 << 27;
    const qsizetype before;
};
