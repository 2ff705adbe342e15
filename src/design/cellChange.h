#pragma once

#include "database/restingRuns.h"

#include <QSet>

#include <cstddef>
#include <cstdint>
#include <functional>
#include <memory>
#include <vector>

class cell;
class element;
class elementList;

std::unique_ptr<element> exactCopy(element* e);  // with its selection, which element::copy() takes from texts

// What an edit makes of a cell: two states, of which the cell has one. Of the other only what is different is kept
// here, so it costs what was changed, however large the cell is.
class cellChange {
 public:
    // Before the edit. It may change and delete the elements that it touches, if any, and add new ones. The others have
    // to stay, though anything may be selected afterwards. What it is going to delete in any case leaves the cell here,
    // and its nodes empty: that costs no copies.
    using question = std::function<bool(element*)>;
    explicit cellChange(cell* c, const question& touched = {}, const question& doomed = {});
    ~cellChange();

    bool finish(cell* c);    // when the edit is over. False: others have gone, and there is no way back
    bool exchange(cell* c);  // gives the cell its other state. False: it isn't as this change has left it

    bool designWasModified = false;  // before the edit

    std::size_t size() const { return absent.size(); }  // elements that it holds
    // Before the edit is over: whether it touches nothing. Then: whether both states have the same elements.
    bool isEmpty() const { return absent.empty() && present.empty(); }
    bool places(const QSet<cell*>& cells) const;  // whether one of them does

 private:
    struct part {
        std::size_t place;  // in the order of all elements
        std::unique_ptr<element> held;
    };
    // Elements that lie in memory at equal distances, as most neighbours do.
    struct row {
        std::uintptr_t first;
        std::int64_t step;
        std::int64_t count;

        void pass(std::int64_t elements) {
            first += step * elements;
            count -= elements;
        }
    };
    // A row of nodes, and how many elements there are before and in it.
    struct stop {
        elementList* first;
        elementList* last;
        std::size_t begin, end;
        const restingRuns::run* rests = nullptr;  // where they are one
    };
    // Places of elements: from the first up to the second, from the third up to the fourth, and so on.
    using borders = std::vector<std::size_t>;
    static void add(std::vector<row>* rows, const element* e);
    static row rowOf(const restingRuns::run& r);  // stands for all its elements
    bool findResting(const elementList* node) const;
    void forgetDifferences(cell* c) const;
    bool takeSelection(cell* c, std::vector<stop>* stops);
    void swapSelection(cell* c, borders now, const std::vector<stop>& stops);

    std::vector<part> absent;          // of the other state
    std::vector<std::size_t> present;  // places of those that the cell has instead
    borders selected;                  // as a whole in the other state, among those that both have
    std::size_t elements = 0;          // of the cell
    bool finished = false;
    std::vector<row> staying;               // until then: the others, in their order,
    std::vector<restingRuns::run> resting;  // and the runs among them
    unsigned since = 0;
};
