#pragma once

#include <functional>

class layoutDesign;
class scriptCalls;

// The locks that scripts take for several calls. Each ends with the thread that took it, or with the run of the script
// or the function of a timer or a signal, when that forgets it.
//
// Who holds a design and leaves it alone for a second may be waiting for another thread, or has forgotten the lock. It
// is lent to those who want the design, and comes back before the thread uses any design again.
namespace locksOfScripts {

enum kind { read, add, change };

// For the calling thread. False: refused.
bool take(layoutDesign* design, kind what, bool (layoutDesign::*tryLock)() = nullptr);  // waits without `tryLock`
bool takeInside(const scriptCalls* locked, kind what);  // at once; only when it has one that does for both
void keep(const scriptCalls* schematic, kind what, const std::function<void()>& unlock);  // just taken
bool release(const scriptCalls* locked, kind what);  // its last one; false: it has none

// Before a design goes: who has a lock on it waits, at his next use of any design, until it has gone.
void forget(const scriptCalls* going);
bool areUsed(const scriptCalls* going);  // by who had a lock: he is in the middle of a use

unsigned last();
void endSince(unsigned before);  // of the calling thread

// While the calling thread uses a design, it has all its locks. False: they don't come back before the user has
// answered.
bool beginUse();
bool beginUseAtOnce();  // false: it has to wait for them
void endUse();
bool threadHas(const scriptCalls* locked, kind atLeast);  // now
bool rest(bool now);  // from now on what the calling thread has is lent at once, or not. False: it is using a design

bool lend(layoutDesign* design, bool toScript);  // which needs its own; false: nobody rests
// Those of a schematic or a netlist tool aren't lent but end: before its window closes, and for a script, which needs
// its own.
void endResting(const scriptCalls* locked, bool toScript = false);
int sharedByThread(const scriptCalls* locked);  // locks by which it reads or adds now
int ofThread(const scriptCalls* locked);        // of any kind, with those that are lent

// Another thread that has it, as the system calls it; 0 for none. And what ends the script there, as soon as it runs
// Python again.
unsigned long otherThread(const scriptCalls* locked);
inline void (*endScript)(unsigned long thread) = nullptr;

}  // namespace locksOfScripts
