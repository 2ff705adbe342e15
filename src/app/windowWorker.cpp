#include "app/windowWorker.h"

#include "app/guiThreadManager.h"
#include "app/mainWindow.h"
#include "app/project.h"

#include <QApplication>
#include <QPointer>

#include <utility>

windowWorker::windowWorker() {
    connect(
        qApp, &QCoreApplication::aboutToQuit, this, [this] { finish(); }, Qt::DirectConnection);
}

// To the windows, which ask the user, and to who builds them.
static void deliverQuestions() {
    QList<QPointer<QObject>> all{project::staticProject};
    for (QWidget* widget : QApplication::allWidgets())
        if (auto* window = qobject_cast<mainWindow*>(widget)) all += window;
    for (const QPointer<QObject>& receiver : std::as_const(all))
        if (receiver) QCoreApplication::sendPostedEvents(receiver, QEvent::MetaCall);
}

// Slots of scripts don't begin here: each would wait inside the one before, and end before it.
void windowWorker::serveWhile(std::function<bool()> busy) {
    while (busy()) {
        QCoreApplication::sendPostedEvents(qApp, QEvent::MetaCall);  // inGui()
        if (askChannel::isAsking()) deliverQuestions();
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
    if (isRunning()) {
        ++begun;
        return true;
    }
    work = {};  // the system gives no more threads
    return false;
}

bool windowWorker::isWorking() const {
    const QMutexLocker lock(&workMutex);
    return isRunning() && !hasWorked;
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
