/*
 * Lets a script's call on the thread of the windows wait for a window's worker without freezing
 * the windows. inWorker() first asks obstacle() whether waiting could block for good, then waits
 * for the worker to be free, starts the work and waits for its end. Both waits are event loops in
 * serveUntil(). An abort of the script or of the work leaves as an exception, a closed window as a
 * returned reason.
 */
#include "python/inWorker.h"

#include "app/guiWorkThread.h"
#include "app/waitingCall.h"
#include "database/abortCheck.h"
#include "design/locksOfScripts.h"
#include "drawing/drawingField.h"
#include "layers/layersOfDesign.h"
#include "layoutwindow/razive.h"
#include "macro/inGui.h"
#include "python/interruptible.h"

#include <QEventLoop>
#include <QPointer>
#include <QScopeGuard>
#include <QTimer>

#include <new>

// The worker would wait for this thread, and this thread for the worker. What a script itself has locked is lent.
static const char* obstacle(const layoutDesign* design) {
    if (askChannel::isAnswering()) return "the worker has to wait until the user has answered";
    if (workForOthers) return "another thread waits for this one";
    // If the thread has taken the design twice and the script's own locks account for one, the
    // other belongs to a call in progress, and waiting is refused.
    if (!locksOfScripts::rest(true) || design->takenByThread() > locksOfScripts::ofThread(&design->scripts))
        return "this thread is in the middle of another call that has the design: connect the signal of that with "
               "Qt.ConnectionType.QueuedConnection";
    return nullptr;
}

static bool isClosed(const QPointer<guiWorkThread>& worker) { return !worker || worker->closing; }

// False: the window has been closed, or the program has ended before.
static bool serveUntil(const QPointer<guiWorkThread>& worker, const std::function<bool()>& isDone) {
    const waitingCall waits;
    const layersOfDesign::forWindows others;
    QEventLoop loop;
    const auto look = [&] {
        if (isClosed(worker) || isDone()) loop.quit();
    };
    QTimer clock;
    clock.callOnTimeout(&loop, look);
    clock.start(20);
    QObject::connect(worker, &QThread::finished, &loop, look);
    // Something that is done already needs no loop, which would only notice at the next tick.
    if (!isClosed(worker) && !isDone()) loop.exec();
    return !isClosed(worker) && isDone();
}

const char* inWorker(razive* window, const std::function<int()>& start, int* result) {
    int ignored = 0;
    int& code = result ? *result : ignored;
    if (QThread::currentThread() != window->thread()) {
        code = start();
        return nullptr;
    }
    // Stands before obstacle(), which calls rest(true), so that refusals and exceptions undo that
    // too.
    const auto goOn = qScopeGuard([] { locksOfScripts::rest(false); });
    if (const char* const why = obstacle(window->drawing)) return why;
    const interruptible byUser(true);
    workerThread* const script = workerThread::current();
    const toTheEnd others;  // what the user does meanwhile isn't the script's
    const auto isEnded = [script] { return script && script->aborted(); };
    const QPointer<guiWorkThread> worker(window->workThread);

    static constexpr char ends[] = "the window has been closed, or the program ends";
    if (!serveUntil(worker, [&] { return isEnded() || !(worker->isBusy() || worker->waiting); })) return ends;
    if (isEnded()) throw workAborted();
    const unsigned before = worker->works();
    code = start();
    if (isClosed(worker)) return ends;
    const unsigned own = worker->works();
    // The count of works tells whether start() gave the worker anything. If it stays at 7, the
    // result of start() is final. If it becomes 8, the work has ended once the count moves on or
    // the worker is idle.
    if (own == before) return nullptr;
    const auto isDone = [&] { return worker->works() != own || !worker->isWorking(); };
    if (!serveUntil(worker, [&] { return isEnded() || isDone(); })) return ends;
    if (isEnded()) {
        worker->abortOperation();
        // The script gets its exception only after the worker has left the work or the window has
        // closed.
        serveUntil(worker, isDone);
        throw workAborted();
    }
    if (worker->wasFull()) throw std::bad_alloc();
    if (worker->aborted()) throw workAborted();  // what is left isn't what the script counts on
    code = worker->exitCode;
    return nullptr;
}
