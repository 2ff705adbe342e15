/*
 * Other threads merge their wishes into one request under the mutex, and run() takes that request
 * as a whole. It builds a scene from a copy of the design when one is wanted, paints it off screen
 * and leaves the image in finished for picture() to fetch. While the view moves, pictures are
 * quick and coarse; without new wishes run() repeats them with more time until they are fine.
 * Callers of grab() wait on a pair of counters, not on the picture itself.
 */
#include "view3d/workThread3d.h"

#include "app/guiWorkThread.h"
#include "app/mainWindow.h"
#include "drawing/drawingField.h"
#include "fileio/fileFailure.h"
#include "geometry/rectangle.h"
#include "layers/layersOfDesign.h"
#include "render/paintPixmapThread.h"
#include "view3d/sceneGroups.h"
#include "view3d/scenePainter.h"

#include <QOpenGLContext>
#include <QScopeGuard>

#include <algorithm>
#include <new>

// --- For other threads ---

static QSurfaceFormat wantedFormat() {
    QSurfaceFormat format;
    format.setVersion(2, 1);
    format.setDepthBufferSize(24);
    format.setSamples(4);
    return format;
}

int workThread3d::depthBits() {
    static const int bits = [] {
        QOpenGLContext context;
        context.setFormat(wantedFormat());
        return context.create() ? context.format().depthBufferSize() : -1;
    }();
    return bits;
}

workThread3d::workThread3d(drawingField* drawing, const model3d* model) : drawing(drawing), model(model) {
    surface.setFormat(wantedFormat());
    surface.create();
}

workThread3d::~workThread3d() {
    ask([](request& r) { r.stop = true; });
    wait();
}

// The wish runs with the mutex held. It may change what the mutex guards, but must not call
// view(), picture() or ask(), which would lock it a second time.
void workThread3d::ask(const std::function<void(request&)>& wish) {
    QMutexLocker lock(&mutex);
    wish(wanted);
    if (!isRunning() && !ended && !wanted.stop) start();
    wakeUp.wakeAll();
}

void workThread3d::build(content what, bool follow) {
    ask([=](request& r) {
        // A picture that the user asked for starts afresh even when the canvas was painted meanwhile.
        r.follow = follow && (r.build == content::none || r.follow);
        // Comes last, since follow depends on the build that was wanted before.
        r.build = what;
    });
}

void workThread3d::clear() {
    if (isRunning()) build(content::nothing);
}

void workThread3d::resize(QSize newSize, double ratio) {
    ask([&](request& r) {
        // shrink() depends on size, so the old value is read first. With a canvas of 800x800,
        // growing from 400x400 to 800x800 takes shrink from 2 to 1: the scale doubles and the
        // offsets stay. Growing to 800x400 leaves it at 2, and only offsetX moves.
        const double before = shrink(), scaleBefore = current.scale;
        const QSize sizeBefore = std::exchange(size, newSize.expandedTo({1, 1}));
        current.scale *= before / shrink();
        // What is in the middle stays there.
        current.offsetX += (size.width() / current.scale - sizeBefore.width() / scaleBefore) / 2;
        current.offsetY -= (size.height() / current.scale - sizeBefore.height() / scaleBefore) / 2;
        pixelRatio = ratio;
        r.paint = true;
    });
}

view3d workThread3d::view() const {
    QMutexLocker lock(&mutex);
    return current;
}

void workThread3d::changeView(const std::function<void(view3d&)>& change) {
    view3d changed = view();
    change(changed);
    if (changed == view()) return;
    ask([&](request& r) {
        current = changed;
        r.paint = true;
    });
}

QImage workThread3d::picture() const {
    QMutexLocker lock(&mutex);
    return finished;
}

// With 3 grabs asked for and served, the next caller gets ticket 4 and waits until grabsServed
// reaches it. One picture may serve several tickets. When the render thread has ended, the wait
// ends too and the result is null.
QImage workThread3d::grab() {
    int ticket = 0;
    ask([&](request& r) {
        r.grab = true;
        ticket = ++grabsAsked;
    });
    const auto isOpen = [&] {
        QMutexLocker lock(&mutex);
        return grabsServed < ticket && !ended;
    };
    if (mainWindow::onGuiThread()) {
        guiWorkThread::serveWhile(isOpen);
    } else {
        while (isOpen()) msleep(5);
    }
    QMutexLocker lock(&mutex);
    return ended ? QImage() : finished;
}

