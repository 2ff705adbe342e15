#pragma once

#include <utility>

// A call of a script that waits on the GUI thread, while the user goes on. What has started the script may be a menu or
// a button of any window: none is deleted before it has ended, and no other script begins. GUI thread only.
class waitingCall {
 public:
    waitingCall() { count++; }
    ~waitingCall() { count--; }
    waitingCall(const waitingCall&) = delete;
    waitingCall& operator=(const waitingCall&) = delete;

    static bool any() { return count; }

    // What a script starts itself is a part of it, whoever else waits.
    class part {
     public:
        part() : before(std::exchange(count, 0)) {}
        ~part() { count = before; }
        part(const part&) = delete;
        part& operator=(const part&) = delete;

     private:
        const int before;
    };

 private:
    static inline int count = 0;
};
