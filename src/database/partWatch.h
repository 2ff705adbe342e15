#pragma once

#include <atomic>
#include <cstddef>

// Knows whether a part is still there: whatever tells scriptHandles of its end. Another part that gets its address
// later is no business of a watch. The variables of macros have one each, so that there are few.
class partWatch {
 public:
    explicit partWatch(void* part);
    ~partWatch();
    partWatch(const partWatch&) = delete;
    partWatch& operator=(const partWatch&) = delete;

    bool hasEnded() const { return !part.load(std::memory_order_relaxed); }

    // For all watches of some parts, from any thread.
    static void end(void* const* parts, std::size_t count);

 private:
    std::atomic<void*> part;
    partWatch* next;
    partWatch** link;  // which leads here
};
