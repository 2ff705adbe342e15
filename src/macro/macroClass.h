#pragma once

#include "database/changeMarks.h"
#include "macro/macroOrigin.h"
#include "macro/variant.h"

#include <QHash>
#include <QList>

#include <functional>
#include <initializer_list>
#include <tuple>
#include <utility>

class layoutDesign;
class macro;

using enum macroOrigin;  // for the rows

// What operators make of a type's values.
enum class valueKind : unsigned char {
    nothing,
    integer,
    shortInteger,
    real,
    truth,
    text,
    point,
    rect,
    points,
    file,
    object
};

// One member of a class of the macro language, without its C++ types.
struct macroMember {
    struct parameter {
        bool byReference;                // the variable itself is handed over, not a copy of it
        bool (*fits)(const variant& v);  // chooses between forms with the same number of arguments
    };

    macroMember(macroOrigin callers, const char* name) : callers(callers), name(name) {}

    macroOrigin callers;  // the last one that may call it
    const char* name;
    bool isField = false;       // stands without parentheses
    bool isConstant = false;    // a field that can't be assigned
    bool isStatic = false;      // needs no object
    bool anyArguments = false;  // as many as there are
    bool isIndexed = false;     // a field that needs an index: num[5]
    bool continues = false;     // an assignment may follow the call: c->copy()->cellName="x";
    int optional = 0;           // so many arguments may be left out at the end,
    variant missing;            // and are this
    QList<parameter> parameters;
    const macroClass* (*result)() = nullptr;  // the class whose members may follow; null when there is none
    std::function<variant(macro& run, void* object, variant* arguments, int count)> call;
    std::function<void(macro& run, void* object, const QString& text)> write;  // a text field that is set by a call

    bool takes(int count) const {
        return anyArguments || (count <= parameters.size() && count >= parameters.size() - optional);
    }
};

// A class of the macro language: how its values are made and what its members do. Each one is a table in its own file
// under classes/:
//
//     template <>
//     const macroClass& classOf<QPoint>() {
//         static const macroClass c(values<QPoint>("point", valueKind::point), members<QPoint>{
//             {any, "x", &QPoint::x},
//             {any, "setX", &QPoint::setX},
//             {any, "set", [](QPoint* p, int x, int y) { *p = QPoint(x, y); }},
//         });
//         return c;
//     }
//
// A row begins with the macros that may call the member (macroOrigin.h). Received ones build and change the design that
// they bring, and do what this program writes into such files; all else is the user's own: what reaches other files and
// programs, changes settings, or asks the user. A member that does both looks at run.origin.
//
// It names a member function, a field, a static of either kind or a lambda, whose first parameter is the object. Types
// of arguments and results come from its C++ signature. Rows of one name are the forms of one member. The first
// parameter of a lambda, before the object, may be the running macro&.
class macroClass {
 public:
    struct description {
        const char* name;  // in declarations and messages
        valueKind kind = valueKind::object;
        std::shared_ptr<void> (*make)() = nullptr;                // null: variables of the type are pointers
        std::shared_ptr<void> (*copy)(const variant&) = nullptr;  // null: values can't be copied
        void (*assign)(void* to, const variant& from) = nullptr;
        const char* title = nullptr;                // the name in messages, where it is another one
        const char* notAName = nullptr;             // the message for a member that is no name, where it is another one
        failure withoutColons = failure::reported;  // a class without objects: what "." after its name reports
        bool mayEnd = false;    // its objects may, and tell scriptHandles, while a variable names them
        bool inDesign = false;  // they belong to a layout, which their members may change
        bool isNode = false;    // of a chain: a variable only names what follows and what it holds
        bool isRecord = false;  // reached by an index, and nothing without a member
        void* (*object)(macro& run, const variant& v) = nullptr;  // which object members work on; v's when null
    };

    macroClass(description d) : about(d) {}
    template <class Rows>
    macroClass(description d, const Rows& rows) : about(d) {
        for (const auto& row : rows) forms[QLatin1String(row.name)] << row;
    }

    // The forms of a member; null for an unknown one.
    const QList<macroMember>* find(const QString& member) const {
        auto found = forms.constFind(member);
        return found == forms.constEnd() ? nullptr : &*found;
    }
    bool hasMembers() const { return !forms.isEmpty(); }
    QStringList members() const { return forms.keys(); }
    bool isStatic() const { return about.withoutColons != failure::reported; }

    const description about;

