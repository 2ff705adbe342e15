/*
 * Reads and writes whole files for macros through one QFile, and steps through the matches of a
 * folder search by putting each into the same name that open() may change. Opening for writing
 * first keeps a copy of the old content; each write records a shortfall in isWhole, and close()
 * uses both to put the old content back.
 */
#include "macro/file.h"

#include <QDir>
#include <QFileInfo>
#include <QStringDecoder>
#include <QStringEncoder>

#include <unistd.h>

// Of an old file, until the new one is complete. What replaces a larger one has the room that it leaves.
static constexpr qint64 mostKept = 100'000'000;

file& file::operator=(const file& other) {
    close();
    filename = other.filename;
    return *this;
}

// A second open() leaves the first one undisturbed. For a symbolic link the name becomes that of
// its target, so baseName() and path() then tell about the target.
bool file::open(QString place, bool toRead) {
    if (device.isOpen()) return false;
    const QString target = QFileInfo(place).symLinkTarget();
    if (!target.isEmpty()) filename = place = target;
    device.setFileName(place);
    if (toRead) return device.open(QIODevice::ReadOnly);
    old.reset();
    // Has to come before the opening below, which empties the file. Without a copy, close() can
    // report a failure but not undo it.
    if (const QFileInfo there(place); there.isFile() && there.size() <= mostKept && device.open(QIODevice::ReadOnly)) {
        old = device.readAll();
        device.close();
    }
    isWhole = true;
    // Unbuffered, so that a full disk shows in the result of the write itself.
    return device.open(QIODevice::WriteOnly | QIODevice::Unbuffered);
}

bool file::close() {
    // Asked before device.close(), which forgets the mode.
    const bool wasWritten = device.isWritable();
    if (wasWritten && old) {
        if (fsync(device.handle())) isWhole = false;
        // Emptying the file first frees the room for the old content; without the seek it would
        // land behind a gap. The result stays false even when this succeeds.
        if (!isWhole && device.resize(0) && device.seek(0)) device.write(*old);
    }
    device.close();
    old.reset();
    return !wasWritten || isWhole;
}

QString file::read() {
    if (!device.isReadable()) return {};
    const QByteArray bytes = device.readAll();
    QStringDecoder named(codecName.toLatin1().constData());
    // A codec that Qt knows wins; otherwise a byte order mark decides, and UTF-8 without one.
    if (!codecName.isEmpty() && named.isValid()) return named(bytes);
    return QStringDecoder(QStringConverter::encodingForData(bytes).value_or(QStringConverter::Utf8))(bytes);
}

bool file::writeAll(const QByteArray& bytes) {
    // Never set back to true here: after one shortfall, later writes report false as well, until
    // the next open().
    if (device.write(bytes) != bytes.size()) isWhole = false;
    return isWhole;
}

bool file::write(QString text) {
    if (!device.isWritable()) return true;
    QStringEncoder named(codecName.toLatin1().constData());
    return writeAll(!codecName.isEmpty() && named.isValid() ? QByteArray(named(text)) : text.toUtf8());
}

QList<int> file::readBinary() {
    QList<int> bytes;
    if (device.isReadable())
        for (char c : device.readAll()) bytes << int(uchar(c));
    return bytes;
}

bool file::writeBinary(QList<int> bytes) {
    if (!device.isWritable()) return true;
    QByteArray data;
    // Keeps the low eight bits: 256 is written as 0, and -1 as 255, which readBinary() returns as
    // 255.
    for (int b : bytes) data += char(b);
    return writeAll(data);
}

QString file::baseName() const { return QFileInfo(filename).baseName(); }
QString file::path() const { return QFileInfo(filename).path(); }
QString file::suffix() const { return QFileInfo(filename).suffix(); }

void file::find(QString folder, QString pattern) { search(folder, pattern, false); }
void file::findDir(QString folder, QString pattern) { search(folder, pattern, true); }

void file::search(const QString& folder, const QString& pattern, bool folders) {
    QDir place = QDir::root();
    found.clear();  // also for a folder that doesn't exist: macros delete what they find
    if (place.cd(folder))
        found = place.entryList({pattern}, folders ? QDir::Dirs | QDir::Hidden : QDir::Files,
                                QDir::Name | QDir::IgnoreCase);
    foundPath = place.path();
    nextFound = 0;
    findNext();
}

void file::findNext() { filename = nextFound < found.size() ? foundPath + '/' + found[nextFound++] : QString(); }
