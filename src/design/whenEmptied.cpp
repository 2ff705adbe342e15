/*
 * Keeps a process-wide set of tools and their callbacks: construction enters an object,
 * destruction takes it out, and tell() runs the work of those whose design is the given one.
 */
#include "design/whenEmptied.h"

#include <mutex>
#include <unordered_set>
#include <utility>

// Recursive, since work() runs with it held and may call tell() again in the same thread.
static std::recursive_mutex turn;  // no tool goes while it hears of it
static std::unordered_set<const whenEmptied*>& tools() {
    // Not deleted, so destructors that run at program exit still find the set.
    static auto* all = new std::unordered_set<const whenEmptied*>;  // some end with the program
    return *all;
}

whenEmptied::whenEmptied(const layoutDesign* d, std::function<void()> w) : design(d), work(std::move(w)) {
    const std::lock_guard guard(turn);
    tools().insert(this);
}

whenEmptied::~whenEmptied() {
    const std::lock_guard guard(turn);
    tools().erase(this);
}

void whenEmptied::tell(const layoutDesign* emptied) {
    const std::lock_guard guard(turn);
    for (const whenEmptied* tool : tools())
        if (tool->design == emptied) tool->work();
}
