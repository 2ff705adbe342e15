#pragma once

#include "database/helpingThreads.h"

#include <Qt>

#include <array>
#include <condition_variable>
#include <exception>
#include <functional>
#include <memory>
#include <mutex>
#include <optional>
#include <vector>

class polygon;

// Other processors that work for a reader while it goes on. A reader makes one of these for each load. It hands every
// polygon over to be cleaned once it stands in its cell, and from then on only adds properties to it. When the memory
// runs out, the reader gets the std::bad_alloc.
class loadWorkers {
 public:
    explicit loadWorkers(Qt::FillRule rule);  // how the file's outlines are meant
    ~loadWorkers();
    loadWorkers(const loadWorkers&) = delete;
    loadWorkers& operator=(const loadWorkers&) = delete;

    // Both do some of it themselves when a great deal is waiting already.
    void clean(polygon* e) {
        (*filling)[fill++] = e;
        if (fill == int(filling->size())) cleanRest();
    }
    void share(std::function<void()> work);
    void finish();  // returns when everything is done

 private:
    using block = std::array<polygon*, 1024>;
    static constexpr std::size_t most = 32;  // pieces that wait

    void cleanRest();
    void doRest() noexcept;  // of what no other thread has begun
    void doNext(std::unique_lock<std::mutex>& guard);
    void attempt(const std::function<void()>& work) noexcept;

    const Qt::FillRule rule;
    std::shared_ptr<block> filling;
    int fill = 0;

    std::mutex lock;  // guards what follows
    std::condition_variable more, done;
    std::vector<std::function<void()>> waiting;
    int underWay = 0;
    std::exception_ptr failure;
    bool finished = false;
    std::optional<helpingThreads> others;
};
