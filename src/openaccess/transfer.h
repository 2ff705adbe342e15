#pragma once

#include "fileio/fileFailure.h"
#include "openaccess/oaPlugInHelper.h"

#include <QMutexLocker>

// The time in which one transfer has the helper's targets for itself.
class oaPlugInHelper::transfer {
 public:
    explicit transfer(oaPlugInHelper* h, errorreport* caller = nullptr);
    ~transfer();
    transfer(const transfer&) = delete;
    transfer& operator=(const transfer&) = delete;

 private:
    oaPlugInHelper* helper;
    QMutexLocker<QMutex> guard;
};

// The text that the plug-in answers, or why it failed.
template <class Question>
QString answerOrFailure(const Question& question) {
    try {
        return question();
    } catch (const std::exception& e) {
        return fileFailure::textOf(e);
    }
}
