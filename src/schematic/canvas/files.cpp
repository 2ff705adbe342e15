/*
 * Loads designs into the schematic and writes them out, then brings the modified state and the
 * record of where the sheets are stored in line with the result. The file name selects a reader or
 * writer from the format table; OpenAccess goes its own way by the suffix. Both ways of opening
 * note beforehand whether there were unsaved changes and end in opened, which settles undo, view
 * and netlist. A result can also lie between done and failed, and the code treats it apart from
 * both.
 */
#include "components/components.h"
#include "components/designFolder.h"
#include "formats/schematic/sheetFormat.h"
#include "macro/macroOrigin.h"
#include "openaccess/oaAPI.h"
#include "schematic/schematicDisplay.h"
#include "setup/errorreport.h"

#include <QFileInfo>

// Opening and saving. Readers and writers stand in the table of their formats.

static bool isOpenAccess(const QString& file) { return QFileInfo(file).suffix().toUpper() == "OA"; }

// Returns failed, so that callers go on as after any other failure and need no case for it.
static fileResult unknownFormat(const QString& title, const QString& file) {
    errorreport::showReport(schematicDisplay::tr("Unknown file format!"), title + " \"" + file + '"', severity::fatal);
    return fileResult::failed;
}

// Who edits such a component changes a file elsewhere.
static void tellPassedOver(const designFolder& folder, const QString& file) {
    // The report is filled first and shown only if one of the two lists has an entry.
    errorreport report;
    report.setTitle(schematicDisplay::tr("Schematic: Open File") + " \"" + file + '"');
    for (const auto& [beside, open] : folder.passedOver.asKeyValueRange())
        report.addItem(schematicDisplay::tr("The schematic uses an open library. Another one of the same name lies "
                                            "beside it: to use that, open it with \"Add Library\"."),
                       severity::error, schematicDisplay::tr("%1 instead of %2").arg(open, beside));
    for (const auto& [other, open] : folder.namesakes.asKeyValueRange())
        report.addItem(schematicDisplay::tr("Several libraries have the name that the schematic gives. The open one "
                                            "counts, and of several the first: remove it to use another one."),
                       severity::error, schematicDisplay::tr("%1 instead of %2").arg(open, other));
    if (!folder.passedOver.isEmpty() || !folder.namesakes.isEmpty()) report.showReport();
}

// A file joins the sheets that are there: unsaved ones stay unsaved.
fileResult schematicDisplay::openFile(QString s) {
    components::follow();
    const sheetFormat* format = sheetFormat::find(s);
    // Has to be asked before loading, which itself changes the design.
    const bool changedBefore = modified();
    newSheetsAreIn(files.own());
    files.remember(s);
    fileResult result = fileResult::failed;
    if (format && format->load) {
        // Made before the load and still there after it, when tellPassedOver reads its lists.
        // These are reported even if loading fails.
        const designFolder folder(s);
        result = format->load(this, s);
        if (result != fileResult::failed) files.setOwn(QFileInfo(s).absoluteFilePath());
        tellPassedOver(folder, s);
    } else if (isOpenAccess(s)) {
        result = oaAPI::schematicLoad(this, s);
    } else {
        result = unknownFormat(tr("Schematic: Open File"), s);
    }
    return opened(result, changedBefore, isOpenAccess(s) ? oaAPI::savedFile(this) : s);
}

// After a failure undo, view and netlist stay as they were. The design counts as saved only if it
// had no unsaved changes before and the file came in completely: an edited sheet plus a cleanly
// loaded file is still modified.
fileResult schematicDisplay::opened(fileResult result, bool changedBefore, const QString& file) {
    if (result == fileResult::failed) return result;
    sheetsCameFrom(file);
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
    // A format that can be read but not written has no save and goes on to the message about an
    // unknown format.
    if (format && format->save) {
        // Nothing reads this object by name; it is there for its lifetime, which spans the save.
        const designFolder folder(s);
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
    // With OpenAccess the sheets are noted as stored even after an incomplete save, and the
    // current sheet is passed along. Other formats need a complete one.
    if (isOpenAccess(s) && result != fileResult::failed)
        sheetsAreIn(oaAPI::savedFile(this), currentSheet);
    else if (result == fileResult::done)
        sheetsAreIn(s);
    if (result == fileResult::done) setModifySaved();
    return result;
}

// Opens by library, cell and view, so there is no file name to remember. Where the sheets are
// stored is asked of oaAPI after loading.
fileResult schematicDisplay::openView(QString library, QString cellName, QString viewName) {
    components::follow();
    const bool changedBefore = modified();
    newSheetsAreIn(files.own());
    const fileResult result = oaAPI::schematicLoad(library, cellName, viewName, this);
    return opened(result, changedBefore, oaAPI::savedFile(this));
}
