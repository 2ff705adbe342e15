#pragma once

#include "database/changeMarks.h"

#include <QSet>

#include <cstdint>
#include <memory>
#include <utility>
#include <vector>

class cell;

// What a cell holds at a moment, its selection included. A state takes no copies: it knows the rows of neighbours that
// the cell consists of, and a row copies its elements when one of them is about to change, whoever does that
// (database/changeMarks.h). The next state has the same rows where nothing has changed. So an edit costs what lies
// around the changed elements, however large the cell is, and nobody says beforehand what he is going to do.
class cellState {
 public:
    cellState() = default;
    cellState(cell* c, const cellState* before);  // as it is now; an earlier one of the cell saves work
    cellState(cellState&&) noexcept = default;
    cellState& operator=(cellState&& other) noexcept {
        std::swap(parts, other.parts);
        taken = other.taken;
        return *this;
    }
    ~cellState();

    // Gives the cell what it held then. False: the memory didn't suffice to keep that. Where it doesn't suffice now,
    // the cell stays as it is.
    bool restore(cell* c, const cellState& now);
    bool isOf(cell* c) const;                      // whether it still holds the same, whatever is selected
    bool differsByMore(std::uint64_t than) const;  // elements, from the cell
    bool places(const QSet<cell*>& cells) const;   // whether an element does
    changeMarks::time takenAt() const { return taken; }
    static std::uint64_t memory();  // that all states take for copies

 private:
    class row;
    struct marks;
    struct part {
        std::shared_ptr<row> elements;
        std::shared_ptr<const marks> selected;  // null: none
    };
    struct change;

    std::vector<part> parts;
    changeMarks::time taken = 0;
};