 private:
    QHash<QString, QList<macroMember>> forms;
};

// --- Descriptions ---

// A type whose variables hold a C++ value.
template <class T>
macroClass::description values(const char* name, valueKind kind = valueKind::object) {
    return {.name = name,
            .kind = kind,
            .make = [] { return std::shared_ptr<void>(std::make_shared<T>()); },
            .copy = [](const variant& v) { return std::shared_ptr<void>(std::make_shared<T>(*v.object<T>())); },
            .assign = [](void* to, const variant& from) { *static_cast<T*>(to) = *from.object<T>(); }};
}

// --- Arguments: from a macro value to a C++ parameter ---

// A text that is no number counts as 0: the report of the run says so, unless it is empty.
void checkNumber(macro& run, const variant& text, bool isWhole);
inline void expectNumber(macro& run, const variant& v, bool isWhole) {
    if (v.type().about.kind == valueKind::text) checkNumber(run, v, isWhole);
}

template <class T>
struct argument {  // classes, by value
    static T from(macro&, const variant& v) {
        const T* content = v.object<T>();
        if (!content) throw failure::nullPointer;
        return *content;
    }
    static bool fits(const variant& v) { return v.is<T>(); }
};
template <class T>
struct argument<T*> {
    static T* from(macro&, const variant& v) {
        T* object = v.object<std::remove_const_t<T>>();
        if (!object) throw failure::nullPointer;
        return object;
    }
    static bool fits(const variant& v) { return v.is<T>() && v.isPointer(); }
};
// An object that a macro may leave out by NULL.
template <class T>
struct orNull {
    T* object;
};
template <class T>
struct argument<orNull<T>> {
    static orNull<T> from(macro& run, const variant& v) { return {v.isNull() ? nullptr : argument<T*>::from(run, v)}; }
    static bool fits(const variant& v) { return v.isNull() || argument<T*>::fits(v); }
};
// A variable holds an open design as its canvas; the design within lies at another address.
template <>
struct argument<layoutDesign*> {
    static layoutDesign* from(macro& run, const variant& v);
    static bool fits(const variant& v);
};
template <>
struct argument<int> {
    static int from(macro& run, const variant& v) { return expectNumber(run, v, true), v.getInt(); }
    static bool fits(const variant&) { return true; }
};
template <>
struct argument<short> {
    static short from(macro& run, const variant& v) { return short(argument<int>::from(run, v)); }
    static bool fits(const variant&) { return true; }
};
template <>
struct argument<double> {
    static double from(macro& run, const variant& v) { return expectNumber(run, v, false), v.getDouble(); }
    static bool fits(const variant&) { return true; }
};
template <>
struct argument<bool> {
    static bool from(macro&, const variant& v) { return v.getBool(); }
    static bool fits(const variant&) { return true; }
};
template <>
struct argument<QString> {
    static QString from(macro&, const variant& v) { return v.getString(); }
    static bool fits(const variant& v) { return v.is<QString>(); }
};
// The name of a file, which counts from the folder of the macro that gives it (macro::fileNamed).
struct namedFile {
    QString name;
    operator const QString&() const { return name; }
};
template <>
struct argument<namedFile> {
    static namedFile from(macro& run, const variant& v);
    static bool fits(const variant& v) { return v.is<QString>(); }
};
template <>
struct argument<int*> {
    static int* from(macro&, const variant& v) {
        int* number = v.object<int>(failure::noIntPointer);
        if (!number) throw failure::nullPointer;
        return number;
    }
    static bool fits(const variant& v) { return v.is<int>(); }
};
template <>
struct argument<double*> {
    static double* from(macro&, const variant& v) {
        double* number = v.object<double>(failure::noDoublePointer);
        if (!number) throw failure::nullPointer;
        return number;
    }
    static bool fits(const variant& v) { return v.is<double>(); }
};
template <>
struct argument<variant> {
    static const variant& from(macro&, const variant& v) { return v; }
    static bool fits(const variant&) { return true; }
};

// --- Results: from a C++ value to a macro value ---

template <class R>
variant resultOf(R&& value) {
    using T = std::remove_cvref_t<R>;
    if constexpr (std::is_same_v<T, variant>)
        return std::forward<R>(value);
    else if constexpr (std::is_pointer_v<T>)
        return variant::pointer(const_cast<std::remove_const_t<std::remove_pointer_t<T>>*>(value));
    else if constexpr (std::is_same_v<T, short>)
        return variant::of(int(value));
    else
        return variant::of(T(std::forward<R>(value)));
}

