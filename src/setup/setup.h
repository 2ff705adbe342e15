#pragma once

#include "setup/seenColor.h"

#include <QColor>
#include <QElapsedTimer>
#include <QMap>
#include <QObject>
#include <QString>
#include <QStringList>
#include <QVariant>

class QSettings;
class QTranslator;
class razive;
class schematic;
class textEdit;

// All settings of the program, as static members that every subsystem reads directly. The tables in keys.cpp tie
// them to their places in the settings store. Values are in force from the first window on (init()); a change counts
// from the next time the setting is read and is stored when a layout or schematic window closes.
//
// Texts, lists and maps change under the preferences dialog and macros: an operation beside the GUI thread copies those
// that it needs when it starts.
class setup : public QObject {
    Q_OBJECT
 public:
    explicit setup(QObject* parent = nullptr, const char* = nullptr) : QObject(parent) {}

    // --- Start and store ---

    // Prepares the process once: store, style, language, layer table, settings. Everything that can come first calls
    // it.
    static void init();
    static void setOrganization();                  // under which names settings are stored
    static QString readStyle();                     // the stored widget style, also into windowStyle
    static bool installStyle(const QString& name);  // false for a name that nobody knows: the present style stays
    static void loadEarlySettings();                // language, painting and menus, before anything is shown
    static void loadSettings();                     // everything else
    static void saveSettings();                     // all settings that belong to no window
    static void checkDirs();         // finds the macro and documentation folders when the stored ones are gone
    static QString programFolder();  // also before there is an application object

    // A new window takes its stored place, size and tool bars; a closing one stores them. The layout window stores the
    // layer table, too; the schematic window brings the schematic colours.
    static void loadSettings(razive* window);
    static void saveSettings(razive* window);
    static void loadSettings(schematic* window);
    static void saveSettings(schematic* window);
    static void loadSettings(textEdit* window);
    static void saveSettings(textEdit* window);
    static void loadSchematicSettings(QSettings* store);

    // The files of OpenAccess plug-ins, which the bridge to them keeps: as they were stored, and as they are to be.
    static QVariantMap loadPlugInSettings(const QSettings& store);
    static QVariantMap plugInSettings();

    static int getViewMode();  // of new layout windows: 1 full, 2 reduced, 3 basic, 4 viewer, 5 custom
    static void setViewMode(int mode);

    static bool initDone;
    static bool debug;   // write diagnostic lines to standard output
    static bool loaded;  // a layout window has the layer table: it is the user's from then on
    static bool schematicSettingsLoaded;
    static bool autostartMacroDone;

    // --- The program and its surroundings ---

    static QString applicationName;
    static constexpr char buildDate[] = "20140405";
    // Web addresses of the maker. An empty one means that there is none.
    static constexpr char webDomain[] = "";
    static constexpr char webAddress[] = "";
    static constexpr char changeLogAddress[] = "";
    static void releaseNotes();  // shows the change log of this build in the browser

    static bool isOffScreenApplication;  // new layout windows stay hidden
    static bool pythonEnabled;           // Python files count as macros
    static bool updateCheck;
    static bool layerGui;               // layout windows get the layer dock
    static bool featureSearch;          // the mouse help offers the feature search
    static int iconSize;                // pixels
    static QElapsedTimer centralTimer;  // of diagnostics; an operation that needs its time keeps its own
    // The coding in which 8-bit texts are read when their format doesn't name one: Latin-1 until a macro or script
    // chooses another, and where a text isn't in that. Nothing is written in it: the next session doesn't know it.
    static void setCodec(QString name);
    static QString fromBytes(QByteArrayView text);

    // --- Language ---

    static QString preferedLanguage;  // "auto" or a language name
    static QString language;          // code of the language whose texts are installed; empty: English
    static QString currentLang;       // code of the language in effect
    static QString extraTranslator;   // an additional catalogue that the host installed
    static QTranslator t;             // the program's texts
    static QTranslator tqt;           // Qt's
    static QTranslator tqsci;         // the text editor component's
    static void setLang(QString language);
    static QString languageToShort(QString name);
    static QString languageToLong(QString code);
    static QStringList translatorPath();  // where catalogues are looked for

    // --- Windows and canvas ---

    static QString windowStyle;  // "razive" or a style name of Qt
    static bool showMenuIcons;
    static bool scrollDirection;  // false swaps the scroll commands
    static int mouseView;         // marker at the mouse: 0 point, 1 cross, 2 lines, 3 dual cross
    static int showReport;        // reports open up to this severity: -1 never, 1 errors, 5 always
    static bool showGrid;
    static bool displayText;
    static bool ignoreTextTrans;  // texts are drawn upright
    static bool displayCellName;
    static bool displayCells;  // references show their contents
    static bool displayCellOrigin;
    static int layerDockStyle;            // 0 automatic, 1 blocks, 2 list
    static int depthOfCellrefs;           // 0: no limit
    static int paintEngine;               // 1 transparent, 2 sorted by 3D level, else unsorted
    static bool autoDisableUnusedLayers;  // after loading a design

