/*
 * Runs guiWorkThread against real windows that are closed, aborted or given more work while the
 * thread is busy. askingWorker holds the drawing's lock and sends one question after another; the
 * replies are queued to the GUI thread, so they come only while a test handles events. Counters
 * and collected messages then show whether an answer went to the wrong question, a start was
 * refused or the lock stayed taken. Other tests use a plain guiWorkThread with work of their own,
 * to see when an abort counts, which signs are shown and what time is told.
 */
#include "app/guiWorkThread.h"

#include "database/abortCheck.h"
#include "drawing/drawingField.h"
#include "layoutwindow/razive.h"
#include "noThreads.h"

#include <gtest/gtest.h>

#include <QRandomGenerator>

#include <semaphore>
#include <utility>

// Asks for the double of a number, again and again, with the design locked.
class askingWorker : public guiWorkThread {
    Q_OBJECT
 public:
    explicit askingWorker(razive* window) : guiWorkThread(window), window(window) {
        // The worker object belongs to the GUI thread, so the queued answer() runs there and not
        // inside the emit in run().
        connect(this, &guiWorkThread::askInteger, this, &askingWorker::answer, Qt::QueuedConnection);
    }
    // Called here because run() uses the counters of this class, which no longer exist once this
    // destructor is through.
    ~askingWorker() override { finish(); }
    // Written by the worker's thread and read by the tests while it may still run.
    std::atomic<int> asked = 0, wrong = 0, withdrawn = 0;

 protected:
    void run() override {
        // Held over all questions until the loop ends, so actions given to whenIdle() have to
        // wait.
        window->drawing->mutexChangeLock();
        while (!aborted() && !closing) {
            // A new number for each question exposes a late answer: 14, meant for question 7,
            // isn't the 16 that question 8 expects. The start value -1 can't be the double of any
            // number asked, so an ask() that reports success without fetching a result counts as
            // wrong.
            int n = ++asked, result = -1;
            bool done = ask([&] { emit askInteger("", "", n); }, [&] { result = answerInt; });
            if (done && result != 2 * n) wrong++;
            if (!done) withdrawn++;
        }
        window->drawing->mutexChangeUnlock();
    }

 private:
    void answer(QString, QString, int n) {
        quint64 ticket = begin();
        // answerInt is written only inside end(), and only with a ticket other than zero;
        // otherwise the answer is dropped.
        if (ticket) end(ticket, [&] { answerInt = 2 * n; });
    }
    razive* window;
};

struct testWindow : razive {
    testWindow() : razive(viewModeType::full) {
        worker = std::make_unique<askingWorker>(this);
        connect(worker.get(), qOverload<QString>(&guiWorkThread::showMessage), this,
                [this](QString s) { messages << s; });
    }
    // Members are destroyed in reverse order, so messages would go before the worker that still
    // reports to it. Ending the worker first also keeps the drawing alive for run().
    ~testWindow() override { worker.reset(); }
    void start() {
        worker->startOperation({designLock::none}, [] {});  // run() takes one
    }

    std::unique_ptr<askingWorker> worker;
    QStringList messages;
};

// Each pass handles what is pending and doesn't wait, so the count is one of passes, not of time.
static void serve(int events) {
    for (int i = 0; i < events; i++) QCoreApplication::processEvents();
}

TEST(guiWorkThread, windowsCloseAtAnyMomentWhileTheirWorkerAsks) {
    for (int round = 0; round < 60; round++) {
        testWindow w;
        w.start();
        // Seeded with the round, so each run of the test uses the same counts, from 0 to 39. With
        // 0 the window closes before any question has been answered.
        serve(QRandomGenerator(round).bounded(40));
        EXPECT_EQ(w.worker->wrong, 0);
    }
}

TEST(guiWorkThread, anAbortEndsTheOperationAndTheNextOneStarts) {
    testWindow w;
    for (int round = 0; round < 50; round++) {
        w.start();
        serve(QRandomGenerator(round).bounded(30));
        w.worker->abortOperation();
        // Events are still handled while the thread comes to its end; wait() then makes sure that
        // it's really over before the next start().
        guiWorkThread::serveWhile([&] { return w.worker->isRunning(); });
        w.worker->wait();
    }
    EXPECT_EQ(w.worker->wrong, 0);
    EXPECT_TRUE(w.messages.isEmpty());
    EXPECT_TRUE(w.drawing->mutexChangeTryLock());
    w.drawing->mutexChangeUnlock();
}

