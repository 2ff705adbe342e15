#include "formats/mask/cleanDispatcher.h"

#include "database/element.h"
#include "setup/system.h"

cleanDispatcher::cleanDispatcher() : filling(std::make_unique<block>()) {}

cleanDispatcher::~cleanDispatcher() {
    for (int i = 0; i < fill; ++i)
        if (element* e = (*filling)[i]) e->clean();
    {
        std::lock_guard guard(lock);
        finished = true;
    }
    changed.notify_all();
    for (std::thread& worker : workers) worker.join();
}

// Small files never come here and start no thread.
void cleanDispatcher::handOver() {
    std::unique_lock guard(lock);
    waiting.push_back(std::move(filling));
    ++underWay;
    if (int(workers.size()) < system::getProcessors()) workers.emplace_back(&cleanDispatcher::work, this);
    changed.notify_all();
    changed.wait(guard, [this] { return underWay < most; });
    if (spare.empty()) {
        filling = std::make_unique<block>();
    } else {
        filling = std::move(spare.back());
        spare.pop_back();
    }
    fill = 0;
}

void cleanDispatcher::work() {
    std::unique_lock guard(lock);
    for (;;) {
        changed.wait(guard, [this] { return finished || !waiting.empty(); });
        if (waiting.empty()) return;
        std::unique_ptr<block> mine = std::move(waiting.back());
        waiting.pop_back();
        guard.unlock();
        for (element* e : *mine)
            if (e) e->clean();
        guard.lock();
        spare.push_back(std::move(mine));
        --underWay;
        changed.notify_all();
    }
}
