#pragma once

class layoutDesign;

// The locks of designs that scripts take for several calls. Each ends with the thread that took it, or with the run of
// the script, when that forgets it.
//
// Who holds a design and leaves it alone for a second may be waiting for another thread, or has forgotten the lock. It
// is lent to those who want the design, and comes back before the thread uses any design again.
namespace locksOfScripts {

using unlocking = void (layoutDesign::*)();

void keep(layoutDesign* design, unlocking unlock);     // just taken by the calling thread
void release(layoutDesign* design, unlocking unlock);  // nothing when the calling thread has none
void forget(const layoutDesign* design);               // which goes

unsigned last();
void endSince(unsigned before);  // of the calling thread

// While the calling thread uses a design, it has all its locks. False: they don't come back before the user has
// answered.
bool beginUse();
void endUse();
bool threadHasOne();  // of any design
bool threadHasLent();

bool lend(layoutDesign* design);                // false: nobody rests
int takenByThread(const layoutDesign* design);  // locks of any kind, with those that are lent

}  // namespace locksOfScripts
