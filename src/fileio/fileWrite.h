#pragma once

#include "setup/wholeFile.h"

#include <QByteArray>
#include <QString>

#include <memory>

class QCryptographicHash;

// Writes a binary mask file; gzip data when the name ends in "gz". Numbers are big-endian. The old file stays until
// close() has put the finished one in its place.
//
// Writing and closing throw a fileFailure when the compression fails.
class fileWrite {
 public:
    explicit fileWrite(QString fileName);
    ~fileWrite();
    fileWrite(const fileWrite&) = delete;
    fileWrite& operator=(const fileWrite&) = delete;

    void doHash();  // before open(): computes the SHA-1 of the file
    bool open();    // true on success
    // The first part of close(), for files that belong together: all is on the disk, and the old file still there.
    [[nodiscard]] bool finish();
    [[nodiscard]] bool close();                          // false: the disk didn't take everything
    QString failure() const { return file.failure(); }   // after that: why, and what is on the disk now
    bool hasFailed() const { return file.hasFailed(); }  // so far: nothing more reaches the disk

    void writeUInt8(quint8 v) { *space(1) = v; }
    void writeUInt16(quint16 v) { put(space(2), v); }
    void writeInt16(qint16 v) { put(space(2), quint16(v)); }
    void writeInt32(qint32 v) { put(space(4), v); }
    void writeByteArray(const QByteArray& bytes);
    void writeString(const QString& text, int length);  // exactly so many Latin-1 bytes, filled up with zeros
    void clearBuffer() { writeBuffer(); }
    void writeBuffer();

    // Room for the next n bytes, at most 65536, which the caller fills at once.
    quint8* space(int n) {
        if (count + n > bufferSize) writeBuffer();
        count += n;
        return buffer.get() + count - n;
    }
    static quint8* put(quint8* to, quint16 v) {
        to[0] = quint8(v >> 8);
        to[1] = quint8(v);
        return to + 2;
    }
    static quint8* put(quint8* to, qint32 v) { return put(put(to, quint16(quint32(v) >> 16)), quint16(v)); }

    bool checkHash();         // after close(): the file on disk still has this SHA-1
    QString getHash() const;  // 40 digits; empty without doHash()

    qint64 bytesFlushed = 0;  // that left the buffer, before compression
    qint64 bytesWritten = 0;  // meant for the file, after it

 private:
    static constexpr int bufferSize = 256000;

    void toFile(const char* data, qint64 size);
    void deflateBuffer(int flush);

    const QString name;
    wholeFile file;
    bool compressed;
    std::unique_ptr<quint8[]> buffer;
    int count = 0;
    std::unique_ptr<QCryptographicHash> hash;

    struct deflater;
    std::unique_ptr<deflater> stream;
};
