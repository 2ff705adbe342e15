#include "app/windowWorker.h"

#include <QCoreApplication>
#include <QDeadlineTimer>
#include <QScopedValueRollback>

windowWorker::windowWorker() {
    connect(
        qApp, &QCoreApplication::aboutToQuit, this, [this] { finish(); }, Qt::DirectConnection);
}

// A script's slot that is called here may wait in its turn, and so on, for as many signals as a busy thread sends. So
// who waits for this thread by inGui() comes first, and the deeper the wait, the later all others.
void windowWorker::serveWhile(std::function<bool()> busy) {
    static int depth = 0;
    const QScopedValueRollback inside(depth, depth + 1);
    QDeadlineTimer forOthers(20 * depth);
    while (busy()) {
        const bool isTheirTurn = forOthers.hasExpired();
        QCoreApplication::sendPostedEvents(isTheirTurn ? nullptr : qApp, QEvent::MetaCall);
        if (isTheirTurn) forOthers.setRemainingTime(20 * depth);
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
