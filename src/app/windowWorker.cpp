#include "app/windowWorker.h"

#include <QCoreApplication>

windowWorker::windowWorker() {
    connect(
        qApp, &QCoreApplication::aboutToQuit, this, [this] { finish(); }, Qt::DirectConnection);
}

// Slots of scripts would begin here, too: each would wait inside the one before, and end before it. So only inGui()
// gets through, unless a question has to.
void windowWorker::serveWhile(std::function<bool()> busy) {
    while (busy()) {
        QCoreApplication::sendPostedEvents(askChannel::isAsking() ? nullptr : qApp, QEvent::MetaCall);
        QThread::msleep(5);
    }
}

bool windowWorker::startWork(std::function<void()> next) {
    QMutexLocker lock(&workMutex);
    if (std::exchange(hasWorked, false)) wait();
    if (isRunning() || closing) return false;
    work = std::move(next);
    std::atomic_ref(abortFlag).store(false);  // here, so that an abort between start and run counts
    start();
    if (isRunning()) return true;
    work = {};  // the system gives no more threads
    return false;
}

void windowWorker::run() {
    workMutex.lock();
    const std::function<void()> now = std::exchange(work, {});
    workMutex.unlock();
    if (now) now();
    const QMutexLocker lock(&workMutex);
    hasWorked = true;
}

// --- Ending ---

bool windowWorker::aborted() { return std::atomic_ref(abortFlag).load(); }

bool windowWorker::refused(QThread* asker) { return closing || (asker == this && aborted()); }

void windowWorker::requestAbort() {
    std::atomic_ref(abortFlag).store(true);
    withdraw();
}

void windowWorker::stop() {
    {
        QMutexLocker lock(&askMutex);
        closing = true;
    }
    requestAbort();
}

void windowWorker::finish() {
    stop();
    serveWhile([this] { return isRunning() || askers; });
    wait();
}
