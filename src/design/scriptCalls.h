#pragma once

#include <atomic>
#include <thread>

// The calls that scripts make on a design, from threads of their own. Before the design goes, nobody new gets in, and
// who is inside leaves.
class scriptCalls {
 public:
    scriptCalls();
    ~scriptCalls();
    scriptCalls(const scriptCalls&) = delete;
    scriptCalls& operator=(const scriptCalls&) = delete;

    // False: the design is going, or has gone already. Only who got in calls end().
    static bool begin(const scriptCalls* calls);
    static void end(const scriptCalls* calls);

    // Of the design, where begin() was refused. The thread that ends it doesn't wait for itself.
    static void awaitEnd(const scriptCalls* calls);

    void refuse();  // from now on
    bool refused() const { return refuses; }
    bool underWay() const;  // in other threads

 private:
    mutable std::atomic<int> count = 0;
    std::atomic<bool> refuses = false;  // changed while nobody gets in
    std::thread::id ending;             // who refuses
};
