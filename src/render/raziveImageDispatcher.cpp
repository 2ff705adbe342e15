/*
 * Spreads the painting of one picture over a pool of threads that share a queue of tasks. A task
 * is a function; add puts it into the queue, serve waits for it, and paintNext runs it with the
 * painter of that thread. Two atomic counters let a painting thread see that others are idle, and
 * paintRuns then hands them half of what it has left. In an ordered picture tasks get rising part
 * numbers instead, and the newest is painted first. Without threads, whoever waits for the end
 * paints the queue himself.
 */
#include "render/raziveImageDispatcher.h"

#include "database/cell.h"
#include "database/fetchAhead.h"
#include "database/knownRows.h"
#include "geometry/rounding.h"
#include "render/elementRun.h"
#include "render/raziveImage.h"
#include "render/raziveImagePainter.h"
#include "setup/system.h"

#include <QScopedValueRollback>

#include <algorithm>
#include <chrono>
#include <exception>
#include <optional>
#include <system_error>

raziveImageDispatcher::raziveImageDispatcher(raziveImage* target) : image(target) {}
raziveImageDispatcher::~raziveImageDispatcher() { unsetPainter(); }

void raziveImageDispatcher::setupPainter() {
    // All entries exist before the first thread starts: each thread keeps the address of its own,
    // and growing the vector later would move them.
    painters.resize(system::getProcessors());
    replacePainter();
    try {
        for (auto& painter : painters) threads.emplace_back([this, p = &painter] { serve(p); });
    } catch (const std::system_error&) {  // the system gives no more: some are enough
        painters.resize(threads.size());
    }
}

void raziveImageDispatcher::unsetPainter() {
    {
        const std::lock_guard guard(mutex);
        // Set under the mutex, so that a thread about to sleep can't miss it. Tasks still in the
        // queue are left undone.
        stop = true;
    }
    taskAdded.notify_all();
    for (std::thread& t : threads) t.join();
    threads.clear();
    painters.clear();
}

void raziveImageDispatcher::replacePainter() {
    for (auto& painter : painters) painter = raziveImagePainter::make(image);
    isOrdered = raziveImagePainter::wanted() == composition::cover;
}

void raziveImageDispatcher::resetPainter() {
    parts = 1;
    image->painter->part = raziveImagePainter::onlyPart;
    for (auto& painter : painters) {
        painter->placed = {};
        painter->heaps = {};
        painter->depth = 0;
        painter->abort = image->paintAbort;
    }
}

void raziveImageDispatcher::resizePainter() {
    for (auto& painter : painters) painter->resize();
}

// Where the last shape covers the others, each task is a part of the picture, and what the painter of the picture draws
// between two of them another one. When all numbers have been given, what there is becomes the ground for the rest.
void raziveImageDispatcher::number(task* next) {
    constexpr std::uint32_t most = 254;
    // Each call uses two numbers: from 1 the task gets 2 and the painter of the picture 3, then
    // come 4 and 5. At 253 the next pair would pass the limit, and the count starts again.
    if (parts + 2 > most) {
        std::unique_lock guard(mutex);
        // A running task counts as busy, so a call from within one would wait for itself.
        allDone.wait(guard, [this] { return busy == 0 && tasks.empty(); });
        auto* const pixels = reinterpret_cast<std::uint32_t*>(image->buffer.bits());
        for (qsizetype i = 0; i < qsizetype(image->buffer.width()) * image->buffer.height(); i++) pixels[i] &= 0xFFFFFF;
        parts = 1;
    }
    next->part = ++parts << 24;
    image->painter->part = ++parts << 24;
}

void raziveImageDispatcher::add(work paint) {
    task next{std::move(paint)};
    // Comes before the lock, since number may have to take the same mutex.
    if (isOrdered && !threads.empty()) number(&next);
    {
        const std::lock_guard guard(mutex);
        tasks.push_back(std::move(next));
        waiting.store(int(tasks.size()), std::memory_order_relaxed);
    }
    taskAdded.notify_one();
}

// What lies behind so many elements of the first run or, where there are many runs, their second half.
static std::vector<chainPart> takeHalf(std::vector<chainPart>* runs, std::size_t next, int portion) {
    const std::size_t left = runs->size() - next;
    std::vector<chainPart> half;
    // With 40 runs left and a portion of 16, the last 20 are handed over.
    if (left > std::size_t(portion)) {
        const auto middle = runs->end() - std::ptrdiff_t(left / 2);
        half.assign(middle, runs->end());
        runs->erase(middle, runs->end());
    } else if (chainPart& run = (*runs)[next]; run.nodes > portion) {
        chainPart rest = run;
        // Of 101 elements the new run gets 50 and the old one keeps 51, which skip passes over to
        // find where the new one starts.
        rest.nodes /= 2;
        run.nodes -= rest.nodes;
        rest.first = skip(rest.first, run.nodes);
        if (rest.first) half.push_back(rest);
    }
    return half;
}

