/*
 * Turns doubles into the base-16 reals of GDSII and back, and writes whole records. A record
 * begins with its length, so each writer knows the size of its data before it puts the header and
 * then the data.
 */
#include "formats/mask/gds.h"

#include "fileio/fileRead.h"
#include "formats/mask/gdsRecord.h"
#include "setup/setup.h"

#include <QDataStream>

#include <cmath>

// Items of GDSII records.

// A sign, an exponent of 16 and a fraction of 56 bits.
double gds::real8(const quint8* bytes) {
    const int exponent = bytes[0] & 0x7f;
    if (!exponent) return 0;
    double fraction = 0;
    for (int i = 1; i < 8; ++i) fraction = fraction * 256 + bytes[i];
    // The fraction was gathered as an integer of 56 bits, hence the -56.
    return std::ldexp(bytes[0] & 0x80 ? -fraction : fraction, 4 * (exponent - 64) - 56);
}

static std::array<quint8, 8> bytesOf(double value) {
    std::array<quint8, 8> bytes{64};
    int exponent = 0;
    double fraction = std::frexp(std::abs(value), &exponent);
    // Zero, infinities and NaN all become 0.
    if (fraction == 0 || !std::isfinite(value)) return bytes;
    // Rounding up brings the fraction to at least 1/16 but below 1. For 1, frexp() gives 0.5 and
    // exponent 1, so power is 1, the fraction 1/16 and the first bytes are 0x41 0x10.
    const int power = int(std::ceil(exponent / 4.0));
    fraction = std::ldexp(fraction, exponent - 4 * power);
    if (power < -64) return bytes;  // too small to be told from 0
    // The limit keeps the exponent out of the sign bit: 63 + 64 = 127.
    bytes[0] = quint8(std::min(power, 63) + 64 + (value < 0 ? 128 : 0));
    for (int i = 1; i < 8; ++i) {
        fraction *= 256;
        bytes[i] = quint8(fraction);
        fraction -= bytes[i];
    }
    return bytes;
}

double gds::read8ByteReal(fileRead* file) { return real8(file->take(8)); }

void gds::write8ByteReal(double value, QDataStream* stream) {
    stream->writeRawData(reinterpret_cast<const char*>(bytesOf(value).data()), 8);
}

void gds::write8ByteReal(double value) {
    const auto bytes = bytesOf(value);
    std::copy(bytes.begin(), bytes.end(), file->space(8));
}

QString gds::readString(fileRead* file, int length) { return file->readString(length); }

// --- whole records

void gds::writeHeader(int length, int record, int type) {
    // The length includes these four bytes.
    quint8* to = fileWrite::put(file->space(4), quint16(length));
    to[0] = quint8(record);
    to[1] = quint8(type);
}

void gds::writeData(int record) { writeHeader(4, record, gdsii::noData); }

void gds::writeInt16(int record, int value) {
    writeHeader(6, record, gdsii::int16);
    file->writeInt16(qint16(value));
}

void gds::writeInt32(int record, int value) {
    writeHeader(8, record, gdsii::int32);
    file->writeInt32(value);
}

void gds::writeReal(int record, double value) {
    writeHeader(12, record, gdsii::real8);
    write8ByteReal(value);
}

// Latin-1 where that is read as the same text, else UTF-8 behind a byte order mark.
void gds::writeString(QString text, int record) {
    constexpr int longest = 30000;
    QByteArray bytes = text.toLatin1();
    if (setup::fromBytes(bytes) != text) {
        bytes = "\xef\xbb\xbf" + text.toUtf8();
        if (bytes.size() > longest) {
            // Goes back to the start of a character, so that none is cut in two.
            int whole = longest;
            while ((bytes[whole] & 0xc0) == 0x80) --whole;
            bytes.truncate(whole);
        }
    }
    bytes.truncate(longest);
    // Records have even lengths: "TOP" gets a fourth byte, and the header says 8.
    if (bytes.size() % 2) bytes.append('\0');
    writeHeader(int(bytes.size()) + 4, record, gdsii::ascii);
    file->writeByteArray(bytes);
}
