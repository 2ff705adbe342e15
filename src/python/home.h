#pragma once

#include "sipAPImwcore.h"

#include "design/glances.h"

#include <cstddef>
#include <memory>

class cell;
class layoutDesign;
class netListModule;
class schematicDisplay;

// The design and the cell that a part belongs to, which elements and nodes don't know. Python's object for a design
// knows it, and hands it on to each object that a script gets from there. So does the one for a netlist tool to its
// netlists.
struct home {
    std::shared_ptr<glances> reads;
    layoutDesign* design = nullptr;      // may have gone: copies of its cells outlive it
    schematicDisplay* sheets = nullptr;  // in place of a design: its parts know it by themselves
    bool isCopy = false;                 // of a cell: what changes there, changes no design
    netListModule* tool = nullptr;       // of a netlist
};

const home* homeOf(PyObject* object);  // null: a part of none, or something else

layoutDesign* designOf(const home* place);  // null: of none, or of one that has gone

PyObject* handOn(PyObject* from, PyObject* result);  // returns the result
inline PyObject* handOn(const void*, PyObject* result) { return result; }
inline PyObject* handOn(std::nullptr_t, PyObject* result) { return result; }
PyObject* objectOfCopy(cell* copy, PyObject* original);
void moveHome(cell* c, layoutDesign* design);  // with its elements, which scripts may hold
void moveHome(const home& place);              // everything in a design, which may have come from another one

// Others run Python until nobody changes the design, or until that has gone. Null, or why this can't be waited for.
const char* awaitReads(home place);
