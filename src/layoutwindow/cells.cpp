#include "app/guiWorkThread.h"
#include "app/project.h"
#include "app/statusMessages.h"
#include "app/widgets/cellCombo.h"
#include "database/cell.h"
#include "database/cellList.h"
#include "database/reference.h"
#include "dialogs/selectCell.h"
#include "dialogs/selectLayer.h"
#include "design/command.h"
#include "design/commandLock.h"
#include "design/recording.h"
#include "drawing/drawingField.h"
#include "drawing/modes/gesture.h"
#include "layoutwindow/changeSelection.h"
#include "layoutwindow/razive.h"
#include "setup/macroLiteral.h"

#include <QInputDialog>
#include <QPointer>
#include <QScopeGuard>
#include <QTimer>

#include <algorithm>
#include <memory>

// --- The list of cells in the toolbar ---

// By character code, as everywhere.
static QStringList sortedNames(drawingField* drawing, const cell* without = nullptr) {
    QStringList names;
    for (cell* c : cellWalk(drawing->firstCell))
        if (c != without) names << c->cellName;
    std::sort(names.begin(), names.end());
    return names;
}

static bool lists(const QComboBox* chooser, const QStringList& names) {
    if (chooser->count() != names.size()) return false;
    for (int i = 0; i < names.size(); i++)
        if (chooser->itemText(i) != names[i]) return false;
    return true;
}

// For a refresh that finds the design busy: a script tells of its changes while it still has the design.
static void updateSoon(razive* window) {
    static constexpr char awaited[] = "awaitsCells";
    if (window->property(awaited).toBool()) return;
    window->setProperty(awaited, true);
    QTimer::singleShot(100, window, [window] {
        window->setProperty(awaited, false);
        window->cellsUpdate();
    });
}

void razive::cellsUpdate() {
    if (!drawing->mutexReadTryLock()) return updateSoon(this);
    const QStringList names = sortedNames(drawing);
    const QString current = drawing->currentCell->cellName;
    drawing->mutexReadUnlock();

    for (auto* chooser : findChildren<cellCombo*>()) {
        const QSignalBlocker quiet(chooser);
        if (lists(chooser, names)) continue;
        chooser->clear();
        chooser->addItems(names);
    }
    setCellCombo(current);
    emit cellsChanged(names, current);
    announce(current);
}

// A schematic beside the window follows, and answers: only a change is news.
void razive::announce(const QString& cell) {
    if (std::exchange(announcedCell, cell) != cell) emit newCurrentCell(cell);
}

void razive::currentCellUpdate() {
    if (!drawing->mutexReadTryLock()) return updateSoon(this);
    const QString current = drawing->currentCell->cellName;
    drawing->mutexReadUnlock();
    setCellCombo(current);
    const auto choosers = findChildren<cellCombo*>();
    const auto isUnknown = [](const cellCombo* chooser) { return chooser->currentIndex() < 0; };
    if (std::any_of(choosers.begin(), choosers.end(), isUnknown)) return cellsUpdate();  // a script gave the name
    announce(current);
}

void razive::setCellCombo(QString name) {
    for (auto* chooser : findChildren<cellCombo*>())
        chooser->setCurrentIndex(chooser->findText(name, Qt::MatchExactly | Qt::MatchCaseSensitive));
}

// A schematic that only follows the window answers late: a script may have gone on to another cell.
void razive::followSheet(const QString& name) {
    if (name == announcedCell) return;
    drawing->followSheet(name);
    currentCellUpdate();  // the next one may be chosen before the window has heard of this
}

void razive::openFromList(const QString& name) {
    if (!drawing->setCellGui(name)) setCellCombo(announcedCell);
}

void razive::emitNewCurrentCell(const QString& name) { announce(name); }

// --- Choosing the current cell ---

// The name chosen in the cell tree; empty when cancelled.
static QString chooseCell(razive* window) {
    selectCell dialog(window);
    return dialog.exec() == QDialog::Accepted ? dialog.chosenName : QString();
}

void razive::setCell() {
    QString name;
    if (onGuiThread()) {
        name = chooseCell(this);
    } else {
        workThread->ask([this] { emit workThread->askCell(); }, [&] { name = workThread->answerText; });
    }
    if (name.isEmpty()) return;
    drawing->setCell(name);
    if (onGuiThread()) macroAdd(onDrawing("setCell(" + macroLiteral(name) + ")"));
}

void razive::askCell() {
    const quint64 ticket = workThread->begin();
    if (!ticket) return;
    QPointer<razive> alive(this);
    const QString name = chooseCell(this);
    if (alive) workThread->end(ticket, [&] { workThread->answerText = name; });
}

void razive::setCellGui() {
    QString name;
    {
        const commandLock lock(*drawing, commandLock::changing);
        if (!lock) return;
        name = chooseCell(this);
    }
    cellsUpdate();
    if (name.isEmpty()) return paint();  // the list can have deleted cells
    drawing->setCellGui(name);
    drawing->setFocus(Qt::OtherFocusReason);
}

// --- Naming it ---

