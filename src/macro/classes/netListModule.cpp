#include "netlist/netListModule.h"

#include "layers/layers.h"
#include "macro/classes.h"
#include "macro/interpreter.h"
#include "macro/macro.h"
#include "netlist/netLibrary.h"

// A variable may lead to a netlist that is gone.
template <>
struct argument<netList*> {
    static netList* from(macro& run, const variant& v) {
        if (v.isNull()) return nullptr;
        if (!v.is<netList>()) throw failure::noSuchClass;
        void* kept = v.type().about.object(run, v);
        if (!kept) throw failure::nullPointer;
        return static_cast<netList*>(kept);
    }
    static bool fits(const variant& v) { return v.isNull() || v.is<netList>(); }
};

// The layers are the program's, whichever window the tool belongs to.
template <class R, class... A>
static auto ofLayers(R (*member)(A...)) {
    return [member](netListModule*, A... a) { return member(a...); };
}

static bool saveNetlist(macro& run, netListModule* tool, netList* list, QString file, QString format) {
    if (!netListModule::isFormat(format)) run.running->tell(netListModule::tr("unknow netlist format") + ' ' + format);
    return tool->saveNetlist(list, file, format);
}

template <>
const macroClass& classOf<netListModule>() {
    using n = netListModule;
    static const macroClass c(
        {.name = "netListModule", .title = "netlistmodul"},
        members<netListModule>{
            {"libraryAdd", [](macro& run, n*, QString file) { netLibrary::add(file, run.isReceived); }},
            {"libraryRemoveAll", [](n*) { netLibrary::removeAll(); }},
            {"getLibrary", [](n*) { return netLibrary::names(); }},
            {"technologyLayerRemoveAll", ofLayers(layers::technologyLayerRemoveAll)},
            {"technologyLayerAdd", ofLayers(layers::technologyLayerAdd)},
            {"technologyLayerSetParameter", ofLayers(layers::technologyLayerSetParameter)},
            {"technologyLayerConductorSize", ofLayers(layers::technologyLayerConductorSize)},
            {"technologyLayerConductorSpaceing", ofLayers(layers::technologyLayerConductorSpaceing)},

            {"netlistLoad", &n::netlistLoad},
            {"netlistSave", &n::netlistSave},
            {"extractedNetlistSave", &n::extractedNetlistSave},
            {"saveNetlist", saveNetlist},
            {"getLoadedNetList", &n::getLoadedNetList},
            {"getSchematicNetList", &n::getSchematicNetList},
            {"getExtractedNetList", &n::getExtractedNetList},
            {"getExtracatedNetList", &n::getExtractedNetList},  // as older macros spell it
            {"buildConnect", &n::buildConnect},
            {"extractNetList", &n::extractNetlist},
            {"editExtractedNetList", &n::editExtractedNetList},

            {"lvs", &n::lvs},
            {"raziveVersusNetlist", &n::raziveVersusNetlist},
            {"raziveVersusSchematic", &n::raziveVersusSchematic},
            {"addLVSList", &n::addLVSList},
            {"clearLVSList", &n::clearLVSList},
            {"getLVSResults", &n::getLVSResults},
            {"autoPlace", &n::autoPlace},
            {"autoRoute", &n::autoRoute},
        });
    return c;
}
