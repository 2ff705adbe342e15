#pragma once

#include "database/partWatch.h"
#include "macro/failure.h"

#include <QString>

#include <memory>
#include <type_traits>

class macroClass;

// The macro language's view of a C++ type. Each class declares its own in classes.h.
template <class T>
const macroClass& classOf();

// A value of the macro language: a number, text, list or object by itself, or a pointer to one. A pointer to a variable
// keeps the variable's storage; a pointer to an object of the program does not keep the object. It knows when that has
// gone, and so does all that has been reached through it: whoever asks for the content then gets failure::nullPointer.
//
// Copies of a value are independent. What refers to storage elsewhere (a field of the program, or a variable seen
// through a pointer) does so until it is copied.
class variant {
 public:
    variant();  // void
    variant(const variant& other);
    variant(variant&& other) noexcept = default;
    variant& operator=(variant other) noexcept;  // takes over the type too; see store()

    static variant declared(const macroClass& type, bool pointer);  // a variable before its first assignment
    static variant null();                                          // what NULL stands for

    // A value that holds its content, one whose storage is elsewhere, and a pointer.
    template <class T>
    static variant of(T content);
    template <class T>
    static variant field(T* storage) {
        return variant(classOf<T>(), false, unowned(storage));
    }
    template <class T>
    static variant pointer(T* object) {
        return pointerTo(classOf<T>(), object);
    }

    const macroClass& type() const { return *cls; }
    bool isPointer() const { return pointing; }
    bool isVoid() const;
    bool isNull() const { return !isInside() && !storage; }
    bool isGone() const { return part && part->hasEnded(); }
    bool isOwn() const { return storage.use_count() > 0; }  // the storage is a variable's
    bool isSameAs(const variant& other) const { return storage == other.storage && isGone() == other.isGone(); }
    template <class T>
    bool is() const {
        return cls == &classOf<T>();
    }

    // --- reading, converted where the language converts
    int getInt() const;
    double getDouble() const;
    bool getBool() const;
    QString getString() const;
    // The object itself, null for NULL; another class is refused with f.
    template <class T>
    T* object(failure f = failure::noSuchClass) const {
        if (!is<T>() && !is<void>()) throw f;
        return is<T>() ? static_cast<T*>(data()) : nullptr;
    }
    QString debugText() const;

    // --- operators
    void store(const variant& source);         // converts into this variable's type
    variant view();                            // the same storage as a value
    variant address();                         // & of a variable
    variant target() const;                    // * of a pointer
    variant within(const variant& object) &&;  // a field of the object, with which it goes
    void add(const variant& r);
    void subtract(const variant& r);
    void multiply(const variant& r);
    void divide(const variant& r);
    void step(int d);  // ++ and --

    void* data() const;

 private:
    static variant pointerTo(const macroClass& type, void* object);
    variant(const macroClass& type, bool pointer, std::shared_ptr<void> storage);
    static std::shared_ptr<void> unowned(void* p) { return std::shared_ptr<void>(std::shared_ptr<void>(), p); }
    bool isInside() const;  // the content is a number in this object
    template <class F>
    void change(const variant& r, F f);

    const macroClass* cls;
    std::shared_ptr<void> storage;
    std::shared_ptr<const partWatch> part;  // that the storage is or lies in
    union {
        double real;
        int integer;
        bool truth;
    } content;
    bool pointing = false;
};

template <class T>
variant variant::of(T value) {
    if constexpr (std::is_same_v<T, int> || std::is_same_v<T, double> || std::is_same_v<T, bool>) {
        variant v(classOf<T>(), false, nullptr);
        *static_cast<T*>(v.data()) = value;
        return v;
    } else {
        return variant(classOf<T>(), false, std::make_shared<T>(std::move(value)));
    }
}

// The operators of expressions. The left operand decides the kind of the operation.
variant operator+(const variant& l, const variant& r);
variant operator-(const variant& l, const variant& r);
variant operator*(const variant& l, const variant& r);
variant operator/(const variant& l, const variant& r);
variant operator%(const variant& l, const variant& r);
variant operator==(const variant& l, const variant& r);
variant operator!=(const variant& l, const variant& r);
variant operator<(const variant& l, const variant& r);
variant operator>(const variant& l, const variant& r);
variant operator<=(const variant& l, const variant& r);
variant operator>=(const variant& l, const variant& r);
variant operator&&(const variant& l, const variant& r);
variant operator||(const variant& l, const variant& r);
variant operator!(const variant& v);
