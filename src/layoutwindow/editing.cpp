/*
 * Runs the editing commands of the window: each pairs a change of the design with the statement
 * that repeats it, and chooses who does it. Work that may take long goes to the worker if the GUI
 * thread asks; everything else, also calls from other threads, is done on the spot. How long it
 * takes is estimated from the selection, the nodes of all cells or the shapes that references
 * stand for. Changes of the current cell go through changeCurrentCell, changes of any cells
 * through changeWithoutUndo, with a check whether the undo history must end.
 */
#include "app/guiWorkThread.h"
#include "app/widgets/selectwidget.h"
#include "database/abortCheck.h"
#include "database/cell.h"
#include "database/cellList.h"
#include "database/cellClipping.h"
#include "database/cellMerging.h"
#include "database/element.h"
#include "database/elementList.h"
#include "database/flattening.h"
#include "database/knownRows.h"
#include "dialogs/question.h"
#include "design/cellListChange.h"
#include "design/command.h"
#include "design/extractedDevices.h"
#include "design/longWork.h"
#include "design/commandLock.h"
#include "design/undoRun.h"
#include "design/undoSteps.h"
#include "drawing/drawingField.h"
#include "layoutwindow/changeSelection.h"
#include "layoutwindow/parameterDialog.h"
#include "layoutwindow/razive.h"
#include "ui_flatDialog.h"
#include "ui_groupDialog.h"

#include <utility>
#include <vector>

// Commands that change the design in one step. Long ones go to the worker when the GUI thread asks for them.

using operation = void (drawingField::*)();

// The method is passed twice, as a pointer to run and as a name to record. Both must mean the same
// one, or a recording would repeat something else.
static void edit(razive* window, operation work, const char* name) {
    drawingField* drawing = window->drawing;
    changeCurrentCell(*drawing, [&] { (drawing->*work)(); }, {onDrawing(name + QString("()"))});
}

// On the GUI thread the worker does it.
static bool handedOver(razive* window, const workOperation& operation, std::function<void()> work,
                       const QString& call) {
    // False means that the caller has to do the work itself. Once the worker was asked the answer
    // is true, even if it didn't start: the caller must not do the work on the spot then.
    if (!mainWindow::onGuiThread()) return false;
    window->workThread->startOperation(operation, work, onDrawing(call));
    return true;
}

// Work on a single shape may take as long as on many, when that has so many corners.
static bool hasLargeSelected(drawingField* drawing) {
    // A design that can't be read now counts as having no large shape; nothing waits for the lock
    // here. The search stops at the first shape with more corners than the limit.
    if (!drawing->mutexReadTryLock()) return false;
    const auto isLarge = [](elementList* n) {
        return quint64(n->thisElement->getPoints().size()) > longWork::selection;
    };
    const bool found = std::ranges::any_of(selectedNodes(drawing->currentCell), isLarge);
    drawing->mutexReadUnlock();
    return found;
}

static bool hasManySelected(razive* window) {
    // The widget's own count is asked first, and the corners are looked at only if it finds few. A
    // window without this widget never counts as having many.
    return window->selectStatus && (window->selectStatus->manySelected() || hasLargeSelected(window->drawing));
}

void changeSelection(razive* window, const std::function<void()>& work, const QString& call) {
    changeSelection(*window->drawing, work, {onDrawing(call)});
}

using condition = bool (*)(razive*);

// Null when the canvas is in another kind of window. There is no worker to turn to then, and the
// callers do the work directly.
static razive* windowOf(const drawingField& drawing) { return qobject_cast<razive*>(drawing.window()); }

static bool goesToWorker(const drawingField& drawing, condition takesLong) {
    razive* window = windowOf(drawing);
    // The order matters: the estimate needs a window, and it may lock and walk the design, so it
    // comes last.
    return window && mainWindow::onGuiThread() && takesLong(window);
}

bool goesToWorker(const drawingField& drawing) { return goesToWorker(drawing, hasManySelected); }

