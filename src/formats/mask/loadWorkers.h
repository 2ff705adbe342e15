#pragma once

#include <array>
#include <atomic>
#include <condition_variable>
#include <functional>
#include <memory>
#include <mutex>
#include <thread>
#include <vector>

class element;

// Other processors that work for a reader while it goes on. A reader makes one of these for each load. It hands every
// polygon over to be cleaned once it stands in its cell, and from then on only adds properties to it. When the memory
// runs out, what is not done yet stays as it is, and the reader gets a std::bad_alloc.
class loadWorkers {
 public:
    loadWorkers();
    ~loadWorkers();
    loadWorkers(const loadWorkers&) = delete;
    loadWorkers& operator=(const loadWorkers&) = delete;

    // Both wait only when a great deal is waiting already.
    void clean(element* e) {
        (*filling)[fill++] = e;
        if (fill == int(filling->size())) cleanRest();
    }
    void share(std::function<void()> work);
    void finish();  // returns when everything is done

 private:
    using block = std::array<element*, 1024>;
    static constexpr std::size_t most = 32;  // pieces of work under way

    void cleanRest();
    void run();
    void attempt(const std::function<void()>& work) noexcept;

    std::shared_ptr<block> filling;
    int fill = 0;
    std::atomic<bool> exhausted = false;  // the memory

    std::mutex lock;  // guards what follows
    std::condition_variable more, done;
    std::vector<std::function<void()>> waiting;
    std::size_t underWay = 0;
    bool finished = false;
    std::vector<std::thread> threads;
};
