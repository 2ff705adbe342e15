#pragma once

#include <QFile>
#include <QString>

class QFileInfo;

// The one way to write a file that belongs to the user: it holds the old content until close() puts the whole new one
// in its place, whatever ends the program before, and keeps its owner, group and mode. Without close() nothing changes.
//
// Where nothing can stand beside the old file, or take its place, the new content is completed among the temporary
// files and copied over the old one. When that fails, failure() tells where all of it is.
class wholeFile {
 public:
    explicit wholeFile(QString fileName) : target(std::move(fileName)) {}
    ~wholeFile();
    wholeFile(const wholeFile&) = delete;
    wholeFile& operator=(const wholeFile&) = delete;

    // Each gives false after a failure.
    [[nodiscard]] bool open();  // not for a device or a pipe: it keeps nothing
    bool write(const char* data, qint64 size);
    // The first part of close(), for files that belong together: all is on the disk, and the old file still there.
    [[nodiscard]] bool finish();
    [[nodiscard]] bool close();

    bool hasFailed() const { return !reason.isNull(); }
    QString failure() const;  // why, and what is on the disk now

 private:
    bool fail(const QString& why);
    bool openBeside(const QString& path, QFile::Permissions permissions);
    bool takeAfter(const QFileInfo& old);
    bool copyOver();

    QString target;
    QFile file;              // has a name of its own until it is complete
    qint64 size = 0;         // meant for it
    bool replaces = false;   // the target exists
    bool elsewhere = false;  // file lies among the temporary ones
    bool finished = false;   // but not in its place yet
    QString reason;          // what the system said first
    QString copy;            // holds all of it, when the target doesn't
};
