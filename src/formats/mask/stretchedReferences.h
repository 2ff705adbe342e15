#pragma once

#include <unordered_map>
#include <utility>

class designAside;
class element;
class errorreport;
class layoutDesign;

// References of a file that scale x and y of their cell differently, which those of a design can't.
class stretchedReferences {
 public:
    void add(const element* e, double fx, double fy) {
        if (fx != fy) factors[e] = {fx, fy};
    }
    void copy(const element* from, const element* to) {
        if (const auto found = factors.find(from); found != factors.end())
            factors[to] = found->second;
        else
            factors.erase(to);  // what was there before has gone
    }
    // Gives each of them a cell that has the factors in itself, when all references of the design know their cells.
    // What has none gets the mean factor. Cells that nothing places any more go.
    void resolve(layoutDesign* design, designAside* aside, errorreport* report);

 private:
    std::unordered_map<const element*, std::pair<double, double>> factors;
};
