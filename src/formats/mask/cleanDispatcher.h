#pragma once

#include <array>
#include <atomic>
#include <condition_variable>
#include <memory>
#include <mutex>
#include <thread>
#include <vector>

class element;

// Cleans elements on all processors while a reader goes on. A reader makes one for each load, hands every polygon over
// once it stands in its cell, and from then on only adds properties to it. When the memory runs out, what is not clean
// yet stays as it is, and the reader gets a std::bad_alloc.
class cleanDispatcher {
 public:
    cleanDispatcher();
    ~cleanDispatcher();
    cleanDispatcher(const cleanDispatcher&) = delete;
    cleanDispatcher& operator=(const cleanDispatcher&) = delete;

    // Waits only when a great many elements are waiting already.
    void clean(element* e) {
        (*filling)[fill++] = e;
        if (fill == int(filling->size())) handOver();
    }
    void finish();  // returns when all are clean

 private:
    using block = std::array<element*, 1024>;
    static constexpr std::size_t most = 32;  // blocks under way

    void handOver();
    void work();
    void cleanBlock(const block& elements, int count) noexcept;

    std::unique_ptr<block> filling;
    int fill = 0;
    std::atomic<bool> exhausted = false;  // the memory

    std::mutex lock;  // guards what follows
    std::condition_variable changed;
    std::vector<std::unique_ptr<block>> waiting;
    std::vector<std::unique_ptr<block>> spare;
    std::size_t underWay = 0;
    bool finished = false;
    std::vector<std::thread> workers;
};
