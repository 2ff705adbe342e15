#pragma once

#include <atomic>
#include <cstdint>

// Whether a cell knows its extent: 0 stale, 1 painted extent, 2 exact extent; others while it is measured. A cell
// doesn't know who places it: those above notice by the number of losses that theirs may be old.
class extentState {
 public:
    operator std::uint8_t() const { return state; }
    extentState& operator=(std::uint8_t now) {
        if (state.exchange(now) != 0 && now == 0) losses++;
        return *this;
    }
    bool replace(std::uint8_t expected, std::uint8_t now) { return state.compare_exchange_strong(expected, now); }
    static unsigned lost() { return losses; }  // by all cells so far

 private:
    std::atomic<std::uint8_t> state = 0;
    static inline std::atomic<unsigned> losses = 0;
};
