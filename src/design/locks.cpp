#include "design/layoutDesign.h"
#include "design/locksOfScripts.h"
#include "design/onSelection.h"

#include <QCoreApplication>
#include <QDeadlineTimer>
#include <QVarLengthArray>

#include <algorithm>
#include <chrono>
#include <cstdio>
#include <thread>

static constexpr int patience = 500;  // what the user does isn't lost to a call that is soon over

static void tellBusy(layoutDesign* design) {
    design->tell(QCoreApplication::translate("drawingField", "Error: Operation in progress. Please wait!"));
}

// What the calling thread has taken. A lock that another thread releases stays on the list until the next one goes.
static thread_local QVarLengthArray<const layoutDesign*, 4> own;

static bool taken(const layoutDesign* design, bool done = true) {
    if (done) own.append(design);
    return done;
}

void layoutDesign::lockEnded(const layoutDesign* design) {
    if (const qsizetype i = own.lastIndexOf(design); i >= 0) own.remove(i);
}

int locksOfScripts::takenByThread(const layoutDesign* design) {
    return int(std::count(own.begin(), own.end(), design));
}

// Whose lock it was has it on the list until it is back.
static bool lend(layoutDesign* design) {
    const auto before = own;
    const bool lent = locksOfScripts::lend(design);
    own = before;
    return lent;
}

template <class take>
static bool orLent(layoutDesign* design, take tryLock) {
    return tryLock() || (design->scriptLocks && lend(design) && tryLock());
}

bool layoutDesign::mutexReadTryLock() {
    return taken(this, orLent(this, [this] { return designLock.tryRead(); }));
}

bool layoutDesign::mutexReadGuiTryLock() {
    if (taken(this, orLent(this, [this] { return designLock.tryRead(patience); }))) return true;
    tellBusy(this);
    return false;
}

// A worker can hold the design while it waits for an answer of the user, which only the GUI thread can fetch.
void layoutDesign::mutexReadLock() {
    if (mayWait())
        designLock.read([this] {
            lend(this);
            return false;
        });
    else
        serveWhileBusy([this] { return !orLent(this, [this] { return designLock.tryRead(); }); });
    taken(this);
}

void layoutDesign::mutexReadUnlock() {
    lockEnded(this);
    designLock.endRead();
}

std::shared_ptr<void> layoutDesign::keepForReader() {
    if (!orLent(this, [this] { return designLock.tryRead(); })) return {};
    return {this, [this](void*) { designLock.endRead(); }};
}

static void noteChange(layoutDesign* design) {
    design->modificationDate = QDate::currentDate();
    design->modificationTime = QTime::currentTime();
}

std::shared_ptr<void> layoutDesign::keepForChange() {
    if (!orLent(this, [this] { return designLock.announceChange(); })) return {};
    noteChange(this);
    return {this, [this](void*) { designLock.withdrawChange(); }};
}

bool layoutDesign::mutexPaintTryLock() {
    return orLent(this, [this] { return designLock.tryPaint(); });
}

void layoutDesign::mutexPaintUnlock() { designLock.endPaint(); }

bool layoutDesign::mutexCopyTryLock() { return designLock.tryCopy(); }

bool layoutDesign::mutexCopyInterrupted() { return designLock.copyInterrupted(); }

void layoutDesign::mutexCopyUnlock() { designLock.endCopy(); }

bool layoutDesign::mutexAddGuiTryLock() {
    if (!orLent(this, [this] { return designLock.tryAdd(patience); })) {
        tellBusy(this);
        return false;
    }
    workBegins();
    return taken(this);
}

void layoutDesign::mutexAddUnlock() {
    lockEnded(this);
    isExpected = false;
    designLock.endAdd();
    workEnds();
}

// The mouse reads the design for a moment at every move. A worker lets such readers finish; the GUI only waits for the
// calls of scripts.
bool layoutDesign::tryChange(int forScript) {
    const int forReaders = mayWait() ? patience : readingCalls ? forScript : 0;
    const auto stop = [this] { stopPainting(); };
    if (!orLent(this, [&] { return designLock.tryChange(stop, forReaders, forScript); })) return false;
    workBegins();
    return taken(this);
}

