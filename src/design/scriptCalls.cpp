#include "design/scriptCalls.h"

#include <QList>
#include <QVarLengthArray>

#include <algorithm>
#include <chrono>
#include <mutex>

static std::mutex mutex;  // nobody goes while somebody gets in
static QList<const scriptCalls*>& known() {
    static auto* all = new QList<const scriptCalls*>;  // some end with the program
    return *all;
}

// Where the calling thread is inside. One of its calls may end the design itself.
static thread_local QVarLengthArray<const scriptCalls*, 8> own;

scriptCalls::scriptCalls() {
    const std::lock_guard guard(mutex);
    known() << this;
}

scriptCalls::~scriptCalls() {
    const std::lock_guard guard(mutex);
    known().removeOne(this);
    own.removeAll(this);
}

void scriptCalls::refuse() {
    const std::lock_guard guard(mutex);
    refuses = true;
    ending = std::this_thread::get_id();
}

bool scriptCalls::begin(const scriptCalls* calls) {
    {
        const std::lock_guard guard(mutex);
        if (!known().contains(calls) || calls->refuses) return false;
        ++calls->count;
    }
    own.append(calls);
    return true;
}

void scriptCalls::end(const scriptCalls* calls) {
    const qsizetype i = own.lastIndexOf(calls);
    if (i < 0) return;
    own.remove(i);
    --calls->count;
}

// Who is inside a design that goes is waited for, so he waits for none.
void scriptCalls::awaitEnd(const scriptCalls* calls) {
    const auto goes = [](const scriptCalls* c) { return c->refuses && c->ending != std::this_thread::get_id(); };
    const auto isThere = [&] {
        const std::lock_guard guard(mutex);
        return known().contains(calls) && goes(calls) && std::none_of(own.begin(), own.end(), goes);
    };
    while (isThere()) std::this_thread::sleep_for(std::chrono::milliseconds(1));
}

bool scriptCalls::underWay() const { return count > std::count(own.begin(), own.end(), this); }
