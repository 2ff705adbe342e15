#include "design/locksOfScripts.h"

#include "design/layoutDesign.h"

#include <QAbstractEventDispatcher>
#include <QCoreApplication>
#include <QList>
#include <QThread>

#include <algorithm>
#include <atomic>
#include <chrono>
#include <mutex>
#include <optional>
#include <utility>

#include <pthread.h>

using steadyClock = std::chrono::steady_clock;

namespace {

struct scriptThread {
    std::atomic<int> locks = 0;
    std::atomic<int> lent = 0;  // of them
    std::atomic<int> uses = 0;  // of designs, that go on
    std::atomic<steadyClock::time_point> used = steadyClock::time_point();
    unsigned long id = 0;
};
thread_local constinit scriptThread mine;

struct scriptLock {
    layoutDesign* design = nullptr;  // null: nobody lends it, because it is of a schematic or inside another lock
    const scriptCalls* locked = nullptr;
    locksOfScripts::kind what = locksOfScripts::read;  // as the script knows it
    std::function<void()> unlock;                      // null: inside another lock of the thread, which does for both
    locksOfScripts::kind held = what;
    unsigned number = 0;
    scriptThread* owner = &mine;
    int loop = QThread::currentThread()->loopLevel();  // the event loops around it
    bool isLent = false;
    bool isGone = false;  // lent for good: its design goes

    bool isMine(const scriptCalls* calls) const { return owner == &mine && locked == calls && !isGone; }
};

std::mutex mutex;   // guards the list
std::mutex ending;  // taken before it: who has a lock that another thread ends begins no use until that is done
unsigned count = 0;

QList<scriptLock>& all() {
    static auto* locks = new QList<scriptLock>;  // some threads end with the program
    return *locks;
}

void remove(qsizetype i) {
    const scriptLock lock = all().takeAt(i);
    --lock.owner->locks;
    if (lock.isLent)
        --lock.owner->lent;
    else if (lock.design)
        --lock.design->scriptLocks;
}

void endOwn(const std::function<bool(const scriptLock&)>& ends) {
    QList<scriptLock> left;
    {
        const std::lock_guard guard(mutex);
        for (const scriptLock& lock : all())
            if (lock.owner == &mine && ends(lock)) left.prepend(lock);
    }
    for (const scriptLock& lock : left) {
        if (!(lock.design ? layoutDesign::beginScriptCall(lock.design) : scriptCalls::begin(lock.locked))) continue;
        locksOfScripts::release(lock.locked, lock.what);
        scriptCalls::end(lock.locked);
    }
}

// What an event loop had called has returned when it has nothing to do.
void endWhenIdle() {
    if (!mine.locks) return;
    const int level = std::max(1, QThread::currentThread()->loopLevel());
    endOwn([level](const scriptLock& lock) { return lock.loop >= level; });
}

struct threadEnd {
    ~threadEnd() {
        locksOfScripts::endSince(0);
        const std::scoped_lock guard(ending, mutex);
        for (qsizetype i = all().size(); i--;)
            if (all().at(i).owner == &mine) remove(i);  // of designs that go
    }
};

void keep(scriptLock lock) {
    const auto* app = QCoreApplication::instance();
    if (app && app->thread() != QThread::currentThread()) {
        static thread_local const threadEnd end;
    } else if (app) {
        static const auto idle = QObject::connect(QAbstractEventDispatcher::instance(),
                                                  &QAbstractEventDispatcher::aboutToBlock, endWhenIdle);
    }
    const std::lock_guard guard(mutex);
    mine.used = steadyClock::now();
    mine.id = pthread_self();
    ++mine.locks;
    if (lock.design) ++lock.design->scriptLocks;
    lock.number = ++count;
    all().append(lock);
}

}  // namespace

bool locksOfScripts::threadHas(const scriptCalls* locked, kind atLeast) {
    const std::lock_guard guard(mutex);
    return std::any_of(all().begin(), all().end(), [=](const scriptLock& lock) {
        return lock.isMine(locked) && !lock.isLent && lock.unlock && lock.held >= atLeast;
    });
}

bool locksOfScripts::takeInside(const scriptCalls* locked, kind what) {
    if (!threadHas(locked, what)) return false;
    ::keep({nullptr, locked, what, {}});
    return true;
}

