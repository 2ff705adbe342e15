#pragma once

#include "macro/classes.h"

// What a name means before the macro declares anything.
struct builtIn {
    enum { none, type, object, constant } kind = none;
    const macroClass* cls = nullptr;      // of a type
    const macroClass* statics = nullptr;  // the class whose members "::" reaches
    variant value = {};                   // of an object or a constant
};

builtIn findBuiltIn(const QString& name, const macro& run);
// iPar and the like, which a run for one component knows; null for other names.
const macroClass* findComponentFunction(const QString& name);
