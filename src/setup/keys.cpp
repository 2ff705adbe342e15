/*
 * Ties the keys of the settings store to the variables that hold the settings, by tables of rows
 * that serve reading and writing alike. loadEarlySettings() reads the few that are needed first,
 * and loadSettings() the others; it then corrects some values and hands a snapshot of all to
 * knownSettings. saveSettings() builds the same kind of snapshot from the present values, and
 * knownSettings writes what differs from the earlier one. Loading therefore has to come before
 * saving: with nothing remembered, each stored value would be overwritten.
 */
#include "setup/setup.h"

#include "fileio/filedialog.h"
#include "layers/layers.h"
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

// A setting and its place in the store. A fresh installation runs with the value that it has before anything is loaded.
struct row {
    // Only the pointer is kept, so it has to be a string literal or something else that lives as
    // long as the table.
    const char* key;
    // The type of the pointer selects the type a stored value is converted to, and the one it is
    // written with. A setting of another type needs a further alternative here.
    std::variant<bool*, int*, double*, QString*, QColor*, textMap*> setting;
    // Copied from the variable when the row is built, so this member has to stay behind the one it
    // reads. A table that is built after its variables have changed would take the changed values
    // as standards.
    QVariant standard = std::visit([](auto* s) { return QVariant::fromValue(*s); }, setting);
};

// Read before anything is shown.
std::span<const row> earlyRows() {
    // Built at the first call. read() receives its rows as an argument, so the standards are taken
    // before it assigns the first variable.
    static const row rows[] = {
        {"setup/paintEngine", &setup::paintEngine},
        {"setup/showMenuIcons", &setup::showMenuIcons},
        {"setup/layers/displayedLayers", &layers::displayedLayers},
    };
    // The span points into the static array and so stays valid after the return.
    return rows;
}

// Only written here: the language and the style have their own readers, and highlights start unfilled every time.
std::span<const row> writtenRows() {
    // The standards of these rows go unused, as read() is not called with them.
    static const row rows[] = {
        {"preferedLanguage", &setup::preferedLanguage},
        {"setup/style", &setup::windowStyle},
        {"setup/highlightbrush", &setup::highlightBrush},
    };
    return rows;
}

