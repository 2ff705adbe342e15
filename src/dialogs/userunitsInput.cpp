/*
 * Runs a modal dialog for one length and returns the answer in one of two forms. getDouble() works
 * in user units throughout, while dialog() multiplies a length in database units by userunits to
 * show it and divides the answer by it again. Both make a new dialog from the units of the
 * window's design, and without a window neither shows one.
 */
#include "dialogs/userunitsInput.h"

#include "dialogs/userunitsValidator.h"
#include "drawing/drawingField.h"
#include "geometry/rounding.h"
#include "layoutwindow/razive.h"

userunitsInput::userunitsInput(double userunits, double databaseunits, QString title, QString prompt)
    : userunits(userunits) {
    setupUi(this);
    setWindowTitle(title);
    label->setText(prompt);
    valUnits->setText(razive::getUserunits(databaseunits / userunits));
    validator = new userunitsValidator(userunits, val);
    val->setText("0");
    val->setValidator(validator);
    setModal(true);
}

void userunitsInput::setMinimum(double minimum) { validator->setMinimum(minimum); }

double userunitsInput::getDouble(razive* window, QString title, QString prompt, double value, double minimum, double,
                                 int, bool* ok) {
    bool accepted = false;
    double answer = 0;
    if (window) {
        userunitsInput input(window->drawing->userunits, window->drawing->databaseunits, title, prompt);
        if (minimum != userunitsValidator::noMinimum) input.setMinimum(minimum);
        // A value of 0 leaves the "0" that the constructor has set.
        if (value != 0) input.val->setText(QString::number(value, 'g', 6));
        accepted = input.exec() == Accepted;
        answer = input.val->text().toDouble();
        // The minimum is tested again on the number itself, whatever let the dialog close.
        accepted = accepted && answer >= minimum;
    }
    if (ok) *ok = accepted;
    return accepted ? answer : 0;
}

bool userunitsInput::dialog(razive* window, QString title, QString prompt, int* value) {
    if (!window) return false;
    userunitsInput input(window->drawing->userunits, window->drawing->databaseunits, title, prompt);
    // 1500 at 0.001 is shown as 1.5, with at most six significant digits.
    if (*value) input.val->setText(QString::number(*value * input.userunits, 'g', 6));
    if (input.exec() != Accepted) return false;
    *value = roundAway(input.val->text().toDouble() / input.userunits);
    return true;
}

#include "moc_userunitsInput.cpp"
