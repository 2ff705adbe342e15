#pragma once

#include <atomic>

// How often a thread has begun to change a design after another one had done so. Each thread counts only its own
// deletions: who keeps a pointer into a design without a lock looks at both numbers.
extern std::atomic<unsigned> changingThreads;
