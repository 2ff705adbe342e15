/*
 * Turns calls from the design and from other objects into signals of the canvas. Where cells
 * vanish or another design or cell is shown, the canvas first brings its own state in order:
 * placeCell, mode, step and the visible area. The last part tells which thread may block and which
 * worker is to be served meanwhile.
 */
#include "app/designInUse.h"
#include "app/guiWorkThread.h"
#include "drawing/drawingField.h"
#include "drawing/modes/gesture.h"
#include "layoutwindow/razive.h"

#include <QCoreApplication>

// What the design tells its canvas, which passes it on to the window.

void drawingField::tell(const QString& text) { emit message(text); }

void drawingField::tellReport(const QString& text, int rang) { emit report(text, rang); }

void drawingField::modifiedChanged(char change) { emit changed(change); }

void drawingField::historyChanged() {
    // A shape that is only begun can be undone too, even with an empty history.
    emit undoEnable(canUndo() || hasBegunShape(*this));
    emit redoEnable(canRedo());
}

void drawingField::cellsChanged() { emit cellsChange(); }

// placeCell must not outlive its cell. A mode that places cells has nothing left to place then, so
// it falls back to box.
void drawingField::cellsLeaving(const QSet<cell*>& going) {
    layoutDesign::cellsLeaving(going);
    if (!going.contains(placeCell)) return;
    placeCell = nullptr;
    if (!modeIs(mode, &mouseMode::placesCell)) return;
    mode = modes::box;
    // Runs at once on the canvas's own thread, and is queued to it from another one.
    QMetaObject::invokeMethod(this, &drawingField::setMouseHelp);  // a worker may be deleting
}

void drawingField::allCellsLeaving() {
    layoutDesign::allCellsLeaving();
    placeCell = nullptr;
    emit removeAllCells();
}

void drawingField::currentCellReplaced() { emit currentCellChanged(); }

void drawingField::cellShown() {
    // Points entered in the former cell don't count in the new one.
    step = 0;
    scaleFull();
    emit currentCellChanged();
}

void drawingField::designOpened() {
    // Keeps scaleFull() from painting; the former state comes back afterwards, so painting that
    // was already off stays off.
    const bool painted = paintEnabled.exchange(false);
    scaleFull();
    paintEnabled = painted;
    paintSoon();  // nobody else does for a script
    emit cellsChange();
    emit selectReset();
}

void drawingField::netlistLoaded(const netList& net) { emit newNetlist(net); }

void drawingField::designJoined() {
    emit selectReset();
    emit currentCellChanged();
    scaleFull();
}

void drawingField::workBegins() { emit requestWaitCursor(); }

void drawingField::workEnds() { emit requestBlankCursor(); }

void drawingField::setBlankCursor() { setCursor(Qt::BlankCursor); }

void drawingField::setWaitCursor() { setCursor(Qt::WaitCursor); }

// False on the thread of the application object, whose event loop would stand still.
bool drawingField::mayWait() const { return QThread::currentThread() != QCoreApplication::instance()->thread(); }

bool drawingField::hasWindow() const { return qobject_cast<razive*>(window()); }

void drawingField::serveWhileBusy(const std::function<bool()>& busy) {
    // Passed as a function, so that the worker is looked up at each call: the window's thread if
    // it runs and there is no changer, otherwise the changer, which may be null.
    const auto worker = [this]() -> workerThread* {
        const auto* window = qobject_cast<razive*>(this->window());
        const bool isReading = !changer() && window && window->workThread->isRunning();
        return isReading ? window->workThread : changer();
    };
    serveWhileInUse(window(), &scripts, worker, busy);
}

bool drawingField::isAnswering() const { return !mayWait() && askChannel::isAnswering(); }

// What other objects tell the canvas, by signals of their own.

void drawingField::showMessage(QString s) { emit message(s); }
void drawingField::showReport(QString s, int rang) { emit report(s, rang); }
void drawingField::emitSelectChange(elementCount c) { emit selectChange(c); }