bool locksOfScripts::take(layoutDesign* design, kind what, bool (layoutDesign::*tryLock)()) {
    static constexpr void (layoutDesign::*unlocking[])() = {
        &layoutDesign::mutexReadUnlock, &layoutDesign::mutexAddUnlock, &layoutDesign::mutexChangeUnlock};
    if (!beginUse()) return false;
    endUse();  // what the thread has doesn't rest
    if (!tryLock && takeInside(&design->scripts, what)) return true;
    design->noteScript();
    if (!(tryLock ? (design->*tryLock)() : design->lockForScript(what == read))) return false;
    ::keep({design, &design->scripts, what, [=] { (design->*unlocking[what])(); }});
    return true;
}

void locksOfScripts::keep(const scriptCalls* schematic, kind what, const std::function<void()>& unlock) {
    ::keep({nullptr, schematic, what, unlock});
}

bool locksOfScripts::release(const scriptCalls* locked, kind what) {
    scriptLock found;
    {
        const std::lock_guard guard(mutex);
        const auto last = [&](auto matches) {
            qsizetype i = all().size() - 1;
            while (i >= 0 && !(all().at(i).isMine(locked) && matches(all().at(i)))) --i;
            return i;
        };
        const qsizetype i = last([&](const scriptLock& lock) { return lock.what == what; });
        if (i < 0) return false;
        const qsizetype inside = last([](const scriptLock& lock) { return !lock.unlock; });
        if (inside > i) {  // who gives back the outer one first still needs it
            all()[i].what = all().at(inside).what;
            remove(inside);
            return true;
        }
        found = all().at(i);
        remove(i);
    }
    if (found.isLent)
        found.design->lockEnded();
    else if (found.unlock)
        found.unlock();
    return true;
}

void locksOfScripts::forget(const scriptCalls* locked) {
    const std::lock_guard guard(mutex);
    for (qsizetype i = all().size(); i--;) {
        scriptLock& lock = all()[i];
        if (lock.locked != locked || lock.isGone) continue;
        if (lock.owner == &mine || !lock.unlock) {
            remove(i);
            continue;
        }
        lock.isGone = true;
        if (std::exchange(lock.isLent, true)) continue;
        ++lock.owner->lent;
        if (lock.design) --lock.design->scriptLocks;
    }
}

bool locksOfScripts::areUsed(const scriptCalls* going) {
    const std::lock_guard guard(mutex);
    return std::any_of(all().begin(), all().end(), [going](const scriptLock& lock) {
        return lock.locked == going && lock.isGone && lock.owner->uses;
    });
}

int locksOfScripts::sharedByThread(const scriptCalls* locked) {
    const std::lock_guard guard(mutex);
    return int(std::count_if(all().begin(), all().end(), [locked](const scriptLock& lock) {
        return lock.isMine(locked) && lock.unlock && !lock.isLent && lock.held != change;
    }));
}

int locksOfScripts::ofThread(const scriptCalls* locked) {
    const std::lock_guard guard(mutex);
    return int(std::count_if(all().begin(), all().end(),
                             [locked](const scriptLock& lock) { return lock.isMine(locked) && lock.unlock; }));
}

unsigned long locksOfScripts::otherThread(const scriptCalls* locked) {
    const std::lock_guard guard(mutex);
    for (const scriptLock& lock : all())
        if (lock.locked == locked && lock.owner != &mine && !lock.isLent) return lock.owner->id;
    return 0;
}

unsigned locksOfScripts::last() {
    const std::lock_guard guard(mutex);
    return count;
}

void locksOfScripts::endSince(unsigned before) {
    endOwn([before](const scriptLock& lock) { return lock.number > before; });
}

// --- Lending ---

