#include "database/elementRuns.h"

#include "database/helpingThreads.h"
#include "setup/system.h"

#include <cstdint>
#include <exception>
#include <mutex>
#include <optional>
#include <utility>
#include <vector>

static constexpr int longest = 16384;  // nodes; less isn't worth a thread

// What a run that is one of many asks itself, such as a placed cell, stays on its thread.
static thread_local bool within = false;

// The node behind so many at most, or the end, and how many there were. Most neighbours lie at equal distances in
// memory, so the processor goes on from where the next one should be while it still reads the pointer to it.
static elementList* behind(elementList* node, const elementList* end, int most, int* count) {
    std::uintptr_t step = 0;
    for (*count = 0; node != end && *count < most; ++*count) {
        const auto here = std::uintptr_t(node), next = std::uintptr_t(node->nextElement.get());
        bool expected = next == here + step;
        asm("" : "+r"(expected));  // or the compiler would wait for the pointer in both cases
        if (!expected) {
            step = next - here;
            asm volatile("" : "+r"(step));
        }
        node = reinterpret_cast<elementList*>(here + step);
    }
    return node;
}

void inRuns(elementList* first, const std::function<void(int, elementList*, int)>& work,
            const std::function<bool()>& stops) {
    inRuns(std::vector<chainPart>{{first, nullptr}}, work, stops);
}

void inRuns(const std::vector<chainPart>& parts, const std::function<void(int, elementList*, int)>& work,
            const std::function<bool()>& stops) {
    std::mutex mutex;  // guards what follows
    auto part = parts.begin();
    elementList* next = part == parts.end() ? nullptr : part->first;
    int runs = 0;
    std::exception_ptr failure;

    // Finding a run takes a small part of the time that the work takes.
    struct run {
        int number;
        elementList* first;
        int count;
    };
    const auto take = [&] {
        const std::lock_guard guard(mutex);
        run r{runs++, next, 0};
        if (part == parts.end() || (stops && stops())) return r;
        if ((r.count = part->nodes) == 0) next = behind(next, part->end, longest, &r.count);
        if ((part->nodes || next == part->end) && ++part != parts.end()) next = part->first;
        return r;
    };
    const run begin = take();
    const bool shared = part != parts.end() && !within;
    const auto finish = [&](run r) {
        const bool outer = std::exchange(within, within || shared);
        for (; r.count > 0; r = take()) try {
                work(r.number, r.first, r.count);
            } catch (...) {
                const std::lock_guard guard(mutex);
                failure = std::current_exception();
            }
        within = outer;
    };

    // Of threads that wake together, the system puts some on the same processor and leaves others idle for a while.
    std::optional<helpingThreads> others;
    if (shared) others.emplace(2 * system::getProcessors() - 1, [&] { finish(take()); });
    finish(begin);
    others.reset();
    if (failure) std::rethrow_exception(failure);
}
