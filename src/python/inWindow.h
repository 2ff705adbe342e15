#pragma once

#include "python/released.h"

#include "macro/inGui.h"

#include <QPointer>

// Widgets belong to the thread of the windows: f runs there, at once or while this thread waits, and Python goes on.
// When the owner has gone meanwhile, there is nothing left to do.
template <class part, class F>
auto inWindow(part* owner, F f) {
    const QPointer<part> alive(owner);
    const released python;
    return inGui([&] { return alive ? f() : std::invoke_result_t<F>(); });
}
