/*
 * Saves the 3D view as a picture or as DXF, and reads a DXF model back in. The file type alone
 * decides: export3d passes dxf on to exportDXF and saves the current picture otherwise, while
 * import3d ignores what isn't dxf. The render mode ties them together, as it selects what
 * exportDXF writes and is set to model by an import.
 */
#include "database/cell.h"
#include "drawing/drawingField.h"
#include "fileio/filedialog.h"
#include "layoutwindow/razive.h"
#include "setup/errorreport.h"
#include "setup/saveWhole.h"
#include "view3d/dxf3d.h"
#include "view3d/view3dModule.h"
#include "view3d/window3d.h"

#include <QImage>

// The model and the view in files.

static bool isDxf(const QString& file) { return filedialog::getFileType(file) == "dxf"; }

void view3dModule::export3d(QString file) {
    if (isDxf(file)) return exportDXF(file);
    errorreport report;
    report.setTitle(tr("Save of the 3D View") + " \"" + file + '"');
    if (const QImage shown = picture(); shown.isNull())
        report.abort(tr("There is no 3D view to save."));
    else if (const QString reason = saveWhole(file, shown, filedialog::imageFormat(file)); !reason.isNull())
        report.abort(reason);
    report.showReport();
}

void view3dModule::exportDXF(QString file) {
    dxf3d writer;
    const renderMode shown = mode;
    // A view shares 0 with selection and off; what sets it apart is the region given below.
    writer.mode = shown == renderMode::model ? 3 : shown == renderMode::all ? 1 : 0;
    if (shown == renderMode::view) writer.region = drawing->getVisibleRect();
    const QList<triangle3d> triangles = model.triangles();
    const bool isSaved = writer.save(file, drawing, &triangles);
    // An empty selection is told of even when saving failed; the message about an empty file needs
    // a saved one.
    if (writer.hasFaces || shown == renderMode::model) return;
    const bool isOfSelection = shown == renderMode::selection || shown == renderMode::off;
    if (isOfSelection && !drawing->currentCell->selectedElement(nullptr))
        emit drawing->message(razive::tr("Nothing selected!"));
    else if (isSaved)
        emit drawing->message(tr("The file is empty: nothing lies on a visible layer with a thickness."));
}

QString view3dModule::wishForShown() const {
    switch (mode) {
        case renderMode::all:
            return "trigger3dRenderAll();";
        case renderMode::selection:
            return "trigger3dRenderSelect();";
        case renderMode::model:
            return "trigger3dRenderModel();";
        case renderMode::view:
            return "trigger3dRenderView();";
        case renderMode::off:
            break;
    }
    return {};
}

void view3dModule::import3d(QString file) {
    if (!isDxf(file)) return;
    QList<triangle3d> triangles;
    // The model is replaced only after a successful read, so a failed import leaves it and the
    // mode as they were.
    if (!dxf3d().open(file, drawing, &triangles)) return;
    model.replace(triangles);
    mode = renderMode::model;
    if (!dock->widget) return;  // the model is there all the same
    if (mainWindow::onGuiThread())
        renderModel();
    else
        trigger3dRenderModel();
}

void view3dModule::screenshot3dGui() {
    // Without the lock there is no screenshot, rather than a wait on the GUI thread.
    if (!drawing->mutexReadGuiTryLock()) return;
    window->screenshot3d();
    drawing->mutexReadUnlock();
}
