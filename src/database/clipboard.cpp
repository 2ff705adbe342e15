#include "database/box.h"
#include "database/clipboardFormat.h"
#include "database/path.h"
#include "database/polygon.h"
#include "database/txt.h"

#include <QDataStream>
#include <QVarLengthArray>
#include <QtEndian>

using namespace clipboardFormat;

// The records of shapes on the clipboard. The reader is the canvas's paste.
namespace {

// Goes to the stream in one piece, as each write there takes long.
class shapeRecord {
 public:
    shapeRecord(record code, const element& e) { *this << qint8(code) << qint16(e.layerNum) << qint16(e.datatype); }
    template <typename number>
    shapeRecord& operator<<(number n) {
        bytes.resize(bytes.size() + qsizetype(sizeof n));
        qToBigEndian(n, bytes.end() - sizeof n);
        return *this;
    }
    shapeRecord& operator<<(const storedPoints& stored) {
        const pointView points(stored);
        const auto count = points.end() - points.begin();
        const bool is16Bit = count <= std::numeric_limits<qint16>::max();
        *this << qint16(is16Bit ? count : longCount);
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
    shapeRecord r(box_, *this);
    r << qint32(rect->left()) << qint32(rect->top()) << qint32(unsigned(rect->right()) - unsigned(rect->left()) + 1)
      << qint32(unsigned(rect->bottom()) - unsigned(rect->top()) + 1);
    r.writeTo(stream);
}

void polygon::save(QDataStream* stream) { (shapeRecord(polygon_, *this) << points).writeTo(stream); }

void path::save(QDataStream* stream) {
    (shapeRecord(path_, *this) << qint16(cap) << qint32(width) << points).writeTo(stream);
}

void txt::save(QDataStream* stream) {
    QByteArray text = name->toUtf8().left(longestText);
    shapeRecord r(text_, *this);
    r << qint16(presentation) << qint32(width) << qint32(pos->x()) << qint32(pos->y()) << trans->angle
      << trans->magnification << qint8(trans->mirror_x) << qint16(text.size());
    r.writeTo(stream);
    stream->writeRawData(text.constData(), text.size());
}
