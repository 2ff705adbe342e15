#pragma once

#include <functional>

class razive;

// On the thread of the windows, open() and executeMacro() only start the window's worker. Here a call of a script
// begins when that is free, and has ended when this returns; the windows go on answering meanwhile, also to the
// worker's questions. `result` is what start() gives, or the exit code of the macro that it started. Returns null, or
// why the script can't wait: then nothing was started, or the window has gone since.
const char* inWorker(razive* window, const std::function<int()>& start, int* result = nullptr);
