/*
 * Bytes gather in a buffer, which writeBuffer() passes on as it is or, for a name that ends in
 * "gz", through zlib. Both ways end in toFile(), so the hash and bytesWritten stand for the bytes
 * in the file, while bytesFlushed counts them before compression. open() makes the buffer and
 * finish() drops it: while there is one, the file isn't finished.
 */
#include "fileio/fileWrite.h"

#include "fileio/fileFailure.h"

#include <QCoreApplication>
#include <QCryptographicHash>
#include <QFile>

#include <zlib.h>

#include <algorithm>
#include <cstring>

struct fileWrite::deflater {
    deflater() {
        // 15 is the largest window; the 16 added to it asks for a gzip header and trailer.
        const int result = deflateInit2(&state, Z_DEFAULT_COMPRESSION, Z_DEFLATED, 15 + 16, 8, Z_DEFAULT_STRATEGY);
        if (result < 0)
            throw fileFailure(QCoreApplication::translate("fileWrite", "zlib compression init error %1").arg(result));
    }
    ~deflater() { deflateEnd(&state); }

    z_stream state{};
    char output[32768];
};

fileWrite::fileWrite(QString fileName)
    : name(fileName), file(fileName), compressed(fileName.endsWith("gz", Qt::CaseInsensitive)) {}
fileWrite::~fileWrite() = default;

// Must come before the first bytes reach toFile(), since checkHash() compares with the whole file.
void fileWrite::doHash() { hash = std::make_unique<QCryptographicHash>(QCryptographicHash::Sha1); }

bool fileWrite::open() {
    bytesFlushed = bytesWritten = 0;
    count = 0;
    buffer.reset(new quint8[bufferSize]);
    return file.open();
}

bool fileWrite::finish() {
    if (!buffer) return false;
    writeBuffer();
    // The buffer is empty by now; this brings out what zlib still holds, and the trailer.
    if (stream) deflateBuffer(Z_FINISH);
    stream.reset();
    buffer.reset();
    return file.finish();
}

bool fileWrite::close() { return (!buffer || finish()) && file.close(); }

// --- values

void fileWrite::writeByteArray(const QByteArray& bytes) {
    // In pieces: 150000 bytes go as 65536, 65536 and 18928.
    for (qsizetype from = 0; from < bytes.size(); from += 65536) {
        const int n = int(std::min<qsizetype>(65536, bytes.size() - from));
        std::memcpy(space(n), bytes.constData() + from, n);
    }
}

void fileWrite::writeString(const QString& text, int length) {
    // Fills exactly `length` bytes: "AB" in a field of 6 gets four zeros, a longer text is cut.
    writeByteArray(text.toLatin1().left(length).leftJustified(length, '\0'));
}

// --- the way to the file

void fileWrite::writeBuffer() {
    if (!count) return;
    bytesFlushed += count;
    if (compressed) {
        deflateBuffer(Z_NO_FLUSH);
    } else {
        toFile(reinterpret_cast<const char*>(buffer.get()), count);
    }
    count = 0;
}

void fileWrite::deflateBuffer(int flush) {
    if (!stream) stream = std::make_unique<deflater>();
    z_stream& z = stream->state;
    z.next_in = buffer.get();
    z.avail_in = uInt(count);
    int result = Z_OK;
    // A full output block may mean that more is waiting, so the loop goes on until there is room
    // left, or at the finish until Z_STREAM_END.
    do {
        z.next_out = reinterpret_cast<Bytef*>(stream->output);
        z.avail_out = sizeof stream->output;
        result = deflate(&z, flush);
        // Z_BUF_ERROR only says that nothing was left to do, as after a round that filled the
        // output exactly.
        if (result < 0 && result != Z_BUF_ERROR)
            throw fileFailure(QCoreApplication::translate("fileWrite", "zlib compression error %1").arg(result));
        toFile(stream->output, sizeof stream->output - z.avail_out);
    } while (flush == Z_FINISH ? result != Z_STREAM_END : !z.avail_out);
}

void fileWrite::toFile(const char* data, qint64 size) {
    if (hash) hash->addData(QByteArrayView(data, size));
    bytesWritten += size;
    file.write(data, size);
}

// --- the hash

bool fileWrite::checkHash() {
    if (!hash) return true;
    // Reads the file under its final name, so close() must have come before.
    QFile written(name);
    QCryptographicHash found(QCryptographicHash::Sha1);
    return written.open(QIODevice::ReadOnly) && found.addData(&written) && found.result() == hash->result();
}

QString fileWrite::getHash() const { return hash ? QString::fromLatin1(hash->result().toHex()) : QString(); }
