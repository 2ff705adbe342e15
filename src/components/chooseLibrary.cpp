/*
 * Lets the user pick a library file and returns the base name of the opened library, or an empty
 * string after a cancelled dialog or a failure.
 */
#include "components/components.h"
#include "components/editComponent_.h"
#include "dialogs/files/sfiledialog.h"
#include "dialogs/messageBox.h"

#include <QFileInfo>

// Opens a library file, or makes it when it isn't there.
QString components::addLib() {
    QString file = sfiledialog::getLibraryName("supported libraries (*.mwk *.oa)");
    if (file.isEmpty()) return {};
    // A name like cells.v2 keeps its ending and becomes cells.v2.mwk.
    if (!QStringList{"mwk", "oa"}.contains(QFileInfo(file).suffix().toLower())) file += ".mwk";
    if (checkLib(file)) addLib(file);
    if (isOpenLib(file)) return getLibBase(file);
    if (!lacksPlugIn(file)) messageBox::critical(nullptr, "Library Error", editComponent_::tr("Library not valid!"));
    return {};
}
