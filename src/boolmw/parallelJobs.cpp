#include "boolmw/parallelJobs.h"

#include "database/abortCheck.h"
#include "layers/layers.h"

#include <algorithm>
#include <condition_variable>
#include <mutex>
#include <new>
#include <thread>
#include <vector>

static bool isDone(const std::function<void(int)>& job, int number) {
    try {
        abortCheck::now();
        job(number);
        return true;
    } catch (...) {
        return false;
    }
}

// The jobs may hold all memory just now. Then one message is missing, and the work goes on.
static void tell(const std::function<void(int)>& started, int number) {
    try {
        started(number);
    } catch (const std::bad_alloc&) {
    }
}

static bool doInTurn(int count, const std::function<void(int)>& job, const std::function<void(int)>& started) {
    bool complete = true;
    for (int i = 0; i < count; i++) {
        tell(started, i + 1);
        complete &= isDone(job, i);
    }
    return complete;
}

bool parallelJobs(int count, int threads, const std::function<void(int)>& job,
                  const std::function<void(int)>& started) {
    if (threads <= 1) return doInTurn(count, job, started);
    std::mutex mutex;
    std::condition_variable change;
    const int wanted = std::min(count, threads);
    int next = 0, working = wanted;
    bool complete = true;
    const auto work = [&] {
        std::unique_lock lock(mutex);
        while (next < count) {
            const int mine = next++;
            change.notify_one();
            lock.unlock();
            const bool done = isDone(job, mine);
            lock.lock();
            complete &= done;
        }
        working--;
        change.notify_one();
    };
    workerThread* const worker = workerThread::current();
    const auto help = layers::withSameTable([&] {
        workerThread::help(worker);
        work();
    });
    std::vector<std::thread> pool;
    try {
        while (int(pool.size()) < wanted) pool.emplace_back(help);
    } catch (const std::exception&) {  // the system gives no more; some are enough
        const std::lock_guard guard(mutex);
        working -= wanted - int(pool.size());
    }
    if (pool.empty() && wanted > 0) {
        working = 1;
        work();
    }
    std::unique_lock lock(mutex);
    for (int told = 0; told < count || working > 0;) {
        change.wait(lock, [&] { return told < next || working == 0; });
        const int begun = next;
        lock.unlock();
        while (told < begun) tell(started, ++told);
        lock.lock();
    }
    lock.unlock();
    for (std::thread& t : pool) t.join();
    return complete;
}

void completeJobs(int count, int threads, const std::function<void(int)>& job) {
    if (parallelJobs(count, threads, job)) return;
    abortCheck::now();
    throw std::bad_alloc();
}

bool memoryJobs::run(int count, int threads, const std::function<void(int)>& job,
                     const std::function<void(int)>& started) {
    const auto guarded = [&](int i) {
        if (outOfMemory) throw std::bad_alloc();
        try {
            job(i);
        } catch (const std::bad_alloc&) {
            outOfMemory = true;
            throw;
        }
    };
    return parallelJobs(count, threads, guarded, started);
}

void parallelParts(const std::function<void()>& a, const std::function<void()>& b) {
    completeJobs(2, 2, [&](int part) { part == 0 ? a() : b(); });
}
