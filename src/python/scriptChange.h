#pragma once

#include "sipAPImwcore.h"

#include "database/abortCheck.h"
#include "design/locksOfScripts.h"
#include "drawing/scriptPoints.h"
#include "layers/layersOfDesign.h"
#include "netlist/toolMutex.h"
#include "python/home.h"
#include "python/interruptible.h"
#include "python/released.h"
#include "python/returnedPart.h"

#include <memory>
#include <mutex>
#include <new>
#include <optional>
#include <span>
#include <string_view>
#include <type_traits>
#include <vector>

class backgroundModule;
class barcodeModule;
class booleanHandler;
class cell;
class designRules;
class element;
class elementList;
class extractionModule;
class layoutDesign;
class netList;
class netListDevice;
class netListModule;
class razive;
class sElementList;
class schematic;
class schematicDisplay;
class scriptCalls;
class sheet;
class sheetList;
class view3dModule;

// What a call of a script does to a design: its .sip file says so (python/declarations.py).
enum class scriptEffect {
    noLock,
    looks,  // at one part, and is over at once
    reads,
    noEdit,  // but has the design for itself: it selects, saves, turns to another cell or goes back
    edits    // anything
};
// Of the call under way; the generated code has one for each method.
static constexpr scriptEffect effectOfCall = scriptEffect::noLock;

// A cell, an element or a node, which may have gone when the call has the lock: its object knows.
struct partOfDesign {
    home place;
    PyObject* object = nullptr;
    bool isCell = false;
};
partOfDesign partOf(PyObject* object, bool isCell = false);
inline partOfDesign subjectOf(cell*, PyObject* self) { return partOf(self, true); }
inline partOfDesign subjectOf(element*, PyObject* self) { return partOf(self); }
inline partOfDesign subjectOf(const element*, PyObject* self) { return partOf(self); }
inline partOfDesign subjectOf(elementList*, PyObject* self) { return partOf(self); }

// Where a sheet lies, or a node. Asked while Python keeps the part: another thread may delete it.
struct partOfSchematic {
    schematicDisplay* canvas;  // null: it is a script's own
};
partOfSchematic subjectOf(const sheet* s);
partOfSchematic subjectOf(const sheetList* node);
partOfSchematic subjectOf(const sElementList* node);
inline partOfSchematic subjectOf(sheet* s, PyObject*) { return subjectOf(s); }

// Where a netlist or its device lies.
struct partOfNetlists {
    home place;  // without a tool: it is a script's own
};
partOfNetlists subjectOf(netList*, PyObject* self);
partOfNetlists subjectOf(netListDevice*, PyObject* self);

template <class part, class wrapper>
part subjectOf(part p, wrapper) {
    return p;
}

// Whether Ctrl+C has to end it. What an element does is over at once.
inline bool takesLong(scriptEffect, const void*) { return true; }
inline bool takesLong(scriptEffect effect, const razive*) { return effect != scriptEffect::noLock; }  // it may ask
inline bool takesLong(scriptEffect, const partOfDesign& one) { return one.isCell; }
inline bool takesLong(scriptEffect, partOfSchematic) { return false; }
inline bool takesLong(scriptEffect, const partOfNetlists&) { return false; }
inline bool takesLong(scriptEffect, std::nullptr_t) { return false; }

void tellEdit(layoutDesign* design);  // that no operation of the design tells

// Holds the lock of a design or a schematic for one call of a script, when the call changes something or reads more
// than a few values, and its thread holds no lock of the design. A call for netlists holds their tool, too. An edited
// cell or element marks a design that is shown as modified, an edited sheet its schematic; the operations of both do so
// themselves.
//
// The generator has no hook around its calls, except for the macro by which it lets other threads run Python. A class
// whose calls are to be locked includes this file in its %TypeCode.
class scriptChange {
 public:
    static const char* takeLock(layoutDesign* design, bool changes);  // that the script gives back; or why not
    static const char* takeLock(schematicDisplay* canvas, bool changes);
    static void keepLock(schematicDisplay* canvas, locksOfScripts::kind what);  // just taken
    static const char* takeLock(netListModule* tool);
    static void keepLock(netListModule* tool);

