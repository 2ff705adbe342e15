/*
 * Steps a cell through a run of edits as a unit, the last one first, then turns the run round so
 * that the next call leads the opposite way. A run that stops halfway is stepped back; if that
 * fails too, later exchanges are refused. The other functions ask or sum up the single edits.
 */
#include "design/changeSeries.h"

#include <QScopeGuard>

#include <algorithm>
#include <numeric>

// All or none.
bool changeSeries::exchange(cell* c) {
    if (isTorn) return false;
    auto next = all.rbegin();
    {
        auto goBack = qScopeGuard([&] {
            // Counts as torn until the way back is complete, so a bad_alloc inside the loop leaves
            // the mark set.
            isTorn = next != all.rbegin();
            try {
                while (next != all.rbegin() && std::prev(next)->exchange(c)) --next;
                isTorn = next != all.rbegin();
            } catch (const std::bad_alloc&) {
            }
        });
        for (; next != all.rend() && next->exchange(c); ++next)
            if (restingRuns* runs = next->isWhole() ? restingRuns::of(c) : nullptr; runs && next + 1 != all.rend())
                runs->find();
        if (next != all.rend()) return false;
        goBack.dismiss();
    }
    // Edits 1, 2, 3 were exchanged as 3, 2, 1; stored in that order now, the next call begins with
    // 1.
    std::ranges::reverse(all);
    return true;
}

bool changeSeries::isEmpty() const { return std::ranges::all_of(all, &cellChange::isEmpty); }

bool changeSeries::places(const QSet<cell*>& cells) const {
    return std::ranges::any_of(all, [&cells](const cellChange& c) { return c.places(cells); });
}

static constexpr std::size_t few = 16;  // changes, which take a moment in the largest cell

bool changeSeries::touchesMore(std::uint64_t than, std::uint64_t nodes) const {
    return all.size() > few ||
           std::ranges::any_of(all, [=](const cellChange& c) { return c.touchesMore(than, nodes); });
}

std::uint64_t changeSeries::memory() const {
    return std::accumulate(all.begin(), all.end(), std::uint64_t(0),
                           [](std::uint64_t sum, const cellChange& c) { return sum + c.memory(); });
}

bool changeSeries::isLong(std::uint64_t nodes, std::uint64_t more) const {
    // With 8,000,000 nodes a series is long from 32 edits on, or when more than 1,000,000 are
    // held; small cells keep the floor of 16 edits.
    const std::uint64_t most = std::max<std::uint64_t>(few, nodes / 250'000);
    std::uint64_t held = more;
    for (const cellChange& c : all) held += c.held();
    return all.size() >= most || held > nodes / 8;
}
