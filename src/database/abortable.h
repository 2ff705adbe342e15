#pragma once

#include <atomic>
#include <utility>

// While this lives, the current thread's long operations end early once the flag is set. They ask between two shapes,
// where the cell is whole; who set the flag takes back what they did until then. The flag may be null.
class abortable {
 public:
    explicit abortable(bool* flag) : outer(std::exchange(current, flag)) {}
    ~abortable() { current = outer; }
    abortable(const abortable&) = delete;
    abortable& operator=(const abortable&) = delete;

    static void ignore() { current = nullptr; }  // from now on, while the innermost one lives
    static bool* flag() { return current; }      // for those who look at it in other threads
    static bool ended() { return current && std::atomic_ref(*current); }

 private:
    static inline constinit thread_local bool* current = nullptr;
    bool* outer;
};
