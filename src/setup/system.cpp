/*
 * Answers questions about threads, memory and the environment from Qt and the Linux kernel. Memory
 * is what the machine has available, or all that is installed if /proc/meminfo doesn't tell, cut
 * down to what the address space limit leaves this process.
 */
#include "setup/system.h"

#include <QThread>

#include <algorithm>
#include <fstream>
#include <string>
#include <sys/resource.h>
#include <unistd.h>

int system::getProcessors() {
    const int threads = QThread::idealThreadCount();
    return threads <= 0 ? 2 : std::min(threads, 32);
}

static std::uint64_t freeInMachine() {
    std::ifstream info("/proc/meminfo");
    std::string name;
    // Takes a name and its number; getline() then drops the rest of the line, such as "kB".
    for (std::uint64_t kilobytes; info >> name >> kilobytes; std::getline(info, name))
        if (name == "MemAvailable:") return kilobytes * 1024;
    const long pages = sysconf(_SC_PHYS_PAGES);
    const long pageSize = sysconf(_SC_PAGESIZE);
    if (pages <= 0 || pageSize <= 0) return 2147483647u;
    return std::uint64_t(pages) * std::uint64_t(pageSize);
}

// Servers limit what a single program may take (`ulimit -v`).
std::uint64_t system::freeMem() {
    const std::uint64_t free = freeInMachine();
    rlimit limit{};
    if (getrlimit(RLIMIT_AS, &limit) != 0 || limit.rlim_cur == RLIM_INFINITY) return free;
    std::uint64_t pages = 0;
    std::ifstream("/proc/self/statm") >> pages;
    const std::uint64_t taken = pages * std::uint64_t(sysconf(_SC_PAGESIZE));
    // The inner minimum keeps the unsigned difference from wrapping: with 3 GB taken under a limit
    // of 2 GB, 0 is left.
    return std::min<std::uint64_t>(free, limit.rlim_cur - std::min<std::uint64_t>(taken, limit.rlim_cur));
}

int system::setEnvironment(const QString& name, const QString& value) {
    const bool valid = !name.isEmpty() && !name.contains('=');
    return valid && qputenv(name.toLocal8Bit().constData(), value.toLocal8Bit()) ? 0 : -1;
}

QString system::getEnvironment(const QString& name) { return qEnvironmentVariable(name.toLocal8Bit().constData()); }
