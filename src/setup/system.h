#pragma once

#include <cstdint>

// What the machine offers. Safe on every thread.
class system {
 public:
    static int getProcessors();      // threads for parallel work, 1 to 32
    static std::uint64_t freeMem();  // installed memory in bytes
};