    scriptChange(scriptEffect effect, layoutDesign* design);
    scriptChange(scriptEffect effect, razive* window);
    scriptChange(scriptEffect effect, booleanHandler* tool);
    scriptChange(scriptEffect effect, netListModule* tool);
    scriptChange(scriptEffect effect, const partOfNetlists& one);
    scriptChange(scriptEffect effect, extractionModule* tool);
    scriptChange(scriptEffect effect, barcodeModule* tool);
    scriptChange(scriptEffect effect, backgroundModule* tool);
    scriptChange(scriptEffect effect, view3dModule* tool);
    scriptChange(scriptEffect effect, const designRules* rules);
    scriptChange(scriptEffect effect, const partOfDesign& one);
    scriptChange(scriptEffect effect, schematicDisplay* canvas);
    scriptChange(scriptEffect effect, schematic* window);
    scriptChange(scriptEffect effect, partOfSchematic one);
    scriptChange(scriptEffect effect, const void*)  // something else
        : why(effect == scriptEffect::noLock ? nullptr : "there is no lock for this class") {}
    scriptChange(scriptEffect, std::nullptr_t) {}  // a static function
    scriptChange(const scriptChange&) = delete;
    scriptChange& operator=(const scriptChange&) = delete;
    ~scriptChange() { end(); }
    void end();  // before the thread waits for Python again: who waits for the design may have that

    // Why the call can't be made; null when it can. What it is made on may have been deleted while it waited.
    const char* refusal(PyObject* self) const;
    const char* refusal(std::nullptr_t = {}) const;
    const char* refusal(sipSimpleWrapper*) const { return nullptr; }  // is being made
    const layoutDesign* design() const { return own; }                // that the call is for

 private:
    bool enter(const scriptCalls* calls);
    bool enter(const layoutDesign* design);
    void use();
    void lock(layoutDesign* design, scriptEffect effect);
    void lock(schematicDisplay* canvas, scriptEffect effect);
    void lock(netListModule* tool, scriptEffect effect);
    void unlock();

    const scriptCalls* entered = nullptr;
    const layoutDesign* own = nullptr;
    layoutDesign* locked = nullptr;
    layoutDesign* held = nullptr;  // by its script, for several calls
    struct {
        layoutDesign* design = nullptr;
        qsizetype length = 0;
    } recording;  // that goes on, before an edit; a few calls record themselves
    struct {
        schematicDisplay* canvas = nullptr;
        bool onlyRead = false;
    } sheets;
    const scriptWork work;
    int uses = 0;                                 // of what the thread holds for several calls
    static inline thread_local int underWay = 0;  // calls, one inside another
    friend class scriptCall;
    static inline thread_local bool hasOther = false;  // the call has a design already
    struct counted {
        counted() { ++underWay; }
        ~counted() { --underWay; }
    } const call;
    bool onlyReads = false;
    bool mayBeGone = false;     // what it is called on
    const char* why = nullptr;  // it is refused
    std::unique_lock<toolMutex> netlists;
};

// What a call is given besides its object. The generated code lists it for each method that takes some.
struct givenPart {
    givenPart(cell* c);
    givenPart(element* e);
    givenPart(elementList* node);
    givenPart(netList* netlist);
    givenPart(layoutDesign* design);
    partOfDesign part;  // or a whole design, without an object
};
static constexpr std::span<const givenPart> partsOfCall;

// A call with the locks that it needs. What it is given may belong to other designs: they stand still, too. Who waits
// for one of them has no other one, which somebody may want who has that, also to get a lock of his script back.
class scriptCall {
 public:
    template <class part>
    scriptCall(scriptEffect effect, const part& subject, std::span<const givenPart> parts) : given(parts) {
        do own.emplace(effect, subject);
        while (!given.empty() && !own->refusal() && !lockOthers(effect, designIn(subject)));
        if (own->design() || std::is_same_v<part, std::nullptr_t>) layers.emplace(own->design());
    }
    void end();

    template <class wrapper>
    const char* refusal(wrapper self) const {
        const char* const why = own->refusal(self);
        return why || given.empty() ? why : refusalOfGiven();
    }

