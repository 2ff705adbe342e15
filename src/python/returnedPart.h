#pragma once

#include "sipAPImwcore.h"

#include "database/partWatch.h"
#include "python/handles.h"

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
// it. Made while the call has the design, and asked when the thread has Python again. Until then, the end of the call
// may have run other calls in this thread.
class returnedPart {
 public:
    returnedPart() = default;
    template <class T>
    explicit returnedPart(T result) {
        constexpr bool isHeld = isOneOf<T, netList, netListDevice, sElement, sElementList, sheet, sheetList>;
        if constexpr (isHeld || isOneOf<T, cell, cellList, element, elementList>) follow(result, isHeld);
    }

    void expectObject();  // which comes next
    // Null, with an exception: the part has gone.
    static PyObject* object(void* part, const sipTypeDef* type, PyObject* owner);
    static std::unique_ptr<partWatch> watchOf(void* part);  // for its object: the one that is there since then, or new

 private:
    template <class T, class... parts>
    static constexpr bool isOneOf = (std::is_same_v<T, parts*> || ...);
    void follow(void* part, bool isHeld);

    struct dropped {
        void operator()(const void* part) const { drop(part); }
    };
    std::unique_ptr<partWatch> watch;
    std::unique_ptr<const void, dropped> held;
};
