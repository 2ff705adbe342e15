#include "database/bottomUp.h"
#include "database/cellref.h"
#include "database/cellrefArray.h"

#include <QDataStream>

// The records of cells and references on the clipboard, beside those of the shapes.
namespace {

enum tag : qint8 { cellBeginTag = 5, cellEndTag = 6, referenceTag = 8, arrayTag = 9 };

constexpr int longestName = 2045;  // in UTF-8
constexpr int mostColumns = std::numeric_limits<qint16>::max();

// A reference finds its cell by the name, so both cut a long one at the same place.
void writeName(QDataStream& stream, const QString& name) {
    const QByteArray text = name.toUtf8().left(longestName);
    stream << qint16(text.size());
    stream.writeRawData(text.constData(), int(text.size()));
}

void writePoint(QDataStream& stream, QPoint p) { stream << qint32(p.x()) << qint32(p.y()); }

void writePlacement(QDataStream& stream, const reference& r) {
    stream << r.trans.angle << r.trans.magnification << qint8(r.trans.mirror_x);
    writeName(stream, r.refCell ? r.refCell->cellName : QString());
}

}  // namespace

void cell::save(QDataStream* stream) {
    *stream << qint8(cellBeginTag);
    writeName(*stream, cellName);
    for (element* e : elements()) e->save(stream);
    *stream << qint8(cellEndTag);
}

void cell::saveSelect(QDataStream* stream) {
    for (element* e : elements()) e->saveSelect(stream);
}

QList<cell*> cell::cellsOfSelection() {
    QList<cell*> cells;
    std::unordered_set<cell*> known;
    for (element* e : elements())
        if (e->select)
            bottomUp(
                e->depend(), [&](cell* c) { return known.insert(c).second; }, [&](cell* c) { cells.append(c); });
    return cells;
}

void cellref::save(QDataStream* stream) {
    *stream << qint8(referenceTag);
    writePoint(*stream, pos);
    writePlacement(*stream, *this);
}

void cellrefArray::save(QDataStream* stream) {
    for (const cellrefArray& part : split(mostColumns)) {
        *stream << qint8(arrayTag);
        writePoint(*stream, part.pos);
        *stream << qint16(part.nx) << qint16(part.ny);
        writePoint(*stream,
                   {part.pos.x() + part.nx * part.columnStep.x(), part.pos.y() + part.nx * part.columnStep.y()});
        writePoint(*stream, {part.pos.x() + part.ny * part.rowStep.x(), part.pos.y() + part.ny * part.rowStep.y()});
        writePlacement(*stream, part);
    }
}
