/*
 * Gives the static settings their first values and lets callers change colours and the highlight
 * brush by number. They are plain shared state: a setter only assigns in memory, without a lock, a
 * redraw or a write to the store. mouseColor, selectColor and highlightColor are set through
 * chosen, which keeps the user's own choice; their readers get a colour worked out against
 * backgroundColor at each read, so the setters may come in any order.
 */
#include "setup/setup.h"

#include <QTranslator>

// What a fresh installation runs with: keys.cpp says where the user's own values are stored.

bool setup::initDone = false;
bool setup::debug = false;
bool setup::loaded = false;
bool setup::schematicSettingsLoaded = false;
bool setup::autostartMacroDone = false;

QString setup::applicationName = "razive";
bool setup::isOffScreenApplication = false;
bool setup::pythonEnabled = true;
bool setup::updateCheck = true;
bool setup::layerGui = true;
bool setup::featureSearch = true;
int setup::iconSize = 16;
// Invalid until start() is called on it: elapsed() means nothing before that.
QElapsedTimer setup::centralTimer;

QString setup::preferedLanguage = "auto";
QString setup::language;
QString setup::currentLang;
QString setup::extraTranslator;
// An application keeps only a pointer to a translator that it has installed, so these three have
// to live as long as the program.
QTranslator setup::t;
QTranslator setup::tqt;
QTranslator setup::tqsci;

QString setup::windowStyle = "razive";
bool setup::showMenuIcons = true;
bool setup::scrollDirection = true;
int setup::mouseView = 1;
int setup::showReport = 1;
bool setup::showGrid = true;
bool setup::displayText = true;
bool setup::ignoreTextTrans = false;
bool setup::displayCellName = false;
bool setup::displayCells = true;
bool setup::displayCellOrigin = false;
int setup::layerDockStyle = 2;
int setup::depthOfCellrefs = 0;
int setup::paintEngine = 1;
bool setup::autoDisableUnusedLayers = false;

// Against this black, the three seenColor defaults below differ by 200 or more in every channel,
// well above the 64 that their conversion asks for.
QColor setup::backgroundColor(0, 0, 0);
seenColor setup::mouseColor(QColor(255, 255, 255));
QColor setup::gridColor(100, 100, 100);
QColor setup::zeroColor(200, 200, 200);
seenColor setup::selectColor(QColor(255, 255, 255));
seenColor setup::highlightColor(QColor(200, 250, 255));
QColor setup::wireColor(128, 128, 128);
QColor setup::busColor(44, 30, 199);
QColor setup::textColor(90, 90, 90);
QColor setup::pinColor(180, 0, 0);
QColor setup::deviceColor(31, 0, 255);
QColor setup::instanceColor(30, 30, 30);
int setup::highlightBrush = 0;

QString setup::font;
// Three halvings cut one curve of a letter into 2 * 2 * 2 = 8 pieces.
int setup::fontIteration = 3;
int setup::fontSize = 12;
// A full circle gets 360 / 5 = 72 points; half the angle doubles them.
double setup::circularDefault = 5.0;
int setup::defaultPathWidth = 0;
int setup::defaultPathCap = 0;
// Below zero, so new texts are 10 pixels at every zoom, not 10 database units.
int setup::defaultTextWidth = -10;
int setup::defaultTextPresentation = 0;
int setup::defaultShapeConstraint = 0;
int setup::defaultBezierIteration = 4;
bool setup::defaultPolygonRemoveNotNeededPoints = true;
bool setup::defaultPolygonFixSelfintersectingPolygons = true;

