#include "drawing/drawingField.h"

#include "database/cell.h"
#include "design/cellSearch.h"
#include "drawing/baseMode.h"
#include "drawing/designPicture.h"
#include "drawing/modes/modes.h"
#include "render/paintPixmapThread.h"
#include "setup/setup.h"

#include <QApplication>

drawingField::drawingField(QWidget* parent, const char*) : QWidget(parent) {
    setAttribute(Qt::WA_OpaquePaintEvent);
    setAttribute(Qt::WA_NoSystemBackground);
    setMouseTracking(true);
    setFocusPolicy(Qt::StrongFocus);
    setCursor(Qt::BlankCursor);  // the canvas draws its own marker
    setAcceptDrops(true);
    setWhatsThis("istmirdochegal");
    qRegisterMetaType<elementCount>();

    enteredPoints.resize(10);

    paintThread = new paintPixmapThread(std::make_unique<designPicture>(*this), 100, -100, 0.01);
    connect(paintThread, &paintPixmapThread::updateRequest, this, qOverload<>(&QWidget::update), Qt::QueuedConnection);
    // Most pictures follow a change. What the next click needs is found before it comes, and what lies under a resting
    // pointer now.
    const auto follow = [this, seen = designLock.changes()]() mutable {
        const unsigned now = designLock.changes();
        if (!search->isDone() || now == seen || designLock.status().adding || !mutexReadTryLock()) return;
        search->begin();
        mutexReadUnlock();
        seen = now;
        cellSearched();
    };
    connect(paintThread, &QThread::finished, this, follow, Qt::QueuedConnection);
    resize(500, 500);
    fitImage();  // the resize event waits until the canvas is shown
    paintEnabled = true;

    dragTimer.setSingleShot(true);
    dragTimer.setInterval(QApplication::startDragTime());
    connect(&dragTimer, &QTimer::timeout, this, &drawingField::startDrag);

    // Locks are taken on any thread; the cursor belongs to this one.
    connect(this, &drawingField::requestBlankCursor, this, &drawingField::setBlankCursor, Qt::QueuedConnection);
    connect(this, &drawingField::requestWaitCursor, this, &drawingField::setWaitCursor, Qt::QueuedConnection);
    installEventFilter(this);
}

// Empties the design while everything that follows its cells is still there.
drawingField::~drawingField() {
    endScriptCalls();
    paintEnabled = false;
    paintThread->endPaint();
    search->end();
    resetUndo();
    deleteAllCell();
    delete paintThread;
}

void drawingField::reset() {
    if (QThread::currentThread() != thread())  // what the canvas may be painting
        return void(QMetaObject::invokeMethod(
            this, [this] { reset(); }, Qt::QueuedConnection));
    if (!modeIs(mode, &mouseMode::placesCell)) placeCell = nullptr;
    placementMinimum = placementMaximum = QPoint();
    hoverNode = nullptr;
    framed.reset();
    pickedElements.clear();
    if (!(mouseButtons & Qt::LeftButton)) pressState = 0;  // a drag goes on
    if (mode > 600 && addOnMode) addOnMode->init();
}

// What another thread has counted arrives later, and a newer count may be there by then.
void drawingField::recountSelect() {
    const unsigned number = ++counts;
    const elementCount count = currentCell->countSelect();
    const auto tell = [=, this] {
        if (counts == number) emit selectChange(count);
    };
    QThread::currentThread() == thread() ? tell() : void(QMetaObject::invokeMethod(this, tell, Qt::QueuedConnection));
}

int drawingField::getGrid() { return int((std::int64_t(gridX) + gridY) / 2); }

#include "moc_drawingField.cpp"