// Nothing takes back what a command has done to several cells.
TEST(guiWorkThread, onlyWorkThatCanBeTakenBackIsEnded) {
    const auto nothing = [] {};
    // The two rows for sizeLayer differ only in the call of abortCheck::last() within the work:
    // before it an abort ends the operation, after it no longer.
    const struct {
        workOperation operation;
        void (*before)();
        bool ends;
    } cases[] = {{operations::changeCells, nothing, false},
                 {operations::group, nothing, true},
                 {operations::sizeLayer, nothing, true},
                 {operations::sizeLayer, abortCheck::last, false}};
    for (const auto& [operation, before, ends] : cases) {
        testWindow w;
        guiWorkThread worker(&w);
        // The semaphores fix the order: before() has run when the abort is requested, and the work
        // looks for the abort only after that request.
        std::binary_semaphore begun(0), asked(0);
        worker.startOperation(operation, [&, before = before, expected = ends] {
            before();
            begun.release();
            asked.acquire();
            EXPECT_EQ(abortCheck::isAbortedNow(), expected);
        });
        begun.acquire();
        worker.abortOperation();
        asked.release();
        while (!worker.isFinished()) serve(1);
    }
}

TEST(guiWorkThread, workWithoutAThreadIsRefused) {
    // EXPECT_EXIT runs this in a child process, so refusing threads doesn't affect other tests.
    // Code 0 needs exactly one message and a lock that is free again although the operation had
    // asked for it.
    const auto work = [] {
        testWindow w;
        refuseThreads();
        w.worker->startOperation({designLock::change}, [] {});
        _exit(w.messages.size() == 1 && w.drawing->mutexChangeTryLock() ? 0 : 1);
    };
    EXPECT_EXIT(work(), testing::ExitedWithCode(0), "");
}

TEST(guiWorkThread, actionsWaitUntilTheDesignIsFree) {
    testWindow w;
    w.start();
    w.start();
    EXPECT_EQ(w.messages, QStringList("Error: Operation in progress. Please wait!"));

    int ran = 0;
    w.worker->whenIdle([&] { ran = 1; });
    // An action gets the drawing locked and has to unlock it. The first one doesn't, since it is
    // replaced before it can run.
    w.worker->whenIdle([&] {
        ran = 2;
        w.drawing->mutexChangeUnlock();
    });
    serve(20);
    EXPECT_EQ(ran, 0);
    w.worker->abortOperation();
    while (!ran) QCoreApplication::processEvents(QEventLoop::AllEvents, 10);
    EXPECT_EQ(ran, 2) << "a later action replaces the one that waits";
    w.worker->whenIdle([&] {
        ran = 3;
        w.drawing->mutexChangeUnlock();
    });
    EXPECT_EQ(ran, 3) << "an idle window acts at once";
}

TEST(guiWorkThread, showsWhatItDoesAndForHowLong) {
    testWindow w;
    guiWorkThread worker(&w);
    QStringList signs;
    QObject::connect(&worker, &guiWorkThread::operationIcon, &w, [&](QString s) { signs << s; });
    // A negative time marks the start of an operation, any other its end.
    QObject::connect(&worker, &guiWorkThread::operationTime, &w, [&](int t) { signs << (t < 0 ? "runs" : "done"); });
    bool worked = false;
    worker.startOperation(operations::saveFile, [&] { worked = true; });
    while (!worker.isFinished()) serve(1);
    // The thread can be finished before its last signal has been delivered, hence one more pass.
    serve(1);
    EXPECT_EQ(signs.join(' '), ":/icons/filesave.png runs done");
    EXPECT_TRUE(worked);
    EXPECT_FALSE(w.drawing->modified());
}

// What the user takes to answer isn't the operation's time.
TEST(guiWorkThread, doesNotCountTheTimeOfAnAnswer) {
    testWindow w;
    guiWorkThread worker(&w);
    constexpr int patience = 500;
    int told = -1;
    QObject::connect(&worker, &guiWorkThread::operationTime, &w, [&](int t) { told = t; });
    QObject::connect(&worker, &guiWorkThread::askInteger, &w, [&] {
        const quint64 ticket = worker.begin();
        QThread::msleep(patience + 2);  // both are told in whole ones
        worker.end(ticket, [] {});
    });
    QElapsedTimer whole;
    whole.start();
    worker.startOperation(operations::print, [&] { worker.ask([&] { emit worker.askInteger("", "", 1); }, [] {}); });
    while (!worker.isFinished() || told < 0) serve(1);
    // If the work takes 3 ms and the answer 502, whole reads at least 505 and the limit is 5: a
    // told time of 3 passes, one of 505 with the answer in it fails.
    EXPECT_LE(told, whole.elapsed() - patience);
}

#include "guiWorkThread.moc"
