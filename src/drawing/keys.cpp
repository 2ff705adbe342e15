#include "app/guiWorkThread.h"
#include "app/helpWindow.h"
#include "drawing/baseMode.h"
#include "design/command.h"
#include "dialogs/question.h"
#include "drawing/drawingField.h"
#include "drawing/modes/tracking.h"
#include "layoutwindow/razive.h"

#include <QKeyEvent>
#include <QTimer>
#include <QWhatsThis>

// Keys that mean something in every mode. Those of commands, such as Delete and Backspace, are in app/commandTable.cpp.

// A save goes on, other than an export: whoever presses Escape after it means something else.
static bool endsOperation(drawingField& d) {
    const auto* window = qobject_cast<razive*>(d.window());
    guiWorkThread* const worker = window ? window->workThread : nullptr;
    if (!worker || !worker->isBusy() || worker->savesDesign() || worker->macroRunning()) return false;
    worker->abortOperation();
    return true;
}

// It may have done much already: the user is asked.
static void offerToEndMacro(drawingField& d) {
    auto* const window = qobject_cast<razive*>(d.window());
    if (!window || !window->isVisible() || !window->workThread->macroRunning()) return;
    QTimer::singleShot(0, window, [worker = window->workThread, window] {
        if (!worker->macroRunning() || !confirmed(window, razive::tr("A macro is still running, abort it?"))) return;
        if (worker->macroRunning()) worker->abortOperation();
    });
}

static void escape(drawingField& d) {
    if (spansRectangle(d)) {  // only that goes, and the release does nothing
        d.pressState = -1;
        return d.update();
    }
    if (d.refusesInput()) return offerToEndMacro(d);
    const int entered = enteredCount(d);
    if (entered <= 0 && endsOperation(d)) return;
    const bool atRest = d.mode == d.defaultMode;
    if (atRest && entered <= 0) {
        selectInDesign(d, [&] { d.deselectAll(); }, {onDrawing("deselectAll()")});
    } else if (d.step == 0 || modeIs(d.mode, &mouseMode::endsAtOnce)) {
        d.setDefaultMode();
    } else {
        d.leavePoints();
        d.step = 0;
        if (d.mode > 699 && d.addOnMode) d.addOnMode->init();
    }
    d.setMouseHelp();
    d.update();
}

// The points entered so far stay for the command that the user types now. Without one, they come back.
static void takePoints(drawingField& d) {
    if (d.refusesInput()) return;
    d.modeBeforeTab = d.mode;
    if (d.mode != modes::command) {
        const int kept = d.mode == modes::normal ? 0 : std::min(int(d.step), int(d.currentPoints().size()));
        d.setCommandMode();
        d.step = std::max(0, kept);
        if (kept > 0) d.macroAddEdit(onDrawing("clearPoints()"));
        for (int i = 0; i < kept; ++i) d.macroAddEdit(pointStatement(d.enteredPoint(i)));
    }
    emit d.tabPressed();
    d.update();
}

bool drawingField::eventFilter(QObject* watched, QEvent* event) {
    const auto type = event->type();
    if (type == QEvent::WhatsThis) {
        helpWindow::showModeHelp(mode);
        QWhatsThis::leaveWhatsThisMode();
        return true;
    }
    if (type != QEvent::KeyPress && type != QEvent::KeyRelease) return QWidget::eventFilter(watched, event);

    auto* key = static_cast<QKeyEvent*>(event);
    if (type == QEvent::KeyPress && key->key() == Qt::Key_Escape) escape(*this);
    if (type == QEvent::KeyPress && (key->key() == Qt::Key_Return || key->key() == Qt::Key_Enter)) endShape(*this);
    if (key->key() == Qt::Key_Tab) {
        if (type == QEvent::KeyPress) takePoints(*this);
        return true;  // it would take the focus away
    }
    const bool modifier = key->key() == Qt::Key_Shift || key->key() == Qt::Key_Control || key->key() == Qt::Key_Alt;
    if (modifier && !key->isAutoRepeat() && keyModifiers != key->modifiers()) {
        keyModifiers = key->modifiers();
        if (mouseInside) {
            prepareOutput();
            update();
        }
    }
    return QWidget::eventFilter(watched, event);
}
