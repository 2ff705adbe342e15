#include "formats/mask/loadWorkers.h"

#include "database/element.h"
#include "setup/system.h"

#include <new>
#include <system_error>
#include <utility>

static void cleanElements(element* const* elements, int count) {
    for (int i = 0; i < count; ++i)
        if (elements[i]) elements[i]->clean();
}

loadWorkers::loadWorkers() : filling(std::make_shared<block>()) {
    waiting.reserve(most);
    threads.reserve(system::getProcessors());
}

loadWorkers::~loadWorkers() {
    attempt([this] { cleanElements(filling->data(), fill); });
    {
        std::lock_guard guard(lock);
        finished = true;
    }
    more.notify_all();
    for (std::thread& thread : threads) thread.join();
}

void loadWorkers::finish() {
    attempt([this] { cleanElements(filling->data(), std::exchange(fill, 0)); });
    std::unique_lock guard(lock);
    done.wait(guard, [this] { return underWay == 0; });
    if (exhausted) throw std::bad_alloc();
}

void loadWorkers::cleanRest() {
    const int count = std::exchange(fill, 0);
    const std::shared_ptr<block> full = std::exchange(filling, std::make_shared<block>());
    share([full, count] { cleanElements(full->data(), count); });
}

void loadWorkers::attempt(const std::function<void()>& work) noexcept {
    try {
        work();
    } catch (const std::bad_alloc&) {
        exhausted = true;
    }
}

// Small files never come here and start no thread.
void loadWorkers::share(std::function<void()> work) {
    if (exhausted) throw std::bad_alloc();
    std::unique_lock guard(lock);
    try {
        if (int(threads.size()) < system::getProcessors()) threads.emplace_back(&loadWorkers::run, this);
    } catch (const std::system_error&) {  // the system gives no more; some are enough
        if (threads.empty()) throw std::bad_alloc();
    }
    done.wait(guard, [this] { return underWay < most; });
    waiting.push_back(std::move(work));
    ++underWay;
    more.notify_one();
}

void loadWorkers::run() {
    std::unique_lock guard(lock);
    for (;;) {
        more.wait(guard, [this] { return finished || !waiting.empty(); });
        if (waiting.empty()) return;
        std::function<void()> mine = std::move(waiting.back());
        waiting.pop_back();
        guard.unlock();
        attempt(mine);
        mine = nullptr;
        guard.lock();
        --underWay;
        done.notify_all();
    }
}
