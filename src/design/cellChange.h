#pragma once

#include "database/restingRuns.h"
#include "design/heldElements.h"

#include <QSet>

#include <cstddef>
#include <functional>
#include <vector>

class cell;
class element;
class elementList;

// What an edit makes of a cell: two states, of which the cell has one. Of the other only what is different is kept
// here, so it costs what was changed, however large the cell is.
class cellChange {
 public:
    // Before the edit. It may change and delete the elements that it touches, if any, and add new ones. The others have
    // to stay, though anything may be selected afterwards. What it is going to delete in any case leaves the cell here,
    // and its nodes empty: that costs no copies.
    using question = std::function<bool(element*)>;
    explicit cellChange(cell* c, const question& touched = {}, const question& doomed = {});

    // Between any state of a cell and one with these elements, whatever happens in between.
    explicit cellChange(heldElements all);
    bool isWhole() const { return everything; }

    bool finish(cell* c);  // when the edit is over. False: others have gone, and there is no way back
    // Gives the cell its other state. False: it isn't as this change has left it. Without the memory for that it stays
    // as it is.
    bool exchange(cell* c);

    bool isFinished() const { return finished; }
    std::size_t held() const { return absent.size(); }  // elements
    std::uint64_t memory() const { return absent.memory(); }
    bool touchesMore(std::uint64_t than, std::uint64_t nodes) const;  // elements than that, in a cell of so many nodes
    // Before the edit is over: whether it touches nothing. Then: whether both states have the same elements.
    bool isEmpty() const { return !everything && absent.size() == 0 && here.empty(); }
    bool places(const QSet<cell*>& cells) const { return absent.places(cells); }  // whether one of them does

 private:
    // Places of elements: from the first up to the second, from the third up to the fourth, and so on.
    using borders = std::vector<std::size_t>;
    class differences;
    struct stop;
    bool findResting(const elementList* node) const;
    static std::vector<stop> stopsOf(cell* c);
    struct changedRow;
    borders selectionNow(const std::vector<stop>& stops);
    void copyMarked(const std::vector<std::pair<std::size_t, element*>>& marked);
    void swapSelection(cell* c, borders now, const std::vector<stop>& stops);
    void forgetDifferences(cell* c, const std::vector<stop>& stops) const;
    std::vector<changedRow> changedRows(const std::vector<stop>& stops, newNodes* added, elementLink* atEnd) const;
    static void swapRows(cell* c, const std::vector<stop>& stops, std::vector<changedRow>& rows, elementList* atEnd);

    heldElements absent;       // of the other state,
    borders there;             // and their places in it
    borders here;              // places of those that the cell has instead
    borders selected;          // as a whole in the other state, among those that both have
    std::size_t elements = 0;  // of the cell
    bool finished = false;
    bool everything = false;                // differs
    elementRows staying;                    // until then: the others, in their order,
    std::vector<restingRuns::run> resting;  // and the runs among them
};
