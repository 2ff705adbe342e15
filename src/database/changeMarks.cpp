/*
 * Keeps the times at which stretches of memory last changed, so that a reader can ask later
 * whether what it relied on still holds. A watch collects the stretches that were read, close()
 * puts them in order and flags them, and isSince() compares their marks with a time. raise()
 * enters a change, but first calls the guards registered for the stretch, while the old contents
 * can still be kept.
 */
#include "database/changeMarks.h"

#include <algorithm>
#include <array>
#include <mutex>
#include <unordered_map>

constinit std::atomic<changeMarks::time> changeMarks::now{1}, changeMarks::latest{0}, changeMarks::latestSeen{0};
std::atomic<bool> changeMarks::watched[count];
changeMarks::time changeMarks::marks[2][count];
changeMarks::time changeMarks::areaMarks[2][count / inArea];

template <class Mark>
static void raiseTo(Mark&& place, std::uint64_t t) {
    // A failed exchange loads the present value into before, so the loop ends once another thread
    // has entered a later time. A mark never goes back.
    std::uint64_t before = place.load();
    while (before < t && !place.compare_exchange_weak(before, t)) {
    }
}

namespace {

// The guards over some of the stretches. Several, or threads would wait for each other.
struct post {
    std::mutex mutex;
    std::unordered_map<std::uint32_t, std::vector<changeMarks::guard*>> guards;
};

post& postOf(std::size_t stretch) {
    static auto& all = *new std::array<post, 256>;  // elements may outlive every static object
    return all[stretch % all.size()];
}

constinit thread_local int copies = 0;  // or other new elements, that are being made

}  // namespace

// A counter instead of a flag, so that these objects can be nested. It belongs to the thread, and
// changes by others are still noted.
changeMarks::copying::copying() { copies++; }
changeMarks::copying::~copying() { copies--; }

void changeMarks::raise(subject s, std::size_t i, time t) {
    if (copies) return;
    std::unique_lock<std::mutex> alone;
    if (s == contents) {
        post& here = postOf(i);
        alone = std::unique_lock(here.mutex);
        // Taken out of the map before the calls, so a guard is called once for this stretch. The
        // lock lasts until raise() returns: leave() waits for it, and keep must not take the lock
        // of the same post.
        const auto called = here.guards.extract(std::uint32_t(i));
        if (called)
            for (const guard* g : called.mapped()) g->keep();
    }
    // The area comes before its stretch, because isSince() asks the areas first and would miss a
    // stretch marked ahead of its area.
    raiseTo(std::atomic_ref(areaMarks[s][i / inArea]), t);
    raiseTo(std::atomic_ref(marks[s][i]), t);
    raiseTo(latest, now.load());  // who has just missed the marks looks again
    if (s != contents || !watched[i].exchange(false)) return;
    time last;
    do raiseTo(latestSeen, last = now.load());
    while (now != last);  // somebody may rely meanwhile on what he was to see here
}

changeMarks::guard::guard(watch w, std::function<void()> k) : pieces(std::move(w)), keep(std::move(k)) {
    try {
        for (const std::uint32_t i : pieces.stretches) {
            post& here = postOf(i);
            const std::lock_guard alone(here.mutex);
            here.guards[i].push_back(this);
        }
    } catch (...) {
        // No destructor runs for an object whose constructor throws, so the entries made so far
        // are removed here.
        leave();
        throw;
    }
    begin();
}

void changeMarks::guard::leave() {
    for (const std::uint32_t i : pieces.stretches) {
        post& here = postOf(i);
        const std::lock_guard alone(here.mutex);
        const auto found = here.guards.find(i);
        // raise() may already have taken the guards of this stretch.
        if (found == here.guards.end()) continue;
        std::erase(found->second, this);
        if (found->second.empty()) here.guards.erase(found);
    }
}

void changeMarks::watch::add(const void* piece, std::size_t size) {
    // Counts up to the last byte of the piece, so the size must be at least 1. Only the stretches
    // of both ends are noted.
    const std::size_t first = indexOf(piece), last = indexOf(static_cast<const char*>(piece) + size - 1);
    if (!stretches.empty() && stretches.back() == first && first == last) return;
    for (const std::size_t i : {first, last}) {
        // Looks back over four entries only, which is cheap; close() removes the remaining
        // duplicates.
        const auto latest = stretches.end() - std::min<std::ptrdiff_t>(stretches.size(), 4);
        if (std::find(latest, stretches.end(), i) == stretches.end())  // nodes and elements take turns
            stretches.push_back(std::uint32_t(i));
    }
}

void changeMarks::watch::close() {
    const auto tidy = [](std::vector<std::uint32_t>* all) {
        std::ranges::sort(*all);
        all->erase(std::unique(all->begin(), all->end()), all->end());
        all->shrink_to_fit();
    };
    tidy(&stretches);
    for (const std::uint32_t i : stretches)
        if (!watched[i].load(std::memory_order_relaxed)) watched[i] = true;
    // A short list is searched directly. For longer ones the areas serve as a first, coarser test.
    if (stretches.size() < inArea) return;
    for (const std::uint32_t i : stretches) areas.push_back(i / inArea);
    tidy(&areas);
}

void changeMarks::watch::add(const watch& other) {
    // The earlier start counts, so that no change seen by either watch is lost.
    start = std::min(start, other.start);
    stretches.insert(stretches.end(), other.stretches.begin(), other.stretches.end());
}

bool changeMarks::watch::isSince(subject s, time t) const {
    const auto later = [t](time* all) { return [=](std::uint32_t i) { return std::atomic_ref(all[i]).load() > t; }; };
    return (areas.empty() || std::ranges::any_of(areas, later(areaMarks[s]))) &&
           std::ranges::any_of(stretches, later(marks[s]));
}