// All variants that change the selection end here and differ only in how they estimate the effort.
// True means done, or accepted by the worker and possibly still to come, so callers can't rely on
// the result yet.
static bool changeSelection(drawingField& drawing, const std::function<void()>& work, const QStringList& statements,
                            const workOperation& operation, condition takesLong) {
    if (goesToWorker(drawing, takesLong))
        return windowOf(drawing)->workThread->startOperation(operation, work, statements);
    if (!changeCurrentCell(drawing, work, statements)) return false;
    if (operation.refreshed == workOperation::view::cells) emit drawing.cellsChange();
    return true;
}

bool changeSelection(drawingField& drawing, const std::function<void()>& work, const QStringList& statements,
                     const workOperation& operation) {
    return changeSelection(drawing, work, statements, operation, hasManySelected);
}

// A cell that was never shown hasn't been counted. It is, up to a limit.
static quint64 nodesOf(const cell* c, quint64 most) {
    // Zero can mean uncounted or empty, and in both cases walking the list gives the answer. Only
    // this walk obeys the limit; a stored count is returned as it is, however large.
    quint64 nodes = c->nodeCount;
    if (nodes == 0)
        for (const elementList* n = c->firstElement; n && nodes < most; n = n->nextElement) nodes++;
    return nodes;
}

static bool hasManyNodes(razive* window) {
    const quint64 many = longWork::design;
    drawingField* drawing = window->drawing;
    if (!drawing->mutexReadTryLock()) return false;
    quint64 nodes = 0;
    // Asking for one more than the limit lets a single uncounted cell decide: with a limit of 1000
    // its walk ends at 1001, which is already too many. Later cells are then no longer counted.
    for (const cell* c : cellWalk(drawing->firstCell))
        if (nodes <= many) nodes += nodesOf(c, many + 1);
    drawing->mutexReadUnlock();
    return nodes > many;
}

static bool showsMany(razive* window) {
    QPoint lower, upper;
    unsigned long long shapes = 0;
    // The lock is held until the return, as the current cell is read under it. Without the lock
    // the count stays 0 and the work isn't regarded as long.
    const commandLock lock(*window->drawing, commandLock::looking);
    if (lock) window->drawing->currentCell->paintInfoGet(&lower, &upper, &shapes);
    return shapes > longWork::design;
}

// The common end of all commands that may touch any cell. The work is wrapped and copied, since
// the worker may run it after this has returned; it refers to the drawing, which must still exist
// then.
static bool changeCells(const workOperation& operation, drawingField& drawing, const std::function<void()>& work,
                        const QStringList& statements, condition takesLong = hasManyNodes) {
    razive* window = windowOf(drawing);
    const auto inRun = [&drawing, work] {
        undoRun::enter(drawing, true);  // a script may have called the command
        work();
    };
    if (goesToWorker(drawing, takesLong)) return window->workThread->startOperation(operation, inRun, statements);
    if (!changeWithoutUndo(drawing, inRun, statements)) return false;
    if (window) window->cellsUpdate();
    return true;
}

// Leaves out the check that the other changeCells makes: whether the history goes on is up to the
// work.
bool changeWithHistory(drawingField& drawing, const std::function<void()>& work, const QStringList& statements) {
    return changeCells(operations::changeCells, drawing, work, statements);
}

bool makeFromShown(drawingField& drawing, const std::function<void()>& work, const QStringList& statements) {
    // The estimate is made from what the current cell shows, because the number of nodes in the
    // design says little about shapes that are placed many times.
    return changeCells(operations::crossSection, drawing, work, statements, showsMany);
}

// Over all that the cells hold, whatever is selected.
static changeMarks::watch watchOver(const drawingField& drawing) {
    // A node is watched with its own size, its element with the largest size of a shape, so the
    // kind of element needn't be known here.
    const auto add = [](changeMarks::watch& part, elementList* node) {
        part.add(node, sizeof *node);
        part.add(node->thisElement, shapeMemory::largest);
    };
    changeMarks::watch all;
    for (cell* c : cellWalk(drawing.firstCell)) {
        // The start of the list belongs to the cell, not to a node: replacing the first element
        // may change nothing but this pointer.
        all.add(&c->firstElement, sizeof c->firstElement);
        for (const changeMarks::watch& part : gatherInRuns<changeMarks::watch>(c->firstElement, add)) all.add(part);
    }
    all.close();
    return all;
}

