#pragma once

#include "database/workContext.h"
#include "layers/layer.h"

#include <QObject>

#include <algorithm>
#include <cstddef>
#include <cstdint>
#include <iterator>
#include <vector>

class QBitArray;
class layoutDesign;

// The records, with what is derived from them.
struct layerTable {
    static constexpr int count = 1024;
    layer records[count];
    std::vector<layer> known;  // as they were when somebody has last looked what was set
    std::uint32_t colors[count], surroundColors[count];
    std::int16_t fileMap[count][257];
    bool isCopy = false;       // for a picture or a file
    bool opensBundle = false;  // whose text has told of layers
};

// The layers of the design that the calling thread works for (layersOfDesign), with the lookups, the colours and the
// file layer map derived from them. Everything is static.
//
// A layer number that comes from a file, a macro or an element can lie outside 0 to 1023. Such numbers go through at(),
// getNum() or the operations below, never straight into num.
class layers : public QObject {
    Q_OBJECT
 public:
    static constexpr int count = layerTable::count;
    using table = layerTable;
    // The user's: designs begin with it, and the settings store it. It outlives them all.
    static union lasting {
        lasting() : table() {}
        ~lasting() {}
        layerTable table;
    } users;
    static constexpr table& ofProgram = users.table;

    // An array of the table that the calling thread works with.
    template <auto part>
    struct partInUse {
        auto& operator[](std::ptrdiff_t n) const { return (workContext::own.layers->*part)[n]; }
        auto* begin() const { return std::begin(workContext::own.layers->*part); }
        auto* end() const { return std::end(workContext::own.layers->*part); }
    };

    static int layerMax() { return count; }
    static bool contains(int number) { return number >= 0 && number < count; }

    static constexpr partInUse<&table::records> num{};
    static int
        displayedLayers;  // how many layers, from 0, the layer tools offer; scripts and settings may say anything
    static int displayedCount() { return std::clamp(displayedLayers, 0, count); }

    // The record for reading; outside the table a default record: visible, enabled, not locked, red.
    static const layer& at(int number) { return contains(number) ? num[number] : outside; }
    // The record for writing. Outside the table what is written is forgotten.
    static layer* getNum(int number);

    // Gives every record its number as name and its default colour.
    layers();

    // --- Lookup ---

    static int findLayer(QString name);      // as files call it, else as the user does, in use if possible; or -1
    static int unusedLayer();                // the highest layer without technology type, else 0
    static int bestColor(QColor color);      // the enabled layer nearest in colour, else 0
    static int bestColorUsed(QColor color);  // the same among the displayed layers

    // --- States ---

    static void showAllLayer();
    static void hideAllLayer();
    static void enableAllLayer();
    static void disableAllLayer();
    static void reset3dView();
    static void disableUnusedLayers(layoutDesign* field);  // enables the layers that the design uses, disables the rest
    static void hideUnusedLayers(layoutDesign* field);     // shows the layers that the design uses, hides the rest
    static void hideCurrentUnusedLayers(layoutDesign* field);  // the same for the current cell and what it places

    // --- Colours of the painters ---

    // 0xRRGGBB below a rank in the top byte, which grows with the layer's 3D level and is never 0.
    static constexpr partInUse<&table::colors> layerColor{};
    static constexpr partInUse<&table::surroundColors> layerColorSurroundView{};  // half way to the background colour
    static void calLayerColor();
    static void calLayerColorSurroundView();

    // --- GDSII and OASIS layers ---

    // Row r, columns 0 to 255: the layer for file layer r and that datatype, -1 while none is assigned. Column 256:
    // -1 while layer r may be handed out.
    static constexpr partInUse<&table::fileMap> layerMap{};
    static void generateLayerMap();                         // fixed, from the mapping fields of the records
    static void generateLayerAutoMap(layoutDesign* field);  // a free layer for each new pair; field may be null
    static int mapLayer(int fileLayer, int datatype);
    static int mapLayer2(int fileLayer, int datatype);  // pairs beyond the map

    // --- Technology ---

    static void technologyLayerRemoveAll();
    static void technologyLayerAdd(int number, int type);
    static void technologyLayerSetParameter(int number, int index, int value);
    static int technologyLayerConductorSize(int number);      // -1 for a layer that is no conductor
    static int technologyLayerConductorSpaceing(int number);  // likewise
    static int levelOf(int number) { return at(number).getTypeParameter(0); }
    static int maxLevel();                // -1 without technology layers
    static int findLevel(int level);      // the layer of a level, else the global via, else -1
    static int globalVia();               // the via layer that connects every pair of neighbouring conductors, or -1
    static QList<int> conductorLayers();  // from the highest layer number down
    static QList<int> viaLevels();        // from the highest level down
    static void checkLayer();             // renumbers the levels without gaps, in their order
    static void technologyLevelFrom3d();  // renumbers the levels in the order of the 3D heights

    // --- Saving the setup ---

    static void saveTechnologySetting();
    static void loadTechnologySetting();
    // The macro statements that rebuild the technology of the layers from first to last, both included.
    static QString saveTechnologyLayerMacro(int first, int last);
    // Both write a macro file and report to the design's window, or show the report when field is null. extra is macro
    // text placed before the closing brace.
    static void writeLayerMacro(int first, int last, QString fileName, QString extra, layoutDesign* field);
    static void write3dSetupMacro(QString fileName, layoutDesign* field);

 private:
    static const layer outside;
};
