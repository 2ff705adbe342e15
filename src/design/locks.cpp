#include "design/layoutDesign.h"
#include "design/locksOfScripts.h"
#include "design/undoSteps.h"

#include <QCoreApplication>
#include <QDeadlineTimer>
#include <QScopeGuard>
#include <QVarLengthArray>

#include <algorithm>
#include <chrono>
#include <cstdio>
#include <thread>

static constexpr int patience = 500;  // what the user does isn't lost to a call that is soon over

static void tellBusy(layoutDesign* design) {
    design->tell(QCoreApplication::translate("drawingField", "Error: Operation in progress. Please wait!"));
}

std::atomic<unsigned> layoutDesign::made = 0;

// The numbers of the designs that the calling thread has taken. A lock that another thread releases stays on the list
// until the next one goes.
static thread_local QVarLengthArray<unsigned, 4> own;

static bool taken(unsigned number, bool done = true) {
    if (done) own.append(number);
    return done;
}

void layoutDesign::lockEnded() const {
    if (const qsizetype i = own.lastIndexOf(number); i >= 0) own.remove(i);
}

int layoutDesign::takenByThread() const { return int(std::count(own.begin(), own.end(), number)); }

// Whose lock it was has it on the list until it is back. What the user does on the GUI thread may have a lock of a
// script that rests there, too.
static bool lend(layoutDesign* design, bool toScript = false) {
    const auto before = own;
    const bool lent = locksOfScripts::lend(design, toScript);
    own = before;
    return lent;
}

template <class take>
static bool orLent(layoutDesign* design, take tryLock) {
    return tryLock() || (design->scriptLocks && lend(design) && tryLock());
}

bool layoutDesign::mutexReadTryLock() {
    return taken(number, orLent(this, [this] { return designLock.tryRead(); }));
}

bool layoutDesign::mutexReadGuiTryLock() {
    if (taken(number, orLent(this, [this] { return designLock.tryRead(patience); }))) return true;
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
    taken(number);
}

void layoutDesign::mutexReadUnlock() {
    lockEnded();
    designLock.endRead();
}

std::shared_ptr<void> layoutDesign::keepForReader() {
    if (!orLent(this, [this] { return designLock.tryRead(); })) return {};
    return {this, [this](void*) { designLock.endRead(); }};
}

static void noteDate(layoutDesign* design) {
    design->modificationDate = QDate::currentDate();
    design->modificationTime = QTime::currentTime();
}

std::shared_ptr<void> layoutDesign::keepForChange() {
    if (!orLent(this, [this] { return designLock.announceChange(); })) return {};
    noteDate(this);
    return {this, [this](void*) { designLock.withdrawChange(); }};
}

std::shared_ptr<void> layoutDesign::keepForAnswer() {
    answers++;
    return {this, [this](void*) { answers--; }};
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
    return taken(number);
}

void layoutDesign::mutexAddUnlock() {
    lockEnded();
    steps->isPrepared = false;
    designLock.endAdd();
    workEnds();
}

void layoutDesign::noteScript() {
    if (mayWait()) isReadByScripts = true;
}

// The mouse reads the design for a moment at every move. A worker lets such readers finish; the GUI only waits for
// scripts, and for a reader that stays only once.
bool layoutDesign::tryChange(int forScript) {
    const bool areScripts = isReadByScripts || (scriptLocks && !own.contains(number));
    const int forReaders = mayWait() ? patience : areScripts ? forScript : 0;
    const auto stop = [this] { stopPainting(); };
    if (!orLent(this, [&] { return designLock.tryChange(stop, forReaders, forScript); })) {
        isReadByScripts = false;
        return false;
    }
    workBegins();
    return taken(number);
}

bool layoutDesign::mutexChangeTryLock() { return tryChange(designMutex::moment); }

bool layoutDesign::mutexChangeGuiTryLock() {
    if (!tryChange(patience)) {
        tellBusy(this);
        return false;
    }
    noteDate(this);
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
        serveWhileBusy([&] { return !(free = designLock.tryChange(stop, designMutex::moment)) && !isGoing(); });
    if (free) workBegins();
    return taken(number, free);
}

