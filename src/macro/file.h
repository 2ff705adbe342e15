#pragma once

#include <QFile>
#include <QList>
#include <QString>
#include <QStringList>

#include <optional>

// The file of macros: a name, what can be asked about it, its contents, and a search through a folder that puts one
// name after the other into it. A copy takes the name only.
class file {
 public:
    file() = default;
    file(const file& other) : filename(other.filename) {}
    file& operator=(const file& other);
    ~file() { close(); }

    QString filename;
    QString codecName;  // of texts; empty for UTF-8

    // The place is where the name leads from the macro's folder. False when it is open already, or can't be opened.
    // What is written is in place at once: programs that the macro starts use it, and so do its next statements.
    bool open(QString place, bool toRead);
    bool close();  // false: not all of it could be written, and a file that was there has its old content again
    // Everything that is left; nothing when it isn't open.
    QString read();
    QList<int> readBinary();
    bool write(QString text);  // false: not all of it could be written
    bool writeBinary(QList<int> bytes);

    QString baseName() const;
    QString path() const;
    QString suffix() const;

    // The first match becomes the name, then the next one; an empty name behind the last. A relative folder counts from
    // the root; in a missing one there is nothing.
    void find(QString folder, QString pattern);
    void findDir(QString folder, QString pattern);
    void findNext();

 private:
    bool writeAll(const QByteArray& bytes);
    void search(const QString& folder, const QString& pattern, bool folders);

    QFile device;
    std::optional<QByteArray> old;  // of the file that is written
    bool isWhole = true;            // so far
    QStringList found;
    qsizetype nextFound = 0;
    QString foundPath;
};