// Under the caller's lock. False when the cell keeps its name; the user is told of another one that has it.
static bool rename(razive* window, const QString& name) {
    drawingField* drawing = window->drawing;
    if (name.isEmpty() || name == drawing->currentCell->cellName) return false;
    if (drawing->existCellname(name)) {
        window->messages->refuse(razive::tr("There is a cell %1 already.").arg(name));
        return false;
    }
    drawing->prepareUndo();
    for (const reference* r : drawing->markers.below(drawing->currentCell)) drawing->keepNameForUndo(r->refCell);
    drawing->keepNameForUndo(drawing->currentCell);
    drawing->renameCell(drawing->currentCell, name);
    drawing->setModifyChanged();
    return true;
}

void razive::setCurrentCellname(QString name) {
    if (!drawing->mutexChangeGuiTryLock()) return;
    rename(this, name);
    drawing->mutexChangeUnlock();
    cellsUpdate();
}

// Asks and renames; the lock is the caller's, which may be a macro that waits for the answer.
static void askAndRename(razive* window) {
    drawingField* drawing = window->drawing;
    bool accepted = false;
    QPointer<razive> alive(window);
    const QString name = QInputDialog::getText(window, razive::tr("Cell Name"), razive::tr("Enter Cell Name"),
                                               QLineEdit::Normal, drawing->currentCell->cellName, &accepted);
    if (alive && accepted && rename(window, name))
        window->macroAdd(onDrawing("currentCell->cellName=" + macroLiteral(name)));
}

void razive::setCellname() {
    if (onGuiThread()) return askAndRename(this);
    workThread->ask([this] { emit workThread->askCellName(); }, [] {});
}

void razive::askCellName() {
    const quint64 ticket = workThread->begin();
    if (!ticket) return;
    QPointer<razive> alive(this);
    askAndRename(this);
    if (alive) workThread->end(ticket, [] {});
}

void razive::setCellnameGui() {
    if (!drawing->mutexChangeGuiTryLock()) return;
    setCellname();
    drawing->mutexChangeUnlock();
    cellsUpdate();
}

// --- New and deleted cells ---

void razive::newCell() { drawing->newCell(); }

void razive::newCellGui() {
    const bool dropsShape = isWholeShape(*drawing);
    {
        const commandLock lock(*drawing, commandLock::changing);
        if (!lock) return;
        drawing->newCell();
        macroAdd("razive->newCell();");
    }
    countSelection();
    cellsUpdate();
    paint();
    if (dropsShape) tellDropped(*drawing);
}

void razive::deleteActuellCell() {
    if (onGuiThread() && !mayDeleteCell(this, *drawing, drawing->currentCell)) return;
    drawing->deleteCurrentCell();
    if (onGuiThread()) macroAdd(onDrawing("deleteCurrentCell()"));
}

void razive::deleteActuellCellGui() {
    const std::shared_ptr<void> first = drawing->keepForAnswer();
    if (!drawing->mutexReadGuiTryLock()) return;  // the picture goes on, macros wait
    const cell* const shown = drawing->currentCell;
    const QString name = shown->cellName;
    const bool may = mayDeleteCell(this, *drawing, shown);
    drawing->mutexReadUnlock();
    if (!may) return;
    const auto remove = [shown, name, first, this] {
        QStringList statements;
        if (drawing->findCell(name) != shown) return;  // a script was quicker, and has another one of this name
        if (drawing->currentCell->cellName != name) {  // a macro was quicker
            if (!drawing->setCell(name)) return;
            statements << onDrawing("setCell(" + macroLiteral(name) + ")");
        }
        drawing->deleteCurrentCell();
        drawing->showAll();
        recordEdit(*drawing, statements << onDrawing("deleteCurrentCell()"));
    };
    changeWithHistory(*drawing, remove, {});
}

// --- Comparing and splitting ---

void razive::compareCell() {
    if (!drawing->mutexReadGuiTryLock()) return;
    const QStringList others = sortedNames(drawing, drawing->currentCell);
    drawing->mutexReadUnlock();
    if (others.isEmpty()) return messages->refuse(tr("not possible, no other cells"));

    bool accepted = false;
    const QString name = QInputDialog::getItem(
        this, tr("Compare Cell"),
        tr("Select Cell to be compared with the current cell. Different elements will be selected."), others, 0, false,
        &accepted);
    if (accepted)
        changeWithHistory(*drawing, [=, this] { drawing->compareCell(name); },
                          {onDrawing("compareCell(" + macroLiteral(name) + ")")});
}

// Moves a layer of every cell into a design of its own, in a new window.
void razive::separateLayer() {
    int layer = drawing->activeLayer;
    if (!selectLayer::dialog(&layer, tr("Choose layer to be separated into a new design:"))) return;
    razive* window = project::newRazive(viewMode);
    if (!window) return;
    window->setTitle(windowTitle() + '-' + QString::number(layer));
    window->doShow();

    window->workThread->receiving = true;
    const std::shared_ptr<void> open(window, [](razive* w) { w->workThread->receiving = false; });
    const auto separate = [from = drawing, to = window->drawing, layer, open] {
        to->mutexChangeLock();
        const auto leave = qScopeGuard([to] { to->mutexChangeUnlock(); });
        from->separateLayer(to, layer);
    };
    if (!changeCells(
            *drawing, separate,
            {onDrawing(macroCall("separateLayer", "razive->newRaziveWindow()->drawing", macroLayer(*drawing, layer)))}))
        window->close();
}
