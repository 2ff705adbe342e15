#include "schematic/schematicDisplay.h"

#include "app/designInUse.h"
#include "app/helpWindow.h"
#include "app/mouseWidget.h"
#include "app/windowWorker.h"
#include "design/locksOfScripts.h"
#include "render/paintPixmapThread.h"
#include "schematic/canvas/blocks.h"
#include "schematic/canvas/pastedCopies.h"
#include "schematic/canvas/sheetPicture.h"
#include "schematic/modes/sheetGesture.h"
#include "schematic/sheet.h"
#include "setup/setup.h"

#include <QDeadlineTimer>
#include <QScopeGuard>
#include <QThread>
#include <QWhatsThis>

#include <deque>
#include <mutex>

QColor* schematicDisplay::newColor(const QColor& color) {
    static std::mutex adding;
    static std::deque<QColor> colors;
    const std::lock_guard guard(adding);
    return &colors.emplace_back(color);
}

schematicDisplay::schematicDisplay(QWidget* parent) : QWidget(parent), defaultColor(newColor(setup::gridColor)) {
    setAttribute(Qt::WA_OpaquePaintEvent);
    setAttribute(Qt::WA_NoSystemBackground);
    setMouseTracking(true);
    setFocusPolicy(Qt::StrongFocus);
    setCursor(Qt::BlankCursor);      // the canvas draws its own marker
    setWhatsThis("istmirdochegal");  // event() answers with the help of the mode

    paintThread = new paintPixmapThread(std::make_unique<sheetPicture>(*this), 100, -100, 1);
    connect(paintThread, &paintPixmapThread::updateRequest, this, qOverload<>(&QWidget::update), Qt::QueuedConnection);
    resize(750, 500);
    fitImage();  // the resize event waits until the canvas is shown
    installEventFilter(this);
    connect(this, &schematicDisplay::givenUp, this, [this] {
        if (modified()) giveUpBlockNames(*this);
    });
}

schematicDisplay::~schematicDisplay() {
    endScriptCalls();
    blockSignals(true);  // the window has gone
    paintEnabled = false;
    paintThread->endPaint();
    delete paintThread;
}

// --- What a schematic tells its canvas ---

void schematicDisplay::modifiedChanged(int change) { emit changed(change); }

void schematicDisplay::historyChanged() {
    emit undoEnable(canUndo() || isUnderWay(*this));
    emit redoEnable(canRedo());
}

void schematicDisplay::sheetShown() {
    scaleFull();
    emit sheetsChange();
}

void schematicDisplay::stopPainting() { paintThread->abortPaint(); }

// Who holds the schematic may need the GUI thread before he lets it go.
void schematicDisplay::mutexChangeLock() {
    if (QThread::currentThread() != thread()) return schematicDesign::mutexChangeLock();
    windowWorker::serveWhile([this] { return !mutexChangeTryLock(); });
}

// A dialog below the call may wait for it, and who has the schematic for the dialog.
bool schematicDisplay::lockForScript(bool onlyReads, const std::function<bool()>& givenUp) {
    if (ofThread() == hold::whole) return false;
    const auto own = [this] { return locksOfScripts::sharedByThread(&scripts); };
    const bool isBeside = !onlyReads && own(), isOnGui = QThread::currentThread() == thread();
    const QDeadlineTimer limit(isOnGui && askChannel::isAnswering() ? 100 : -1);
    const auto isGoing = [&] {
        locksOfScripts::rest(true);  // two threads would wait for each other
        locksOfScripts::endResting(&scripts, true);
        return scripts.refused() || limit.hasExpired() || (givenUp && givenUp());
    };
    const auto goOn = qScopeGuard([] { locksOfScripts::rest(false); });
    if (!isOnGui && !isBeside) return waitForScript(onlyReads, isGoing);
    bool free = false;
    constexpr int atOnce = 5;  // who makes a netlist soon needs this thread
    const auto isBusy = [&] {
        free = isBeside    ? tryChangeBeside(own)
               : onlyReads ? mutexReadTryLock(atOnce)
                           : mutexChangeTryLock(atOnce, designMutex::moment);
        return !free && !isGoing();
    };
    if (isOnGui)
        serveWhileInUse(
            window(), &scripts, [this] { return changer(); }, isBusy);
    else
        while (isBusy()) continue;
    return free;
}

void schematicDisplay::endScriptCalls() {
    scripts.refuse();
    locksOfScripts::forget(&scripts);
    windowWorker::serveWhile([this] { return scripts.underWay() || locksOfScripts::areUsed(&scripts); });
    briefReads()->beginChange();
}

// The gesture belongs to the GUI thread.
void schematicDisplay::reset() {
    if (QThread::currentThread() != thread()) {
        QMetaObject::invokeMethod(
            this, [this] { reset(); }, Qt::QueuedConnection);
        return;
    }
    points.clear();
    pasted.reset();
    placeTrans.reset();
    step = presses = 0;
    selectedElement = nullptr;
    setFocus(Qt::OtherFocusReason);
}

sElement* schematicDisplay::selected() const {
    if (!selectedElement || !currentSheet) return nullptr;
    for (sElement* e : currentSheet->elements())
        if (e == selectedElement) return e;
    return nullptr;
}

// --- The picture ---

void schematicDisplay::paint() {
    if (!paintEnabled) return;
    paintThread->startPaint();
    const int patience = qApp->property("waitsForSheets").toBool() ? 1000 : 20;
    paintThread->wait(patience);  // a quick picture is complete with this request
    QMetaObject::invokeMethod(this, qOverload<>(&QWidget::update));
}

bool schematicDisplay::fitImage() { return paintThread->fit(size(), devicePixelRatioF()); }

// --- Help ---

void schematicDisplay::setMouseHelp() {
    if (isVisible()) mouseWidget::setFor(*this, mouseInside, mode, step);
    emit newMode(mode);
    if (!mutexReadTryLock()) return;
    historyChanged();  // Undo also drops what is begun
    mutexReadUnlock();
}

bool schematicDisplay::event(QEvent* e) {
    // Nothing else tells that the pointer is here again when a dialog has gone and it rests.
    if (e->type() == QEvent::WindowUnblocked && rect().contains(mapFromGlobal(QCursor::pos()))) {
        mouseInside = true;
        update();
    }
    if (e->type() != QEvent::WhatsThis) return QWidget::event(e);
    helpWindow::showModeHelp(mode);
    QWhatsThis::leaveWhatsThisMode();
    return true;
}

#include "moc_schematicDisplay.cpp"
