#pragma once

#include "database/partWatch.h"

#include <memory>

// A pointer to a part of a design that is null as soon as the part has gone, whoever has deleted it. Who looks into the
// part holds the design.
template <class part>
class partPointer {
 public:
    partPointer() = default;
    explicit partPointer(part* p) : to(p), watch(p ? std::make_shared<partWatch>(p) : nullptr) {}
    partPointer& operator=(part* p) { return *this = partPointer(p); }

    operator part*() const { return watch && !watch->hasEnded() ? to : nullptr; }
    part* operator->() const { return *this; }

 private:
    part* to = nullptr;
    std::shared_ptr<const partWatch> watch;
};
