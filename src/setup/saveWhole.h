#pragma once

#include <QString>

class QImage;

// Writes a small file whole: a full disk leaves the old one as it was, and a device or a pipe stays what it is.
// Gives the reason of a failure, null after a success.
QString saveWhole(const QString& fileName, const QByteArray& content);
bool saveWhole(const QString& fileName, const QImage& picture, const QByteArray& format);
