/*
 * Builds two tables for macros: one for a single component, whose texts can be read and written as
 * properties, and one for the components library, whose functions need no object. The texts are
 * guarded by component::lock, which is shared by all components, because other threads may read
 * them meanwhile. A macro gets a component from findComponent or newComponent and then works on it
 * through the first table.
 */
#include "components/component.h"

#include "components/components.h"
#include "macro/classes.h"
#include "macro/macro.h"

// Canvases may paint the component while a macro writes its texts.
template <QString component::*Text>
static auto text() {
    // The member is a template argument, so each text gets its own pair of functions without any
    // capture.
    return property{[](component* c) -> QString {
                        // The text is copied into the return value before the guard lets go of the
                        // lock, so the macro never holds a reference into the component.
                        QReadLocker guard(&component::lock);
                        return c->*Text;
                    },
                    [](component* c, const QString& value) {
                        // Writing excludes readers and other writers until the assignment is done.
                        QWriteLocker guard(&component::lock);
                        c->*Text = value;
                    }};
}

template <>
const macroClass& classOf<component>() {
    // Only the plain texts go through text(); name, library and symbol have methods of their own,
    // which are bound directly.
    static const macroClass c({.name = "component"},
                              members<component>{
                                  {own, "description", text<&component::description>()},
                                  {own, "extractionMethod", text<&component::extractionMethod>()},
                                  {own, "extractionParameter", text<&component::extractionParameter>()},
                                  {own, "extractionDeviceParameter", text<&component::extractionDeviceParameter>()},
                                  {own, "label", text<&component::label>()},
                                  {own, "prefix", text<&component::prefix>()},
                                  {own, "razive", text<&component::razive>()},
                                  {own, "setName", &component::setName},
                                  {own, "setLibrary", &component::setLibrary},
                                  {own, "getLibrary", &component::getLibrary},
                                  {own, "getName", &component::getName},
                                  {own, "setNameLibrary", &component::setNameLibrary},
                                  {own, "setSymbol", &component::setSymbol},
                              });
    return c;
}

template <>
const macroClass& classOf<components>() {
    // Shared by the two rows whose library may be left out: one argument is optional, and an empty
    // QString takes its place.
    const rowNote libraryMayMiss{.continues = true, .optional = 1, .missing = variant::of(QString())};
    // The rows are called without an object, which is why their lambdas have no component as
    // parameter. addLib passes the name through run.libraryNamed first, whereas removeLib takes it
    // as written. newComponent without arguments supplies the name "New Component" itself.
    static const macroClass c(
        {.name = "components", .withoutColons = failure::onlyStaticMembers},
        members<components>{
            {own, "getLibs", [] { return components::getLibs(); }},
            {own, "getComponents", [](QString library) { return components::getComponents(library); }},
            {own, "getFilename", [](QString library) { return components::getFilename(library); }},
            {own, "getPath", [](QString library) { return components::getPath(library); }},
            {own, "addLib", [](macro& run, QString library) { components::addLib(run.libraryNamed(library)); }},
            {own, "removeLib", [](QString library) { components::removeLib(library); }},
            {own, "findComponent", &components::findComponent, libraryMayMiss},
            {own, "newComponent", [] { return components::newComponent("New Component", QString()); }, continues},
            {own, "newComponent", &components::newComponent, libraryMayMiss},
        });
    return c;
}
