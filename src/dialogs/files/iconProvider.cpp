/*
 * Picks the icon by everything behind the first point, so "a.gds.gz" is looked up as "gds.gz";
 * Qt's own icon is the fallback.
 */
#include "dialogs/files/iconProvider.h"

#include "fileio/fileFormat.h"

#include <QFileInfo>
#include <QIcon>

QIcon iconProvider::icon(const QFileInfo& file) const {
    const QString suffix = file.completeSuffix();
    if (suffix.compare("mwx", Qt::CaseInsensitive) == 0) return QIcon(":/icons/netlisticon.png");
    for (const fileFormat& format : fileFormat::all())
        if (format.icon && format.hasExtension(suffix)) return QIcon(format.icon);
    return QFileIconProvider::icon(file);
}
