#pragma once

#include "design/workerThread.h"

#include <exception>

// Ends work that the user has ended. Who catches it says that the work isn't complete.
struct workAborted : std::exception {
    const char* what() const noexcept override { return "aborted"; }
};

// Asked at every step of a loop that may take long. Nothing happens on threads without a worker.
class abortCheck {
 public:
    void operator()() {
        if (isAborted()) throw workAborted();
    }
    // Looks now and then, and goes on saying so.
    bool isAborted() {
        if (++steps % often == 0 && !ended) ended = isAbortedNow();
        return ended;
    }
    static bool isAbortedNow() {
        workerThread* const worker = workerThread::current();
        return worker && worker->aborted();
    }
    static void now() {
        if (isAbortedNow()) throw workAborted();
    }

 private:
    static constexpr unsigned often = 8192;
    unsigned steps = 0;
    bool ended = false;
};
