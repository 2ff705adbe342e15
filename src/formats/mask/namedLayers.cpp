/*
 * Finds a layer for each name in a file and enters what the file tells about it into the layer
 * table. add asks up to four ways in turn and keeps the answers in found; layerOf and existing
 * call it for names that have none yet. The ways share the bits in taken and own, which keep a
 * layer from being given twice. Names are best added together, since one added alone can take a
 * layer that a stronger rule gives to a later one. namesInFile goes the other way, from the table
 * to the file.
 */
#include "formats/mask/namedLayers.h"

#include "database/cellList.h"
#include "fileio/textValues.h"
#include "formats/mask/fileLayers.h"
#include "layers/freeLayer.h"
#include "layers/layers.h"
#include "setup/errorreport.h"
#include "setup/layerTable.h"
#include "setup/setup.h"

#include <QCoreApplication>
#include <QSet>

#include <algorithm>
#include <numeric>
#include <span>

namedLayers::namedLayers(errorreport* report, cellList* joined, std::vector<QString> (*inFile)())
    : report(report), isJoining(joined), taken(layersIn(joined)), own(layers::count), named(layers::count) {
    if (inFile) this->inFile = inFile();
    bool isMapped = true;
    if (setup::mapsLayers()) inMasks = std::make_unique<fileLayers>(isMapped, mapsPairs(), nullptr, joined);
}

namedLayers::~namedLayers() = default;

// Other programs keep the names of a file that was saved here, but not its comments. They may also mean "layer 1" as a
// name: the number stays, and the layer is called so.
std::optional<namedLayers::number> namedLayers::numberIn(QString name) const {
    // "layer 1" and "layer_1" both give begin "layer" and last 1, and "5/0" gives begin "5" and
    // last 0. The spelling of the file is kept for the layer's name.
    const QString called = name;
    name.replace(u' ', u'_').replace(u'/', u'_');
    const QString begin = name.section(u'_', 0, -2);
    bool isNumber = false, isPair = false;
    const int last = name.section(u'_', -1).toInt(&isNumber), first = begin.toInt(&isPair);
    if (!isNumber || last < 0) return {};
    if (isPair && inMasks && layers::contains(first))
        return number{.isNamed = false, .inMasks = first, .datatype = last};
    if (!layers::contains(last) || !isStandardLayerName(last, begin + ' ' + QString::number(last))) return {};
    return number{.isNamed = false, .inMasks = last, .called = called, .inDrawings = called};
}

void namedLayers::add(QStringList names, bool makesLayers) {
    for (const QString& name : std::as_const(names))
        if (const auto given = numberIn(name); given && !numbers.contains(name)) numbers[name] = *given;
    names += commented;
    commented.clear();
    const std::function<int(const QString&)> ways[] = {
        [this](const QString& name) { return asNumbered(name); },
        [this](const QString& name) { return byName(name); },
        [this](const QString& name) { return asSaved(name); },
        [this](const QString& name) { return newLayer(name); },
    };
    // Each way goes through all names before the next one starts, so that a weak rule can't take a
    // layer which a stronger one has for a later name. Without makesLayers the ways that claim a
    // saved or a free layer are left out.
    for (const auto& way : std::span(ways).first(makesLayers ? std::size(ways) : 2))
        for (const QString& name : names) {
            const int n = found.contains(name) ? -1 : way(name);
            if (n < 0) continue;
            found[name] = n;
            // Must be read before keepFree, which sets the same bit.
            const bool hasShapes = isJoining && taken[n];
            keepFree(n);
            own.setBit(n);
            if (!makesLayers) continue;
            layer& l = layers::num[n];
            const number told = given(name);
            if (!told.isNamed && !told.called.isEmpty() && !hasShapes) give(n, name);
            takePair(n, told);
            // The colour goes only to a layer that give has named from this file; one that was
            // found under its name keeps its own.
            if (named[n] && told.color.isValid()) l.setColor(told.color.red(), told.color.green(), told.color.blue());
            l.isNamed |= told.isNamed && areOfFile && isNamedLayer(n);
            if (l.inDrawings.isEmpty()) l.inDrawings = told.inDrawings;
        }
}

// Opened again, a layer keeps its numbers in masks, unless the user gives them by himself.
void namedLayers::takePair(int n, const number& told) {
    if (isJoining || !mapsPairs() || told.inMasks < 0 || (!told.isNamed && told.layer != n)) return;
    layer& l = layers::num[n];
    const auto pair = std::pair(told.inMasks, std::max(told.datatype, 0));
    // Compared before the pair is written below, or it would hold for each named layer.
    const bool isKnown = isNamedLayer(n) && pairInMasks(l) == pair;
    // A pair belongs to one mapped layer at most. Whoever has it keeps it, and if that is layer n
    // itself, nothing is left to do.
    if (std::ranges::any_of(layers::num, [&](const layer& o) { return o.isMapped && pairInMasks(o) == pair; })) return;
    l.mapToLayer = told.inMasks;
    l.mapToDatatype = told.datatype;
    l.isMapped = told.datatype >= 0;
    if (l.isMapped && !told.isNamed && !isKnown) l.setName(mappedLayerName(l));
}

int namedLayers::existing(const QString& name) {
    if (!found.contains(name)) add({name}, false);
    return known(name);
}

int namedLayers::layerOf(const QString& name) {
    const auto before = found.constFind(name);
    if (before != found.constEnd()) return *before;
    add({name});
    // The entry exists by now, since newLayer answers with layer 1 when nothing else is left.
    return found[name];
}

