#include "components/component.h"
#include "components/components.h"
#include "macro/macro.h"
#include "schematic/componentPlacement.h"
#include "setup/setup.h"

#include <QDir>
#include <QFileInfo>

// The file that a component's callback names lies in one of the folders of the settings, which count from the folder of
// the component's library. The name came with the component: it must not lead out of there.
static QString callbackFile(const QString& callback, const QString& library) {
    for (const QString& entry : setup::openAccessCallbackPath.split(':')) {
        if (entry.trimmed().isEmpty()) continue;
        const QString folder = (QDir::isAbsolutePath(entry) ? QString() : library + '/') + entry.trimmed();
        const QFileInfo file(folder + '/' + callback);
        if (file.isFile() && file.canonicalFilePath().startsWith(QFileInfo(folder).canonicalFilePath() + '/'))
            return file.filePath();
    }
    return {};
}

// Components that came inside a schematic run nothing.
void macro::executeCallback(QString callback, componentPlacement* placement) {
    const component* c = placement ? placement->comp : nullptr;
    const QString library = c && components::isOfUser(c->getLibrary()) ? c->getLibraryPath() : QString();
    QString file = library.isEmpty() ? QString() : callbackFile(callback, library);
    if (file.isEmpty()) return;
    macro run(nullptr);
    run.manageMutexes();
    run.placement = placement;
    run.load(&file);
    run.execute();
}