bool changeCells(drawingField& drawing, const std::function<void()>& work, const QStringList& statements,
                 const workOperation& operation) {
    // The state before is taken when the work begins, not when it is asked for, as the worker may
    // start later. It consists of the watched memory, the list of cells and the number of times
    // the history has ended.
    const auto endingHistory = [&drawing, work] {
        const changeMarks::watch shapes = watchOver(drawing);
        const std::vector<cell*> cells = listedCells(drawing);
        const unsigned endings = drawing.steps->endings;
        const auto end = [&] {
            if (drawing.steps->endings != endings) return;  // the work has ended it, and may have told more since
            // A command that found nothing to change leaves the history intact. The cells are
            // compared by address and order, so a cell that was added, removed or moved in the
            // list counts as a change, even if no watched shape differs.
            if (!shapes.isTrue() || listedCells(drawing) != cells) drawing.otherCellsChange();
        };
        try {
            work();
        } catch (...) {
            // What was changed before the failure stays changed, so the history has to be judged
            // here too before the exception goes on.
            end();
            throw;
        }
        end();
    };
    return changeCells(operation, drawing, endingHistory, statements);
}

bool isLargeDesign(const drawingField& drawing) { return goesToWorker(drawing, hasManyNodes); }

// In a large design the work runs after this returns, so it must not refer to local variables of
// the caller.
void readCells(drawingField& drawing, const std::function<void()>& work) {
    if (isLargeDesign(drawing))
        windowOf(drawing)->workThread->startOperation(operations::look, work);
    else
        readDesign(drawing, work);
}

static void changeCells(razive* window, operation work, const char* name) {
    drawingField* drawing = window->drawing;
    changeCells(*drawing, [=] { (drawing->*work)(); }, {onDrawing(name + QString("()"))});
}

static void changeSelection(razive* window, operation work, const char* name) {
    // The drawing and the method are captured by value: the worker may use them when this function
    // has long returned.
    changeSelection(
        window, [drawing = window->drawing, work] { (drawing->*work)(); }, name + QString("()"));
}

// --- The selection ---

void razive::deleteSelect() {
    warnNoSelectedElements();
    changeSelection(this, &drawingField::deleteSelect, "deleteSelect");
}

static void convert(razive* window, operation work, const char* name) {
    window->warnNoSelectedShapes();
    changeSelection(window, work, name);
}

void razive::toLines() { convert(this, &drawingField::toLines, "toLines"); }
void razive::toBox() { convert(this, &drawingField::toBox, "toBox"); }
void razive::toPath() { convert(this, &drawingField::toPath, "toPath"); }
void razive::toPolygon() { convert(this, &drawingField::toPolygon, "toPolygon"); }
void razive::closedPathToPolygon() { convert(this, &drawingField::closedPathToPolygon, "closedPathToPolygon"); }

// Its key, Ctrl+N, makes a new file elsewhere, and the shapes may be out of sight.
void razive::toCircle() {
    warnNoSelectedShapes();
    // Asked before the conversion and copied into the work: this earlier count decides whether the
    // message appears.
    const bool willChange = selectStatus && selectStatus->getSelectedAreaShapes();
    const auto work = [this, willChange] {
        drawing->toCircle();
        if (willChange) showStatus(tr("The selected shapes are circles now. Undo takes that back."));
    };
    changeSelection(this, work, "toCircle()");
}

