#include "database/helpingThreads.h"

#include "database/deletedParts.h"
#include "database/memoryLimit.h"
#include "database/shapeMemory.h"
#include "setup/system.h"

#include <QThread>

#include <algorithm>
#include <chrono>
#include <condition_variable>
#include <deque>
#include <exception>
#include <mutex>
#include <thread>

#include <pthread.h>

struct helpingThreads::pool {
    std::mutex mutex;  // guards everything, also in the jobs
    std::condition_variable more, left;
    std::deque<helpingThreads*> jobs;  // that want others
    int threads = 0;
    int idle = 0;
};

// The threads may end after everything else. A forked process has none of them, and whatever they held.
helpingThreads::pool& helpingThreads::all() {
    static pool* current = new pool;
    [[maybe_unused]] static const int told = pthread_atfork(nullptr, nullptr, [] { current = new pool; });
    return *current;
}

// Each library gets the memory for a thread's variables when the thread first uses one, and the program ends where
// there is none left.
static void touchData() {
    shapeMemory::give(shapeMemory::take(1), 1);
    QThread::currentThread();
    try {
        throw 0;
    } catch (int) {
    }
}

void helpingThreads::help() {
    pthread_setname_np(pthread_self(), "helpingThreads");
    touchData();
    pool& p = all();
    std::unique_lock guard(p.mutex);
    while (true) {
        p.idle++;
        const bool isWanted = p.more.wait_for(guard, std::chrono::seconds(30), [&p] { return !p.jobs.empty(); });
        p.idle--;
        if (!isWanted) break;
        helpingThreads* const job = p.jobs.front();
        if (--job->wanted == 0) p.jobs.pop_front();
        job->inside++;
        guard.unlock();
        workContext::own = job->context;
        const unsigned before = deletedParts;
        job->work();
        guard.lock();
        job->deleted += deletedParts - before;
        if (--job->inside == 0) p.left.notify_all();
    }
    const bool isLast = --p.threads == 0;
    guard.unlock();
    if (isLast) shapeMemory::freeSpares();  // nobody has worked on many shapes for a while
}

// Whoever comes while others are at work gets threads of his own, up to a limit.
helpingThreads::helpingThreads(int count, std::function<void()> w) : work(std::move(w)), wanted(count) {
    if (count < 1) return;
    pool& p = all();
    {
        const std::lock_guard guard(p.mutex);
        p.jobs.push_back(this);
        const int most = 4 * system::getProcessors();
        try {
            for (int missing = count - p.idle; missing > 0 && p.threads < most; missing--, p.threads++) {
                if (memoryLimit::isShort()) break;  // for what each one touches first
                std::thread(help).detach();
            }
        } catch (const std::exception&) {  // the system gives no more
        }
    }
    p.more.notify_all();
}

helpingThreads::~helpingThreads() {
    pool& p = all();
    std::unique_lock guard(p.mutex);
    std::erase(p.jobs, this);
    p.left.wait(guard, [this] { return inside == 0; });
    deletedParts += deleted;
}
