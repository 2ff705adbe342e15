#include "app/statusMessages.h"
#include "database/abortCheck.h"
#include "dialogs/question.h"
#include "design/command.h"
#include "drawing/drawingField.h"
#include "layoutwindow/changeSelection.h"
#include "layoutwindow/razive.h"
#include "ui_placeCellDialog.h"

#include <QDialog>

#include <functional>

// Choosing the cell that the next clicks place. Only cells that don't use the current one are offered.

// Calls choose(names). Without any, the selection may become one.
static void withCandidates(razive* window, const std::function<void(const QStringList&)>& choose) {
    drawingField* drawing = window->drawing;
    QStringList names;
    QRect selection;
    const auto look = [&] {
        names = drawing->undependendCells();
        selection = drawing->selectionExtent();
    };
    if (!readDesign(*drawing, look)) return choose({});
    names.sort();
    if (!names.isEmpty()) return choose(names);

    window->messages->refuse(razive::tr("not possible, no independent cell"));
    if (!confirmed(window, razive::tr("No independent cell! Do you want to use selected elements instead?")))
        return choose({});
    window->warnNoSelectedElements();
    if (selection.left() > selection.right()) return choose({});
    const auto chooseNow = [=] { choose(drawing->undependendCells()); };
    const bool isLater = goesToWorker(*drawing);
    const auto group = [=] {
        drawing->groupSimple();
        abortCheck::now();
        if (isLater) QMetaObject::invokeMethod(window, chooseNow, Qt::QueuedConnection);
    };
    if (!changeSelection(*drawing, group, {onDrawing("groupSimple()")}, operations::group)) return choose({});
    if (!isLater) chooseNow();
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
    withCandidates(this, [this](const QStringList& names) {
        drawing->setCellrefMode(names.size() > 1 ? askForCell(this, names, nullptr)
                                                 : drawing->findCell(names.value(0)));
    });
}

void razive::addCellrefArray() {
    withCandidates(this, [this](const QStringList& names) {
        QPoint counts(2, 1);
        cell* chosen = names.isEmpty() ? nullptr : askForCell(this, names, &counts);
        drawing->setCellrefArrayMode(chosen, counts.x(), counts.y());
    });
}
