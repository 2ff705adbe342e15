#pragma once

#include <atomic>
#include <cstddef>

// Knows whether a part is still there, which any thread may delete: the part tells scriptHandles of its end. Another
// one that gets its address later is no business of a watch. Each variable of a macro has one, and each object of a
// Python script for an element, a cell or a node of their lists.
class partWatch {
 public:
    // A part that undo has taken out of its design has ended for macros, but not for Python.
    enum user { macro, python };

    explicit partWatch(void* part, user of = macro);
    ~partWatch();
    partWatch(const partWatch&) = delete;
    partWatch& operator=(const partWatch&) = delete;

    bool hasEnded() const { return ended.load(std::memory_order_acquire); }
    void* address() const { return part; }  // also of what has ended

    // For all watches of some parts, from any thread.
    static void end(void* const* parts, std::size_t count) { end(parts, count, python); }
    static void leaveDesign(void* const* parts, std::size_t count) { end(parts, count, macro); }

 private:
    static void end(void* const* parts, std::size_t count, user last);

    void* const part;
    const user of;
    std::atomic<bool> ended = false;
    std::atomic<partWatch*> next;
    std::atomic<partWatch*>* link;  // which leads here
};
