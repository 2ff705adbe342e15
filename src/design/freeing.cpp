/*
 * Runs the given work at once when it is small or scripts have handles, and otherwise on a thread
 * of its own. Each thread owns the one before it, so waiting for the last waits for all.
 */
#include "design/freeing.h"

#include "database/scriptHandles.h"

#include <memory>
#include <mutex>
#include <system_error>
#include <thread>
#include <utility>

void freeParts(std::size_t count, std::function<void()> work) {
    constexpr std::size_t many = 10000;
    if (count < many || scriptHandles::any()) return work();
    static std::mutex mutex;
    static std::jthread last;  // ends after those before it
    const std::lock_guard guard(mutex);
    // Shared, because a thread that can't start takes its closure with it, and the work still has
    // to be done here.
    const auto shared = std::make_shared<const std::function<void()>>(std::move(work));
    try {
        last = std::jthread([shared, before = std::move(last)] { (*shared)(); });
    } catch (const std::system_error&) {  // the system gives no more threads
        (*shared)();
    }
}
