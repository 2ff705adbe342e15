#include "components/component.h"

#include "components/components.h"
#include "macro/classes.h"

// Canvases may paint the component while a macro writes its texts.
template <QString component::*Text>
static auto text() {
    return property{[](component* c) -> QString {
                        QReadLocker guard(&component::lock);
                        return c->*Text;
                    },
                    [](component* c, const QString& value) {
                        QWriteLocker guard(&component::lock);
                        c->*Text = value;
                    }};
}

template <>
const macroClass& classOf<component>() {
    static const macroClass c({.name = "component"},
                              members<component>{
                                  {"description", text<&component::description>()},
                                  {"extractionMethod", text<&component::extractionMethod>()},
                                  {"extractionParameter", text<&component::extractionParameter>()},
                                  {"extractionDeviceParameter", text<&component::extractionDeviceParameter>()},
                                  {"label", text<&component::label>()},
                                  {"prefix", text<&component::prefix>()},
                                  {"razive", text<&component::razive>()},
                                  {"setName", &component::setName},
                                  {"setLibrary", &component::setLibrary},
                                  {"getLibrary", &component::getLibrary},
                                  {"getName", &component::getName},
                                  {"setNameLibrary", &component::setNameLibrary},
                                  {"setSymbol", &component::setSymbol},
                              });
    return c;
}

template <>
const macroClass& classOf<components>() {
    const rowNote libraryMayMiss{.continues = true, .optional = 1, .missing = variant::of(QString())};
    static const macroClass c(
        {.name = "components"},
        members<components>{
            {"getLibs", [] { return components::getLibs(); }},
            {"getComponents", [](QString library) { return components::getComponents(library); }},
            {"getFilename", [](QString library) { return components::getFilename(library); }},
            {"getPath", [](QString library) { return components::getPath(library); }},
            {"addLib", [](QString library) { components::addLib(library); }},
            {"removeLib", [](QString library) { components::removeLib(library); }},
            {"findComponent", &components::findComponent, libraryMayMiss},
            {"newComponent", [] { return components::newComponent("New Component", QString()); }, continues},
            {"newComponent", &components::newComponent, libraryMayMiss},
        });
    return c;
}
