/*
 * Connects macros with the netlist tool of a layout window: libraries, technology layers, loading
 * and saving, extraction, comparison, placing and routing. Most entries lead straight to the tool.
 * Those for libraries and technology layers first turn to the design the tool belongs to, and
 * those for files use the run to resolve names. A netlist argument may be null.
 */
#include "netlist/netListModule.h"
#include "netlist/placing/windowLibraries.h"

#include "layers/layersOfDesign.h"
#include "macro/classes.h"
#include "macro/interpreter.h"
#include "macro/macro.h"
#include "setup/netLibrary.h"

// The tool does nothing with a netlist that there isn't.
template <>
struct argument<netList*> {
    static netList* from(macro&, const variant& v) { return v.object<netList>(); }
    // Null has to be accepted explicitly beside a real netlist, so that the result of a getter
    // that found none can be passed on. A value of another type does not fit.
    static bool fits(const variant& v) { return v.isNull() || v.is<netList>(); }
};

// Of the tool's design, whichever one the macro has opened last.
template <class R, class... A>
static auto ofLayers(R (*member)(A...)) {
    return [member](netListModule* tool, A... a) {
        // The static layer functions take no design, so this object has to exist before the call
        // and stay until it has returned. It is destroyed at the end of the lambda, also when the
        // member throws.
        const layersOfDesign::forRun own(&tool->design());
        return member(a...);
    };
}

static bool saveNetlist(macro& run, netListModule* tool, netList* list, QString file, QString format) {
    // No return follows the message: the save below still gets the format as it was given, and its
    // result is what the macro sees.
    if (!netListModule::isFormat(format)) run.running->tell(netListModule::tr("unknown netlist format") + ' ' + format);
    // The name goes along twice, once resolved by the run and once as the macro wrote it.
    return tool->saveNetlist(list, run.fileNamed(file), format, file);
}

template <>
const macroClass& classOf<netListModule>() {
    using n = netListModule;
    // For libraryAdd, received is false when left out, but a run whose origin is not own counts as
    // received whatever it passes. So false gives false for an own macro and true for another one.
    // libraryRemoveAll makes the same distinction by origin alone. Both spellings of
    // getExtractedNetList lead to the same method and have to stay in step.
    static const macroClass c(
        {.name = "netListModule", .title = "netlistmodul"},
        members<netListModule>{
            {joined, "libraryAdd",
             [](macro& run, n* tool, QString file, bool received) {
                 windowLibraries::add(tool->design(), run.libraryNamed(file), received || run.origin != own);
             },
             missing(false)},
            {joined, "libraryRemoveAll",
             [](macro& run, n* tool) { windowLibraries::removeAll(tool->design(), run.origin != own); }},
            {joined, "getLibrary", [](n*) { return netLibrary::names(); }},
            {joined, "technologyLayerRemoveAll", ofLayers(layers::technologyLayerRemoveAll)},
            {joined, "technologyLayerAdd", ofLayers(layers::technologyLayerAdd)},
            {joined, "technologyLayerSetParameter", ofLayers(layers::technologyLayerSetParameter)},
            {joined, "technologyLayerConductorSize", ofLayers(layers::technologyLayerConductorSize)},
            {joined, "technologyLayerConductorSpaceing", ofLayers(layers::technologyLayerConductorSpaceing)},

            {own, "netlistLoad", ofFile<n>(&n::netlistLoad)},
            {own, "netlistSave", ofFile<n>(&n::netlistSave)},
            {own, "extractedNetlistSave", ofFile<n>(&n::extractedNetlistSave)},
            {own, "saveNetlist", saveNetlist},
            {own, "getLoadedNetList", &n::getLoadedNetList},
            {own, "getSchematicNetList", &n::getSchematicNetList},
            {own, "getExtractedNetList", &n::getExtractedNetList},
            {own, "getExtracatedNetList", &n::getExtractedNetList},  // as older macros spell it
            {own, "buildConnect", &n::buildConnect},
            {own, "extractNetList", &n::extractNetlist},
            {own, "editExtractedNetList", &n::editExtractedNetList},

            {own, "lvs", &n::lvs},
            {own, "raziveVersusNetlist", &n::raziveVersusNetlist},
            {own, "raziveVersusSchematic", &n::raziveVersusSchematic},
            {own, "addLVSList", &n::addLVSList},
            {own, "clearLVSList", &n::clearLVSList},
            {own, "getLVSResults", &n::getLVSResults},
            {own, "autoPlace", &n::autoPlace},
            {own, "autoRoute", &n::autoRoute},
        });
    return c;
}
