#pragma once

#include "sipAPImwcore.h"

#include "database/partWatch.h"

#include <memory>
#include <type_traits>

class cell;
class cellList;
class element;
class elementList;
class netList;
class netListDevice;
class sElement;
class sElementList;
class sheet;
class sheetList;

// The part of a design that the call of a script returns: another thread may delete it before Python has an object for
// it. Made while the call has the design, and ended when the thread has Python again.
class returnedPart {
 public:
    template <class T>
    explicit returnedPart(T result) {
        constexpr bool isHeld = isOneOf<T, netList, netListDevice, sElement, sElementList, sheet, sheetList>;
        if constexpr (isHeld || isOneOf<T, cell, cellList, element, elementList>) isPart = follow(result, isHeld);
    }
    returnedPart(const returnedPart&) = delete;
    returnedPart& operator=(const returnedPart&) = delete;

    bool isGone() const;

    // For its object: the watch that is there since then, or a new one.
    static std::unique_ptr<partWatch> watchOf(void* part);
    static PyObject* wrapped(PyObject* result);  // returns it

 private:
    template <class T, class... parts>
    static constexpr bool isOneOf = (std::is_same_v<T, parts*> || ...);
    static bool follow(void* part, bool isHeld);

    bool isPart = false;
};
