#include "components/component.h"

#include "components/components.h"
#include "components/libraryFile.h"

#include <QFileInfo>

static bool store(const QString& path, const QString& name, const QString& block) {
    const auto file = libraryFile::open(path);
    return file && libraryFile::save(path, file->replaced(name, block));
}

bool component::saveToLib() const { return store(getLibrary(), getName(), writeComponent()); }
bool component::removeFromLib() const { return store(getLibrary(), getName(), QString()); }

QString component::getLibraryPath() const {
    const QFileInfo file(getLibrary());
    return file.isFile() ? QFileInfo(file.canonicalFilePath()).path() : QString();
}

QString component::getLibraryBase() const { return components::getLibBase(getLibrary()); }