template <class R>
const macroClass* resultClass() {
    using T = std::remove_cvref_t<R>;
    if constexpr (std::is_void_v<T> || std::is_same_v<T, variant>)
        return nullptr;
    else if constexpr (std::is_pointer_v<T>)
        return &classOf<std::remove_const_t<std::remove_pointer_t<T>>>();
    else if constexpr (std::is_same_v<T, short>)
        return &classOf<int>();
    else
        return &classOf<T>();
}

// A field as a value that writes to it; a field that points at an object gives the object.
template <class V>
variant fieldOf(V* storage) {
    if constexpr (std::is_pointer_v<V>)
        return variant::pointer(*storage);
    else
        return variant::field(storage);
}

// --- Rows ---

// The notes that a row may end with.
struct rowNote {
    bool continues = false;
    int optional = 0;
    variant missing = {};
};
inline const rowNote continues = {.continues = true};
template <class T>
rowNote missing(T value, int count = 1) {
    return {.optional = count, .missing = variant::of(value)};
}

// A lambda that stands without parentheses, such as a tool that is locked when it is reached.
template <class F>
struct part {
    F get;
};
template <class F>
part(F) -> part<F>;

// A call with as many arguments as the macro writes.
template <class F>
struct anyNumber {
    F call;
};
template <class F>
anyNumber(F) -> anyNumber<F>;

// A field of records behind an index.
template <class F>
struct indexed {
    F get;
};
template <class F>
indexed(F) -> indexed<F>;

// A text, a number or a truth that is read and set by calls.
template <class Get, class Set>
struct property {
    Get get;
    Set set;
};
template <class Get, class Set>
property(Get, Set) -> property<Get, Set>;

// A call whose first parameter is the name of a file.
template <class T, class base, class R, class... A>
auto ofFile(R (base::*call)(QString, A...)) {
    return [call](T* o, namedFile file, A... a) -> R { return (o->*call)(file, a...); };
}

template <class T>
struct memberRow : macroMember {
    template <class R, class B, class... A>
    memberRow(macroOrigin callers, const char* name, R (B::*f)(A...), const rowNote& note = {})
        : macroMember(callers, name) {
        bind<R, A...>(note, [f](macro&, T* o, A... a) { return (o->*f)(std::forward<A>(a)...); });
    }
    template <class R, class B, class... A>
    memberRow(macroOrigin callers, const char* name, R (B::*f)(A...) const, const rowNote& note = {})
        : macroMember(callers, name) {
        bind<R, A...>(note, [f](macro&, T* o, A... a) { return (o->*f)(std::forward<A>(a)...); });
    }
    template <class R, class... A>
    memberRow(macroOrigin callers, const char* name, R (*f)(A...), const rowNote& note = {})
        : macroMember(callers, name) {
        function(note, f, f);
    }
    template <class F>
    requires requires { &F::operator(); }
    memberRow(macroOrigin callers, const char* name, F f, const rowNote& note = {}) : macroMember(callers, name) {
        function(note, f, signature(&F::operator()));
    }

