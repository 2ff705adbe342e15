#pragma once

#include "database/workerThread.h"

#include <QScopedValueRollback>

// For as long as it lives, the calling thread does work that the user has ended, or could end.
class endedWork {
 public:
    explicit endedWork(bool isEnded = true) { user.abortFlag = isEnded; }

 private:
    workerThread user;  // never runs
    const QScopedValueRollback<workerThread*> work{workContext::own.worker, &user};
};
