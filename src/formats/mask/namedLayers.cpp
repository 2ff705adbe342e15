#include "formats/mask/namedLayers.h"

#include "database/cellList.h"
#include "fileio/designAside.h"
#include "fileio/textValues.h"
#include "formats/mask/fileLayers.h"
#include "layers/freeLayer.h"
#include "layers/layers.h"
#include "setup/errorreport.h"
#include "setup/layerTable.h"
#include "setup/notice.h"
#include "setup/setup.h"

#include <QCoreApplication>
#include <QSet>

#include <algorithm>
#include <numeric>

namedLayers::namedLayers(errorreport* report, const designAside& aside, std::vector<QString> (*inFile)())
    : report(report), taken(layers::count), own(layers::count), named(layers::count) {
    if (aside.cells) aside.cells->useLayer(&taken);
    if (inFile) this->inFile = inFile();
    bool isMapped = true;
    if (setup::mapsLayers()) inMasks = std::make_unique<fileLayers>(isMapped, mapsPairs(), nullptr, aside);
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

void namedLayers::add(QStringList names) {
    for (const QString& name : std::as_const(names))
        if (const auto given = numberIn(name); given && !numbers.contains(name)) numbers[name] = *given;
    names += commented;
    commented.clear();
    const std::function<int(const QString&)> ways[] = {
        [this](const QString& name) { return inTable(name); },
        [this](const QString& name) { return withoutName(name); },
        [this](const QString& name) { return besides(name); },
        [this](const QString& name) { return asSaved(name); },
        [this](const QString& name) { return newLayer(name); },
    };
    for (const auto& way : ways)
        for (const QString& name : names) {
            const int n = found.contains(name) ? -1 : way(name);
            if (n < 0) continue;
            found[name] = n;
            taken.setBit(n);
            own.setBit(n);
            if (inMasks) inMasks->keep(n);
        }
}

int namedLayers::layerOf(const QString& name) {
    const auto before = found.constFind(name);
    if (before != found.constEnd()) return *before;
    add({name});
    return found[name];
}

void namedLayers::keepFree(int layer) {
    if (layers::contains(layer)) taken.setBit(layer);
}

int namedLayers::inTable(const QString& name) const {
    if (!numbers.value(name).isNamed) return -1;
    const bool maybeStandard = hasStandardNames && !numbers.contains(name);
    const auto isMeant = [&](int n) { return !own[n] && (maybeStandard || isNamedLayer(n)); };
    int disabled = -1;
    for (int n = 0; n < layers::count; ++n) {
        if (layers::num[n].name != name || !isMeant(n)) continue;
        if (layers::num[n].enabled) return n;
        disabled = n;
    }
    if (disabled >= 0) return disabled;
    const auto written = [&](Qt::CaseSensitivity letters) {
        for (int n = 0; n < int(inFile.size()); ++n)
            if (inFile[std::size_t(n)].compare(name, letters) == 0 && isMeant(n)) return n;
        return -1;
    };
    const int n = written(Qt::CaseSensitive);
    return n >= 0 ? n : written(Qt::CaseInsensitive);
}

// The design may have other shapes there.
int namedLayers::withoutName(const QString& name) const {
    const number given = numbers.value(name);
    if (given.isNamed) return -1;
    const int n = inMasks ? inMasks->plain(given.layer, given.datatype) : given.layer;
    return own[n] ? -1 : n;
}

// There, the layer is called as the user sees it.
int namedLayers::besides(const QString& name) {
    for (int n = 0; n < layers::count; ++n) {
        const layer& l = layers::ofProgram.records[n];
        if (taken[n] || !workContext::own.layers->elsewhere[n] || l.namedBy != namer::file || l.getName() != name)
            continue;
        layers::num[n].nameByFile(name, l.pen.color());
        return n;
    }
    return -1;
}

int namedLayers::asSaved(const QString& name) {
    const int n = numbers.value(name).layer;
    const bool isFree = n >= 0 && !taken[n] && !workContext::own.layers->elsewhere[n] && !isNamedLayer(n);
    return isFree ? give(n, name) : -1;
}

int namedLayers::newLayer(const QString& name) {
    const int alone = freeLayer(taken), n = freeLayer(taken | workContext::own.layers->elsewhere);
    if (!n) {
        report->addItem(QCoreApplication::translate("namedLayers", "unknown layer"), severity::error, name);
        return 1;
    }
    if (n != alone)
        addNotice(report, QCoreApplication::translate(
                              "namedLayers",
                              "Layers of the file have other numbers than usual, since another window uses those."));
    if (const number given = numbers.value(name); !given.isNamed) {
        report->addItem(
            QCoreApplication::translate("namedLayers",
                                        "The number of a layer without a name belongs to another one of the file now."),
            severity::strongWarning, QString("%1: %2").arg(given.layer).arg(n));
        return n;
    }
    return give(n, name);
}

int namedLayers::give(int layer, const QString& name) {
    layers::num[layer].nameByFile(name, layers::num[layer].pen.color());
    named.setBit(layer);
    report->addItem(QCoreApplication::translate("namedLayers", "Add layer"), severity::information, name);
    return layer;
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
