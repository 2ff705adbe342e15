#include "python/members.h"

#include "sipAPImwcore.h"

static PyTypeObject* memberType = nullptr;
static descrsetfunc setMember = nullptr;

static int setOrRefuse(PyObject* member, PyObject* object, PyObject* value) {
    if (value) return setMember(member, object, value);
    PyErr_SetString(PyExc_AttributeError, "this attribute cannot be deleted");
    return -1;
}

// Members are added to their class when somebody asks for one.
static PyObject* findMember(PyObject* cls, PyObject* name) {
    Py_XDECREF(PyObject_GetAttr(cls, name));
    PyErr_Clear();
    return _PyType_Lookup(reinterpret_cast<PyTypeObject*>(cls), name);
}

// Python itself would put the value in the member's place instead of handing it to the program.
static int assign(PyObject* cls, PyObject* name, PyObject* value) {
    PyObject* member = findMember(cls, name);
    if (member && Py_TYPE(member) == memberType) return setOrRefuse(member, Py_None, value);
    return sipWrapperType_Type->tp_setattro(cls, name, value);
}

void registerStaticType() {
    static PyType_Slot entries[] = {{Py_tp_setattro, reinterpret_cast<void*>(assign)}, {0, nullptr}};
    static PyType_Spec spec{"mwcore.statictype", 0, 0, Py_TPFLAGS_DEFAULT | Py_TPFLAGS_BASETYPE, entries};
    PyObject* type = PyType_FromSpecWithBases(&spec, reinterpret_cast<PyObject*>(sipWrapperType_Type));
    if (type) sipRegisterPyType(reinterpret_cast<PyTypeObject*>(type));
}

void keepMembers() {
    PyObject* name = PyUnicode_FromString("defaultGui");
    memberType = Py_TYPE(findMember(reinterpret_cast<PyObject*>(sipTypeAsPyTypeObject(sipType_project)), name));
    Py_DECREF(name);
    setMember = memberType->tp_descr_set;
    memberType->tp_descr_set = setOrRefuse;
}
