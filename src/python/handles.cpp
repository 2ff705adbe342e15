#include "python/handles.h"

#include "sipAPImwcore.h"  // before Qt, whose keyword `slots` it can't bear

#include "app/mainWindow.h"
#include "components/components.h"
#include "database/partWatch.h"
#include "database/scriptHandles.h"
#include "design/locksOfScripts.h"
#include "netlist/netList.h"
#include "python/links.h"
#include "python/released.h"
#include "python/returnedPart.h"
#include "setup/errorreport.h"

#include <QApplication>
#include <QHash>
#include <QPointer>

#include <algorithm>
#include <mutex>
#include <span>
#include <unordered_map>

static bool interpreterRuns = false;

static bool letGo(void* object, const sipTypeDef* type) {
    auto* wrapper = reinterpret_cast<sipSimpleWrapper*>(sipGetPyObject(object, type));
    if (!wrapper) return false;
    sipInstanceDestroyedEx(&wrapper);
    return true;
}

static QHash<const QObject*, const sipTypeDef*> followed;  // guarded by the interpreter's lock

void follow(QObject* object, const sipTypeDef* type) {
    if (followed.contains(object)) return;
    followed.insert(object, type);
    QObject::connect(object, &QObject::destroyed, [type](QObject* gone) {
        if (!interpreterRuns) return;
        const PyGILState_STATE state = PyGILState_Ensure();
        followed.remove(gone);
        letGo(gone, type);
        PyGILState_Release(state);
    });
}

static void objectEnds(QObject* object) {
    if (!interpreterRuns) return;
    const PyGILState_STATE state = PyGILState_Ensure();
    if (const sipTypeDef* type = followed.value(object)) letGo(object, type);
    PyGILState_Release(state);
}

// --- Parts of layouts ---

// Threads delete them by the million, and who waits for these may have Python: they end without it. Python's object of
// such a part asks its watch each time.
static void* partOf(sipSimpleWrapper* wrapper, AccessFuncOp what) {
    auto* const watch = static_cast<partWatch*>(wrapper->data);
    if (what == ReleaseGuard) delete watch;
    const bool isThere = what == UnguardedPointer || (what == GuardedPointer && !watch->hasEnded());
    return isThere ? watch->address() : nullptr;
}

template <class typeOf>
static void watchParts(typeOf) {
    void (*const isWrapped)(void*) = [](void* part) {
        auto* const wrapper = reinterpret_cast<sipSimpleWrapper*>(sipGetPyObject(part, typeOf()()));
        wrapper->data = returnedPart::watchOf(part).release();
        wrapper->access_func = partOf;
    };
    sipRegisterEventHandler(sipEventWrappedInstance, typeOf()(), reinterpret_cast<void*>(isWrapped));
}

// --- Parts of schematics and netlists ---

static sipTypeDef* const* partTypes() {
    static sipTypeDef* const types[] = {sipType_netList, sipType_netListDevice, sipType_sElement, sipType_sElementList,
                                        sipType_sheet,   sipType_sheetList,     nullptr};
    return types;
}

static std::mutex heldMutex;  // guards the parts
static std::unordered_map<const void*, int>& heldParts() {
    static auto* parts = new std::unordered_map<const void*, int>;  // some threads end with the program
    return *parts;
}

void hold(const void* part) {
    scriptHandles::hold(part);
    const std::lock_guard guard(heldMutex);
    ++heldParts()[part];
}

void drop(const void* part) {
    scriptHandles::drop(part);
    const std::lock_guard guard(heldMutex);
    if (const auto held = heldParts().find(part); held != heldParts().end() && --held->second == 0)
        heldParts().erase(held);
}

static bool isHeld(const void* part) {
    const std::lock_guard guard(heldMutex);
    return heldParts().contains(part);
}

