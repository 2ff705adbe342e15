#include "python/handles.h"

#include "sipAPImwcore.h"  // before Qt, whose keyword `slots` it can't bear

#include "app/mainWindow.h"

#include <QApplication>
#include <QPointer>
#include <QSet>

static bool interpreterRuns = false;

static void letGo(void* object, const sipTypeDef* type) {
    if (PyObject* handle = sipGetPyObject(object, type)) {
        auto* wrapper = reinterpret_cast<sipSimpleWrapper*>(handle);
        sipInstanceDestroyedEx(&wrapper);
    }
}

void follow(QObject* object, const sipTypeDef* type) {
    static QSet<const QObject*> followed;  // guarded by the interpreter's lock
    if (followed.contains(object)) return;
    followed.insert(object);
    QObject::connect(object, &QObject::destroyed, [type](QObject* gone) {
        if (!interpreterRuns) return;
        const PyGILState_STATE state = PyGILState_Ensure();
        followed.remove(gone);
        letGo(gone, type);
        PyGILState_Release(state);
    });
}

// A script may end with windows open. They go while the application object is still there, and their threads with them.
static PyObject* deleteWindows(PyObject*, PyObject*) {
    Py_BEGIN_ALLOW_THREADS QList<QPointer<QWidget>> windows;
    if (qApp)
        for (QWidget* widget : QApplication::topLevelWidgets())
            if (qobject_cast<mainWindow*>(widget)) windows << widget;
    for (const QPointer<QWidget>& window : windows) delete window;
    Py_END_ALLOW_THREADS Py_RETURN_NONE;
}

void followUntilExit() {
    interpreterRuns = true;
    Py_AtExit([] { interpreterRuns = false; });

    static PyMethodDef method{"deleteWindows", deleteWindows, METH_NOARGS, nullptr};
    PyObject* module = PyImport_ImportModule("atexit");
    PyObject* function = PyCFunction_New(&method, nullptr);
    if (module && function) Py_XDECREF(PyObject_CallMethod(module, "register", "O", function));
    Py_XDECREF(function);
    Py_XDECREF(module);
}
