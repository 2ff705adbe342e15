#include "python/slotMethods.h"

#include "sipAPImwcore.h"

#include <QMetaMethod>

// Stands in its class for what the binding generator has put there.
struct slotMethod {
    PyObject ob_base;
    PyObject* made;
    PyTypeObject* cls;
};

// Of the object, or of the class.
static PyObject* builtIn(PyObject* method, PyObject* object) {
    const auto* const own = reinterpret_cast<slotMethod*>(method);
    return Py_TYPE(own->made)->tp_descr_get(own->made, object, reinterpret_cast<PyObject*>(own->cls));
}

// A connection lasts as long as the method's object. Where that stands for a part of the program, it stays as long as
// the part, as if the signal were connected to that.
static PyObject* bind(PyObject* method, PyObject* object, PyObject*) {
    if (!object) return builtIn(method, nullptr);
    if (!sipIsOwnedByPython(reinterpret_cast<sipSimpleWrapper*>(object))) sipTransferTo(object, Py_None);
    return PyMethod_New(method, object);
}

static PyObject* call(PyObject* method, PyObject* arguments, PyObject* names) {
    PyObject* const function = builtIn(method, PyTuple_GetItem(arguments, 0));
    PyObject* const others = PyTuple_GetSlice(arguments, 1, PyTuple_Size(arguments));
    PyObject* const result = PyObject_Call(function, others, names);
    Py_DECREF(others);
    Py_DECREF(function);
    return result;
}

// Its name and its help.
static PyObject* attribute(PyObject* method, PyObject* name) {
    PyObject* const function = builtIn(method, nullptr);
    PyObject* const value = PyObject_GetAttr(function, name);
    Py_DECREF(function);
    return value;
}

static PyTypeObject* methodType() {
    static PyType_Slot entries[] = {{Py_tp_descr_get, reinterpret_cast<void*>(bind)},
                                    {Py_tp_call, reinterpret_cast<void*>(call)},
                                    {Py_tp_getattro, reinterpret_cast<void*>(attribute)},
                                    {0, nullptr}};
    static PyType_Spec spec{"mwcore.slotmethod", sizeof(slotMethod), 0, Py_TPFLAGS_DEFAULT, entries};
    static auto* const type = reinterpret_cast<PyTypeObject*>(PyType_FromSpec(&spec));
    return type;
}

// What the class has here, or one that it is made of; methods of Qt have nothing to lock.
static PyObject* ownMethod(PyTypeObject* cls, PyObject* name) {
    PyObject* const member = _PyType_Lookup(cls, name);
    for (Py_ssize_t i = 0; member && i < PyTuple_Size(cls->tp_mro); ++i) {
        auto* const base = reinterpret_cast<PyTypeObject*>(PyTuple_GetItem(cls->tp_mro, i));
        if (PyDict_GetItem(base->tp_dict, name) != member) continue;
        const sipTypeDef* const type = sipTypeFromPyTypeObject(base);
        const bool isOurs = type && type->td_module == &sipModuleAPI_mwcore;
        return isOurs && Py_TYPE(member)->tp_descr_get && !Py_TYPE(member)->tp_descr_set ? member : nullptr;
    }
    return nullptr;
}

static void callAsScripts(PyTypeObject* cls) {
    auto* const object = reinterpret_cast<PyObject*>(cls);
    PyObject* const wrapper = PyObject_GetAttrString(object, "staticMetaObject");
    const auto* const meta =
        static_cast<const QMetaObject*>(sipGetAddress(reinterpret_cast<sipSimpleWrapper*>(wrapper)));
    for (int i = 0; i < meta->methodCount(); ++i) {
        if (meta->method(i).methodType() == QMetaMethod::Signal) continue;
        PyObject* const name = PyUnicode_FromString(meta->method(i).name());
        PyObject* const made = ownMethod(cls, name);
        if (made && Py_TYPE(made) != methodType()) {
            auto* const method = PyObject_New(slotMethod, methodType());
            method->made = Py_NewRef(made);
            method->cls = cls;
            PyObject_SetAttr(object, name, &method->ob_base);
            Py_DECREF(method);
        }
        Py_DECREF(name);
    }
    Py_DECREF(wrapper);
}

void callSlotsAsScripts() {
    for (int i = 0; i < sipModuleAPI_mwcore.em_nrtypes; ++i) {
        const sipTypeDef* const type = sipModuleAPI_mwcore.em_types[i];
        if (!type || !sipTypeIsClass(type)) continue;
        PyTypeObject* const cls = sipTypeAsPyTypeObject(type);
        if (PyType_IsSubtype(cls, sipTypeAsPyTypeObject(sipType_QObject))) callAsScripts(cls);
    }
}
