#pragma once

#include <atomic>

// How many shapes commands have left as they were because nothing would be left of them, in any thread and since the
// program began. Who runs a command tells the user by how many there are more afterwards.
inline std::atomic<int> untreatedShapes = 0;
