#pragma once

#include "design/cellChange.h"

#include <vector>

// What undo takes back in one step: edits of a cell that came one after the other. Each touched something else.
class changeSeries {
 public:
    changeSeries(cellChange first, bool designWasModified) : designWasModified(designWasModified) {
        all.push_back(std::move(first));
    }
    const bool designWasModified;  // before the first one

    // The next edit begins. The one before is finished.
    void add(cellChange next) {
        all.push_back(std::move(next));
        searches = 0;
    }
    // Whether the last edit can go on.
    bool isOpen() const { return !all.back().isFinished(); }
    bool hasMany() const { return all.size() > 4; }  // so that the search for what rests pays for itself
    // Whether it leads back whatever happens to the cell from now on.
    bool isSafe() const { return all.back().isWhole(); }
    // As those of a single change, about all of them.
    bool finish(cell* c) { return !isTorn && all.back().finish(c); }
    bool exchange(cell* c);
    bool isEmpty() const;
    bool places(const QSet<cell*>& cells) const;
    bool touchesMore(std::uint64_t than, std::uint64_t nodes) const;
    std::uint64_t memory() const;

    // Whether a copy of the whole cell costs less than to go on with so many more elements.
    bool isLong(std::uint64_t nodes, std::uint64_t more) const;
    // Whether to look for one more element in the cell, to keep it alone. A long script would do that over and over.
    bool isWorthSearching() { return ++searches <= 32; }

 private:
    std::vector<cellChange> all;  // the last one is the next to be exchanged
    int searches = 0;             // since the last edit
    bool isTorn = false;          // the cell has a state between them, and there was no memory to leave it
};
