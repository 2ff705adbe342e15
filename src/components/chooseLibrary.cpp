#include "components/components.h"
#include "components/editComponent_.h"
#include "dialogs/messageBox.h"

#include <QFileDialog>
#include <QFileInfo>

// Opens a library file, or makes it when it isn't there.
QString components::addLib() {
    QFileDialog dialog;
    dialog.setWindowTitle(editComponent_::tr("Component Library"));
    dialog.setOption(QFileDialog::DontUseNativeDialog);  // a native one refuses new names
    dialog.setFileMode(QFileDialog::AnyFile);
    dialog.setViewMode(QFileDialog::List);
    dialog.setNameFilters({"supported libraries (*.mwk *.oa)", tr("All Files") + " (*)"});
    if (!dialog.exec()) return {};
    QString file = dialog.selectedFiles().value(0);
    if (!QStringList{"mwk", "oa"}.contains(QFileInfo(file).suffix().toLower())) file += ".mwk";
    if (!checkLib(file)) {
        if (!lacksPlugIn(file))
            messageBox::critical(nullptr, "Library Error", editComponent_::tr("Library not valid!"));
        return {};
    }
    addLib(file);
    return getLibBase(file);
}
