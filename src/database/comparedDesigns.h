#pragma once

class cell;
struct cellPairs;

// References are equal when they place the same cell. While one of these lives, those of its thread also are when they
// place two cells of the same name and contents, at every depth: two designs never place the same one.
class comparedDesigns {
 public:
    comparedDesigns();
    ~comparedDesigns();
    comparedDesigns(const comparedDesigns&) = delete;
    comparedDesigns& operator=(const comparedDesigns&) = delete;

    static bool areEqual(cell* a, cell* b) { return a == b || (known && areEqualThere(a, b)); }

 private:
    static bool areEqualThere(cell* a, cell* b);
    static inline constinit thread_local cellPairs* known = nullptr;
    cellPairs* const outer;
};
