/*
 * Carries out the operators of macros on variants and the assignments to their variables. The kind
 * of the left operand picks the operation, and the right one is read as that kind: an int plus a
 * double is an int, a double plus an int a double. The compound assignments work out a new value
 * and hand it to store(), which converts it to the class of the variable; only a text grows in
 * place. Whatever does not fit ends in a thrown failure.
 */
#include "database/changeMarks.h"
#include "geometry/pointArray.h"
#include "macro/classes.h"
#include "macro/textLimit.h"

#include <QPoint>
#include <QRect>

#include <cmath>
#include <functional>

// What the operators of macros do with values.

// Integers wrap around, as in 32 bits.
static int wrapped(qint64 n) { return int(quint32(n)); }

// A pointer is of no kind, whatever it points at. That keeps it out of arithmetic and order, and
// leads it to the default branch of equal().
static valueKind kindOf(const variant& v) { return v.isPointer() ? valueKind::nothing : v.type().about.kind; }

// A short calculates as an int; only store() narrows the result again.
static bool isInteger(const variant& v) {
    return kindOf(v) == valueKind::integer || kindOf(v) == valueKind::shortInteger;
}

// Turns a missing object into a failure of the macro, so that the operators can use the reference
// without a test of their own.
template <class T>
static const T& content(const variant& v) {
    const T* c = v.object<T>();
    if (!c) throw failure::nullPointer;
    return *c;
}

static QString appended(const QString& l, const QString& r) {
    // The sum of the lengths is checked before the texts are joined, not after memory has been
    // taken for the result.
    textLimit::check(l.size() + r.size());
    return l + r;
}

// The sign is 1 or -1. The sum is made in 64 bits, where two ints can not overflow, and wraps only
// then: 2147483647 plus 1 gives -2147483648.
static QPoint shifted(QPoint a, QPoint b, int sign) {
    return {wrapped(qint64(a.x()) + sign * qint64(b.x())), wrapped(qint64(a.y()) + sign * qint64(b.y()))};
}

static double nonZero(double d) {
    // This catches -0.0 as well, which compares equal to 0.
    if (d == 0) throw failure::divideByZero;
    return d;
}

variant operator+(const variant& l, const variant& r) {
    if (isInteger(l)) return variant::of(wrapped(qint64(l.getInt()) + r.getInt()));
    switch (kindOf(l)) {
        case valueKind::real:
            return variant::of(l.getDouble() + r.getDouble());
        case valueKind::text:
            return variant::of(appended(l.getString(), r.getString()));
        // For truths, plus means "or".
        case valueKind::truth:
            return variant::of(l.getBool() || r.getBool());
        case valueKind::point:
            return variant::of(shifted(content<QPoint>(l), content<QPoint>(r), 1));
        default:
            throw failure::operatorNotValid;
    }
}

variant operator-(const variant& l, const variant& r) {
    if (isInteger(l)) return variant::of(wrapped(qint64(l.getInt()) - r.getInt()));
    switch (kindOf(l)) {
        case valueKind::real:
            return variant::of(l.getDouble() - r.getDouble());
        // Nothing is taken out of a text: "abc" - "c" stays "abc".
        case valueKind::text:
            return l;
        // For truths, minus means "differs": true - true is false, false - true is true.
        case valueKind::truth:
            return variant::of(l.getBool() != r.getBool());
        case valueKind::point:
            return variant::of(shifted(content<QPoint>(l), content<QPoint>(r), -1));
        default:
            throw failure::operatorNotValid;
    }
}

// Products and quotients: of texts the left one stays, and of truths both have to hold.
template <class Operation>
static variant scaled(const variant& l, const variant& r, Operation operation) {
    // Integers are calculated as doubles and give a double: 7 / 2 is 3.5. The compound forms
    // multiply() and divide() stay with integers instead.
    if (isInteger(l)) return variant::of(operation(l.getDouble(), r.getDouble()));
    switch (kindOf(l)) {
        case valueKind::real:
            return variant::of(operation(l.getDouble(), r.getDouble()));
        case valueKind::text:
            return l;
        case valueKind::truth:
            return variant::of(l.getBool() && r.getBool());
        default:
            throw failure::operatorNotValid;
    }
}

variant operator*(const variant& l, const variant& r) { return scaled(l, r, std::multiplies<>()); }

variant operator/(const variant& l, const variant& r) {
    // The divisor is tested only when the operation is called, thus for numbers alone: a text
    // divided by 0 is still that text.
    return scaled(l, r, [](double a, double b) { return a / nonZero(b); });
}

variant operator%(const variant& l, const variant& r) {
    if (!isInteger(l)) throw failure::operatorNotValid;
    // In 64 bits, as the smallest int % -1 would overflow in 32. The sign is that of the left
    // operand: -7 % 3 gives -1.
    const qint64 divisor = r.getInt();
    if (divisor == 0) throw failure::divideByZero;
    return variant::of(int(l.getInt() % divisor));
}

