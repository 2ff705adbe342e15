#pragma once

#include "sipAPImwcore.h"

#include <QVarLengthArray>

class booleanHandler;
class cell;
class designRules;
class element;
class extractionModule;
class layoutDesign;
class netListModule;

// Holds the change lock of a design for one call of a script, when the call changes something and nobody on the
// script's side holds a lock of the design.
//
// The generator has no hook around its calls, except for the macro by which it lets other threads run Python. A class
// whose calls are to be locked includes this file in its %TypeCode.
class scriptChange {
 public:
    static bool isOne(const char* function);  // by the name that the generator gives to its function

    scriptChange(bool changes, layoutDesign* design);
    scriptChange(bool changes, booleanHandler* tool);
    scriptChange(bool changes, netListModule* tool);
    scriptChange(bool changes, extractionModule* tool);
    scriptChange(bool changes, designRules* rules);
    scriptChange(bool changes, cell* c);
    scriptChange(bool changes, const element* e);
    scriptChange(bool, const void*) {}     // something else
    scriptChange(bool, std::nullptr_t) {}  // a static function
    scriptChange(const scriptChange&) = delete;
    scriptChange& operator=(const scriptChange&) = delete;
    ~scriptChange();

 private:
    void lock(layoutDesign* design);
    void unlock();

    QVarLengthArray<layoutDesign*, 4> locked;
};

static constexpr std::nullptr_t sipCpp = nullptr;  // where a function has no object; elsewhere the object hides it

#undef Py_BEGIN_ALLOW_THREADS
#define Py_BEGIN_ALLOW_THREADS                                     \
    {                                                              \
        static const bool changes = scriptChange::isOne(__func__); \
        PyThreadState* _save = PyEval_SaveThread();                \
        const scriptChange change(changes, sipCpp);
