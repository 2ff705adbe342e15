/*
 * Keeps the GUI thread serving calls of other threads while a design is in use, and asks the user
 * now and then whether to end what holds it. serveWhileInUse() polls busy(); when its limit runs
 * out, offerAbort() finds the worker or script in question and wantsTheEnd() asks.
 */
#include "app/designInUse.h"

#include "app/guiWorkThread.h"
#include "design/locksOfScripts.h"
#include "dialogs/question.h"
#include "layoutwindow/razive.h"

#include <QApplication>
#include <QDeadlineTimer>
#include <QDialog>
#include <QTimer>

namespace {

// While it is open, no call of a script waits for a design: below that, nobody could answer.
struct questionAboutUse : askChannel {
    bool refused(QThread*) override { return false; }
};

}  // namespace

// What the user has typed to a window that stands still is no answer.
static bool wantsTheEnd(QWidget* window, bool isMacro) {
    const QString text = isMacro ? razive::tr("A macro is still running, abort it?")
                                 : razive::tr("An operation is still running, abort it?");
    questionAboutUse channel;
    const quint64 ticket = channel.begin();
    const int answer = question(window, "Maskwerk", text, {razive::tr("Yes"), razive::tr("No")}, 1);
    channel.end(ticket, [] {});
    // Only button 0, Yes, ends the work; whatever else comes back leaves it running.
    return answer == 0;
}

static void offerAbort(QWidget* window, const scriptCalls* scripts, const std::function<workerThread*()>& user) {
    auto* const worker = dynamic_cast<windowWorker*>(user());
    const unsigned long script = worker || !locksOfScripts::endScript ? 0 : locksOfScripts::otherThread(scripts);
    if (!(worker || script) || !window->isVisible()) return;
    // Compares identity only: the work asked about must still be the one in use.
    const auto goesOn = [&] { return worker ? user() == worker : locksOfScripts::otherThread(scripts) == script; };
    QTimer ended;
    // Fires while the question is open and closes it once the work has ended by itself.
    QObject::connect(&ended, &QTimer::timeout, [&] {
        auto* const box = qobject_cast<QDialog*>(QApplication::activeModalWidget());
        if (box && !goesOn()) box->reject();
    });
    ended.start(100);

    auto* const ofLayout = dynamic_cast<guiWorkThread*>(worker);
    // Asked again after the answer, or a late Yes could hit work that began meanwhile.
    if (!wantsTheEnd(window, !ofLayout || ofLayout->macroRunning()) || !goesOn()) return;
    if (script) return locksOfScripts::endScript(script);
    ofLayout ? ofLayout->abortOperation() : worker->requestAbort();
}

void serveWhileInUse(QWidget* window, const scriptCalls* scripts, const std::function<workerThread*()>& worker,
                     const std::function<bool()>& busy) {
    int patience = patienceInUse;
    QDeadlineTimer limit(patience);
    windowWorker::serveWhile([&] {
        if (limit.hasExpired() && !askChannel::isAnswering()) {
            offerAbort(window, scripts, worker);
            // Counted from the end of the question: with 3000 ms he is asked after 3 s, then 12 s
            // later, then 48 s.
            limit.setRemainingTime(patience *= 4);
        }
        return busy();
    });
}