// --- Comparisons ---

static bool equal(const variant& l, const variant& r) {
    if (isInteger(l)) return l.getInt() == r.getInt();
    switch (kindOf(l)) {
        case valueKind::real:
            return l.getDouble() == r.getDouble();
        case valueKind::text:
            return l.getString() == r.getString();
        case valueKind::truth:
            return l.getBool() == r.getBool();
        case valueKind::point:
            return content<QPoint>(l) == content<QPoint>(r);
        case valueKind::rect:
            return content<QRect>(l) == content<QRect>(r);
        case valueKind::points:
            return content<pointArray>(l) == content<pointArray>(r);
        // A file equals nothing, not even itself, so != holds for any right operand.
        case valueKind::file:
            return false;
        // Objects themselves can not be compared, but pointers to them can: these have no kind and
        // go to isSameAs() below.
        case valueKind::object:
            throw failure::operatorNotValid;
        default:
            return l.isSameAs(r);
    }
}

// Compares by `less` where the kind has an order.
template <class Compare>
static variant ordered(const variant& l, const variant& r, Compare compare) {
    if (isInteger(l)) return variant::of(bool(compare(l.getInt(), r.getInt())));
    switch (kindOf(l)) {
        case valueKind::real:
            return variant::of(bool(compare(l.getDouble(), r.getDouble())));
        // Texts go by the codes of their characters and not by a language: "B" comes before "a".
        case valueKind::text:
            return variant::of(bool(compare(l.getString(), r.getString())));
        // As the numbers 0 and 1, so false comes before true.
        case valueKind::truth:
            return variant::of(bool(compare(int(l.getBool()), int(r.getBool()))));
        default:
            throw failure::operatorNotValid;
    }
}

variant operator==(const variant& l, const variant& r) { return variant::of(equal(l, r)); }
variant operator!=(const variant& l, const variant& r) { return variant::of(!equal(l, r)); }
variant operator<(const variant& l, const variant& r) { return ordered(l, r, std::less<>()); }
variant operator>(const variant& l, const variant& r) { return ordered(l, r, std::greater<>()); }
variant operator<=(const variant& l, const variant& r) { return ordered(l, r, std::less_equal<>()); }
variant operator>=(const variant& l, const variant& r) { return ordered(l, r, std::greater_equal<>()); }

// --- Logic ---

// The right operand of a number is read as the same kind of number.
static bool truth(const variant& v, const variant& like) {
    // The left operand is passed as its own model, so its kind decides for both sides. Kinds other
    // than numbers and truths are refused.
    if (isInteger(like)) return v.getInt() != 0;
    if (kindOf(like) == valueKind::real) return v.getDouble() != 0;
    if (kindOf(like) == valueKind::truth) return v.getBool();
    throw failure::operatorNotValid;
}

// If the left side settles the result, the right one is not read, and a value there that does not
// fit causes no failure. Both variants exist by then: this saves no evaluation of the operands.
variant operator&&(const variant& l, const variant& r) { return variant::of(truth(l, l) ? truth(r, l) : false); }
variant operator||(const variant& l, const variant& r) { return variant::of(truth(l, l) ? true : truth(r, l)); }

variant operator!(const variant& v) {
    // Stricter than && and ||, which take numbers too.
    if (kindOf(v) != valueKind::truth) throw failure::operatorNotValid;
    return variant::of(!v.getBool());
}

// --- Variables ---

void variant::store(const variant& source) {
    if (source.isVoid()) throw failure::operatorNotValid;
    if (pointing) {
        // A pointer may only reach what its class knows how to use; one to void takes the class of its first object.
        if (is<void>()) cls = source.cls;
        // A source of class void passes without a comparison, and the pointer keeps its own class.
        if (!source.is<void>() && source.cls != cls) throw failure::noSuchClass;
        // A source that is no pointer gets pointed at. As it is const, view() works on a copy, and
        // a number held inside gets its storage there.
        storage = source.pointing ? source.storage : variant(source).view().storage;
        part = source.pointing ? source.part : nullptr;
        return;
    }
    void* to = data();
    // The marks need the address that is written to, and have to be set up here because the
    // branches below return on their own.
    if (!isOwn() && !isInside())  // it may be a shape's
        for (const auto subject : {changeMarks::contents, changeMarks::selection}) changeMarks::set(to, subject);
    // The variable keeps its class and the source is converted to it, so a double stored in an int
    // variable is read by getInt().
    switch (cls->about.kind) {
        case valueKind::integer:
            *static_cast<int*>(to) = source.getInt();
            return;
        // Keeps the low 16 bits: 70000 becomes 4464.
        case valueKind::shortInteger:
            *static_cast<short*>(to) = short(source.getInt());
            return;
        case valueKind::real:
            *static_cast<double*>(to) = source.getDouble();
            return;
        case valueKind::truth:
            *static_cast<bool*>(to) = source.getBool();
            return;
        case valueKind::text:
            *static_cast<QString*>(to) = source.getString();
            return;
        default:
            break;
    }
    // Other classes need a function of their own that copies the content, and an object to copy it
    // into.
    if (!cls->about.assign || !to) throw failure::operatorNotValid;
    if (source.cls != cls && !source.is<void>())
        throw cls->about.kind == valueKind::nothing ? failure::noText : failure::noSuchClass;
    if (source.isNull()) throw failure::nullPointer;
    // The chains of a design own what they link: only a variable's node takes other links.
    if (cls->about.isNode && !isOwn()) throw failure::operatorNotValid;
    cls->about.assign(to, source);
}

