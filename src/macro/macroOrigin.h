#pragma once

#include "database/workContext.h"

#include <algorithm>
#include <utility>

// Where a macro comes from says what it may do. Each row of a class names the last of the origins that may call it.
enum class macroOrigin : unsigned char {
    own,     // the user runs it
    opened,  // a received file that takes the place of the open design: a bundle, or a load macro of Gerber files
    joined,  // one that joins what the user is at work on: an imported dump, layer settings
    any,     // any other received file: a list of violations changes nothing else
};

// While it lives, this thread works for a file of that origin: whatever macro starts meanwhile, by whatever detour, may
// do no more than that.
class worksFor {
 public:
    explicit worksFor(macroOrigin o) : before(std::exchange(workContext::own.origin, std::max(origin(), o))) {}
    ~worksFor() { workContext::own.origin = before; }
    worksFor(const worksFor&) = delete;
    worksFor& operator=(const worksFor&) = delete;

    static macroOrigin origin() { return workContext::own.origin; }

 private:
    const macroOrigin before;
};
