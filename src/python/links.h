#pragma once

#include "sipAPImwcore.h"

#include <QObject>

class cell;
class cellList;
class element;
class elementList;
class layoutDesign;

// Stores the object that a script gives. None and objects of other classes raise TypeError and change nothing.
template <class object>
bool setGiven(PyObject* value, const sipTypeDef* type, object** member) {
    int error = 0;
    void* given = sipForceConvertToType(value, type, nullptr, SIP_NOT_NONE | SIP_NO_CONVERTORS, nullptr, &error);
    if (!error) *member = reinterpret_cast<object*>(given);
    return !error;
}

// Puts the canvas or tool of a script or of another window in place of the window's own, which comes back when that
// ends.
template <class window, class part>
bool lend(PyObject* value, const sipTypeDef* type, window* w, part* window::*place, part* own) {
    part* given = nullptr;
    if (!setGiven(value, type, &given)) return false;
    w->*place = given;
    if (given == own) return true;
    QObject::connect(given, &QObject::destroyed, w, [=] {
        if (w->*place == given) w->*place = own;
    });
    return true;
}

// The lists of designs own what is in them. Each of these sets a link or a part as a script gives it, or raises
// ValueError and changes nothing: for a part that has its place elsewhere, and for a list that would have no end or
// lack the current cell. Two parts of one list change places, so that a script can exchange them.
bool setNextElement(PyObject* value, elementList* node);
bool setElement(PyObject* value, elementList* node);
bool setFirstElement(PyObject* value, cell* c);
bool setNextCell(PyObject* value, cellList* node);
bool setCell(PyObject* value, cellList* node);
bool setFirstCell(PyObject* value, layoutDesign* design);

// A node ends: what a script has cut off its list leads to it no more.
void endLinks(void* part);

// Takes the copy of a cell to the loose cells of its design, and returns it.
cell* keepBeside(cell* original, cell* copy);

bool isWithin(layoutDesign* design, cell* c);  // in the list, or beside it

// ValueError for a cell of another design.
inline constexpr char notListed[] = "the cell isn't in the list of this design";
bool belongs(layoutDesign* design, cell* c);

// Why a cell can't be placed, or null: in itself, at any depth, the hierarchy would have no end, and a file holds only
// the cells of its design. Asked while the call has the design, as other threads place cells, too.
const char* whyNotPlaced(layoutDesign* design, cell* parent, cell* placed);
const char* whyNotPlaced(layoutDesign* design, element* reference, cell* placed);
// The target takes over what the parent has selected.
const char* whyNotGrouped(layoutDesign* design, cell* parent, cell* target);

// Before a reference places another cell: one that a script has cut off goes with that.
void relinkLoose(element* reference, cell* placed);

// Raises ValueError; false.
inline bool refuse(const char* why) {
    PyErr_SetString(PyExc_ValueError, why);
    return false;
}

// Makes a call that places a cell, unless there is a reason `why` not to, which may ask the `design`.
// clang-format off
#define placeUnless(why, failed, call) \
    const char* reason = nullptr;      \
    Py_BEGIN_ALLOW_THREADS             \
    layoutDesign* const design = designOf(&subject.place); \
    reason = why;                      \
    if (!reason) {                     \
        call;                          \
    }                                  \
    Py_END_ALLOW_THREADS               \
    failed = reason && !refuse(reason)

// The same for a call of a design with a cell of its own.
#define callWithOwn(c, failed, call)    \
    bool isOwn = false;                 \
    Py_BEGIN_ALLOW_THREADS              \
    isOwn = sipCpp->validCell(c);       \
    if (isOwn) sipCpp->call;            \
    Py_END_ALLOW_THREADS                \
    failed = !isOwn && !refuse(notListed)
