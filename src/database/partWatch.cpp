#include "database/partWatch.h"

#include "database/scriptHandles.h"

#include <array>
#include <cstdint>
#include <mutex>
#include <span>

static constinit std::mutex mutex;

static partWatch*& firstOf(const void* part) {
    static constinit std::array<partWatch*, 256> chains{};
    return chains[(std::uintptr_t(part) >> 4) * 0x9e3779b97f4a7c15 >> 56];
}

partWatch::partWatch(void* part) : part(part) {
    const std::lock_guard guard(mutex);
    link = &firstOf(part);
    next = *link;
    *link = this;
    if (next) next->link = &next;
    scriptHandles::hold(part);
}

partWatch::~partWatch() {
    const std::lock_guard guard(mutex);
    *link = next;
    if (next) next->link = link;
    if (!hasEnded()) scriptHandles::drop(part);
}

void partWatch::end(void* const* parts, std::size_t count) {
    const std::lock_guard guard(mutex);
    for (void* ended : std::span(parts, count))
        for (partWatch* watch = firstOf(ended); watch; watch = watch->next)
            if (watch->part == ended) {
                watch->part = nullptr;
                scriptHandles::drop(ended);
            }
}
