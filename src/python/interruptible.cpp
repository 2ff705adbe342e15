#include "python/interruptible.h"

#include "sipAPImwcore.h"

#include "database/memoryLimit.h"
#include "database/workerThread.h"

#include <csignal>
#include <ctime>
#include <utility>
#include <unistd.h>

// Long work asks its worker whether to go on. This one stands for the thread of the script, and never runs.
class callingThread : public workerThread {
 public:
    bool aborted() override {
        if (isLasting) return false;
        if (!isFull && limit.isReached(this)) isFull = true;
        const bool ends = isFull || workerThread::aborted();
        if (ends) hasEnded = true;
        return ends;
    }
    void beginLasting() override { isLasting = true; }
    bool isLasting = false;
    std::atomic<bool> hasEnded = false;  // some work
    std::atomic<bool> isFull = false;    // the memory, which has ended it
    memoryLimit limit;
};

static callingThread& worker() {
    static auto* const one = new callingThread;  // calls may be under way when the program ends
    return *one;
}

static struct sigaction pythons;

static void end(int number) {
    std::atomic_ref(worker().abortFlag).store(true);
    pythons.sa_handler(number);
}

// To ask the system costs more than most calls: once in a tick of its coarse clock is enough.
static bool isNewTick() {
    static std::pair<time_t, long> last;
    timespec tick;
    clock_gettime(CLOCK_MONOTONIC_COARSE, &tick);
    const std::pair now(tick.tv_sec, tick.tv_nsec);
    return std::exchange(last, now) != now;
}

// Whoever sets another handler in Python puts Python's own in place of this one.
static void listen() {
    struct sigaction now;
    sigaction(SIGINT, nullptr, &now);
    if (now.sa_handler == end || now.sa_handler == SIG_DFL || now.sa_handler == SIG_IGN) return;
    pythons = now;
    now.sa_handler = end;
    sigaction(SIGINT, &now, nullptr);
}

static bool begins(bool takesLong) {
    static thread_local const bool isMain = gettid() == getpid();
    return takesLong && isMain && !workerThread::current();
}

interruptible::interruptible(bool takesLong) : isOutermost(begins(takesLong)) {
    if (!isOutermost) return;
    worker().abortFlag = worker().isLasting = worker().hasEnded = worker().isFull = false;
    if (isNewTick()) {
        worker().limit.begin();
        listen();
    }
    workContext::own.worker = &worker();
}

bool interruptible::hasEnded() const { return isOutermost && worker().hasEnded; }

// What the script does at Ctrl+C comes first. Where that goes on, the script still has to know that there is no result.
void interruptible::raise() {
    if (worker().isFull) return PyErr_SetString(PyExc_MemoryError, "the memory is full");
    if (PyErr_CheckSignals() == 0) PyErr_SetNone(PyExc_KeyboardInterrupt);
}

interruptible::~interruptible() {
    if (isOutermost) workContext::own.worker = nullptr;
}
