#pragma once

#include "sipAPImwcore.h"

class cell;
class element;
class layoutDesign;

// Stores the object that a script gives. None and objects of other classes raise TypeError and change nothing.
template <class object>
bool setGiven(PyObject* value, const sipTypeDef* type, object** member) {
    int error = 0;
    void* given = sipForceConvertToType(value, type, nullptr, SIP_NOT_NONE | SIP_NO_CONVERTORS, nullptr, &error);
    if (!error) *member = reinterpret_cast<object*>(given);
    return !error;
}

// Links a node of a list to another one, or to None. ValueError when the list would have no end.
template <class node>
bool setLink(PyObject* value, const sipTypeDef* type, node* from, node* node::*next) {
    node* to = nullptr;
    if (value != Py_None && !setGiven(value, type, &to)) return false;
    for (node* n = to; n; n = n->*next) {
        if (n != from) continue;
        PyErr_SetString(PyExc_ValueError, "the list would have no end");
        return false;
    }
    from->*next = to;
    return true;
}

// A cell of another design is refused with a ValueError.
bool belongs(layoutDesign* design, cell* c);

// A hierarchy without end is refused with a ValueError: a cell in itself, at any depth.
bool placeable(cell* parent, cell* placed);
bool placeable(element* reference, cell* placed);
