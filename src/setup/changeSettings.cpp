#include "setup/changeSettings.h"

#include "setup/fileTurn.h"
#include "setup/saveWhole.h"

#include <QDateTime>
#include <QDir>
#include <QFileInfo>
#include <QSettings>
#include <QTemporaryDir>

static QByteArray contentOf(const QString& fileName) {
    QFile file(fileName);
    return file.open(QIODevice::ReadOnly) ? file.readAll() : QByteArray();
}

// What the settings become. Qt's own writer takes a full disk for a success, so it works on a copy, which is looked
// through. Null when that isn't whole.
static QByteArray changed(const QByteArray& old, const std::function<void(QSettings&)>& write) {
    const QTemporaryDir folder;
    const QString draft = folder.filePath("draft"), written = folder.filePath("written");
    if (!saveWhole(draft, old).isNull()) return {};
    QSettings next(draft, QSettings::IniFormat);
    write(next);
    next.sync();
    QFile::rename(draft, written);  // Qt wouldn't read a file again that it has written
    const QByteArray content = contentOf(written);
    const bool isWhole = content.endsWith('\n') && QSettings(written, QSettings::IniFormat).allKeys() == next.allKeys();
    return isWhole ? content : QByteArray();
}

bool changeSettings(const std::function<void(QSettings& store)>& write) {
    return changeSettings(QSettings().fileName(), write);
}

bool changeSettings(const QString& fileName, const std::function<void(QSettings& store)>& write) {
    static thread_local QSettings* current = nullptr;
    static thread_local QString currentName;
    if (current && currentName == fileName) return write(*current), true;

    QDir().mkpath(QFileInfo(fileName).path());
    QSettings(fileName, QSettings::IniFormat).sync();  // what this program may have set without this function
    fileTurn turn(fileName);                           // without one, the others seem to be stuck
    const QDateTime before = QFileInfo(fileName).lastModified();
    const QByteArray old = contentOf(fileName), content = changed(old, [&](QSettings&store) {
                                                    current = &store;
                                                    currentName = fileName;
                                                    write(store);
                                                    current = nullptr;
                                                });
    const bool isRead = old.size() == QFileInfo(fileName).size();
    if (!isRead || content.isEmpty()) return false;
    if (content == old) return true;
    if (!saveWhole(fileName, content).isNull()) return false;
    if (!before.isValid()) QFile::setPermissions(fileName, QFile::ReadOwner | QFile::WriteOwner);
    // Readers in this program tell a new file by its size and its time, which may not have moved on yet.
    if (QFile file(fileName); QFileInfo(fileName).lastModified() <= before && file.open(QIODevice::ReadWrite))
        file.setFileTime(before.addMSecs(1), QFileDevice::FileModificationTime);
    turn.end();
    QSettings(fileName, QSettings::IniFormat).sync();
    return true;
}
