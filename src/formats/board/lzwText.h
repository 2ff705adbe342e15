#pragma once

#include <QByteArray>

// What a file that Unix's compress wrote (.Z) holds. Throws a fileFailure when it is damaged.
QByteArray lzwText(QByteArrayView file);
