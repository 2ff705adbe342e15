#include "database/box.h"
#include "database/path.h"
#include "database/polygon.h"
#include "database/txt.h"

#include <QDataStream>

// The records of shapes on the clipboard: fixed sizes, a tag first. The reader is the canvas's paste.
namespace {

enum tag : qint8 { boxTag = 1, polygonTag, pathTag, textTag };

constexpr int longestText = 2045;  // in UTF-8

void writeHead(QDataStream& stream, tag t, const element& e) {
    stream << qint8(t) << qint16(e.layerNum) << qint16(e.datatype);
}

// Counts have 16 bits; -1 tells that a longer one with 32 bits follows.
void writePoints(QDataStream& stream, const pointArray& points) {
    const bool is16Bit = points.size() <= std::numeric_limits<qint16>::max();
    stream << qint16(is16Bit ? points.size() : -1);
    if (!is16Bit) stream << qint32(points.size());
    for (QPoint p : points) stream << qint32(p.x()) << qint32(p.y());
}

}  // namespace

void box::save(QDataStream* stream) {
    writeHead(*stream, boxTag, *this);
    // Corner and size as QRect counts them: a side of one unit is 2 wide, and the height runs downward.
    *stream << qint32(rect.left()) << qint32(rect.top()) << qint32(unsigned(rect.right()) - unsigned(rect.left()) + 1)
            << qint32(unsigned(rect.bottom()) - unsigned(rect.top()) + 1);
}

void polygon::save(QDataStream* stream) {
    writeHead(*stream, polygonTag, *this);
    writePoints(*stream, points);
}

void path::save(QDataStream* stream) {
    writeHead(*stream, pathTag, *this);
    *stream << qint16(cap) << qint32(width);
    writePoints(*stream, points);
}

void txt::save(QDataStream* stream) {
    QByteArray text = name.toUtf8().left(longestText);
    writeHead(*stream, textTag, *this);
    *stream << qint16(presentation) << qint32(width) << qint32(pos.x()) << qint32(pos.y()) << trans.angle
            << trans.magnification << qint8(trans.mirror_x) << qint16(text.size());
    stream->writeRawData(text.constData(), text.size());
}
