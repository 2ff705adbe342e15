#include "database/cell.h"
#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "database/clipboardFormat.h"

#include <QDataStream>

using namespace clipboardFormat;

// The records of cells and references on the clipboard, beside those of the shapes.
namespace {

// A reference finds its cell by the name, so both cut a long one at the same place.
void writeName(QDataStream& stream, const QString& name) {
    const QByteArray text = name.toUtf8().left(longestText);
    stream << qint16(text.size());
    stream.writeRawData(text.constData(), int(text.size()));
}

void writePoint(QDataStream& stream, QPoint p) { stream << qint32(p.x()) << qint32(p.y()); }

void writePlacement(QDataStream& stream, const reference& r) {
    stream << r.trans->angle << r.trans->magnification << qint8(r.trans->mirror_x);
    writeName(stream, r.refCell ? r.refCell->cellName : QString());
}

}  // namespace

void clipboardFormat::startCell(QDataStream& stream, const cell& c) {
    stream << qint8(cellStart);
    writeName(stream, c.cellName);
}

void cell::save(QDataStream* stream) {
    startCell(*stream, *this);
    for (element* e : elements()) e->save(stream);
    *stream << qint8(cellEnd);
}

void cell::saveSelect(QDataStream* stream) {
    for (element* e : elements()) e->saveSelect(stream);
}

void cellref::save(QDataStream* stream) {
    *stream << qint8(cellref_);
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
// has a longCount: both counts with 32 bits and the steps themselves follow.
void cellrefArray::save(QDataStream* stream) {
    constexpr int most = std::numeric_limits<qint16>::max();
    QPoint right, top;
    *stream << qint8(cellrefArray_);
    writePoint(*stream, pos);
    if (nx <= most && ny <= most && end(pos, columnStep, nx, &right) && end(pos, rowStep, ny, &top)) {
        *stream << qint16(nx) << qint16(ny);
        writePoint(*stream, right);
        writePoint(*stream, top);
    } else {
        *stream << qint16(longCount) << qint32(nx) << qint32(ny);
        writePoint(*stream, columnStep);
        writePoint(*stream, rowStep);
    }
    writePlacement(*stream, *this);
}
