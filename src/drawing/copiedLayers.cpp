/*
 * Takes a snapshot of one design's layers, writes those that copied shapes use to bytes, and finds
 * places for them in another design. Both sides reduce a layer to a look and compare the two. On
 * arrival a layer stays at its number, stands in for a mask number, or moves to where its name or
 * pair is. Those standing are placed before those moving, and both draw on the same set of taken
 * numbers. The receiving design's layers are changed on the way.
 */
#include "drawing/copiedLayers.h"

#include "database/cellList.h"
#include "design/layoutDesign.h"
#include "formats/mask/namedLayers.h"
#include "layers/freeLayer.h"
#include "layers/layersOfDesign.h"
#include "setup/errorreport.h"
#include "setup/layerTable.h"
#include "setup/setup.h"

#include <QDataStream>
#include <QSet>

#include <algorithm>
#include <utility>

copiedLayers::copiedLayers(const layoutDesign& design)
    : fileLayerOf(design.fileLayerOf), isOfBundle(design.layersOfFiles->isOfBundle()) {
    // Has to exist before the copy below: layers::num is global, and is read here as the layers of
    // this design.
    const layersOfDesign::atWork own(design);
    all.assign(layers::num.begin(), layers::num.end());
}

namespace {

struct look {
    look() = default;
    look(int n, const layer& l)
        : number(n),
          name(isNamedLayer(n, l) ? l.name : QString()),
          isOfDrawing(::isOfDrawing(l)),
          isOfFile(l.isNamed),
          color(l.isPainted ? l.pen.color() : QColor()) {
        const bool isElsewhere = pairInMasks(l) != std::pair(n, 0);
        // A layer of a drawing needs both a mapping and another place in the masks to get a pair;
        // for others one of the two is enough. Layer 5 saved as 7/1 is elsewhere, saved as 5/0 it
        // isn't.
        if (setup::mapsLayers() && (isOfDrawing ? l.isMapped && isElsewhere : l.isMapped || isElsewhere))
            pair = mappedLayerName(l);
        const bool isChosenPair = !pair.isEmpty() && isElsewhere, isCopy = l.inDrawings.startsWith('#');
        // A mark such as "#12" on layer 20 gives home 12, which differs from 20 and so makes the
        // number a chosen one. With a name or a chosen pair, home stays -1.
        if (name.isEmpty() && !isChosenPair) home = isCopy ? l.inDrawings.mid(1).toInt() : n;
        isChosen = isOfDrawing || isChosenPair || (home >= 0 && home != n);
    }
    bool isSame(const look& other) const { return name == other.name && pair == other.pair && home == other.home; }
    const QString& called() const { return pair.isEmpty() ? name : pair; }
    // What the files of its design say, for a layer that has no name.
    void giveTo(layer& l) const {
        if (isOfFile && !name.isEmpty()) {
            l.setName(name);
            l.namedBy = namer::file;
        }
        if (color.isValid()) l.setColor(color.red(), color.green(), color.blue());
    }

    qint32 number = 0;
    qint32 datatype = 0;  // where others have the layer, too
    qint32 inMasks = 0;   // without a mapping
    qint32 home = -1;     // of a layer without a name: what it was where it was copied first
    QString name, pair;
    bool isOfDrawing = false, isChosen = false, isOfFile = false;
    QColor color;
    bool joinsDrawing = false;  // has the name of a layer that a drawing has brought to the other design
};

// Other versions of the program have the same fields, and end at a number that no layer has.
QDataStream& operator<<(QDataStream& stream, const look& l) {
    return stream << l.number + l.datatype * layers::count << l.inMasks << l.home << l.name << l.pair << l.isOfDrawing
                  << l.isChosen << l.isOfFile << l.color;
}
QDataStream& operator>>(QDataStream& stream, look& l) {
    stream >> l.number >> l.inMasks >> l.home >> l.name >> l.pair >> l.isOfDrawing >> l.isChosen >> l.isOfFile >>
        l.color;
    // The quotient has to be taken before number is overwritten. Layer 5 with datatype 2 travels
    // as 5 + 2 * layers::count.
    l.datatype = l.number / layers::count;
    l.number %= layers::count;
    return stream;
}

int numberInMasks(const std::map<int, int>& fileLayerOf, int n) {
    const auto found = fileLayerOf.find(n);
    return found == fileLayerOf.end() ? n : found->second;
}

// For one whose number in masks another layer has here, or none.
int layerStandingFor(const look& l, const QBitArray& taken, std::map<int, int>& fileLayerOf) {
    // A layer that has this mask number already comes first: with 7 → 40 in the map, a layer for
    // 40 lands on 7. Otherwise its own number serves if it is free and has no name, and the map
    // remembers the choice for the next one.
    for (const auto& [n, inMasks] : fileLayerOf)
        if (inMasks == l.inMasks) return n;
    const int n = taken[l.number] || isNamedLayer(l.number) ? freeLayer(taken, true) : l.number;
    if (n) fileLayerOf[n] = l.inMasks;
    return n;
}

// Nobody sees what comes to a layer that is out of use. One that is merely hidden stays so.
void bringIntoUse(layer& l) {
    if (!l.enabled) l.enabled = l.visible = true;
}

// Where the layer lies already, by its number or since an earlier copy.
int layerWithoutName(const look& l, const QBitArray& taken) {
    const QString copy = '#' + QString::number(l.home);
    // The mark is compared as well as home, since a marked layer that has got a name later has no
    // home any more.
    for (int n = 0; n < layers::count; ++n)
        if (const layer& there = layers::num[n]; there.inDrawings == copy || look(n, there).home == l.home) return n;
    const int n = freeLayer(taken);
    layers::num[n].inDrawings = copy;
    return n;
}

}  // namespace

