#pragma once

#include "database/abortCheck.h"
#include "design/workForThread.h"
#include "layers/layersOfDesign.h"
#include "macro/macroOrigin.h"

#include <QCoreApplication>
#include <QThread>

#include <type_traits>

inline int workForOthers = 0;  // that the GUI thread is in, and for which other threads wait

// Widgets belong to the GUI thread: runs f there, at once or while the macro's thread waits, and returns its result.
template <class F>
auto inGui(F f) {
    using R = std::invoke_result_t<F>;
    if (QThread::currentThread() == qApp->thread()) return f();
    const auto work = [&f, origin = worksFor::origin(), layers = workContext::own.layers,
                       caller = std::this_thread::get_id()] {
        const worksFor sender(origin);
        const layersOfDesign::atHand own(*layers);
        const toTheEnd whole;  // the user of a script there has nothing to do with it
        const workForThread waiting(caller);
        const QScopedValueRollback inside(workForOthers, workForOthers + 1);
        return f();
    };
    if constexpr (std::is_void_v<R>) {
        QMetaObject::invokeMethod(qApp, work, Qt::BlockingQueuedConnection);
    } else {
        R result{};
        QMetaObject::invokeMethod(
            qApp, [&] { result = work(); }, Qt::BlockingQueuedConnection);
        return result;
    }
}
