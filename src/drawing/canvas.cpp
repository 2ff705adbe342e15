#include "app/mouseWidget.h"
#include "drawing/drawingField.h"
#include "render/paintPixmapThread.h"

#include <QThread>

// The picture of the design: when it is painted anew, and how it follows the widget.

// Widgets belong to the GUI thread; macros and workers ask for a repaint too.
void drawingField::requestUpdate() {
    if (QThread::currentThread() == thread())
        update();
    else
        QMetaObject::invokeMethod(this, qOverload<>(&QWidget::update), Qt::QueuedConnection);
}

void drawingField::stopPainting() {
    std::lock_guard guard(paintMutex);
    paintThread->abortPaint();
}

void drawingField::paint() {
    if (!paintEnabled) return;
    {
        std::lock_guard guard(paintMutex);
        paintThread->abortPaint();
        paintedMode = mode;
        paintThread->startPaint();
    }
    paintThread->wait(150);  // a quick picture is complete with this request
    requestUpdate();
    emit painted();
}

// The picture takes the size of the widget; false when it has it already.
bool drawingField::fitImage() {
    std::lock_guard guard(paintMutex);
    if (paintThread->width() == width() && paintThread->height() == height()) return false;
    paintThread->abortPaint();
    paintThread->resize(width(), height());
    return true;
}

void drawingField::checkDrawingSize() {
    if (fitImage()) paint();
}

void drawingField::resizeEvent(QResizeEvent*) {
    fitImage();
    paint();
}

void drawingField::enterEvent(QEnterEvent*) {
    mouseInside = true;
    setMouseHelp();
    setCursor(Qt::BlankCursor);
    repaint();
}

void drawingField::leaveEvent(QEvent*) {
    mouseWidget::set(helpText(0));
    mouseInside = false;
    setCursor(Qt::ForbiddenCursor);
    repaint();
}

void drawingField::setMouseHelp() {
    mouseWidget::set(mode, step);
    emit newMode(mode);
}