// Keys are stored in users' settings: they stay as they are, also where they don't match the setting's name.
std::span<const row> mainRows() {
    // One line here is enough to have a setting read, remembered and saved. A key must not come
    // twice: both variables would be read from it, but allValues() would keep only the value of
    // the later row.
    static const row rows[] = {
        {"setup/scrollDirection", &setup::scrollDirection},
        {"setup/mouse", &setup::mouseView},
        {"setup/report", &setup::showReport},
        {"setup/showgrid", &setup::showGrid},
        {"setup/displaytext", &setup::displayText},
        {"setup/ignoretexttrans", &setup::ignoreTextTrans},
        {"setup/displaycellname", &setup::displayCellName},
        {"setup/displaycells", &setup::displayCells},
        {"setup/displaycellorigin", &setup::displayCellOrigin},
        {"setup/layerDockStyle", &setup::layerDockStyle},
        {"setup/depthOfCellrefs", &setup::depthOfCellrefs},
        {"setup/layers/autoDisableUnusedLayers", &setup::autoDisableUnusedLayers},

        {"setup/mousecolor", &setup::mouseColor.chosen},
        {"setup/gridcolor", &setup::gridColor},
        {"setup/backgroundcolor", &setup::backgroundColor},
        {"setup/selectcolor", &setup::selectColor.chosen},
        {"setup/zerocolor", &setup::zeroColor},
        {"setup/highlightcolor", &setup::highlightColor.chosen},

        {"font/iteration", &setup::fontIteration},
        {"font/size", &setup::fontSize},
        {"font/font", &setup::font},
        {"default/circular", &setup::circularDefault},
        {"default/path/width", &setup::defaultPathWidth},
        {"default/path/cap", &setup::defaultPathCap},
        {"default/text/width", &setup::defaultTextWidth},
        {"default/text/presentation", &setup::defaultTextPresentation},
        {"default/shapeConstraint", &setup::defaultShapeConstraint},
        {"default/bezier", &setup::defaultBezierIteration},
        {"default/polygon/removeNotNeededPoints", &setup::defaultPolygonRemoveNotNeededPoints},
        {"default/polygon/fixSelfintersecting", &setup::defaultPolygonFixSelfintersectingPolygons},

        {"setup/fileformat/gdsMaxPoints", &setup::gdsMaxPoints},
        {"setup/fileformat/gdsMultiXYRecord", &setup::gdsMultiXYRecord},
        {"setup/fileformat/gdsPad2048", &setup::gdsPad2048},
        {"setup/fileformat/gdsStoreLayerNames", &setup::gdsStoreLayerNames},
        {"setup/fileformat/gdsMapLayer", &setup::gdsMapLayer},
        {"setup/fileformat/gdsAutoMapDatatypes", &setup::gdsAutoMapDatatypes},
        {"setup/fileformat/gdsOnlyStoreEnabledLayer", &setup::gdsOnlyStoreEnabledLayer},
        {"setup/fileformat/gdsBoxToPolygon", &setup::gdsBoxToPolygon},
        {"setup/fileformat/gdsPathToPolygon", &setup::gdsPathToPolygon},
        {"setup/fileformat/gdsTextToPolygon", &setup::gdsTextToPolygon},
        {"setup/fileformat/gdsBoxToPolygonDefaultWidth", &setup::gdsTextToPolygonDefaultWidth},
        {"setup/fileformat/gdsValidate", &setup::gdsValidate},
        {"setup/fileformat/oasisMapLayer", &setup::oasisMapLayer},
        {"setup/fileformat/oasisAutoMapDatatypes", &setup::oasisAutoMapDatatypes},
        {"setup/fileformat/oasisOnlyStoreEnabledLayer", &setup::oasisOnlyStoreEnabledLayer},
        {"setup/fileformat/oasiscircle", &setup::oasisSaveCircle},
        {"setup/fileformat/oasisctrapezoid", &setup::oasisSaveCtrapezoid},
        {"setup/fileformat/oasistrapezoid", &setup::oasisSaveTrapezoid},
        {"setup/fileformat/oasiscblock", &setup::oasisSaveCBlock},
        {"setup/fileformat/cifcircle", &setup::cifSaveCircle},
        {"setup/fileformat/ciftopcell", &setup::cifTopCell},
        {"setup/fileformat/dxfcircle", &setup::dxfSaveCircle},
        {"setup/fileformat/dxfUnits", &setup::dxfUnits},
        {"setup/fileformat/csvFieldDelimiter", &setup::csvFieldDelimiter},
        {"setup/fileformat/lefBoundaryLayer", &setup::lefCellBoundaryLayer},
        {"setup/fileformat/sourceDatabase", &setup::sourceDatabase},
        {"setup/fileformat/apLamda", &setup::apLamda},
        {"setup/fileformat/tldLamda", &setup::tldLamda},
        {"setup/fileformat/svgEndOfLine", &setup::svgEndOfLine},
        {"setup/fileformat/epsEndOfLine", &setup::epsEndOfLine},
        {"setup/fileformat/epsScale", &setup::epsScale},
        {"setup/fileformat/pixelLayerMap", &setup::pixelLayerMap},
        {"setup/fileformat/pixelColorBits", &setup::pixelColorBits},
        {"setup/fileformat/pixelResolution", &setup::pixelResolution},
        {"setup/fileformat/pixelMethod", &setup::pixelMethod},
        {"setup/fileformat/pixelMinSize", &setup::pixelMinSize},
        {"setup/fileformat/pixelSteps", &setup::pixelSteps},
        {"setup/fileformat/pixelInvert", &setup::pixelInvert},
        {"setup/fileformat/openAccessCallback", &setup::openAccessCallbackPath},

        {"installation/documentation", &setup::documentationDirectory},
        {"installation/macros", &setup::macroDirectory},
        {"installation/autostartmacro", &setup::autostartMacro},
        {"installation/updateCheck", &setup::updateCheck},

        {"netlist/unnamednodes", &setup::netlistUnnamedNodes},
        {"netlist/globalnodes", &setup::netlistGlobalNodes},
        {"netlist/autotrigger", &setup::netlistAutotrigger},
        {"netlist/allAsDevice", &setup::netlistExtractAllAsDevice},
        {"netlist/importVhdlUpperNames", &setup::netListImportVhdlUpperNames},
        {"netlist/useComponentLibrary", &setup::netListImportUseComponentLibrary},
        {"netlist/format", &setup::netlistFormat},
        {"netlist/formatSub", &setup::netlistSubFormat},
        {"netlist/formatSubModel", &setup::netlistSubModelFormat},
    };
    return rows;
}

