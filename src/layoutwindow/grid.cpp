/*
 * Shows the canvas grid and changes it by a finer or coarser step, an automatic choice, typed text
 * or a dialog. The first two and the typed number end in setStep, which makes the grid square,
 * clears its offsets and leaves automatic mode. Steps are whole numbers, multiplied by userunits
 * for display. While showGrid writes the text, gridEntry keeps it from coming back as input.
 */
#include "app/widgets/gridwidget.h"
#include "app/widgets/newComboBox.h"
#include "app/widgets/typedNumber.h"
#include "dialogs/selectGrid.h"
#include "dialogs/userunitsValidator.h"
#include "drawing/drawingField.h"
#include "drawing/gridStep.h"
#include "geometry/rounding.h"
#include "layoutwindow/razive.h"
#include "setup/setup.h"

#include <QApplication>
#include <QLineEdit>
#include <QPointer>

// The grid of the canvas. It belongs to the view: no lock, no undo, no statement.

// The chooser keeps what the user is typing into it.
static void showGrid(razive* window, const QString& typed) {
    const drawingField* drawing = window->drawing;
    const bool equal = drawing->gridX == drawing->gridY;
    const QString value = equal ? QString::number(drawing->gridX * drawing->userunits, 'g', 12) : razive::tr("asym");
    // Setting the text can lead to gridChange, which returns at once while this is false.
    // Otherwise the displayed value, rounded to 12 digits, could become the new step.
    window->gridEntry = false;
    for (auto* chooser : window->findChildren<newComboBox*>())
        if (chooser->topic == helpText(194) && (typed.isNull() || chooser->currentText() != typed))
            chooser->setEditText(value);
    if (window->gridStatus) {
        window->gridStatus->setGrid(value, equal ? window->getUserunits() : QString());
        window->gridStatus->setAutoMode(drawing->gridauto);
    }
    window->gridEntry = true;
}

void razive::updateGrid() { showGrid(this, QString()); }

static void setStep(razive* window, int step, const QString& typed = QString()) {
    drawingField* drawing = window->drawing;
    drawing->gridauto = false;
    drawing->gridX = drawing->gridY = step;
    drawing->gridOffsetX = drawing->gridOffsetY = 0;
    showGrid(window, typed);
    if (setup::showGrid) drawing->paint();
}

// The step as a number from 1 to 14 times a power of ten of the finest one: the bound decides where the next power
// begins.
struct decimalStep {
    std::int64_t mantissa, power;

    decimalStep(const drawingField* drawing, std::int64_t bound) : power(finestGridStep(drawing->userunits)) {
        // The mean of both directions, with one more digit for the comparison with bound. The 64
        // bits hold a sum or tenfold value that exceeds an int.
        mantissa = (std::int64_t(drawing->gridX) + drawing->gridY) / 2 * 10 / power;
        for (; mantissa > bound; mantissa /= 10) power *= 10;
        mantissa /= 10;
    }
};

void razive::gridPlus() {
    // At a finest step of 1, a grid of 10 stays mantissa 10 and becomes 5. With a bound of 99 it
    // would be 1 times 10 and never get finer.
    const decimalStep s(drawing, 149);
    setStep(this, saturate((s.mantissa <= 2 ? 1 : s.mantissa <= 5 ? 2 : 5) * s.power));
}

void razive::gridMinus() {
    // Here 10 must be 1 times 10, so that it grows to 20, then 50 and 100. With 149 it would stay
    // 10.
    const decimalStep s(drawing, 99);
    setStep(this, saturate((s.mantissa < 2 ? 2 : s.mantissa < 5 ? 5 : 10) * s.power));
}

void razive::gridAuto() {
    drawing->gridauto = true;
    drawing->setAutoGrid();
    if (gridStatus) gridStatus->setAutoMode(true);
    drawing->paint();
}

void razive::gridAutoPlusMinus() {
    const Qt::KeyboardModifiers keys = QApplication::keyboardModifiers();
    keys == Qt::ShiftModifier ? gridPlus() : keys == Qt::ControlModifier ? gridMinus() : gridAuto();
}

void razive::gridChange(const QString& s) {
    if (!gridEntry) return;
    const double step = typedNumber(s) / drawing->userunits;
    // Zero, negative and NaN change nothing. With userunits 0.001, typing 0.0256 gives 26 and
    // 0.0001 gives 1, the smallest step.
    if (step > 0) setStep(this, std::max(1, truncate(step + 0.5)), s);
}

void razive::setGrid() {
    selectGrid dialog;
    dialog.setUnits(getUserunits());
    // Fields left alone keep their exact values, which three decimals of a large unit may not hold.
    struct field {
        doubleSpinBox* box;
        int* value;
        double shown = 0;
    } fields[] = {{dialog.gridX, &drawing->gridX},
                  {dialog.gridY, &drawing->gridY},
                  {dialog.offsetX, &drawing->gridOffsetX},
                  {dialog.offsetY, &drawing->gridOffsetY},
                  {dialog.autoMin, &drawing->gridMinimum}};
    const int places = std::max(3, userunitsValidator::decimals(drawing->userunits));
    for (field& f : fields) {
        f.box->setDecimals(places);
        f.box->setValue(*f.value * drawing->userunits);
        f.shown = f.box->value();
    }
    dialog.setAuto(drawing->gridauto);
    // The dialog runs an event loop in which the window may be deleted; its members must not be
    // touched then.
    const QPointer<razive> window(this);
    if (dialog.exec() != QDialog::Accepted || !window) return;

    drawing->gridauto = dialog.autoGrid();
    // Automatic mode takes over just the minimum, the other mode just the steps and offsets.
    for (const field& f : fields)
        if ((f.value == &drawing->gridMinimum) == drawing->gridauto && f.box->value() != f.shown)
            *f.value = roundAway(f.box->value() / drawing->userunits);
    drawing->setAutoGrid();
    updateGrid();
    if (setup::showGrid) drawing->paint();
}

void razive::showGridToggle() {
    setup::showGrid = !setup::showGrid;
    drawing->paint();
}
