#include "render/drawpixmap.h"

#include "geometry/rounding.h"
#include "render/raziveImagePainter.h"

#include <QMutexLocker>
#include <QPainter>

#include <algorithm>
#include <cmath>
#include <utility>

drawpixmap::drawpixmap(int width, int height, int offsetX, int offsetY, double scale) : razivePixmap(width, height) {
    isCanvas = true;
    viewTrans.setMirror_x();
    viewTrans.translate(offsetX, offsetY);
    viewTrans.scale(scale);
    shown.view = painted.view = viewTrans;
}

void drawpixmap::resize(int width, int height) {
    razivePixmap::resize(width, height);
    const QMutexLocker lock(&viewMutex);
    painted.view = viewTrans;
    kept = {};
}

// Whether the view stays within the square in which coordinates are safe, and can be taken back.
bool drawpixmap::allowed(const strans& trans) const {
    constexpr double limit = farthest;
    const affine& m = trans.matrix;
    if (!std::isfinite(m.m11 * m.m22 - m.m12 * m.m21)) return false;
    if (std::fmod(trans.angle, 90) != 0) {
        const affine back = trans.matrix.inverted();
        for (QPointF corner :
             {QPointF(0, 0), QPointF(viewWidth(), viewHeight()), QPointF(0, viewHeight()), QPointF(viewWidth(), 0)}) {
            const QPointF p = back.map(corner);
            if (std::abs(p.x()) > limit || std::abs(p.y()) > limit) return false;
        }
        return true;
    }
    const auto inside = [](double pixel, int size) { return pixel > 0 && pixel < size; };
    for (QPointF corner :
         {QPointF(-limit, limit), QPointF(limit, -limit), QPointF(-limit, -limit), QPointF(limit, limit)}) {
        const QPointF p = trans.matrix.map(corner);
        if (inside(p.x(), viewWidth()) || inside(p.y(), viewHeight())) return false;
    }
    return true;
}

void drawpixmap::setTrans(const strans& trans) {
    if (!allowed(trans)) return;
    const QMutexLocker lock(&viewMutex);
    viewTrans = trans;
}

void drawpixmap::move(int dx, int dy) {
    const QMutexLocker lock(&viewMutex);
    strans moved = viewTrans;
    moved.matrix.dx += dx;
    moved.matrix.dy += dy;
    setTrans(moved);
}

// The directions of the view at another scale, with a database point at a pixel.
strans drawpixmap::scaled(double scale, QPointF point, QPointF pixel) const {
    strans t;
    if (viewTrans.getMirror_x()) t.setMirror_x();
    t.scale(scale);
    t.rotate(viewTrans.getMirror_x() ? viewTrans.getAngle() : -viewTrans.getAngle());
    const QPointF p = t.matrix.map(point);
    t.matrix.dx = pixel.x() - p.x();
    t.matrix.dy = pixel.y() - p.y();
    return t;
}

void drawpixmap::changeScale(double scale, int x, int y) {
    const QMutexLocker lock(&viewMutex);
    const QPointF pixel(x, y);
    setTrans(scaled(scale, viewTrans.matrix.inverted().map(pixel), pixel));
}

void drawpixmap::setScale2(double scale, int x, int y) {
    const QMutexLocker lock(&viewMutex);
    setTrans(scaled(scale, QPointF(x, y), QPointF(viewWidth() / 2, viewHeight() / 2)));
}

// Toward zero, but what rounding left just below a whole number is that number.
static int whole(double v) {
    const double nearest = std::round(v);
    return std::abs(v - nearest) < 0.001 ? saturate(nearest) : truncate(v);
}

// The pixel in the middle is the one that setScale2() means.
void drawpixmap::getScale2(double* scale, int* x, int* y) {
    const QMutexLocker lock(&viewMutex);
    const QPointF centre = viewTrans.matrix.inverted().map(QPointF(viewWidth() / 2, viewHeight() / 2));
    *scale = viewTrans.getScale();
    *x = whole(centre.x());
    *y = whole(centre.y());
}

void drawpixmap::resetTrans() {
    const QMutexLocker lock(&viewMutex);
    strans t = viewTrans;
    t.setMirror_x();
    if (t.getAngle() != 0) t.rotate(-t.getAngle());
    setTrans(t);
}

