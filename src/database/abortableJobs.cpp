/*
 * Splits the calls into batches for memoryJobs and turns its outcome into exceptions.
 */
#include "database/abortableJobs.h"

#include "boolmw/parallelJobs.h"
#include "database/abortCheck.h"
#include "setup/system.h"

#include <algorithm>
#include <new>

void abortableJobs(std::size_t count, std::size_t atOnce, const std::function<void(std::size_t)>& work,
                   const std::function<void(double)>& tell) {
    // Rounded up: 10 calls, 4 at once, make 3 jobs, the last with 2 calls. atOnce must not be 0.
    const int jobs = int((count + atOnce - 1) / atOnce);
    const auto some = [&](int job) {
        for (std::size_t i = job * atOnce; i < std::min(count, (job + 1) * atOnce); i++) {
            abortCheck::now();
            work(i);
        }
    };
    const auto started = [&](int job) {
        if (tell && !abortCheck::isAbortedNow()) tell(double(job) / jobs);
    };
    memoryJobs run;
    const bool complete = run.run(jobs, system::getProcessors(), some, started);
    // Asked first, so that a lack of memory isn't taken for an abort.
    if (run.memoryRanOut()) throw std::bad_alloc();
    if (!complete) throw workAborted();
}
