#include "components/component.h"

#include "components/components.h"
#include "components/libraryFile.h"
#include "openaccess/oaAPI.h"

#include <QFileInfo>

static bool store(const QString& path, const QString& name, const QString& block, const QString& newName = {}) {
    const auto file = libraryFile::open(path);
    return file && libraryFile::save(path, libraryFile::renamed(file->replaced(name, block), name, newName));
}

bool component::saveToLib() const {
    if (isPartial) return false;
    const QString path = getLibrary();
    return components::isOpenAccess(path) ? oaAPI::writeRaziveData(path.chopped(3), getName(), writeComponent())
                                          : store(path, getName(), writeComponent());
}

bool component::removeFromLib(const QString& newName) const {
    const QString path = getLibrary();
    return components::isOpenAccess(path) ? oaAPI::removeRaziveData(path.chopped(3), getName())
                                          : store(path, getName(), QString(), newName);
}

QString component::getLibraryPath() const {
    const QFileInfo file(getLibrary());
    return file.isFile() ? QFileInfo(file.canonicalFilePath()).path() : QString();
}

QString component::getLibraryBase() const { return components::getLibBase(getHome()); }
