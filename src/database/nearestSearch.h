#pragma once

#include "database/elementRuns.h"
#include "geometry/rounding.h"

#include <QElapsedTimer>

#include <atomic>

// The search that picking and snapping share: the nearest element of a cell, with the rules for what takes part and for
// equal distances left to the caller. Elements that are surely farther away than the best one are not measured.
class nearestSearch {
 public:
    elementList* node = nullptr;  // of the best element
    double distance = 1.1e99;     // what elements on hidden layers report; above 1e99 nothing is found yet

    // A search that may give up looks at the clock once in so many elements.
    void limit(int elements) {
        clock.start();
        countdown = period = elements;
    }
    bool gaveUp() {
        if (period == 0 || --countdown > 0) return false;
        countdown = period;
        return clock.elapsed() > 140;
    }

    bool worthMeasuring(element* e, QPoint p) const { return distance > 1e99 || e->nearPoint(p, truncate(distance)); }

    void take(elementList* n, double d) {
        node = n;
        distance = d;
    }

 private:
    QElapsedTimer clock;
    int period = 0;
    int countdown = 0;
};

// Has look(search, node) see every element on all processors: true when the node is the best one so far. Those of each
// part of the cell are compared once more in their order, so the result is that of one search. False: it gave up.
template <class Search, class Look>
bool searchInRuns(elementList* first, Search* search, Look look) {
    std::map<int, std::vector<elementList*>> best;
    std::mutex mutex;
    std::atomic<bool> late = false;
    inRuns(first, [&, begin = *search](int number, elementList* node, int count) {
        Search own = begin;
        std::vector<elementList*> found;
        for (; count > 0 && !late; count--, node = node->nextElement) {
            if (!node->thisElement) continue;
            if (own.gaveUp()) late = true;
            if (look(own, node)) found.push_back(node);
        }
        const std::lock_guard guard(mutex);
        best[number] = std::move(found);
    });
    if (late) return false;
    for (const auto& [number, nodes] : best)
        for (elementList* node : nodes) look(*search, node);
    return true;
}
