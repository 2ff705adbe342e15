#include "setup/wholeFile.h"

#include <QCoreApplication>
#include <QDir>
#include <QFileInfo>
#include <QRandomGenerator>

#include <fcntl.h>
#include <sys/file.h>
#include <sys/stat.h>
#include <sys/xattr.h>
#include <unistd.h>

#include <cerrno>
#include <cstdio>
#include <string_view>

static constexpr QFile::Permissions onlyOwn = QFile::ReadOwner | QFile::WriteOwner;
static constexpr QFile::Permissions standard =  // less what the user's mask takes away
    onlyOwn | QFile::ReadGroup | QFile::WriteGroup | QFile::ReadOther | QFile::WriteOther;

wholeFile::~wholeFile() {
    if (!file.isOpen() && !finished) return;
    file.close();
    file.remove();
}

bool wholeFile::fail(const QString& why) {
    if (reason.isNull()) reason = why;
    return false;
}

// --- the new file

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

// In a folder such as /tmp everybody may write, but each replaces only files of his own.
static bool mayReplace(const QFileInfo& old) {
    struct stat folder {};
    const bool isShared = !stat(QFile::encodeName(old.path()).constData(), &folder) && folder.st_mode & S_ISVTX;
    const uid_t user = geteuid();
    return !isShared || !user || user == old.ownerId() || user == folder.st_uid;
}

bool wholeFile::open() {
    const QFileInfo old(target);
    replaces = old.isFile();
    if (target.isEmpty()) return fail(qt_error_string(ENOENT));
    if (!replaces && old.exists()) return fail(qt_error_string(old.isDir() ? EISDIR : ENOTSUP));
    if (replaces && !old.isWritable()) return fail(qt_error_string(EACCES));
    if (old.isSymLink()) target = replaces ? old.canonicalFilePath() : old.symLinkTarget();  // a link stays a link
    removeRemains(target);
    if (!replaces) {
        if (openBeside(target, standard)) return true;
        file.setFileName(target);  // its name may be too long for a longer one
        return file.open(QIODevice::WriteOnly | QIODevice::NewOnly | QIODevice::Unbuffered) || fail(file.errorString());
    }
    if (mayReplace(QFileInfo(target)) && openBeside(target, onlyOwn)) {
        if (takeAfter(old)) return true;
        file.close();
        file.remove();
    }
    elsewhere = openBeside(QDir::temp().filePath("maskwerk"), onlyOwn);
    return elsewhere || fail(file.errorString());
}

bool wholeFile::openBeside(const QString& path, QFile::Permissions permissions) {
    for (int i = 0; i < 100; ++i) {
        file.setFileName(path + QString(".%1.part").arg(QRandomGenerator::global()->generate(), 8, 16, QChar('0')));
        if (file.open(QIODevice::WriteOnly | QIODevice::NewOnly | QIODevice::Unbuffered, permissions)) {
            flock(file.handle(), LOCK_EX | LOCK_NB);
            return true;
        }
        if (!file.exists()) return false;
    }
    return false;
}

// Who may use a file beyond owner and group stands in a list of its own. A new file can have one from its folder.
static bool copyAccessList(const QString& from, int to) {
    static constexpr char name[] = "system.posix_acl_access";
    char list[65536];
    const ssize_t length = getxattr(QFile::encodeName(from).constData(), name, list, sizeof list);
    if (length >= 0) return !fsetxattr(to, name, list, size_t(length), 0);
    fremovexattr(to, name);
    return true;
}

// Colleagues who share the file keep their access. Only the administrator can leave it with its owner.
bool wholeFile::takeAfter(const QFileInfo& old) {
    const QFileInfo now(file.fileName());
    const bool isSame = now.ownerId() == old.ownerId() && now.groupId() == old.groupId();
    if (!isSame && fchown(file.handle(), old.ownerId(), old.groupId()) &&
        fchown(file.handle(), uid_t(-1), old.groupId()))
        return false;
    return copyAccessList(target, file.handle()) && file.setPermissions(old.permissions());
}

bool wholeFile::write(const char* data, qint64 length) {
    size += length;
    while (length && !hasFailed()) {
        const qint64 n = file.write(data, length);
        if (n <= 0) return fail(qt_error_string(errno));
        data += n;
        length -= n;
    }
    return !hasFailed();
}

// --- in place of the old one

bool wholeFile::finish() {
    if (!file.isOpen()) return false;
    if (!hasFailed() && fsync(file.handle())) fail(qt_error_string(errno));
    if (file.size() != size) fail(qt_error_string(EIO));
    file.close();
    if (file.error() != QFile::NoError) fail(file.errorString());
    if (hasFailed()) file.remove();
    finished = !hasFailed();
    return finished;
}

// Room first: a full disk costs nothing of the old file then.
bool wholeFile::copyOver() {
    constexpr qint64 pieceSize = 256000;
    QFile to(target);
    if (!file.open(QIODevice::ReadOnly) ||
        !to.open(QIODevice::ReadWrite | QIODevice::ExistingOnly | QIODevice::Unbuffered))
        return false;
    const qint64 before = to.size();
    if (size > before && posix_fallocate(to.handle(), before, size - before)) {
        to.resize(before);
        return false;
    }
    for (QByteArray piece = file.read(pieceSize); !piece.isEmpty(); piece = file.read(pieceSize))
        if (to.write(piece) != piece.size()) return false;
    return to.pos() == size && to.resize(size) && !fsync(to.handle());
}

bool wholeFile::close() {
    if (!finished && !finish()) return false;
    finished = false;
    if (elsewhere) {
        const bool isCopied = copyOver();
        file.close();
        if (isCopied)
            file.remove();
        else
            copy = file.fileName();
        return isCopied;
    }
    if (file.fileName() == target || !std::rename(QFile::encodeName(file.fileName()), QFile::encodeName(target)))
        return true;
    fail(qt_error_string(errno));
    file.remove();
    return false;
}

QString wholeFile::failure() const {
    if (!copy.isNull())
        return QCoreApplication::translate("wholeFile", "The file could not be replaced. All of the new one is in %1")
            .arg(copy);
    const char* now = replaces ? QT_TRANSLATE_NOOP("wholeFile", "The old file is unchanged.")
                               : QT_TRANSLATE_NOOP("wholeFile", "No file was written.");
    return QCoreApplication::translate("wholeFile", "The file could not be written: %1.").arg(reason) + ' ' +
           QCoreApplication::translate("wholeFile", now);
}
