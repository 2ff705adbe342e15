/*
 * Ties the rule checks to the layout window. A command asks for the parameters of its rule and
 * then hands the check to the work thread; isChecking, set while the check runs, makes a further
 * command offer to abort it instead of starting another. The remaining commands pick the region
 * and the error layer, show the report, and clear, filter, load or save the violations. Several of
 * them also record a line of macro text, so that a script can repeat the step without the dialog.
 */
#include "drc/drc.h"

#include "app/catalogue.h"
#include "app/commands.h"
#include "app/guiWorkThread.h"
#include "database/cell.h"
#include "design/cellSearch.h"
#include "design/command.h"
#include "dialogs/question.h"
#include "dialogs/selectLayer.h"
#include "drawing/drawingField.h"
#include "drc/drcDock.h"
#include "drc/ruleForm.h"
#include "drc/violationRows.h"
#include "layoutwindow/razive.h"
#include "macro/macro.h"
#include "setup/macroLiteral.h"

#include <QFileDialog>
#include <QScopeGuard>
#include <QThread>

// The commands of the rule checks.

drc::drc(drawingField* d, razive* w) : drcRegionMode(d), designRules(d), window(w) {
    connect(this, &drc::finished, this, [this](QPoint corner, QPoint opposite) { setCheckRegion(corner, opposite); });
    // Queued, so that updateDock runs from the event loop of the thread this object lives in, even
    // when a check emits the signal from another thread.
    connect(this, &drc::updateDockRequired, this, &drc::updateDock, Qt::QueuedConnection);
    // Scripts read on in the list of the cell that they have checked.
    const auto turn = [this] {
        // The direct connection runs this in the thread that changed the cell, which is what the
        // comparison relies on. With a queued connection it would hold for cell changes made by
        // scripts as well.
        if (QThread::currentThread() == thread()) turnListToOpenCell();
    };
    connect(d, &drawingField::currentCellChanged, this, turn, Qt::DirectConnection);
}

// Defined here and not in the header, where violationRows and drcDock are merely declared: the
// unique_ptr members need the complete types to delete them.
drc::~drc() = default;

QRect drc::visibleArea() const { return drawing->getVisibleRect(); }

void drc::beforeCheck() {
    if (drawing->editInPlaceStack.isEmpty()) return;
    // In-place editing ends before the name is read, so the macro line names the cell that is
    // current afterwards. A replay then opens that cell by itself, without the steps of the
    // in-place editing.
    drawing->EIP_Stop();
    drawing->macroAdd(onDrawing("setCell(" + macroLiteral(drawing->currentCell->cellName) + ")"));
}

// A cell that is edited in place is seen as a part of the one that was opened.
void drc::turnListToOpenCell() {
    if (drawing->editInPlaceStack.isEmpty() && drawing->currentCell) turnListTo(drawing->currentCell);
}

void drc::updateGui() {
    drawing->paint();
    drawing->search->count();
    window->updateSetupLayerbutton();  // the markers have shown theirs
    emit drawing->cellsChange();
}

// --- Checks

void drc::askAndCheck(int command) {
    if (isChecking) {
        if (!confirmed(window, tr("A rule check is still running, abort it?"))) return;
        // Asked again because the check goes on while the question is open and may have ended by
        // then; there would be nothing left to abort. Either way this call starts no check of its
        // own.
        if (isChecking) window->workThread->abortOperation();
        return;
    }
    // The operation keeps a reference to this rule after the function has returned, so ruleOf must
    // yield an entry that lives on. The input is copied into the operation instead.
    const ruleCommand& rule = ruleOf(command);
    const std::optional<ruleInput> in = ruleForm::ask(rule, *drawing);
    if (!in) return;
    // The rule gets its name when the check starts: one that still runs keeps its own.
    window->workThread->startOperation(
        operations::ruleCheck(findRow(commandTable(), &commandRow::id, command)->topic.icon), [this, &rule, in = *in] {
            isChecking = true;
            const auto end = qScopeGuard([this] { isChecking = false; });  // also when the memory is full
            setRuleName(rule.recordedNameOf(in, *drawing));
            callRule(rule.nameOf(in));
            showValues(in.shown);
            rule.check(*this, in);
        });
}

// These slots and the window's commands below differ in nothing but the command number; form,
// operation and abort question all sit in askAndCheck.
void drc::noElementGui() { askAndCheck(commands::noElement); }
void drc::noPathGui() { askAndCheck(commands::noPath); }
void drc::noBoxGui() { askAndCheck(commands::noBox); }
void drc::noTextGui() { askAndCheck(commands::noText); }
void drc::noPolygonGui() { askAndCheck(commands::noPolygon); }
void drc::noCircleGui() { askAndCheck(commands::noCircle); }
void drc::noZeroWidthGui() { askAndCheck(commands::noZeroWidth); }
void drc::onlyCircleGui() { askAndCheck(commands::onlyCircle); }
void drc::onlyRectangleGui() { askAndCheck(commands::onlyRectangle); }

