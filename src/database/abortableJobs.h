#pragma once

#include <cstddef>
#include <functional>

// Calls work(i) for each of so many things, some at a time, on all processors. Throws workAborted when the user ends
// the work, and std::bad_alloc when one of them finds no memory: some are left out then. `tell` gets the share that has
// begun.
void abortableJobs(std::size_t count, std::size_t atOnce, const std::function<void(std::size_t)>& work,
                   const std::function<void(double share)>& tell = {});
