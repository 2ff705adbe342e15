#include "setup/setup.h"

#include "fileio/filedialog.h"
#include "layers/layers.h"
#include "openaccess/oaAPI.h"
#include "render/textRender.h"
#include "setup/changeSettings.h"
#include "setup/knownSettings.h"

#include <QSettings>

#include <algorithm>
#include <climits>
#include <cstdlib>
#include <span>
#include <variant>

namespace {

using textMap = QMap<QString, QVariant>;

// A setting and its place in the store. What a fresh installation runs with stands beside it; without such a value the
// setting keeps the one that it has.
struct row {
    const char* key;
    std::variant<bool*, int*, double*, QString*, QColor*, textMap*> setting;
    QVariant standard = {};
};

// Read before anything is shown.
std::span<const row> earlyRows() {
    static const row rows[] = {
        {"setup/paintEngine", &setup::paintEngine, 1},
        {"setup/showMenuIcons", &setup::showMenuIcons, true},
        {"setup/layers/displayedLayers", &layers::displayedLayers, 256},
    };
    return rows;
}

// Only written here: the language and the style have their own readers, and highlights start unfilled every time.
std::span<const row> writtenRows() {
    static const row rows[] = {
        {"preferedLanguage", &setup::preferedLanguage},
        {"setup/style", &setup::windowStyle},
        {"setup/highlightbrush", &setup::highlightBrush},
    };
    return rows;
}

// Keys are stored in users' settings: they stay as they are, also where they don't match the setting's name.
std::span<const row> mainRows() {
    static const row rows[] = {
        {"setup/scrollDirection", &setup::scrollDirection, true},
        {"setup/mouse", &setup::mouseView, 1},
        {"setup/report", &setup::showReport, 1},
        {"setup/showgrid", &setup::showGrid, true},
        {"setup/displaytext", &setup::displayText, true},
        {"setup/ignoretexttrans", &setup::ignoreTextTrans, false},
        {"setup/displaycellname", &setup::displayCellName, false},
        {"setup/displaycells", &setup::displayCells, true},
        {"setup/displaycellorigin", &setup::displayCellOrigin, false},
        {"setup/layerDockStyle", &setup::layerDockStyle, 2},
        {"setup/depthOfCellrefs", &setup::depthOfCellrefs, 0},
        {"setup/layers/autoDisableUnusedLayers", &setup::autoDisableUnusedLayers, false},

        {"setup/mousecolor", &setup::mouseColor.chosen, QColor(255, 255, 255)},
        {"setup/gridcolor", &setup::gridColor, QColor(100, 100, 100)},
        {"setup/backgroundcolor", &setup::backgroundColor, QColor(0, 0, 0)},
        {"setup/selectcolor", &setup::selectColor.chosen, QColor(255, 255, 255)},
        {"setup/zerocolor", &setup::zeroColor, QColor(200, 200, 200)},
        {"setup/highlightcolor", &setup::highlightColor.chosen, QColor(200, 250, 255)},

        {"font/iteration", &setup::fontIteration, 3},
        {"font/size", &setup::fontSize, 12},
        {"font/font", &setup::font},
        {"default/circular", &setup::circularDefault, 5.0},
        {"default/path/width", &setup::defaultPathWidth, 0},
        {"default/path/cap", &setup::defaultPathCap, 0},
        {"default/text/width", &setup::defaultTextWidth, -10},
        {"default/text/presentation", &setup::defaultTextPresentation, 0},
        {"default/shapeConstraint", &setup::defaultShapeConstraint, 0},
        {"default/bezier", &setup::defaultBezierIteration, 4},
        {"default/polygon/removeNotNeededPoints", &setup::defaultPolygonRemoveNotNeededPoints, true},
        {"default/polygon/fixSelfintersecting", &setup::defaultPolygonFixSelfintersectingPolygons, true},

        {"setup/fileformat/gdsMaxPoints", &setup::gdsMaxPoints, 8191},
        {"setup/fileformat/gdsMultiXYRecord", &setup::gdsMultiXYRecord, false},
        {"setup/fileformat/gdsPad2048", &setup::gdsPad2048, false},
        {"setup/fileformat/gdsStoreLayerNames", &setup::gdsStoreLayerNames, false},
        {"setup/fileformat/gdsMapLayer", &setup::gdsMapLayer, false},
        {"setup/fileformat/gdsAutoMapDatatypes", &setup::gdsAutoMapDatatypes, false},
        {"setup/fileformat/gdsOnlyStoreEnabledLayer", &setup::gdsOnlyStoreEnabledLayer, false},
        {"setup/fileformat/gdsBoxToPolygon", &setup::gdsBoxToPolygon, false},
        {"setup/fileformat/gdsPathToPolygon", &setup::gdsPathToPolygon, false},
        {"setup/fileformat/gdsTextToPolygon", &setup::gdsTextToPolygon, false},
        {"setup/fileformat/gdsBoxToPolygonDefaultWidth", &setup::gdsTextToPolygonDefaultWidth, 0},
        {"setup/fileformat/gdsValidate", &setup::gdsValidate, false},
        {"setup/fileformat/oasisMapLayer", &setup::oasisMapLayer, false},
        {"setup/fileformat/oasisAutoMapDatatypes", &setup::oasisAutoMapDatatypes, false},
        {"setup/fileformat/oasisOnlyStoreEnabledLayer", &setup::oasisOnlyStoreEnabledLayer, false},
        {"setup/fileformat/oasiscircle", &setup::oasisSaveCircle, true},
        {"setup/fileformat/oasisctrapezoid", &setup::oasisSaveCtrapezoid, true},
        {"setup/fileformat/oasistrapezoid", &setup::oasisSaveTrapezoid, true},
        {"setup/fileformat/oasiscblock", &setup::oasisSaveCBlock, false},
        {"setup/fileformat/cifcircle", &setup::cifSaveCircle, true},
        {"setup/fileformat/ciftopcell", &setup::cifTopCell, false},
        {"setup/fileformat/dxfcircle", &setup::dxfSaveCircle, true},
        {"setup/fileformat/dxfUnits", &setup::dxfUnits, 0.0},
        {"setup/fileformat/csvFieldDelimiter", &setup::csvFieldDelimiter, ","},
        {"setup/fileformat/lefBoundaryLayer", &setup::lefCellBoundaryLayer, 0},
        {"setup/fileformat/sourceDatabase", &setup::sourceDatabase, 1e-7},
        {"setup/fileformat/apLamda", &setup::apLamda, 0.2},
        {"setup/fileformat/tldLamda", &setup::tldLamda, 0.2},
        {"setup/fileformat/svgEndOfLine", &setup::svgEndOfLine, 0},
        {"setup/fileformat/epsEndOfLine", &setup::epsEndOfLine, 0},
        {"setup/fileformat/epsScale", &setup::epsScale, 1.0},
        {"setup/fileformat/pixelLayerMap", &setup::pixelLayerMap, 128},
        {"setup/fileformat/pixelColorBits", &setup::pixelColorBits, 4},
        {"setup/fileformat/pixelResolution", &setup::pixelResolution, 0},
        {"setup/fileformat/pixelMethod", &setup::pixelMethod, 0},
        {"setup/fileformat/pixelMinSize", &setup::pixelMinSize, 0.5},
        {"setup/fileformat/pixelSteps", &setup::pixelSteps, 5},
        {"setup/fileformat/pixelInvert", &setup::pixelInvert, false},
        {"setup/fileformat/openAccessCallback", &setup::openAccessCallbackPath, "../scripts/callbacks:callback"},

        {"installation/documentation", &setup::documentationDirectory},
        {"installation/macros", &setup::macroDirectory},
        {"installation/autostartmacro", &setup::autostartMacro},
        {"installation/updateCheck", &setup::updateCheck, true},

        {"netlist/unnamednodes", &setup::netlistUnnamedNodes, "Node_"},
        {"netlist/globalnodes", &setup::netlistGlobalNodes, "^.{1,50}!$"},
        {"netlist/autotrigger", &setup::netlistAutotrigger, true},
        {"netlist/allAsDevice", &setup::netlistExtractAllAsDevice, false},
        {"netlist/importVhdlUpperNames", &setup::netListImportVhdlUpperNames, true},
        {"netlist/useComponentLibrary", &setup::netListImportUseComponentLibrary, true},
        {"netlist/format", &setup::netlistFormat, textMap()},
        {"netlist/formatSub", &setup::netlistSubFormat, textMap()},
        {"netlist/formatSubModel", &setup::netlistSubModelFormat, textMap()},
    };
    return rows;
}

std::span<const row> schematicRows() {
    static const row rows[] = {
        {"schematic/wirecolor", &setup::wireColor, QColor(128, 128, 128)},
        {"schematic/buscolor", &setup::busColor, QColor(44, 30, 199)},
        {"schematic/textcolor", &setup::textColor, QColor(90, 90, 90)},
        {"schematic/pincolor", &setup::pinColor, QColor(180, 0, 0)},
        {"schematic/devicecolor", &setup::deviceColor, QColor(31, 0, 255)},
        {"schematic/instancecolor", &setup::instanceColor, QColor(30, 30, 30)},
    };
    return rows;
}

void read(const QSettings& store, std::span<const row> rows) {
    for (const row& r : rows)
        std::visit(
            [&]<class T>(T* setting) {
                const QVariant standard = r.standard.isValid() ? r.standard : QVariant::fromValue(*setting);
                *setting = store.value(r.key, standard).value<T>();
            },
            r.setting);
}

// As they stand in the store.
QVariantMap allValues(const QString& plugIn) {
    QVariantMap values{{"setup/fileformat/openAccessPlugins", oaAPI::knownPlugins},
                       {"setup/fileformat/openAccessPlugin", plugIn}};
    for (auto rows : {earlyRows(), writtenRows(), mainRows(), schematicRows()})
        for (const row& r : rows)
            std::visit([&](auto* setting) { values[r.key] = QVariant::fromValue(*setting); }, r.setting);
    if (const QString last = filedialog::getLastPath(); !last.isEmpty()) values["netlist/lastPath"] = last;
    return values;
}

}  // namespace

