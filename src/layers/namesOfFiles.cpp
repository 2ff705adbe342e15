#include "layers/namesOfFiles.h"

#include "layers/freeLayer.h"
#include "layers/layers.h"
#include "setup/layerTable.h"
#include "setup/setup.h"

#include <QDateTime>
#include <QFileInfo>
#include <QMutex>

#include <algorithm>
#include <set>
#include <utility>

// By the path: when the file was written, and for each layer its numbers, name and colour.
static QVariantMap all;
static QMutex turn;
static constexpr int most = 100;  // files

static qint64 timeOf(const QString& file) { return QFileInfo(file).lastModified().toMSecsSinceEpoch(); }
static qint64 timeIn(const QVariant& entry) { return entry.toList().value(0).toLongLong(); }

void namesOfFiles::remember(const QString& file, const looks& names) {
    QVariantList entry{timeOf(file)};
    for (const auto& [n, l] : names) {
        if (l.name.isNull()) continue;
        QVariantList numbers{n};
        if (setup::mapsLayers()) numbers << layers::num[n].mapToLayer << layers::num[n].mapToDatatype;
        entry << QVariant(numbers) << l.name << l.color.name();
    }
    const QMutexLocker guard(&turn);
    const QString path = QFileInfo(file).absoluteFilePath();
    all.remove(path);
    if (entry.size() == 1) return;
    if (all.size() >= most)
        all.erase(std::min_element(all.begin(), all.end(),
                                   [](const QVariant& a, const QVariant& b) { return timeIn(a) < timeIn(b); }));
    all[path] = entry;
}

// Those that the user has named a layer for, maybe since. What open files have made of his layers doesn't count.
static std::set<std::pair<int, int>> pairsOfUser() {
    std::set<std::pair<int, int>> pairs;
    for (int n = 0; n < layers::count; ++n) {
        layer l = layers::num[n].copy();
        l.takeBack();
        if (l.namedBy == namer::user && isNamedLayer(n, l)) pairs.insert(pairInMasks(l));
    }
    return pairs;
}

namesOfFiles::looks namesOfFiles::of(const QString& file) {
    const QMutexLocker guard(&turn);
    const QVariantList entry = all.value(QFileInfo(file).absoluteFilePath()).toList();
    looks found;
    if (entry.isEmpty() || timeIn(entry) != timeOf(file)) return found;
    const auto named = pairsOfUser();
    for (qsizetype i = 1; i + 2 < entry.size(); i += 3) {
        const QVariantList numbers = entry[i].toList();
        const int n = numbers.value(0, entry[i]).toInt(), fileLayer = numbers.value(1, n).toInt();
        const int on = setup::mapsLayers() ? n : fileLayer;
        const int datatype = setup::mapsLayers() ? numbers.value(2, -1).toInt() : -1;
        const QString name = entry[i + 1].toString();
        const bool isNamed = name != mappedLayerName(fileLayer, numbers.value(2, -1).toInt());
        if (layers::contains(on) && (isNamed || (mapsPairs() && !named.contains({fileLayer, std::max(datatype, 0)}))))
            found[on] = {name, QColor(entry[i + 2].toString()), fileLayer, datatype, false};
    }
    return found;
}

QVariantMap namesOfFiles::stored() {
    const QMutexLocker guard(&turn);
    return all;
}

void namesOfFiles::load(const QVariantMap& stored) {
    const QMutexLocker guard(&turn);
    all = stored;
}
