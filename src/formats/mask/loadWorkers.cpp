/*
 * Cleans polygon outlines beside the reading thread. Full blocks of polygons go through share()
 * into a waiting list, from which helping threads take them, and the reader too when the list is
 * full. An exception in a piece is kept and thrown again in the reader's thread by share() or
 * finish(). The block being filled belongs to the reader alone; the list and the counters are
 * guarded by the lock.
 */
#include "formats/mask/loadWorkers.h"

#include "database/polygon.h"
#include "geometry/cleanRing.h"
#include "setup/system.h"

#include <utility>

static void cleanPolygons(polygon* const* polygons, int count, Qt::FillRule rule) {
    for (int i = 0; i < count; ++i)
        if (polygons[i] && !polygons[i]->points.isRectangle())
            polygons[i]->points.change([rule](pointArray& ring) { cleanRing(ring, rule); });
}

loadWorkers::loadWorkers(Qt::FillRule rule) : rule(rule), filling(std::make_shared<block>()) { waiting.reserve(most); }

// A reader that fails comes here at once, and its design keeps what the file held before.
loadWorkers::~loadWorkers() {
    doRest();
    {
        const std::lock_guard guard(lock);
        finished = true;
    }
    // The threads are the last member and so are destroyed first, while the lock and conditions
    // they use still exist.
    more.notify_all();
}

void loadWorkers::finish() {
    doRest();
    std::unique_lock guard(lock);
    done.wait(guard, [this] { return underWay == 0; });
    if (failure) std::rethrow_exception(failure);
}

void loadWorkers::doRest() noexcept {
    attempt([this] { cleanPolygons(filling->data(), std::exchange(fill, 0), rule); });
    std::unique_lock guard(lock);
    while (!waiting.empty()) doNext(guard);
}

void loadWorkers::cleanRest() {
    const int count = std::exchange(fill, 0);
    // The piece shares ownership of its block, so the reader can go on filling a new one.
    const std::shared_ptr<block> full = std::exchange(filling, std::make_shared<block>());
    share([full, count, rule = rule] { cleanPolygons(full->data(), count, rule); });
}

void loadWorkers::attempt(const std::function<void()>& work) noexcept {
    try {
        work();
    } catch (...) {
        const std::lock_guard guard(lock);
        failure = std::current_exception();
    }
}

// Small files never come here and wake no thread.
void loadWorkers::share(std::function<void()> work) {
    std::unique_lock guard(lock);
    if (failure) std::rethrow_exception(failure);
    if (!others)
        others.emplace(system::getProcessors(), [this] {
            std::unique_lock guard(lock);
            while (more.wait(guard, [this] { return finished || !waiting.empty(); }), !waiting.empty()) doNext(guard);
        });
    while (waiting.size() == most) doNext(guard);
    waiting.push_back(std::move(work));
    more.notify_one();
}

void loadWorkers::doNext(std::unique_lock<std::mutex>& guard) {
    std::function<void()> mine = std::move(waiting.back());
    waiting.pop_back();
    ++underWay;
    // attempt() takes the same lock when work fails, so it must be free here.
    guard.unlock();
    attempt(mine);
    mine = nullptr;
    guard.lock();
    // finish() has emptied the list before it waits, so 0 then means that nothing is left.
    if (--underWay == 0) done.notify_all();
}
