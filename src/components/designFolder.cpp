/*
 * Answers which libraries lie beside a design. The folder is resolved once; the answer for a
 * library and the list of files are kept after the first question, so files that appear later
 * aren't listed.
 */
#include "components/designFolder.h"

#include "components/components.h"

#include <QDir>
#include <QFileInfo>

// Also of a file that is still to be written.
static QString folderOf(const QString& file) { return QDir(QFileInfo(file).absolutePath()).canonicalPath(); }

designFolder::designFolder(const QString& file)
    : path(file.isEmpty() || components::isOpenAccess(file) ? QString() : folderOf(file)) {}

bool designFolder::holds(const QString& library) {
    // A name without a slash isn't a path; folderOf() would count it from the working folder.
    if (path.isEmpty() || !library.contains(u'/')) return false;
    const auto known = held.constFind(library);
    return known != held.constEnd() ? *known : held[library] = folderOf(library) == path;
}

const QStringList& designFolder::libraries() {
    if (!files) {
        files.emplace();
        if (!path.isEmpty())
            for (const QString& name : QDir(path).entryList({"*.mwk"}, QDir::Files)) *files += path + '/' + name;
    }
    return *files;
}
