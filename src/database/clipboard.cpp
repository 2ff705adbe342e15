#include "database/box.h"
#include "database/path.h"
#include "database/polygon.h"
#include "database/txt.h"

#include <QDataStream>
#include <QVarLengthArray>
#include <QtEndian>

// The records of shapes on the clipboard: fixed sizes, a tag first. The reader is the canvas's paste.
namespace {

enum tag : qint8 { boxTag = 1, polygonTag, pathTag, textTag };

constexpr int longestText = 2045;  // in UTF-8

// Goes to the stream in one piece, as each write there takes long.
class record {
 public:
    record(tag t, const element& e) { *this << qint8(t) << qint16(e.layerNum) << qint16(e.datatype); }
    template <typename number>
    record& operator<<(number n) {
        bytes.resize(bytes.size() + qsizetype(sizeof n));
        qToBigEndian(n, bytes.end() - sizeof n);
        return *this;
    }
    // Counts have 16 bits; -1 tells that a longer one with 32 bits follows.
    record& operator<<(const storedPoints& stored) {
        const pointView points(stored);
        const auto count = points.end() - points.begin();
        const bool is16Bit = count <= std::numeric_limits<qint16>::max();
        *this << qint16(is16Bit ? count : -1);
        if (!is16Bit) *this << qint32(count);
        bytes.reserve(bytes.size() + count * qsizetype(sizeof(QPoint)));  // it grows by no more than it has to
        for (QPoint p : points) *this << qint32(p.x()) << qint32(p.y());
        return *this;
    }
    void writeTo(QDataStream* stream) const { stream->device()->write(bytes.data(), bytes.size()); }

 private:
    QVarLengthArray<char, 256> bytes;
};

}  // namespace

void box::save(QDataStream* stream) {
    // Corner and size as QRect counts them: a side of one unit is 2 wide, and the height runs downward.
    record r(boxTag, *this);
    r << qint32(rect->left()) << qint32(rect->top()) << qint32(unsigned(rect->right()) - unsigned(rect->left()) + 1)
      << qint32(unsigned(rect->bottom()) - unsigned(rect->top()) + 1);
    r.writeTo(stream);
}

void polygon::save(QDataStream* stream) { (record(polygonTag, *this) << points).writeTo(stream); }

void path::save(QDataStream* stream) {
    (record(pathTag, *this) << qint16(cap) << qint32(width) << points).writeTo(stream);
}

void txt::save(QDataStream* stream) {
    QByteArray text = name->toUtf8().left(longestText);
    record r(textTag, *this);
    r << qint16(presentation) << qint32(width) << qint32(pos->x()) << qint32(pos->y()) << trans->angle
      << trans->magnification << qint8(trans->mirror_x) << qint16(text.size());
    r.writeTo(stream);
    stream->writeRawData(text.constData(), text.size());
}
