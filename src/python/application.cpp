/*
 * Checks for calls from Python that need windows. When a check returns false, the RuntimeError is
 * already set, and the caller only has to pass the failure on.
 */
#include "python/application.h"

#include "sipAPImwcore.h"

#include <QApplication>
#include <QThread>

static bool refuse(const char* why) {
    PyErr_SetString(PyExc_RuntimeError, why);
    return false;
}

bool applicationRuns() {
    // A plain QCoreApplication isn't enough, since widgets need a QApplication.
    if (qobject_cast<QApplication*>(QCoreApplication::instance())) return true;
    return refuse("a window needs a QApplication: make one first, and keep it");
}

bool mayMakeWidgets() {
    // Goes first, because qApp is null without an application.
    if (!applicationRuns()) return false;
    if (qApp->thread() == QThread::currentThread()) return true;
    return refuse("only the thread of the windows makes widgets; mwcore.project has windows for all threads");
}
