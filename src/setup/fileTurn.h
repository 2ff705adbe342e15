#pragma once

#include <QFile>
#include <QLockFile>

// Several programs change the same file: each reads it, changes it and writes it again while it has its turn. The lock
// lies beside the file, under the name that Qt gives to that of settings.
class fileTurn {
 public:
    explicit fileTurn(const QString& fileName) : lock(fileName + ".lock") {
        constexpr int patience = 10000, remains = 5000;  // milliseconds
        lock.setStaleLockTime(remains);  // a killed program leaves one; that of a running one can't be removed
        constexpr QFile::Permissions all = QFile::ReadOwner | QFile::WriteOwner | QFile::ReadGroup | QFile::WriteGroup |
                                           QFile::ReadOther | QFile::WriteOther;
        if (lock.tryLock(patience)) QFile::setPermissions(fileName + ".lock", all);  // colleagues have to remove it
    }

    // Another program doesn't end its turn. A folder that takes no further file has no turns.
    bool isRefused() const { return lock.error() == QLockFile::LockFailedError; }
    void end() { lock.unlock(); }

 private:
    QLockFile lock;
};
