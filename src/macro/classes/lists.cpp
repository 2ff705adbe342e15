/*
 * Offers lists of texts, integers and doubles to macros through one template, so a member added to
 * listOf appears in all three. Reading and setting by index share the range check in item.
 */
#include "macro/classes.h"

#include <QStringList>

// The three lists differ in what they hold. A list of integers hands out doubles.

template <class E>
static E& item(QList<E>* list, int i) {
    // Checked here because QList itself does not check an index in release builds. The returned
    // reference lets set assign in place.
    if (i < 0 || i >= list->size()) throw failure::outOfRange;
    return (*list)[i];
}

template <class E, class Read = E>
static macroClass listOf(const char* name) {
    using list = QList<E>;
    // Read is the type that at returns: in an intList the item 3 comes out as 3.0, while append
    // and set still take an int. indexOf gives -1 when nothing is found, and QList counts a
    // negative from back from the end.
    return macroClass(values<list>(name, valueKind::nothing),
                      members<list>{
                          {any, "size", [](list* l) { return int(l->size()); }},
                          {any, "contains", [](list* l, E x) { return l->contains(x); }},
                          {any, "indexOf", [](list* l, E x, int from) { return int(l->indexOf(x, from)); }, missing(0)},
                          {any, "at", [](list* l, int i) { return Read(item(l, i)); }},
                          {any, "append", [](list* l, E x) { l->append(x); }},
                          {any, "removeAll", [](list* l, E x) { return int(l->removeAll(x)); }},
                          {any, "set", [](list* l, int i, E x) { item(l, i) = x; }},
                      });
}

template <>
const macroClass& classOf<QStringList>() {
    static const macroClass c = listOf<QString>("stringList");
    return c;
}

template <>
const macroClass& classOf<QList<int>>() {
    static const macroClass c = listOf<int, double>("intList");
    return c;
}

template <>
const macroClass& classOf<QList<double>>() {
    static const macroClass c = listOf<double>("doubleList");
    return c;
}
