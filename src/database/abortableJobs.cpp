#include "database/abortableJobs.h"

#include "boolmw/parallelJobs.h"
#include "database/abortCheck.h"
#include "database/abortable.h"
#include "setup/system.h"

#include <algorithm>
#include <atomic>
#include <new>

void abortableJobs(std::size_t count, std::size_t atOnce, const std::function<void(std::size_t)>& work,
                   const std::function<void(double)>& tell) {
    const int jobs = int((count + atOnce - 1) / atOnce);
    std::atomic<bool> ended = false;
    const auto some = [&](int job) {
        for (std::size_t i = job * atOnce; i < std::min(count, (job + 1) * atOnce) && !ended; i++) work(i);
    };
    const auto started = [&](int job) {
        if (abortable::ended() || abortCheck::isAbortedNow()) ended = true;
        if (tell && !ended) tell(double(job) / jobs);
    };
    memoryJobs run;
    const bool complete = run.run(jobs, jobs > 1 ? system::getProcessors() : 1, some, started);
    if (run.memoryRanOut()) throw std::bad_alloc();
    if (!complete || ended) throw workAborted();
}
