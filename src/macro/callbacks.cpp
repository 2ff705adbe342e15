#include "components/component.h"
#include "components/components.h"
#include "macro/macro.h"
#include "macro/macroFiles.h"
#include "schematic/componentPlacement.h"
#include "setup/errorreport.h"
#include "setup/setup.h"

#include <QDir>
#include <QFileInfo>

// The file that a component's callback names lies in one of the folders of the settings, which count from the folder of
// the component's library. The name came with the component: it must not lead out of there.
static QString callbackFile(const QString& callback, const QString& library, QString* place = nullptr) {
    for (const QString& entry : setup::openAccessCallbackPath.split(':')) {
        if (entry.trimmed().isEmpty()) continue;
        const QString folder = (QDir::isAbsolutePath(entry) ? QString() : library + '/') + entry.trimmed();
        const QFileInfo file(folder + '/' + callback);
        if (!file.isFile() || !file.canonicalFilePath().startsWith(QFileInfo(folder).canonicalFilePath() + '/'))
            continue;
        if (place) *place = entry.trimmed();
        return file.filePath();
    }
    return {};
}

// With the files that it includes from there. What the other library has already is its own.
void macro::moveCallback(const QString& callback, const QString& from, const QString& to) {
    QString place;
    const bool isFile = !callback.isEmpty() && !from.isEmpty() && !to.isEmpty() && from != to;
    const QString file = isFile ? callbackFile(callback, from, &place) : QString();
    if (file.isEmpty() || !callbackFile(callback, to).isEmpty()) return;
    const QDir before(from + '/' + place), now(to + '/' + place);
    for (const QString& part : macroFiles(file)) {
        const QString name = before.relativeFilePath(part);
        if (name.startsWith(u"../") || QDir::isAbsolutePath(name)) continue;
        QDir().mkpath(QFileInfo(now.filePath(name)).path());
        QFile::copy(part, now.filePath(name));
    }
}

// Components that came inside a schematic run nothing.
void macro::executeCallback(QString callback, componentPlacement* placement, errorreport* report) {
    errorreport unread;
    if (!report) report = &unread;
    const component* c = placement ? placement->comp : nullptr;
    if (!c) return;
    const QString library = components::isOfUser(c->getLibrary()) ? c->getLibraryPath() : QString();
    QString file = library.isEmpty() ? QString() : callbackFile(callback, library);
    if (file.isEmpty()) {
        const QString home = c->getLibrary(),
                      why = !library.isEmpty() ? tr("The file of a callback isn't there.") : whyNoMacroRuns(home);
        report->addItem(why + ' ' + tr("Values that follow from others stay as they were."), severity::error,
                        library.isEmpty() ? home : callback);
        return;
    }
    macro run(nullptr);
    run.manageMutexes();
    run.placement = placement;
    run.load(&file);
    run.execute(report);
}
