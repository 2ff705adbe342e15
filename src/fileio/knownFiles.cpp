#include "fileio/knownFiles.h"

#include <QFileInfo>

knownFiles::state knownFiles::stateOf(const QString& file) {
    const QFileInfo info(file);
    return {info.lastModified(), info.size()};
}

void knownFiles::remember(const QString& file) {
    const std::lock_guard guard(turn);
    files[QFileInfo(file).absoluteFilePath()] = stateOf(file);
}

void knownFiles::add(const QString& file) {
    const std::lock_guard guard(turn);
    const QString path = QFileInfo(file).absoluteFilePath();
    if (!files.contains(path)) files[path] = stateOf(file);
}

bool knownFiles::changedElsewhere(const QString& file) const {
    const std::lock_guard guard(turn);
    const auto known = files.constFind(QFileInfo(file).absoluteFilePath());
    return known != files.constEnd() && QFileInfo::exists(file) && stateOf(file) != *known;
}

QString knownFiles::own() const {
    const std::lock_guard guard(turn);
    return ownFile;
}

void knownFiles::setOwn(const QString& file) {
    const std::lock_guard guard(turn);
    ownFile = file;
}
