#pragma once

#include <QElapsedTimer>
#include <QMutex>
#include <QPointer>
#include <QWaitCondition>
#include <QWidget>

#include <atomic>
#include <functional>

// A worker asks, the GUI thread answers. One question is open at a time; others wait their turn. No wait can hang: a
// question ends when it is answered or when refused() becomes true and withdraw() was called.
//
// The slot that answers calls begin(), shows its dialog with no mutex held, and calls end() with what it stores.
class askChannel {
 public:
    // On the asking thread: request emits the queued signal, take copies the answer. False: withdrawn, nothing taken.
    bool ask(std::function<void()> request, std::function<void()> take);

    quint64 begin();  // 0: the question was withdrawn, return at once
    void end(quint64 ticket, std::function<void()> store);

    // Wakes the askers after the flag behind refused() has been set, and closes the dialog of a withdrawn question.
    void withdraw();

    QMutex askMutex;
    QWaitCondition askCondition;
    static qint64 waited();                    // milliseconds that the calling thread has waited for answers so far
    int openSlots = 0;                         // answer slots that are running; GUI thread only
    static bool isAsking() { return asking; }  // any thread, until it has the answer
    static bool isAnswering() { return openEverywhere; }  // on the GUI thread: one of any channel is running

 protected:
    virtual ~askChannel() { openEverywhere -= openSlots; }  // their window went
    // Called with askMutex held. asker is the thread whose question or turn is meant.
    virtual bool refused(QThread* asker) = 0;

 private:
    bool withdrawn(quint64 question);  // with askMutex held
    static void rejectDialogs(QWidget* upTo);

    static inline int openEverywhere = 0;
    static inline std::atomic<int> asking = 0;
    quint64 last = 0;
    quint64 current = 0;  // the question whose asker waits
    quint64 answered = 0;
    int stale = 0;  // signals still queued for questions that were withdrawn
    QThread* asker = nullptr;
    quint64 opened = 0;             // the question that the user sees, or saw last
    bool dialogOpen = false;        // its slot is running
    QPointer<QWidget> outerDialog;  // modal before it began
};

// Tells what an operation of a thread takes, without the time in which it waited for answers.
class workClock {
 public:
    void start() {
        clock.start();
        before = askChannel::waited();
    }
    qint64 elapsed() const { return clock.elapsed() - (askChannel::waited() - before); }

 private:
    QElapsedTimer clock;
    qint64 before = 0;
};
