#include "app/guiWorkThread.h"
#include "drawing/drawingField.h"

#include <QCoreApplication>
#include <QThread>

#include <cstdio>

static bool onGuiThread() { return QThread::currentThread() == QCoreApplication::instance()->thread(); }

// The mouse reads the design for a moment at every move. A worker lets such readers finish; the GUI never waits.
static int patience() { return onGuiThread() ? 0 : 500; }

static void tellBusy(drawingField* drawing) {
    emit drawing->message(drawingField::tr("Error: Operation in progress. Please wait!"));
}

bool drawingField::mutexReadTryLock() { return designLock.tryRead(); }

bool drawingField::mutexReadGuiTryLock() {
    if (designLock.tryRead()) return true;
    tellBusy(this);
    return false;
}

// A worker can hold the design while it waits for an answer of the user, which only the GUI thread can fetch.
void drawingField::mutexReadLock() {
    if (onGuiThread())
        guiWorkThread::serveWhile([this] { return !designLock.tryRead(); });
    else
        designLock.read();
}

void drawingField::mutexReadUnlock() { designLock.endRead(); }

bool drawingField::mutexPaintTryLock() { return designLock.tryPaint(); }

void drawingField::mutexPaintUnlock() { designLock.endPaint(); }

bool drawingField::mutexAddGuiTryLock() {
    if (!designLock.tryAdd()) {
        tellBusy(this);
        return false;
    }
    emit requestWaitCursor();
    return true;
}

void drawingField::mutexAddUnlock() {
    designLock.endAdd();
    emit requestBlankCursor();
}

bool drawingField::mutexChangeTryLock() {
    if (!designLock.tryChange([this] { stopPainting(); }, patience())) return false;
    emit requestWaitCursor();
    return true;
}

bool drawingField::mutexChangeGuiTryLock() {
    if (!mutexChangeTryLock()) {
        tellBusy(this);
        return false;
    }
    modificationDate = QDate::currentDate();
    modificationTime = QTime::currentTime();
    return true;
}

void drawingField::mutexChangeLock() {
    const auto stop = [this] { stopPainting(); };
    if (onGuiThread())
        guiWorkThread::serveWhile([&] { return !designLock.tryChange(stop); });
    else
        designLock.change(stop);
    emit requestWaitCursor();
}

// What the pointer had picked may be gone. It is forgotten while nobody else can look at it.
void drawingField::mutexChangeUnlock() {
    reset();
    designLock.endChange();
    emit requestBlankCursor();
}

// The locks are open from the start; a running operation must not lose its own.
void drawingField::mutexInit() {}

void drawingField::mutexStatus() {
    const designMutex::holders now = designLock.status();
    std::printf("draw mutex: %d %d %d %d\n", now.painting, now.changing, now.readers, now.adding);
    std::fflush(stdout);
}

void drawingField::setBlankCursor() { setCursor(Qt::BlankCursor); }

void drawingField::setWaitCursor() { setCursor(Qt::WaitCursor); }
