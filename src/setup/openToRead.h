#pragma once

#include <QFile>
#include <QFileInfo>

// For files that the user names. False for a pipe or a device, too: who opens one may wait for ever.
inline bool openToRead(QFile& file, QIODevice::OpenMode mode = QIODevice::ReadOnly) {
    return QFileInfo(file).isFile() && file.open(mode);
}

// All that an open file holds. Some files of the system say that this is nothing, and have no end.
inline QByteArray readWhole(QFile& file) { return file.size() ? file.readAll() : QByteArray(); }

// Macros and component libraries are read without being asked for. Longer ones aren't, so that positions stay inside an
// int, and what somebody has sent doesn't fill the memory.
inline constexpr qint64 maxText = 1 << 29;