// --- On the render thread ---

bool workThread3d::interrupted() const {
    QMutexLocker lock(&mutex);
    return wanted.any();
}

// Waits for a wish, and comes back by itself when nothing happens until then.
workThread3d::request workThread3d::next(QDeadlineTimer until) {
    QMutexLocker lock(&mutex);
    while (!wanted.any())
        if (!wakeUp.wait(&mutex, until)) break;
    return std::exchange(wanted, {});
}

void workThread3d::run() {
    // What a picture may take: in motion, right after it, and when that was still too short. Each tells how much the
    // next one can draw in its time.
    static constexpr int milliseconds[] = {60, 900, 10000, 10000, 10000};
    constexpr int longest = std::size(milliseconds) - 1;
    scenePainter painter(&surface);
    int patience = longest;
    bool isFine = true;
    while (painter.works()) {
        // A coarse picture gets finer as soon as the mouse rests.
        const request r = next(isFine ? QDeadlineTimer(QDeadlineTimer::Forever) : QDeadlineTimer(patience ? 0 : 100));
        if (r.stop) break;
        try {
            if (r.build == content::nothing) {
                painter.show(nullptr);
                emit title(tr("3D View"));
            } else if (r.build != content::none) {
                const layersOfDesign::atWork layers(*drawing);
                // Null means that the scene was given up. The painter keeps the old one, which
                // still serves a paint or a grab from the same request.
                if (auto scene = built(r))
                    painter.show(std::move(scene));
                else if (!r.paint && !r.grab)
                    continue;
            }
            // A drag gives 0, so 60 ms. After 100 ms without a wish come 900 ms and then 10 s,
            // until the picture is fine or the last step is reached. A new scene alone starts at
            // 900 ms, a grab at the last step.
            if (r.grab)
                patience = longest;
            else if (r.paint)
                patience = 0;
            else
                patience = r.build != content::none ? 1 : std::min(patience + 1, longest);
            QMutexLocker lock(&mutex);
            scenePainter::order order{current, size, pixelRatio, milliseconds[patience], {}};
            // Noted before painting: a grab that is asked for meanwhile gets a higher number and
            // waits for the next picture.
            const int grabs = grabsAsked;
            lock.unlock();
            // In motion there is always another wish, and something has to be seen.
            order.interrupted = [&] { return patience > 0 && !r.grab && interrupted(); };
            const QImage image = painter.paint(order, &isFine);
            // The painting was given up. The last picture stays, and with isFine false next() soon
            // returns for another try.
            if (image.isNull() && painter.shows()) {
                isFine = false;
                continue;
            }
            // There is nothing more to see than this.
            if (patience == longest) isFine = true;
            lock.relock();
            finished = image;
            if (r.grab) grabsServed = grabs;
            lock.unlock();
            // Sent without the lock, because a directly connected receiver that calls picture()
            // would wait for it forever.
            emit painted();
        } catch (const std::bad_alloc& e) {
            painter.show(nullptr);
            isFine = true;
            emit title(tr("3D View") + ": " + fileFailure::textOf(e));
            emit painted();
            const QMutexLocker lock(&mutex);
            finished = {};
            // Waiting grabs count as served, or their callers would never return.
            grabsServed = grabsAsked;
        }
    }
    QMutexLocker lock(&mutex);
    ended = true;
}

workThread3d::canvasView workThread3d::viewOfCanvas() const {
    drawpixmap* canvas = drawing->paintThread;
    const QMutexLocker lock(&canvas->viewMutex);
    const strans& trans = canvas->viewTrans;
    return {trans.getScale(), QPointF(trans.matrix.dx, trans.matrix.dy),
            QSizeF(canvas->viewWidth(), canvas->viewHeight())};
}

