#include "app/guiWorkThread.h"
#include "app/project.h"
#include "app/waitingCall.h"
#include "dialogs/question.h"
#include "drawing/drawingField.h"
#include "layoutwindow/razive.h"
#include "setup/setup.h"

#include <QApplication>
#include <QEventLoopLocker>
#include <QScopeGuard>
#include <QTimer>

// Leaving a design, by closing it or its window. Neither waits on the spot: the worker may be asking the user
// something. What follows runs when the worker is idle, at once if it is.

// What to do with the design that is left. Its operation ends with it. A copy for the clipboard is finished, and so is
// a file that is being written, if the user wants to have it: that could go on for ever. A window that nobody sees is a
// script's own, and asks nothing.
razive::unsaved razive::decideToLeave() {
    const bool changed = isVisible() && hasUnsaved() && !loading;
    const unsaved decision = changed ? askToSave() : unsaved::drop;
    if (decision != unsaved::drop) return decision;
    using product = workOperation::product;
    const product made = workThread->makes();
    const bool finishes =
        made == product::clipboard ||
        (made >= product::file && !(isVisible() && confirmed(this, tr("A file is still being written, abort it?"))));
    if (!finishes) workThread->abortOperation();
    if (changed || macroAtWork()) abortMacros();
    return decision;
}

bool razive::macroAtWork() { return workThread->macroRunning() || workThread->users; }

void razive::abortMacros() {
    if (workThread->macroRunning()) workThread->abortOperation();
    project::abortMacros(this);
}

// A saved design that is being changed can't be left yet, nor a changed one that is being saved: `again` runs when the
// result is there, and then the user is asked about it. Who tries a second time may end what goes on: that could take
// for ever.
bool razive::waitsForChanges(std::function<void()> again) {
    const bool saving = workThread->savesDesign(), receiving = workThread->receiving;
    if (loading || !(saving || receiving || workThread->changesDesign() || workThread->users)) return false;
    if (workThread->waiting) {
        workThread->openSlots++;  // a window that is asked to close here can't close meanwhile
        const auto answered = qScopeGuard([this] { workThread->openSlots--; });
        if (receiving || workThread->makes() == workOperation::product::allCells) {
            showStatus(tr("Error: Operation in progress. Please wait!"));
        } else if (!isVisible()) {
            return true;
        } else if (macroAtWork()) {
            if (confirmed(this, tr("A macro is still running, abort it?"))) abortMacros();
        } else if (confirmed(this, tr("An operation is still running, abort it?"))) {
            workThread->abortOperation();
        }
        return true;
    }
    if (!receiving && drawing->modified() != saving) return false;  // there is something to ask about, or nothing
    showStatus(tr("Error: Operation in progress. Please wait!"));
    const auto isSecond = std::make_shared<bool>(false);  // the result comes before this returns, or later
    workThread->whenIdle([this, again, isSecond] {
        drawing->mutexChangeUnlock();
        if (std::exchange(*isSecond, true)) again();
    });
    return !std::exchange(*isSecond, true);
}

void razive::closeDesignGui() {
    if (waitsForChanges([this] { closeDesignGui(); })) return;
    const unsaved decision = decideToLeave();
    if (decision == unsaved::keep) return cellsUpdate();
    workThread->whenIdle([this, decision] {
        if (decision == unsaved::drop || saveToLeave()) closeDesign();
        drawing->recountSelect();
        drawing->mutexChangeUnlock();
        drawing->paint();
        cellsUpdate();
    });
}

// Out of sight, until the scripts that wait have ended.
static bool staysForScripts(razive* window) {
    if (!waitingCall::any()) return false;
    window->workThread->stop();
    window->setEnabled(false);  // the host asks for that, too
    window->hide();
    QTimer::singleShot(50, window, [window] { window->closeHidden(); });
    return true;
}

// The window lives until the worker has let go of it. Then it closes a second time, for good.
void razive::closeEvent(QCloseEvent* e) {
    if (debug) printf("razive closeEvent\n");
    if (left) return e->setAccepted(!staysForScripts(this));
    setup::saveSettings(this);
    if (waitsForChanges([this] { close(); }) || !mayLoseRecording()) return e->ignore();

    const unsaved decision = decideToLeave();
    std::shared_ptr<QEventLoopLocker> program;  // goes on without a visible window
    if (decision == unsaved::drop && workThread->isRunning()) {
        hide();
        if (QApplication::quitOnLastWindowClosed()) program = std::make_shared<QEventLoopLocker>();
    }
    auto inside = std::make_shared<bool>(true);
    if (decision != unsaved::keep) {
        workThread->whenIdle([this, decision, inside, program] {
            left = decision == unsaved::drop || saveToLeave();
            drawing->mutexChangeUnlock();
            if (!left) return;
            project::closeRazive(this);
            if (!*inside) isVisible() ? void(close()) : closeHidden();
        });
    }
    *inside = false;
    e->setAccepted(left && !staysForScripts(this));
    if (debug) printf("razive closeEvent end\n");
}