// Gives a second variant on the same storage, so that what is written through one is seen through
// the other. A value held inside the variant has no storage to share, so it is put into some
// first. Only int, double and bool are expected there: the last branch takes a bool without
// asking, and a further inside type would need its own branch.
variant variant::view() {
    if (isInside()) {
        if (is<int>())
            storage = std::make_shared<int>(content.integer);
        else if (is<double>())
            storage = std::make_shared<double>(content.real);
        else
            storage = std::make_shared<bool>(content.truth);
    }
    variant v(*cls, pointing, storage);
    v.part = part;
    return v;
}

// Hands on the part of the object that this value was reached through; a pointer keeps the one it
// has. It works on a temporary, which is moved out.
variant variant::within(const variant& object) && {
    if (!pointing) part = object.part;
    return std::move(*this);
}

// The pointer shares the storage of the variable, which view() creates if need be. There is one
// level only: a pointer has no address to take.
variant variant::address() {
    if (pointing) throw failure::doublePointer;
    variant v = view();
    v.pointing = true;
    return v;
}

variant variant::target() const {
    if (!pointing) throw failure::noPointer;
    // A pointer to void gets through without data; any other needs an object to give.
    if (!data() && !is<void>()) throw failure::nullPointer;
    variant v(*cls, false, storage);
    v.part = part;
    return v;
}

void variant::add(const variant& r) {
    // A pointer has the kind nothing and is refused here, so macros can not move pointers by
    // adding to them.
    const valueKind kind = kindOf(*this);
    if (kind == valueKind::truth || kind == valueKind::nothing) throw failure::operatorNotValid;
    if (kind != valueKind::text) return store(*this + r);
    // In place: a text that a macro puts together costs its length, not the square of that.
    if (isNull()) throw failure::nullPointer;
    QString& text = *object<QString>();
    // A copy of its own, so a text can be added to itself. The check comes before the change and
    // leaves the variable as it was if it fails.
    const QString end = r.getString();
    textLimit::check(text.size() + end.size());
    text += end;
}

void variant::subtract(const variant& r) {
    const valueKind kind = kindOf(*this);
    // Stricter than operator-, which has a result for truths and texts.
    if (kind == valueKind::truth || kind == valueKind::text) throw failure::operatorNotValid;
    store(*this - r);
}

void variant::multiply(const variant& r) {
    // Does not use operator*, which goes through doubles. The product of two ints fits into 64
    // bits and then wraps: 65536 * 65536 gives 0.
    if (isInteger(*this))
        store(of(wrapped(qint64(getInt()) * r.getInt())));
    else if (kindOf(*this) == valueKind::real)
        store(*this * r);
    else
        throw failure::operatorNotValid;
}

void variant::divide(const variant& r) {
    if (isInteger(*this)) {
        const qint64 divisor = r.getInt();
        if (divisor == 0) throw failure::divideByZero;
        // The quotient is cut towards zero: 7 divided by 2 gives 3, and -7 gives -3. As the
        // divisor has 64 bits, the smallest int divided by -1 does not overflow but wraps back to
        // itself.
        store(of(wrapped(getInt() / divisor)));
    } else if (kindOf(*this) == valueKind::real) {
        store(*this / r);
    } else {
        throw failure::operatorNotValid;
    }
}

// Serves ++ and -- with d as 1 or -1. A double stays one, as the left kind decides: 0.5 becomes
// 1.5. A truth flips in both directions, and a text is left unchanged without a failure.
void variant::step(int d) {
    if (isInteger(*this) || kindOf(*this) == valueKind::real)
        store(*this + of(d));
    else if (kindOf(*this) == valueKind::truth)
        store(of(!getBool()));
    else if (kindOf(*this) != valueKind::text)
        throw failure::operatorNotValid;
}