static void partsEnd(void* const* parts, std::size_t count) {
    partWatch::end(parts, count);
    if (!interpreterRuns) return;
    for (void* part : std::span(parts, count)) endLinks(part);
    if (std::none_of(parts, parts + count, isHeld)) return;
    const PyGILState_STATE state = PyGILState_Ensure();
    for (void* part : std::span(parts, count))
        for (auto* type = partTypes(); *type; type++)
            if (letGo(part, *type)) drop(part);
    PyGILState_Release(state);
}

// --- The end of the program ---

// A script may end with windows open. They go while the application object is still there, and their threads with them.
static void deleteWindows() {
    const bool hasFailed = PySys_GetObject("last_type");  // an exception has ended it
    const released lock;
    errorreport report;
    components::saveNewComponents(&report, hasFailed);
    if (const QString failure = report.getMostErrorMessage(); !failure.isEmpty()) qWarning().noquote() << failure;
    QList<QPointer<QWidget>> windows;
    if (qApp)
        for (QWidget* widget : QApplication::topLevelWidgets())
            if (qobject_cast<mainWindow*>(widget)) windows << widget;
    for (const QPointer<QWidget>& window : windows) delete window;
}

// The same when the application object goes first, with the function that held it for instance.
static void applicationEnds() {
    if (!interpreterRuns) return;
    const PyGILState_STATE state = PyGILState_Ensure();
    deleteWindows();
    PyGILState_Release(state);
}

static void endScript(unsigned long thread) {
    const PyGILState_STATE state = PyGILState_Ensure();
    PyThreadState_SetAsyncExc(thread, PyExc_KeyboardInterrupt);
    PyGILState_Release(state);
}

// What the generated code does then: it deletes what a script made itself.
static QHash<const sipTypeDef*, void (*)(sipSimpleWrapper*)> deleters;

static void wrapperEnds(sipSimpleWrapper* wrapper) {
    const sipTypeDef* type = sipTypeFromPyTypeObject(Py_TYPE(wrapper));
    void* part = sipGetAddress(wrapper);
    if (type == sipType_netList && sipIsOwnedByPython(wrapper))
        for (netListDevice& device : static_cast<netList*>(part)->devices) scriptHandles::end(&device);
    drop(part);
    if (auto* remove = deleters.value(type)) remove(wrapper);
}

static auto& deallocOf(const sipTypeDef* type) {
    return reinterpret_cast<sipClassTypeDef*>(const_cast<sipTypeDef*>(type))->ctd_dealloc;
}

void followUntilExit() {
    interpreterRuns = true;
    Py_AtExit([] { interpreterRuns = false; });
    qAddPreRoutine([] { qAddPostRoutine(applicationEnds); });

    scriptHandles::ended = partsEnd;
    scriptHandles::objectEnded = objectEnds;
    locksOfScripts::endScript = endScript;
    watchParts([] { return sipType_cell; });
    watchParts([] { return sipType_cellList; });
    watchParts([] { return sipType_element; });
    watchParts([] { return sipType_elementList; });
    for (auto* type = partTypes(); *type; type++) {
        deleters[*type] = deallocOf(*type);
        deallocOf(*type) = wrapperEnds;
    }

    // PyQt would keep a script's handler of messages beyond the end of Python, and with it all that the script has
    // named: files that it has written would lack what isn't on the disk yet.
    const auto call = [](PyObject*, PyObject*) -> PyObject* {
        deleteWindows();
        PyObject* const core = PyImport_ImportModule("PyQt6.QtCore");
        PyObject* const before = core ? PyObject_CallMethod(core, "qInstallMessageHandler", "O", Py_None) : nullptr;
        Py_XDECREF(core);
        return before;
    };
    static PyMethodDef method{"deleteWindows", call, METH_NOARGS, nullptr};
    PyObject* module = PyImport_ImportModule("atexit");
    PyObject* function = PyCFunction_New(&method, nullptr);
    if (module && function) Py_XDECREF(PyObject_CallMethod(module, "register", "O", function));
    Py_XDECREF(function);
    Py_XDECREF(module);
}
