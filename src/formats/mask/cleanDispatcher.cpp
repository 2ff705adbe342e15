/*
 * Cleans elements in blocks on several threads. handOver() puts the filled block into `waiting`
 * and goes on with an empty one; a worker cleans it without holding the lock and returns it to
 * `spare`. One mutex and one condition serve both sides. Lack of memory is noted in `exhausted`
 * and thrown from handOver() or finish(), in the caller's thread.
 */
#include "formats/mask/cleanDispatcher.h"

#include "database/element.h"
#include "setup/system.h"

#include <new>
#include <system_error>
#include <utility>

cleanDispatcher::cleanDispatcher() : filling(std::make_unique<block>()) {
    // From here on no block gets lost for want of memory.
    waiting.reserve(most);
    spare.reserve(most);
    workers.reserve(system::getProcessors());
}

cleanDispatcher::~cleanDispatcher() {
    cleanBlock(*filling, fill);
    {
        std::lock_guard guard(lock);
        finished = true;
    }
    changed.notify_all();
    for (std::thread& worker : workers) worker.join();
}

void cleanDispatcher::finish() {
    // Setting the count to 0 keeps the destructor from cleaning these elements again.
    cleanBlock(*filling, std::exchange(fill, 0));
    std::unique_lock guard(lock);
    // Counts blocks that wait and blocks being cleaned.
    changed.wait(guard, [this] { return underWay == 0; });
    if (exhausted) throw std::bad_alloc();
}

void cleanDispatcher::cleanBlock(const block& elements, int count) noexcept {
    try {
        for (int i = 0; i < count; ++i)
            if (elements[i]) elements[i]->clean();
    } catch (const std::bad_alloc&) {
        exhausted = true;
    }
}

// Small files never come here and start no thread.
void cleanDispatcher::handOver() {
    if (exhausted) throw std::bad_alloc();
    std::unique_lock guard(lock);
    try {
        if (int(workers.size()) < system::getProcessors()) workers.emplace_back(&cleanDispatcher::work, this);
    } catch (const std::system_error&) {  // the system gives no more; some are enough
        if (workers.empty()) throw std::bad_alloc();
    }
    changed.wait(guard, [this] { return underWay < most; });
    std::unique_ptr<block> next;
    if (spare.empty()) {
        // Allocated before anything changes hands, so a failure leaves the filled block in place.
        next = std::make_unique<block>();
    } else {
        next = std::move(spare.back());
        spare.pop_back();
    }
    waiting.push_back(std::exchange(filling, std::move(next)));
    fill = 0;
    ++underWay;
    changed.notify_all();
}

void cleanDispatcher::work() {
    std::unique_lock guard(lock);
    for (;;) {
        changed.wait(guard, [this] { return finished || !waiting.empty(); });
        // Even when finished, workers empty the queue first.
        if (waiting.empty()) return;
        std::unique_ptr<block> mine = std::move(waiting.back());
        waiting.pop_back();
        guard.unlock();
        cleanBlock(*mine, int(mine->size()));
        guard.lock();
        spare.push_back(std::move(mine));
        --underWay;
        changed.notify_all();
    }
}