 private:
    template <class part>
    static const layoutDesign* designIn(const part& subject) {
        if constexpr (std::is_same_v<part, partOfDesign>)
            return subject.place.design;
        else if constexpr (std::is_convertible_v<part, const layoutDesign*>)
            return subject;
        else
            return nullptr;
    }
    bool lockOthers(scriptEffect effect, const layoutDesign* design);  // false: the call has none, and begins anew
    const char* refusalOfGiven() const;

    const std::span<const givenPart> given;
    std::optional<scriptChange> own;
    std::vector<std::unique_ptr<scriptChange>> others;
    std::optional<layersOfDesign::forCall> layers;
};

// The thread goes on with Python while the call looks at one part, unless another one is changing the design.
class look {
 public:
    look(scriptEffect effect, const partOfDesign& one);
    template <class part>
    look(scriptEffect, part) {}
    look(const look&) = delete;
    look& operator=(const look&) = delete;
    ~look();
    explicit operator bool() const { return reads; }

 private:
    glances* reads = nullptr;
};

// For what needs Python while it has the design. Others run Python as long as it waits.
template <class part>
std::unique_ptr<scriptChange> lockBesidePython(scriptEffect effect, part subject) {
    const released others;
    return std::make_unique<scriptChange>(effect, subject);
}

// For a script, of a netlist or a device. Null, with an exception: it has gone.
template <class part>
part* copyFromNetlists(part* original, const sipTypeDef* type) {
    PyObject* const object = sipGetPyObject(original, type);
    const auto lock = lockBesidePython(scriptEffect::reads, subjectOf(original, object));
    const char* const why = lock->refusal(object);
    if (why) PyErr_SetString(PyExc_RuntimeError, why);
    return why ? nullptr : new part(*original);
}

// Where a function has no object or returns nothing; elsewhere the object and the result hide them.
static constexpr std::nullptr_t sipCpp = nullptr;
static constexpr std::nullptr_t sipSelf = nullptr;
static constexpr std::nullptr_t sipRes = nullptr;

// What the functions around calls return after an error: a null pointer, except for those that release an object.
struct noResult {
    template <class T>
    operator T*() const {
        return nullptr;
    }
};
template <bool isRelease>
using resultOfError = std::conditional_t<isRelease, void, noResult>;

#define returnRaised(raise)                                           \
    {                                                                 \
        change.end();                                                 \
        if (_save) PyEval_RestoreThread(_save);                       \
        raise;                                                        \
        return resultOfError<std::string_view(__func__)[0] == 'r'>(); \
    }
#define returnError(error, why) returnRaised(PyErr_SetString(error, why))

// Between Py_BEGIN_ALLOW_THREADS and the call.
#define returnWhenRefused(reason) \
    if (const char* why = reason) returnError(PyExc_RuntimeError, why)

// clang-format off
#undef Py_BEGIN_ALLOW_THREADS
#define Py_BEGIN_ALLOW_THREADS                                                     \
    {                                                                              \
        const auto subject = subjectOf(sipCpp, sipSelf);                           \
        const look brief(effectOfCall, subject);                                   \
        PyThreadState* _save = brief ? nullptr : PyEval_SaveThread();              \
        const scriptEffect effect = brief ? scriptEffect::noLock : effectOfCall;   \
        scriptCall change(effect, subject, partsOfCall);                           \
        returnWhenRefused(change.refusal(sipSelf))                                 \
        const interruptible byUser(takesLong(effectOfCall, subject));              \
        try {

#undef Py_END_ALLOW_THREADS
#define Py_END_ALLOW_THREADS                                                       \
        } catch (const workAborted&) {                                             \
            returnRaised(interruptible::raise())                                   \
        } catch (const std::bad_alloc&) {                                          \
            returnError(PyExc_MemoryError, "the memory is full")                   \
        }                                                                          \
        if (byUser.hasEnded()) returnRaised(interruptible::raise())                \
        returnedPart result(sipRes);                                               \
        change.end();                                                              \
        if (_save) PyEval_RestoreThread(_save);                                    \
        result.expectObject();                                                     \
    }

#undef sipConvertFromType
#define sipConvertFromType(part, type, owner) handOn(sipSelf, returnedPart::object(part, type, owner))
// clang-format on
