/*
 * Puts checks and locks around the attributes that scripts read and set on the bound classes.
 * keepMembers swaps the getter and setter of the descriptor type that the members share, saves the
 * old ones in getMember and setMember, and gives the classes that aren't QObjects setKnown for
 * assignments. Setting a member then runs through setOrRefuse, which takes the lock that lockFor
 * finds before the old setter runs. Reading one runs through getBesideOthers, which asks placeOf
 * where the object belongs and tries again while that place isn't free. registerStaticType has to
 * run before the classes are made, and keepMembers after that.
 */
#include "python/members.h"

#include "sipAPImwcore.h"  // before Qt, whose keyword `slots` it can't bear

#include "design/layoutDesign.h"
#include "design/locksOfScripts.h"
#include "drc/designRules.h"
#include "python/home.h"
#include "python/released.h"
#include "python/scriptChange.h"
#include "python/uncollected.h"
#include "schematic/schematicDisplay.h"

#include <algorithm>
#include <iterator>
#include <memory>

// Set by keepMembers; assign recognizes a bound member by this type.
static PyTypeObject* memberType = nullptr;
static descrsetfunc setMember = nullptr;
static descrgetfunc getMember = nullptr;

static PyObject* findMember(PyObject* cls, PyObject* name);

static PyObject* memberOf(const sipTypeDef* type, const char* name) {
    PyObject* text = PyUnicode_FromString(name);
    // A borrowed reference, which the class keeps alive: callers store it in statics and compare
    // members by address.
    PyObject* member = findMember(reinterpret_cast<PyObject*>(sipTypeAsPyTypeObject(type)), text);
    Py_DECREF(text);
    return member;
}

// The members by which a script gets from a design or a schematic to its parts.
struct linkMembers {
    linkMembers(const sipTypeDef* type, const char* first, const char* current)
        : first(memberOf(type, first)), current(memberOf(type, current)) {}
    bool has(const PyObject* member) const { return member == first || member == current; }
    const PyObject* const first;
    const PyObject* const current;
};

static const linkMembers& ofDesigns() {
    // Looked up at the first use, when the classes exist, and only once, since later calls just
    // compare addresses.
    static const linkMembers cells(sipType_layoutDesign, "firstCell", "currentCell");
    return cells;
}

static const linkMembers& ofSchematics() {
    static const linkMembers sheets(sipType_schematicDisplay, "firstSheet", "currentSheet");
    return sheets;
}

// What the files of a design keep of it, besides its cells.
static bool isInHeader(const PyObject* member) {
    static const PyObject* const members[] = {memberOf(sipType_layoutDesign, "libname"),
                                              memberOf(sipType_layoutDesign, "userunits"),
                                              memberOf(sipType_layoutDesign, "databaseunits")};
    return std::ranges::find(members, member) != std::end(members);
}

// The design stands still while an assignment changes it, as it does for calls.
static std::unique_ptr<scriptChange> lockFor(PyObject* member, PyObject* object) {
    // Null both for an object of another class and for one whose C++ part has gone. Either way
    // lockFor goes on to the next kind, and may end without a lock.
    const auto part = [object](const sipTypeDef* type) -> void* {
        if (!PyObject_TypeCheck(object, sipTypeAsPyTypeObject(type))) return nullptr;
        void* found = sipGetCppPtr(reinterpret_cast<sipSimpleWrapper*>(object), type);
        PyErr_Clear();  // what is gone is told by the assignment
        return found;
    };
    static const PyObject* const selection = memberOf(sipType_element, "select");
    // Selecting an element or changing the current cell leaves the contents of a design as they
    // were. Such an assignment takes the lock but doesn't count as an edit.
    const bool isEdit = member != selection && member != ofDesigns().current;
    const scriptEffect effect = isEdit ? scriptEffect::edits : scriptEffect::noEdit;
    const auto lock = [effect](auto changed) { return lockBesidePython(effect, changed); };
    for (const sipTypeDef* type : {sipType_cell, sipType_element, sipType_elementList, sipType_cellList})
        if (part(type)) return lock(partOf(object));
    const auto lockNetlists = [](auto changed) { return lockBesidePython(scriptEffect::noEdit, changed); };
    if (void* list = part(sipType_netList)) return lockNetlists(subjectOf(static_cast<netList*>(list), object));
    if (void* one = part(sipType_netListDevice))
        return lockNetlists(subjectOf(static_cast<netListDevice*>(one), object));
    if (void* s = part(sipType_sheet)) return lock(subjectOf(static_cast<sheet*>(s)));
    if (void* node = part(sipType_sheetList)) return lock(subjectOf(static_cast<sheetList*>(node)));
    if (void* node = part(sipType_sElementList)) return lock(subjectOf(static_cast<sElementList*>(node)));
    if (ofSchematics().has(member))
        if (void* canvas = part(sipType_schematicDisplay)) return lock(static_cast<schematicDisplay*>(canvas));
    // Other attributes of a design are set without a lock; null tells setOrRefuse so.
    if (!ofDesigns().has(member) && !isInHeader(member)) return nullptr;
    void* design = part(sipType_layoutDesign);
    return design ? lock(static_cast<layoutDesign*>(design)) : nullptr;
}