void setup::loadEarlySettings() {
    QSettings store;
    preferedLanguage = store.value("preferedLanguage", "auto").toString();
    setLang(preferedLanguage);
    read(store, earlyRows());
}

void setup::loadSettings() {
    QSettings store;
    read(store, mainRows());
    loadSchematicSettings(&store);
    highlightBrush = 0;

    if (!(circularDefault > 0)) circularDefault = 5.0;
    defaultPathWidth = std::abs(std::max(defaultPathWidth, -INT_MAX));
    if (!openAccessCallbackPath.contains(":callback")) openAccessCallbackPath += ":callback";
    addNetlistFormats();
    oaAPI::setKnownPlugins(store.value("setup/fileformat/openAccessPlugins").toStringList());
    const QString plugIn = store.value("setup/fileformat/openAccessPlugin", "").toString();
    oaAPI::setPluginFilename(plugIn);

    if (const QString last = store.value("netlist/lastPath").toString(); !last.isEmpty()) filedialog::setLastPath(last);
    checkDirs();
    textRender::reset();  // the fonts follow the settings just read
    readStyle();
    knownSettings::remember(allValues(plugIn));
}

void setup::loadSchematicSettings(QSettings* store) {
    if (schematicSettingsLoaded) return;
    schematicSettingsLoaded = true;
    read(*store, schematicRows());
}

void setup::saveSettings() {
    changeSettings([](QSettings& store) { knownSettings::store(store, allValues(oaAPI::getPluginFilename())); });
}
