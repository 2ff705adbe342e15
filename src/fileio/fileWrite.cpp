#include "fileio/fileWrite.h"

#include "fileio/fileFailure.h"

#include <QCoreApplication>
#include <QCryptographicHash>
#include <QDir>
#include <QFileInfo>
#include <QRandomGenerator>

#include <sys/file.h>
#include <unistd.h>
#include <zlib.h>

#include <cerrno>
#include <cstdio>
#include <cstring>
#include <string_view>

struct fileWrite::deflater {
    deflater() {
        const int result = deflateInit2(&state, Z_DEFAULT_COMPRESSION, Z_DEFLATED, 15 + 16, 8, Z_DEFAULT_STRATEGY);
        if (result < 0)
            throw fileFailure(QCoreApplication::translate("fileWrite", "zlib compression init error %1").arg(result));
    }
    ~deflater() { deflateEnd(&state); }

    z_stream state{};
    char output[32768];
};

fileWrite::fileWrite(QString fileName) : target(fileName), compressed(fileName.endsWith("gz", Qt::CaseInsensitive)) {}

fileWrite::~fileWrite() {
    if (!file.isOpen() && !finished) return;
    file.close();
    file.remove();
}

void fileWrite::doHash() { hash = std::make_unique<QCryptographicHash>(QCryptographicHash::Sha1); }

static constexpr qsizetype suffixLength = std::string_view(".01234567.part").size();

// Who writes a file holds its lock, which ends with the process: what nobody holds is left from a save that was killed.
static void removeRemains(const QString& target) {
    const QFileInfo old(target);
    const QString start = old.fileName() + '.';
    for (const QString& name : old.dir().entryList(QDir::Files | QDir::Hidden)) {
        if (!name.startsWith(start) || !name.endsWith(".part") || name.size() != start.size() - 1 + suffixLength)
            continue;
        QFile part(old.dir().filePath(name));
        if (part.open(QIODevice::ReadOnly) && !flock(part.handle(), LOCK_EX | LOCK_NB)) part.remove();
    }
}

bool fileWrite::open() {
    bytesFlushed = bytesWritten = 0;
    count = 0;
    buffer.reset(new quint8[bufferSize]);
    failed = elsewhere = finished = false;
    reason.clear();
    const QFileInfo old(target);
    replaces = old.isFile();
    if (!replaces && old.exists()) return false;  // a pipe would wait for its reader, a device keeps nothing
    if (!replaces) {
        file.setFileName(target);
        return file.open(QIODevice::WriteOnly | QIODevice::Unbuffered);
    }
    if (!old.isWritable()) return false;
    target = old.canonicalFilePath();  // a link stays a link
    removeRemains(target);
    if (openBeside(target, old.permissions())) {
        if (giveToOwnersOf(old)) return true;
        file.close();
        file.remove();
    }
    elsewhere = openBeside(QDir::temp().filePath("maskwerk"), QFile::ReadOwner | QFile::WriteOwner);
    return elsewhere;
}

// Colleagues who share the file keep their access. Only the administrator can leave it with its owner.
bool fileWrite::giveToOwnersOf(const QFileInfo& old) {
    const QFileInfo now(file.fileName());
    if (now.ownerId() == old.ownerId() && now.groupId() == old.groupId()) return true;
    if (fchown(file.handle(), old.ownerId(), old.groupId()) && fchown(file.handle(), uid_t(-1), old.groupId()))
        return false;
    return file.setPermissions(old.permissions());
}

bool fileWrite::openBeside(const QString& path, QFile::Permissions permissions) {
    for (int i = 0; i < 100; ++i) {
        file.setFileName(path + QString(".%1.part").arg(QRandomGenerator::global()->generate(), 8, 16, QChar('0')));
        if (file.open(QIODevice::WriteOnly | QIODevice::NewOnly | QIODevice::Unbuffered)) {
            flock(file.handle(), LOCK_EX | LOCK_NB);
            file.setPermissions(permissions);
            return true;
        }
        if (!file.exists()) return false;
    }
    return false;
}

bool fileWrite::copyOver() {
    QFile to(target);
    if (!file.open(QIODevice::ReadOnly) || !to.open(QIODevice::WriteOnly | QIODevice::Unbuffered)) return false;
    for (QByteArray piece = file.read(bufferSize); !piece.isEmpty(); piece = file.read(bufferSize))
        if (to.write(piece) != piece.size()) return false;
    return to.size() == bytesWritten && !fsync(to.handle());
}

void fileWrite::fail() {
    if (!failed) reason = qt_error_string(errno);
    failed = true;
}

bool fileWrite::finish() {
    if (!file.isOpen()) return false;
    writeBuffer();
    if (stream) deflateBuffer(Z_FINISH);
    stream.reset();
    buffer.reset();
    if (replaces && !failed && fsync(file.handle())) fail();
    file.close();
    const QFileInfo written(file.fileName());
    if (written.isFile() && written.size() != bytesWritten) fail();
    if (failed) file.remove();
    finished = !failed;
    return finished;
}

bool fileWrite::close() {
    if (!finished && !finish()) return false;
    finished = false;
    if (!replaces) return true;
    if (elsewhere) {
        const bool copied = copyOver();
        file.close();
        if (!copied)
            throw fileFailure(
                QCoreApplication::translate("fileWrite", "The file could not be replaced. The whole design is in %1")
                    .arg(file.fileName()));
        file.remove();
        return true;
    }
    if (!std::rename(QFile::encodeName(file.fileName()), QFile::encodeName(target))) return true;
    fail();
    file.remove();
    return false;
}

QString fileWrite::failure() const {
    const char* now = replaces ? QT_TRANSLATE_NOOP("fileWrite", "The old file is unchanged.")
                               : QT_TRANSLATE_NOOP("fileWrite", "No file was written.");
    return QCoreApplication::translate("fileWrite", "The file could not be written: %1.").arg(reason) + ' ' +
           QCoreApplication::translate("fileWrite", now);
}

// --- values

void fileWrite::writeByteArray(const QByteArray& bytes) {
    for (qsizetype from = 0; from < bytes.size(); from += 65536) {
        const int n = int(std::min<qsizetype>(65536, bytes.size() - from));
        std::memcpy(space(n), bytes.constData() + from, n);
    }
}

void fileWrite::writeString(const QString& text, int length) {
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
    do {
        z.next_out = reinterpret_cast<Bytef*>(stream->output);
        z.avail_out = sizeof stream->output;
        result = deflate(&z, flush);
        if (result < 0 && result != Z_BUF_ERROR)
            throw fileFailure(QCoreApplication::translate("fileWrite", "zlib compression error %1").arg(result));
        toFile(stream->output, sizeof stream->output - z.avail_out);
    } while (flush == Z_FINISH ? result != Z_STREAM_END : !z.avail_out);
}

void fileWrite::toFile(const char* data, qint64 size) {
    if (hash) hash->addData(QByteArrayView(data, size));
    bytesWritten += size;
    while (size && !failed) {
        const qint64 n = file.write(data, size);
        if (n <= 0) fail();
        data += n;
        size -= n;
    }
}

// --- the hash

bool fileWrite::checkHash() {
    if (!hash) return true;
    QFile written(target);
    QCryptographicHash found(QCryptographicHash::Sha1);
    return written.open(QIODevice::ReadOnly) && found.addData(&written) && found.result() == hash->result();
}

QString fileWrite::getHash() const { return hash ? QString::fromLatin1(hash->result().toHex()) : QString(); }
