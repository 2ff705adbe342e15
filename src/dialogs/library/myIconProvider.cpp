#include "dialogs/library/myIconProvider.h"

#include <QFileInfo>

static constexpr char openAccess[] = "OpenAccess";

void myIconProvider::add(const QString& type, const QStringList& suffixes, const QIcon& icon) {
    for (const QString& suffix : suffixes) types.insert(suffix, type);
    icons.insert(type, icon);
}

QString myIconProvider::typeOf(const QFileInfo& file) const {
    if (file.isFile()) return types.value(file.completeSuffix());
    const bool isLibrary = file.isDir() && QFileInfo::exists(file.absoluteFilePath() + "/.oalib");
    return isLibrary ? openAccess : QString();
}

QString myIconProvider::type(const QFileInfo& file) const {
    const QString known = typeOf(file);
    return known.isEmpty() ? QFileIconProvider::type(file) : known;
}

QIcon myIconProvider::icon(const QFileInfo& file) const {
    const QString known = typeOf(file);
    if (known.isEmpty()) return QFileIconProvider::icon(file);
    return known == openAccess ? libraryIcon : icons.value(known);
}
