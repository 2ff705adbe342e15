/*
 * Checks which holders of a designMutex may be inside together, who waits for whom, and that the
 * lock is given back properly. Small tests go through single pairs, waiting changes and changes
 * inside an operation. The last one lets readers, adders, changers and a painter work on one
 * linked list at once, where a wrongly granted lock shows up as counters that differ.
 */
#include "design/designMutex.h"

#include <gtest/gtest.h>

#include <QElapsedTimer>
#include <QtGlobal>

#include <atomic>
#include <thread>
#include <vector>

namespace {

// Stands in for the callback that makes painters stop, in tests without a painter; calling it
// fails the test.
const auto nothingPaints = [] { FAIL() << "nobody was painting"; };

TEST(designMutex, letsInWhoFitsTogether) {
    enum kind { read, paint, add, change };
    const auto take = [](designMutex& m, kind k) {
        switch (k) {
            case read:
                return m.tryRead();
            case paint:
                return m.tryPaint();
            case add:
                return m.tryAdd();
            case change:
                // The callback gives up the painting that the same thread holds, which is how a
                // change gets in although paint is held.
                return m.tryChange([&m] { m.endPaint(); });
        }
        return false;
    };
    struct {
        kind held, wanted;
        bool granted;
    } cases[] = {
        {read, read, true},     {read, paint, true},  {read, add, true},       {read, change, false},
        {paint, read, true},    {paint, add, true},   {paint, change, true},   {add, read, true},
        {add, paint, true},     {add, add, false},    {add, change, false},    {change, read, false},
        {change, paint, false}, {change, add, false}, {change, change, false},
    };
    for (const auto& c : cases) {
        // A new mutex for each pair, as the locks taken here are not given back.
        designMutex m;
        ASSERT_TRUE(take(m, c.held));
        EXPECT_EQ(take(m, c.wanted), c.granted) << "held " << c.held << ", wanted " << c.wanted;
    }
}

TEST(designMutex, aWaitingChangeTakesItsTurn) {
    designMutex m;
    ASSERT_TRUE(m.tryRead());
    std::thread changer([&m] {
        m.change(nothingPaints);
        m.endChange();
    });
    while (m.tryRead()) m.endRead();  // readers that come and go can't keep it out
    EXPECT_FALSE(m.status().changing);
    m.endRead();
    changer.join();
    EXPECT_TRUE(m.tryRead());
}

TEST(designMutex, aPatientChangeOutlastsAShortReader) {
    designMutex m;
    ASSERT_TRUE(m.tryRead());
    std::thread reader([&m] {
        std::this_thread::sleep_for(std::chrono::milliseconds(20));
        m.endRead();
    });
    EXPECT_TRUE(m.tryChange(nothingPaints, 60000));
    reader.join();
    // The change from above is still held, so a second one gives up after 1 ms.
    EXPECT_FALSE(m.tryChange(nothingPaints, 1));
    m.endChange();
    EXPECT_TRUE(m.tryRead());
}

// Whoever calls for a change holds afterwards what he held before.
TEST(designMutex, aChangeInsideAnOperationHasTheDesignAlone) {
    designMutex m;
    const auto change = [&m] {
        bool alone = false;
        // Tells from within that the change is on and that even a reader is refused.
        const bool done = m.changeInside([&] { alone = m.status().changing && !m.tryRead(); }, nothingPaints, 1);
        return done && alone;
    };
    EXPECT_TRUE(change());
    ASSERT_TRUE(m.tryChange(nothingPaints));
    EXPECT_TRUE(change());
    EXPECT_TRUE(m.status().changing);
    m.endChange();
    ASSERT_TRUE(m.tryRead());
    EXPECT_TRUE(change());
    // One reader is the caller himself and steps aside for the change. A second one stays, so the
    // change is refused after 1 ms and both reads are still counted.
    ASSERT_TRUE(m.tryRead());
    EXPECT_FALSE(change());
    EXPECT_EQ(m.status().readers, 2);
}

TEST(designMutex, aReaderOutlastsAChangeInsideAnOperation) {
    designMutex m;
    std::atomic<bool> begins = false, entered = false;
    std::thread reader([&] {
        while (!begins) std::this_thread::yield();
        // Asks once the work has begun and may wait far longer than its 20 ms, so it must be let
        // in afterwards.
        entered = m.tryRead(60000);
    });
    const auto work = [&] {
        begins = true;
        std::this_thread::sleep_for(std::chrono::milliseconds(20));
    };
    EXPECT_TRUE(m.changeInside(work, nothingPaints, 1));
    reader.join();
    EXPECT_TRUE(entered);
}

// Readers, adders, changers and a painter at once. LOCK_SECONDS makes the run longer.
TEST(designMutex, losesNoEditUnderLoad) {
    struct node {
        node* next;
        int value;
    };
    designMutex m;
    std::atomic<node*> first = nullptr;  // adders put finished nodes in front while others walk the list
    int changes = 0;                     // only touched by changes, read by the others
    int shadow = 0;
    std::atomic<bool> end = false, stopPainting = false;
    std::atomic<int> added = 0, changed = 0, torn = 0;

    const auto look = [&] {
        int count = 0;
        for (node* n = first; n; n = n->next) count += n->value;
        // A change raises the one counter at its start and the other at its end, so whoever sees
        // them differ was let in halfway.
        if (changes != shadow || count < 0) ++torn;
    };
    const auto stop = [&] { stopPainting = true; };
    // Must be called with the change held, and gives it back itself.
    const auto change = [&] {
        ++changes;
        for (node* n = first; n;) {  // a change may free what others would otherwise still read
            node* next = n->next;
            delete n;
            n = next;
        }
        first = nullptr;
        ++shadow;
        ++changed;
        stopPainting = false;
        m.endChange();
    };

    std::vector<std::thread> threads;
    const auto run = [&](auto work) {
        threads.emplace_back([&end, work] {
            while (!end) work();
        });
    };
    for (int i = 0; i < 3; ++i)
        run([&] {
            if (!m.tryRead()) return std::this_thread::yield();
            look();
            m.endRead();
        });
    run([&] {
        m.read();
        look();
        m.endRead();
    });
    for (int i = 0; i < 2; ++i)
        run([&] {
            if (!m.tryAdd()) return std::this_thread::yield();
            // Reading first and storing the new node are two steps, so this relies on the mutex
            // letting in one adder at a time.
            first = new node{first, 1};
            ++added;
            m.endAdd();
        });
    run([&] {
        if (m.tryChange(stop)) change();
    });
    run([&] {
        if (m.tryChange(stop, 5)) change();
    });
    run([&] {
        m.change(stop);
        change();
        std::this_thread::sleep_for(std::chrono::microseconds(200));
    });
    run([&] {
        if (!m.tryPaint()) return std::this_thread::yield();
        while (!stopPainting && !end) look();
        m.endPaint();
    });

    // Without the variable the value is 0 and the run takes 300 ms; 2 makes it 2000 ms.
    const int seconds = qEnvironmentVariableIntValue("LOCK_SECONDS");
    std::this_thread::sleep_for(std::chrono::milliseconds(seconds ? seconds * 1000 : 300));
    while (!changed || !added) std::this_thread::yield();  // a busy machine
    end = true;
    for (std::thread& t : threads) t.join();

    EXPECT_EQ(torn, 0);
    EXPECT_EQ(changes, changed);
    EXPECT_GT(changed, 0);
    EXPECT_GT(added, 0);
    EXPECT_FALSE(m.status().painting || m.status().changing || m.status().adding || m.status().readers);
    change();
}

}  // namespace
