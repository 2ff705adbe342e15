#pragma once

#include "database/workContext.h"
#include "macro/failure.h"

#include <QtGlobal>

#include <algorithm>
#include <utility>

// How long a text of a macro may become. One that doubles it again and again stops before it has used up the memory.
// While an object lives, the macros of its thread have less room.
class textLimit {
 public:
    explicit textLimit(qsizetype length)
        : before(
              std::exchange(workContext::own.longestText, std::min<qsizetype>(workContext::own.longestText, length))) {}
    ~textLimit() { workContext::own.longestText = before; }
    textLimit(const textLimit&) = delete;
    textLimit& operator=(const textLimit&) = delete;

    static void check(qsizetype length) {
        if (length > workContext::own.longestText) throw failure::outOfMemory;
    }

 private:
    const qsizetype before;
};
