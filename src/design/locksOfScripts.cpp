#include "design/locksOfScripts.h"

#include "design/layoutDesign.h"

#include <QCoreApplication>
#include <QDeadlineTimer>
#include <QList>
#include <QThread>

#include <algorithm>
#include <atomic>
#include <chrono>
#include <mutex>
#include <thread>

using steadyClock = std::chrono::steady_clock;

namespace {

struct scriptThread {
    std::atomic<int> locks = 0;
    std::atomic<int> lent = 0;  // of them
    std::atomic<int> uses = 0;  // of designs, that go on
    std::atomic<steadyClock::time_point> used = steadyClock::time_point();
};
thread_local constinit scriptThread mine;

struct scriptLock {
    layoutDesign* design;
    locksOfScripts::unlocking unlock;
    unsigned number;
    scriptThread* owner = &mine;
    bool isLent = false;
};

std::mutex mutex;  // guards the list
unsigned count = 0;

QList<scriptLock>& all() {
    static auto* locks = new QList<scriptLock>;  // some threads end with the program
    return *locks;
}

void remove(qsizetype i) {
    const scriptLock lock = all().takeAt(i);
    --lock.owner->locks;
    --(lock.isLent ? lock.owner->lent : lock.design->scriptLocks);
}

struct threadEnd {
    ~threadEnd() { locksOfScripts::endSince(0); }
};

}  // namespace

void locksOfScripts::keep(layoutDesign* design, unlocking unlock) {
    const auto* app = QCoreApplication::instance();
    if (app && app->thread() != QThread::currentThread()) {
        static thread_local const threadEnd end;
    }
    const std::lock_guard guard(mutex);
    mine.used = steadyClock::now();
    ++mine.locks;
    ++design->scriptLocks;
    all().append({design, unlock, ++count});
}

void locksOfScripts::release(layoutDesign* design, unlocking unlock) {
    bool isLent = false;
    {
        const std::lock_guard guard(mutex);
        qsizetype i = all().size() - 1;
        const auto isIt = [&](const scriptLock& lock) {
            return lock.owner == &mine && lock.design == design && lock.unlock == unlock;
        };
        while (i >= 0 && !isIt(all().at(i))) --i;
        if (i < 0) return;
        isLent = all().at(i).isLent;
        remove(i);
    }
    isLent ? layoutDesign::lockEnded(design) : (design->*unlock)();
}

void locksOfScripts::forget(const layoutDesign* design) {
    const std::lock_guard guard(mutex);
    for (qsizetype i = all().size(); i--;)
        if (all().at(i).design == design) remove(i);
}

unsigned locksOfScripts::last() {
    const std::lock_guard guard(mutex);
    return count;
}

void locksOfScripts::endSince(unsigned before) {
    QList<scriptLock> left;
    {
        const std::lock_guard guard(mutex);
        for (const scriptLock& lock : all())
            if (lock.owner == &mine && lock.number > before) left.prepend(lock);
    }
    for (const scriptLock& lock : left) {
        if (!layoutDesign::beginScriptCall(lock.design)) continue;
        const scriptCalls* calls = &lock.design->scripts;
        release(lock.design, lock.unlock);
        scriptCalls::end(calls);
    }
}

// --- Lending ---

static bool retake(const scriptLock& lock) {
    layoutDesign* design = lock.design;
    const auto take = lock.unlock == &layoutDesign::mutexReadUnlock  ? &layoutDesign::mutexReadTryLock
                      : lock.unlock == &layoutDesign::mutexAddUnlock ? &layoutDesign::mutexAddGuiTryLock
                                                                     : &layoutDesign::mutexChangeTryLock;
    const QDeadlineTimer limit(!design->mayWait() && design->isAnswering() ? 100 : -1);
    bool taken = false;
    const auto isBusy = [&] {
        return !(taken = (design->*take)()) && !design->scripts.refused() && !limit.hasExpired();
    };
    if (!design->mayWait())
        design->serveWhileBusy(isBusy);
    else
        while (isBusy()) std::this_thread::sleep_for(std::chrono::milliseconds(1));
    if (!taken) return design->scripts.refused();
    layoutDesign::lockEnded(design);  // the one before
    if (take == &layoutDesign::mutexChangeTryLock) design->expectAnyChange();
    const std::lock_guard guard(mutex);
    for (scriptLock& known : all()) {
        if (known.number != lock.number) continue;
        known.isLent = false;
        known.number = ++count;  // the run that needs it ends it
        --mine.lent;
        ++design->scriptLocks;
    }
    return true;
}

// Who has taken the design anew meanwhile needs nothing back.
static bool retakeOne() {
    scriptLock lent{};
    {
        const std::lock_guard guard(mutex);
        const auto isLent = [](const scriptLock& lock) { return lock.owner == &mine && lock.isLent; };
        const auto found = std::find_if(all().begin(), all().end(), isLent);
        if (found == all().end()) return true;
        lent = *found;
        const auto isSame = [&](const scriptLock& lock) { return isLent(lock) && lock.design == lent.design; };
        if (locksOfScripts::takenByThread(lent.design) > std::count_if(all().begin(), all().end(), isSame)) {
            remove(found - all().begin());
            return layoutDesign::lockEnded(lent.design), true;
        }
    }
    if (!layoutDesign::beginScriptCall(lent.design)) return true;  // it goes, and its locks with it
    const scriptCalls* calls = &lent.design->scripts;
    const bool done = retake(lent);
    scriptCalls::end(calls);
    return done;
}

bool locksOfScripts::beginUse() {
    while (true) {
        ++mine.uses;
        if (!mine.lent) return true;
        --mine.uses;
        if (!retakeOne()) return false;
        mine.used = steadyClock::now();
    }
}

void locksOfScripts::endUse() {
    if (mine.locks) mine.used = steadyClock::now();
    --mine.uses;
}

bool locksOfScripts::threadHasOne() { return mine.locks; }

bool locksOfScripts::threadHasLent() { return mine.lent; }

// A use begins before it looks for lent locks, and a lock is lent before this looks for uses: one sees the other.
bool locksOfScripts::lend(layoutDesign* design) {
    if (!design->scriptLocks) return false;
    const auto longAgo = steadyClock::now() - std::chrono::seconds(1);
    QList<unlocking> resting;
    {
        const std::lock_guard guard(mutex);
        for (scriptLock& lock : all()) {
            if (lock.design != design || lock.isLent || lock.owner->used.load() > longAgo) continue;
            ++lock.owner->lent;
            lock.isLent = !lock.owner->uses;
            if (!lock.isLent) {
                --lock.owner->lent;
                continue;
            }
            --design->scriptLocks;
            resting.append(lock.unlock);
        }
    }
    for (const unlocking unlock : resting) (design->*unlock)();
    return !resting.isEmpty();
}
