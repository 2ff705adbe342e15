#pragma once

#include "database/restingRuns.h"

#include <optional>

class layoutDesign;

// For as long as it lives, the calling thread's operations of the current cell cost what is selected, however large the
// cell is. For commands of the user, inside their lock, that keep to this:
// - they change and delete only what was selected, or what undo knows of besides, and add new elements;
// - they select by operations of the cell, not by those of its elements, except for new ones.
class onSelection {
 public:
    enum lock { reading, changing };  // or adding
    onSelection(layoutDesign& design, lock taken);
    ~onSelection();
    static void forget(layoutDesign& design);  // before anything else selects, and after any other change
    onSelection(const onSelection&) = delete;
    onSelection& operator=(const onSelection&) = delete;

 private:
    layoutDesign& design;
    std::optional<restingRuns::use> runs;
};
