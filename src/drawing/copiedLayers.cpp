#include "drawing/copiedLayers.h"

#include "database/cellList.h"
#include "drawing/drawingField.h"
#include "formats/mask/namedLayers.h"
#include "layers/freeLayer.h"
#include "layers/layersOfDesign.h"
#include "setup/errorreport.h"
#include "setup/layerTable.h"
#include "setup/setup.h"

#include <QDataStream>

#include <utility>

copiedLayers::copiedLayers(const drawingField& drawing) {
    const layersOfDesign::atWork own(drawing);
    all.assign(layers::num.begin(), layers::num.end());
}

namespace {

struct look {
    look() = default;
    look(int n, const layer& l)
        : number(n),
          name(isNamedLayer(n, l) ? l.name : QString()),
          pair(l.isMapped && setup::mapsLayers() ? mappedLayerName(l) : QString()),
          isChosen((l.namedBy == namer::file && !l.inDrawings.isEmpty()) || (!pair.isEmpty() && l.mapToLayer != n)) {}
    bool isSame(const look& other) const { return name == other.name && pair == other.pair; }
    const QString& called() const { return pair.isEmpty() ? name : pair; }

    qint32 number = 0;
    QString name, pair;
    bool isChosen = false;
};

}  // namespace

QByteArray copiedLayers::written(const QBitArray& used) const {
    QByteArray bytes;
    QDataStream stream(&bytes, QIODevice::WriteOnly);
    stream.setVersion(QDataStream::Qt_6_0);
    for (int n = 0; n < layers::count; ++n)
        if (const look l(n, all[std::size_t(n)]); used[n]) stream << l.number << l.name << l.pair << l.isChosen;
    return bytes;
}

std::map<int, int> copiedLayers::targets(const QByteArray& written, drawingField& drawing, QStringList* moved) {
    QDataStream stream(written);
    stream.setVersion(QDataStream::Qt_6_0);
    const layersOfDesign::atWork own(drawing, layersOfDesign::work::join);
    QBitArray taken(layers::count);
    std::vector<look> moving;
    while (!stream.atEnd()) {
        look l;
        stream >> l.number >> l.name >> l.pair >> l.isChosen;
        if (stream.status() != QDataStream::Ok || !layers::contains(l.number)) break;
        const look here(l.number, layers::num[l.number]);
        if ((l.isChosen || here.isChosen) && !l.isSame(here))
            moving.push_back(l);
        else
            taken.setBit(l.number);
    }
    std::map<int, int> found;
    if (moving.empty()) return found;
    drawing.firstCell->useLayer(&taken);
    errorreport unseen;
    namedLayers known(&unseen, drawing.firstCell);
    for (int n = 0; n < layers::count; ++n)
        if (taken[n]) known.keepFree(n);
    QStringList names;
    for (const look& l : moving) {
        if (l.pair.isEmpty()) known.takeNumber(l.name, l.number, true);
        if (!l.called().isEmpty()) names << l.called();
    }
    known.add(names);
    for (const QString& name : std::as_const(names)) taken.setBit(known.layerOf(name));
    for (const look& l : moving) {
        const int n = l.called().isEmpty() ? freeLayer(taken) : known.layerOf(l.called());
        taken.setBit(n);
        found[l.number] = n;
        const QString name = l.name.isEmpty() ? standardLayerName(l.number) : l.name;
        if (n != l.number) *moved << QString("%1: %2 → %3").arg(name).arg(l.number).arg(n);
    }
    return found;
}
