#pragma once

#include "database/restingRuns.h"
#include "geometry/rectangle.h"
#include "geometry/rounding.h"

#include <QElapsedTimer>

#include <algorithm>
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

    bool found(double within) const { return distance <= within; }
    // An element at that distance is known: what is farther away needn't be found. nearPoint() may leave out what lies
    // just there.
    void lookWithin(double known) { distance = std::min(distance, known + 1); }
    double reached() const { return node ? distance : 1.1e99; }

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
template <class Chain, class Search, class Look>
bool searchInRuns(const Chain& chain, Search* search, Look look) {
    std::map<int, std::vector<elementList*>> best;
    std::mutex mutex;
    std::atomic<bool> late = false;
    std::atomic<double> nearest = 1.1e99;
    inRuns(chain, [&, begin = *search](int number, elementList* node, int count) {
        Search own = begin;
        own.lookWithin(nearest);
        std::vector<elementList*> found;
        for (; count > 0 && !late; count--, node = node->nextElement) {
            if (!node->thisElement) continue;
            if (own.gaveUp()) late = true;
            if (look(own, node)) found.push_back(node);
        }
        if (found.empty()) return;
        const std::lock_guard guard(mutex);
        best[number] = std::move(found);
        nearest = std::min(double(nearest), own.reached());
    });
    if (late) return false;
    for (const auto& [number, nodes] : best)
        for (elementList* node : nodes) look(*search, node);
    return true;
}

// The same for an element near a point: of a large cell only what lies around it, as long as there is something within
// reach, or a little farther away.
template <class Search, class Look>
bool searchAround(cell* c, QPoint p, int reach, Search* search, Look look) {
    if (!restingRuns::in(c).empty()) {
        const restingRuns& runs = *restingRuns::of(c);
        const int around = std::max(reach, truncate(runs.square() / 8));
        Search near = *search;
        if (!searchInRuns(runs.near(rectangle::grown(QRect(p, p), around + 2)), &near, look)) return false;
        if (near.found(around)) {
            *search = near;
            return true;
        }
    }
    return searchInRuns(c->firstElement, search, look);
}
