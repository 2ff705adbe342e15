#include "components/component.h"

#include "components/components.h"
#include "components/libraryFile.h"
#include "openaccess/oaAPI.h"

#include <QFileInfo>

static bool store(const QString& path, const QString& name, const QString& block, const QString& newName = {}) {
    const auto file = libraryFile::open(path);
    const QByteArray renamed = newName.isEmpty() ? QByteArray() : libraryFile::renamed(name, newName);
    return file && libraryFile::save(path, file->replaced(name, block) + renamed);
}

bool component::saveToLib() const {
    if (isPartial) return false;
    const QString path = getLibrary();
    return components::isOpenAccess(path) ? oaAPI::writeRaziveData(path.chopped(3), getName(), writeComponent())
                                          : store(path, getName(), writeComponent());
}

bool component::removeFromLib(const QString& newName) const {
    const QString path = getLibrary();
    if (!components::isOpenAccess(path)) return store(path, getName(), QString(), newName);
    const QString library = path.chopped(3);
    if (!oaAPI::removeRaziveData(library, getName())) return false;
    if (!newName.isEmpty()) oaAPI::keepNewName(library, getName(), newName);
    return true;
}

QString component::getLibraryPath() const {
    const QFileInfo file(getLibrary());
    return file.isFile() ? QFileInfo(file.canonicalFilePath()).path() : QString();
}

QString component::getLibraryBase() const { return components::getLibBase(getHome()); }