static bool beginUse() {
    // The first try keeps Python. If it fails, Python is released for the wait, because the thread
    // that is waited for may need it to finish.
    if (locksOfScripts::beginUseAtOnce()) return true;
    const released others;
    return locksOfScripts::beginUse();
}

// Returns null so that a getter can hand the refusal straight on to Python.
static PyObject* refuse(const char* why) {
    PyErr_SetString(PyExc_RuntimeError, why);
    return nullptr;
}

// Only the exact class counts here, while lockFor uses PyObject_TypeCheck and takes objects of
// derived classes, too.
static bool isA(PyObject* object, const sipTypeDef* type) { return Py_TYPE(object) == sipTypeAsPyTypeObject(type); }

static schematicDisplay* schematicOf(PyObject* member, PyObject* object) {
    auto* const wrapper = reinterpret_cast<sipSimpleWrapper*>(object);
    void* const part = sipGetAddress(wrapper);
    if (!part) return nullptr;
    // The exact class has matched, so the untyped address can be cast directly. A display may be
    // of a derived class, hence sipGetCppPtr below.
    if (isA(object, sipType_sheet)) return subjectOf(static_cast<const sheet*>(part)).canvas;
    if (isA(object, sipType_sheetList)) return subjectOf(static_cast<const sheetList*>(part)).canvas;
    if (isA(object, sipType_sElementList)) return subjectOf(static_cast<const sElementList*>(part)).canvas;
    if (!ofSchematics().has(member)) return nullptr;
    return static_cast<schematicDisplay*>(sipGetCppPtr(wrapper, sipType_schematicDisplay));
}

// What rules have found counts when the check under way has ended.
static layoutDesign* checkedDesign(PyObject* object) {
    if (!PyObject_TypeCheck(object, sipTypeAsPyTypeObject(sipType_designRules))) return nullptr;
    void* const rules = sipGetCppPtr(reinterpret_cast<sipSimpleWrapper*>(object), sipType_designRules);
    PyErr_Clear();  // what is gone is told by the attribute
    return rules ? static_cast<designRules*>(rules)->design : nullptr;
}

// What other threads may delete or change while it is read, is in a design or a schematic. `passing` has the place of
// what doesn't know its own. The numbers of a design itself can be read at any time.
static const home* placeOf(PyObject* member, PyObject* object, home* passing) {
    for (const sipTypeDef* type : {sipType_elementList, sipType_element, sipType_cell, sipType_cellList})
        if (isA(object, type)) return homeOf(object);
    if (ofDesigns().has(member) || isA(object, sipType_netList) || isA(object, sipType_netListDevice))
        return homeOf(object);
    if ((passing->design = checkedDesign(object)))
        passing->reads = passing->design->briefReads();
    else if ((passing->sheets = schematicOf(member, object)))
        passing->reads = passing->sheets->briefReads();
    // An object that leads to neither a design nor a schematic leaves reads null, and the member
    // is then read without waiting.
    return passing->reads ? passing : nullptr;
}

static PyObject* look(PyObject* member, PyObject* object, PyObject* type) {
    const uncollected others;
    return handOn(object, getMember(member, object, type));
}

// A script that goes through a design in its lock uses it, too.
static PyObject* getBesideOthers(PyObject* member, PyObject* object, PyObject* type) {
    home passing;
    // The variable passing lies in this frame because place may point to it for as long as the
    // loop runs.
    const home* const place = object ? placeOf(member, object, &passing) : nullptr;  // null: the class is asked
    for (;;) {
        // Each round begins its own use and ends it before awaitReads, so that a waiting thread
        // keeps none. Say another thread is changing the design: begin() fails, the use ends,
        // awaitReads waits, and the next round tries again. Without a read, only a reason from
        // beginUse or awaitReads ends the loop.
        if (!beginUse()) return refuse("the design is in use while the user is asked");
        const bool isFree = !place || place->reads->begin();
        PyObject* const value = !isFree ? nullptr
                                : place ? look(member, object, type)
                                        : getMember(member, object, type);
        // Given back in reverse order, also when the getter has failed and value is null with its
        // exception set.
        if (isFree && place) place->reads->end();
        locksOfScripts::endUse();
        if (isFree) return value;
        if (const char* why = awaitReads(*place)) return refuse(why);
    }
}

