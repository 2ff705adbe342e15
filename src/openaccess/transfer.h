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

// A call of the plug-in. Whatever comes out of it ends as the exception of a failed file.
template <class Work>
auto callPlugIn(const Work& work) {
    QString reason;
    try {
        return work();
    } catch (const fileFailure&) {  // the program's own, without a text when the user has aborted
        throw;
    } catch (const std::exception& e) {
        reason = fileFailure::textOf(e);
    } catch (const QString& text) {
        reason = text;
    } catch (...) {
    }
    throw fileFailure(reason.isEmpty() ? oaPlugInHelper::tr("The OpenAccess plug-in has failed.") : reason);
}

// The text that the plug-in answers, or why it failed.
template <class Question>
QString answerOrFailure(const Question& question) {
    try {
        return question();
    } catch (const std::exception& e) {
        return fileFailure::textOf(e);
    }
}