// Who comes back to add has the design alone from then on.
static bool retake(const scriptLock& lock) {
    layoutDesign* design = lock.design;
    const bool onlyReads = lock.held == locksOfScripts::read;
    if (!design->lockForScript(onlyReads)) return design->scripts.refused();
    design->lockEnded();  // the one before
    const auto unlock = onlyReads ? &layoutDesign::mutexReadUnlock : &layoutDesign::mutexChangeUnlock;
    bool isBack = false;
    {
        const std::lock_guard guard(mutex);
        const auto isIt = [&](const scriptLock& known) { return known.number == lock.number && !known.isGone; };
        const auto known = std::find_if(all().begin(), all().end(), isIt);
        isBack = known != all().end();
        if (isBack) {
            known->isLent = false;
            known->number = ++count;  // the run that needs it ends it
            known->held = onlyReads ? locksOfScripts::read : locksOfScripts::change;
            known->unlock = [=] { (design->*unlock)(); };
            --mine.lent;
            ++design->scriptLocks;
        }
    }
    if (!isBack) (design->*unlock)();
    return true;
}

// Whether the calling thread needs a lent lock back now: not beside a stronger one, nor inside an operation that has
// the design itself.
static bool isMissing(const scriptLock& lock) {
    if (lock.owner != &mine || !lock.isLent) return false;
    if (lock.isGone) return true;
    int ofScripts = 0;
    for (const scriptLock& other : all()) {
        if (other.owner != &mine || other.design != lock.design || other.isGone) continue;
        if (!other.isLent && other.held >= lock.held) return false;
        ++ofScripts;
    }
    return lock.design->takenByThread() <= ofScripts;
}

static std::optional<scriptLock> missing() {
    const std::scoped_lock guard(ending, mutex);
    const auto found = std::find_if(all().begin(), all().end(), isMissing);
    return found == all().end() ? std::nullopt : std::optional(*found);
}

// What a design that goes holds goes with it: the next use finds out whether it was about that.
static bool retakeOne(const scriptLock& lent) {
    if (lent.isGone) {
        scriptCalls::awaitEnd(lent.locked);
        const std::lock_guard guard(mutex);
        for (qsizetype i = all().size(); i--;)
            if (all().at(i).number == lent.number) remove(i);
        return true;
    }
    if (!layoutDesign::beginScriptCall(lent.design)) return true;
    const bool done = retake(lent);
    scriptCalls::end(lent.locked);
    return done;
}

bool locksOfScripts::beginUseAtOnce() {
    if (++mine.uses > 1 || !mine.lent) return true;
    --mine.uses;
    return false;
}

bool locksOfScripts::beginUse() {
    while (!beginUseAtOnce()) {
        ++mine.uses;
        const std::optional<scriptLock> lent = missing();
        if (!lent) return true;
        --mine.uses;
        if (!retakeOne(*lent)) return false;
        mine.used = steadyClock::now();
    }
    return true;
}

void locksOfScripts::endUse() {
    if (mine.locks) mine.used = steadyClock::now();
    --mine.uses;
}

bool locksOfScripts::rest(bool now) {
    mine.used = now ? steadyClock::time_point() : steadyClock::now();
    return !mine.uses;
}

static bool hasRested(const scriptLock& lock) {
    return lock.owner->used.load() < steadyClock::now() - std::chrono::seconds(1);
}

// What has ended stays in the list until its owner gives it back. What unlocks a schematic waits for threads that may
// be looking at the list.
void locksOfScripts::endResting(const scriptCalls* locked, bool toScript) {
    const std::lock_guard turn(ending);
    QList<std::pair<scriptThread*, std::function<void()>>> resting;
    {
        const std::lock_guard guard(mutex);
        for (scriptLock& lock : all()) {
            if (lock.locked != locked || !lock.unlock || lock.isGone || !hasRested(lock)) continue;
            if (toScript && lock.owner == &mine) continue;
            ++lock.owner->lent;
            if (lock.owner->uses)
                --lock.owner->lent;
            else
                resting.emplaceBack(lock.owner, std::exchange(lock.unlock, {}));
        }
    }
    for (const auto& [owner, unlock] : resting) {
        unlock();
        --owner->lent;
    }
}

// A use begins before it looks for lent locks, and a lock is lent before this looks for uses: one sees the other.
bool locksOfScripts::lend(layoutDesign* design, bool toScript) {
    if (!design->scriptLocks) return false;
    QList<std::function<void()>> resting;
    {
        const std::lock_guard guard(mutex);
        for (scriptLock& lock : all()) {
            if (lock.design != design || lock.isLent || !hasRested(lock)) continue;
            if (toScript && lock.owner == &mine) continue;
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
