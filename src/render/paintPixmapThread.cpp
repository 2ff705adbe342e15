#include "render/paintPixmapThread.h"

paintPixmapThread::paintPixmapThread(drawingField* f) : drawpixmap(1, 1, 100, -100, 0.01), field(f) {
    setPaintAbort(&abortFlag);
}

paintPixmapThread::~paintPixmapThread() { endPaint(); }

void paintPixmapThread::startPaint() {
    abortPaint();
    start(QThread::HighestPriority);
}

void paintPixmapThread::abortPaint() {
    abortFlag = true;
    wait();
    abortFlag = false;
}

#include "moc_paintPixmapThread.cpp"
