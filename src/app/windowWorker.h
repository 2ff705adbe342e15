#pragma once

#include "app/askChannel.h"
#include "database/workerThread.h"

#include <QMutex>

#include <atomic>
#include <functional>

// The worker of one window: runs one long operation at a time beside it and asks the user through the window's dialogs.
// A derived worker calls finish() in its destructor, while everything that its work uses is still there.
class windowWorker : public workerThread, public askChannel {
 public:
    windowWorker();

    // GUI thread: while busy() holds, delivers the calls that other threads wait for, and nothing else.
    static void serveWhile(std::function<bool()> busy);
    // GUI thread: aborts what runs and waits until it has ended, serving the calls that it makes. Nothing starts again.
    void finish();
    void stop();                              // the same without waiting
    void requestAbort();                      // of what runs; returns at once
    bool isWorking() const;                   // false while the thread only leaves
    unsigned works() const { return begun; }  // so many until now

    bool closing = false;         // the window is going: every question is refused
    std::atomic<int> askers = 0;  // other threads that wait for an answer of the user

 protected:
    // Returns at once. False: something runs, the window goes, or the system gives no thread.
    bool startWork(std::function<void()> work);
    void run() override;
    bool refused(QThread* asker) override;

    mutable QMutex workMutex;  // guards work

 private:
    std::function<void()> work;
    bool hasWorked = false;  // the thread only leaves
    std::atomic<unsigned> begun = 0;
};
