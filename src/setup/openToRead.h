#pragma once

#include <QFile>
#include <QFileInfo>

// For files that the user names, or others. False for a pipe or a device, too: who opens one may wait for ever. And for
// files of the system that say that they are empty, but go on and on.
inline bool openToRead(QFile& file, QIODevice::OpenMode mode = QIODevice::ReadOnly) {
    return QFileInfo(file).isFile() && file.open(mode) && (file.size() || file.peek(1).isEmpty());
}

// Macros and component libraries are read without being asked for. Longer ones aren't, so that positions stay inside an
// int, and what somebody has sent doesn't fill the memory.
inline constexpr qint64 maxText = 1 << 29;
