#include "setup/setup.h"

#include "macro/classes.h"
#include "macro/inGui.h"
#include "render/textRender.h"

#include <exception>

// Runs a member where the settings live. What stops the macro there stops it here.
static variant callInGui(const std::function<variant()>& call) {
    std::exception_ptr thrown;
    variant result;
    inGui([&] {
        try {
            const variant setting = call();
            result = variant(setting);  // a copy of what it refers to
        } catch (...) {
            thrown = std::current_exception();
        }
    });
    if (thrown) std::rethrow_exception(thrown);
    return result;
}

// Several macros may run at once, beside the user: texts are read and written on the GUI thread only.
static QList<memberRow<setup>> safely(members<setup> rows) {
    QList<memberRow<setup>> safe(rows);
    for (memberRow<setup>& row : safe) {
        const bool isText = row.result && row.result() == &classOf<QString>();
        if (row.isField && !isText) continue;
        const auto call = row.call;
        row.call = [call](macro& run, void* o, variant* v, int n) {
            return callInGui([&] { return call(run, o, v, n); });
        };
        if (row.isField)
            row.write = [call](macro& run, void* o, const QString& text) {
                callInGui([&] {
                    call(run, o, nullptr, 0).store(variant::of(text));
                    return variant();
                });
            };
    }
    return safe;
}

template <>
const macroClass& classOf<setup>() {
    using s = setup;
    static const macroClass c(
        {.name = "setup", .withoutColons = failure::onlyStaticMembers},
        safely({
            {"setBackgroundColor", &s::setBackgroundColor},
            {"setMouseColor", &s::setMouseColor},
            {"setGridColor", &s::setGridColor},
            {"setZeroColor", &s::setZeroColor},
            {"setSelectColor", &s::setSelectColor},
            {"setHighlightColor", &s::setHighlightColor},
            {"setHighlightBrush", &s::setHighlightBrush},
            {"setWireColor", &s::setWireColor},
            {"setBusColor", &s::setBusColor},
            {"setPinColor", &s::setPinColor},
            {"setInstanceColor", &s::setInstanceColor},
            {"setDeviceColor", &s::setDeviceColor},
            {"setTextColor", &s::setTextColor},

            // new shapes
            {"defaultShapeConstraint", &s::defaultShapeConstraint},
            {"defaultPathWidth", &s::defaultPathWidth},
            {"defaultPathCap", &s::defaultPathCap},
            {"defaultTextPresentation", &s::defaultTextPresentation},
            {"defaultTextWidth", &s::defaultTextWidth},
            {"depthOfCellrefs", &s::depthOfCellrefs},
            {"defaultBezierIteration", &s::defaultBezierIteration},
            {"circularDefault", &s::circularDefault},
            {"defaultPolygonFixSelfintersectingPolygons", &s::defaultPolygonFixSelfintersectingPolygons},
            {"defaultPolygonRemoveNotNeededPoints", &s::defaultPolygonRemoveNotNeededPoints},

            // mask formats
            {"cifSaveCircle", &s::cifSaveCircle},
            {"cifTopCell", &s::cifTopCell},
            {"dxfSaveCircle", &s::dxfSaveCircle},
            {"dxfUnits", &s::dxfUnits},
            {"gdsMaxPoints", &s::gdsMaxPoints},
            {"gdsMultiXYRecord", &s::gdsMultiXYRecord},
            {"gdsPad2048", &s::gdsPad2048},
            {"gdsValidate", &s::gdsValidate},
            {"gdsStoreLayerNames", &s::gdsStoreLayerNames},
            {"gdsMapLayer", &s::gdsMapLayer},
            {"gdsBoxToPolygon", &s::gdsBoxToPolygon},
            {"gdsTextToPolygon", &s::gdsTextToPolygon},
            {"gdsTextToPolygonDefaultWidth", &s::gdsTextToPolygonDefaultWidth},
            {"gdsAutoMapDatatypes", &s::gdsAutoMapDatatypes},
            {"gdsOnlyStoreEnabledLayer", &s::gdsOnlyStoreEnabledLayer},
            {"gdsPathToPolygon", &s::gdsPathToPolygon},
            {"oasisOnlyStoreEnabledLayer", &s::oasisOnlyStoreEnabledLayer},
            {"oasisAutoMapDatatypes", &s::oasisAutoMapDatatypes},
            {"oasisMapLayer", &s::oasisMapLayer},
            {"oasisSaveCircle", &s::oasisSaveCircle},
            {"oasisSaveCtrapezoid", &s::oasisSaveCtrapezoid},
            {"oasisSaveTrapezoid", &s::oasisSaveTrapezoid},
            {"oasisSaveCBlock", &s::oasisSaveCBlock},

            // other formats
            {"apLamda", &s::apLamda},
            {"sourceDatabase", &s::sourceDatabase},
            {"tldLamda", &s::tldLamda},
            {"epsScale", &s::epsScale},
            {"epsEndOfLine", &s::epsEndOfLine},
            {"svgEndOfLine", &s::svgEndOfLine},
            {"csvFieldDelimiter", &s::csvFieldDelimiter},
            {"lefCellBoundaryLayer", &s::lefCellBoundaryLayer},
            {"pixelLayerMap", &s::pixelLayerMap},
            {"pixelResolution", &s::pixelResolution},
            {"pixelColorBits", &s::pixelColorBits},
            {"pixelMethod", &s::pixelMethod},
            {"pixelSteps", &s::pixelSteps},
            {"pixelMinSize", &s::pixelMinSize},
            {"pixelInvert", &s::pixelInvert},

            // display
            {"showGrid", &s::showGrid},
            {"showMenuIcons", &s::showMenuIcons},
            {"displayText", &s::displayText},
            {"ignoreTextTrans", &s::ignoreTextTrans},
            {"displayCells", &s::displayCells},
            {"displayCellName", &s::displayCellName},
            {"displayCellOrigin", &s::displayCellOrigin},
            {"scrollDirection", &s::scrollDirection},
            {"updateCheck", &s::updateCheck},
            {"mouseView", &s::mouseView},
            {"layerDockStyle", &s::layerDockStyle},
            {"showReport", &s::showReport},
            {"fontIteration", &s::fontIteration},
            {"fontSize", &s::fontSize},
            {"font", property{[](s*) { return s::font; },
                              [](s*, const QString& name) {
                                  s::font = name;
                                  textRender::reset();
                              }}},
            {"paintEngine", &s::paintEngine},
            {"autoDisableUnusedLayers", &s::autoDisableUnusedLayers},

            // components and netlists
            {"openAccessCallbackPath", &s::openAccessCallbackPath},
            {"netlistUnnamedNodes", &s::netlistUnnamedNodes},
            {"netlistGlobalNodes", &s::netlistGlobalNodes},
            {"netlistAutotrigger", &s::netlistAutotrigger},
            {"netlistExtractAllAsDevice", &s::netlistExtractAllAsDevice},
            {"netListImportVhdlUpperNames", &s::netListImportVhdlUpperNames},
            {"netListImportUseComponentLibrary", &s::netListImportUseComponentLibrary},
            {"setNetlistFormat", &s::setNetlistFormat},
            {"getNetlistFormat", &s::getNetlistFormat},
            {"netlistFormats", &s::netlistFormats},
            {"setNetlistSubFormat", &s::setNetlistSubFormat},
            {"getNetlistSubFormat", &s::getNetlistSubFormat},
            {"setNetlistSubModelFormat", &s::setNetlistSubModelFormat},
            {"getNetlistSubModelFormat", &s::getNetlistSubModelFormat},
            {"setCodec", &s::setCodec},
        }));
    return c;
}
