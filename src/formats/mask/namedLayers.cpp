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

// Other programs keep the names of a file that was saved here, but not its comments.
std::optional<namedLayers::number> namedLayers::numberIn(QString name) const {
    name.replace(u' ', u'_').replace(u'/', u'_');
    const QString begin = name.section(u'_', 0, -2);
    bool isNumber = false, isPair = false;
    const int last = name.section(u'_', -1).toInt(&isNumber), first = begin.toInt(&isPair);
    if (!isNumber || last < 0) return {};
    if (isPair && inMasks && layers::contains(first)) return number{first, false, last};
    const bool isStandard = begin == "layer" || name == standardLayerName(last).replace(u' ', u'_');
    return isStandard && layers::contains(last) ? std::optional(number{last, false}) : std::nullopt;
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
    for (const auto& way : std::span(ways).first(makesLayers ? std::size(ways) : 2))
        for (const QString& name : names) {
            const int n = found.contains(name) ? -1 : way(name);
            if (n < 0) continue;
            found[name] = n;
            keepFree(n);
            own.setBit(n);
            if (!makesLayers || !numbers.value(name).isNamed) continue;
            layer& l = layers::num[n];
            l.isNamed |= areOfFile && isNamedLayer(n);
            if (l.inDrawings.isEmpty()) l.inDrawings = name;
        }
}

int namedLayers::existing(const QString& name) {
    if (!found.contains(name)) add({name}, false);
    return known(name);
}

int namedLayers::layerOf(const QString& name) {
    const auto before = found.constFind(name);
    if (before != found.constEnd()) return *before;
    add({name});
    return found[name];
}

void namedLayers::keepFree(int layer) {
    if (!layers::contains(layer)) return;
    taken.setBit(layer);
    if (inMasks) inMasks->keep(layer);
}

// The design may have other shapes on a layer without a name.
int namedLayers::asNumbered(const QString& name) {
    const number given = numbers.value(name);
    if (!given.isNamed) {
        const int n = inMasks ? inMasks->plain(given.layer, given.datatype) : given.layer;
        return own[n] ? -1 : n;
    }
    const int n = given.layer;
    const bool isCalledSo = n >= 0 && (layers::num[n].name == name || (n < int(inFile.size()) && inFile[n] == name));
    return isCalledSo && !own[n] && isNamedLayer(n) ? n : -1;
}

// What the files of the design call a layer comes before what the user does.
int namedLayers::byName(const QString& name) const {
    if (!numbers.value(name).isNamed) return -1;
    const bool maybeStandard = hasStandardNames && !numbers.contains(name);
    const auto isMeant = [&](int n) { return !own[n] && (maybeStandard || isNamedLayer(n)); };
    const auto first = [&](auto isCalledSo) {
        for (int n = 0; n < layers::count; ++n)
            if (isMeant(n) && isCalledSo(n, layers::num[n])) return n;
        return -1;
    };
    int n = isJoining ? first([&](int, const layer& l) { return l.inDrawings == name; }) : -1;
    if (n < 0) n = first([&](int, const layer& l) { return l.name == name && l.namedBy == namer::file; });
    if (n < 0) n = first([&](int, const layer& l) { return l.name == name && l.enabled; });
    if (n < 0) n = first([&](int, const layer& l) { return l.name == name; });
    for (Qt::CaseSensitivity letters : {Qt::CaseSensitive, Qt::CaseInsensitive})
        if (n < 0 && !inFile.empty()) n = first([&](int i, const layer&) { return !inFile[i].compare(name, letters); });
    return n;
}

int namedLayers::asSaved(const QString& name) {
    const int n = numbers.value(name).layer;
    const bool isFree = n >= 0 && !own[n] && !(isJoining && (taken[n] || isNamedLayer(n)));
    return isFree ? give(n, name) : -1;
}

int namedLayers::newLayer(const QString& name) {
    const int n = freeLayer(taken);
    if (!n) {
        report->addItem(QCoreApplication::translate("namedLayers", "unknown layer"), severity::error, name);
        return 1;
    }
    if (const number given = numbers.value(name); !given.isNamed) {
        report->addItem(
            QCoreApplication::translate("namedLayers",
                                        "The number of a layer without a name belongs to another one of the file now."),
            severity::strongWarning, QString("%1: %2").arg(given.layer).arg(n));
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
    l.setName(name);
    l.namedBy = namer::file;
    l.isPainted &= !isJoining;  // what lay there before has gone
    named.setBit(n);
    report->addItem(QCoreApplication::translate("namedLayers", "Add layer"), severity::information, name);
    return n;
}

static constexpr QByteArrayView layerWithName = "layer ", layerWithoutName = "unnamed layer ";

QByteArray namedLayers::commentOn(int layer, const QString& name) {
    if (!layers::contains(layer)) return {};
    const class layer& l = layers::num[layer];
    const QString pair = mappedLayerName(l);
    const bool isPair = l.getName() == pair, isNamed = isNamedLayer(layer) && !isPair;
    const bool isMapped = setup::mapsLayers() && (l.mapToLayer != layer || l.mapToDatatype >= 0);
    const QByteArray number = isPair || (isMapped && !isNamed) ? pair.toUtf8() : QByteArray::number(layer);
    return (isNamed ? layerWithName : layerWithoutName).toByteArray() + number + ' ' + name.toUtf8();
}

void namedLayers::takeComment(QByteArrayView comment) {
    const bool isNamed = comment.startsWith(layerWithName);
    if (!isNamed && !comment.startsWith(layerWithoutName)) return;
    const QByteArrayView text = comment.sliced((isNamed ? layerWithName : layerWithoutName).size());
    const qsizetype blank = text.indexOf(' ');
    const QList<QByteArray> pair = text.first(std::max<qsizetype>(blank, 0)).toByteArray().split('/');
    bool isNumber = false;
    const int n = pair[0].toInt(&isNumber);
    if (!isNumber || !layers::contains(n)) return;
    commented << decodedText(text.sliced(blank + 1));
    numbers[commented.last()] = {n, isNamed, std::max(pair.value(1).toInt(), 0)};
}

std::vector<QString> namedLayers::namesInFile(const std::function<QString(QString)>& inFile, const QBitArray& used) {
    std::vector<int> order(layers::count);
    std::iota(order.begin(), order.end(), 0);
    if (!used.isEmpty()) std::stable_partition(order.begin(), order.end(), [&](int n) { return used[n]; });
    std::vector<QString> names(layers::count);
    QSet<QString> taken;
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
