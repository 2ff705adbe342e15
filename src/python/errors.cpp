#include "python/errors.h"

#include "sipAPImwcore.h"

void outliveErrors() {
    if (PySys_GetObject("excepthook") != PySys_GetObject("__excepthook__")) return;
    PyObject* module = PyImport_ImportModule("traceback");
    PyObject* print = module ? PyObject_GetAttrString(module, "print_exception") : nullptr;
    if (print) PySys_SetObject("excepthook", print);
    PyErr_Clear();
    Py_XDECREF(print);
    Py_XDECREF(module);
}

// This is how Python stays when it is to be inspected after its script.
void exitEndsCall(bool only) { const_cast<PyConfig*>(_Py_GetConfig())->inspect = only; }
