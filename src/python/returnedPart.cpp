#include "python/returnedPart.h"

#include "python/handles.h"

#include <utility>

// Of the thread's last call, until its result has an object.
static thread_local std::unique_ptr<partWatch> watch;
static thread_local const void* held = nullptr;

bool returnedPart::follow(void* part, bool isHeld) {
    wrapped(nullptr);
    if (!part) return false;
    watch = std::make_unique<partWatch>(part, partWatch::python);
    if (isHeld) hold(held = part);
    return true;
}

bool returnedPart::isGone() const {
    if (!isPart || !watch->hasEnded()) return false;
    wrapped(nullptr);
    return true;
}

std::unique_ptr<partWatch> returnedPart::watchOf(void* part) {
    if (watch && watch->address() == part) return std::exchange(watch, nullptr);
    return std::make_unique<partWatch>(part, partWatch::python);
}

PyObject* returnedPart::wrapped(PyObject* result) {
    watch.reset();
    if (held) drop(std::exchange(held, nullptr));
    return result;
}
