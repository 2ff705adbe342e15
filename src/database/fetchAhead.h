#pragma once

#include "database/elementRuns.h"

#include <cstddef>
#include <vector>

// Asks the memory for what comes soon, before a walk looks at one of many runs: they can be single elements that lie
// far apart.
inline void fetchAhead(const std::vector<chainPart>& runs, std::size_t next) {
    constexpr std::size_t ahead = 16;
    if (next + 2 * ahead < runs.size()) __builtin_prefetch(runs[next + 2 * ahead].first);
    if (next + ahead < runs.size()) __builtin_prefetch(runs[next + ahead].first->thisElement);
}
