#include "design/locksOfScripts.h"

#include "design/layoutDesign.h"

#include <gtest/gtest.h>

#include <semaphore>
#include <thread>

// A design that goes waits for who is inside: he must not wait for its end, to get a lock back that he has lent.
TEST(locksOfScripts, whoIsInsideADesignThatGoesIsRefused) {
    layoutDesign design;
    std::binary_semaphore rests(0), isLent(0);
    std::thread script([&] {
        EXPECT_TRUE(locksOfScripts::take(&design, locksOfScripts::change));
        locksOfScripts::rest(true);
        rests.release();
        isLent.acquire();
        EXPECT_TRUE(layoutDesign::beginScriptCall(&design));
        EXPECT_EQ(design.lockForCall(), layoutDesign::callLock::refused);
        scriptCalls::awaitEnd(&design.scripts);  // as a call within this one does
        scriptCalls::end(&design.scripts);
    });
    rests.acquire();
    design.mutexChangeLock();
    isLent.release();
    while (!design.scripts.underWay()) std::this_thread::yield();
    design.endScriptCalls();
    script.join();
    design.mutexChangeUnlock();
}
