#pragma once

#include "database/workContext.h"

#include <atomic>
#include <utility>

// How many shapes the work of a command leaves as they were because nothing would be left of them, or because they are
// lines and texts without a width. Others may work in another window at the same time.
struct untreatedShapes {
    std::atomic<int> count = 0, withoutWidth = 0;
    std::atomic<bool> ofOtherDatatype = false;  // some aren't merged since masks have them on several layers

    untreatedShapes() : outer(std::exchange(workContext::own.untreated, this)) {}
    ~untreatedShapes() {
        workContext::own.untreated = outer;
        if (!outer) return;
        outer->count += count;
        outer->withoutWidth += withoutWidth;
        if (ofOtherDatatype) outer->ofOtherDatatype = true;
    }
    untreatedShapes(const untreatedShapes&) = delete;
    untreatedShapes& operator=(const untreatedShapes&) = delete;

    static void add() {
        if (untreatedShapes* const own = workContext::own.untreated) own->count++;
    }
    static void addWithoutWidth() {
        if (untreatedShapes* const own = workContext::own.untreated) own->withoutWidth++;
        add();
    }
    static void addOfOtherDatatype() {
        if (untreatedShapes* const own = workContext::own.untreated) own->ofOtherDatatype = true;
    }

 private:
    untreatedShapes* const outer;
};