void razive::mergeSelect() {
    constexpr int many = 250;
    warnNoSelectedShapes();
    if (selectStatus) {
        if (!selectStatus->shapesSelected()) return;
        // 250 shapes are merged without a question, 251 ask first. Without the status widget
        // neither this check nor the one for an empty selection is made.
        if (selectStatus->getSelectedAreaShapes() > many &&
            !confirmed(this, tr("Please use the boolean tool to merge many shapes.\nIt has a much better "
                                "performance!\n\nDo you really want to merge the selected shapes?")))
            return;
    }
    const auto work = [this] {
        const auto tell = [this](int percent) {
            emit workThread->showMessage(QString("Boolean: %1/100").arg(percent));
        };
        cellMerging merging(drawing->currentCell, tell);
        // An abort is looked for once between setting up the merging and running it; if it is seen
        // here, run() is left out.
        if (abortCheck::isAbortedNow()) return;
        emit workThread->showMessage("Boolean: complete");
        merging.run();
    };
    // A small selection goes straight to edit. So does a large one outside the GUI thread, where
    // handedOver returns false. All ways record the same statement, so a recording doesn't depend
    // on the size.
    if (!hasManySelected(this) || !handedOver(this, operations::merge, work, "mergeSelect()"))
        edit(this, &drawingField::mergeSelect, "mergeSelect");
}

static void clip(razive* window, const workOperation& operation, cellClipping::side kept, const char* name) {
    window->warnNoSelectedShapes();
    drawingField* drawing = window->drawing;
    // Holds the drawing and not its cell: the current cell is looked up when the work runs. The
    // side is the part that is kept, so punching keeps what is outside and cropping what is
    // inside.
    const auto act = [=] { cellClipping(drawing->currentCell, kept).run(); };
    const QString call = QString("currentCell->%1()").arg(name);
    // The size of the selection isn't asked: the GUI thread always turns to the worker, and only
    // other threads clip on the spot.
    if (!handedOver(window, operation, act, call)) changeCurrentCell(*drawing, act, {onDrawing(call)});
}

void razive::punchWithSelection() {
    clip(this, operations::punchWithSelection, cellClipping::outside, "punchWithSelection");
}
void razive::cropWithSelection() {
    clip(this, operations::cropWithSelection, cellClipping::inside, "cropWithSelection");
}

// --- Cleaning up; some of it in every cell, which asks first ---

void razive::stripIdenticalElements() {
    // No estimate is made here either; edit is for calls that come from other threads than the
    // GUI's.
    if (!handedOver(
            this, operations::stripIdentical, [this] { drawing->stripIdenticalElements(); },
            "stripIdenticalElements()"))
        edit(this, &drawingField::stripIdenticalElements, "stripIdenticalElements");
}

void razive::deleteZeroWidthPath() {
    // These commands go through changeCells, which ends the undo history once something has
    // changed: after a yes there is no way back.
    if (confirmedLoss(this, tr("Do you want to delete all path elements with a width of zero or less\n"
                               "in all cells of the design?")))
        changeCells(this, &drawingField::deleteZeroWidthPath, "deleteZeroWidthPath");
}

void razive::deleteText() {
    if (confirmedLoss(this, tr("Do you want to delete all text elements in all cells of the design?")))
        changeCells(this, &drawingField::deleteText, "deleteText");
}

// A repair for the developer: no statement.
void razive::cleanElements() {
    const auto work = [this] {
        drawing->currentCell->cleanElements();
        drawing->currentCell->clean();
    };
    changeCurrentCell(*drawing, work, {});
}

// --- Cells ---

void razive::copyCurrentCell() {
    changeCells(
        *drawing, [this] { drawing->copyCurrentCell(); }, {onDrawing("copyCurrentCell()")}, operations::copyCell);
}
void razive::removeCellArrays() { changeCells(this, &drawingField::removeCellArrays, "removeCellArrays"); }
void razive::stripEmptyCells() { changeCells(this, &drawingField::stripEmptyCells, "stripEmptyCells"); }
void razive::removeScaledCellref() { changeCells(this, &drawingField::removeScaledCellref, "removeScaledCellref"); }

void razive::removeNotOrthogonalCellref() {
    changeCells(this, &drawingField::removeNotOrthogonalCellref, "removeNotOrthogonalCellref");
}

void razive::stripUnneeded() {
    if (confirmedLoss(this, tr("Do you want to delete all cells not needed in the current cell?")))
        changeCells(this, &drawingField::stripUnneeded, "stripUnneeded");
}

void razive::extractCell() {
    if (confirmedLoss(this, tr("Do you want to extract the current cell? All other cells will be deleted!")))
        changeSelection(
            *drawing, [this] { drawing->extractCurrentCell(); }, {onDrawing("extractCurrentCell()")},
            operations::changeCell, hasManyNodes);
}

