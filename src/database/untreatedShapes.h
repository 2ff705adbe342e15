#pragma once

#include "database/workContext.h"

#include <atomic>
#include <utility>

// How many shapes the work of a command leaves as they were because nothing would be left of them. Others may work in
// another window at the same time.
struct untreatedShapes {
    std::atomic<int> count = 0;

    untreatedShapes() : outer(std::exchange(workContext::own.untreated, this)) {}
    ~untreatedShapes() {
        workContext::own.untreated = outer;
        if (outer) outer->count += count;
    }
    untreatedShapes(const untreatedShapes&) = delete;
    untreatedShapes& operator=(const untreatedShapes&) = delete;

    static void add() {
        if (untreatedShapes* const own = workContext::own.untreated) own->count++;
    }

 private:
    untreatedShapes* const outer;
};
