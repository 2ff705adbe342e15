#pragma once

#include "database/element.h"
#include "database/elementList.h"

#include <functional>

// Goes through a long chain on all processors: work(number, first, count) gets each run of nodes once. Runs are numbered
// in their order and done several at a time. A short chain is one run of the calling thread. Throws what the work
// throws, after the other runs.
void inRuns(elementList* first, const std::function<void(int, elementList*, int)>& work);

// The same for each element.
template <class Work>
void eachInRuns(elementList* first, Work work) {
    inRuns(first, [&work](int, elementList* node, int count) {
        for (; count > 0; count--, node = node->nextElement)
            if (node->thisElement) work(node->thisElement);
    });
}
