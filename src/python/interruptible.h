#pragma once

#include "database/abortable.h"

#include <csignal>

// Python raises its KeyboardInterrupt when a call returns. While this lives, Ctrl+C also ends the long operation that
// the call is in. For the thread of the windows; others aren't interrupted.
class interruptible {
 public:
    interruptible();
    ~interruptible();
    interruptible(const interruptible&) = delete;
    interruptible& operator=(const interruptible&) = delete;

 private:
    const bool isMine;
    const abortable ends;
};
