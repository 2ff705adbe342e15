/*
 * Chooses the icon of a file by everything behind the first dot of its name, and leaves unknown
 * endings to Qt's own provider.
 */
#include "fileio/iconProvider.h"

#include <QFileInfo>
#include <QIcon>

namespace {
const struct {
    const char* suffixes;
    const char* icon;
} icons[] = {
    {" gds GDS gds.gz GDS.gz oas OAS oasis OASIS oas.gz OAS.gz ", ":/icons/layoutfull.png"},
    {" cif CIF dxf DXF ", ":/icons/layoutreduced.png"},
    {" mwx MWX ", ":/icons/netlisticon.png"},
};
}  // namespace

QIcon iconProvider::icon(const QFileInfo& file) const {
    const QString suffix = file.completeSuffix();
    // A suffix with a space could match across two words of a row, as "gds GDS" would.
    if (!suffix.isEmpty() && !suffix.contains(' '))
        for (const auto& row : icons)
            if (QString(row.suffixes).contains(' ' + suffix + ' ')) return QIcon(row.icon);
    return QFileIconProvider::icon(file);
}
