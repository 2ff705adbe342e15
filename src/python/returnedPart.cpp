#include "python/returnedPart.h"

#include "database/scriptHandles.h"

#include <QList>

#include <mutex>
#include <utility>

static std::mutex mutex;  // guards the list
static QList<returnedPart*>& all() {
    static auto* parts = new QList<returnedPart*>;  // some threads end with the program
    return *parts;
}

void returnedPart::follow(const void* result) {
    if (!result) return;
    part = result;
    scriptHandles::hold(part);
    const std::lock_guard guard(mutex);
    all().append(this);
}

// Python's object comes next, and holds the part itself.
returnedPart::~returnedPart() {
    if (!part) return;
    {
        const std::lock_guard guard(mutex);
        all().removeOne(this);
    }
    static thread_local const void* last = nullptr;
    if (const void* before = std::exchange(last, part)) scriptHandles::drop(before);
}

void returnedPart::end(const void* part) {
    const std::lock_guard guard(mutex);
    for (returnedPart* waiting : std::as_const(all())) waiting->gone = waiting->gone || waiting->part == part;
}
