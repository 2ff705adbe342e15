#pragma once

#include "database/knownRows.h"
#include "geometry/rectangle.h"
#include "geometry/rounding.h"

#include <QElapsedTimer>

#include <algorithm>
#include <atomic>
#include <limits>

// The search that picking and snapping share: the nearest element of a cell, with the rules for what takes part and for
// equal distances left to the caller. Elements that are surely farther away than the best one are not measured.
class nearestSearch {
 public:
    elementList* node = nullptr;  // of the best element
    double distance = 1.1e99;     // what elements on hidden layers report; above 1e99 nothing is found yet

    static constexpr int longest = 140;  // milliseconds that a search may take where the pointer moves

    // A search that may give up looks at the clock at first, and once in so many elements.
    void limit(int elements) {
        clock.start();
        period = elements;
    }
    bool gaveUp() {
        if (period == 0 || --countdown > 0) return false;
        countdown = period;
        return clock.elapsed() > longest;
    }

    bool worthMeasuring(element* e, QPoint p) const { return distance > 1e99 || e->nearPoint(p, truncate(distance)); }

    // An element at that distance is known: what is farther away needn't be found. nearPoint() may leave out what lies
    // just there.
    void lookWithin(double known) { distance = std::min(distance, known + 1); }
    double reached() const { return distance; }

    void take(elementList* n, double d) {
        node = n;
        distance = d;
    }

 private:
    QElapsedTimer clock;
    int period = 0;
    int countdown = 0;
};

// A place that far away, for who looks for one that is nearer than what was found. Anything is nearer than nowhere.
inline QPoint placeAt(int distance, QPoint p) {
    constexpr int nowhere = std::numeric_limits<int>::max();
    if (distance == nowhere) return QPoint(nowhere, nowhere);
    return QPoint(p.x() > 0 ? p.x() - distance : p.x() + distance, p.y());
}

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

// The same for an element near a point. Only the part is looked at that lies as near as the best one.
template <class Search, class Look>
bool searchAround(cell* c, QPoint p, Search* search, Look look, pickKinds kinds = everything) {
    const knownRows known = knownRows::found(c);
    if (known.empty()) return searchInRuns(c->firstElement, search, look);
    std::atomic<bool> late = false;
    const auto begin = [&, start = *search](double away) {
        Search own = start;
        own.lookWithin(away);
        return [&late, own, look](elementList* node) mutable {
            if (own.gaveUp()) late = true;
            look(own, node);
            return late ? 0 : own.reached();
        };
    };
    const std::vector<chainPart> near = known.nearest(p, kinds, begin, knownRows::one);
    return !late && searchInRuns(near, search, look);
}
