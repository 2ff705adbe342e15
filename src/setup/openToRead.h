#pragma once

#include <QFile>
#include <QFileInfo>

// For files that the user names. False for a pipe or a device, too: who opens one may wait for ever.
inline bool openToRead(QFile& file, QIODevice::OpenMode mode = QIODevice::ReadOnly) {
    return QFileInfo(file).isFile() && file.open(mode);
}
