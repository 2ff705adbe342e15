/*
 * Reads and writes the items of SOURCE records, which are built from words of two bytes with the
 * low byte first. A position takes two words, the high one first. Writing a record starts with
 * blockTest, which fills up the current block of 256 words if the record won't fit; the header and
 * the items follow. What the format can't hold goes to the report as a loss, and writing goes on.
 */
#include "formats/mask/source.h"

#include "fileio/fileRead.h"
#include "fileio/fileWrite.h"
#include "setup/setup.h"
#include "setup/errorreport.h"

#include <cstdio>

// Items of SOURCE records.

static int word(fileRead* file) {
    const quint8* p = file->take(2);
    return p[0] | p[1] << 8;
}

int source::readWord(fileRead* file) {
    const int value = word(file);
    if (setup::debug) std::printf("word %d\n", value);
    return value;
}

int source::readSignedWord(fileRead* file) {
    const int value = word(file);
    if (setup::debug) std::printf("signed word %d\n", value);
    // 65534 comes back as -2.
    return value > 0x8000 ? value - 0x10000 : value;
}

int source::readLayer(fileRead* file) {
    const int value = word(file);
    if (setup::debug) std::printf("layer %d\n", value);
    // Numbers from 1024 on fall back to layer 0.
    return value < 1024 ? value : 0;
}

int source::readPos(fileRead* file, QList<int>* words) {
    // Two declarations in this order, as the high word stands first: the bytes 1, 0, 69, 35 give
    // 0x00012345. The caller can collect the raw words too.
    const int high = word(file), low = word(file);
    if (words) *words << high << low;
    return int(quint32(high) << 16 | quint32(low));
}

QPoint source::readPoint(fileRead* file, QList<int>* words) {
    // y stands first in the file. It needs a statement of its own, since the order in which
    // arguments are evaluated isn't fixed.
    const int y = readPos(file, words);
    return QPoint(readPos(file, words), y);
}

QString source::readString(fileRead* file, int length) {
    QByteArray bytes;
    // Zero bytes are dropped wherever they stand, but all of the length is consumed, so the next
    // item is read from the right place.
    for (int i = 0; i < length; ++i)
        if (const quint8 c = file->readUInt8()) bytes.append(char(c));
    if (setup::debug) std::printf("name %s\n", bytes.constData());
    return QString::fromLatin1(bytes);
}

void source::writeHeader(int words, int code) {
    // The count includes the header's own word, and the file gets the number of words after it.
    file->writeUInt8(quint8(words - 1));
    file->writeUInt8(quint8(code));
}

void source::writeLayer(int value) {
    file->writeUInt8(quint8(value));
    file->writeUInt8(quint8(value >> 8));
}

void source::writePos(int value) {
    // The shift keeps the sign, so -1 becomes two words of 0xFFFF.
    writeLayer(value >> 16);
    writeLayer(value);
}

void source::writeSignedWord(int value) {
    if (value < -32767 || value > 32767) report->addLoss(tr("Out of Range (write signed word)"));
    writeLayer(value);
}

void source::writeString(QString text, bool cellName) {
    if (cellName) return file->writeString(text.leftJustified(6, ' ').left(6), 6);
    // The text is made odd and written with one byte more, which fills whole words: "AB" and "ABC"
    // both take 4 bytes.
    if (text.size() % 2 == 0) text += ' ';
    file->writeString(text, int(text.size()) + 1);
}

void source::writeOrientation(strans t) {
    const double quarters = t.getAngle() / 90;
    const bool orthogonal = quarters == int(quarters) && quarters >= 0 && quarters < 4;
    if (!orthogonal) report->addLoss(tr("Non orthogonal transformations are not possible"));
    // A mirrored turn by 270 degrees gives 3 + 8 = 11. Any other angle is saved as 0, but the
    // mirroring stays.
    writeLayer((orthogonal ? int(quarters) : 0) + (t.getMirror_x() ? 8 : 0));
}

// What Latin-1 lacks becomes a question mark here already, and a separator of paths goes, so that files and references
// agree.
QString source::cellname(QString name) {
    // The cut comes before the trimming, so a name can end up shorter: "Cell/12" becomes "Cell/1"
    // and then "Cell_1".
    return QString::fromLatin1(name.left(6).toLatin1()).trimmed().replace('/', '_');
}

// A block is full only with a record of its own length; otherwise its last word stays free for the filler that ends it.
void source::blockTest(int words) {
    const int used = int(counter % 256);
    // With 250 words used, a record of 5 still fits. One of 6 would take the last word, so a
    // filler of 6 words, header included, ends the block. The words of the coming record aren't
    // added to counter here.
    if (words <= 255 - used) return;
    if (used) {
        writeHeader(256 - used, 0);
        file->writeByteArray(QByteArray(2 * (255 - used), '\0'));
    }
    counter = 0;
}
