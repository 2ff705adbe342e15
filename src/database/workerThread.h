#pragma once

#include <QThread>

// A thread that runs long operations beside the windows. What takes long below them asks it whether to go on.
class workerThread : public QThread {
 public:
    using QThread::QThread;
    // The worker that runs the calling code, or that the calling thread helps; null on every other thread.
    static workerThread* current() {
        return helped ? helped : dynamic_cast<workerThread*>(QThread::currentThread());
    }
    // From now on the calling thread does a part of a worker's work.
    static void help(workerThread* worker) { helped = worker; }

    virtual bool aborted() = 0;
    // Inside a save: the save is going to change the design, which its operation has locked for reading only.
    virtual void needChangeLock() = 0;
    // What follows can't be taken back: an abort comes too late for it.
    virtual void beginLasting() {}

 private:
    static inline thread_local workerThread* helped = nullptr;
};
