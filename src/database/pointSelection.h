#pragma once

#include <vector>

// Which points of a path or polygon are selected. Keeps each mark with its point when points come and go before it.
// Beyond the last mark no point is selected. A design has shapes by the million and few of them have marks: those lie
// in a table, and a shape has one byte for them.
class pointSelection {
 public:
    pointSelection() = default;
    pointSelection(const pointSelection& other) { *this = other; }
    pointSelection& operator=(const pointSelection& other);
    ~pointSelection() { clear(); }

    bool testBit(int i) const { return marked && isSet(i); }
    void setBit(int i, bool on = true);
    void clearBit(int i) { setBit(i, false); }
    int count() const { return marked ? countMarks() : 0; }  // how many are selected
    bool any() const { return count() > 0; }
    void clear() {
        if (marked) forget();
    }
    void fill(int points);  // selects the first points and no other

    void insert(int i);       // a new unselected point stands at i
    void remove(int i);       // the point at i is gone
    void resize(int points);  // the marks of points from there on are gone

 private:
    using bits = std::vector<bool>;
    template <class Use>
    auto withMarks(Use use) const;  // new ones when there are none
    template <class Edit>
    void change(Edit edit);
    bool isSet(int i) const;
    int countMarks() const;
    void forget();

    bool marked = false;  // whether there are some in the table
};