bool layoutDesign::mutexChangeTryLock() { return tryChange(designMutex::moment); }

bool layoutDesign::mutexChangeGuiTryLock() {
    if (!tryChange(patience)) {
        tellBusy(this);
        return false;
    }
    noteChange(this);
    return true;
}

void layoutDesign::mutexChangeLock() { mutexChangeLock({}); }

bool layoutDesign::mutexChangeLock(const std::function<bool()>& givenUp) {
    const auto stop = [this] { stopPainting(); };
    const auto isGoing = [&] {
        lend(this);
        return givenUp && givenUp();
    };
    bool free = false;
    if (mayWait())
        free = designLock.change(stop, isGoing);
    else
        serveWhileBusy([&] { return !(free = designLock.tryChange(stop)) && !isGoing(); });
    if (free) workBegins();
    return taken(this, free);
}

// Where the user is being asked, the design may be in use until the script returns.
bool layoutDesign::waitForScript(bool onlyReads, bool waits) {
    const auto stop = [this] { stopPainting(); };
    const auto isGoing = [&] {
        lend(this);
        return !waits || scripts.refused();
    };
    if (mayWait()) return onlyReads ? designLock.read(isGoing) : designLock.change(stop, isGoing, true);
    const QDeadlineTimer limit(isAnswering() ? 100 : -1);
    bool free = false;
    const auto isFree = [&] { return free = onlyReads ? designLock.tryRead() : designLock.tryChange(stop); };
    if (!isFree()) serveWhileBusy([&] { return !isFree() && !limit.hasExpired() && !isGoing(); });
    return free;
}

bool layoutDesign::lockForScript(bool onlyReads) {
    if (!taken(this, waitForScript(onlyReads))) return false;
    if (!onlyReads) workBegins();
    return true;
}

layoutDesign::callLock layoutDesign::lockForCall(bool onlyReads, bool waits) {
    if (!locksOfScripts::beginUse()) return callLock::refused;
    if (own.contains(this)) {
        if (!onlyReads) onSelection::forget(*this);  // the call may select anything
        return callLock::notNeeded;
    }
    locksOfScripts::endUse();  // who waits for a design keeps no other from those who want it
    if (!taken(this, waitForScript(onlyReads, waits))) return callLock::refused;
    readingCalls += onlyReads;
    return callLock::taken;
}

void layoutDesign::unlockAfterCall(bool onlyReads) {
    readingCalls -= onlyReads;
    if (onlyReads) return mutexReadUnlock();
    lockEnded(this);
    reset();
    isExpected = false;
    designLock.endChange();
}

bool layoutDesign::beginScriptCall(const layoutDesign* design) {
    const bool begun = scriptCalls::begin(&design->scripts);
    if (!begun) own.removeAll(design);  // its locks go with it, and another design may take its place
    return begun;
}

void layoutDesign::endScriptCalls() {
    scripts.refuse();
    own.removeAll(this);
    locksOfScripts::forget(&scripts);
    const auto isBusy = [this] { return scripts.underWay(); };
    if (!mayWait()) return serveWhileBusy(isBusy);
    while (isBusy()) std::this_thread::sleep_for(std::chrono::milliseconds(1));
}

// What the pointer had picked may be gone. It is forgotten while nobody else can look at it.
void layoutDesign::mutexChangeUnlock() {
    lockEnded(this);
    reset();
    isExpected = false;
    designLock.endChange();
    workEnds();
}

// The locks are open from the start; a running operation must not lose its own.
void layoutDesign::mutexInit() {}

bool layoutDesign::refusesInput() {
    if (!(inMacroRun || scriptLocks) || own.contains(this)) return false;
    if (lend(this) || !designLock.status().changing) return false;
    tellBusy(this);
    return true;
}

void layoutDesign::mutexStatus() {
    const designMutex::holders now = designLock.status();
    std::printf("draw mutex: %d %d %d %d\n", now.painting, now.changing, now.readers, now.adding);
    std::fflush(stdout);
}
