#pragma once

#include <atomic>
#include <functional>

// Does jobs 0 to count - 1 on several threads, each job once, in the order of their numbers; on the calling thread when
// one is enough. Returns when all are done.
// `started` is called on the calling thread with 1, 2, ... up to count. False when a job threw; the others are done.
// Also when the user has ended the worker that calls: the jobs that are left by then are left out.
bool parallelJobs(
    int count, int threads, const std::function<void(int)>& job, const std::function<void(int)>& started = [](int) {});

// Jobs of which none may fail. An abort of the user throws workAborted, anything else std::bad_alloc.
void completeJobs(int count, int threads, const std::function<void(int)>& job);

// Jobs that need a lot of memory: once one of them finds none, those that follow fail at once.
class memoryJobs {
 public:
    bool run(int count, int threads, const std::function<void(int)>& job, const std::function<void(int)>& started);
    bool memoryRanOut() const { return outOfMemory; }

 private:
    std::atomic<bool> outOfMemory = false;
};

// Two parts of one work at the same time, as completeJobs() does them.
void parallelParts(const std::function<void()>& a, const std::function<void()>& b);
