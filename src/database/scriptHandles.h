#pragma once

#include "database/deletedParts.h"

#include <array>
#include <atomic>
#include <cstddef>
#include <cstdint>
#include <vector>

class QObject;

// Scripts hold parts of a design: cells, elements and the nodes of their lists. The destructors of those call end(), so
// that the script's object lets go in time. A design has parts by the million and scripts hold few of them, so the
// parts have no mark of their own: a small table says which of them surely aren't held.
class scriptHandles {
 public:
    static void hold(const void* part) { change(part, 1); }
    static void drop(const void* part) { change(part, -1); }
    static void end(void* part) {
        deletedParts++;
        if (mayHold(part)) ended(&part, 1);
    }
    // Parts that scripts may hold leave the design. Another thread may delete them later, in an endedBefore.
    static void end(const std::vector<void*>& parts) {
        if (!parts.empty()) ended(parts.data(), parts.size());
    }
    class endedBefore {
     public:
        endedBefore() { isEnded = true; }
        ~endedBefore() { isEnded = false; }
        endedBefore(const endedBefore&) = delete;
        endedBefore& operator=(const endedBefore&) = delete;
    };
    static bool mayHold(const void* part) { return held && slot(part) && !isEnded; }

    // A window or its canvas, before it is taken apart. Calls that scripts have begun may still be under way.
    static void end(QObject* object) {
        if (objectEnded) objectEnded(object);
    }

    // Gets every held part, and some others; set by who holds them.
    static void (*ended)(void* const* parts, std::size_t count);
    static void (*objectEnded)(QObject* object);

 private:
    static std::atomic<int>& slot(const void* part) {
        return counts[(std::uintptr_t(part) >> 4) * 0x9e3779b97f4a7c15 >> 50];
    }
    static void change(const void* part, int by) {
        slot(part) += by;
        held += by;
    }

    static constinit thread_local bool isEnded;
    static std::atomic<int> held;
    static std::array<std::atomic<int>, 1 << 14> counts;  // how many held parts fall there
};
