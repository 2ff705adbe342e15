#pragma once

#include "database/deletedParts.h"

#include <algorithm>
#include <initializer_list>
#include <vector>

// The parts that a macro has deleted one by one since its last larger change. Its variables are compared with them;
// otherwise the design would be searched for what each variable points at after every single deletion.
class knownDeletions {
 public:
    // `before`: what deletedParts was.
    void add(std::initializer_list<const void*> deleted, unsigned before) {
        constexpr std::size_t most = 10'000;  // looking through more takes longer than searching a design
        if (end() != before || parts.size() > most) {
            parts.clear();
            start = before;
        }
        if (deletedParts - before == deleted.size()) parts.insert(parts.end(), deleted);
    }
    // Whether every deletion after that value of deletedParts is known.
    bool reachBackTo(unsigned seen) const { return end() == deletedParts && seen - start <= parts.size(); }
    bool contain(const void* part, unsigned seen) const {
        return std::find(parts.begin() + (seen - start), parts.end(), part) != parts.end();
    }

 private:
    unsigned end() const { return start + unsigned(parts.size()); }

    unsigned start = 0;  // deletedParts before the first of them
    std::vector<const void*> parts;
};