// Where the user is being asked, the design may be in use until the script returns.
bool layoutDesign::waitForScript(bool onlyReads, bool hasOther) {
    const auto stop = [this] { stopPainting(); };
    const auto shared = [this] { return locksOfScripts::sharedByThread(&scripts); };
    const bool isBeside = !onlyReads && own.contains(number) && shared();
    const bool isShort = hasOther || (!mayWait() && isAnswering());
    const QDeadlineTimer limit(isShort ? 100 : -1), limitInside(5000);
    // Two that read and want to change would wait for each other. Inside another call the thread can't lend its lock.
    const auto isGoing = [&] {
        const bool mayLend = locksOfScripts::rest(true) || !isBeside;
        lend(this, true);
        return scripts.refused() || limit.hasExpired() || (!mayLend && limitInside.hasExpired());
    };
    const auto goOn = qScopeGuard([] { locksOfScripts::rest(false); });
    if (isBeside && designLock.isAwaited() && locksOfScripts::rest(true)) lend(this);  // the user goes first
    if (mayWait() && !isBeside) return onlyReads ? designLock.read(isGoing) : designLock.change(stop, isGoing, true);
    int forReaders = 0;
    bool free = false;
    const auto isBusy = [&] {
        free = onlyReads  ? designLock.tryRead()
               : isBeside ? designLock.tryChangeBeside(shared, stop, forReaders)
                          : designLock.tryChange(stop, forReaders);
        forReaders = designMutex::moment;
        return !free && !isGoing();
    };
    if (!mayWait())
        serveWhileBusy(isBusy);
    else
        while (isBusy()) continue;
    return free;
}

bool layoutDesign::lockForScript(bool onlyReads) {
    if (!taken(number, waitForScript(onlyReads))) return false;
    if (onlyReads) return true;
    workBegins();
    return true;
}

layoutDesign::callLock layoutDesign::lockForCall(bool onlyReads, bool isPart, bool hasOther) {
    if (!(hasOther ? locksOfScripts::beginUseAtOnce() : locksOfScripts::beginUse())) return callLock::refused;
    if (scripts.refused()) {  // and has taken the locks of the thread along
        locksOfScripts::endUse();
        return callLock::refused;
    }
    const bool isInside = own.contains(number);
    if (isInside && onlyReads) return callLock::notNeeded;
    const bool isBeside = isInside && !designLock.status().changing && locksOfScripts::sharedByThread(&scripts);
    if (isInside && !isBeside) {
        if (!isPart && takenByThread() == 1 && locksOfScripts::threadHas(&scripts, locksOfScripts::change)) {
            designLock.beginNext();
            return callLock::held;
        }
        return callLock::notNeeded;
    }
    locksOfScripts::endUse();  // who waits for a design keeps no other from those who want it
    noteScript();
    if (!taken(number, waitForScript(onlyReads, hasOther))) return callLock::refused;
    if (!isBeside) return callLock::taken;
    return callLock::beside;
}

void layoutDesign::unlockAfterCall(bool onlyReads) {
    if (onlyReads) return mutexReadUnlock();
    lockEnded();
    steps->isPrepared = false;
    designLock.endChange();
}

void layoutDesign::endHeldCall() { steps->isPrepared = false; }

bool layoutDesign::beginScriptCall(const layoutDesign* design) { return scriptCalls::begin(&design->scripts); }

void layoutDesign::endScriptCalls() {
    scripts.refuse();
    locksOfScripts::forget(&scripts);
    const auto isBusy = [this] { return scripts.underWay() || locksOfScripts::areUsed(&scripts); };
    if (!mayWait()) serveWhileBusy(isBusy);
    while (isBusy()) std::this_thread::sleep_for(std::chrono::milliseconds(1));
    locksOfScripts::forget(&scripts);  // that a call was taking meanwhile
    designLock.brief->beginChange();
}

void layoutDesign::mutexChangeUnlock() {
    lockEnded();
    steps->isPrepared = false;
    designLock.endChange();
    workEnds();
}

// The locks are open from the start; a running operation must not lose its own.
void layoutDesign::mutexInit() {}

bool layoutDesign::refusesInput() {
    if (!(steps->macros || scriptLocks) || own.contains(number)) return false;
    if (lend(this) || !designLock.status().changing) return false;
    if (designLock.tryRead(patience)) {
        designLock.endRead();
        return false;
    }
    tellBusy(this);
    return true;
}

void layoutDesign::mutexStatus() {
    const designMutex::holders now = designLock.status();
    std::printf("draw mutex: %d %d %d %d\n", now.painting, now.changing, now.readers, now.adding);
    std::fflush(stdout);
}
