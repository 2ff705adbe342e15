#pragma once

#include "database/partWatch.h"

#include <atomic>
#include <memory>

class cell;

// A cell that a design remembers, until that is deleted. Undo may take it out of the list, and bring it back. Any
// thread may ask.
class rememberedCell {
 public:
    void operator=(cell* c) { watch = c ? std::make_shared<const partWatch>(c, partWatch::python) : nullptr; }
    operator cell*() const {
        const auto now = watch.load();
        return now && !now->hasEnded() ? static_cast<cell*>(now->address()) : nullptr;
    }

 private:
    std::atomic<std::shared_ptr<const partWatch>> watch;
};
