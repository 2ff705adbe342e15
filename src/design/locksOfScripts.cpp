#include "design/locksOfScripts.h"

#include "design/layoutDesign.h"

#include <QCoreApplication>
#include <QList>
#include <QThread>

#include <algorithm>
#include <chrono>
#include <mutex>
#include <thread>

using steadyClock = std::chrono::steady_clock;

namespace {

struct scriptLock {
    layoutDesign* design;
    locksOfScripts::unlocking unlock;
    unsigned number;
    std::thread::id owner = std::this_thread::get_id();
    int calls = 0;
    steadyClock::time_point used = steadyClock::now();

    bool isMine() const { return owner == std::this_thread::get_id(); }
};

std::mutex mutex;
unsigned count = 0;

QList<scriptLock>& all() {
    static auto* locks = new QList<scriptLock>;  // some threads end with the program
    return *locks;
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
    ++design->scriptLocks;
    all().append({design, unlock, ++count});
}

void locksOfScripts::release(layoutDesign* design, unlocking unlock) {
    {
        const std::lock_guard guard(mutex);
        qsizetype found = -1;
        for (qsizetype i = 0; i < all().size(); ++i) {
            const scriptLock& lock = all().at(i);
            if (lock.design == design && lock.unlock == unlock && (found < 0 || lock.isMine())) found = i;
        }
        if (found < 0) return;
        all().remove(found);
        --design->scriptLocks;
    }
    (design->*unlock)();
}

void locksOfScripts::forget(const layoutDesign* design) {
    const std::lock_guard guard(mutex);
    all().removeIf([design](const scriptLock& lock) { return lock.design == design; });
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
            if (lock.isMine() && lock.number > before) left.prepend(lock);
    }
    for (const scriptLock& lock : left) {
        if (!layoutDesign::beginScriptCall(lock.design)) continue;
        const scriptCalls* calls = &lock.design->scripts;
        release(lock.design, lock.unlock);
        scriptCalls::end(calls);
    }
}

bool locksOfScripts::beginCall(const layoutDesign* design) {
    const std::lock_guard guard(mutex);
    for (scriptLock& lock : all()) {
        if (lock.design != design || !lock.isMine()) continue;
        ++lock.calls;
        return true;
    }
    return false;
}

void locksOfScripts::endCall(const layoutDesign* design) {
    const std::lock_guard guard(mutex);
    for (scriptLock& lock : all()) {
        if (lock.design != design || !lock.isMine()) continue;
        --lock.calls;
        lock.used = steadyClock::now();
        return;
    }
}

bool locksOfScripts::threadHasOne() {
    const std::lock_guard guard(mutex);
    return std::any_of(all().begin(), all().end(), [](const scriptLock& lock) { return lock.isMine(); });
}

bool locksOfScripts::rest(const layoutDesign* design) {
    if (!design->scriptLocks) return false;
    const auto longAgo = steadyClock::now() - std::chrono::seconds(1);
    bool found = false;  // it may have been released just now
    const std::lock_guard guard(mutex);
    for (const scriptLock& lock : all()) {
        if (lock.design != design) continue;
        if (lock.calls || lock.used > longAgo) return false;
        found = true;
    }
    return found;
}
