/*
 * Checks the selection before a command runs, decides what a delete may remove, and carries out
 * the commands that select in the current cell. The guards read the counts in selectStatus, ask
 * for one recount if these don't suit, and then refuse with a message. Deleting also asks whether
 * the user can mean this selection, judged by the mouse mode and by what is shown. The selecting
 * commands hand selectInDesign their work together with the macro statements that repeat it, so
 * both must say the same.
 */
#include "app/statusMessages.h"
#include "app/widgets/selectwidget.h"
#include "database/cell.h"
#include "database/elementCount.h"
#include "dialogs/cellSelect.h"
#include "design/command.h"
#include "design/cellSearch.h"
#include "drawing/drawingField.h"
#include "drawing/modes/gesture.h"
#include "drawing/showPlace.h"
#include "layoutwindow/razive.h"
#include "setup/macroLiteral.h"

#include <QApplication>

#include <algorithm>

// --- Hints when nothing suitable is selected ---

static selectwidget* counters(const razive* window) {
    return mainWindow::onGuiThread() ? window->selectStatus : nullptr;
}

// True only when the counts pass the test. Off the GUI thread it returns false without a message,
// and goesOn tells that from a refusal by asking for the counters again.
static bool hint(razive* window, bool (selectwidget::*suitable)(), const QString& text) {
    selectwidget* counts = counters(window);
    if (!counts) return false;
    if ((counts->*suitable)()) return true;
    window->countSelection();  // a script that selects goes on at once
    if ((counts->*suitable)()) return true;
    window->messages->refuse(text);
    return false;
}

// Without a suitable selection a command still goes on if there are no counters to ask or a macro
// is being recorded. As hint is called first, the message appears during a recording although the
// answer is true.
static bool goesOn(razive* window, bool (selectwidget::*suitable)(), const QString& text) {
    return hint(window, suitable, text) || !counters(window) || window->drawing->macroRecording;
}

bool razive::warnNoSelectedShapes() { return goesOn(this, &selectwidget::shapesSelected, tr("Nothing selected!")); }
bool razive::warnNoSelectedElements() { return goesOn(this, &selectwidget::elementSelected, tr("Nothing selected!")); }
bool razive::warnNoSelectedPoints() { return goesOn(this, &selectwidget::pointSelected, tr("Nothing selected!")); }
bool razive::warnNoSelectedCellrefs() {
    // Looked up before the guard runs, so that a selection of other things gets a different
    // message from an empty one.
    const bool isOther = counters(this) && selectStatus->elementSelected();
    return goesOn(this, &selectwidget::cellrefSelected,
                  isOther ? tr("No placed cell is selected.") : tr("Nothing selected!"));
}

// Calls hint directly and is therefore stricter than the guards above: neither a recording nor
// missing counters turn its false into true.
bool razive::warnNoSingleShapeSelected() {
    return hint(this, &selectwidget::singleShapesSelected, tr("Unclear selection!"));
}

// The guards are called for their message alone, so their answer is dropped. A name that is none
// of the four is itself shown as the message.
void razive::warn(QString name) {
    if (!counters(this)) return;
    if (name == "noShapeSelected") return void(warnNoSelectedShapes());
    if (name == "noElementSelected") return void(warnNoSelectedElements());
    if (name == "noPointSelected") return void(warnNoSelectedPoints());
    if (name == "noCellSelected") return void(warnNoSelectedCellrefs());
    messages->refuse(name);
}

// --- Deleting ---

// Who has just drawn a shape means that one, and nobody means what he can't see.
static bool meansSelection(razive* window, bool inThisMode) {
    drawingField& d = *window->drawing;
    bool isMeant = false;
    const auto look = [&] {
        // A count equal to a fresh elementCount passes without a look at the screen. Otherwise the
        // mode must suit and the selection must show.
        isMeant = d.currentCell->countSelect() == elementCount() || (inThisMode && showsSelection(d));
    };
    if (!readDesign(d, look)) return false;
    if (!isMeant) window->messages->refuse(razive::tr("Nothing deleted. Press Escape, and click what is to go."));
    return isMeant;
}

void razive::deleteSelectGui() {
    if (meansSelection(this, !modeIs(drawing->mode, &mouseMode::draws))) deleteSelect();
}

