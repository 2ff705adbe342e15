#pragma once

#include "design/workForThread.h"

#include <atomic>
#include <thread>

// Looks of scripts at single parts of a design. Each is over at once and waits for nobody; a change lets no new one in
// and waits for those inside. Outlives the design, so that who has a part can ask whether that is being changed.
class glances {
 public:
    bool begin() {  // false: another thread is changing the design
        ++inside;
        const std::thread::id thread = changing;
        if (thread == std::thread::id() || workForThread::isFor(thread)) return true;
        --inside;
        return false;
    }
    void end() { --inside; }

    void beginChange() {
        changing = std::this_thread::get_id();
        while (inside) std::this_thread::yield();
    }
    void endChange() { changing = std::thread::id(); }

 private:
    std::atomic<int> inside = 0;
    std::atomic<std::thread::id> changing = std::thread::id();
};
