#include "layers/namesOfFiles.h"

#include "layers/layers.h"
#include "setup/layerTable.h"
#include "setup/openToRead.h"
#include "setup/setup.h"

#include <QDateTime>
#include <QFileInfo>
#include <QMutex>

#include <algorithm>
#include <utility>

// By the path: when the file was written, and for each layer its numbers, with what drawings call it, its name and
// colour.
static QVariantMap all;
static QMutex turn;
static constexpr int most = 100;  // files

static qint64 timeOf(const QString& file) { return QFileInfo(file).lastModified().toMSecsSinceEpoch(); }
static qint64 timeIn(const QVariant& entry) { return entry.toList().value(0).toLongLong(); }

// Whoever renames a folder moves its files. Where several were written at one time, nobody knows which one this was.
static QVariantList entryOf(const QString& file) {
    const qint64 time = timeOf(file);
    const QVariant own = all.value(QFileInfo(file).absoluteFilePath());
    if (timeIn(own) == time) return own.toList();
    const auto isOfThatTime = [time](const QVariant& entry) { return timeIn(entry) == time; };
    const auto found = std::find_if(all.cbegin(), all.cend(), isOfThatTime);
    const bool isMoved = std::count_if(all.cbegin(), all.cend(), isOfThatTime) == 1 && !QFileInfo::exists(found.key());
    return isMoved ? found->toList() : QVariantList();
}

static bool haveSameBytes(const QString& name, const QString& other) {
    QFile first(name), second(other);
    if (!openToRead(first) || !openToRead(second)) return false;
    for (;;) {
        constexpr qint64 step = 1 << 16;  // larger ones take longer
        const QByteArray part = first.read(step);
        if (part != second.read(step)) return false;
        if (part.isEmpty()) return true;
    }
}

// A copy has the time of its original, and so has a file that is reached through a link. All files of an archive may
// have one time, too.
static QVariantList entryOfOriginal(const QString& file) {
    const qint64 time = timeOf(file);
    for (const auto& [path, entry] : std::as_const(all).asKeyValueRange())
        if (timeIn(entry) == time && haveSameBytes(path, file)) return entry.toList();
    return {};
}

static QString nameIn(const layer& l) { return l.isNamed ? l.name : QString(); }
static QString colorIn(const layer& l) { return l.isPainted ? l.pen.color().name() : QString(); }

static void add(int n, const layer& l, QVariantList* entry) {
    *entry << QVariant(QVariantList{n, l.isMapped ? l.mapToLayer : n, l.isMapped ? std::max(l.mapToDatatype, 0) : -1,
                                    l.inDrawings})
           << nameIn(l) << colorIn(l);
}

static void keep(const QString& file, const QVariantList& entry) {
    const QString path = QFileInfo(file).absoluteFilePath();
    all.remove(path);
    if (entry.size() == 1) return;
    if (all.size() >= most)
        all.erase(std::min_element(all.begin(), all.end(),
                                   [](const QVariant& a, const QVariant& b) { return timeIn(a) < timeIn(b); }));
    all[path] = entry;
}

void namesOfFiles::remember(const QString& file, const std::map<int, layer>& layers) {
    QVariantList entry{timeOf(file)};
    for (const auto& [n, l] : layers) add(n, l, &entry);
    const QMutexLocker guard(&turn);
    keep(file, entry);
}

void namesOfFiles::change(const QString& file, int n, const layer& l) {
    if (file.isEmpty()) return;
    const QMutexLocker guard(&turn);
    QVariantList entry = entryOf(file);
    const bool isKept = l.isNamed || l.isPainted;
    if (entry.isEmpty() && isKept) entry = entryOfOriginal(file);
    if (entry.isEmpty()) entry << timeOf(file);
    qsizetype i = 1;
    while (i < entry.size() && entry[i].toList().value(0) != n) i += 3;
    if (i + 2 < entry.size())
        entry[i + 1] = nameIn(l), entry[i + 2] = colorIn(l);
    else if (isKept)
        add(n, l, &entry);
    keep(file, entry);
}

// Without the mapping, shapes lie on the layers that have their numbers in the file.
std::map<int, layer> namesOfFiles::of(const QString& file) {
    const QMutexLocker guard(&turn);
    QVariantList entry = entryOf(file);
    if (entry.isEmpty()) entry = entryOfOriginal(file);
    std::map<int, layer> found;
    for (qsizetype i = 1; i + 2 < entry.size(); i += 3) {
        const QVariantList numbers = entry[i].toList();
        const int n = numbers.value(0, entry[i]).toInt();
        layer l;
        l.mapToLayer = numbers.value(1, n).toInt();
        l.mapToDatatype = numbers.value(2, -1).toInt();
        l.name = entry[i + 1].toString();
        l.pen.setColor(QColor(entry[i + 2].toString()));
        l.inDrawings = numbers.value(3).toString();
        l.isNamed = !l.name.isEmpty() && (setup::mapsLayers() || l.name != mappedLayerName(l));
        l.isPainted = !entry[i + 2].toString().isEmpty();
        l.isMapped = setup::mapsLayers() && l.mapToDatatype >= 0;
        if (const int on = setup::mapsLayers() ? n : l.mapToLayer; layers::contains(on)) found[on] = l;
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
