#pragma once

#include <algorithm>
#include <cstdint>
#include <unordered_map>
#include <utility>
#include <vector>

class element;

// What the places of arrays join: for each place the nodes of the array's cell, and as which nodes of the placed cell
// they go on. A single reference keeps the same in its properties. Valid until the design changes.
class arrayNodes {
 public:
    struct joint {
        int node, inner;
    };

    template <typename function>
    void each(const element* array, const function& visit) const {  // visit(place, joint)
        if (const auto found = joints.find(array); found != joints.end())
            for (const auto& [place, j] : found->second) visit(place, j);
    }
    void add(const element* array, std::int64_t place, joint j) { joints[array].push_back({place, j}); }

    // Calls visit(joint) for each joint of a place, in the order of the placed cell's nodes. Places are counted column
    // by column.
    template <typename function>
    void each(const element* array, std::int64_t place, const function& visit) const {
        const auto found = joints.find(array);
        if (found == joints.end()) return;
        const auto& all = found->second;
        auto j = std::lower_bound(all.begin(), all.end(), place,
                                  [](const auto& entry, std::int64_t p) { return entry.first < p; });
        for (; j != all.end() && j->first == place; ++j) visit(j->second);
    }
    int outside(const element* array, std::int64_t place, int inner) const {  // -1: the node ends there
        int found = -1;
        each(array, place, [&](joint j) { found = j.inner == inner ? j.node : found; });
        return found;
    }

 private:
    std::unordered_map<const element*, std::vector<std::pair<std::int64_t, joint>>> joints;  // by their places
};