void namedLayers::keepFree(int layer) {
    if (!layers::contains(layer)) return;
    taken.setBit(layer);
    if (inMasks) inMasks->keep(layer);
}

// The design may have other shapes on a layer without a name.
int namedLayers::asNumbered(const QString& name) {
    const number told = given(name);
    const int n = told.layer;
    if (!told.isNamed) {
        // On opening with pairs in use, the saved layer number decides. Otherwise the number in
        // masks does: inMasks looks up its layer, or without a mapping it is the layer itself.
        if (n >= 0 && !own[n] && !isJoining && mapsPairs()) return n;
        const int there = inMasks ? inMasks->plain(told.inMasks, std::max(told.datatype, 0)) : told.inMasks;
        return !layers::contains(there) || own[there] ? -1 : there;
    }
    // The user's table still calls another layer so, as it did when the file was saved. On
    // opening, the name therefore goes to its saved layer; byName would find the user's one
    // instead.
    const bool isAsThen = told.ofUser >= 0 && layers::num[told.ofUser].name == told.called;
    if (isAsThen && !isJoining && !own[n]) return give(n, name);
    const bool isCalledSo =
        n >= 0 && (layers::num[n].name == told.called || (n < int(inFile.size()) && inFile[n] == name));
    return isCalledSo && !own[n] && isNamedLayer(n) ? n : -1;
}

// What the files of the design call a layer comes before what the user does.
int namedLayers::byName(const QString& name) const {
    const number told = given(name);
    if (!told.isNamed) return -1;
    const bool maybeStandard = hasStandardNames && !numbers.contains(name);
    const auto isMeant = [&](int n) { return !own[n] && (maybeStandard || isNamedLayer(n)); };
    const auto first = [&](auto isCalledSo) {
        for (int n = 0; n < layers::count; ++n)
            if (isMeant(n) && isCalledSo(n, layers::num[n])) return n;
        return -1;
    };
    // Each search runs only while the ones before it found nothing, so their order is the
    // precedence. Within one search the lowest layer wins.
    int n = isJoining ? first([&](int, const layer& l) { return l.inDrawings == told.inDrawings; }) : -1;
    if (n < 0) n = first([&](int, const layer& l) { return l.name == name && l.namedBy == namer::file; });
    if (n < 0) n = first([&](int, const layer& l) { return l.name == name && l.enabled; });
    if (n < 0) n = first([&](int, const layer& l) { return l.name == name; });
    // The whole table is searched for the exact spelling first: with "m1" and "M1" both in it,
    // each name finds its own layer.
    for (Qt::CaseSensitivity letters : {Qt::CaseSensitive, Qt::CaseInsensitive})
        if (n < 0 && !inFile.empty()) n = first([&](int i, const layer&) { return !inFile[i].compare(name, letters); });
    return n;
}

int namedLayers::asSaved(const QString& name) {
    // A name without a saved number has -1 here and is left to newLayer. On opening, the name
    // replaces the one in the table; when joining, shapes or a name on the layer prevent that.
    const int n = given(name).layer;
    const bool isFree = n >= 0 && !own[n] && !(isJoining && (taken[n] || isNamedLayer(n)));
    return isFree ? give(n, name) : -1;
}

int namedLayers::newLayer(const QString& name) {
    // 0 means that no layer is free. All further names then share layer 1.
    const int n = freeLayer(taken);
    if (!n) {
        report->addItem(QCoreApplication::translate("namedLayers", "unknown layer"), severity::error, name);
        return 1;
    }
    // Such a layer has no name to give. The report shows the number it had and the one it gets, as
    // in "7: 12".
    if (const number told = given(name); !told.isNamed) {
        report->addItem(
            QCoreApplication::translate("namedLayers",
                                        "The number of a layer without a name belongs to another one of the file now."),
            severity::strongWarning, QString("%1: %2").arg(told.inMasks).arg(n));
        return n;
    }
    return give(n, name);
}

int namedLayers::give(int n, const QString& name) {
    layer& l = layers::num[n];
    if (l.namedBy == namer::user && !l.isMapped) {  // that number in masks is for the user's name
        l.mapToLayer = n;
        l.mapToDatatype = -1;
    }
    const number told = given(name);
    l.setName(told.called);
    l.namedBy = namer::file;
    l.isPainted &= !isJoining;  // what lay there before has gone
    named.setBit(n);
    if (isJoining || told.layer < 0)  // else the file was saved with it
        report->addItem(QCoreApplication::translate("namedLayers", "Add layer"), severity::information, name);
    return n;
}

std::vector<QString> namedLayers::namesInFile(const std::function<QString(QString)>& inFile, const QBitArray& used) {
    std::vector<int> order(layers::count);
    std::iota(order.begin(), order.end(), 0);
    // Stable, so that among used and among unused layers the lower number still goes first.
    if (!used.isEmpty()) std::stable_partition(order.begin(), order.end(), [&](int n) { return used[n]; });
    std::vector<QString> names(layers::count);
    QSet<QString> taken;
    // The first round serves names that the format holds unchanged, the second all others. If
    // blanks become underscores, a layer "metal_1" keeps its name, and "metal 1" turns into
    // "metal_1_1" even if it has the lower number.
    for (bool changed : {false, true})
        for (int n : order) {
            if (!names[n].isEmpty()) continue;
            const QString own = layers::num[n].getName();
            QString name = inFile(own);
            if (name.isEmpty()) name = "_";
            if (!changed && (name != own || taken.contains(name))) continue;
            const QString wanted = name;
            for (int k = 1; taken.contains(name); ++k) name = wanted + "_" + QString::number(k);
            taken.insert(name);
            names[n] = name;
        }
    return names;
}
