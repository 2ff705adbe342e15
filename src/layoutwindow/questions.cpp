/*
 * Asks the user for texts, numbers, files and decisions, and returns the answer to whichever
 * thread called. A call from a worker emits a signal and waits in ask(); the slot of that signal
 * runs on the GUI thread and calls the same getter again, which now opens its dialog. answer()
 * then stores the result in a field of guiWorkThread under a ticket, where the waiting side reads
 * it. Questions with a result carry a fallback for the case that no answer comes. The last two
 * functions hold the GUI thread for a limited time until another thread releases it.
 */
#include "app/closedSheets.h"
#include "app/guiWorkThread.h"
#include "app/project.h"
#include "app/statusMessages.h"
#include "app/widgets/askNumber.h"
#include "dialogs/messageBox.h"
#include "dialogs/question.h"
#include "drawing/drawingField.h"
#include "drc/drc.h"
#include "fileio/fileFormat.h"
#include "fileio/filedialog.h"
#include "layoutwindow/razive.h"
#include "schematic/schematic.h"
#include "schematic/schematicDisplay.h"
#include "setup/openToRead.h"

#include <QElapsedTimer>
#include <QInputDialog>
#include <QPointer>

#include <algorithm>
#include <limits>

// Questions to the user from any thread. The GUI thread shows its dialog at once; others hand the question to it
// through the worker's channel and wait for the answer.

// Hands a question over. Without an answer, because the operation was aborted or the window goes, `none` is returned.
template <typename Answer, typename Request>
static Answer ask(razive* window, Answer guiWorkThread::*field, Request request, Answer none) {
    guiWorkThread* worker = window->workThread;
    // One variable serves as fallback and result: the function overwrites it only when an answer
    // has come.
    worker->ask(request, [&] { none = worker->*field; });
    return none;
}

// Answers on the GUI thread. The window may go while its dialog is open.
template <typename Answer, typename Question>
static void answer(razive* window, Answer guiWorkThread::*field, Question question) {
    guiWorkThread* worker = window->workThread;
    const quint64 ticket = worker->begin();
    // Ticket 0 means that there is no question to answer any more, so no dialog opens.
    if (!ticket) return;
    QPointer<razive> alive(window);
    // The dialog runs an event loop of its own, in which the window can be deleted. Its worker is
    // deleted with it, so `alive` guards both pointers.
    const Answer value = question();
    if (alive) worker->end(ticket, [&] { worker->*field = value; });
}

// Numbers are written as macros write them, whatever the desktop's language.
static bool run(QInputDialog& dialog, const QString& caption, const QString& label) {
    dialog.setLocale(QLocale::c());
    dialog.setWindowTitle(caption);
    dialog.setLabelText(label);
    return dialog.exec() == QDialog::Accepted;
}

// From a worker the way is askText signal, askText() slot, answer(), and then this method again on
// the GUI thread, where it takes the branch with the dialog. The other getters work alike.
QString razive::getText(QString caption, QString lable, QString value) {
    if (!onGuiThread())
        return ask(this, &guiWorkThread::answerText, [&] { emit workThread->askText(caption, lable, value); }, {});
    QInputDialog dialog(this);
    dialog.setInputMode(QInputDialog::TextInput);
    dialog.setTextValue(value);
    return run(dialog, caption, lable) ? dialog.textValue() : QString("");
}

int razive::getInteger(QString caption, QString lable, int value) {
    if (!onGuiThread())
        return ask(
            this, &guiWorkThread::answerInt, [&] { emit workThread->askInteger(caption, lable, value); }, value);
    constexpr int limit = std::numeric_limits<int>::max();
    QInputDialog dialog(this);
    dialog.setInputMode(QInputDialog::IntInput);
    // The range comes before the value, because a spin box cuts a value to the range that it has
    // at that moment.
    dialog.setIntRange(-limit, limit);
    dialog.setIntValue(value);
    return run(dialog, caption, lable) ? dialog.intValue() : value;
}

double razive::getDouble(QString caption, QString lable, double value, int digits) {
    if (!onGuiThread())
        return ask(
            this, &guiWorkThread::answerDouble, [&] { emit workThread->askDouble(caption, lable, value, digits); },
            value);
    // askNumber() gets the address of the local copy: it is the number to start with and also what
    // is returned afterwards.
    askNumber(this, caption, lable, {-1e99, 1e99, digits}, &value);
    return value;
}

