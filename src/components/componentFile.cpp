#include "components/component.h"

#include "components/components.h"
#include "components/libraryFile.h"
#include "netlist/modelTexts.h"
#include "openaccess/oaAPI.h"
#include "schematic/symbol.h"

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

QString component::textForLibrary() const {
    QReadLocker guard(&lock);
    component whole = *this;
    guard.unlock();
    if (whole.schematicView.isEmpty()) whole = withTextsOfSheet(std::move(whole));
    return whole.writeComponent();
}

bool component::saveToLib() const {
    if (isPartial) return false;
    const QString path = getLibrary(), text = textForLibrary();
    return components::isOpenAccess(path) ? oaAPI::writeRaziveData(path.chopped(3), getName(), text)
                                          : store(path, getName(), text);
}

bool component::removeFromLib(const QByteArray& renamed) const {
    const QString path = getLibrary();
    if (!components::isOpenAccess(path)) return store(path, getName(), QString(), renamed);
    const QString library = path.chopped(3);
    if (!oaAPI::removeRaziveData(library, getName())) return false;
    if (!renamed.isEmpty()) oaAPI::keepNewName(library, getName(), renamed);
    return true;
}

std::optional<component> component::stored() const {
    const QString path = getLibrary(), wanted = getName();
    if (components::isOpenAccess(path)) {
        const QString folder = path.chopped(3);
        return oaAPI::existComponent(folder, wanted) ? std::optional(oaAPI::loadComponent(wanted, folder))
                                                     : std::nullopt;
    }
    const auto file = libraryFile::open(path);
    if (!file || !file->contains(wanted)) return {};
    component c;
    c.name = wanted;
    c.library = path;
    c.readComponent(file->body(wanted));
    return c;
}

void component::remember() {
    const std::optional<component> c = stored();
    const size_t now = c ? c->state() : 0;
    const QWriteLocker change(&lock);
    knownState = now;
}

bool component::refresh() {
    QReadLocker guard(&lock);
    const size_t known = knownState;
    guard.unlock();
    std::optional<component> now = known ? stored() : std::nullopt;
    if (!now || now->isPartial) return false;
    now->knownState = now->state();
    if (now->knownState == known || now->knownState == state()) return false;
    {
        const QWriteLocker change(&lock);
        *this = std::move(*now);
    }
    components::tellChange(this);
    return true;
}

// As it would come back. Blanks that the text of a library doesn't keep, line ends and the order of shapes, which each
// load turns round, tell of no change.
size_t component::state() const {
    component read;
    read.name = getName();
    read.readComponent(writeComponent());
    const QStringList shapes = read.schematicSymbol ? read.schematicSymbol->shapes() : QStringList();
    read.schematicSymbol.reset();
    return qHashMulti(0, read.writeComponent().remove(u'\r'), shapes);
}

QString component::getLibraryPath() const {
    const QFileInfo file(getLibrary());
    return file.isFile() ? QFileInfo(file.canonicalFilePath()).path() : QString();
}

QString component::getLibraryBase() const { return components::getLibBase(getHome()); }
