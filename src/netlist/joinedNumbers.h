#pragma once

#include <atomic>
#include <numeric>
#include <utility>
#include <vector>

// Numbers from 0 that are joined into sets, by many threads at once. The smallest number of a set stands for it,
// whatever the order in which they were joined.
class joinedNumbers {
 public:
    void grow(int count) {
        const std::size_t before = parents.size();
        parents.resize(count);
        std::iota(parents.begin() + before, parents.end(), int(before));
    }

    int find(int n) {
        for (int up = parentOf(n); up != n; up = parentOf(n)) {
            const int next = parentOf(up);
            if (next != up) std::atomic_ref(parents[n]).compare_exchange_weak(up, next, std::memory_order_relaxed);
            n = next;
        }
        return n;
    }

    void join(int a, int b) {
        for (;;) {
            a = find(a);
            b = find(b);
            if (a == b) return;
            if (a < b) std::swap(a, b);
            int alone = a;
            if (std::atomic_ref(parents[a]).compare_exchange_strong(alone, b, std::memory_order_relaxed)) return;
        }
    }

 private:
    int parentOf(int n) { return std::atomic_ref(parents[n]).load(std::memory_order_relaxed); }

    std::vector<int> parents;
};
