#include "components/component.h"

#include "components/components.h"
#include "components/libraryFile.h"
#include "netlist/modelTexts.h"
#include "openaccess/oaAPI.h"

#include <QFileInfo>

static bool store(const QString& path, const QString& name, const QString& block, const QByteArray& renamed = {}) {
    const auto file = libraryFile::open(path);
    return file && libraryFile::save(path, file->replaced(name, block) + renamed);
}

// Who opens the library may have neither the sheet of a block nor the blocks on it.
static component withTextsOfSheet(component c) {
    for (const auto& [format, text] : c.sheetNetlists.asKeyValueRange()) {
        if (c.netlists.contains(format)) continue;
        c.netlists[format] = text;
        c.models[format] = c.sheetModels.value(format);
    }
    for (const auto& [format, model] : c.models.asKeyValueRange()) {
        modelTexts all(format);
        all.add(model);
        all.enter(&c);
        model = all.texts.join("\r\n");
    }
    return c;
}

bool component::saveToLib() const {
    if (isPartial) return false;
    QReadLocker guard(&lock);
    component stored = *this;
    guard.unlock();
    if (stored.schematicView.isEmpty()) stored = withTextsOfSheet(std::move(stored));
    const QString path = stored.library, text = stored.writeComponent();
    return components::isOpenAccess(path) ? oaAPI::writeRaziveData(path.chopped(3), stored.name, text)
                                          : store(path, stored.name, text);
}

bool component::removeFromLib(const QByteArray& renamed) const {
    const QString path = getLibrary();
    if (!components::isOpenAccess(path)) return store(path, getName(), QString(), renamed);
    const QString library = path.chopped(3);
    if (!oaAPI::removeRaziveData(library, getName())) return false;
    if (!renamed.isEmpty()) oaAPI::keepNewName(library, getName(), renamed);
    return true;
}

QString component::getLibraryPath() const {
    const QFileInfo file(getLibrary());
    return file.isFile() ? QFileInfo(file.canonicalFilePath()).path() : QString();
}

QString component::getLibraryBase() const { return components::getLibBase(getHome()); }
