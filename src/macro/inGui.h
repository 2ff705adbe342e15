#pragma once

#include <QCoreApplication>
#include <QThread>

#include <type_traits>

// Widgets belong to the GUI thread: runs f there, at once or while the macro's thread waits, and returns its result.
template <class F>
auto inGui(F f) {
    using R = std::invoke_result_t<F>;
    if (QThread::currentThread() == qApp->thread()) return f();
    if constexpr (std::is_void_v<R>) {
        QMetaObject::invokeMethod(qApp, f, Qt::BlockingQueuedConnection);
    } else {
        R result{};
        QMetaObject::invokeMethod(
            qApp, [&] { result = f(); }, Qt::BlockingQueuedConnection);
        return result;
    }
}
