#pragma once

#include "sipAPImwcore.h"

// While one of these lives, other threads may run Python, and nothing of Python may be touched here.
class released {
 public:
    released() : state(PyEval_SaveThread()) {}
    released(const released&) = delete;
    released& operator=(const released&) = delete;
    ~released() { PyEval_RestoreThread(state); }

 private:
    PyThreadState* state;
};
