#pragma once

#include "database/workerThread.h"

#include <QScopedValueRollback>

#include <exception>

// Ends work that the user has ended. Who catches it says that the work isn't complete.
struct workAborted : std::exception {
    const char* what() const noexcept override { return "aborted"; }
};

// Asked at every step of a loop that may take long, on whatever thread. Nothing happens without a worker.
class abortCheck {
 public:
    void operator()() {
        if (--untilNext == 0) look();
    }
    // The same as an answer, which stays true.
    bool isAborted() {
        if (--untilNext == 0) {
            untilNext = isAbortedNow() ? 1 : often;
            return untilNext == 1;
        }
        return false;
    }
    static bool isAbortedNow() {
        workerThread* const worker = workerThread::current();
        return worker && worker->aborted();
    }
    static void now() {
        if (isAbortedNow()) throw workAborted();
    }
    // The same before changes that nothing takes back. The user can't end an operation any more then.
    static void last() {
        now();
        if (workerThread* const worker = workerThread::current()) worker->beginLasting();
    }

 private:
    void look() {
        untilNext = often;
        now();
    }
    static constexpr int often = 8192;
    int untilNext = often;
};

// While it lives, the user can't end the thread's work: for what is quick, and worse when only half of it is done.
class toTheEnd {
    const QScopedValueRollback<workerThread*> alone{workContext::own.worker, nullptr};
};
