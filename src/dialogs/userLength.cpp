/*
 * Converts between whole database units and text in user units, with userunits as the factor. At
 * 0.001, a length of 1500 is shown as "1.500" and reads back as 1500.
 */
#include "dialogs/userLength.h"

#include "dialogs/userunitsValidator.h"
#include "drawing/drawingField.h"
#include "geometry/rounding.h"
#include "layoutwindow/razive.h"

#include <QLabel>
#include <QLineEdit>

userLength::userLength(const drawingField& d)
    : userLength(d.userunits, razive::getUserunits(d.databaseunits / d.userunits)) {}

userLength::userLength(double userunits, const QString& unit)
    : userunits(userunits), unit(unit), decimals(userunitsValidator::decimals(userunits)) {}

QString userLength::text(std::int64_t length) const { return QString::number(length * userunits, 'f', decimals); }

int userLength::length(const QString& text) const { return length(text.toDouble()); }

// Rounded, as a quotient such as 1.5 / 0.001 need not come out whole in floating point.
int userLength::length(double value) const { return roundAway(value / userunits); }

// An untouched field passes whatever it shows, so its text need not be a number.
bool userLength::reads(const QLineEdit* field) {
    bool isNumber = true;
    if (field->isModified()) field->text().toDouble(&isNumber);
    return isNumber && (!field->isModified() || field->hasAcceptableInput());
}

void userLength::prepare(QLineEdit* field, QLabel* unitLabel) const {
    field->setValidator(new userunitsValidator(userunits, field));
    if (unitLabel) unitLabel->setText(unit);
}
