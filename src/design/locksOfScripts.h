#pragma once

class layoutDesign;

// The locks of designs that scripts take for several calls. Each ends with the thread that took it, or with the run of
// the script, when that forgets it.
namespace locksOfScripts {

using unlocking = void (layoutDesign::*)();

void keep(layoutDesign* design, unlocking unlock);     // just taken by the calling thread
void release(layoutDesign* design, unlocking unlock);  // taken by any thread; nothing when it has ended already
void forget(const layoutDesign* design);               // which goes

unsigned last();
void endSince(unsigned before);  // of the calling thread

// The calls of a thread between its locks. Who holds a design and does nothing may wait for another thread of the
// script, whose calls then go without a lock.
bool beginCall(const layoutDesign* design);  // false: the thread has no such lock
void endCall(const layoutDesign* design);
bool threadHasOne();  // of any design
bool rest(const layoutDesign* design);

}  // namespace locksOfScripts
