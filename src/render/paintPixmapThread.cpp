#include "render/paintPixmapThread.h"

#include "database/abortCheck.h"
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

bool paintPixmapThread::isAwaited() {
    const QMutexLocker lock(&viewMutex);
    const int patience = painted.subject == shown.subject ? 1000 : 300;
    return begun != 0 && !painted.isLike(shown) && now() - begun < patience;
}

// Whether the paint shows the latest change, and the canvas doesn't yet.
bool paintPixmapThread::isNews() {
    const QMutexLocker lock(&viewMutex);
    return painted.isLike(wanted()) && !painted.isLike(shown);
}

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
        if (begun == 0) stale = now();                        // or the view goes on moving
        if (subject != source->subject()) duration = moment;  // nobody knows how long it takes
        subject = source->subject();
        edition = source->edition();
        emit timerStart(350);
        if (isPainting && isRunning()) {  // the system may have refused the thread
            paintsAnew = true;
            if (!(isNews() && isAwaited())) std::atomic_ref(abortFlag).store(true);
            return;
        }
        isPainting = true;
        begun = now();
    }
    wait();  // it is leaving
    painter->dropElement();
    start(QThread::HighestPriority);
    if (!isRunning() && isPainting) run();  // the system gives no more threads
}

// Steps of the wheel would pile up behind one who waits in vain, or again and again.
void paintPixmapThread::waitIfQuick(bool inSteps) {
    constexpr int pause = 8;
    const bool isTooSoon = inSteps && now() - waited <= pause;
    if (duration < moment && !isTooSoon && !wait(moment) && inSteps) duration = moment;
    waited = now();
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
    const std::lock_guard guard(controlMutex);
    stop();
    if (pixelRatio != ratio) pixmap = {};
    pixelRatio = ratio;
    drawpixmap::resize(columns, rows);
    return true;
}

void paintPixmapThread::updates() {
    if (isMissing) return startPaint();
    if (!isRunning()) return;
    {
        const std::lock_guard turn(turnMutex);
        if (paintsAnew && !isAwaited()) std::atomic_ref(abortFlag).store(true);
    }
    emit updateRequest();
    updateTimer.start(200);
}

void paintPixmapThread::run() {
    while (goesOn(paint())) begun = now();
}

// While the view moves on, the canvas shows each complete picture, and what there is of the first one after a change.
bool paintPixmapThread::goesOn(bool complete) {
    bool isNext;
    {
        const std::lock_guard turn(turnMutex);
        isPainting = isNext = std::exchange(paintsAnew, false);
        if (isNext)
            std::atomic_ref(abortFlag).store(false);
        else if (complete)
            begun = 0;
        else
            paintLater();
    }
    if (isNext && (complete || (isNews() && !isAwaited()))) keep();
    if (complete) emit updateRequest();
    return isNext;
}

bool paintPixmapThread::paint() {
    if (!source->lockForPainting()) return false;
    isMissing = false;
    const hastyMeasures hasty([this] { return painter->aborted(); });
    try {
        const auto layers = source->ownLayers();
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
    }
    source->unlockAfterPainting();
    return complete;
}

QImage paintPixmapThread::wholePicture(bool* abort) {
    const toTheEnd whole;  // the painter asks its own flag
    const auto canvas = [this] {
        const std::lock_guard guard(controlMutex);
        return QSize(width(), height());
    }();
    const auto layers = source->ownLayers();
    drawpixmap picture(canvas.width(), canvas.height(), 0, 0, 1);
    picture.pixelRatio = pixelRatio.load();
    picture.viewTrans = wanted().view;
    picture.setMultiThread();
    if (abort) picture.setPaintAbort(abort);
    picture.drawPrepare();
    picture.reset();
    source->paintWhole(picture);
    return picture.getImage();
}

#include "moc_paintPixmapThread.cpp"