int setup::gdsMaxPoints = 8191;
bool setup::gdsMultiXYRecord = false;
bool setup::gdsPad2048 = false;
bool setup::gdsStoreLayerNames = false;
bool setup::gdsMapLayer = false;
bool setup::gdsAutoMapDatatypes = false;
bool setup::gdsOnlyStoreEnabledLayer = false;
bool setup::gdsBoxToPolygon = false;
bool setup::gdsPathToPolygon = false;
bool setup::gdsTextToPolygon = false;
bool setup::gdsValidate = false;
int setup::gdsTextToPolygonDefaultWidth = 0;
bool setup::oasisMapLayer = false;
bool setup::oasisAutoMapDatatypes = false;
bool setup::oasisOnlyStoreEnabledLayer = false;
bool setup::oasisSaveCircle = true;
bool setup::oasisSaveCtrapezoid = true;
bool setup::oasisSaveTrapezoid = true;
bool setup::oasisSaveCBlock = false;
bool setup::cifSaveCircle = true;
bool setup::cifTopCell = false;
bool setup::dxfSaveCircle = true;
double setup::dxfUnits = 0.0;
QString setup::csvFieldDelimiter = ",";
int setup::lefCellBoundaryLayer = 0;
double setup::sourceDatabase = 1e-7;
double setup::apLamda = 0.2;
double setup::tldLamda = 0.2;
int setup::svgEndOfLine = 0;
int setup::epsEndOfLine = 0;
double setup::epsScale = 1.0;
int setup::pixelLayerMap = 128;
int setup::pixelColorBits = 4;
// Neither a positive resolution nor -1, so one pixel becomes one user unit.
int setup::pixelResolution = 0;
int setup::pixelMethod = 0;
double setup::pixelMinSize = 0.5;
int setup::pixelSteps = 5;
bool setup::pixelInvert = false;
// Two folders: "../scripts/callbacks" and "callback".
QString setup::openAccessCallbackPath = "../scripts/callbacks:callback";

QString setup::documentationDirectory;
QString setup::macroDirectory;
QString setup::autostartMacro;

QString setup::netlistUnnamedNodes = "Node_";
// One to 50 characters and then a closing exclamation mark: "vdd!" is global, while "vdd" and a
// lone "!" are not.
QString setup::netlistGlobalNodes = "^.{1,50}!$";
bool setup::netlistAutotrigger = true;
bool setup::netlistExtractAllAsDevice = false;
bool setup::netListImportVhdlUpperNames = true;
bool setup::netListImportUseComponentLibrary = true;
// The three maps start empty; addNetlistFormats() fills in only the built-in templates that are
// missing, so an entry that is already there stays.
QMap<QString, QVariant> setup::netlistFormat;
QMap<QString, QVariant> setup::netlistSubFormat;
QMap<QString, QVariant> setup::netlistSubModelFormat;

// Here and in the setters below each part has to be within 0 to 255: for any other, such as 256,
// setRgb() leaves an invalid colour.
void setup::setBackgroundColor(int red, int green, int blue) { backgroundColor.setRgb(red, green, blue); }
void setup::setMouseColor(int red, int green, int blue) { mouseColor.chosen.setRgb(red, green, blue); }
void setup::setGridColor(int red, int green, int blue) { gridColor.setRgb(red, green, blue); }
void setup::setZeroColor(int red, int green, int blue) { zeroColor.setRgb(red, green, blue); }
void setup::setSelectColor(int red, int green, int blue) { selectColor.chosen.setRgb(red, green, blue); }
void setup::setHighlightColor(int red, int green, int blue) { highlightColor.chosen.setRgb(red, green, blue); }
void setup::setWireColor(int red, int green, int blue) { wireColor.setRgb(red, green, blue); }
void setup::setBusColor(int red, int green, int blue) { busColor.setRgb(red, green, blue); }
void setup::setTextColor(int red, int green, int blue) { textColor.setRgb(red, green, blue); }
void setup::setDeviceColor(int red, int green, int blue) { deviceColor.setRgb(red, green, blue); }
void setup::setInstanceColor(int red, int green, int blue) { instanceColor.setRgb(red, green, blue); }
void setup::setPinColor(int red, int green, int blue) { pinColor.setRgb(red, green, blue); }
void setup::setHighlightBrush(int style) { highlightBrush = style; }

#include "moc_setup.cpp"
