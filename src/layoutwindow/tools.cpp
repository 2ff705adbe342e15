/*
 * Passes commands of the window on to the 3D view, the text editor, the schematic and the next
 * layout window. The 3D commands share one helper that copes with a missing view. Where another
 * window is to follow this one, the cell's name is copied under a read lock that is only tried,
 * and the lock is released before the other window is changed.
 */
#include "app/guiThreadManager.h"
#include "app/project.h"
#include "app/statusMessages.h"
#include "database/cell.h"
#include "drawing/drawingField.h"
#include "extraction/extractionModule.h"
#include "geometry/rounding.h"
#include "layoutwindow/razive.h"
#include "netlist/netListModule.h"
#include "schematic/schematic.h"
#include "schematic/schematicDisplay.h"
#include "setup/setup.h"
#include "textedit/textEdit.h"
#include "view3d/view3dModule.h"

#include <QMessageBox>

// What the window passes on to its tools and to other windows.

// --- The 3D view ---

static void pass(view3dModule* view, void (view3dModule::*command)()) {
    // Without a 3D view the command is dropped silently.
    if (view) (view->*command)();
}

void razive::trigger3dRenderAll() { pass(view3dTool, &view3dModule::trigger3dRenderAll); }
void razive::trigger3dRenderSelect() { pass(view3dTool, &view3dModule::trigger3dRenderSelect); }
void razive::trigger3dRenderAuto() { pass(view3dTool, &view3dModule::trigger3dRenderAuto); }

void razive::renderAll() { pass(view3dTool, &view3dModule::renderAll); }
void razive::renderView() { pass(view3dTool, &view3dModule::renderView); }
void razive::renderSelect() { pass(view3dTool, &view3dModule::renderSelect); }
void razive::renderAuto() { pass(view3dTool, &view3dModule::renderAuto); }
void razive::renderOff() { pass(view3dTool, &view3dModule::renderOff); }
void razive::setup3d() { pass(view3dTool, &view3dModule::setup3d); }
void razive::screenshot3dGui() { pass(view3dTool, &view3dModule::screenshot3dGui); }

// --- Other windows ---

textEdit* razive::showNotewerk(bool link) {
    project::init();
    // With link the editor is given this window, otherwise null. The result can be null, which the
    // caller gets as it is.
    textEdit* editor = project::staticProject->newTextEdit(link ? this : nullptr);
    if (editor) editor->doShow();
    return editor;
}

void razive::openNotewerk() { showNotewerk(true); }

void razive::about() {
    QMessageBox::about(this, tr("About Maskwerk"),
                       tr("Maskwerk edits the layouts of integrated circuits and photomasks.\nBuild %1")
                           .arg(QLatin1String(::setup::buildDate)));
}

void razive::showExtraction() { extractionTool->showDock(); }

// A design that is being loaded has no cell to show.
static void showSameView(drawingField* from, drawingField* to) {
    if (!from->mutexReadTryLock()) return;
    // Copied so that this lock can go before the other drawing is locked; the two are never held
    // together here.
    const QString name = from->currentCell->cellName;
    from->mutexReadUnlock();
    if (!to->mutexReadTryLock()) return;
    // Both answers are read under the lock, and the cell is changed only after its release. A name
    // that the other design lacks leaves its cell as it is, but the view is still carried over.
    const bool other = to->currentCell->cellName != name, known = to->existCellname(name);
    to->mutexReadUnlock();
    if (other && known) to->setCellGui(name);

    double scale, shownScale;
    QPoint centre, shownCentre;
    from->getView(&scale, &centre.rx(), &centre.ry());
    to->getView(&shownScale, &shownCentre.rx(), &shownCentre.ry());
    // Database units may differ in size. From 1e-9 m to 5e-10 m the ratio is 2: a centre at 100
    // becomes 200, and a scale of 1 pixel per unit becomes 0.5, so the same piece of the design is
    // seen.
    const double ratio = from->databaseunits / to->databaseunits;
    scale /= ratio;
    centre = {roundAway(centre.x() * ratio), roundAway(centre.y() * ratio)};
    if (scale != shownScale || centre != shownCentre) to->setView(scale, centre.x(), centre.y());
}

// At the sheet of the current cell, whose netlist then reaches the netlist tool.
void razive::openSchematic() {
    schematic* partner = project::getSchematic(this);
    if (!partner) return;
    netlistTool->showDock();
    // If the lock isn't free, the schematic still opens, only without the change of sheet and the
    // netlist update.
    if (drawing->mutexReadTryLock()) {
        const QString name = drawing->currentCell->cellName;
        drawing->mutexReadUnlock();
        partner->drawing->forceSheetGui(name);
        partner->updateNetlistGui();
    }
    partner->doShow();
    partner->drawing->setFocus(Qt::OtherFocusReason);
}

// The next window takes this one's place, and shows the same of the cell of that name.
void razive::nextRazive() {
    razive* next = project::getNextRazive(this);
    // Getting this window back means that there is no other. Null ends the method without a
    // message.
    if (next == this) messages->refuse(tr("No other layout window found! Open it with 'file/new'"));
    if (!next || next == this) return;
    if (next->pos() != pos()) next->move(pos());
    if (next->size() != size()) next->resize(size());
    showSameView(drawing, next->drawing);
    next->activateWindow();
    lower();
}
