/*
 * Describes the plain values of macros, together with void, by name and kind alone. Each table is
 * built at its first use and then shared.
 */
#include "macro/classes.h"

// Numbers and truth values have no members.

template <>
const macroClass& classOf<void>() {
    static const macroClass c({.name = "void", .kind = valueKind::nothing});
    return c;
}

template <>
const macroClass& classOf<bool>() {
    static const macroClass c(values<bool>("bool", valueKind::truth));
    return c;
}

template <>
const macroClass& classOf<int>() {
    static const macroClass c(values<int>("int", valueKind::integer));
    return c;
}

template <>
const macroClass& classOf<short>() {
    // Macros see a short under the name int; just the kind tells the two apart, so the name can't
    // serve to distinguish them.
    static const macroClass c(values<short>("int", valueKind::shortInteger));
    return c;
}

template <>
const macroClass& classOf<double>() {
    static const macroClass c(values<double>("double", valueKind::real));
    return c;
}
