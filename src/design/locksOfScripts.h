#pragma once

#include <functional>

class layoutDesign;
class scriptCalls;

// The locks that scripts take for several calls. Each ends with the thread that took it, or with the run of the script,
// when that forgets it.
//
// Who holds a design and leaves it alone for a second may be waiting for another thread, or has forgotten the lock. It
// is lent to those who want the design, and comes back before the thread uses any design again.
namespace locksOfScripts {

enum kind { read, add, change };

void keep(layoutDesign* design, kind what);  // just taken by the calling thread
void keep(const scriptCalls* schematic, kind what, const std::function<void()>& unlock);
void release(const scriptCalls* locked, kind what);  // nothing when the calling thread has none
void forget(const scriptCalls* locked);              // which goes

unsigned last();
void endSince(unsigned before);  // of the calling thread

// While the calling thread uses a design, it has all its locks. False: they don't come back before the user has
// answered.
bool beginUse();
void endUse();
bool threadHasOne();  // of any design
bool threadHasLent();

bool lend(layoutDesign* design);                // false: nobody rests
void endResting(const scriptCalls* schematic);  // before its window closes
int takenByThread(const layoutDesign* design);  // locks of any kind, with those that are lent

}  // namespace locksOfScripts
