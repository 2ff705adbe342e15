#include "setup/system.h"

#include <QThread>

#include <algorithm>
#include <fstream>
#include <string>
#include <unistd.h>

int system::getProcessors() {
    const int threads = QThread::idealThreadCount();
    return threads <= 0 ? 2 : std::min(threads, 32);
}

std::uint64_t system::freeMem() {
    std::ifstream info("/proc/meminfo");
    std::string name;
    for (std::uint64_t kilobytes; info >> name >> kilobytes; std::getline(info, name))
        if (name == "MemAvailable:") return kilobytes * 1024;
    const long pages = sysconf(_SC_PHYS_PAGES);
    const long pageSize = sysconf(_SC_PAGESIZE);
    if (pages <= 0 || pageSize <= 0) return 2147483647u;
    return std::uint64_t(pages) * std::uint64_t(pageSize);
}

int system::setEnvironment(const QString& name, const QString& value) {
    const bool valid = !name.isEmpty() && !name.contains('=');
    return valid && qputenv(name.toLocal8Bit().constData(), value.toLocal8Bit()) ? 0 : -1;
}

QString system::getEnvironment(const QString& name) { return qEnvironmentVariable(name.toLocal8Bit().constData()); }
