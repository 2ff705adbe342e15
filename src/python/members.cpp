#include "python/members.h"

#include "design/locksOfScripts.h"
#include "python/released.h"
#include "python/scriptChange.h"

#include <algorithm>
#include <memory>

static PyTypeObject* memberType = nullptr;
static descrsetfunc setMember = nullptr;
static descrgetfunc getMember = nullptr;

static PyObject* findMember(PyObject* cls, PyObject* name);

static PyObject* memberOf(const sipTypeDef* type, const char* name) {
    PyObject* text = PyUnicode_FromString(name);
    PyObject* member = findMember(reinterpret_cast<PyObject*>(sipTypeAsPyTypeObject(type)), text);
    Py_DECREF(text);
    return member;
}

// The design stands still while an assignment changes it, as it does for calls.
static std::unique_ptr<scriptChange> lockFor(PyObject* member, PyObject* object) {
    static const PyObject* const ofDesigns[] = {memberOf(sipType_layoutDesign, "firstCell"),
                                                memberOf(sipType_layoutDesign, "currentCell")};
    static const PyObject* const ofSchematics[] = {memberOf(sipType_schematicDisplay, "firstSheet"),
                                                   memberOf(sipType_schematicDisplay, "currentSheet")};
    const auto part = [object](const sipTypeDef* type) -> void* {
        if (!PyObject_TypeCheck(object, sipTypeAsPyTypeObject(type))) return nullptr;
        void* found = sipGetCppPtr(reinterpret_cast<sipSimpleWrapper*>(object), type);
        PyErr_Clear();  // what is gone is told by the assignment
        return found;
    };
    static const PyObject* const selection = memberOf(sipType_element, "select");
    const scriptEffect effect = member == selection      ? scriptEffect::selects
                                : member == ofDesigns[1] ? scriptEffect::turns
                                                         : scriptEffect::edits;
    const auto lock = [effect](auto changed) { return lockBesidePython(effect, changed); };
    if (void* c = part(sipType_cell)) return lock(static_cast<cell*>(c));
    if (void* e = part(sipType_element)) return lock(partOfCell{static_cast<element*>(e), object});
    for (const sipTypeDef* type : {sipType_elementList, sipType_cellList})
        if (void* node = part(type)) return lock(partOfCell{static_cast<element*>(node), nullptr});
    if (void* s = part(sipType_sheet)) return lock(subjectOf(static_cast<sheet*>(s)));
    if (void* node = part(sipType_sheetList)) return lock(subjectOf(static_cast<sheetList*>(node)));
    if (void* node = part(sipType_sElementList)) return lock(subjectOf(static_cast<sElementList*>(node)));
    if (std::find(std::begin(ofSchematics), std::end(ofSchematics), member) != std::end(ofSchematics))
        if (void* canvas = part(sipType_schematicDisplay)) return lock(static_cast<schematicDisplay*>(canvas));
    if (std::find(std::begin(ofDesigns), std::end(ofDesigns), member) == std::end(ofDesigns)) return nullptr;
    void* design = part(sipType_layoutDesign);
    return design ? lock(static_cast<layoutDesign*>(design)) : nullptr;
}

static bool beginUse() {
    if (locksOfScripts::beginUseAtOnce()) return true;
    const released others;
    return locksOfScripts::beginUse();
}

// A script that goes through a design in its lock uses it, too.
static PyObject* getInLock(PyObject* member, PyObject* object, PyObject* type) {
    if (!locksOfScripts::threadHasOne()) return getMember(member, object, type);
    if (!beginUse()) {
        PyErr_SetString(PyExc_RuntimeError, "the design is in use while the user is asked");
        return nullptr;
    }
    PyObject* const value = getMember(member, object, type);
    locksOfScripts::endUse();
    return value;
}

static int setOrRefuse(PyObject* member, PyObject* object, PyObject* value) {
    if (value) {
        const std::unique_ptr<scriptChange> change = lockFor(member, object);
        const char* const refusal = change ? change->refusal() : nullptr;
        if (!refusal) return setMember(member, object, value);
        PyErr_SetString(PyExc_RuntimeError, refusal);
        return -1;
    }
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
    getMember = memberType->tp_descr_get;
    memberType->tp_descr_get = getInLock;
}
