/*
 * Hands out numbered jobs from one shared counter to the calling thread and its helpers, so that a
 * slow job holds up none of the others. What a job throws ends with that job and lives on as a
 * flag: parallelJobs() returns it, and completeJobs() turns it back into an exception. memoryJobs
 * keeps a second flag, which outlasts a run.
 */
#include "boolmw/parallelJobs.h"

#include "database/abortCheck.h"
#include "database/helpingThreads.h"

#include <algorithm>
#include <new>

static bool isDone(const std::function<void(int)>& job, int number) {
    try {
        // Inside the try, so that an abort counts as a failed job: later numbers are still drawn,
        // but not run.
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

bool parallelJobs(int count, int threads, const std::function<void(int)>& job,
                  const std::function<void(int)>& started) {
    std::atomic<int> next = 0;
    std::atomic<bool> complete = true;
    const auto work = [&](const auto& begins) {
        for (int mine = next++; mine < count; mine = next++) {
            begins(mine);
            if (!isDone(job, mine)) complete = false;
        }
    };
    // Used by the calling thread alone, so not atomic. If that draws job 1 and then job 4,
    // `started` gets 1, 2 and then 3, 4, 5.
    int told = 0;
    const auto tellUpTo = [&](int mine) {
        while (told <= mine) tell(started, ++told);
    };
    {
        const helpingThreads others(std::min(count, threads) - 1, [&] { work([](int) {}); });
        work(tellUpTo);
    }
    tellUpTo(count - 1);
    return complete;
}

void completeJobs(int count, int threads, const std::function<void(int)>& job) {
    if (parallelJobs(count, threads, job)) return;
    // Comes first, so that an abort is not reported as a lack of memory.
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
