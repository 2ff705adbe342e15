#pragma once

#include "database/workContext.h"

#include <QThread>

#include <atomic>

// A thread that runs long operations beside the windows. What takes long below them asks it whether to go on.
class workerThread : public QThread {
 public:
    workerThread() {
        connect(
            this, &QThread::started, this, [this] { workContext::own.worker = this; }, Qt::DirectConnection);
    }
    // The worker that the calling code works for, on whatever thread; or null.
    static workerThread* current() { return workContext::own.worker; }

    virtual bool aborted() { return std::atomic_ref(abortFlag).load(); }
    // Inside a save: the save is going to change the design, which its operation has locked for reading only.
    virtual void needChangeLock() {}
    // What follows can't be taken back: an abort comes too late for it.
    virtual void beginLasting() {}

    bool abortFlag = false;  // polled by macros and painters; read and written through std::atomic_ref
};