// The result is the index of the button. A worker whose question stays unanswered gets 1, so an
// aborted operation counts as No.
int razive::getBool(QString caption, QString lable) {
    if (!onGuiThread())
        return ask(
            this, &guiWorkThread::answerInt, [&] { emit workThread->askBool(caption, lable); }, 1);
    return question(this, caption, lable, {tr("Yes"), tr("No")});
}

QString razive::getOpenFilename() {
    if (onGuiThread()) return filedialog::getOpenFileName();
    return ask(this, &guiWorkThread::answerFileName, [this] { emit workThread->askOpenFilename(); }, {});
}

QString razive::getSaveFilename() { return chooseSaveFile(""); }

QString razive::chooseSaveFile(const QString& proposed) {
    if (onGuiThread()) return filedialog::getSaveFileName(proposed);
    return ask(this, &guiWorkThread::answerFileName, [&] { emit workThread->askSaveFilename(proposed); }, {});
}

void razive::showMessage(QString caption, QString label) {
    if (onGuiThread()) {
        messageBox::information(this, caption, label);
    } else {
        // The second function is empty because there is nothing to fetch. The call is made for the
        // waiting alone, so that the worker goes on after the message was closed.
        workThread->ask([&] { emit workThread->askShowMessage(caption, label); }, [] {});
    }
}

void razive::zeigeString(QString s) { messages->tell(s); }

// Doesn't wait, unlike showMessage(). connectDrawing() connects the worker's signal directly to
// zeigeString(), which therefore runs on the thread that emits.
void razive::showStatus(QString lable) {
    if (onGuiThread())
        messages->tell(lable, 2000);
    else
        emit workThread->showMessage(lable);
}

// --- The other side of the channel ---

void razive::askText(QString caption, QString lable, QString value) {
    answer(this, &guiWorkThread::answerText, [&] { return getText(caption, lable, value); });
}

void razive::askInteger(QString caption, QString lable, int value) {
    answer(this, &guiWorkThread::answerInt, [&] { return getInteger(caption, lable, value); });
}

void razive::askDouble(QString caption, QString lable, double value, int digits) {
    answer(this, &guiWorkThread::answerDouble, [&] { return getDouble(caption, lable, value, digits); });
}

void razive::askBool(QString caption, QString lable) {
    answer(this, &guiWorkThread::answerInt, [&] { return getBool(caption, lable); });
}

// The 0 only completes the ticket: showMessage() reads no answer on the worker's side.
void razive::askShowMessage(QString caption, QString label) {
    answer(this, &guiWorkThread::answerInt, [&] {
        showMessage(caption, label);
        return 0;
    });
}

void razive::askOpenFilename() {
    answer(this, &guiWorkThread::answerFileName, [this] { return getOpenFilename(); });
}

void razive::askSaveFilename(QString proposed) {
    answer(this, &guiWorkThread::answerFileName, [&] { return chooseSaveFile(proposed); });
}

// A worker that asks may have the design to itself, and waits for the answer.
static bool designHas(const razive* window, const std::function<bool()>& question) {
    // Only tries the lock. Waiting for it here would hang both threads when the worker holds it
    // while it waits for this very dialog.
    const bool isFree = window->drawing->mutexReadTryLock();
    // Without the lock the question is put only while openSlots is above zero. Otherwise the
    // result is false, and the dialog lacks a remark instead of being held up by a busy design.
    const bool has = (isFree || window->workThread->openSlots > 0) && question();
    if (isFree) window->drawing->mutexReadUnlock();
    return has;
}

// What happens to unsaved changes. Escape keeps the design: a cancel key must not destroy work.
razive::unsaved razive::askToSave() {
    if (onGuiThread()) {
        QString text = tr("Do you want to save the changes to the document?");
        if (designHas(this, [this] { return drcTool->hasMarkers(); }))
            text +=
                '\n' +
                tr("The error markers of rule checks are saved, too: \"Clear DRC\" in \"DRC Setup\" removes those of "
                   "the current cell.");
        const bool losesCells = designHas(this, [this] { return bundleLosesCells(); });
        if (losesCells) text += '\n' + tr("The bundle loses the cells that the design no longer has.");
        // The preset button is Yes as a rule, but Cancel when saving would take cells out of the
        // bundle.
        const unsaved preset = losesCells ? unsaved::keep : unsaved::save;
        // The index of the button becomes the enum value: Yes is 0 and save, No is 1 and drop,
        // Cancel is 2 and keep. Buttons and enum must stay in the same order.
        return unsaved(question(this, "Maskwerk", withNames(text, filesToSave()), {tr("Yes"), tr("No"), tr("Cancel")},
                                int(preset)));
    }
    // Stays `keep` when no answer comes, so an aborted question doesn't discard the changes.
    unsaved decision = unsaved::keep;
    workThread->ask([this] { emit workThread->askSaveModifications(); },
                    [&] {
                        // Three outcomes travel in two flags. Neither of them set means that the
                        // user chose No.
                        decision = workThread->answerCancel ? unsaved::keep
                                   : workThread->answerSave ? unsaved::save
                                                            : unsaved::drop;
                    });
    return decision;
}