QRect drawpixmap::getVisibleRect() {
    const QMutexLocker lock(&viewMutex);
    const affine back = viewTrans.matrix.inverted();
    double left = 1e300, right = -1e300, bottom = 1e300, top = -1e300;
    for (QPointF corner :
         {QPointF(0, 0), QPointF(viewWidth(), viewHeight()), QPointF(0, viewHeight()), QPointF(viewWidth(), 0)}) {
        const QPointF p = back.map(corner);
        left = std::min(left, p.x());
        right = std::max(right, p.x());
        bottom = std::min(bottom, p.y());
        top = std::max(top, p.y());
    }
    return QRect(QPoint(truncate(left), truncate(top)), QPoint(truncate(right), truncate(bottom)));
}

bool drawpixmap::hasOneBefore() {
    const QMutexLocker lock(&viewMutex);
    return subject && subject == shown.subject;
}

drawpixmap::motif drawpixmap::wanted() {
    const QMutexLocker lock(&viewMutex);
    return {subject, edition, viewTrans};
}

void drawpixmap::keep() {
    QImage picture = getImage();
    const QMutexLocker lock(&viewMutex);
    kept = std::move(picture);
    keptMotif = painted;
}

// Returns what the buffer shows.
drawpixmap::motif drawpixmap::takeKept() {
    const QMutexLocker lock(&viewMutex);
    if (!kept.isNull()) {
        pixmap = QPixmap::fromImage(std::exchange(kept, {}));
        shown = keptMotif;
        partShown();
    }
    return painted;
}

// What has been deleted or hidden since may stay for a moment, but no new picture takes it over.
QPixmap drawpixmap::latest() {
    const motif next = takeKept();
    if ((hasBegun() || isAwaited()) && !pixmap.isNull()) return pixmap;
    if (!isUnfinished() || pixmap.isNull() || !next.subject || !next.isLike(shown))
        getPixmap();
    else if (changed.exchange(false))
        paintOver(next.view);
    if (isUnfinished()) partShown();
    const QMutexLocker lock(&viewMutex);
    shown = next;
    return pixmap;
}

// What has been drawn joins the old picture as shapes join each other: the colours that are still to come stay.
void drawpixmap::paintOver(const strans& view) {
    const QImage drawn = getImage();
    QImage picture(drawn.size(), drawn.format());
    picture.fill(background);
    QPainter painter(&picture);
    painter.translate(1, 1);
    painter.scale(pixelRatio, pixelRatio);
    show(&painter, pixmap, view);
    painter.end();
    const std::uint32_t paper = background | 0xFF000000;
    const composition kind = raziveImagePainter::wanted();
    for (int y = 0; y < drawn.height(); y++) {
        const auto* source = reinterpret_cast<const std::uint32_t*>(drawn.constScanLine(y));
        auto* target = reinterpret_cast<std::uint32_t*>(picture.scanLine(y));
        for (int x = 0; x < drawn.width(); x++)
            if (source[x] != paper)
                target[x] = kind == composition::lighten  ? target[x] | source[x]
                            : kind == composition::darken ? target[x] & source[x]
                                                          : source[x];
    }
    pixmap = QPixmap::fromImage(picture);
}

// The picture's first row and column lie outside the canvas.
void drawpixmap::show(QPainter* painter, const QPixmap& picture) {
    strans view;
    {
        const QMutexLocker lock(&viewMutex);
        view = viewTrans;
    }
    // A cell that is edited in place appears where it is: then, too, the old picture is right for a moment.
    const bool isOfAnother = subject && subject != shown.subject;
    show(painter, picture, isOfAnother ? shown.view : view);
}

void drawpixmap::show(QPainter* painter, const QPixmap& picture, const strans& view) const {
    const affine move = shown.view.matrix.inverted() * view.matrix;
    const QTransform canvas = painter->transform();
    const auto isNear = [](double a, double b) { return std::abs(a - b) < 0.01; };
    if (!isNear(move.dx, 0) || !isNear(move.dy, 0) || !isNear(move.m11, 1) || !isNear(move.m22, 1))
        painter->setTransform(QTransform(move.m11, move.m12, move.m21, move.m22, move.dx, move.dy), true);
    const double pixel = 1 / pixelRatio;
    painter->scale(pixel, pixel);
    painter->drawPixmap(-1, -1, picture);
    painter->setTransform(canvas);
}

// The buffer has a border of one pixel, and the canvas shows it one pixel further up and left.
void drawpixmap::drawPrepare() {
    strans t;
    {
        const QMutexLocker lock(&viewMutex);
        painted = wanted();
        t = painted.view;
    }
    strans fine;
    fine.scale(pixelRatio);
    t *= fine;
    t.matrix.dx += 2;
    t.matrix.dy += 2;
    followSettings();
    setDrawTrans(t);
}
