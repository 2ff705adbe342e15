#pragma once

#include "database/cell.h"
#include "database/element.h"

#include <unordered_set>
#include <vector>

// Visits a cell and all cells below it, each once and after the cells that it places. Cells for which enter is false
// are left out with what only they place. Needs no recursion, so that no file can exhaust the stack.
template <class Enter, class Visit>
void bottomUp(cell* top, Enter enter, Visit visit) {
    struct place {
        cell* c;
        std::vector<cell*> below;
        std::size_t next = 0;
    };
    std::vector<place> path;
    std::unordered_set<cell*> seen;
    const auto open = [&](cell* c) {
        if (c && enter(c) && seen.insert(c).second) path.push_back({c, c->placedCells()});
    };
    open(top);
    while (!path.empty()) {
        place& here = path.back();
        if (here.next < here.below.size()) {
            open(here.below[here.next++]);
            continue;
        }
        visit(here.c);
        path.pop_back();
    }
}

template <class Visit>
void bottomUp(cell* top, Visit visit) {
    bottomUp(
        top, [](cell*) { return true; }, visit);
}