// --- Grouping and flattening ---

void razive::group() { drawing->group(); }

static void groupBy(razive* window, operation work, const char* name) {
    if (!window->warnNoSelectedElements()) return;
    changeSelection(
        *window->drawing, [drawing = window->drawing, work] { (drawing->*work)(); }, {onDrawing(name + QString("()"))},
        operations::group);
}

void razive::groupSimpleGui() { groupBy(this, &drawingField::groupSimple, "groupSimple"); }
void razive::groupGui() { groupBy(this, &drawingField::group, "group"); }

// Takes methods that return a number, which is dropped, and so can't use the helpers for methods
// without a result.
static void groupEverywhere(razive* window, const workOperation& operation, int (drawingField::*work)(),
                            const char* name) {
    if (!window->warnNoSelectedElements()) return;
    drawingField* drawing = window->drawing;
    const auto act = [=] { (drawing->*work)(); };
    const QString call = name + QString("()");
    if (handedOver(window, operation, act, call)) return;
    changeCurrentCell(*drawing, act, {onDrawing(call)});
    // Reached only when the work was done on the spot; after handing over there is nothing new to
    // list yet.
    window->cellsUpdate();
}

void razive::groupStructureGui() {
    groupEverywhere(this, operations::groupStructure, &drawingField::groupStructure, "groupStructure");
}
void razive::groupGlobalGui() {
    groupEverywhere(this, operations::groupGlobal, &drawingField::groupGlobal, "groupGlobal");
}

void razive::groupDialogGui() {
    if (!warnNoSelectedElements()) return;
    parameterDialog<Ui::groupDialog> form(this);
    if (!form.accepted()) return;
    if (form.groupSimple->isChecked()) groupSimpleGui();
    if (form.group->isChecked()) groupGui();
    if (form.groupStructure->isChecked()) groupStructureGui();
    if (form.groupGlobal->isChecked()) groupGlobalGui();
}

// Few references may stand for many shapes.
static bool placesMany(razive* window) {
    // This has given back its own read lock before the next one is taken. Many selected elements
    // settle the question without looking into references.
    if (hasManySelected(window)) return true;
    unsigned long long shapes = 0;
    const commandLock lock(*window->drawing, commandLock::looking);
    if (lock)
        for (elementList* n : selectedNodes(window->drawing->currentCell)) {
            element* e = n->thisElement;
            QPoint lower, upper;
            if (e->select && e->depend()) e->paintInfo(&lower, &upper, &shapes);
            // Compared after each reference, so the walk ends as soon as the limit is passed. The
            // lock is released by the return.
            if (shapes > longWork::selection) return true;
        }
    return false;
}

static void flatten(drawingField& drawing, bool toShapes, int levels = 1) {
    const auto work = [=, &drawing] {
        // Each pass flattens what is selected after the one before, so the levels can't be done in
        // any other order.
        for (int i = 0; i < levels; i++) flattenSelected(drawing.currentCell, toShapes, isPlacedDevice);
    };
    // One statement for each pass: three levels are recorded as flat() three times, though they
    // are made as a single change.
    const QStringList statements(levels, onDrawing(toShapes ? "flatAll()" : "flat()"));
    changeSelection(drawing, work, statements, operations::changeSelection, placesMany);
}

void flattenSelection(drawingField& drawing) { flatten(drawing, false); }

void razive::flat() {
    warnNoSelectedCellrefs();
    flattenSelection(*drawing);
}

void razive::flatAll() {
    warnNoSelectedCellrefs();
    flatten(*drawing, true);
}

void razive::flatDialogGui() {
    if (!warnNoSelectedCellrefs()) return;
    parameterDialog<Ui::flatDialog> form(this);
    if (!form.accepted()) return;
    const int levels = form.level->value();
    // Level 0 stands for flattening down to the shapes. Any other value is the number of passes,
    // so 2 resolves the selected references and then what is selected after that.
    levels == 0 ? flatAll() : flatten(*drawing, false, levels);
}
