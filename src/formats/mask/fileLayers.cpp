#include "formats/mask/fileLayers.h"

#include "database/cell.h"
#include "database/cellList.h"
#include "database/element.h"
#include "design/layoutDesign.h"
#include "formats/mask/gds.h"
#include "layers/freeLayer.h"
#include "layers/layers.h"
#include "setup/errorreport.h"
#include "setup/layerTable.h"

#include <QBitArray>

#include <algorithm>
#include <limits>
#include <utility>

fileLayers::fileLayers(bool& m, bool automatic, layoutDesign* d, const designAside& a)
    : mapping(m || automatic), design(d), aside(a), shown(layers::displayedCount()) {
    m = mapping;
    if (automatic)
        startAutomaticMapping();
    else if (mapping)
        startFixedMapping();
}

static QBitArray layersOfOpenDesigns(const designAside& aside) {
    QBitArray taken = workContext::own.layers->elsewhere;
    if (aside.cells) aside.cells->useLayer(&taken);
    return taken;
}

// Who claims a layer of the file beats the one that merely has its number. And where that one stands for another layer
// of the file, a free one is given.
void fileLayers::startFixedMapping() {
    layers::generateLayerMap();
    const QBitArray taken = layersOfOpenDesigns(aside);
    const auto isItself = [](int n) { return layers::num[n].mapToLayer == n && layers::num[n].mapToDatatype < 0; };
    for (int n = layers::count - 1; n >= 0; --n) {
        const layer& l = layers::num[n];
        const bool isFree = isItself(n) && !taken[n] && !isNamedLayer(n) && l.type == layerTypesType::none;
        layers::layerMap[n][256] = isFree ? -1 : 0;
        if (isItself(n)) continue;
        for (int datatype = 0; datatype < 256; ++datatype) {
            const bool isStill = l.mapToLayer == n && l.mapToDatatype == datatype;
            if (std::int16_t& on = layers::layerMap[n][datatype]; on == n && !isStill) on = -1;
        }
        if (l.mapToDatatype >= 0 || !layers::contains(l.mapToLayer) || !isItself(l.mapToLayer)) continue;
        for (int datatype = 0; datatype < 256; ++datatype)
            if (std::int16_t& on = layers::layerMap[l.mapToLayer][datatype]; on == l.mapToLayer) on = std::int16_t(n);
    }
}

// A pair keeps the layer that has been named for it: by the user, or when the file was saved here. What takes all
// datatypes has the plain shapes then, and so has a layer without a name that the file joins. Layers of open designs
// are taken.
void fileLayers::startAutomaticMapping() {
    layers::generateLayerAutoMap(nullptr);
    const QBitArray taken = layersOfOpenDesigns(aside);
    QBitArray own(layers::count);
    if (aside.cells) aside.cells->useLayer(&own);
    for (bool isPair : {false, true})
        for (int n = layers::count - 1; n >= 0; --n) {
            const layer& l = layers::num[n];
            if ((l.mapToDatatype >= 0) != isPair) continue;
            const bool isKept =
                l.type != layerTypesType::none || (isNamedLayer(n) ? isPair || l.namedBy == namer::user : own[n]);
            const int datatype = std::max(l.mapToDatatype, 0);
            if (isKept && layers::contains(l.mapToLayer) && datatype < 256)
                layers::layerMap[l.mapToLayer][datatype] = std::int16_t(n);
            if (isKept || taken[n]) layers::layerMap[n][256] = 0;
        }
}

// A pair that another window's file has brought has the same layer here, but not the name from there.
static int besides(int fileLayer, int datatype) {
    for (int n = 0; n < layers::count; ++n) {
        const layer& there = layers::ofProgram.records[n];
        const bool isSame = there.mapToLayer == fileLayer && there.mapToDatatype == datatype;
        if (!isSame || !workContext::own.layers->elsewhere[n] || isNamedLayer(n)) continue;
        layer& here = layers::num[n];
        here.nameByFile({}, there.pen.color());
        here.mapToLayer = fileLayer;
        here.mapToDatatype = datatype;
        here.name = mappedLayerName(here);
        return n;
    }
    return -1;
}