static int setOrRefuse(PyObject* member, PyObject* object, PyObject* value) {
    // Python calls a setter with a null value for del.
    if (value) {
        // Lives until the old setter has returned, so that the lock covers the whole assignment.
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
    // Gives the descriptor itself, borrowed, where PyObject_GetAttr would call it and give the
    // value.
    if (PyObject* const member = _PyType_Lookup(reinterpret_cast<PyTypeObject*>(cls), name)) return member;
    // Wanted for its side effect only: asking makes the class add its members, and the second
    // lookup can find the descriptor. A name that the class lacks leaves an exception, which is
    // cleared, and the result is null.
    Py_XDECREF(PyObject_GetAttr(cls, name));
    PyErr_Clear();
    return _PyType_Lookup(reinterpret_cast<PyTypeObject*>(cls), name);
}

static bool isKindOf(PyTypeObject* cls, const sipTypeDef* type) {
    return PyType_IsSubtype(cls, sipTypeAsPyTypeObject(type));
}

// A name that isn't there may be misspelt, or the script's own. Its classes take any without a word, and so does what
// Qt gives to them, such as windows.
static bool takesAnyName(PyTypeObject* cls) { return sipTypeAsPyTypeObject(sipTypeFromPyTypeObject(cls)) != cls; }

// Python itself would put the value in the member's place instead of handing it to the program.
static int assign(PyObject* cls, PyObject* name, PyObject* value) {
    PyObject* member = findMember(cls, name);
    // A static member has no object, so None stands in for it; lockFor finds no part in None and
    // locks nothing.
    if (member && Py_TYPE(member) == memberType) return setOrRefuse(member, Py_None, value);
    auto* const type = reinterpret_cast<PyTypeObject*>(cls);
    // Unknown names are refused only on the program's own classes, and not on widgets.
    if (!member && !takesAnyName(type) && !isKindOf(type, sipType_QWidget)) {
        Py_XDECREF(PyObject_GetAttr(cls, name));  // which raises
        return -1;
    }
    return sipWrapperType_Type->tp_setattro(cls, name, value);
}

static int setKnown(PyObject* object, PyObject* name, PyObject* value) {
    PyTypeObject* const type = Py_TYPE(object);
    // Classes that a script derives inherit this setter and skip both checks.
    if (!takesAnyName(type)) {
        PyObject* const member = findMember(reinterpret_cast<PyObject*>(type), name);
        const char* const text = "this %s has no '%U': the program takes no notice of it";
        // PyObject_HasAttr also finds what the object itself has been given: the first assignment
        // of a new name warns and still stores the value, the second is silent. Where warnings
        // count as errors, PyErr_WarnFormat returns -1 and nothing is stored.
        if (!member && value && !PyObject_HasAttr(object, name) &&
            PyErr_WarnFormat(PyExc_UserWarning, 1, text, type->tp_name, name))
            return -1;
        // A member without a setter would be hidden by a value in the object's own dictionary, and
        // later calls of the method would meet that value instead.
        if (member && !Py_TYPE(member)->tp_descr_set) {
            PyErr_Format(PyExc_AttributeError, "'%s' object attribute '%U' is a method", type->tp_name, name);
            return -1;
        }
    }
    // For a bound member this leads to the descriptor's setter, thus to setOrRefuse.
    return PyObject_GenericSetAttr(object, name, value);
}

void registerStaticType() {
    static PyType_Slot entries[] = {{Py_tp_setattro, reinterpret_cast<void*>(assign)}, {0, nullptr}};
    static PyType_Spec spec{"mwcore.statictype", 0, 0, Py_TPFLAGS_DEFAULT | Py_TPFLAGS_BASETYPE, entries};
    // The size of 0 in the spec means that it is inherited from the base. On failure nothing is
    // registered and the exception stays set.
    PyObject* type = PyType_FromSpecWithBases(&spec, reinterpret_cast<PyObject*>(sipWrapperType_Type));
    if (type) sipRegisterPyType(reinterpret_cast<PyTypeObject*>(type));
}

void keepMembers() {
    PyObject* name = PyUnicode_FromString("defaultGui");
    // Any bound variable would do: they share one descriptor type, through which the new functions
    // reach them all.
    memberType = Py_TYPE(findMember(reinterpret_cast<PyObject*>(sipTypeAsPyTypeObject(sipType_project)), name));
    Py_DECREF(name);
    // Saved before it is replaced. A second call of keepMembers would save setOrRefuse here, which
    // would then call itself without end.
    setMember = memberType->tp_descr_set;
    memberType->tp_descr_set = setOrRefuse;
    getMember = memberType->tp_descr_get;
    memberType->tp_descr_get = getBesideOthers;

    for (int i = 0; i < sipModuleAPI_mwcore.em_nrtypes; ++i) {
        const sipTypeDef* const type = sipModuleAPI_mwcore.em_types[i];
        // Entries may be null, and types that aren't classes, such as enums, are passed over.
        if (!type || !sipTypeIsClass(type)) continue;
        PyTypeObject* const cls = sipTypeAsPyTypeObject(type);
        if (!isKindOf(cls, sipType_QObject)) cls->tp_setattro = setKnown;
    }
}
