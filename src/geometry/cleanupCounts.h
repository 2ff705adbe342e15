#pragma once

#include "database/workContext.h"

#include <atomic>
#include <utility>

// What the clean-up of polygons has done, for who reads a file: others may be read at the same time.
struct cleanupCounts {
    std::atomic<int> notNeededPoints = 0, selfIntersections = 0;
    std::atomic<int> vanished = 0;  // shapes of which nothing was left

    cleanupCounts() : outer(std::exchange(workContext::own.cleaned, this)) {}
    ~cleanupCounts() { workContext::own.cleaned = outer; }
    cleanupCounts(const cleanupCounts&) = delete;
    cleanupCounts& operator=(const cleanupCounts&) = delete;

 private:
    cleanupCounts* const outer;
};
