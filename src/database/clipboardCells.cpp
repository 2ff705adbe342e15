#include "database/bottomUp.h"
#include "database/cellref.h"
#include "database/cellrefArray.h"

#include <QDataStream>

// The records of cells and references on the clipboard, beside those of the shapes.
namespace {

enum tag : qint8 { cellBeginTag = 5, cellEndTag = 6, referenceTag = 8, arrayTag = 9 };

constexpr int longestName = 2045;  // in UTF-8

// A reference finds its cell by the name, so both cut a long one at the same place.
void writeName(QDataStream& stream, const QString& name) {
    const QByteArray text = name.toUtf8().left(longestName);
    stream << qint16(text.size());
    stream.writeRawData(text.constData(), int(text.size()));
}

void writePoint(QDataStream& stream, QPoint p) { stream << qint32(p.x()) << qint32(p.y()); }

void writePlacement(QDataStream& stream, const reference& r) {
    stream << r.trans->angle << r.trans->magnification << qint8(r.trans->mirror_x);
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

// The point behind the last of so many steps. False: it has no place in 32 bits.
static bool end(QPoint from, QPoint step, int count, QPoint* p) {
    const std::int64_t x = from.x() + std::int64_t(count) * step.x(), y = from.y() + std::int64_t(count) * step.y();
    *p = QPoint(int(x), int(y));
    return x == int(x) && y == int(y);
}

// Behind the place come the counts with 16 bits and the points behind the last column and row. What doesn't fit there
// has the count -1: both counts with 32 bits and the steps themselves follow.
void cellrefArray::save(QDataStream* stream) {
    constexpr int most = std::numeric_limits<qint16>::max();
    QPoint right, top;
    *stream << qint8(arrayTag);
    writePoint(*stream, pos);
    if (nx <= most && ny <= most && end(pos, columnStep, nx, &right) && end(pos, rowStep, ny, &top)) {
        *stream << qint16(nx) << qint16(ny);
        writePoint(*stream, right);
        writePoint(*stream, top);
    } else {
        *stream << qint16(-1) << qint32(nx) << qint32(ny);
        writePoint(*stream, columnStep);
        writePoint(*stream, rowStep);
    }
    writePlacement(*stream, *this);
}
