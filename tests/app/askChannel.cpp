/*
 * Lets worker threads ask questions that the main thread answers, and checks that each asker gets
 * its own answer or, once withdrawn, -1. doubler sends the number over in a queued signal and
 * answers between begin() and end(); the asker copies the shared value out in the second function
 * given to ask(). The main thread has to serve events while it waits for the workers, or no
 * question would be answered.
 */
#include "app/askChannel.h"

#include <gtest/gtest.h>

#include <QApplication>
#include <QDialog>
#include <QRandomGenerator>
#include <QTimer>

#include <atomic>
#include <thread>

// Answers every number with its double, on the GUI thread.
class doubler : public QObject, public askChannel {
    Q_OBJECT
 public:
    doubler() { connect(this, &doubler::question, this, &doubler::answer, Qt::QueuedConnection); }

    std::atomic<bool> closing = false;
    std::atomic<QThread*> aborted = nullptr;
    bool withDialog = false;
    int dialogs = 0;

    // -1 when the question was withdrawn.
    int askDouble(int n) {
        int result = -1;
        ask([&] { emit question(n); }, [&] { result = value; });
        return result;
    }

 signals:
    void question(int n);

 public slots:
    void answer(int n) {
        // Zero stands for a question that is no longer open. The ticket is kept over the dialog,
        // since the question may be withdrawn while that is shown.
        quint64 ticket = begin();
        if (!ticket) return;
        if (withDialog) {
            QDialog dialog;
            dialogs++;
            dialog.exec();
        }
        end(ticket, [&] { value = 2 * n; });
    }

 protected:
    bool refused(QThread* asker) override { return closing || aborted == asker; }

 private:
    int value = 0;
};

static void serveUntil(const std::function<bool()>& done) {
    while (!done()) QCoreApplication::processEvents(QEventLoop::AllEvents, 5);
}

static void join(QList<QThread*> threads) {
    serveUntil([&] { return std::all_of(threads.begin(), threads.end(), [](QThread* t) { return t->isFinished(); }); });
    qDeleteAll(threads);
}

static QThread* start(std::function<void()> work) {
    QThread* thread = QThread::create(work);
    thread->start();
    return thread;
}

TEST(askChannel, everyAskerGetsItsOwnAnswer) {
    doubler channel;
    std::atomic<int> wrong = 0;
    QList<QThread*> threads;
    for (int t = 0; t < 4; t++)
        threads << start([&, t] {
            // The ranges of the threads don't overlap, so an answer meant for another one shows: t
            // = 3 and i = 5 ask for 30005 and expect 60010.
            for (int i = 0; i < 2000; i++)
                if (int n = t * 10000 + i; channel.askDouble(n) != 2 * n) wrong++;
        });
    join(threads);
    EXPECT_EQ(wrong, 0);
    EXPECT_EQ(channel.openSlots, 0);
}

TEST(askChannel, anAbortAtAnyMomentLeavesNoStaleAnswer) {
    doubler channel;
    for (int round = 0; round < 300; round++) {
        std::atomic<int> wrong = 0, ended = 0;
        auto work = [&] {
            for (int i = 0; i < 40; i++) {
                int answer = channel.askDouble(i);
                // -1 is right only for the aborted thread; the other one must get its doubles
                // throughout.
                if (answer != 2 * i && (answer != -1 || channel.aborted != QThread::currentThread())) wrong++;
            }
            ended++;
        };
        QList<QThread*> threads = {start(work), start(work)};
        // The round is the seed, so a failing round can be repeated with the same number of event
        // rounds, 0 to 59.
        int moment = QRandomGenerator(round).bounded(60);
        for (int i = 0; i < moment; i++) QCoreApplication::processEvents();
        channel.aborted = threads[0];
        channel.withdraw();
        join(threads);
        channel.aborted = nullptr;
        ASSERT_EQ(wrong, 0) << "round " << round;
        ASSERT_EQ(ended, 2);
    }
}

TEST(askChannel, withdrawingClosesTheOpenDialogAndNoOther) {
    doubler channel;
    channel.withDialog = true;
    QDialog outer;
    int answer = 0;
    QThread* asker = nullptr;
    QTimer::singleShot(0, [&] { asker = start([&] { answer = channel.askDouble(1); }); });
    QTimer poll;
    QObject::connect(&poll, &QTimer::timeout, [&] {
        // Waits until the dialog of the question lies on top of the outer one.
        if (!channel.dialogs || QApplication::activeModalWidget() == &outer) return;
        poll.stop();
        channel.closing = true;
        channel.withdraw();
        // If the withdrawal closed the outer dialog as well, exec() would return Rejected before
        // this.
        QTimer::singleShot(20, &outer, &QDialog::accept);
    });
    poll.start(1);
    EXPECT_EQ(outer.exec(), QDialog::Accepted);
    join({asker});
    EXPECT_EQ(answer, -1);
    EXPECT_EQ(channel.openSlots, 0);
    EXPECT_EQ(channel.askDouble(2), -1) << "a closing channel refuses at once";
}

#include "askChannel.moc"
