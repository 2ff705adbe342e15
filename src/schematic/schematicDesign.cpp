/*
 * Keeps the modified flag and the book of who holds the sheets. The designMutex does the
 * excluding; the list of holders beside it notes thread and strength, which lets ofThread() tell
 * what the calling thread has. Results of lock attempts pass through taken(), and the unlock
 * functions call left() before they release the lock. The list has its own mutex, as several
 * threads may read at a time.
 */
#include "schematic/schematicDesign.h"

#include "design/workForThread.h"
#include "schematic/sheetList.h"

#include <QScopeGuard>

#include <algorithm>
#include <utility>

schematicDesign::schematicDesign() {
    // addSheet() leaves the current sheet alone, so it is set here.
    currentSheet = addSheet()->thisSheet.get();
    currentSheet->sheetName = "noname";
}

schematicDesign::~schematicDesign() {
    sheetList::deleteAll(firstSheet);
    // These are no longer in the chain, so deleteAll() doesn't reach them.
    qDeleteAll(std::exchange(besideSheets, {}));
}

void schematicDesign::setModified(bool modified, int change) {
    modifiedFlag = modified;
    modifiedChanged(change);
}

void schematicDesign::setModifySaved() {
    // The lock is asked about first, so ofMacro is touched only under the whole lock.
    if (ofThread() == hold::whole && ofMacro) ofMacro->saved = statesNow();
    setModified(false, 0);
}
void schematicDesign::setModifyAdded() { setModified(true, 1); }
void schematicDesign::setModifyChanged() { setModified(true, 2); }

// --- Locks ---

bool schematicDesign::taken(hold what, bool done) {
    // A failed attempt leaves no entry.
    if (!done) return false;
    const std::lock_guard guard(holdersMutex);
    holders.append({std::this_thread::get_id(), what});
    return true;
}

// Another thread may give back what one has taken.
void schematicDesign::left(hold what) {
    const std::lock_guard guard(holdersMutex);
    const auto isIt = [what](const holder& h) { return h.what == what; };
    const auto isOwn = [&](const holder& h) { return isIt(h) && h.thread == std::this_thread::get_id(); };
    auto found = std::find_if(holders.begin(), holders.end(), isOwn);
    // With shared entries of threads A and B, a call from B removes B's; a call from C, which has
    // none, removes the first shared one.
    if (found == holders.end()) found = std::find_if(holders.begin(), holders.end(), isIt);
    if (found != holders.end()) holders.erase(found);
}

schematicDesign::hold schematicDesign::ofThread() const {
    const std::lock_guard guard(holdersMutex);
    hold strongest = hold::none;
    for (const holder& h : holders)
        if (workForThread::isFor(h.thread)) strongest = std::max(strongest, h.what);
    return strongest;
}

void schematicDesign::mutexReadUnlock() {
    left(hold::shared);
    lock.endRead();
}

void schematicDesign::mutexAddUnlock() {
    // Adding is entered as shared, just like reading.
    left(hold::shared);
    lock.endAdd();
}

void schematicDesign::mutexChangeUnlock() {
    left(hold::whole);
    lock.endChange();
}

bool schematicDesign::mutexChangeTryLock(int forScript, int forReaders) {
    const auto stop = [this] { stopPainting(); };
    // The lock takes the two limits in the opposite order to this function.
    return taken(hold::whole, lock.tryChange(stop, forReaders, forScript));
}

bool schematicDesign::tryChangeBeside(const std::function<int()>& own) {
    const auto stop = [this] { stopPainting(); };
    return taken(hold::whole, lock.tryChangeBeside(own, stop, designMutex::moment));
}

bool schematicDesign::changeInside(const std::function<void()>& work) {
    const auto change = [&] {
        taken(hold::whole, true);
        // Removes the entry while the change still lasts, also when the work throws.
        const auto leave = qScopeGuard([this] { left(hold::whole); });
        work();
    };
    return lock.changeInside(
        change, [this] { stopPainting(); }, 500);
}

bool schematicDesign::waitForScript(bool onlyReads, const std::function<bool()>& givenUp) {
    if (onlyReads) return taken(hold::shared, lock.read(givenUp));
    return taken(hold::whole, lock.change([this] { stopPainting(); }, givenUp, true));
}

// The empty function means that nobody is asked to end the wait, so the result is dropped.
void schematicDesign::mutexChangeLock() { mutexChangeLock({}); }

bool schematicDesign::mutexChangeLock(const std::function<bool()>& givenUp) {
    return taken(hold::whole, lock.change([this] { stopPainting(); }, givenUp));
}
