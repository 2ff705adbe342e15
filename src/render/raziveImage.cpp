#include "render/raziveImage.h"

#include "database/abortCheck.h"
#include "render/cellStamps.h"
#include "render/letterings.h"
#include "render/raziveImagePainter.h"
#include "setup/setup.h"

#include <QPainter>

#include <algorithm>

// With a border of one pixel. Without memory the picture is as small as can be until the next change of its size.
static QImage pixels(int width, int height) {
    const QImage whole(width + 2, height + 2, QImage::Format_RGB32);
    return whole.isNull() ? QImage(3, 3, QImage::Format_RGB32) : whole;
}

raziveImage::raziveImage(int width, int height)
    : raziveImageDispatcher(this),
      buffer(pixels(width, height)),
      paintAbort(&raziveImagePainter::defaultAbort),
      texts(std::make_shared<knownLetterings>()),
      stamps(std::make_shared<cellStamps>()) {
    painter = raziveImagePainter::make(this);
    setBackground();
}

// The threads end before the buffer goes.
raziveImage::~raziveImage() { unsetPainter(); }

void raziveImage::resize(int width, int height) {
    buffer = pixels(width, height);
    painter->resize();
    resizePainter();
    reset();
    printMessage("Please wait...");
}

void raziveImage::setMultiThread() {
    setupPainter();
    resetPainter();
    mayPostpone = true;
}

void raziveImage::reset() {
    painter->dropElement();
    painter->placed = {};
    painter->heaps = {};
    painter->depth = 0;
    painter->abort = paintAbort;
    resetPainter();
    texts = std::make_shared<knownLetterings>();
    stamps = std::make_shared<cellStamps>();
    setBackground();
    changed = true;
}

// The picture must fit the painter that it was made with, not the settings, which may have changed since. Where the
// highest pixel wins, paper lies below everything; QImage::fill() would raise it to the top.
void raziveImage::setBackground() {
    static std::atomic<std::uint32_t> pictures = 0;
    number = ++pictures & 0x1FFFFFFF;
    background = setup::backgroundColor.rgb();
    fill(background);
}

// A picture for a file can have two gigabytes. Who has ended that gets none.
void raziveImage::fill(QRgb paper) {
    const bool isRanked = painter->kind == composition::highest || painter->kind == composition::cover;
    auto* pixels = reinterpret_cast<std::uint32_t*>(buffer.bits());
    qsizetype left = qsizetype(buffer.width()) * buffer.height();
    while (left > 0 && !abortCheck::isAbortedNow()) {
        const qsizetype some = std::min<qsizetype>(left, 1 << 23);
        pixels = std::fill_n(pixels, some, isRanked ? paper & 0xFFFFFF : paper);
        left -= some;
    }
}

// The other picture may lie on other paper than the canvas.
void raziveImage::setTransparent() {
    if (painter->kind != composition::lighten && painter->kind != composition::darken) return;
    auto* pixels = reinterpret_cast<std::uint32_t*>(buffer.bits());
    std::fill_n(pixels, qsizetype(buffer.width()) * buffer.height(),
                painter->kind == composition::lighten ? 0 : 0xFFFFFFFF);
}

void raziveImage::followSettings() {
    if (painter->kind == raziveImagePainter::wanted()) return;
    painter = raziveImagePainter::make(this);
    replacePainter();
}

void raziveImage::setDrawTrans(const strans& trans) {
    drawTrans = trans;
    painter->setTrans(trans);
}

void raziveImage::setPaintAbort(bool* flag) {
    paintAbort = flag;
    painter->abort = flag;
}

void raziveImage::printMessage(const QString& text) {
    QPainter writer(&buffer);
    writer.setPen(setup::selectColor);
    writer.setFont(QFont("Arial", 20));
    writer.drawText(QPointF(100, 100), text);
    changed = true;
}
