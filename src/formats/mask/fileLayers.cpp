#include "formats/mask/fileLayers.h"

#include "database/cell.h"
#include "database/cellList.h"
#include "database/element.h"
#include "design/layoutDesign.h"
#include "formats/mask/gds.h"
#include "layers/freeLayer.h"
#include "layers/layers.h"
#include "layers/layersOfDesign.h"
#include "layers/namesOfFiles.h"
#include "setup/errorreport.h"
#include "setup/layerTable.h"
#include "setup/notice.h"
#include "setup/setup.h"

#include <QBitArray>

#include <algorithm>
#include <limits>
#include <utility>

// A design stands for pairs where layers of it have numbers in masks that aren't their own. What joins it finds them by
// these, also from a format that isn't mapped.
static bool standsForPairs(const QBitArray& used) {
    for (int n = 0; setup::mapsLayers() && n < used.size(); ++n)
        if (const layer& l = layers::num[n]; used[n] && l.isMapped && l.mapToLayer != n) return true;
    return false;
}

// A bundle has told of each layer in its text. Datatypes that share one there share it here, too.
static bool opensBundle() { return workContext::own.layers->opensBundle; }

fileLayers::fileLayers(bool& m, bool automatic, layoutDesign* d, cellList* joined, const QString& mask)
    : design(d), before(layersIn(joined)), shown(layers::displayedCount()) {
    m |= automatic;
    mapping = m || standsForPairs(before);
    if (!opensBundle() && (automatic || (mapping && !m && mapsPairs())))
        startAutomaticMapping(joined);
    else if (mapping)
        startFixedMapping();
    if (mapping) preferRoles(mask);
}

static bool isItself(int n) { return layers::num[n].mapToLayer == n && layers::num[n].mapToDatatype < 0; }

bool fileLayers::isSpare(int n) const {
    return isItself(n) && !before[n] && !isNamedLayer(n) && layers::num[n].type == layerTypesType::none;
}

