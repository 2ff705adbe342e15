#include "render/paintPixmapThread.h"

#include "database/cell.h"
#include "database/cellList.h"
#include "drawing/drawingField.h"
#include "layers/layers.h"
#include "render/raziveImagePainter.h"
#include "schematic/schematicDisplay.h"
#include "setup/setup.h"

paintPixmapThread::paintPixmapThread(int offsetX, int offsetY, double scale)
    : drawpixmap(1, 1, offsetX, offsetY, scale) {
    updateTimer.setSingleShot(true);
    connect(&updateTimer, &QTimer::timeout, this, &paintPixmapThread::updates);
    connect(this, &paintPixmapThread::timerStart, &updateTimer, qOverload<int>(&QTimer::start), Qt::QueuedConnection);
    setPaintAbort(&abortFlag);
    setMultiThread();
}

paintPixmapThread::paintPixmapThread(drawingField* f) : paintPixmapThread(100, -100, 0.01) { field = f; }

paintPixmapThread::paintPixmapThread(schematicDisplay* d) : paintPixmapThread(1, 1, 0.5) { display = d; }

paintPixmapThread::~paintPixmapThread() { endPaint(); }

// With controlMutex held.
void paintPixmapThread::stop() {
    if (isRunning()) {
        const std::atomic_ref<bool> aborting(abortFlag);
        aborting = true;
        wait();
        aborting = false;
    }
    painter->dropElement();
}

void paintPixmapThread::startPaint() {
    const std::lock_guard guard(controlMutex);
    stop();
    start(QThread::HighestPriority);
    emit timerStart(350);
}

void paintPixmapThread::abortPaint() {
    const std::lock_guard guard(controlMutex);
    stop();
}

void paintPixmapThread::resize(int width, int height) {
    const std::lock_guard guard(controlMutex);
    stop();
    drawpixmap::resize(width, height);
}

void paintPixmapThread::updates() {
    if (!isRunning()) return;
    emit updateRequest();
    updateTimer.start(200);
}

void paintPixmapThread::run() {
    paintTime.start();
    if (field)
        paintField();
    else
        paintSheet();
}

void paintPixmapThread::paintField() {
    if (!field->mutexPaintTryLock()) return;
    drawPrepare();
    reset();
    const std::uint8_t started = chooseDetail();
    painter->detail = started;
    setDetailLevel(started);
    paintCells();

    const bool automatic = std::atomic_ref(field->detailLevel) == 0;
    if (automatic) {
        waitFinishedReduceDetails();
        detailLevel = getDetailLevel();
        if (paintTime.elapsed() < 200 && !painter->aborted() && detailLevel > 1) detailLevel--;
    } else {
        waitFinished();
    }
    if (detailLevel != started) emit field->detailedLevelChanged(detailLevel);

    paintMarks();
    painter->drawElement();
    changed = true;
    emit field->drawingTime(int(paintTime.elapsed()));
    emit updateRequest();
    field->mutexPaintUnlock();
}

void paintPixmapThread::paintNow() {
    drawPrepare();
    reset();
    paintCells();
    waitFinished();
    paintMarks();
}

void paintPixmapThread::paintCells() {
    if (setup::showGrid) painter->drawGrid(field->gridX, field->gridY, field->gridOffsetX, field->gridOffsetY);
    field->firstCell->clearDefaultLayer();
    field->currentCell->paint(painter.get(), true);
    if (field->surroundView && !field->editInPlaceStack.isEmpty()) paintSurroundings();
}

// They lie over everything else, which has to be finished.
void paintPixmapThread::paintMarks() {
    if (field->mode == 170) paintShownNode();
    field->currentCell->paintSelect(painter.get());
}

// How much detail the picture starts with. Without a wish of the user it follows the last paint, or for a new design
// the number of shapes.
std::uint8_t paintPixmapThread::chooseDetail() {
    const std::atomic_ref wish(field->detailLevel);
    constexpr std::uint8_t estimate = 99;
    if (wish == estimate) {
        QPoint lower, upper;
        unsigned long long shapes;
        field->currentCell->paintInfoGet(&lower, &upper, &shapes);
        detailLevel = shapes > 1000000000 ? 4 : shapes > 100000000 ? 3 : shapes > 10000000 ? 2 : 1;
        wish = 0;
        emit field->detailedLevelChanged(detailLevel);
    } else if (wish != 0) {
        detailLevel = wish;
    }
    return detailLevel;
}

// The cells around the one that is edited in place, each as the references below it place it.
void paintPixmapThread::paintSurroundings() {
    layers::calLayerColorSurroundView();
    painter->colorMode = 1;
    strans t = drawTrans;
    for (auto level = field->editInPlaceStack.crbegin(); level != field->editInPlaceStack.crend(); ++level) {
        t.scale(1 / level->trans.getScale());
        t.rotate(-level->trans.getAngle());
        if (level->trans.getMirror_x()) t.toggleMirror_x();
        t.translate(-level->points.at(0).x(), -level->points.at(0).y());
        cell* parent = field->validCell(level->parentCell) ? level->parentCell : field->findCell(level->parentName);
        painter->setTrans(t);
        if (parent) parent->paintSurroundView(painter.get(), level->reference, level->column, level->row);
    }
    painter->setTrans(drawTrans);
    painter->colorMode = 0;
}

void paintPixmapThread::paintShownNode() {
    cell* c = field->currentCell;
    const int node = field->shownNode;
    const QString name = field->shownDevice;
    switch (field->step) {
        case 1:
            if (node >= 0) c->paintNode(node, painter.get());
            break;
        case 2:
            if (!name.isEmpty()) c->paintDevice(name, painter.get());
            break;
        case 3:
            if (node >= 0 && !name.isEmpty()) c->paintDeviceNode(name, node, painter.get());
            break;
        case 4:
            if (!name.isEmpty()) c->paintCellname(name, painter.get());
            break;
    }
}

#include "moc_paintPixmapThread.cpp"