    template <class V, class B>
    requires std::is_object_v<V> memberRow(macroOrigin callers, const char* name, V B::*f)
        : macroMember(callers, name) {
        field<V>([f](macro&, void* o, variant*, int) { return fieldOf(&(static_cast<T*>(o)->*f)); });
    }
    // To read it changes nothing: variant::store() marks what it writes.
    template <class V, changeMarks::subject S, class B>
    memberRow(macroOrigin callers, const char* name, noted<V, S> B::*f) : macroMember(callers, name) {
        field<V>(
            [f](macro&, void* o, variant*, int) { return fieldOf(const_cast<V*>(&(static_cast<T*>(o)->*f).get())); });
    }
    template <class V>
    requires std::is_object_v<V> memberRow(macroOrigin callers, const char* name, V* f) : macroMember(callers, name) {
        field<V>([f](macro&, void*, variant*, int) {
            if constexpr (std::is_const_v<V>)
                return resultOf(*f);
            else
                return fieldOf(f);
        });
        isStatic = true;
        isConstant = std::is_const_v<V>;
    }
    template <class F>
    memberRow(macroOrigin callers, const char* name, part<F> p) : macroMember(callers, name) {
        using result = std::invoke_result_t<F, macro&, T*>;
        field<result>([get = p.get](macro& run, void* o, variant*, int) {
            if constexpr (std::is_void_v<result>)
                return get(run, static_cast<T*>(o)), variant();
            else
                return resultOf(get(run, static_cast<T*>(o)));
        });
        isConstant = std::is_void_v<result>;
    }
    template <class F>
    memberRow(macroOrigin callers, const char* name, anyNumber<F> f) : macroMember(callers, name) {
        isStatic = anyArguments = true;
        call = [f = f.call](macro& run, void*, variant* v, int count) { return f(run, v, count), variant(); };
    }
    template <class Get, class Set>
    memberRow(macroOrigin callers, const char* name, property<Get, Set> p) : macroMember(callers, name) {
        using value = std::invoke_result_t<Get, T*>;
        constexpr bool isNumber = std::is_same_v<value, int>, isTruth = std::is_same_v<value, bool>;
        field<std::conditional_t<isNumber || isTruth, value, QString>>(
            [get = p.get](macro&, void* o, variant*, int) { return resultOf(std::invoke(get, static_cast<T*>(o))); });
        write = [set = p.set]([[maybe_unused]] macro& run, void* o, const QString& text) {
            if constexpr (requires { set(run, static_cast<T*>(o), text); })
                set(run, static_cast<T*>(o), text);
            else if constexpr (isNumber)
                std::invoke(set, static_cast<T*>(o), text.toInt());
            else if constexpr (isTruth)
                std::invoke(set, static_cast<T*>(o), text == QLatin1String("true"));
            else
                std::invoke(set, static_cast<T*>(o), text);
        };
    }
    template <class F>
    memberRow(macroOrigin callers, const char* name, indexed<F> p) : macroMember(callers, name) {
        using record = std::remove_pointer_t<std::invoke_result_t<F, int>>;
        field<record>([get = p.get](macro&, void*, variant* v, int) { return variant::field(get(v->getInt())); });
        isStatic = isIndexed = true;
    }

 private:
    template <class V, class F>
    void field(F get) {
        isField = true;
        result = resultClass<V>;
        call = get;
    }

    template <class F, class R, class... A>
    static auto signature(R (F::*)(A...) const) -> R (*)(A...) {
        return nullptr;
    }

    // The running macro and the object may come first; without an object the member is static.
    template <class F, class R, class... A>
    void function(const rowNote& note, F f, R (*)(macro&, T*, A...)) {
        bind<R, A...>(note, f);
    }
    template <class F, class R, class... A>
    void function(const rowNote& note, F f, R (*)(T*, A...)) {
        bind<R, A...>(note, [f](macro&, T* o, A... a) { return f(o, std::forward<A>(a)...); });
    }
    template <class F, class R, class... A>
    void function(const rowNote& note, F f, R (*)(macro&, A...)) {
        bind<R, A...>(note, [f](macro& run, T*, A... a) { return f(run, std::forward<A>(a)...); });
        isStatic = true;
    }
    template <class F, class R, class... A>
    void function(const rowNote& note, F f, R (*)(A...)) {
        bind<R, A...>(note, [f](macro&, T*, A... a) { return f(std::forward<A>(a)...); });
        isStatic = true;
    }

    template <class R, class... A, class F>
    void bind(const rowNote& note, F f) {
        continues = note.continues;
        optional = note.optional;
        missing = note.missing;
        parameters = {parameter{std::is_pointer_v<std::remove_cvref_t<A>>, argument<std::remove_cvref_t<A>>::fits}...};
        result = resultClass<R>;
        call = [f](macro& run, void* o, variant* v, int) {
            return invoke<R, A...>(f, run, static_cast<T*>(o), v, std::index_sequence_for<A...>());
        };
    }

    // Converts the arguments, the last one first, and then calls.
    template <class R, class... A, class F, std::size_t... I>
    static variant invoke(const F& f, macro& run, T* object, [[maybe_unused]] variant* v, std::index_sequence<I...>) {
        constexpr std::size_t last = sizeof...(A) - 1;
        using types = std::tuple<std::remove_cvref_t<A>...>;
        std::tuple<std::tuple_element_t<last - I, types>...> backwards{
            argument<std::tuple_element_t<last - I, types>>::from(run, v[last - I])...};
        if constexpr (std::is_void_v<R>) {
            f(run, object, std::get<last - I>(backwards)...);
            return {};
        } else {
            return resultOf(f(run, object, std::get<last - I>(backwards)...));
        }
    }
};

template <class T>
using members = std::initializer_list<memberRow<T>>;
