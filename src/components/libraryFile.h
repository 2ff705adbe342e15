#pragma once

#include <QByteArray>
#include <QList>
#include <QString>

#include <memory>

// A file of component blocks. It is cut and joined as bytes, so that what a user or another program wrote elsewhere in
// the file comes back as it was. A block begins with <Component NAME> and ends with its end tag, or in front of the
// next block when that is missing.
class libraryFile {
 public:
    // Null when the file can't be read. A file that hasn't changed since is not read again.
    static std::shared_ptr<const libraryFile> open(const QString& path);
    explicit libraryFile(QByteArray text);

    QStringList names() const;  // in the order of the file, each once
    bool contains(const QString& name) const;
    QString body(const QString& name) const;  // what stands between the tags of the first such block

    // The file without the blocks of a name and, unless it is empty, with a new one at the end.
    QByteArray replaced(const QString& name, const QString& block) const;

    // Lines beside the blocks, in the order of time, tell that one has got another name, or went to another library.
    static QByteArray renamed(const QString& name, const QString& newName, const QString& newLibrary = {});
    // Of the last one that had the name; empty for none. The library stays as it is for one that is still here.
    QString newName(const QString& name, QString* newLibrary) const;
    static bool isReadOnly(const QString& path);
    static QString save(const QString& path, const QByteArray& text);  // why it failed, null after a success

 private:
    struct block {
        QString name;
        qsizetype start, body, bodyEnd, end;
    };
    const block* find(const QString& name) const;

    QByteArray text;
    QList<block> blocks;
};
