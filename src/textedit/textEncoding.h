#pragma once

#include <QByteArray>
#include <QString>

#include <optional>

// The encoding of one document's file. The end of the file's name and declarations in the text choose it:
//
//     .razive     UTF-8, or what "#codec=" names within the first 100 characters
//     .py         the system's, or what "coding=" or "coding:" names
//     .mwx .mwk   UTF-8
//     others      the system's
//
// A file that isn't written in its encoding is read byte by byte, as Latin-1, and goes back the same way. UTF-16 and
// UTF-32 are known by the mark that such a file begins with, and are written with it.
class textEncoding {
 public:
    // Nothing when the bytes are no text.
    std::optional<QString> decode(const QByteArray& bytes, const QString& fileName);
    // Nothing when the encoding lacks characters of the text.
    std::optional<QByteArray> encode(const QString& text, const QString& fileName) const;

    static QByteArray declared(const QString& text, const QString& fileName);

 private:
    QByteArray expected, found;  // where a file that was read differs from what it declares
};

// The encoding that a Python text declares; empty without a declaration.
QString pythonCoding(const QString& text);