// Members of the window class, which reaches the checks through its drcTool.
void razive::drcAngles() { drcTool->askAndCheck(commands::angleCheck); }
void razive::drcArea() { drcTool->askAndCheck(commands::areaCheck); }
void razive::drcDensity() { drcTool->askAndCheck(commands::densityCheck); }
void razive::drcDimension() { drcTool->askAndCheck(commands::dimensionCheck); }
void razive::drcEnclosure() { drcTool->askAndCheck(commands::enclosure); }
void razive::drcGrid() { drcTool->askAndCheck(commands::onGrid); }
void razive::drcInside() { drcTool->askAndCheck(commands::inside); }
void razive::drcLayerCombination() { drcTool->askAndCheck(commands::layerCombination); }
void razive::drcMinDistance() { drcTool->askAndCheck(commands::minimumDistance); }
void razive::drcMinDistanceOrOverlap() { drcTool->askAndCheck(commands::minimumDistanceOrOverlap); }
void razive::drcMinElementDistance() { drcTool->askAndCheck(commands::minimumElementDistance); }
void razive::drcMinOverlap() { drcTool->askAndCheck(commands::minimumOverlap); }
void razive::drcMinSize() { drcTool->askAndCheck(commands::minimumSize); }
void razive::drcNoHoles() { drcTool->askAndCheck(commands::noHoles); }
void razive::drcNotches() { drcTool->askAndCheck(commands::minimumNotches); }
void razive::drcOverlapDistance() { drcTool->askAndCheck(commands::overlapDistance); }
void razive::drcOverlappingElements() { drcTool->askAndCheck(commands::overlappingElements); }
void razive::drcPerimeter() { drcTool->askAndCheck(commands::perimeterCheck); }
void razive::drcSelfintersection() { drcTool->askAndCheck(commands::selfIntersection); }
void razive::drcWidthDependentDistance() { drcTool->askAndCheck(commands::widthDependentDistance); }

// --- Settings and results

void drc::setRegionMode() {
    // Makes this object the mouse mode of the drawing. Its second click emits finished, which the
    // constructor has connected to setCheckRegion.
    drawing->setMode(this);
    record("setRegionMode()");
}

void drc::setErrorLayer() {
    // The dialog works on a copy that starts with the active layer, so cancelling it leaves
    // errorLayer as it was.
    int layer = drawing->activeLayer;
    if (!selectLayer::dialog(&layer, tr("Choose layer to display drc violations:"))) return;
    errorLayer = layer;
    record("errorLayer=" + QString::number(layer));
}

void drc::showReport() { window->showMessage(tr("Design Rule Checker"), getReport()); }

void drc::clearDRCgui() {
    // Without the lock the violations stay as they are. The window is refreshed after the lock has
    // been given back.
    if (!drawing->mutexChangeGuiTryLock()) return;
    clearDRC();
    drawing->mutexChangeUnlock();
    updateGui();
}

// --- The list of violations

static const char* const listFilter = "razive (*.razive)";

// The slot hides the inherited method of the same name; without the qualifier it would call itself
// forever.
void drc::clearViolationView() { designRules::clearViolationView(); }

void drc::load(QString fileName, bool takesLocks) {
    QString name, help;
    // Recorded first, with the name as it was given, because isMacro receives the address of
    // fileName and may change it.
    record("loadViolationList(" + macroLiteral(fileName) + ")");
    if (!macro::isMacro(&fileName, &name, &help, nullptr)) return;
    // Comes before the macro runs, so that its violations go to the list of the open cell.
    turnListToOpenCell();
    window->executeReceivedMacro(fileName, macroOrigin::any, takesLocks);
}

void drc::loadViolationList(QString fileName) { load(fileName, false); }

void drc::loadViolationList() {
    const QString file = QFileDialog::getOpenFileName(window, {}, {}, listFilter);
    // The name is empty when the dialog was cancelled.
    if (!file.isEmpty())
        window->workThread->startOperation(operations::loadViolations, [=, this] { load(file, true); });
}

void drc::saveViolationList() {
    QFileDialog dialog(window, {}, {}, listFilter);
    dialog.setAcceptMode(QFileDialog::AcceptSave);
    // The static getSaveFileName has no such setting. With it, a typed name "list" becomes
    // "list.razive".
    dialog.setDefaultSuffix("razive");
    if (dialog.exec()) saveViolationList(dialog.selectedFiles().first());
}

void drc::removeNoDrcViolations() {
    int layer = drawing->activeLayer;
    if (!selectLayer::dialog(&layer, tr("Choose noDRC-layer:"))) return;
    // Locked after the dialog, so that an open question does not hold the lock.
    if (!drawing->mutexReadGuiTryLock()) return;
    // The overload with a layer is inherited; the using declaration in the class keeps this slot
    // from hiding it.
    removeNoDrcViolations(layer);
    drawing->mutexReadUnlock();
}

#include "moc_drc.cpp"
