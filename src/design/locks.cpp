#include "design/layoutDesign.h"

#include <QCoreApplication>

#include <cstdio>

// The mouse reads the design for a moment at every move. A worker lets such readers finish; the GUI never waits.
static int patience(const layoutDesign* design) { return design->mayWait() ? 500 : 0; }

static void tellBusy(layoutDesign* design) {
    design->tell(QCoreApplication::translate("drawingField", "Error: Operation in progress. Please wait!"));
}

bool layoutDesign::mutexReadTryLock() { return designLock.tryRead(); }

bool layoutDesign::mutexReadGuiTryLock() {
    if (designLock.tryRead()) return true;
    tellBusy(this);
    return false;
}

// A worker can hold the design while it waits for an answer of the user, which only the GUI thread can fetch.
void layoutDesign::mutexReadLock() {
    if (mayWait())
        designLock.read();
    else
        serveWhileBusy([this] { return !designLock.tryRead(); });
}

void layoutDesign::mutexReadUnlock() { designLock.endRead(); }

bool layoutDesign::mutexPaintTryLock() { return designLock.tryPaint(); }

void layoutDesign::mutexPaintUnlock() { designLock.endPaint(); }

bool layoutDesign::mutexCopyTryLock() { return designLock.tryCopy(); }

bool layoutDesign::mutexCopyInterrupted() { return designLock.copyInterrupted(); }

void layoutDesign::mutexCopyUnlock() { designLock.endCopy(); }

bool layoutDesign::mutexAddGuiTryLock() {
    if (!designLock.tryAdd()) {
        tellBusy(this);
        return false;
    }
    workBegins();
    return true;
}

void layoutDesign::mutexAddUnlock() {
    designLock.endAdd();
    workEnds();
}

bool layoutDesign::mutexChangeTryLock() {
    if (!designLock.tryChange([this] { stopPainting(); }, patience(this))) return false;
    workBegins();
    return true;
}

bool layoutDesign::mutexChangeGuiTryLock() {
    if (!mutexChangeTryLock()) {
        tellBusy(this);
        return false;
    }
    modificationDate = QDate::currentDate();
    modificationTime = QTime::currentTime();
    return true;
}

void layoutDesign::mutexChangeLock() {
    const auto stop = [this] { stopPainting(); };
    if (mayWait())
        designLock.change(stop);
    else
        serveWhileBusy([&] { return !designLock.tryChange(stop); });
    workBegins();
}

// What the pointer had picked may be gone. It is forgotten while nobody else can look at it.
void layoutDesign::mutexChangeUnlock() {
    reset();
    designLock.endChange();
    workEnds();
}

// The locks are open from the start; a running operation must not lose its own.
void layoutDesign::mutexInit() {}

void layoutDesign::mutexStatus() {
    const designMutex::holders now = designLock.status();
    std::printf("draw mutex: %d %d %d %d\n", now.painting, now.changing, now.readers, now.adding);
    std::fflush(stdout);
}