// The key means the drawing only while that has the keyboard: a list beside it shows something else. Whole shapes go,
// where the user selects; without some of their points, the next move would deform them.
bool razive::eventFilter(QObject* entry, QEvent* e) {
    if (e->type() != QEvent::Shortcut) return mainWindow::eventFilter(entry, e);
    const auto* pressed = static_cast<QShortcutEvent*>(e);
    if (pressed->isAmbiguous() || pressed->key() != QKeySequence(Qt::Key_Delete) || !selectStatus) return false;
    // True swallows the key, false hands it on. takeBack is asked only when the drawing has the
    // focus, and if it returns true the selection stays.
    if (!drawing->hasFocus() || takeBack(*drawing)) return true;
    if (!selectStatus->elementSelected()) {
        warnNoSelectedElements();
        return true;
    }
    const bool picksPoints = drawing->mode == modes::selectPoints || drawing->mode == modes::deselectPoints;
    // In the point modes, or with partly selected elements, the key is left to the ordinary
    // shortcut.
    if (picksPoints || !selectStatus->onlyWholeSelected()) return false;
    // Narrower than deleteSelectGui: the mode has to be one that selects, not just one that
    // doesn't draw. A refusal must swallow the key too, or the shortcut would still run.
    if (!meansSelection(this, modeIs(drawing->mode, &mouseMode::selects))) return true;
    showStatus(tr("Deleted. \"%1\" brings it back.").arg(getMenuname(helpText(54))));
    deleteSelect();
    return true;
}

// --- Commands that select in the current cell ---

void razive::countSelection() { drawing->search->count(); }

// The name must spell the method that operation points to, because one is run and the other
// recorded.
static void select(razive* window, void (drawingField::*operation)(), const char* name) {
    drawingField* drawing = window->drawing;
    selectInDesign(*drawing, [&] { (drawing->*operation)(); }, {onDrawing(name + QString("()"))});
}

void razive::selectAll() { select(this, &drawingField::selectAll, "selectAll"); }
void razive::selectVisible() { select(this, &drawingField::selectVisible, "selectVisible"); }
void razive::deselectAll() { select(this, &drawingField::deselectAll, "deselectAll"); }
void razive::invertSelect() { select(this, &drawingField::invertSelect, "invertSelect"); }
void razive::selectActiveLayer() { select(this, &drawingField::selectActiveLayer, "selectActiveLayer"); }
void razive::deselectActiveLayer() { select(this, &drawingField::deselectActiveLayer, "deselectActiveLayer"); }
void razive::pathSelect() { select(this, &drawingField::pathSelect, "pathSelect"); }
void razive::pathDeselect() { select(this, &drawingField::pathDeselect, "pathDeselect"); }
void razive::boxSelect() { select(this, &drawingField::boxSelect, "boxSelect"); }
void razive::boxDeselect() { select(this, &drawingField::boxDeselect, "boxDeselect"); }
void razive::polygonSelect() { select(this, &drawingField::polygonSelect, "polygonSelect"); }
void razive::polygonDeselect() { select(this, &drawingField::polygonDeselect, "polygonDeselect"); }
void razive::textSelect() { select(this, &drawingField::textSelect, "textSelect"); }
void razive::textDeselect() { select(this, &drawingField::textDeselect, "textDeselect"); }

void razive::deSelectAll() {
    const Qt::KeyboardModifiers keys = QApplication::keyboardModifiers();
    // The whole set of modifiers is compared, so Shift and Ctrl together match neither case and
    // select all.
    keys == Qt::ShiftModifier ? selectVisible() : keys == Qt::ControlModifier ? deselectAll() : selectAll();
}

void razive::selectCellref() {
    QStringList used;
    if (!readDesign(*drawing, [&] { used = drawing->currentCell->usedCells(); })) return;
    std::sort(used.begin(), used.end());
    if (used.isEmpty()) return messages->refuse(tr("no cellrefs exists"));

    const QStringList chosen = cellSelect::getCells(used);
    if (chosen.isEmpty()) return;
    QStringList statements;
    for (const QString& name : chosen)
        statements << onDrawing("currentCell->selectCellref(" + macroLiteral(name) + ")");
    // Borrows chosen by reference, so it must not outlive this call. It follows the same order as
    // the statements.
    const auto work = [&] {
        for (const QString& name : chosen) drawing->currentCell->selectCellref(name);
    };
    selectInDesign(*drawing, work, statements);
}
