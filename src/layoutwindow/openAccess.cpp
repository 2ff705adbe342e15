/*
 * Opens views, sets the working library, loads netlists and shows cell properties for designs in
 * OpenAccess libraries, with oaAPI supplying the dialogs.
 */
#include "app/guiWorkThread.h"
#include "app/workOperation.h"
#include "database/cell.h"
#include "design/command.h"
#include "drawing/drawingField.h"
#include "layoutwindow/razive.h"
#include "netlist/netListModule.h"
#include "openaccess/oaAPI.h"

// The window's commands for designs in OpenAccess libraries.

void razive::oaChooseViewGui() {
    QString library, cell, view;
    if (!oaAPI::getView(&library, &cell, &view)) return;
    // The strings are copied, so the operation does not depend on this call still being active.
    // File name and title change only after openView has succeeded; a failure leaves them as they
    // were.
    workThread->startOperation(operations::openFile, [=, this] {
        if (!mayReplaceDesign()) return;
        loading = true;
        const bool opened = drawing->openView(library, cell, view);
        loading = false;
        if (!opened) return;
        changeFilename(library + ".oa");
        setTitle(currentFilename());
    });
}

void razive::oaChooseWorkingLibrary() {
    const QString library = oaAPI::getLib();
    if (library.isEmpty()) return;
    // Only names change here; no design is opened.
    drawing->libname = library;
    changeFilename(library + ".oa");
    setTitle(currentFilename());
}

void razive::oaLoadNetlistGui() {
    if (oaAPI::isBusy()) return showStatus(drawingField::tr("Error: Operation in progress. Please wait!"));
    if (!netlistTool->lockChange()) return;
    oaAPI::netlistLoad(this);
    // The change lock is given back before the interface is rebuilt.
    netlistTool->unlockChange();
    netlistTool->rebuildGui();
}

void razive::oaShowCellInfo() {
    QList<propertyItem> properties;
    QString name;
    // Copies are taken so that this read need not last while the dialog is open. The cell is
    // looked up again by name afterwards, as it may be gone by then.
    const auto read = [&] {
        properties = drawing->currentCell->properties;
        name = drawing->currentCell->cellName;
    };
    if (!readDesign(*drawing, read)) return;
    if (!oaAPI::showCellInfo(&properties) || !drawing->mutexChangeGuiTryLock()) return;
    if (cell* const c = drawing->findCell(name)) {
        drawing->prepareUndo();
        drawing->keepPropertiesForUndo(c);
        c->properties.clear();
        drawing->setModifyChanged();
    }
    drawing->mutexChangeUnlock();
}
