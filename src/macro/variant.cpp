/*
 * Builds, copies, assigns and reads the values of the macro language. An int, double or bool of
 * its own lies in content, anything else behind storage, and data() is the one place that chooses
 * between them. The getters hand data() and the kind of the class to converted(), which gives the
 * typed content to a small conversion object or throws. A pointer to an object that may end also
 * carries a watch, and data() refuses once that has ended.
 */
#include "macro/variant.h"

#include "database/cell.h"
#include "database/element.h"
#include "geometry/pointArray.h"
#include "geometry/strans.h"
#include "layoutwindow/razive.h"
#include "macro/classes.h"

#include <cmath>

variant::variant() : variant(classOf<void>(), false, nullptr) {}

variant::variant(const macroClass& type, bool pointer, std::shared_ptr<void> s)
    : cls(&type), storage(std::move(s)), content{0}, pointing(pointer) {}

variant variant::pointerTo(const macroClass& type, void* object) {
    // unowned() gives a pointer without a count, so the object is not kept alive and isOwn() is
    // false.
    variant v(type, true, unowned(object));
    if (object && type.about.mayEnd) v.part = std::make_shared<partWatch>(object);
    return v;
}

// Pointers share storage and watch, numbers move into content, and a short becomes an int. Other
// objects are duplicated by their class.
variant::variant(const variant& other) : cls(other.cls), content(other.content), pointing(other.pointing) {
    if (pointing || other.isVoid()) {
        storage = other.storage;
        part = other.part;
    } else if (isInside()) {
        // isInside() asks about the new object, whose storage is still empty. So the copy of an
        // int field comes here too: its number is read from the field's storage, and the copy no
        // longer depends on it.
        const void* from = other.data();
        if (is<int>()) content.integer = *static_cast<const int*>(from);
        if (is<double>()) content.real = *static_cast<const double*>(from);
        if (is<bool>()) content.truth = *static_cast<const bool*>(from);
    } else if (is<short>()) {
        *this = of(other.getInt());
    } else if (other.data()) {
        // A class without a copy function can't be copied by value; a pointer to its object still
        // can.
        if (!cls->about.copy) throw failure::operatorNotValid;
        storage = cls->about.copy(other);
    }
}

// The argument is copied before anything is swapped, so a copy that throws leaves this value as it
// was, and assigning a value to itself does no harm.
variant& variant::operator=(variant other) noexcept {
    std::swap(cls, other.cls);
    std::swap(storage, other.storage);
    std::swap(part, other.part);
    std::swap(content, other.content);
    std::swap(pointing, other.pointing);
    return *this;
}

variant variant::declared(const macroClass& type, bool pointer) {
    const variant value(type, false, nullptr);
    if (!pointer && (value.isInside() || value.is<void>())) return value;
    // A class that can't make an object gets a null pointer, even when the variable is declared
    // without one.
    if (pointer || !type.about.make) return variant(type, true, nullptr);
    return variant(type, false, type.about.make());
}

variant variant::null() { return variant(classOf<void>(), true, nullptr); }

bool variant::isVoid() const { return is<void>() && !pointing; }

bool variant::isInside() const { return !pointing && !storage && (is<int>() || is<double>() || is<bool>()); }

// Null storage comes back as a null pointer, which callers have to expect.
void* variant::data() const {
    if (isInside()) return const_cast<decltype(content)*>(&content);
    if (isGone()) throw failure::nullPointer;
    return storage.get();
}

// --- Reading ---

// Cuts the fraction off, but takes what is a whole number except for the last digits of a division as that number.
static int cut(double d) {
    // Written as a negation so that NaN ends here too: int(d) is undefined for it and for what is
    // out of range.
    if (!(d >= -2147483648.0)) return -2147483647 - 1;
    if (d >= 2147483647.0) return 2147483647;
    const int whole = int(d);
    const double rest = d - whole;
    // 2.9999999999999996 becomes 3 and 2.9 becomes 2; negative numbers mirror this. The limits
    // above leave room for the step of one.
    return rest > 0.9999999999 ? whole + 1 : rest < -0.9999999999 ? whole - 1 : whole;
}

namespace {

struct toInt {
    int operator()(int i) const { return i; }
    int operator()(double d) const { return cut(d); }
    // Text has to be a whole number: "2.7" gives 0, not 2.
    int operator()(const QString& text) const { return text.toInt(); }
};

struct toDouble {
    double operator()(double d) const { return d; }
    double operator()(const QString& text) const { return text.toDouble(); }
};

struct toBool {
    bool operator()(double d) const { return d != 0; }
    bool operator()(const QString&) const { return false; }
};

struct toText {
    QString operator()(int i) const { return QString::number(i); }
    // Six significant digits: 1234567.0 becomes "1.23457e+06".
    QString operator()(double d) const { return QString::number(d); }
    // Without this overload a bool would be taken as an int and written as 1 or 0.
    QString operator()(bool b) const { return b ? "true" : "false"; }
    QString operator()(const QString& text) const { return text; }
};

// The failure of the caller is thrown for null and for a kind that has no conversion.
template <class conversion>
auto converted(valueKind kind, const void* value, conversion to, failure otherwise) {
    if (!value) throw otherwise;
    switch (kind) {
        case valueKind::integer:
            return to(*static_cast<const int*>(value));
        case valueKind::shortInteger:
            return to(int(*static_cast<const short*>(value)));
        case valueKind::real:
            return to(*static_cast<const double*>(value));
        case valueKind::truth:
            return to(*static_cast<const bool*>(value));
        case valueKind::text:
            return to(*static_cast<const QString*>(value));
        default:
            throw otherwise;
    }
}

}  // namespace

// A pointer has the class of what it points to, so a pointer to a number reads as that number.
int variant::getInt() const { return converted(cls->about.kind, data(), toInt(), failure::noInt); }
double variant::getDouble() const { return converted(cls->about.kind, data(), toDouble(), failure::noDouble); }
bool variant::getBool() const { return converted(cls->about.kind, data(), toBool(), failure::noBool); }
QString variant::getString() const { return converted(cls->about.kind, data(), toText(), failure::noText); }

// --- The text that the class debug writes ---

template <class... N>
static QString slashed(N... n) {
    QStringList parts{QString::number(n)...};
    return parts.join('/');
}

template <class List>
static QString lines(const List& list) {
    QString text;
    for (const auto& item : list) text += variant::of(item).getString() + '\n';
    return text;
}

QString variant::debugText() const {
    // Void ends here as well. A pointer whose object has gone still has storage, so it passes this
    // test and throws in object().
    if (isNull()) return "NULL pointer";
    if (is<razive>()) return "razive: " + object<razive>()->filename;
    if (is<cell>()) return "cell: " + object<cell>()->cellName;
    if (is<element>()) return "element: " + object<element>()->elementName();
    if (is<QPoint>()) return "point: " + slashed(object<QPoint>()->x(), object<QPoint>()->y());
    if (is<QRect>()) {
        const QRect& r = *object<QRect>();
        // Both x values come first, then both y values.
        return "rect" + slashed(r.left(), r.right(), r.top(), r.bottom());
    }
    if (is<pointArray>()) {
        QString text = "pointArray:\n";
        for (QPoint p : *object<pointArray>()) text += slashed(p.x(), p.y()) + '\n';
        return text;
    }
    if (is<QStringList>()) return lines(*object<QStringList>());
    if (is<QList<int>>()) return lines(*object<QList<int>>());
    if (is<QList<double>>()) return lines(*object<QList<double>>());
    if (is<strans>()) return "strans" + slashed(object<strans>()->getAngle(), object<strans>()->getScale());
    return getString();
}
