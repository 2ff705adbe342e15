#pragma once

#include "database/workContext.h"

#include <functional>

// Other threads that do the same work as the calling one, as far as they come to it: it does what none of them takes.
// They stay for the next time: starting new ones would take longer than most of what a click needs. They work in its
// context, and it knows that they have deleted parts.
class helpingThreads {
 public:
    // The work mustn't throw.
    helpingThreads(int count, std::function<void()> work);
    ~helpingThreads();  // waits for those that have begun
    helpingThreads(const helpingThreads&) = delete;
    helpingThreads& operator=(const helpingThreads&) = delete;

 private:
    struct pool;
    static pool& all();
    static void help();

    const std::function<void()> work;
    const workContext context = workContext::own;
    int wanted;
    int inside = 0;
    unsigned deleted = 0;  // parts, by them
};
