/*
 * Gives a test a folder that QTemporaryDir removes together with the object, and writes, reads and
 * lists files in it by their bare names.
 */
#pragma once

#include <QFile>
#include <QString>
#include <QTemporaryDir>

#include <gtest/gtest.h>

// A folder for the files of a test.
class testFolder {
 public:
    QString path(const QString& name) const { return folder.filePath(name); }
    QString write(const QString& name, const QByteArray& bytes) const {
        QFile file(path(name));
        EXPECT_TRUE(file.open(QIODevice::WriteOnly));
        file.write(bytes);
        // The file is closed when it goes out of scope, so the caller finds the bytes on disk.
        return path(name);
    }
    QByteArray read(const QString& name) const {
        QFile file(path(name));
        EXPECT_TRUE(file.open(QIODevice::ReadOnly)) << name.toStdString();
        return file.readAll();
    }
    QStringList files() const { return QDir(folder.path()).entryList(QDir::Files | QDir::Hidden); }

 private:
    QTemporaryDir folder;
};
