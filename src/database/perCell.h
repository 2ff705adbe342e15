#pragma once

#include "database/bottomUp.h"

#include <unordered_map>

// The answers of the cells of a hierarchy to one question that each cell derives from the cells that it places. The
// outermost cell that is asked lets every cell below answer once, placed cells first; references that pass the question
// on find the answer here. So the cost follows the cells, not the ways through the hierarchy. Each thread asks for
// itself.
//
//     thread_local perCell<double> areas;
//     return areas.ask(this, layer, [&](cell* c) { ... sums over c's elements, whose references ask their cells ... });
template <class Answer>
class perCell {
 public:
    template <class Ask>
    Answer ask(cell* c, int about, Ask answer) {
        if (asking && about == subject) {
            const auto known = answers.find(c);
            return known != answers.end() ? known->second : Answer();  // missing only in a cycle
        }
        perCell outer = std::exchange(*this, perCell());
        asking = true;
        subject = about;
        bottomUp(c, [&](cell* below) { answers.insert_or_assign(below, answer(below)); });
        const Answer result = answers[c];
        *this = std::move(outer);
        return result;
    }

 private:
    bool asking = false;
    int subject = 0;
    std::unordered_map<cell*, Answer> answers;
};
