#pragma once

#include "database/element.h"
#include "database/elementList.h"

#include <array>
#include <functional>
#include <map>
#include <mutex>
#include <span>
#include <type_traits>
#include <utility>
#include <vector>

// From a node up to another one, or to the end of the chain. It has a node at least.
struct chainPart {
    elementList* first;
    const elementList* end;
    int nodes = 0;  // when somebody has counted them, and they are few enough for one run
};

// Goes through a long chain on all processors: work(number, first, count) gets each run of nodes once. Runs are
// numbered in their order and done several at a time. A short chain is one run of the calling thread. Throws what the
// work throws, after the other runs. None begins any more once the caller wants it to stop.
void inRuns(elementList* first, const std::function<void(int, elementList*, int)>& work,
            const std::function<bool()>& stops = {});
void inRuns(const std::vector<chainPart>& parts, const std::function<void(int, elementList*, int)>& work,
            const std::function<bool()>& stops = {});

// The same for each element, of a chain or of parts.
template <class Chain, class Work>
void eachInRuns(const Chain& chain, Work work) {
    inRuns(chain, [&work](int, elementList* node, int count) {
        for (; count > 0; count--, node = node->nextElement)
            if (node->thisElement) work(node->thisElement);
    });
}

// The same with many elements at a time: work(elements).
template <class Chain, class Work>
void crowdsInRuns(const Chain& chain, Work work) {
    inRuns(chain, [&work](int, elementList* node, int count) {
        std::array<element*, 64> crowd;
        for (std::size_t size = 0; count > 0; size = 0) {
            for (; count > 0 && size < crowd.size(); count--, node = node->nextElement)
                if (node->thisElement) crowd[size++] = node->thisElement;
            work(std::span<element* const>(crowd.data(), size));
        }
    });
}

// Lets add(result, element) see each element, or its node. Every run fills a result of its own; they come back in
// order.
template <class Result, class Chain, class Add>
std::vector<Result> gatherInRuns(const Chain& chain, Add add, const std::function<bool()>& stops = {}) {
    std::map<int, Result> runs;
    std::mutex mutex;
    const auto gather = [&](int number, elementList* node, int count) {
        Result own{};
        for (; count > 0; count--, node = node->nextElement) {
            if (!node->thisElement) continue;
            if constexpr (std::is_invocable_v<Add, Result&, elementList*>)
                add(own, node);
            else
                add(own, node->thisElement);
        }
        const std::lock_guard guard(mutex);
        runs.emplace(number, std::move(own));
    };
    inRuns(chain, gather, stops);
    std::vector<Result> all;
    for (auto& [number, own] : runs) all.push_back(std::move(own));
    return all;
}

// The same where each run makes a list: all of them as one.
template <class List, class Chain, class Add>
List listInRuns(const Chain& chain, Add add) {
    List all;
    for (const List& found : gatherInRuns<List>(chain, add)) all.insert(all.end(), found.begin(), found.end());
    return all;
}
