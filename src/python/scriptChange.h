#pragma once

#include "sipAPImwcore.h"

#include "netlist/toolMutex.h"

#include <QVarLengthArray>

#include <mutex>

class backgroundModule;
class barcodeModule;
class booleanHandler;
class cell;
class designRules;
class element;
class extractionModule;
class layoutDesign;
class netListModule;
class razive;

// What a call of a script does to a design. Selecting is no change that a user would save.
// Undo knows one cell: it ends where a call changes all of them.
enum class scriptEffect { none, selects, edits, editsEveryCell };

// Holds the change lock of a design for one call of a script, when the call changes something and nobody on the
// script's side holds a lock of the design. A call that changes netlists holds their tool, too. An edited cell or
// element marks a design that is shown as modified; the operations of a design do so themselves.
//
// The generator has no hook around its calls, except for the macro by which it lets other threads run Python. A class
// whose calls are to be locked includes this file in its %TypeCode.
class scriptChange {
 public:
    static scriptEffect of(const char* function);  // by the name that the generator gives to it

    scriptChange(scriptEffect effect, layoutDesign* design);
    scriptChange(scriptEffect effect, razive* window);
    scriptChange(scriptEffect effect, booleanHandler* tool);
    scriptChange(scriptEffect effect, netListModule* tool);
    scriptChange(scriptEffect effect, extractionModule* tool);
    scriptChange(scriptEffect effect, barcodeModule* tool);
    scriptChange(scriptEffect effect, backgroundModule* tool);
    scriptChange(scriptEffect effect, designRules* rules);
    scriptChange(scriptEffect effect, cell* c);
    scriptChange(scriptEffect effect, const element* e);
    scriptChange(scriptEffect, const void*) {}     // something else
    scriptChange(scriptEffect, std::nullptr_t) {}  // a static function
    scriptChange(const scriptChange&) = delete;
    scriptChange& operator=(const scriptChange&) = delete;
    ~scriptChange();

 private:
    void lock(layoutDesign* design, scriptEffect effect = scriptEffect::edits);
    void lockFor(const element* e);
    void expectEdit(const element* e);
    void unlock();

    QVarLengthArray<layoutDesign*, 4> locked;
    std::unique_lock<toolMutex> netlists;
};

static constexpr std::nullptr_t sipCpp = nullptr;  // where a function has no object; elsewhere the object hides it

#undef Py_BEGIN_ALLOW_THREADS
#define Py_BEGIN_ALLOW_THREADS                                         \
    {                                                                  \
        static const scriptEffect effect = scriptChange::of(__func__); \
        PyThreadState* _save = PyEval_SaveThread();                    \
        const scriptChange change(effect, sipCpp);