    // --- Colours ---

    static QColor backgroundColor, gridColor, zeroColor;
    static seenColor mouseColor, selectColor, highlightColor;
    static QColor wireColor, busColor, textColor, pinColor, deviceColor, instanceColor;  // schematic
    static int highlightBrush;  // fill style of highlighted shapes
    static void setBackgroundColor(int red, int green, int blue);
    static void setMouseColor(int red, int green, int blue);
    static void setGridColor(int red, int green, int blue);
    static void setZeroColor(int red, int green, int blue);
    static void setSelectColor(int red, int green, int blue);
    static void setHighlightColor(int red, int green, int blue);
    static void setWireColor(int red, int green, int blue);
    static void setBusColor(int red, int green, int blue);
    static void setTextColor(int red, int green, int blue);
    static void setDeviceColor(int red, int green, int blue);
    static void setInstanceColor(int red, int green, int blue);
    static void setPinColor(int red, int green, int blue);
    static void setHighlightBrush(int style);

    // --- Texts and new shapes; lengths in database units ---

    static QString font;            // a font file, or the digit of a built-in font
    static int fontIteration;       // halvings of a curve of a letter
    static int fontSize;            // pixels, of information texts in the canvas
    static double circularDefault;  // degrees between the points of circles and arcs, above 0 once loaded
    static int defaultPathWidth;
    static int defaultPathCap;           // 0 none, 1 round, 2 square
    static int defaultTextWidth;         // negative: pixels at every zoom
    static int defaultTextPresentation;  // bits 0, 1: left, centre, right; bits 2, 3: top, middle, bottom
    static int defaultShapeConstraint;   // 0 none, 1 steps of 5 degrees, 2 of 45, 3 of 90
    static int defaultBezierIteration;
    static bool defaultPolygonRemoveNotNeededPoints;
    static bool defaultPolygonFixSelfintersectingPolygons;

    // --- File formats ---

    static int gdsMaxPoints;
    static bool gdsMultiXYRecord, gdsPad2048, gdsStoreLayerNames, gdsMapLayer, gdsAutoMapDatatypes;
    static bool gdsOnlyStoreEnabledLayer, gdsBoxToPolygon, gdsPathToPolygon, gdsTextToPolygon, gdsValidate;
    static int gdsTextToPolygonDefaultWidth;  // of texts without a size of their own; 0 leaves them texts
    static bool oasisMapLayer, oasisAutoMapDatatypes, oasisOnlyStoreEnabledLayer;
    static bool mapsLayers() { return gdsMapLayer || oasisMapLayer; }
    static bool oasisSaveCircle, oasisSaveCtrapezoid, oasisSaveTrapezoid, oasisSaveCBlock;
    static bool cifSaveCircle, cifTopCell;
    static bool dxfSaveCircle;
    static double dxfUnits;  // metres; 0 or less: user units
    static QString csvFieldDelimiter;
    static int lefCellBoundaryLayer;
    static double sourceDatabase;  // metres
    static double apLamda;         // user units
    static double tldLamda;        // micrometres
    static int svgEndOfLine;       // 1 LF, else CR LF
    static int epsEndOfLine;       // likewise
    static double epsScale;
    static int pixelLayerMap;  // first layer for new colours; negative: the nearest existing colours
    static int pixelColorBits;
    static int pixelResolution;  // pixels per metre; -1 as the picture says; else one pixel per user unit
    static int pixelMethod;      // 0 colours to layers, else grey scale with dithering
    static double pixelMinSize;  // fraction of a pixel
    static int pixelSteps;
    static bool pixelInvert;                // shapes stand for the black pixels
    static QString openAccessCallbackPath;  // folders separated by ":"

    // --- Installation ---

    static QString documentationDirectory;
    static QString macroDirectory;
    static QString autostartMacro;

    // --- Netlists ---

    static QString netlistUnnamedNodes;  // prefix of generated names
    static QString netlistGlobalNodes;   // regular expression
    static bool netlistAutotrigger;
    static bool netlistExtractAllAsDevice;
    static bool netListImportVhdlUpperNames;
    static bool netListImportUseComponentLibrary;
    // Templates by format name: of a whole netlist, of a sub-circuit's call, of its definition.
    static QMap<QString, QVariant> netlistFormat, netlistSubFormat, netlistSubModelFormat;
    static QStringList netlistFormats();
    static QString getNetlistFormat(QString name);  // empty when there is none; likewise below
    static QString getNetlistSubFormat(QString name);
    static QString getNetlistSubModelFormat(QString name);
    static void setNetlistFormat(QString name, QString text);
    static void setNetlistSubFormat(QString name, QString text);
    static void setNetlistSubModelFormat(QString name, QString text);

 private:
    static void addNetlistFormats();  // the built-in ones that are missing
};
