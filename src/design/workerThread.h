#pragma once

#include <QThread>

// A thread that runs long operations beside the windows. What takes long below them asks it whether to go on.
class workerThread : public QThread {
 public:
    using QThread::QThread;
    // The worker that runs the calling code; null on every other thread.
    static workerThread* current() { return dynamic_cast<workerThread*>(QThread::currentThread()); }

    virtual bool aborted() = 0;
    // Inside a save: the save is going to change the design, which its operation has locked for reading only.
    virtual void needChangeLock() = 0;
};
