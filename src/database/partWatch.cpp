/*
 * Keeps all watches in doubly linked chains, found by a hash of the part's address. A watch enters
 * its chain when it is made and leaves it when destroyed; end() walks the chain and marks those of
 * the part. Each hold() is matched by one drop(), from whichever comes first.
 */
#include "database/partWatch.h"

#include "database/scriptHandles.h"

#include <array>
#include <cstdint>
#include <mutex>
#include <span>

// Scripts may hold many parts, while threads delete others by the million.
static std::uint64_t hash(const void* part) { return (std::uintptr_t(part) >> 4) * 0x9e3779b97f4a7c15; }

static std::atomic<partWatch*>& firstOf(const void* part) {
    static constinit std::array<std::atomic<partWatch*>, 1 << 16> chains{};
    return chains[hash(part) >> 48];
}

static std::mutex& mutexOf(const void* part) {  // of its chain and others
    static constinit std::array<std::mutex, 1 << 6> mutexes{};
    // The top 6 bits of the hash that picks the chain, so a chain has one mutex.
    return mutexes[hash(part) >> 58];
}

partWatch::partWatch(void* part, user of) : part(part), of(of) {
    const std::lock_guard guard(mutexOf(part));
    link = &firstOf(part);
    next = link->load();
    if (next) next.load()->link = &next;
    *link = this;
    scriptHandles::hold(part);
}

partWatch::~partWatch() {
    const std::lock_guard guard(mutexOf(part));
    *link = next.load();
    if (next) next.load()->link = link;
    if (!ended) scriptHandles::drop(part);
}

void partWatch::end(void* const* parts, std::size_t count, user last) {
    for (void* gone : std::span(parts, count)) {
        const std::atomic<partWatch*>& first = firstOf(gone);
        // Parts whose chain is empty cost no lock.
        if (!first) continue;
        const std::lock_guard guard(mutexOf(gone));
        for (partWatch* watch = first; watch; watch = watch->next)
            if (watch->part == gone && watch->of <= last && !watch->ended.exchange(true)) scriptHandles::drop(gone);
    }
}
