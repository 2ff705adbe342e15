#pragma once

#include "database/changeMarks.h"

#include <QSet>

#include <cstdint>
#include <memory>
#include <new>
#include <utility>
#include <vector>

class cell;
class elementList;

// What a cell holds at a moment, its selection included. A state takes no copies: it knows the rows of neighbours that
// the cell consists of, and a row copies its elements when one of them is about to change, whoever does that
// (database/changeMarks.h). The next state has the same rows where nothing has changed. So an edit costs what lies
// around the changed elements, however large the cell is, and nobody says beforehand what he is going to do.
class cellState {
 public:
    cellState(cell* c, const cellState* before);  // as it is now; an earlier one of the cell saves work
    static std::vector<std::shared_ptr<cellState>> ofEach(const std::vector<std::pair<cell*, const cellState*>>& cells);
    cellState(const cellState&) = delete;
    cellState& operator=(const cellState&) = delete;
    ~cellState();

    // Gives cells what they held then. False: the memory didn't suffice to keep that for each. Where it doesn't suffice
    // now, all stay as they are.
    struct way {
        cell* of;
        const std::shared_ptr<cellState> to, now;
    };
    static bool restore(const std::vector<way>& cells);
    // Whether it still holds the same, whatever is selected; with the numbers of its nodes or without them.
    bool isOf(cell* c, bool withNodes = true) const;
    bool differsByMore(std::uint64_t than) const;  // elements, from the cell
    bool places(const QSet<cell*>& cells) const;   // whether an element does
    bool isLost() const;                           // there was no memory for a copy
    static std::uint64_t memory();                 // that all states take for copies

    // Some memory that nobody uses until there is no other: then it brings back what an edit has changed.
    static void keepReserve() noexcept;
    static void useReserveIfShort() noexcept;
    static bool useReserve() noexcept;  // false: it is gone
    // Does work that changes nothing yet. The machine may have memory that the program doesn't get.
    template <class Work>
    static auto withReserve(Work work) {
        try {
            return work();
        } catch (const std::bad_alloc&) {
            if (!useReserve()) throw;
        }
        return work();
    }

 private:
    struct nodes;
    class row;
    struct marks;
    struct part {
        std::shared_ptr<row> elements;
        std::shared_ptr<const marks> selected;  // null: none
    };
    struct change;
    class restoring;
    static void add(std::vector<part>& rows, elementList* node);
    static std::vector<part> rowsOf(cell* c);
    static std::vector<part> rowsOf(cell* c, const cellState& before);

    std::vector<part> parts;
};
