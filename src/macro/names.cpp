/*
 * Resolves a name in a macro to a class, an object or a constant of the program. A fixed table,
 * filled at first use and then shared by all runs, holds what does not depend on the run.
 * findBuiltIn() looks before that at what does: the component functions, the restriction to values
 * and the windows of the run. A name found nowhere comes back as a default builtIn, which callers
 * tell from a hit by its kind.
 */
#include "macro/builtIn.h"
#include "macro/macro.h"

// Sets no statics, so the interpreter takes a statement that begins with such a name for a
// declaration.
template <class T>
static builtIn type() {
    return {.kind = builtIn::type, .cls = &classOf<T>()};
}
// The name stands for no value: a statement that begins with it goes straight to the members of
// the class.
template <class T>
static builtIn statics() {
    return {.kind = builtIn::object, .statics = &classOf<T>()};
}
static builtIn constant(variant v) { return {.kind = builtIn::constant, .value = std::move(v)}; }

static const QHash<QString, builtIn>& table() {
    // Two names may share a class, as booleanModule and booleanHandler do. An element has both cls
    // and statics: with a member sign behind it the name reaches the statics, otherwise it
    // declares a variable.
    static const QHash<QString, builtIn> names = {
        {"void", type<void>()},
        {"bool", type<bool>()},
        {"int", type<int>()},
        {"double", type<double>()},
        {"string", type<QString>()},
        {"stringList", type<QStringList>()},
        {"intList", type<QList<int>>()},
        {"doubleList", type<QList<double>>()},
        {"point", type<QPoint>()},
        {"rect", type<QRect>()},
        {"pointArray", type<pointArray>()},
        {"strans", type<strans>()},
        {"layerTranslator", type<layerTranslator>()},
        {"file", type<file>()},
        {"drawingField", type<drawingField>()},
        {"cell", type<cell>()},
        {"cellList", type<cellList>()},
        {"element", {.kind = builtIn::type, .cls = &classOf<element>(), .statics = &classOf<element>()}},
        {"elementList", type<elementList>()},
        {"booleanModule", type<booleanHandler>()},
        {"booleanHandler", type<booleanHandler>()},
        {"schematicDisplay", type<schematicDisplay>()},
        {"sheetList", type<sheetList>()},
        {"sheet", type<sheet>()},
        {"sElementList", type<sElementList>()},
        {"sElement", type<sElement>()},
        {"component", type<component>()},

        {"backgroundModule", type<backgroundModule>()},
        {"barcodeModule", type<barcodeModule>()},
        {"extractionModule", type<extractionModule>()},
        {"netList", type<netList>()},
        {"netListDevice", type<netListDevice>()},
        {"drc", type<drc>()},
        {"netListModule", type<netListModule>()},
        {"textEdit", type<textEdit>()},
        {"textDisplay", type<textDisplay>()},
        {"view3dModule", type<view3dModule>()},

        {"math", statics<mathFunctions>()},
        {"stdlib", statics<standardFunctions>()},
        {"process", statics<processFunctions>()},
        {"debug", statics<debugReport>()},
        {"components", statics<components>()},
        {"layers", statics<layers>()},
        {"setup", statics<setup>()},
        {"project", statics<project>()},

        {"true", constant(variant::of(true))},
        {"false", constant(variant::of(false))},
        {"NULL", constant(variant::null())},
    };
    return names;
}

builtIn findBuiltIn(const QString& name, const macro& run) {
    // Comes first, so a component function hides a table entry of the same name, and is found even
    // where only values are allowed.
    if (run.placement || run.device)
        if (const macroClass* function = findComponentFunction(name))
            return {.kind = builtIn::object, .statics = function};
    static const QStringList values{"void", "bool", "int", "double", "string", "true", "false", "NULL"};
    // Shuts out the windows below as well as the rest of the table. A value type that is added to
    // the table stays unknown here until it is in this list, too.
    if (run.onlyValues && !values.contains(name)) return {};
    // Older macros call the layout window by its other name.
    if (name == QLatin1String("razive") || name == QLatin1String("layout"))
        return {.kind = builtIn::object, .value = variant::pointer(run.raziveWindow)};
    if (name == QLatin1String("schematic"))
        return {.kind = builtIn::object, .value = variant::pointer(run.schematicWindow)};
    // Without such a window the name goes on to the table, which has no "text", and so is unknown.
    if (name == QLatin1String("text") && run.textEditWindow)
        return {.kind = builtIn::object, .value = variant::pointer(run.textEditWindow)};
    return table().value(name);
}