// Leaves out what later parts of the picture have covered by now.
static void paintUncovered(const std::vector<chainPart>& runs, const measuredRuns& known, raziveImagePainter* painter) {
    const auto isOpen = [painter](const extent& place) { return !painter->isCovered(place); };
    for (std::size_t i = 0; i < runs.size() && !painter->aborted(); i++) {
        if (!known[i]) {
            paintRun(runs[i].first, painter, runs[i].nodes);
            continue;
        }
        const std::vector<chainPart> open = known[i]->seen(isOpen);
        for (std::size_t k = 0; k < open.size(); k++) {
            fetchAhead(open, k);
            paintRun(open[k].first, painter, open[k].nodes);
        }
    }
}

void raziveImageDispatcher::add(const paintPlace& place, std::vector<chainPart> runs, measuredRuns known) {
    // Only runs without known places go through paintRuns, which can split them; the others stay
    // in one task.
    if (known.empty()) return add(atPlace(place, std::move(runs)));
    add([place, runs = std::move(runs), known = std::move(known)](raziveImagePainter* painter) {
        painter->standAt(place);
        paintUncovered(runs, known, painter);
    });
}

raziveImageDispatcher::work raziveImageDispatcher::atPlace(const paintPlace& place, std::vector<chainPart> runs) {
    return [this, place, runs = std::move(runs)](raziveImagePainter* painter) mutable {
        paintRuns(place, std::move(runs), painter);
    };
}

// One element may hold as much as all others together, so whoever has much left shares it with those who have nothing.
void raziveImageDispatcher::paintRuns(const paintPlace& place, std::vector<chainPart> runs,
                                      raziveImagePainter* painter) {
    painter->standAt(place);
    for (std::size_t next = 0; next < runs.size() && !painter->aborted();) {
        fetchAhead(runs, next);
        chainPart& run = runs[next];
        const int portion = run.first->thisElement && run.first->thisElement->depend() ? 1 : 16;
        run.first = paintRun(run.first, painter, std::min(run.nodes, portion));
        // May fall below zero: 10 elements less a portion of 16 leave -6, which counts as done.
        run.nodes -= portion;
        if (!run.first || run.nodes <= 0) next++;
        // Each half that is added raises waiting, so this stops once there is a task for each idle
        // thread, or nothing left to split.
        while (next < runs.size() && somebodyWaits()) {
            std::vector<chainPart> half = takeHalf(&runs, next, portion);
            if (half.empty()) break;
            add(place, std::move(half));
        }
    }
}

void raziveImageDispatcher::serve(std::unique_ptr<raziveImagePainter>* painter) {
    std::unique_lock guard(mutex);
    for (;;) {
        taskAdded.wait(guard, [this] { return stop || !tasks.empty(); });
        if (stop) return;
        paintNext(guard, painter->get());
    }
}

void raziveImageDispatcher::paintNext(std::unique_lock<std::mutex>& guard, raziveImagePainter* painter) {
    const bool isLastFirst = isOrdered && !threads.empty();  // it covers others, which needn't be drawn then
    task next = std::move(isLastFirst ? tasks.back() : tasks.front());
    isLastFirst ? tasks.pop_back() : tasks.pop_front();
    waiting.store(int(tasks.size()), std::memory_order_relaxed);
    // Without a pool this gives 0 - 1, so somebodyWaits() is false and paintRuns splits nothing.
    idle.store(int(painters.size()) - ++busy, std::memory_order_relaxed);
    guard.unlock();
    try {
        const QScopedValueRollback context(workContext::own, next.context);
        const raziveImagePainter::ahead gathering(painter);
        if (next.part) painter->part = next.part;
        // The temporary frees the function and its runs right after the call, still in the context
        // of the task and without the lock. Then gathering draws what waits, before busy goes down
        // and the picture can count as finished.
        std::exchange(next.paint, {})(painter);
    } catch (const std::exception&) {  // the picture lacks what found no memory, or what the user has ended
    }
    guard.lock();
    idle.store(int(painters.size()) - --busy, std::memory_order_relaxed);
    if (busy == 0 && tasks.empty()) allDone.notify_all();
}

void raziveImageDispatcher::paintWithoutThreads(std::unique_lock<std::mutex>& guard) {
    if (!threads.empty()) return;
    raziveImagePainter* painter = image->painter.get();
    const paintPlace before = painter->place();
    while (!tasks.empty() || addPlaced()) paintNext(guard, painter);
    painter->standAt(before);
}

void raziveImageDispatcher::waitFinished() {
    std::unique_lock guard(mutex);
    paintWithoutThreads(guard);
    // addPlaced is asked last, when no thread paints and the queue is empty. As long as it returns
    // true, the wait goes on.
    allDone.wait(guard, [this] { return busy == 0 && tasks.empty() && !addPlaced(); });
}

void raziveImageDispatcher::waitFinishedReduceDetails() {
    using namespace std::chrono_literals;
    std::unique_lock guard(mutex);
    paintWithoutThreads(guard);
    // Each time 600 ms pass without an end the level rises: from 1 straight to 4, then to 5 and 6,
    // where it stays.
    while (!allDone.wait_for(guard, 600ms, [this] { return busy == 0 && tasks.empty() && !addPlaced(); }))
        if (detailLevel < 6) setDetailLevel(std::max<std::uint8_t>(detailLevel + 1, onlyLacking));
}

void raziveImageDispatcher::setDetailLevel(std::uint8_t level) {
    for (auto& painter : painters) painter->detail = level;
    detailLevel = level;
}