// Pairs beyond the map are searched in the whole table, so that is done once for each.
int fileLayers::mapped(int layer, int datatype) {
    if (layers::contains(layer) && datatype >= 0 && datatype < 256) {
        std::int16_t& known = layers::layerMap[layer][datatype];
        if (known < 0) known = std::int16_t(besides(layer, datatype));
        if (known >= 0) return layers::layerMap[known][256] = 0, known;
        const int given = layers::mapLayer(layer, datatype);
        for (int d = 0; given && d < 256; ++d)  // which no longer stands for its own number
            if (std::int16_t& on = layers::layerMap[given][d]; on == given && &on != &known) on = -1;
        return given;
    }
    const auto [known, isNew] = beyondMap.try_emplace({layer, datatype}, 0);
    if (isNew) known->second = layers::mapLayer(layer, datatype);
    return known->second;
}

int fileLayers::plain(int layer, int datatype) {
    const class layer& l = layers::at(layer);
    const bool isItself = l.mapToLayer == layer && l.mapToDatatype < 0 && l.namedBy != namer::file;
    const bool isFree = layers::contains(layer) && !workContext::own.layers->elsewhere[layer];
    if (isFree && isItself && datatype == 0 && layers::layerMap[layer][0] < 0)
        layers::layerMap[layer][0] = std::int16_t(layer);
    return mapped(layer, datatype);
}

int fileLayers::find(int layer, int datatype) {
    if (!mapping && layer >= layers::count) {
        constexpr int most = std::numeric_limits<short>::max();
        const int next = layers::count + int(beyondTable.size());
        return beyondTable.try_emplace(layer, std::min(next, most)).first->second;
    }
    const int found = mapping ? mapped(layer, datatype) : layer;
    if (mapping && found == layer && layers::at(found).mapToDatatype < 0) datatypes[std::size_t(found)].add(datatype);
    if (mapping && found == 0 && layer != 0 && layers::at(0).mapToLayer != layer) unmapped.insert({layer, datatype});
    if (found >= shown) ++disabled[found];
    return found;
}

// Also a layer of the table has to move when it stands for another one in the design that the file joins.
void fileLayers::settle() {
    if (std::exchange(settled, true) || mapping) return;
    std::map<int, int>& standsFor = design->fileLayerOf;
    if (!design->firstCell || (beyondTable.empty() && standsFor.empty())) return;
    QBitArray own(layers::count);
    design->firstCell->useLayer(&own);
    QBitArray taken = own;
    if (aside.cells) aside.cells->useLayer(&taken);
    std::map<int, int> homes, targets;
    for (auto [layer, inFile] : standsFor) {
        taken.setBit(layer);
        homes[inFile] = layer;
    }
    const auto place = [&](int number, int inFile) {
        const auto [home, isNew] = homes.try_emplace(inFile, 0);
        if (isNew) home->second = freeLayer(taken, true);
        if (isNew && home->second) {
            taken.setBit(home->second);
            standsFor[home->second] = inFile;
        }
        targets[number] = moved[inFile] = home->second;
    };
    for (int n = 0; n < layers::count; ++n)
        if (own[n] && (homes.contains(n) || standsFor.contains(n))) place(n, n);
    for (auto [inFile, number] : beyondTable) place(number, inFile);
    move(targets);
}

void fileLayers::move(const std::map<int, int>& to) {
    if (to.empty()) return;
    for (cell* c : cellWalk(design->firstCell))
        for (element* e : c->elements()) {
            const auto target = to.find(e->layerNum);
            if (target != to.end()) e->layerNum = short(target->second);
        }
}

void fileLayers::reportTo(errorreport* report) {
    settle();
    for (auto [inFile, layer] : moved) {
        if (layer) {
            report->addItem("Layer(s) of the file lie on free layers. Saving keeps their numbers.",
                            severity::strongWarning, QString("%1 on %2").arg(inFile).arg(layer));
        } else {
            report->addItem("No layer is free for layer(s) of the file. Their shapes are on layer 0.", severity::error,
                            QString::number(inFile));
        }
    }
    for (auto [layer, datatype] : unmapped)
        report->addItem("The layer mapping has no place for layer(s) of the file. Their shapes are on layer 0.",
                        severity::error, QString("%1/%2").arg(layer).arg(datatype));
    for (std::size_t n = 0; n < datatypes.size(); ++n)
        if (datatypes[n].areSeveral)
            report->addItem(
                gds::tr("Shapes with different datatypes lie on one layer. In Setup > Fileformat, \"map layer on "
                        "open/save\" and \"auto map layer/datatype\" part them."),
                severity::information, QString::number(n));
    for (const auto& [layer, shapes] : disabled)
        report->addItem("Disabled layer is used", severity::information, QString::number(layer), shapes);
}
