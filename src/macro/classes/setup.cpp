/*
 * Gives macros the program's settings and takes the access to them onto the GUI thread where that
 * is needed. The rows of the table first pass through safely, which wraps their calls in callInGui
 * and leaves only the fields that hold no text as they are. callInGui runs the wrapped call by
 * inGui, then brings its value or its exception back to the macro's thread. The finished table is
 * a local static, so the wrapping happens once, on the first call of classOf.
 */
#include "setup/setup.h"

#include "macro/classes.h"
#include "macro/inGui.h"
#include "render/textRender.h"

#include <exception>

// Runs a member where the settings live. What stops the macro there stops it here.
static variant callInGui(const std::function<variant()>& call) {
    // Both variables live on the caller's stack and the lambda refers to them, so inGui may return
    // only after the lambda has run. An exception has to be kept here because it can't pass from
    // one thread to another by itself.
    std::exception_ptr thrown;
    variant result;
    inGui([&] {
        try {
            // The const matters: it makes the next line use the copy constructor, where a variant
            // that may be changed could be moved and keep its reference. The copy must be made
            // inside the lambda, because the setting may be written again as soon as the GUI
            // thread goes on.
            const variant setting = call();
            result = variant(setting);  // a copy of what it refers to
        } catch (...) {
            thrown = std::current_exception();
        }
    });
    // From here the failure goes on as if the member had been called directly, and no result is
    // given back.
    if (thrown) std::rethrow_exception(thrown);
    return result;
}

// Several macros may run at once, beside the user: texts are read and written on the GUI thread only.
static QList<memberRow<setup>> safely(members<setup> rows) {
    // The rows are copied into a list of their own, as the loop replaces the functions in them.
    QList<memberRow<setup>> safe(rows);
    for (memberRow<setup>& row : safe) {
        // Comparing addresses is enough to know the type, since classOf returns the same static
        // object at every call. A row may have no result function, which is tested first.
        const bool isText = row.result && row.result() == &classOf<QString>();
        // A field of another type keeps its direct access on the macro's thread. Methods are
        // wrapped whatever they return, since they don't count as fields.
        if (row.isField && !isText) continue;
        // The old function is copied before row.call is replaced. A lambda that went through
        // row.call instead would find itself there and call itself without end.
        const auto call = row.call;
        row.call = [call](macro& run, void* o, variant* v, int n) {
            // Capturing by reference is enough here, as callInGui comes back only when the call is
            // done, and the arguments live until then.
            return callInGui([&] { return call(run, o, v, n); });
        };
        // Reading and writing need separate functions, because row.call now gives a copy: a text
        // stored into that copy would never reach the setting.
        if (row.isField)
            row.write = [call, write = row.write](macro& run, void* o, const QString& text) {
                callInGui([&] {
                    // A row with a writer of its own uses it. For the others the old call, made
                    // without arguments, gives a variant that refers to the field, and store puts
                    // the text into it. It has to be the captured call and not row.call, for the
                    // reason above. Finding the field and storing into it happen in one visit to
                    // the GUI thread, so nothing else there comes between them.
                    write ? write(run, o, text) : call(run, o, nullptr, 0).store(variant::of(text));
                    // A write has no value, but callInGui expects a variant from whatever it runs.
                    return variant();
                });
            };
    }
    return safe;
}

