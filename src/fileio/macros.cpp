/*
 * Saves a design as a macro that brings it back, and opens such a macro again. A bundle is a macro
 * beside the files it names: saveBundle() collects the statements, has the layer macro written
 * with them, and saves the layout and, if the window has one, the schematic. openBundle() only
 * runs the macro, which does the loading. saveDump() needs no other files, since the selected
 * shapes of the current cell become statements themselves.
 */
#include "app/guiThreadManager.h"
#include "app/guiWorkThread.h"
#include "app/project.h"
#include "background/backgroundModule.h"
#include "database/cell.h"
#include "drawing/drawingField.h"
#include "fileio/fileWrite.h"
#include "fileio/filegeneral.h"
#include "layers/layers.h"
#include "layoutwindow/razive.h"
#include "macro/literal.h"
#include "macro/macro.h"
#include "schematic/schematic.h"
#include "schematic/schematicDisplay.h"
#include "setup/errorreport.h"

#include <QFileInfo>

// Designs that are saved as macros: bundles and dumps.

// The names beside a bundle begin like its own.
static QString baseOf(const QString& fileName) {
    // With the suffix, in any case of letters, only the suffix goes: chip.v2.bundle.razive gives
    // chip.v2. Otherwise baseName() cuts at the first dot, and chip.v2.razive gives chip.
    const QString suffix = ".bundle.razive", name = QFileInfo(fileName).fileName();
    return name.endsWith(suffix, Qt::CaseInsensitive) ? name.chopped(suffix.size()) : QFileInfo(fileName).baseName();
}

// The text uses the macro variable path, which saveBundle() declares at the top, so it can only
// stand after that declaration.
static QString openStatements(const QString& window, const QString& file) {
    return window + "->drawing->openFile(" + macroLiteral(file) + ");\n" + window + "->filename=path+" +
           macroLiteral("/" + file) + ";\n";
}

// The schematic belongs to a window of its own, whose user may be at work.
static void saveSchematic(schematicDisplay* drawing, const QString& fileName) {
    // When busy() returns false it has just taken the read lock. The waiting thus ends with the
    // lock held, and the unlock after saving belongs to it.
    const auto busy = [drawing] { return !drawing->mutexReadTryLock(); };
    // Sleeping here would stop the event loop of the GUI thread, so that thread waits through
    // serveWhile(); the others try again every 20 ms.
    if (QThread::currentThread() == guiThreadManager::guiThread) {
        guiWorkThread::serveWhile(busy);
    } else {
        while (busy()) QThread::msleep(20);
    }
    drawing->saveFile(fileName);
    drawing->mutexReadUnlock();
}

// The macro names the files without their folder: when it runs, the folder of the macro is the current one.
fileResult filegeneral::saveBundle(QString fileName, drawingField* design) {
    const QString base = baseOf(fileName), folder = QFileInfo(fileName).path() + "/";
    const QString layoutFile = base + ".gds.gz", schematicFile = base + ".mwx";
    // The cast gives null when the parent is no razive window; the bundle is then saved without a
    // schematic.
    auto* window = qobject_cast<razive*>(design->parent());
    schematic* partner = window && project::hasSchematic(window) ? project::getSchematic(window) : nullptr;

    QString text =
        "file f;\nstring path=f.currentPath();\nrazive->closeDesign();\n" + openStatements("razive", layoutFile);
    if (design->background) text += design->background->saveBundle(fileName);
    if (partner) text += openStatements("schematic", schematicFile);
    layers::writeLayerMacro(0, layers::displayedLayers - 1, fileName, text, design);
    // Taken before the layout and the schematic are saved, so that it speaks of the layer macro.
    const bool written = errorreport::getLastRang() > 1;
    const bool saved = design->saveFile(folder + layoutFile);
    if (partner) saveSchematic(partner->drawing, folder + schematicFile);
    return written && saved ? fileResult::done : fileResult::failed;
}

fileResult filegeneral::openBundle(QString fileName, drawingField* design) {
    QString name, help;
    auto* window = qobject_cast<razive*>(design->parent());
    // executeMacro() returns true when it fails, hence failed comes first. A design outside a
    // razive window can't run the macro and ends in the report below.
    if (window && macro::isMacro(&fileName, &name, &help, nullptr))
        return window->executeMacro(fileName, "") ? fileResult::failed : fileResult::done;
    errorreport report;
    report.setTitle(tr("Load of Maskwerk-Bundle") + " \"" + fileName + "\"");
    report.abort(tr("File cannot be loaded. No valid macro!"));
    report.showReport();
    return fileResult::failed;
}

// A header line ends at a line break; what follows would be run.
static QString inOneLine(QString text) { return text.replace('\n', ' ').replace('\r', ' '); }

fileResult filegeneral::saveDump(QString fileName, drawingField* design) {
    errorreport report;
    report.setTitle(tr("Generate Dump Macro") + " \"" + fileName + "\"");
    cell* c = design->currentCell;
    const QString text = "#!/usr/bin/razive\n#name=dump macro file: " + inOneLine(fileName.section('/', -1)) +
                         "\n#help=dump of selected shapes in cell " + inOneLine(c->cellName) +
                         "\n\n\nint main(){\nelement *e;\npoint p;\npointArray pa;\ncell *cr;"
                         "cell *c=layout->drawing->currentCell;\n"
                         "if (c==NULL) {c=layout->drawing->addCell()->thisCell;}\n\n" +
                         c->getMacroDump() + "razive->drawing->scaleFull();\n}\n";
    // Stays failed until the file is closed without an error; both throws below skip the line that
    // changes it.
    fileResult result = fileResult::failed;
    try {
        fileWrite file(fileName);
        if (!file.open()) throw tr("Can not open File.");
        file.writeByteArray(text.toUtf8());
        if (!file.close()) throw tr("file write error, file may be corrupt");
        result = fileResult::exported;
    } catch (const QString& message) {
        report.abort(message);
    }
    report.showReport();
    return result;
}