// Apart from the main rows because loadSchematicSettings() reads them once at most, while the
// others are read again by each loadSettings().
std::span<const row> schematicRows() {
    static const row rows[] = {
        {"schematic/wirecolor", &setup::wireColor},     {"schematic/buscolor", &setup::busColor},
        {"schematic/textcolor", &setup::textColor},     {"schematic/pincolor", &setup::pinColor},
        {"schematic/devicecolor", &setup::deviceColor}, {"schematic/instancecolor", &setup::instanceColor},
    };
    return rows;
}

// A missing key gives the standard. A stored value that can't be converted gives an empty one of
// the type instead: the text "abc" for an int becomes 0, not the standard.
void read(const QSettings& store, std::span<const row> rows) {
    for (const row& r : rows)
        std::visit([&]<class T>(T* setting) { *setting = store.value(r.key, r.standard).value<T>(); }, r.setting);
}

// As they stand in the store, with those that others keep.
QVariantMap allValues(QVariantMap values) {
    // The rows come after the values handed in, so a row wins where both have the same key.
    for (auto rows : {earlyRows(), writtenRows(), mainRows(), schematicRows()})
        for (const row& r : rows)
            std::visit([&](auto* setting) { values[r.key] = QVariant::fromValue(*setting); }, r.setting);
    // Without a path the key stays out of the map, and since knownSettings::store() only visits
    // keys of the map, a stored path survives.
    if (const QString last = filedialog::getLastPath(); !last.isEmpty()) values["netlist/lastPath"] = last;
    return values;
}

}  // namespace

// Nothing is remembered yet: loadSettings() does that later for these rows too, with the values
// they have by then. A change made between the two calls thus counts as read, and a save leaves
// the stored value alone.
void setup::loadEarlySettings() {
    QSettings store;
    preferedLanguage = store.value("preferedLanguage", "auto").toString();
    setLang(preferedLanguage);
    read(store, earlyRows());
}

// The snapshot has to come last. It holds the corrected values, so a correction alone doesn't
// alter the store: a stored path width of -200 is used and remembered as 200, and a save leaves
// the -200 there.
void setup::loadSettings() {
    QSettings store;
    read(store, mainRows());
    loadSchematicSettings(&store);
    highlightBrush = 0;

    // Written as a negation so that NaN, for which each comparison is false, gets 5.0 as well as
    // zero and negative values.
    if (!(circularDefault > 0)) circularDefault = 5.0;
    // The absolute value of INT_MIN doesn't fit into an int, so it is raised by one first and ends
    // as INT_MAX.
    defaultPathWidth = std::abs(std::max(defaultPathWidth, -INT_MAX));
    // The test keeps a second load from adding the suffix again.
    if (!openAccessCallbackPath.contains(":callback")) openAccessCallbackPath += ":callback";
    addNetlistFormats();
    // The rows don't cover these values, so they are passed on to the snapshot below; without them
    // there, the first save would write them all.
    const QVariantMap plugIns = loadPlugInSettings(store);

    if (const QString last = store.value("netlist/lastPath").toString(); !last.isEmpty()) filedialog::setLastPath(last);
    checkDirs();
    textRender::reset();  // the fonts follow the settings just read
    readStyle();
    knownSettings::remember(allValues(plugIns));
}

// A later call changes nothing, even with another store, so colours changed during the session
// survive a repeated loadSettings().
void setup::loadSchematicSettings(QSettings* store) {
    if (schematicSettingsLoaded) return;
    schematicSettingsLoaded = true;
    read(*store, schematicRows());
}

// The values are collected when the callback runs, and plugInSettings() contributes the
// counterpart of what loadPlugInSettings() returned at loading.
void setup::saveSettings() {
    changeSettings([](QSettings& store) { knownSettings::store(store, allValues(plugInSettings())); });
}
