#include "render/raziveImageDispatcher.h"

#include "render/elementRun.h"
#include "render/raziveImage.h"
#include "render/raziveImagePainter.h"
#include "setup/system.h"

#include <chrono>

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

void raziveImageDispatcher::replacePainter() {
    for (auto& painter : painters) painter = raziveImagePainter::make(image);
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

static void paint(const raziveImageDispatcherTask& task, raziveImagePainter* painter) {
    painter->depth = task.depth;
    painter->colorMode = task.colorMode;
    painter->setTrans(task.trans);
    paintRun(task.first, painter, task.count);
}

void raziveImageDispatcher::work(std::unique_ptr<raziveImagePainter>* painter) {
    std::unique_lock guard(mutex);
    for (;;) {
        taskAdded.wait(guard, [this] { return stop || !tasks.empty(); });
        if (stop) return;
        const raziveImageDispatcherTask task = tasks.front();
        tasks.pop_front();
        waiting.store(int(tasks.size()), std::memory_order_relaxed);
        busy++;
        guard.unlock();
        paint(task, painter->get());
        guard.lock();
        if (--busy == 0 && tasks.empty()) allDone.notify_all();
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
