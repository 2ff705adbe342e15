#pragma once

#include "sipAPImwcore.h"

// While one of these lives, Python's collector waits. It runs whatever a script does at the end of an object, which may
// call the program, wait for a design, or delete parts.
class uncollected {
 public:
    uncollected() : collects(PyGC_Disable()) {}
    uncollected(const uncollected&) = delete;
    uncollected& operator=(const uncollected&) = delete;
    ~uncollected() {
        if (collects) PyGC_Enable();
    }

 private:
    const bool collects;
};