template <>
const macroClass& classOf<setup>() {
    using s = setup;
    // A new row needs no care about threads of its own if it is a method or a text field, because
    // safely handles the whole list before the table is made.
    static const macroClass c(
        {.name = "setup", .withoutColons = failure::onlyStaticMembers},
        safely({
            {own, "setBackgroundColor", &s::setBackgroundColor},
            {own, "setMouseColor", &s::setMouseColor},
            {own, "setGridColor", &s::setGridColor},
            {own, "setZeroColor", &s::setZeroColor},
            {own, "setSelectColor", &s::setSelectColor},
            {own, "setHighlightColor", &s::setHighlightColor},
            {own, "setHighlightBrush", &s::setHighlightBrush},
            {own, "setWireColor", &s::setWireColor},
            {own, "setBusColor", &s::setBusColor},
            {own, "setPinColor", &s::setPinColor},
            {own, "setInstanceColor", &s::setInstanceColor},
            {own, "setDeviceColor", &s::setDeviceColor},
            {own, "setTextColor", &s::setTextColor},

            // new shapes
            {own, "defaultShapeConstraint", &s::defaultShapeConstraint},
            {own, "defaultPathWidth", &s::defaultPathWidth},
            {own, "defaultPathCap", &s::defaultPathCap},
            {own, "defaultTextPresentation", &s::defaultTextPresentation},
            {own, "defaultTextWidth", &s::defaultTextWidth},
            {own, "depthOfCellrefs", &s::depthOfCellrefs},
            {own, "defaultBezierIteration", &s::defaultBezierIteration},
            {own, "circularDefault", &s::circularDefault},
            {own, "defaultPolygonFixSelfintersectingPolygons", &s::defaultPolygonFixSelfintersectingPolygons},
            {own, "defaultPolygonRemoveNotNeededPoints", &s::defaultPolygonRemoveNotNeededPoints},

            // mask formats
            {own, "cifSaveCircle", &s::cifSaveCircle},
            {own, "cifTopCell", &s::cifTopCell},
            {own, "dxfSaveCircle", &s::dxfSaveCircle},
            {own, "dxfUnits", &s::dxfUnits},
            {own, "gdsMaxPoints", &s::gdsMaxPoints},
            {own, "gdsMultiXYRecord", &s::gdsMultiXYRecord},
            {own, "gdsPad2048", &s::gdsPad2048},
            {own, "gdsValidate", &s::gdsValidate},
            {own, "gdsStoreLayerNames", &s::gdsStoreLayerNames},
            {own, "gdsMapLayer", &s::gdsMapLayer},
            {own, "gdsBoxToPolygon", &s::gdsBoxToPolygon},
            {own, "gdsTextToPolygon", &s::gdsTextToPolygon},
            {own, "gdsTextToPolygonDefaultWidth", &s::gdsTextToPolygonDefaultWidth},
            {own, "gdsAutoMapDatatypes", &s::gdsAutoMapDatatypes},
            {own, "gdsOnlyStoreEnabledLayer", &s::gdsOnlyStoreEnabledLayer},
            {own, "gdsPathToPolygon", &s::gdsPathToPolygon},
            {own, "oasisOnlyStoreEnabledLayer", &s::oasisOnlyStoreEnabledLayer},
            {own, "oasisAutoMapDatatypes", &s::oasisAutoMapDatatypes},
            {own, "oasisMapLayer", &s::oasisMapLayer},
            {own, "oasisSaveCircle", &s::oasisSaveCircle},
            {own, "oasisSaveCtrapezoid", &s::oasisSaveCtrapezoid},
            {own, "oasisSaveTrapezoid", &s::oasisSaveTrapezoid},
            {own, "oasisSaveCBlock", &s::oasisSaveCBlock},

            // other formats
            {own, "apLamda", &s::apLamda},
            {own, "sourceDatabase", &s::sourceDatabase},
            {own, "tldLamda", &s::tldLamda},
            {own, "epsScale", &s::epsScale},
            {own, "epsEndOfLine", &s::epsEndOfLine},
            {own, "svgEndOfLine", &s::svgEndOfLine},
            {own, "csvFieldDelimiter", &s::csvFieldDelimiter},
            {own, "lefCellBoundaryLayer", &s::lefCellBoundaryLayer},
            {own, "pixelLayerMap", &s::pixelLayerMap},
            {own, "pixelResolution", &s::pixelResolution},
            {own, "pixelColorBits", &s::pixelColorBits},
            {own, "pixelMethod", &s::pixelMethod},
            {own, "pixelSteps", &s::pixelSteps},
            {own, "pixelMinSize", &s::pixelMinSize},
            {own, "pixelInvert", &s::pixelInvert},

            // display
            {own, "showGrid", &s::showGrid},
            {own, "showMenuIcons", &s::showMenuIcons},
            {own, "displayText", &s::displayText},
            {own, "ignoreTextTrans", &s::ignoreTextTrans},
            {own, "displayCells", &s::displayCells},
            {own, "displayCellName", &s::displayCellName},
            {own, "displayCellOrigin", &s::displayCellOrigin},
            {own, "scrollDirection", &s::scrollDirection},
            {own, "updateCheck", &s::updateCheck},
            {own, "mouseView", &s::mouseView},
            {own, "layerDockStyle", &s::layerDockStyle},
            {own, "showReport", &s::showReport},
            {own, "fontIteration", &s::fontIteration},
            {own, "fontSize", &s::fontSize},
            {own, "font",
             property{[](s*) { return s::font; },
                      [](s*, const QString& name) {
                          // The new name must be in place before the reset, so that whatever
                          // textRender sets up afterwards starts from the new font and not from
                          // the old one.
                          s::font = name;
                          textRender::reset();
                      }}},
            {own, "paintEngine", &s::paintEngine},
            {own, "autoDisableUnusedLayers", &s::autoDisableUnusedLayers},

            // components and netlists
            {own, "openAccessCallbackPath", &s::openAccessCallbackPath},
            {own, "netlistUnnamedNodes", &s::netlistUnnamedNodes},
            {own, "netlistGlobalNodes", &s::netlistGlobalNodes},
            {own, "netlistAutotrigger", &s::netlistAutotrigger},
            {own, "netlistExtractAllAsDevice", &s::netlistExtractAllAsDevice},
            {own, "netListImportVhdlUpperNames", &s::netListImportVhdlUpperNames},
            {own, "netListImportUseComponentLibrary", &s::netListImportUseComponentLibrary},
            {own, "setNetlistFormat", &s::setNetlistFormat},
            {own, "getNetlistFormat", &s::getNetlistFormat},
            {own, "netlistFormats", &s::netlistFormats},
            {own, "setNetlistSubFormat", &s::setNetlistSubFormat},
            {own, "getNetlistSubFormat", &s::getNetlistSubFormat},
            {own, "setNetlistSubModelFormat", &s::setNetlistSubModelFormat},
            {own, "getNetlistSubModelFormat", &s::getNetlistSubModelFormat},
            {own, "setCodec", &s::setCodec},
        }));
    return c;
}
