/*
 * Keeps a watch on the part that a call returns, in a slot of the thread, until Python has an
 * object for it, so that a part deleted meanwhile raises RuntimeError.
 */
#include "python/returnedPart.h"

#include "python/uncollected.h"

#include <utility>

static thread_local returnedPart next;  // whose object is about to be made

void returnedPart::follow(void* part, bool isHeld) {
    if (!part) return;
    watch = std::make_unique<partWatch>(part, partWatch::python);
    if (!isHeld) return;
    hold(part);
    held.reset(part);
}

void returnedPart::expectObject() {
    if (watch) next = std::move(*this);
}

PyObject* returnedPart::object(void* part, const sipTypeDef* type, PyObject* owner) {
    const uncollected others;
    // The slot may hold the part of another call, so its address has to match before its end
    // counts.
    if (next.watch && next.watch->address() == part && next.watch->hasEnded()) {
        next = returnedPart();
        PyErr_SetString(PyExc_RuntimeError, "the result has been deleted");
        return nullptr;
    }
    PyObject* const object = sipConvertFromType(part, type, owner);
    next = returnedPart();
    return object;
}

std::unique_ptr<partWatch> returnedPart::watchOf(void* part) {
    if (next.watch && next.watch->address() == part) return std::move(next.watch);
    return std::make_unique<partWatch>(part, partWatch::python);
}
