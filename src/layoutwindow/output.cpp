/*
 * Prints the drawing and saves pictures of the flat and the 3D view. Printing and screenshots may
 * run on workThread, while their dialogs belong to the GUI thread: the worker emits a signal
 * through ask, askPrint or askScreenshot shows the dialog, and end passes the answer back. Called
 * on the GUI thread, printView and screenshot open the dialog themselves.
 */
#include "app/guiWorkThread.h"
#include "database/abortCheck.h"
#include "design/command.h"
#include "drawing/drawingField.h"
#include "fileio/filedialog.h"
#include "layoutwindow/razive.h"
#include "setup/macroLiteral.h"
#include "view3d/view3dModule.h"

#include <QPointer>
#include <QPrintDialog>
#include <QPrinter>

// The view on paper and as a picture.

void razive::printGui() {
    workThread->startOperation(operations::print, [this] { printView(false); });
}

void razive::print() { printView(true); }

// The printer keeps what the user chose for the next time.
static bool choosePrinter(razive* window) {
    // Has to come first, as the dialog works on the window's printer.
    window->initPrinter();
    return QPrintDialog(window->printer, window).exec() == QDialog::Accepted;
}

void razive::printView(bool withCopies) {
    if (onGuiThread()) {
        if (!choosePrinter(this)) return showStatus(tr("Printing aborted."));
        showStatus(tr("Printing..."));
        const bool printed = drawing->print(printer, withCopies);
        // After a failure the printer is dropped, and the next attempt goes through initPrinter
        // again.
        if (!printed) forgetPrinter();
        return showStatus(printed ? tr("Printing completed.") : tr("Printing failed."));
    }
    bool accepted = false;
    // The second lambda copies the answer into a local variable, so nothing of workThread is read
    // later on.
    workThread->ask([this] { emit workThread->askPrint(); }, [&] { accepted = workThread->answerPrint; });
    if (!accepted) return;
    showStatus(tr("Printing..."));
    const bool printed = drawing->print(printer, withCopies);
    if (!printed) forgetPrinter();
    showStatus(printed ? tr("Printing completed") : tr("Printing failed."));
}

void razive::askPrint() {
    // The ticket ties the answer to this question; with 0 there is nothing to answer and no dialog
    // appears.
    const quint64 ticket = workThread->begin();
    if (!ticket) return;
    // The dialog runs its own event loop, in which the window may be destroyed. After that no
    // member may be touched, not even workThread.
    QPointer<razive> alive(this);
    const bool accepted = choosePrinter(this);
    if (!alive) return;
    workThread->end(ticket, [&] {
        workThread->answerPrint = accepted;
        workThread->answerCancel = !accepted;
    });
}

void razive::screenshotGui() {
    workThread->startOperation(operations::screenshot, [this] { screenshot(); });
}

void razive::screenshot() {
    QString file;
    if (onGuiThread())
        file = filedialog::getImageFileName(tr("Save Screen Shot"));
    else
        workThread->ask([this] { emit workThread->askScreenshot(); }, [&] { file = workThread->answerFileName; });
    if (file.isEmpty()) return showStatus(tr("Saving aborted."));
    // noPicture returns the reason for a refusal, and an empty string means that the file type
    // will do.
    if (const QString refusal = filedialog::noPicture(file); !refusal.isEmpty())
        return showStatus(refusal + ". " + tr("Save As writes SVG."));
    saveScreenshot(file);
    // An aborted screenshot is not recorded, so a replay does not repeat it.
    if (!abortCheck::isAbortedNow()) macroAdd(onDrawing("saveScreenshot(" + macroLiteral(file) + ")"));
}

void razive::askScreenshot() {
    const quint64 ticket = workThread->begin();
    if (!ticket) return;
    QPointer<razive> alive(this);
    const QString file = filedialog::getImageFileName(tr("Save Screen Shot"));
    if (alive) workThread->end(ticket, [&] { workThread->answerFileName = file; });
}

// The view3dTool holds the design for reading meanwhile.
void razive::screenshot3d() {
    if (!view3dTool || !onGuiThread()) return;
    const QString file = filedialog::getImageFileName(tr("3D data/screenshot save dialog"), "dxf (*.dxf *.DXF)");
    if (file.isEmpty()) return showStatus(tr("Saving aborted."));
    if (filedialog::getFileType(file) == "dxf") {
        // DXF is written as an operation of workThread, other types directly in this call. The
        // lambda copies the file name for that.
        workThread->startOperation(operations::export3d, [=, this] { view3dTool->exportDXF(file); });
        // Recorded ahead of the export statement below, so a replay carries it out before the
        // export.
        if (const QString wish = view3dTool->wishForShown(); !wish.isEmpty()) macroAdd("razive->view3dTool->" + wish);
    } else if (const QString refusal = filedialog::noPicture(file); !refusal.isEmpty()) {
        return showStatus(refusal);
    } else {
        view3dTool->export3d(file);
    }
    macroAdd("razive->view3dTool->export3d(" + macroLiteral(file) + ");");
}

void razive::saveScreenshot(QString fileName) { drawing->saveScreenshot(fileName); }