// The larger ratio, so that the whole canvas fits: 1000x600 in 400x400 gives 2.5, not 1.5. The
// lower limit keeps it above zero before the first fit, since callers divide by it. They hold the
// mutex.
double workThread3d::shrink() const {
    const QSizeF canvas = fitted.size;
    return std::max({canvas.width() / size.width(), canvas.height() / size.height(), 1e-9});
}

void workThread3d::fitView(const canvasView& canvas, bool follow) {
    QMutexLocker lock(&mutex);
    if (follow && canvas == fitted) return;
    // Set before the calls of shrink() below, which read it.
    fitted = canvas;
    view3d v;
    if (follow) {
        v.angleA = current.angleA;
        v.angleB = current.angleB;
        v.angleC = current.angleC;
    }
    v.scale = canvas.scale / shrink();
    v.offsetX = canvas.corner.x() / canvas.scale;
    v.offsetY = -canvas.corner.y() / canvas.scale;
    // The middle of the canvas in the design. With 800x600 pixels, scale 2 and the corner at (100,
    // 500), the offsets are 50 and -250 and the pivot is (150, 100).
    v.pivot = {canvas.size.width() / 2 / canvas.scale - v.offsetX, -canvas.size.height() / 2 / canvas.scale - v.offsetY,
               0};
    const QSizeF spare = size - canvas.size / shrink();
    v.move({spare.width() / 2, spare.height() / 2});
    current = v;
}

static extent visibleRegion(drawingField* drawing) {
    const QRect r = drawing->getVisibleRect();
    return {rectangle::lower(r), rectangle::upper(r)};
}

// Another picture is wanted, and nobody waits for this one. What the canvas asks for again doesn't count: who draws on
// and on would see nothing.
bool workThread3d::isOutdated(const request& r) const {
    QMutexLocker lock(&mutex);
    return wanted.stop || (wanted.build != content::none && !wanted.follow && !r.grab);
}

std::shared_ptr<const scene3d> workThread3d::built(const request& r) {
    const auto [what, follow] = std::pair(r.build, r.follow);
    QElapsedTimer clock;
    clock.start();
    const auto isStopped = [&] { return isOutdated(r); };
    const canvasView canvas = viewOfCanvas();
    auto scene =
        std::make_shared<scene3d>(std::trunc(std::max(canvas.size.width(), canvas.size.height()) / canvas.scale));
    if (what == content::model) {
        scene->setModel(model->triangles());
        fitView(canvas, follow);
        return scene;
    }

    // The copy makes room for a change at once, and is tried again behind it.
    bool isComplete = drawing->mutexCopyTryLock();
    if (isComplete) {
        const auto unlock = qScopeGuard([this] { drawing->mutexCopyUnlock(); });
        sceneCopy copy(*scene,
                       [&] { return drawing->mutexCopyInterrupted() || clock.elapsed() > 15000 || isStopped(); });
        if (what == content::all) copy.all(drawing->currentCell);
        if (what == content::selection) copy.selection(drawing->currentCell);
        if (what == content::visible) copy.visible(drawing->currentCell, visibleRegion(drawing));
        // Asked while the lock is still held. A copy that ran out of its 15 seconds doesn't count
        // as incomplete: what it has by then is shown.
        isComplete = !drawing->mutexCopyInterrupted();
    }
    // Puts the wish back unless a newer build is there, so that next() returns with it at once.
    // The short sleep gives the change time to go first; a stop or a grab skips it.
    if (!isComplete) {
        QMutexLocker lock(&mutex);
        wanted.follow = follow && (wanted.build == content::none || wanted.follow);
        if (wanted.build == content::none) wanted.build = what;
        if (!wanted.stop && !wanted.grab) wakeUp.wait(&mutex, 20);
        return nullptr;
    }
    sceneGroups(*scene, isStopped).sort();
    // A scene that was given up must not move the view, so the fit comes after this.
    if (isStopped()) return nullptr;
    fitView(canvas, follow);
    emit title(scene->stack.heightScale > 1 ? tr("3D View (inflated)") : tr("3D View"));
    return scene;
}

#include "moc_workThread3d.cpp"
