/*
 * Keeps a home with each script object, in a capsule that is the user object of its sip wrapper.
 * Objects for designs and netlist tools get theirs when first asked, and handOn() passes the same
 * capsule to what is reached from them. Copies of cells get a home of their own, and moveHome()
 * replaces the capsules of parts that change designs.
 */
#include "python/home.h"

#include "database/cell.h"
#include "database/cellList.h"
#include "database/elementList.h"
#include "design/layoutDesign.h"
#include "netlist/netListModule.h"
#include "python/scriptChange.h"
#include "schematic/schematicDisplay.h"

static bool isA(PyObject* object, const sipTypeDef* type) {
    return PyObject_TypeCheck(object, sipTypeAsPyTypeObject(type));
}

static sipSimpleWrapper* wrapper(PyObject* object) { return reinterpret_cast<sipSimpleWrapper*>(object); }

static PyObject* homeObject(const home& place) {
    // Runs when the last object that shares the capsule has let go of it.
    const auto end = [](PyObject* object) { delete static_cast<home*>(PyCapsule_GetPointer(object, nullptr)); };
    return PyCapsule_New(new home(place), nullptr, end);
}

// Which the object keeps.
static PyObject* known(PyObject* object) {
    PyObject* place = sipGetUserObject(wrapper(object));
    const bool isTool = isA(object, sipType_netListModule);
    // A home that is already there wins. Otherwise a new one needs the C++ part, which the lines
    // below call into.
    if (place || !(isTool || isA(object, sipType_layoutDesign)) || !sipGetAddress(wrapper(object))) return place;
    void* const part = sipGetCppPtr(wrapper(object), isTool ? sipType_netListModule : sipType_layoutDesign);
    auto* const tool = isTool ? static_cast<netListModule*>(part) : nullptr;
    layoutDesign* const design = tool ? &tool->design() : static_cast<layoutDesign*>(part);
    sipSetUserObject(wrapper(object), place = homeObject({design->briefReads(), design, nullptr, false, tool}));
    return place;
}

const home* homeOf(PyObject* object) {
    PyObject* const place = known(object);
    return place ? static_cast<const home*>(PyCapsule_GetPointer(place, nullptr)) : nullptr;
}

// The home may outlive its design, so the pointer is looked up among the open ones before anybody
// follows it.
layoutDesign* designOf(const home* place) {
    return place && layoutDesign::open().contains(place->design) ? place->design : nullptr;
}

PyObject* handOn(PyObject* from, PyObject* result) {
    const auto isWrapper = [](PyObject* object) { return object && PyObject_TypeCheck(object, sipSimpleWrapper_Type); };
    if (!isWrapper(result) || !isWrapper(from)) return result;  // None; a static function
    PyObject* const place = known(result) ? nullptr : known(from);
    if (!place) return result;
    sipSetUserObject(wrapper(result), Py_NewRef(place));
    return result;
}

PyObject* objectOfCopy(cell* copy, PyObject* original) {
    PyObject* const object = sipConvertFromType(copy, sipType_cell, nullptr);
    const home* const before = homeOf(original);
    if (!object || !before) return object;
    // The original shares its home with other objects, so the flag goes into a separate one.
    home place = *before;
    place.isCopy = true;
    sipSetUserObject(wrapper(object), homeObject(place));
    return object;
}

void moveHome(cell* c, layoutDesign* design) {
    PyObject* const place = homeObject({design->briefReads(), design});
    const auto move = [place](void* part, const sipTypeDef* type) {
        PyObject* const object = part && scriptHandles::mayHold(part) ? sipGetPyObject(part, type) : nullptr;
        if (!object) return;
        PyObject* const before = sipGetUserObject(wrapper(object));
        // The new capsule is in place before the old reference goes, which may be the last one and
        // delete the home.
        sipSetUserObject(wrapper(object), Py_NewRef(place));
        Py_XDECREF(before);
    };
    move(c, sipType_cell);
    for (elementList* n = c->firstElement; n; n = n->nextElement) {
        move(n, sipType_elementList);
        move(n->thisElement, sipType_element);
    }
    Py_DECREF(place);
}

void moveHome(const home& place) {
    // awaitReads() ends the reads that it could begin, so begin() is tried anew and may fail
    // again. With a refusal no home changes.
    while (!place.reads->begin())
        if (awaitReads(place)) return;
    for (cell* c : cellWalk(place.design->firstCell)) moveHome(c, place.design);
    place.reads->end();
}

// By value: the capsule may go while others run Python, and the copy keeps `reads` alive.
const char* awaitReads(home place) {
    const released others;
    const auto wait = [](auto* design) { return scriptChange(scriptEffect::reads, design).refusal(); };
    const char* const refusal = place.design ? wait(place.design) : wait(place.sheets);
    if (!refusal) return nullptr;
    scriptCalls::awaitEnd(place.design ? &place.design->scripts : &place.sheets->scripts);
    if (!place.reads->begin()) return refusal;
    place.reads->end();
    return nullptr;
}