// Who claims a layer of the file beats the one that merely has its number. A layer of the file whose number stands for
// another one gets a free layer when all others are known.
void fileLayers::startFixedMapping() {
    layers::generateLayerMap();
    for (int n = layers::count - 1; n >= 0; --n) {
        const layer& l = layers::num[n];
        layers::layerMap[n][256] = !design && isSpare(n) ? -1 : 0;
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

static bool hasRole(int n) { return layers::num[n].type != layerTypesType::none; }

// What the text of a bundle says of its layers comes before what only the user's table has.
static bool comesFirstInBundle(int n, int other) {
    if (!layers::num[n].isNamed) return false;
    return layers::num[other].isNamed ? !isItself(n) && isItself(other) : hasRole(n) || !isItself(n);
}

// Rules and connections look for the shapes where the technology has its conductors and vias, not on a film that has
// their number. But a mask that was saved here has them where they were, and one of others where a pair is claimed.
void fileLayers::preferRoles(const QString& mask) {
    const std::map<int, layer> saved = namesOfFiles::of(mask);
    const auto hadShapes = [&](int n) {
        const auto found = saved.find(n);
        return found != saved.end() && found->second.isMapped &&
               pairInMasks(found->second) == pairInMasks(layers::num[n]);
    };
    const auto comesFirst = [&](int n, int other) {
        if (design && opensBundle()) return comesFirstInBundle(n, other);
        const bool had = hadShapes(n), areAlike = layers::num[n].mapToDatatype == layers::num[other].mapToDatatype;
        if (had != hadShapes(other)) return had;
        return hasRole(n) && !hasRole(other) && (had || areAlike || !design);
    };
    for (int n = layers::count - 1; n >= 0; --n) {
        const layer& l = layers::num[n];
        if (!layers::contains(l.mapToLayer)) continue;
        for (int datatype = 0; datatype < 256; ++datatype) {
            std::int16_t& on = layers::layerMap[l.mapToLayer][datatype];
            const bool isOwn = l.mapToDatatype < 0 || l.mapToDatatype == datatype;
            if (!isOwn || on == n || !layers::contains(on)) continue;
            if (pairInMasks(layers::num[on]) == pairInMasks(l) && comesFirst(n, on)) on = std::int16_t(n);
        }
    }
}

// A pair keeps the layer that the design has for it, else the one that the user has named for it. What takes all
// datatypes has the plain shapes then, and so has a layer without a name that the file joins. Where datatypes share a
// layer of a bundle, those of a mask come to it, too. In other designs, a shape may only have kept its datatype when it
// moved to a metal, and a customer's pads are no metal.
void fileLayers::startAutomaticMapping(cellList* joined) {
    layers::generateLayerAutoMap(nullptr);
    for (int rank = 0; rank < 4; ++rank)
        for (int n = layers::count - 1; n >= 0; --n) {
            const layer& l = layers::num[n];
            const bool isPair = l.mapToDatatype >= 0;
            if (2 * (before[n] || l.isMapped) + isPair != rank) continue;
            const bool isToldByBundle = l.isNamed && l.namedBy == namer::user;
            const bool isKept = l.isMapped || isToldByBundle || l.type != layerTypesType::none ||
                                (isNamedLayer(n) ? isPair || l.namedBy == namer::user : before[n]);
            const int datatype = std::max(l.mapToDatatype, 0);
            if (isKept && layers::contains(l.mapToLayer) && datatype < 256)
                layers::layerMap[l.mapToLayer][datatype] = std::int16_t(n);
            if (isKept || before[n]) layers::layerMap[n][256] = 0;
        }
    for (cell* c : cellWalk(design && design->layersOfFiles->isOfBundle() ? joined : nullptr))
        for (element* e : c->elements()) {
            const int n = e->layerNum, datatype = e->datatype;
            if (!layers::contains(n) || datatype <= 0 || datatype > 255 || e->depend()) continue;
            const layer& l = layers::num[n];
            if (l.mapToDatatype >= 0 || !layers::contains(l.mapToLayer)) continue;
            if (std::int16_t& on = layers::layerMap[l.mapToLayer][datatype]; on < 0) on = std::int16_t(n);
        }
}

// Until the whole file is known.
int fileLayers::behindTable() const {
    return std::min(layers::count + int(searched.size()), int(std::numeric_limits<short>::max()));
}

// Pairs beyond the map are searched in the whole table, so that is done once for each.
int fileLayers::mapped(int layer, int datatype) {
    const bool isInMap = layers::contains(layer) && datatype >= 0 && datatype < 256;
    int found = isInMap ? layers::layerMap[layer][datatype] : -1;
    if (found < 0) {
        const auto [known, isNew] = searched.try_emplace({layer, datatype}, 0);
        if (isNew) known->second = layers::mapLayer(layer, datatype);
        if (isNew && design && !known->second && layers::at(0).mapToLayer != layer) known->second = behindTable();
        found = known->second;
    }
    if (!layers::contains(found)) return found;
    layers::layerMap[found][256] = 0;
    layers::num[found].isMapped = true;
    return found;
}

int fileLayers::plain(int layer, int datatype) {
    const class layer& l = layers::at(layer);
    const bool isItself = l.mapToLayer == layer && l.mapToDatatype < 0 && l.namedBy != namer::file;
    if (layers::contains(layer) && isItself && datatype == 0 && layers::layerMap[layer][0] < 0)
        layers::layerMap[layer][0] = std::int16_t(layer);
    return mapped(layer, datatype);
}

int fileLayers::find(int layer, int datatype) {
    if (!mapping && layer >= layers::count) return searched.try_emplace({layer, 0}, behindTable()).first->second;
    const int found = mapping ? mapped(layer, datatype) : layer;
    if (!layers::contains(found)) return found;
    if (mapping && found == layer && layers::at(found).mapToDatatype < 0) datatypes[std::size_t(found)].add(datatype);
    if (found >= shown) ++disabled[found];
    return found;
}

void fileLayers::name(const QString& name, interval of, interval datatypes) {
    if (mapping) return names.push_back({name, of, datatypes});
    for (quint32 n = of.first; n <= of.second && n < layers::count; ++n)
        if (!before[n] || layers::num[n].inDrawings.isEmpty()) layers::num[n].setName(name);
}

// The layer that has a pair has its name, too.
void fileLayers::namePairs() {
    const auto isIn = [](int n, interval i) { return n >= 0 && quint32(n) >= i.first && quint32(n) <= i.second; };
    for (const naming& given : names)
        for (layer& l : layers::num)
            if (l.isMapped && isIn(l.mapToLayer, given.layers) &&
                (l.mapToDatatype < 0 || isIn(l.mapToDatatype, given.datatypes)))
                l.setName(given.name);
}

// Which layers the file needs is known now: others may have the pairs that wait for one.
void fileLayers::mapWaiting() {
    std::erase_if(searched, [](const auto& pair) { return pair.second < layers::count; });
    if (searched.empty()) return;
    const QBitArray own = layersIn(design->firstCell);
    std::map<int, int> targets;
    for (int n = 0; n < layers::count; ++n)
        if (!own[n] && isSpare(n)) layers::layerMap[n][256] = -1;
    for (auto [pair, waiting] : searched) {
        const int found = targets[waiting] = layers::mapLayer(pair.first, pair.second);
        if (!found) unmapped.insert(pair);
        if (found >= shown) ++disabled[found];
    }
    move(targets);
}

// What a bundle has said of a layer that stands for another one is found where that lay: above all that it needs. It
// has told of each layer up to its last one, however many are displayed here.
static int layerInBundle(const QBitArray& taken) {
    int n = 0;
    while (n < layers::count && (layers::num[n].isNamed || !layers::num[n].enabled)) ++n;
    do --n;
    while (n > 0 && taken[n]);
    return n > 0 && layers::num[n].isNamed ? n : 0;
}

// Also a layer of the table has to move when it stands for another one in the design that the file joins.
void fileLayers::settle() {
    if (std::exchange(settled, true) || !design) return;
    if (mapping) return mapWaiting(), namePairs();
    for (int n = 0; n < layers::count; ++n) {
        const datatypesOfLayer& found = datatypes[std::size_t(n)];
        if (found.hasPlain)
            design->typedLayers.erase(n);
        else if (found.first > 0 && !before[n])
            design->typedLayers.insert(n);
    }
    std::map<int, int>& standsFor = design->fileLayerOf;
    if (!design->firstCell || (searched.empty() && standsFor.empty())) return;
    const QBitArray own = layersIn(design->firstCell);
    QBitArray taken = own | before;
    std::map<int, int> homes, targets;
    for (auto [layer, inFile] : standsFor) {
        taken.setBit(layer);
        homes[inFile] = layer;
    }
    const auto place = [&](int number, int inFile) {
        const auto [home, isNew] = homes.try_emplace(inFile, 0);
        if (isNew && !before.count(true)) home->second = layerInBundle(taken);
        if (isNew && !home->second) home->second = freeLayer(taken, true);
        if (isNew && home->second) {
            taken.setBit(home->second);
            standsFor[home->second] = inFile;
        }
        targets[number] = moved[inFile] = home->second;
    };
    for (int n = 0; n < layers::count; ++n)
        if (own[n] && (homes.contains(n) || standsFor.contains(n))) place(n, n);
    for (auto [pair, number] : searched) place(number, pair.first);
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

// Drawings call their layers by name, masks by numbers: only the user knows what is the same. What he has named himself
// is.
QStringList fileLayers::sharedWithDrawings() const {
    QStringList names;
    if (!before.count(true)) return names;
    const std::vector<layer> users = layersOfDesign::ofUser();
    const QBitArray own = layersIn(design->firstCell);
    for (int n = 0; n < layers::count; ++n) {
        const layer& l = layers::num[n];
        const bool isUsers = users[n].namedBy == namer::user && users[n].name == l.name;
        if (before[n] && own[n] && !l.inDrawings.isEmpty() && !isUsers) names << l.getName();
    }
    return names;
}

void fileLayers::reportTo(errorreport* report) {
    settle();
    if (const QStringList shared = sharedWithDrawings(); !shared.isEmpty())
        addNotice(report, gds::tr("On %1 lie shapes of the drawing and of the mask.").arg(shared.join(", ")));
    for (auto [inFile, layer] : moved) {
        if (layer) {
            addNotice(report, gds::tr("Layers of the file lie on others, whose names DXF and CIF have."),
                      QString("%1 on %2").arg(inFile).arg(layer));
        } else {
            report->addItem("No layer is free for layer(s) of the file. Their shapes are on layer 0.", severity::error,
                            QString::number(inFile));
        }
    }
    for (auto [layer, datatype] : unmapped)
        report->addItem("The layer mapping has no place for layer(s) of the file. Their shapes are on layer 0.",
                        severity::error, QString("%1/%2").arg(layer).arg(datatype));
    for (std::size_t n = 0; n < datatypes.size(); ++n)
        if (datatypes[n].areSeveral && !opensBundle())
            report->addItem(
                gds::tr("Shapes with different datatypes lie on one layer. In Setup > Fileformat, \"map layer on "
                        "open/save\" and \"auto map layer/datatype\" part them."),
                severity::information, QString::number(n));
    for (const auto& [layer, shapes] : disabled)
        report->addItem("Disabled layer is used", severity::information, QString::number(layer), shapes);
}
