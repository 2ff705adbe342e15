/*
 * Hands out a design to readers, a painter, copiers and an adder, who share it, and to one change
 * at a time, which has it alone. The counts in `state` say who is inside, the waiting ones who
 * wants in, and both need the mutex. enter() lets guests wait briefly for a script, waitFor()
 * waits without a limit, and a change gets the design through takeOver(). Leaving wakes everybody,
 * since the waiters share one condition variable but have conditions of their own.
 */
#include "design/designMutex.h"

#include "database/changingThreads.h"
#include "database/workerThread.h"

#include <QScopeGuard>

#include <chrono>
#include <thread>

using namespace std::chrono_literals;

template <class condition>
bool designMutex::enter(std::unique_lock<std::mutex>& guard, int forScript, condition isFree) {
    const auto isOpen = [&] { return !waitingChanges && isFree(); };
    if (isOpen()) return true;
    // `begun` tells one change from the next. Once a guest has waited 50 ms in vain for this one,
    // others with 50 fail at once, while one with 200 still waits.
    if (!isScript || (longScript == begun && waitedForIt >= forScript)) return false;
    ++waitingGuests;
    const bool entered = left.wait_for(guard, std::chrono::milliseconds(forScript), isOpen);
    --waitingGuests;
    if (!entered) {
        longScript = begun;
        waitedForIt = forScript;
    }
    left.notify_all();  // the script is next
    return entered;
}

template <class condition>
bool designMutex::waitFor(std::unique_lock<std::mutex>& guard, const std::function<bool()>& givenUp, condition isFree) {
    while (!isFree() && !left.wait_for(guard, 10ms, isFree)) {
        if (!givenUp) continue;
        // givenUp() is called without the mutex, which it would otherwise hold up for as long as
        // it runs. What changed meanwhile is seen by isFree() in the next round.
        guard.unlock();
        const bool ends = givenUp();
        guard.lock();
        if (ends) return false;
    }
    return true;
}

bool designMutex::tryRead(int forScript) {
    std::unique_lock guard(mutex);
    if (!enter(guard, forScript, [this] { return !state.changing; })) return false;
    ++state.readers;
    return true;
}

bool designMutex::read(const std::function<bool()>& givenUp) {
    std::unique_lock guard(mutex);
    if (!waitFor(guard, givenUp, [this] { return !state.changing && !waitingChanges && !waitingScripts; }))
        return false;
    ++state.readers;
    return true;
}

void designMutex::endRead() {
    std::lock_guard guard(mutex);
    --state.readers;
    // After each reader, not just the last: tryChangeBeside() and changeInside() may wait for a
    // count above zero.
    left.notify_all();
}

bool designMutex::tryPaint() {
    std::unique_lock guard(mutex);
    if (!enter(guard, moment, [this] { return !state.changing; })) return false;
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

bool designMutex::tryAdd(int forScript) {
    std::unique_lock guard(mutex);
    if (!enter(guard, forScript, [this] { return !state.changing && !state.adding; })) return false;
    state.adding = true;
    ++begun;
    return true;
}

void designMutex::endAdd() {
    std::lock_guard guard(mutex);
    state.adding = false;
    left.notify_all();
}

bool designMutex::tryChange(const std::function<void()>& stopPainting, int patience, int forScript) {
    std::unique_lock guard(mutex);
    if (!enter(guard, forScript, [this] { return !state.changing; })) return false;
    if (!free()) {
        if (!patience) return false;
        ++waitingChanges;
        const bool reached = left.wait_for(guard, std::chrono::milliseconds(patience), [this] { return free(); });
        if (!entered(waitingChanges, reached)) return false;
    }
    takeOver(guard, stopPainting);
    return true;
}

bool designMutex::change(const std::function<void()>& stopPainting, const std::function<bool()>& givenUp,
                         bool forScript) {
    std::unique_lock guard(mutex);
    if (forScript && state.painting) letPaint(guard);
    int& waiting = forScript ? waitingScripts : waitingChanges;
    // A script also waits for guests and other changes, which is what lets them in between two of
    // its changes.
    const auto isFree = [&] { return free() && !(forScript && (waitingGuests || waitingChanges)); };
    ++waiting;
    if (!entered(waiting, waitFor(guard, givenUp, isFree))) return false;
    // Set before takeOver(), which releases the mutex while it waits: a guest that comes then has
    // to see that a script is changing, or it gives up at once.
    isScript = forScript;
    takeOver(guard, stopPainting);
    return true;
}

// Those behind somebody who has given up are next.
bool designMutex::entered(int& waiting, bool free) {
    --waiting;
    if (!free) left.notify_all();
    return free;
}

// Scripts that go on and on would end each picture before it is there. Now and then it gets a little time.
void designMutex::letPaint(std::unique_lock<std::mutex>& guard) {
    const auto now = std::chrono::steady_clock::now();
    // The painter gets 100 ms about every 2.1 s. A script that comes at 0 waits until 100 ms at
    // most, one at 500 ms not at all, and after 2100 ms the time starts anew.
    if (now > painterStays + 2s) painterStays = now + 100ms;
    left.wait_until(guard, painterStays, [this] { return !state.painting; });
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
    // Stopping a painter isn't enough, it also has to call endPaint(), for which this wait
    // releases the mutex. There is no time limit, so a copier has to heed copyInterrupted().
    left.wait(guard, [this] { return !state.painting && !state.copiers; });
    brief->beginChange();
    worker = workerThread::current();
}

void designMutex::endChange() {
    std::lock_guard guard(mutex);
    brief->endChange();
    worker = nullptr;
    state.changing = isScript = false;
    left.notify_all();
}

bool designMutex::tryChangeBeside(const std::function<int()>& own, const std::function<void()>& stopPainting,
                                  int patience) {
    std::unique_lock guard(mutex);
    if (state.painting) letPaint(guard);
    ++waitingScripts;
    const auto isAlone = [&] {
        // own() runs with the mutex held, so it must not call this object. A thread with locks of
        // its own can't let waiting changes go first: they would wait for those locks while it
        // waits for them.
        const int shared = own();
        return !state.changing && state.readers + state.adding == shared && (shared || !waitingChanges);
    };
    const bool alone = left.wait_for(guard, std::chrono::milliseconds(patience), isAlone);
    if (!entered(waitingScripts, alone)) return false;
    isScript = true;
    takeOver(guard, stopPainting);
    return true;
}

bool designMutex::announceChange() {
    std::unique_lock guard(mutex);
    if (!enter(guard, moment, [this] { return free(); })) return false;
    // This count keeps tryChange() out as well. change() gets past it when it isn't for a script,
    // as its condition then looks only at free().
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
    // Taken to be the caller's own change, so the work runs without another takeover.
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
    if (!alone) {
        left.notify_all();
        return false;
    }
    // The caller's reading becomes the change. It comes back at the end under the same lock that
    // clears `changing`, so no other change can slip in between.
    state.readers -= own;
    isScript = true;  // as short as a change of one: who comes meanwhile waits for it
    takeOver(guard, stopPainting);
    guard.unlock();
    const auto leave = qScopeGuard([&] {  // also when the memory is full
        guard.lock();
        brief->endChange();
        worker = nullptr;
        state.changing = isScript = false;
        state.readers += own;
        left.notify_all();
    });
    work();
    return true;
}

bool designMutex::isAwaited() const {
    std::lock_guard guard(mutex);
    return waitingChanges;
}

designMutex::holders designMutex::status() const {
    std::lock_guard guard(mutex);
    return state;
}
