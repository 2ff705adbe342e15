#pragma once

#include <thread>

// What the calling thread does while another one waits for that: it has what the other one has locked.
class workForThread {
 public:
    explicit workForThread(std::thread::id waiting);
    ~workForThread();
    workForThread(const workForThread&) = delete;
    workForThread& operator=(const workForThread&) = delete;

    static bool isFor(std::thread::id thread);  // itself, or one that waits for it
};
