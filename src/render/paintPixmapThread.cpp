#include "render/paintPixmapThread.h"

#include "database/hastyMeasures.h"
#include "render/paintSource.h"
#include "render/raziveImagePainter.h"

#include <cmath>
#include <new>
#include <utility>

paintPixmapThread::paintPixmapThread(std::unique_ptr<paintSource> s, int offsetX, int offsetY, double scale)
    : drawpixmap(1, 1, offsetX, offsetY, scale), source(std::move(s)) {
    updateTimer.setSingleShot(true);
    connect(&updateTimer, &QTimer::timeout, this, &paintPixmapThread::updates);
    connect(this, &paintPixmapThread::timerStart, &updateTimer, qOverload<int>(&QTimer::start), Qt::QueuedConnection);
    setPaintAbort(&abortFlag);
    setMultiThread();
}

paintPixmapThread::~paintPixmapThread() { endPaint(); }

static qint64 now() { return QDeadlineTimer::current().deadline(); }

bool paintPixmapThread::hasBegun() const {
    constexpr int moment = 300;
    return isMissing || (begun != 0 && now() - stale < moment);
}

void paintPixmapThread::partShown() { stale = now(); }

// With controlMutex held.
void paintPixmapThread::stop() {
    const std::atomic_ref<bool> aborting(abortFlag);
    bool wasNext = false;
    {
        const std::lock_guard guard(turnMutex);
        wasNext = std::exchange(paintsAnew, false);
        aborting = isPainting;
    }
    wait();
    aborting = false;
    painter->dropElement();
    if (wasNext) paintLater();  // the one before may have been complete
}

void paintPixmapThread::startPaint() {
    const std::lock_guard guard(controlMutex);
    {
        const std::lock_guard turn(turnMutex);
        if (begun == 0) stale = now();  // or the view goes on moving
        begun = now();
        subject = source->subject();
        isMissing = false;
        emit timerStart(350);
        if (isPainting && isRunning()) {  // the system may have refused the thread
            paintsAnew = true;
            std::atomic_ref(abortFlag).store(true);
            return;
        }
        isPainting = true;
    }
    wait();  // it is leaving
    painter->dropElement();
    start(QThread::HighestPriority);
    if (!isRunning() && isPainting) run();  // the system gives no more threads
}

void paintPixmapThread::waitIfQuick() {
    constexpr int moment = 20;
    if (duration < moment) wait(moment);
}

// Whoever has the design may change nothing, and then nobody else asks for a picture.
void paintPixmapThread::paintLater() {
    isMissing = true;
    emit timerStart(50);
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

bool paintPixmapThread::fit(QSize canvas, double ratio) {
    const int columns = int(std::ceil(canvas.width() * ratio)), rows = int(std::ceil(canvas.height() * ratio));
    if (width() == columns && height() == rows && pixelRatio == ratio) return false;
    abortPaint();
    if (pixelRatio != ratio) pixmap = {};
    pixelRatio = ratio;
    resize(columns, rows);
    return true;
}

void paintPixmapThread::updates() {
    if (isMissing) return startPaint();
    if (!isRunning()) return;
    emit updateRequest();
    updateTimer.start(200);
}

void paintPixmapThread::run() {
    for (;;) {
        const bool complete = paint();
        const std::lock_guard turn(turnMutex);
        isPainting = std::exchange(paintsAnew, false);
        if (!isPainting && !complete) paintLater();
        if (!isPainting) return;
        begun = now();
        std::atomic_ref(abortFlag).store(false);
    }
}

bool paintPixmapThread::paint() {
    if (!source->lockForPainting()) return false;
    const hastyMeasures hasty([this] { return painter->aborted(); });
    try {
        drawPrepare();
        reset();
        source->paint(*this);
        painter->drawElement();
    } catch (const std::bad_alloc&) {  // the picture lacks what found no memory
        waitFinished();
    }
    const bool complete = !painter->aborted();
    if (complete) {  // or the canvas goes on showing what it has
        changed = true;
        duration = now() - begun;
        begun = 0;
        emit updateRequest();
    }
    source->unlockAfterPainting();
    return complete;
}

void paintPixmapThread::paintNow() {
    const std::lock_guard guard(controlMutex);
    stop();
    subject = source->subject();
    isMissing = false;
    begun = 0;
    drawPrepare();
    reset();
    source->paintWhole(*this);
}

#include "moc_paintPixmapThread.cpp"
