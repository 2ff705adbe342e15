#pragma once

#include "database/workerThread.h"

#include <QScopedValueRollback>

#include <atomic>

// For as long as it lives, the calling thread does work that the user has ended, or ends when it has asked so often
// whether to go on.
class endedWork {
 public:
    explicit endedWork(int questions = 0) : user(questions) {}
    bool isEnded() const { return user.left < 0; }

 private:
    struct endedWorker : workerThread {  // never runs
        explicit endedWorker(int questions) : left(questions) { abortFlag = questions == 0; }
        bool aborted() override { return left < 0 || --left < 0; }
        std::atomic<int> left;
    };
    endedWorker user;
    const QScopedValueRollback<workerThread*> work{workContext::own.worker, &user};
};
