#include "dialogs/question.h"
#include "design/command.h"
#include "drawing/drawingField.h"
#include "layoutwindow/razive.h"
#include "ui_placeCellDialog.h"

#include <QDialog>

// Choosing the cell that the next clicks place. Only cells that don't use the current one are offered.

// Without any, the selection may become one.
static QStringList candidates(razive* window, const QString& none, const QString& question) {
    drawingField* drawing = window->drawing;
    QStringList names;
    QRect selection;
    const auto look = [&] {
        names = drawing->undependendCells();
        selection = drawing->selectionExtent();
    };
    if (!readDesign(*drawing, look)) return {};
    names.sort();
    if (!names.isEmpty()) return names;

    window->showStatus(none);
    if (!confirmed(window, question)) return {};
    window->warnNoSelectedElements();
    if (selection.left() > selection.right()) return {};
    const auto group = [&] {
        drawing->groupSimple();
        names = drawing->undependendCells();
    };
    if (changeCurrentCell(*drawing, group, {onDrawing("groupSimple()")})) window->cellsUpdate();
    return names;
}

// Null when cancelled. Without counts it is placed once.
static cell* askForCell(razive* window, const QStringList& names, QPoint* counts) {
    QDialog dialog;
    Ui::placeCellDialog form;
    form.setupUi(&dialog);
    form.cells->addItems(names);
    form.cells->setCurrentRow(0);
    form.arrayGroup->setVisible(counts);
    if (dialog.exec() != QDialog::Accepted) return nullptr;
    if (counts) *counts = QPoint(form.anzX->value(), form.anzY->value());
    return window->drawing->findCell(form.cells->currentItem()->text());
}

// A mode without a cell doesn't start, and the buttons show the present one again.
void razive::addCellref() {
    const QStringList names = candidates(this, tr("not possible, no independent cell"),
                                         tr("No independent cell! Do you want to use selected elements instead?"));
    drawing->setCellrefMode(names.size() > 1 ? askForCell(this, names, nullptr) : drawing->findCell(names.value(0)));
}

void razive::addCellrefArray() {
    const QStringList names = candidates(this, tr("not possible, no independent cell"),
                                         tr("No independent cell! Do you want to use selected elements instead?"));
    QPoint counts(2, 1);
    cell* chosen = names.isEmpty() ? nullptr : askForCell(this, names, &counts);
    drawing->setCellrefArrayMode(chosen, counts.x(), counts.y());
}
