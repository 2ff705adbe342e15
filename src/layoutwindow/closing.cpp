#include "app/guiWorkThread.h"
#include "app/project.h"
#include "drawing/drawingField.h"
#include "layoutwindow/razive.h"
#include "setup/setup.h"

// Leaving a design, by closing it or its window. Neither waits on the spot: the worker may be asking the user
// something. What follows runs when the worker is idle, at once if it is.

void razive::closeDesignGui() {
    const unsaved decision = drawing->modified() ? askToSave() : unsaved::drop;
    if (decision == unsaved::drop) workThread->abortOperation();
    if (decision == unsaved::keep) return cellsUpdate();
    workThread->whenIdle([this, decision] {
        if (decision == unsaved::drop || save()) closeDesign();
        drawing->mutexChangeUnlock();
        drawing->paint();
        cellsUpdate();
    });
}

// The window lives until the worker has let go of it. Then it closes a second time, for good.
void razive::closeEvent(QCloseEvent* e) {
    if (debug) printf("razive closeEvent\n");
    if (left) return e->accept();
    setup::saveSettings(this);

    const unsaved decision = drawing->modified() ? askToSave() : unsaved::drop;
    if (decision == unsaved::drop) {
        workThread->abortOperation();
        if (workThread->isRunning()) hide();
    }
    auto inside = std::make_shared<bool>(true);
    if (decision != unsaved::keep) {
        workThread->whenIdle([this, decision, inside] {
            left = decision == unsaved::drop || save();
            drawing->mutexChangeUnlock();
            if (!left) return;
            project::closeRazive(this);
            if (!*inside) close();
        });
    }
    *inside = false;
    e->setAccepted(left);
    if (debug) printf("razive closeEvent end\n");
}