// Does by hand what answer() does for a single field: both flags have to be written under the same
// ticket.
void razive::askSaveModifications() {
    const quint64 ticket = workThread->begin();
    if (!ticket) return;
    QPointer<razive> alive(this);
    const unsaved decision = askToSave();
    // workThread is a member of the window, so nothing below may run once that is gone.
    if (!alive) return;
    workThread->end(ticket, [&] {
        workThread->answerSave = decision == unsaved::save;
        workThread->answerCancel = decision == unsaved::keep;
    });
}

// On the thread of the windows, where the schematic beside lives.
static bool askInGui(razive* window, const std::function<bool()>& question) {
    // A direct call when already on the GUI thread: queueing and waiting there would block the
    // thread that has to answer.
    if (mainWindow::onGuiThread()) return question();
    const auto request = [&] {
        // The queued function has its own copy of `question`, as an aborted caller may have
        // returned before it runs. The bool travels as an int in answerInt, and the fallback 0
        // means no.
        QMetaObject::invokeMethod(window,
                                  [=] { answer(window, &guiWorkThread::answerInt, [&] { return int(question()); }); });
    };
    return ask(window, &guiWorkThread::answerInt, request, 0);
}

bool razive::confirmLoss(const QString& text) {
    return askInGui(this, [=, this] { return confirmedLoss(this, text); });
}

// A macro has no other name for the schematic. What the user drops counts as saved: only such sheets are replaced.
bool razive::mayReplaceSheets(const QString& file) {
    // These first tests run on the caller's thread and avoid needless questions. Reading the whole
    // file comes last, after the cheap ones. The search is for the plain word, so a bundle that
    // mentions it anywhere leads to the question.
    const schematic* const beside = project::schematicBeside(this);
    QFile macro(file);
    if (!beside || !beside->drawing->modified() || !fileFormat::isBundle(file) || !openToRead(macro) ||
        !macro.readAll().contains("schematic"))
        return true;
    return askInGui(this, [this] {
        schematic* const partner = project::schematicBeside(this);  // its window may have gone
        if (!partner) return true;
        const bool may = partner->mayDrop(schematic::tr("Schematic"));
        if (may) partner->drawing->setModifySaved();
        return may;
    });
}

bool closedSheets::mayReplace(razive* window, const QString& file) {
    return askInGui(window, [=] {
        schematic* const partner = orOpen(window);
        if (!partner) return true;
        // A schematic that is busy counts as a no: the GUI thread doesn't wait for its lock.
        if (!partner->drawing->mutexReadTryLock()) return false;
        const bool may = partner->mayReplace(file);
        partner->drawing->mutexReadUnlock();
        return may;
    });
}

// --- Holding the GUI thread still ---

void razive::lockGuiThread() {
    // The wait gives the mutex free while it sleeps, so that unlockGuiThread() can get in and
    // count down.
    QMutexLocker lock(&guiLockMutex);
    guiHolds++;
    // A deadline rather than a time span: waking up early doesn't start the 10 seconds anew.
    QDeadlineTimer limit(10000);
    while (guiHolds > 0)
        if (!guiLockCondition.wait(&guiLockMutex, limit)) {
            guiHolds--;  // nobody lets go of it any more
            return;
        }
}

// May overtake the queued call of lockGuiThread(), which then doesn't wait.
void razive::unlockGuiThread() {
    // When this comes first, the count goes from 0 to -1. lockGuiThread() then raises it to 0 and
    // its loop isn't entered.
    QMutexLocker lock(&guiLockMutex);
    guiHolds--;
    guiLockCondition.wakeAll();
}
