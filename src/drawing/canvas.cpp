#include "app/mouseWidget.h"
#include "database/cell.h"
#include "database/cellList.h"
#include "database/element.h"
#include "design/cellSearch.h"
#include "design/commandLock.h"
#include "drawing/drawingField.h"
#include "drawing/modes/modes.h"
#include "layers/layersOfDesign.h"
#include "render/paintPixmapThread.h"
#include "render/raziveImagePainter.h"

#include <QEnterEvent>
#include <QThread>

// The picture of the design: when it is painted anew, and how it follows the widget.

// Widgets belong to the GUI thread; macros and workers ask for a repaint too.
void drawingField::requestUpdate() {
    if (QThread::currentThread() == thread())
        update();
    else
        QMetaObject::invokeMethod(this, qOverload<>(&QWidget::update), Qt::QueuedConnection);
}

void drawingField::stopPainting() { paintThread->abortPaint(); }

void drawingField::paint() {
    ++looks;
    paintView();
}

void drawingField::paintView(bool inSteps) {
    if (!paintEnabled) return;
    paintedMode = int(mode);
    paintThread->startPaint();
    paintThread->waitIfQuick(inSteps);
    requestUpdate();
    emit painted();
}

void drawingField::paintSoon() {
    if (paintsSoon.exchange(true)) return;
    const auto paintNow = [this] {
        paintsSoon = false;
        if (isVisible()) paint();
        search->count();
    };
    const auto wait = [this, paintNow] { QTimer::singleShot(50, this, paintNow); };
    QMetaObject::invokeMethod(this, wait, Qt::QueuedConnection);  // a worker has no timers
}

void drawingField::drawElement(element* e) {
    const layersOfDesign::atWork own(*this);  // with its colours
    raziveImagePainter* painter = paintThread->painter.get();
    if (designLock.status().painting)
        painter->drawElement(e);  // the paint thread draws it between two others
    else
        e->paint(painter);
    emit painted();
}

bool drawingField::fitImage() { return paintThread->fit(size(), devicePixelRatioF()); }

void drawingField::checkDrawingSize() {
    if (fitImage()) paintView();
}

void drawingField::resizeEvent(QResizeEvent*) {
    fitImage();
    paintView();
}

void drawingField::enterEvent(QEnterEvent* event) {
    mouseInside = true;
    mousePixel = event->position().toPoint();
    mousePos = getDUnits(mousePixel);
    if (const mouseMode* row = findMode(mode); row && row->hover) row->hover(*this);
    prepareOutput();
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
    mouseWidget::setFor(*this, mouseInside, mode, step);
    emit newMode(mode);
    if (const commandLock lock(*this, commandLock::looking); lock) historyChanged();  // Undo also takes corners back
}
