#include "pending.h"

#include <mutex>
#include <set>
#include <string>

void pending(const char* member) {
    static std::mutex mutex;
    static std::set<std::string> told;
    std::lock_guard guard(mutex);
    if (told.insert(member).second) qWarning("%s is not built yet", member);
}
