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
    layoutDesign* design = nullptr;  // null: it is a schematic, which nobody lends
    const scriptCalls* locked = nullptr;
    locksOfScripts::kind what = locksOfScripts::read;
    std::function<void()> unlock;
    unsigned number = 0;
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
    if (lock.design) --(lock.isLent ? lock.owner->lent : lock.design->scriptLocks);
}

struct threadEnd {
    ~threadEnd() { locksOfScripts::endSince(0); }
};

}  // namespace

static void keep(scriptLock lock) {
    const auto* app = QCoreApplication::instance();
    if (app && app->thread() != QThread::currentThread()) {
        static thread_local const threadEnd end;
    }
    const std::lock_guard guard(mutex);
    mine.used = steadyClock::now();
    ++mine.locks;
    if (lock.design) ++lock.design->scriptLocks;
    lock.number = ++count;
    all().append(lock);
}

void locksOfScripts::keep(layoutDesign* design, kind what) {
    static constexpr void (layoutDesign::*unlocking[])() = {
        &layoutDesign::mutexReadUnlock, &layoutDesign::mutexAddUnlock, &layoutDesign::mutexChangeUnlock};
    ::keep({design, &design->scripts, what, [=] { (design->*unlocking[what])(); }});
}

void locksOfScripts::keep(const scriptCalls* schematic, kind what, const std::function<void()>& unlock) {
    ::keep({nullptr, schematic, what, unlock});
}

void locksOfScripts::release(const scriptCalls* locked, kind what) {
    scriptLock found;
    {
        const std::lock_guard guard(mutex);
        qsizetype i = all().size() - 1;
        const auto isIt = [&](const scriptLock& lock) {
            return lock.owner == &mine && lock.locked == locked && lock.what == what;
        };
        while (i >= 0 && !isIt(all().at(i))) --i;
        if (i < 0) return;
        found = all().at(i);
        remove(i);
    }
    found.isLent ? layoutDesign::lockEnded(found.design) : found.unlock();
}

void locksOfScripts::forget(const scriptCalls* locked) {
    const std::lock_guard guard(mutex);
    for (qsizetype i = all().size(); i--;)
        if (all().at(i).locked == locked) remove(i);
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
        if (!(lock.design ? layoutDesign::beginScriptCall(lock.design) : scriptCalls::begin(lock.locked))) continue;
        release(lock.locked, lock.what);
        scriptCalls::end(lock.locked);
    }
}

// --- Lending ---

static bool retake(const scriptLock& lock) {
    layoutDesign* design = lock.design;
    static constexpr bool (layoutDesign::*taking[])() = {
        &layoutDesign::mutexReadTryLock, &layoutDesign::mutexAddGuiTryLock, &layoutDesign::mutexChangeTryLock};
    const QDeadlineTimer limit(!design->mayWait() && design->isAnswering() ? 100 : -1);
    bool taken = false;
    const auto isBusy = [&] {
        return !(taken = (design->*taking[lock.what])()) && !design->scripts.refused() && !limit.hasExpired();
    };
    if (!design->mayWait())
        design->serveWhileBusy(isBusy);
    else
        while (isBusy()) std::this_thread::sleep_for(std::chrono::milliseconds(1));
    if (!taken) return design->scripts.refused();
    layoutDesign::lockEnded(design);  // the one before
    {
        const std::lock_guard guard(mutex);
        const auto isIt = [&](const scriptLock& known) { return known.number == lock.number; };
        const auto known = std::find_if(all().begin(), all().end(), isIt);
        taken = known != all().end();
        if (taken) {
            known->isLent = false;
            known->number = ++count;  // the run that needs it ends it
            --mine.lent;
            ++design->scriptLocks;
        }
    }
    if (!taken) {  // the design goes
        lock.unlock();
    } else if (lock.what == locksOfScripts::change) {
        design->expectAnyChange();
    }
    return true;
}

// Who has taken the design anew meanwhile needs nothing back.
static bool retakeOne() {
    scriptLock lent;
    {
        const std::lock_guard guard(mutex);
        const auto isLent = [](const scriptLock& lock) { return lock.owner == &mine && lock.isLent; };
        const auto found = std::find_if(all().begin(), all().end(), isLent);
        if (found == all().end()) return true;
        lent = *found;
        const auto isSame = [&](const scriptLock& lock) { return isLent(lock) && lock.design == lent.design; };
        if (locksOfScripts::takenByThread(lent.design) > std::count_if(all().begin(), all().end(), isSame)) {
            remove(found - all().begin());
            layoutDesign::lockEnded(lent.design);
            return true;
        }
    }
    if (!layoutDesign::beginScriptCall(lent.design)) return true;  // it goes, and its locks with it
    const bool done = retake(lent);
    scriptCalls::end(lent.locked);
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

static bool hasRested(const scriptLock& lock) {
    return lock.owner->used.load() < steadyClock::now() - std::chrono::seconds(1);
}

void locksOfScripts::endResting(const scriptCalls* schematic) {
    QList<std::function<void()>> resting;
    {
        const std::lock_guard guard(mutex);
        for (qsizetype i = all().size(); i--;) {
            if (all().at(i).locked != schematic || !hasRested(all().at(i))) continue;
            resting.append(all().at(i).unlock);
            remove(i);
        }
    }
    for (const auto& unlock : resting) unlock();
}

// A use begins before it looks for lent locks, and a lock is lent before this looks for uses: one sees the other.
bool locksOfScripts::lend(layoutDesign* design) {
    if (!design->scriptLocks) return false;
    QList<std::function<void()>> resting;
    {
        const std::lock_guard guard(mutex);
        for (scriptLock& lock : all()) {
            if (lock.design != design || lock.isLent || !hasRested(lock)) continue;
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
    for (const auto& unlock : resting) unlock();
    return !resting.isEmpty();
}
