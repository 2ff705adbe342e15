#pragma once

#include <QString>

#include <cstdint>

// What the machine offers. Safe on every thread.
class system {
 public:
    static int getProcessors();      // threads for parallel work, 1 to 32
    static std::uint64_t freeMem();  // installed memory in bytes

    // The environment, which programs that are started later get. 0, or -1 for a name that can't be one.
    static int setEnvironment(const QString& name, const QString& value);
    static QString getEnvironment(const QString& name);
};
