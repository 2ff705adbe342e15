#pragma once

#include <memory>
#include <vector>

// Which points of a path or polygon are selected. Costs one pointer while there are none, and keeps each mark with its
// point when points come and go before it. Beyond the last mark no point is selected.
class pointSelection {
 public:
    pointSelection() = default;
    pointSelection(const pointSelection& other) { *this = other; }
    pointSelection& operator=(const pointSelection& other);
    pointSelection(pointSelection&&) = default;
    pointSelection& operator=(pointSelection&&) = default;

    bool testBit(int i) const { return marks && i >= 0 && std::size_t(i) < marks->size() && (*marks)[i]; }
    void setBit(int i, bool on = true);
    void clearBit(int i) { setBit(i, false); }
    int count() const;  // how many are selected
    bool any() const { return count() > 0; }
    void clear() {
        if (marks) marks.reset();
    }
    void fill(int points);  // selects the first points and no other

    void insert(int i);       // a new unselected point stands at i
    void remove(int i);       // the point at i is gone
    void resize(int points);  // the marks of points from there on are gone

 private:
    std::unique_ptr<std::vector<bool>> marks;
};
