/*
 * Saves bytes or a picture in one call; a picture is encoded in memory first, so a failure to
 * encode it leaves the target untouched.
 */
#include "setup/saveWhole.h"

#include "setup/wholeFile.h"

#include <QBuffer>
#include <QImageWriter>

QString saveWhole(const QString& fileName, const QByteArray& content) {
    wholeFile file(fileName);
    const bool isWritten = file.open() && file.write(content.constData(), content.size()) && file.close();
    return isWritten ? QString() : file.failure();
}

QString saveWhole(const QString& fileName, const QImage& picture, const QByteArray& format) {
    QBuffer bytes;
    QImageWriter writer(&bytes, format);
    return writer.write(picture) ? saveWhole(fileName, bytes.data()) : writer.errorString();
}
