#include "render/raziveImageDispatcher.h"

#include "render/elementRun.h"
#include "render/raziveImage.h"
#include "render/raziveImagePainter.h"
#include "setup/system.h"

#include <algorithm>
#include <chrono>
#include <new>

raziveImageDispatcher::raziveImageDispatcher() = default;
raziveImageDispatcher::~raziveImageDispatcher() { unsetPainter(); }

void raziveImageDispatcher::setupPainter(raziveImage* target) {
    image = target;
    painters.resize(system::getProcessors());
    replacePainter();
    for (auto& painter : painters) threads.emplace_back(&raziveImageDispatcher::work, this, &painter);
}

void raziveImageDispatcher::unsetPainter() {
    {
        const std::lock_guard guard(mutex);
        stop = true;
    }
    taskAdded.notify_all();
    for (std::thread& t : threads) t.join();
    threads.clear();
    painters.clear();
}

// Where the last shape covers the others, tasks take turns: a picture must not change from one paint to the next.
void raziveImageDispatcher::replacePainter() {
    for (auto& painter : painters) painter = raziveImagePainter::make(image);
    inTurn = raziveImagePainter::wanted() == composition::cover;
}

void raziveImageDispatcher::resetPainter() {
    for (auto& painter : painters) {
        painter->depth = 0;
        painter->abort = image->paintAbort;
    }
}

void raziveImageDispatcher::resizePainter() {
    for (auto& painter : painters) painter->resize();
}

void raziveImageDispatcher::add(const raziveImageDispatcherTask& task) {
    {
        const std::lock_guard guard(mutex);
        tasks.push_back(task);
        waiting.store(int(tasks.size()), std::memory_order_relaxed);
    }
    taskAdded.notify_one();
}

// One element may hold as much as all others together, so whoever has much left shares it with those who have nothing.
void raziveImageDispatcher::paint(raziveImageDispatcherTask task, raziveImagePainter* painter) {
    constexpr int portion = 16;
    painter->depth = task.depth;
    painter->colorMode = task.colorMode;
    painter->setTrans(task.trans);
    const raziveImagePainter::ahead gathering(painter);
    while (task.first && task.count > 0 && !painter->aborted()) {
        task.first = paintRun(task.first, painter, std::min(task.count, portion));
        task.count -= portion;
        if (task.count <= portion || !somebodyWaits()) continue;
        raziveImageDispatcherTask half = task;
        half.count = task.count / 2;
        task.count -= half.count;
        for (int i = 0; half.first && i < task.count; i++) half.first = half.first->nextElement;
        if (half.first) add(half);
    }
}

void raziveImageDispatcher::work(std::unique_ptr<raziveImagePainter>* painter) {
    std::unique_lock guard(mutex);
    for (;;) {
        taskAdded.wait(guard, [this] { return stop || (!tasks.empty() && !(inTurn && busy > 0)); });
        if (stop) return;
        const raziveImageDispatcherTask task = tasks.front();
        tasks.pop_front();
        waiting.store(int(tasks.size()), std::memory_order_relaxed);
        idle.store(int(painters.size()) - ++busy, std::memory_order_relaxed);
        guard.unlock();
        try {
            paint(task, painter->get());
        } catch (const std::bad_alloc&) {  // the picture lacks what found no memory
        }
        guard.lock();
        idle.store(int(painters.size()) - --busy, std::memory_order_relaxed);
        if (busy == 0 && tasks.empty()) allDone.notify_all();
    }
}

void raziveImageDispatcher::waitFinished() {
    std::unique_lock guard(mutex);
    allDone.wait(guard, [this] { return busy == 0 && tasks.empty(); });
}

void raziveImageDispatcher::waitFinishedReduceDetails() {
    using namespace std::chrono_literals;
    std::unique_lock guard(mutex);
    while (!allDone.wait_for(guard, 600ms, [this] { return busy == 0 && tasks.empty(); }))
        if (detailLevel < 6) setDetailLevel(detailLevel + 1);
}

void raziveImageDispatcher::setDetailLevel(std::uint8_t level) {
    for (auto& painter : painters) painter->detail = level;
    detailLevel = level;
}
