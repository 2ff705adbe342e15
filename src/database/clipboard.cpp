#include "database/box.h"
#include "database/path.h"
#include "database/polygon.h"
#include "database/txt.h"

#include <QDataStream>

// The records of shapes on the clipboard: fixed sizes, a tag first. The reader is the canvas's paste.
namespace {

enum tag : qint8 { boxTag = 1, polygonTag, pathTag, textTag };

constexpr int mostPoints = std::numeric_limits<qint16>::max();
constexpr int longestText = 2045;  // in UTF-8

void writeHead(QDataStream& stream, tag t, const element& e) {
    stream << qint8(t) << qint16(e.layerNum) << qint16(e.datatype);
}

void writePoints(QDataStream& stream, const pointArray& points, qsizetype from, qsizetype count) {
    stream << qint16(count);
    for (qsizetype i = from; i < from + count; i++) stream << qint32(points.at(i).x()) << qint32(points.at(i).y());
}

}  // namespace

void box::save(QDataStream* stream) {
    writeHead(*stream, boxTag, *this);
    // Corner and size as QRect counts them: a side of one unit is 2 wide, and the height runs downward.
    *stream << qint32(rect.left()) << qint32(rect.top()) << qint32(unsigned(rect.right()) - unsigned(rect.left()) + 1)
            << qint32(unsigned(rect.bottom()) - unsigned(rect.top()) + 1);
}

void polygon::save(QDataStream* stream) {
    const QList<pointArray> parts = points.size() > mostPoints ? points.split(mostPoints, true) : QList<pointArray>(1, points);
    for (const pointArray& part : parts) {
        writeHead(*stream, polygonTag, *this);
        writePoints(*stream, part, 0, part.size());
    }
}

void path::save(QDataStream* stream) {
    qsizetype from = 0;
    do {  // pieces of a long path share a point
        const qsizetype count = std::min<qsizetype>(points.size() - from, mostPoints);
        writeHead(*stream, pathTag, *this);
        *stream << qint16(cap) << qint32(width);
        writePoints(*stream, points, from, count);
        from += count - 1;
    } while (from < points.size() - 1);
}

void txt::save(QDataStream* stream) {
    QByteArray text = name.toUtf8().left(longestText);
    writeHead(*stream, textTag, *this);
    *stream << qint16(presentation) << qint32(width) << qint32(pos.x()) << qint32(pos.y()) << trans.angle
            << trans.magnification << qint8(trans.mirror_x) << qint16(text.size());
    stream->writeRawData(text.constData(), text.size());
}
