#pragma once

#include <atomic>
#include <cstdint>

class workerThread;

// The system gives more memory than there is, and kills the program when that is used. So a worker ends what runs as
// the user would, when that has taken much and leaves little. Work that takes little itself goes on.
class memoryLimit {
 public:
    void begin();                      // from now on
    void end() { before = never; }     // nothing runs
    bool isReached(workerThread* by);  // asked at every step of the work
    static bool isShort();             // for what the threads have in hand, and for undo and other programs

    // While it lives, the present worker goes on: it saves, or takes something back.
    class pause {
     public:
        pause();
        ~pause();
        pause(const pause&) = delete;
        pause& operator=(const pause&) = delete;
    };

    static inline std::uint64_t reserve = 500'000'000, much = 100'000'000;

 private:
    static constexpr std::uint64_t never = UINT64_MAX;
    std::atomic<std::uint64_t> before = never;  // what the program had
    std::atomic<std::int64_t> next = 0;         // look at the system, which takes longer than most steps
};
