#include "design/designMutex.h"

#include "database/changingThreads.h"

#include <chrono>
#include <thread>

bool designMutex::tryRead() {
    std::lock_guard guard(mutex);
    if (state.changing || waitingChanges) return false;
    ++state.readers;
    return true;
}

void designMutex::read() {
    std::unique_lock guard(mutex);
    left.wait(guard, [this] { return !state.changing && !waitingChanges; });
    ++state.readers;
}

void designMutex::endRead() {
    std::lock_guard guard(mutex);
    --state.readers;
    left.notify_all();
}

bool designMutex::tryPaint() {
    std::lock_guard guard(mutex);
    if (state.changing || waitingChanges) return false;
    state.painting = true;
    return true;
}

void designMutex::endPaint() {
    std::lock_guard guard(mutex);
    state.painting = false;
    left.notify_all();
}

bool designMutex::tryCopy() {
    std::lock_guard guard(mutex);
    if (state.changing || waitingChanges) return false;
    ++state.copiers;
    return true;
}

void designMutex::endCopy() {
    std::lock_guard guard(mutex);
    --state.copiers;
    left.notify_all();
}

bool designMutex::copyInterrupted() const {
    std::lock_guard guard(mutex);
    return state.changing || waitingChanges;
}

bool designMutex::tryAdd() {
    std::lock_guard guard(mutex);
    if (state.changing || state.adding || waitingChanges) return false;
    state.adding = true;
    ++begun;
    return true;
}

void designMutex::endAdd() {
    std::lock_guard guard(mutex);
    state.adding = false;
    left.notify_all();
}

bool designMutex::tryChange(const std::function<void()>& stopPainting, int patience) {
    std::unique_lock guard(mutex);
    if (state.changing || waitingChanges) return false;
    if (!free()) {
        if (!patience) return false;
        ++waitingChanges;
        const bool reached = left.wait_for(guard, std::chrono::milliseconds(patience), [this] { return free(); });
        --waitingChanges;
        if (!reached) {
            left.notify_all();
            return false;
        }
    }
    takeOver(guard, stopPainting);
    return true;
}

bool designMutex::change(const std::function<void()>& stopPainting, const std::function<bool()>& givenUp) {
    std::unique_lock guard(mutex);
    ++waitingChanges;
    bool ended = false;
    while (!ended && !left.wait_for(guard, std::chrono::milliseconds(50), [this] { return free(); }))
        ended = givenUp && givenUp();
    --waitingChanges;
    if (ended)
        left.notify_all();
    else
        takeOver(guard, stopPainting);
    return !ended;
}

// From here on nobody enters. Only painters can still be inside, and stopping the one may take locks of its own.
void designMutex::takeOver(std::unique_lock<std::mutex>& guard, const std::function<void()>& stopPainting) {
    state.changing = true;
    ++begun;
    static std::atomic<std::thread::id> newest;
    if (newest.exchange(std::this_thread::get_id()) != std::this_thread::get_id()) changingThreads++;
    if (state.painting) {
        guard.unlock();
        stopPainting();
        guard.lock();
    }
    left.wait(guard, [this] { return !state.painting && !state.copiers; });
}

void designMutex::endChange() {
    std::lock_guard guard(mutex);
    state.changing = false;
    left.notify_all();
}

bool designMutex::announceChange() {
    std::lock_guard guard(mutex);
    if (!free() || waitingChanges) return false;
    ++waitingChanges;
    return true;
}

void designMutex::withdrawChange() {
    std::lock_guard guard(mutex);
    --waitingChanges;
    left.notify_all();
}

bool designMutex::changeInside(const std::function<void()>& work, const std::function<void()>& stopPainting,
                               int patience) {
    std::unique_lock guard(mutex);
    if (state.changing) {
        guard.unlock();
        work();
        return true;
    }
    const int own = state.readers ? 1 : 0;
    ++waitingChanges;
    const bool alone = left.wait_for(guard, std::chrono::milliseconds(patience),
                                     [&] { return !state.changing && !state.adding && state.readers == own; });
    --waitingChanges;
    if (alone) {
        state.readers -= own;
        takeOver(guard, stopPainting);
        guard.unlock();
        work();
        guard.lock();
        state.changing = false;
        state.readers += own;
    }
    left.notify_all();
    return alone;
}

designMutex::holders designMutex::status() const {
    std::lock_guard guard(mutex);
    return state;
}
