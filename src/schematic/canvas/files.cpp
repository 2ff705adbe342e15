#include "components/components.h"
#include "formats/schematic/sheetFormat.h"
#include "macro/macroOrigin.h"
#include "openaccess/oaAPI.h"
#include "schematic/schematicDisplay.h"
#include "setup/errorreport.h"

#include <QFileInfo>

// Opening and saving. Readers and writers stand in the table of their formats.

static bool isOpenAccess(const QString& file) { return QFileInfo(file).suffix().toUpper() == "OA"; }

static fileResult unknownFormat(const QString& title, const QString& file) {
    errorreport::showReport(schematicDisplay::tr("Unknown file format!"), title + " \"" + file + '"', severity::fatal);
    return fileResult::failed;
}

// A file joins the sheets that are there: unsaved ones stay unsaved.
fileResult schematicDisplay::openFile(QString s) {
    components::follow();
    const sheetFormat* format = sheetFormat::find(s);
    const bool changedBefore = modified();
    files.remember(s);
    fileResult result = fileResult::failed;
    if (format && format->load) {
        result = format->load(this, s);
    } else if (isOpenAccess(s)) {
        result = oaAPI::schematicLoad(this, s);
    } else {
        result = unknownFormat(tr("Schematic: Open File"), s);
    }
    return opened(result, changedBefore);
}

fileResult schematicDisplay::opened(fileResult result, bool changedBefore) {
    if (result == fileResult::failed) return result;
    cameWithLayout = worksFor::origin() == macroOrigin::opened;
    resetUndo();
    scaleFull();
    if (!changedBefore && result == fileResult::done) setModifySaved();
    emit sheetsChange();
    updateNetlist();
    return result;
}

fileResult schematicDisplay::saveFile(QString s) {
    const sheetFormat* format = sheetFormat::find(s);
    fileResult result = fileResult::failed;
    if (format && format->save) {
        result = format->save(this, s);
    } else if (isOpenAccess(s)) {
        result = oaAPI::schematicSave(this, s);
    } else {
        result = unknownFormat(tr("Schematic: Save File"), s);
    }
    if (result != fileResult::failed)
        files.remember(s);
    else if (!QFileInfo::exists(s))
        setModifyChanged();  // the design is all that there is
    if (result == fileResult::done) setModifySaved();
    return result;
}

fileResult schematicDisplay::openView(QString library, QString cellName, QString viewName) {
    components::follow();
    const bool changedBefore = modified();
    return opened(oaAPI::schematicLoad(library, cellName, viewName, this), changedBefore);
}
