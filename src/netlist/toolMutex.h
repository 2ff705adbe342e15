#pragma once

#include <QMutex>
#include <QThread>

#include <atomic>

// Not recursive, but a thread can ask whether it has it.
class toolMutex {
 public:
    void lock() {
        mutex.lock();
        holder = QThread::currentThreadId();
    }
    bool try_lock() {
        const bool taken = mutex.tryLock();
        if (taken) holder = QThread::currentThreadId();
        return taken;
    }
    void unlock() {
        holder = nullptr;
        mutex.unlock();
    }
    bool isMine() const { return holder == QThread::currentThreadId(); }

 private:
    QMutex mutex;
    std::atomic<Qt::HANDLE> holder = nullptr;
};
