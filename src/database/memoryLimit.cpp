/*
 * Tells a worker to stop when free memory is below the reserve and the program has grown by at
 * least much since begin(). Workers with a living pause are exempt, by a list that the threads
 * share.
 */
#include "database/memoryLimit.h"

#include "database/workerThread.h"
#include "setup/system.h"

#include <algorithm>
#include <chrono>
#include <fstream>
#include <mutex>
#include <vector>

#include <unistd.h>

static std::uint64_t taken() {
    std::uint64_t addresses = 0, pages = 0;
    std::ifstream("/proc/self/statm") >> addresses >> pages;
    return pages * std::uint64_t(sysconf(_SC_PAGESIZE));
}

static std::mutex mutex;  // guards what follows
static std::vector<workerThread*> goingOn;

memoryLimit::pause::pause() {
    const std::lock_guard guard(mutex);
    goingOn.push_back(workerThread::current());
}

memoryLimit::pause::~pause() {
    const std::lock_guard guard(mutex);
    // Takes out one entry, so nested pauses keep the worker listed until the last one ends.
    goingOn.erase(std::ranges::find(goingOn, workerThread::current()));
}

bool memoryLimit::isShort() { return system::freeMem() < reserve; }

void memoryLimit::begin() { before = taken(); }

bool memoryLimit::isReached(workerThread* by) {
    if (before == never) return false;
    using namespace std::chrono;
    const std::int64_t now = duration_cast<milliseconds>(steady_clock::now().time_since_epoch()).count();
    std::int64_t due = next;
    constexpr int often = 10;
    // Of threads that ask at once, the one whose exchange succeeds looks at the system, and the
    // others get false.
    if (now < due || !next.compare_exchange_strong(due, now + often)) return false;
    if (!isShort() || taken() < before + much) return false;
    const std::lock_guard guard(mutex);
    return std::ranges::find(goingOn, by) == goingOn.end();
}
