/*
 * Carries questions from worker threads to the GUI thread and the answers back. ask() numbers a
 * question, sends it and sleeps; begin() ties the slot to that number, and end() stores the answer
 * and wakes the asker, which copies it under the mutex. Those who wait for a turn or an answer
 * share one condition, so a wake-up goes to all and each checks its own state again.
 */
#include "app/askChannel.h"

#include <QScopeGuard>

// Ticket of a slot that ran without a question: its signal was emitted by hand, or the slot was called by name.
static constexpr quint64 unasked = ~quint64(0);

static thread_local qint64 waitedSoFar = 0;

qint64 askChannel::waited() { return waitedSoFar; }

bool askChannel::ask(std::function<void()> request, std::function<void()> take) {
    QElapsedTimer clock;
    clock.start();
    asking++;
    // Declared before the lock, so it runs after the unlock, on every way out.
    const auto end = qScopeGuard([&clock] {
        asking--;
        waitedSoFar += clock.elapsed();
    });
    QThread* self = QThread::currentThread();
    QMutexLocker lock(&askMutex);
    while (current && !refused(self)) askCondition.wait(&askMutex);
    if (refused(self)) return false;

    quint64 question = current = ++last;
    asker = self;
    // Runs with askMutex held: a slot called directly from here would block in begin().
    request();
    while (answered != question && !refused(self)) askCondition.wait(&askMutex);

    bool done = answered == question;
    if (done) {
        take();
    } else if (opened != question) {
        // No slot has begun for this question, so the next begin() uses up the count and returns
        // 0.
        stale++;
    }
    current = 0;
    askCondition.wakeAll();
    return done;
}

quint64 askChannel::begin() {
    QMutexLocker lock(&askMutex);
    if (stale) {
        stale--;
        return 0;
    }
    openSlots++;
    openEverywhere++;
    if (!current || opened == current) return unasked;
    opened = current;
    dialogOpen = true;
    outerDialog = QApplication::activeModalWidget();
    return opened;
}

void askChannel::end(quint64 ticket, std::function<void()> store) {
    QMutexLocker lock(&askMutex);
    openSlots--;
    openEverywhere--;
    if (ticket == opened) dialogOpen = false;
    if (ticket == unasked) {
        store();
    } else if (!withdrawn(ticket)) {  // the answer of a dialog that was closed by force doesn't count
        store();
        answered = ticket;
    }
    askCondition.wakeAll();
}

// The asker may have left already, or be about to.
bool askChannel::withdrawn(quint64 question) { return question != current || refused(asker); }

void askChannel::withdraw() {
    QPointer<QWidget> outer;
    {
        QMutexLocker lock(&askMutex);
        askCondition.wakeAll();
        if (QThread::currentThread() != qApp->thread() || !dialogOpen || !withdrawn(opened)) return;
        outer = outerDialog;
    }
    // The mutex is free by now, as code that reject() sets off may reach end(), which locks it.
    rejectDialogs(outer);
}

void askChannel::rejectDialogs(QWidget* upTo) {
    while (QWidget* top = QApplication::activeModalWidget()) {
        QDialog* dialog = qobject_cast<QDialog*>(top);
        if (top == upTo || !dialog) return;
        dialog->reject();
        if (QApplication::activeModalWidget() == top) return;  // it insists
    }
}