QByteArray copiedLayers::written(const QBitArray& used, const std::set<pair>& datatypes) const {
    QByteArray bytes;
    QDataStream stream(&bytes, QIODevice::WriteOnly);
    stream.setVersion(QDataStream::Qt_6_0);
    for (int n = 0; n < layers::count; ++n) {
        if (!used[n]) continue;
        look l(n, all[std::size_t(n)]);
        l.inMasks = numberInMasks(fileLayerOf, n);
        stream << l;
    }
    for (auto [n, datatype] : datatypes) {
        // Only layers whose mapping leaves the datatype open: layer 5 mapped to 40 gives "40/2"
        // for datatype 2.
        if (!isOfBundle || !mapsPairs() || !layers::contains(n) || all[std::size_t(n)].mapToDatatype >= 0) continue;
        look l;
        l.number = n;
        l.datatype = datatype;
        l.inMasks = all[std::size_t(n)].mapToLayer;
        l.pair = QString("%1/%2").arg(l.inMasks).arg(datatype);
        stream << l;
    }
    return bytes;
}

std::map<copiedLayers::pair, int> copiedLayers::targets(const QByteArray& written, layoutDesign& design,
                                                        QStringList* moved) {
    QDataStream stream(written);
    stream.setVersion(QDataStream::Qt_6_0);
    const layersOfDesign::atWork own(design, layersOfDesign::work::receive);
    QBitArray taken(layers::count);
    std::vector<look> moving, standing;
    QSet<QString> pairs, ofDrawings;
    const bool isShared = design.layersOfFiles->isOfBundle();
    for (int n = 0; n < layers::count; ++n) {
        const look there(n, layers::num[n]);
        pairs << there.pair;
        if (there.isOfDrawing) ofDrawings << there.name;
    }
    while (!stream.atEnd()) {
        look l;
        stream >> l;
        if (stream.status() != QDataStream::Ok || !layers::contains(l.number)) break;
        if (l.datatype > 0) {
            // In a bundle, a datatype goes its own way only if its layer moves and has a pair.
            // written() puts the layers first, so that is known by now.
            const auto isSame = [&l](const look& o) { return o.number == l.number && !o.pair.isEmpty(); };
            if (mapsPairs() && (!isShared || std::ranges::any_of(moving, isSame))) moving.push_back(l);
            continue;
        }
        if (!setup::mapsLayers() && l.inMasks != numberInMasks(design.fileLayerOf, l.number)) {
            standing.push_back(l);
            continue;
        }
        layer& there = layers::num[l.number];
        const look here(l.number, there);
        // pairs also holds an empty string, from layers without a pair, so an empty one must not
        // be looked up.
        const bool isElsewhere = !l.pair.isEmpty() && pairs.contains(l.pair);
        l.joinsDrawing = ofDrawings.contains(l.name) && !here.isOfDrawing && !design.useLayer(l.number);
        // Unless it joins a drawing's layer, a different look alone moves nothing: one side must
        // have chosen its number, or the pair must lie on some layer here.
        if (l.joinsDrawing || ((l.isChosen || here.isChosen || isElsewhere) && !l.isSame(here))) {
            moving.push_back(l);
            continue;
        }
        taken.setBit(l.number);
        bringIntoUse(there);
        there.isMapped |= !l.pair.isEmpty() && pairInMasks(there) == std::pair(int(l.number), 0);
        if (here.name.isEmpty()) l.giveTo(there);
    }
    std::map<pair, int> found;
    if (moving.empty() && standing.empty()) return found;
    design.firstCell->useLayer(&taken);
    for (const auto& [n, inMasks] : design.fileLayerOf) taken.setBit(n);
    const auto place = [&](const look& l, int n) {
        taken.setBit(n);
        found[{l.number, l.datatype}] = n;
        bringIntoUse(layers::num[n]);
        if (n == l.number) return;
        const QString name = l.name.isEmpty() ? standardLayerName(l.number) : l.name;
        *moved << QString("%1: %2 → %3").arg(name).arg(l.number).arg(n);
    };
    for (const look& l : standing) {
        const int n = layerStandingFor(l, taken, design.fileLayerOf);
        if (!isNamedLayer(n)) l.giveTo(layers::num[n]);
        place(l, n);
    }
    if (moving.empty()) return found;
    errorreport unseen;
    namedLayers known(&unseen, design.firstCell);
    known.areOfFile = false;
    // Noted before known.add(), so that the test in the last loop asks for names that were there
    // before.
    QBitArray named(layers::count);
    for (int n = 0; n < layers::count; ++n) {
        if (taken[n]) known.keepFree(n);
        named.setBit(n, isNamedLayer(n));
    }
    QStringList names;
    for (look& l : moving) {
        if (!l.joinsDrawing && (l.pair.isEmpty() || l.isOfDrawing)) known.takeNumber(l.name, l.number, true);
        // Without its pair, called() falls back to the name. That has to happen before names is
        // filled, as known.add() and layerOf() must get the same string.
        if ((l.isOfDrawing || l.joinsDrawing) && known.existing(l.name) >= 0)
            l.pair.clear();  // wherever a mask has saved it since
        if (!l.called().isEmpty()) names << l.called();
    }
    known.add(names);
    // Reserved before any layer without a name is placed: layerWithoutName() may take a free
    // number, which could otherwise be one of these.
    for (const QString& name : std::as_const(names)) taken.setBit(known.layerOf(name));
    for (const look& l : moving) {
        const int n = l.called().isEmpty() ? layerWithoutName(l, taken) : known.layerOf(l.called());
        if (!named[n]) l.giveTo(layers::num[n]);
        place(l, n);
    }
    return found;
}
