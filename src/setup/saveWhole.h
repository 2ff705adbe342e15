#pragma once

#include <QString>

class QImage;

// Writes the content of a wholeFile at once. Gives the reason of a failure, null after a success.
QString saveWhole(const QString& fileName, const QByteArray& content);
QString saveWhole(const QString& fileName, const QImage& picture, const QByteArray& format);
