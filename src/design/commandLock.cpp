/*
 * Maps the purpose of a command to one of the design's locks, tries to take it on construction
 * and, if that worked, gives it back on destruction.
 */
#include "design/commandLock.h"

#include "design/layoutDesign.h"

static bool take(layoutDesign& design, commandLock::purpose wanted) {
    using enum commandLock::purpose;
    switch (wanted) {
        case looking:
            return design.mutexReadTryLock();
        case selecting:
            return design.mutexReadGuiTryLock();
        case adding:
            return design.mutexAddGuiTryLock();
        case changing:
            return design.mutexChangeGuiTryLock();
    }
    return false;
}

commandLock::commandLock(layoutDesign& d, purpose p) : design(d), wanted(p), taken(take(d, p)) {
    if (!taken) return;
    if (wanted == selecting) design.stopPainting();  // it shares the lock, and reads the selection
}

commandLock::~commandLock() {
    if (!taken) return;
    // The unlock has to match what take() chose: looking and selecting both hold the read lock, so
    // they share the last branch.
    if (wanted == changing)
        design.mutexChangeUnlock();
    else if (wanted == adding)
        design.mutexAddUnlock();
    else
        design.mutexReadUnlock();
}
