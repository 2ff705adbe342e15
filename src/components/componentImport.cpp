/*
 * Lets the user pick a file and one component in it, and hands out a component that belongs to the
 * caller. Libraries that the program opens itself go through the registry and are copied from
 * there. Other kinds are read by the componentFormat found for them. Both ways share choose(),
 * whose empty result ends the import without a component.
 */
#include "components/componentImport.h"

#include "components/component.h"
#include "components/components.h"
#include "dialogs/files/sfiledialog.h"
#include "dialogs/messageBox.h"
#include "formats/components/componentFormat.h"
#include "openaccess/oaAPI.h"
#include "setup/openToRead.h"

#include <QFile>
#include <QFileInfo>
#include <QInputDialog>

// A file with a single component leaves no choice.
static QString choose(QWidget* parent, QStringList names) {
    if (names.isEmpty())
        messageBox::information(parent, components::tr("Import to Library"),
                                components::tr("File contains no component."));
    // For an empty list value(0) is an empty string, so callers treat no component and a cancelled
    // dialog alike.
    if (names.size() < 2) return names.value(0);
    names.sort();
    bool chosen = false;
    const QString name = QInputDialog::getItem(parent, components::tr("Component"), components::tr("Select Component"),
                                               names, 0, false, &chosen);
    return chosen ? name : QString();
}

static std::unique_ptr<component> fromLibrary(QWidget* parent, const QString& file) {
    // The file has to be among the registry's libraries before its components can be asked for. It
    // isn't taken out again here, even when the user cancels.
    components::addLib(file);
    QString library, path;
    // For an OpenAccess library the call fills in the library's path, and ".oa" is added to form
    // the name the registry uses.
    library = oaAPI::isOaLibrary(file, &library, &path) ? library + ".oa" : file;
    const QString name = choose(parent, components::getComponents(library));
    const component* found = name.isEmpty() ? nullptr : components::findComponent(name, library);
    if (!found) return nullptr;
    // The found component remains the registry's. The lock is held while it is copied, so that no
    // change falls into the middle.
    QReadLocker guard(&component::lock);
    return std::make_unique<component>(*found);
}

std::unique_ptr<component> importComponent(QWidget* parent) {
    QString kind;
    const QString name = sfiledialog::getImportLibName(&kind);
    if (name.isEmpty()) return nullptr;
    const bool isView = kind == u"oa" && name.endsWith(".oa", Qt::CaseInsensitive);
    const bool isFile = (kind == u"oa" || kind == u"Mwk") && QFileInfo(name).isReadable();
    const bool isLibrary = isView ? components::checkLib(name) : isFile;
    if (isLibrary) return fromLibrary(parent, name);
    if (components::lacksPlugIn(name)) return nullptr;
    const componentFormat* format = componentFormat::find(kind);
    QFile file(name);
    const QByteArray content = openToRead(file) ? file.readAll() : QByteArray();
    // An unknown kind and a file without usable content both end as an empty list, and so in the
    // same message.
    const QStringList names = format ? format->names(content, name) : QStringList();
    if (names.isEmpty()) {
        messageBox::critical(parent, components::tr("Import to Library"),
                             components::tr("Can not open File.") + '\n' + name);
        return nullptr;
    }
    const QString wanted = choose(parent, names);
    return wanted.isEmpty() ? nullptr : format->read(content, wanted, name);
}
