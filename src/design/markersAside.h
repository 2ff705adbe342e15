#pragma once

#include "database/cell.h"
#include "database/reference.h"

#include <unordered_set>
#include <utility>
#include <vector>

// Layer operations read a design itself. While somebody has this, some references place nothing there: markers, which
// are no part of the layout (design/ruleMarkers.h). He has the design for a change, and begins no step of undo.
class markersAside {
 public:
    explicit markersAside(const std::unordered_set<reference*>& markers) {
        for (reference* r : markers) placed.emplace_back(r, std::exchange(r->refCell, &nothing));
    }
    ~markersAside() {
        for (const auto& [r, c] : placed) r->refCell = c;
    }
    markersAside(const markersAside&) = delete;
    markersAside& operator=(const markersAside&) = delete;

 private:
    cell nothing;
    std::vector<std::pair<reference*, cell*>> placed;
};
