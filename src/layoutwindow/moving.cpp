/*
 * Moves, copies, rounds, snaps and trims the selection by lengths the user types. Each command
 * first checks that something suitable is selected. A shared helper then asks for the length,
 * divides it by userunits to get whole drawing units, and passes on the work with its macro
 * statements: byVector to shiftSelection, byLength to changeSelection.
 */
#include "database/cell.h"
#include "dialogs/moveby.h"
#include "dialogs/userunitsInput.h"
#include "design/command.h"
#include "drawing/drawingField.h"
#include "drawing/shiftSelection.h"
#include "geometry/rounding.h"
#include "layoutwindow/changeSelection.h"
#include "layoutwindow/razive.h"

// Changes of the selection by lengths that the user types.

static void byVector(razive* window, moveby& dialog, void (cell::*work)(QPoint), const char* name) {
    if (dialog.exec() != QDialog::Accepted) return;
    drawingField* drawing = window->drawing;
    const auto length = [&](const QLineEdit* field) {
        return roundAway(field->text().toDouble() / drawing->userunits);
    };
    const QPoint d(length(dialog.moveX), length(dialog.moveY));
    // The macro needs two statements in this order: the point, then the command that works with
    // it.
    shiftSelection(*drawing, work, d,
                   {onDrawing("point(" + drawingField::str(d) + ")"), onDrawing(name + QString("()"))});
}

void razive::moveBy() {
    if (!warnNoSelectedElements()) return;
    moveby dialog(this);
    byVector(this, dialog, &cell::moveSelect, "move");
}

void razive::copyBy() {
    if (!warnNoSelectedElements()) return;
    moveby dialog(this);
    dialog.setWindowTitle(tr("Copy By"));
    dialog.groupBox->setTitle(tr("Copy Movement"));
    byVector(this, dialog, &cell::copySelect, "copy");
}

static void byLength(razive* window, const QString& title, const QString& prompt, void (cell::*work)(int),
                     const char* name) {
    drawingField* drawing = window->drawing;
    bool accepted = false;
    const double entered =
        userunitsInput::getDouble(window, title, prompt, 1, drawing->userunits, 100000, 5, &accepted);
    if (!accepted) return;
    const int length = roundAway(entered / drawing->userunits);
    // The work copies drawing and length but looks up currentCell when it runs. With userunits of
    // 0.001, rounding to 1 is recorded with currentCell->roundSelect(1000).
    changeSelection(
        window, [=] { (drawing->currentCell->*work)(length); },
        QString("currentCell->%1(%2)").arg(QLatin1String(name)).arg(length));
}

void razive::roundSelect() {
    if (!warnNoSelectedPoints()) return;
    byLength(this, tr("Round"), tr("Round to a multiply of:"), &cell::roundSelect, "roundSelect");
}

void razive::snapShapesSelect() {
    if (!warnNoSelectedShapes()) return;
    byLength(this, tr("Snap"), tr("Snap with a radius of:"), &cell::snapShapeSelect, "snapShapeSelect");
}

void razive::edgeRemoveSelect() {
    if (!warnNoSelectedPoints()) return;
    byLength(this, tr("Remove small Edges"), tr("Remove Edges smaller than:"), &cell::edgeRemoveSelect,
             "edgeRemoveSelect");
}

void razive::cropSharpAnglesSelect() {
    if (!warnNoSelectedPoints()) return;
    byLength(this, tr("Crop Sharp Angles"), tr("Insertion size:"), &cell::cropSharpAnglesSelect,
             "cropSharpAnglesSelect");
}
