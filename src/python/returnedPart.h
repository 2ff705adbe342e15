#pragma once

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
        if constexpr (isOneOf<T, cell, cellList, element, elementList, netList, netListDevice, sElement, sElementList,
                              sheet, sheetList>)
            follow(result);
    }
    ~returnedPart();
    returnedPart(const returnedPart&) = delete;
    returnedPart& operator=(const returnedPart&) = delete;

    bool isGone() const { return gone; }
    static void end(const void* part);  // with the interpreter's lock

 private:
    template <class T, class... parts>
    static constexpr bool isOneOf = (std::is_same_v<T, parts*> || ...);
    void follow(const void* result);

    const void* part = nullptr;
    bool gone = false;
};
