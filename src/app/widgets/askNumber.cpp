/*
 * Shows a modal dialog with one number field and hands the number back only after OK.
 */
#include "app/widgets/askNumber.h"

#include "app/widgets/doubleSpinBox.h"

#include <QDialog>
#include <QDialogButtonBox>
#include <QLabel>
#include <QVBoxLayout>

bool askNumber(QWidget* parent, const QString& title, const QString& prompt, numberRange range, double* value) {
    QDialog dialog(parent);
    dialog.setWindowTitle(title);
    auto* number = new doubleSpinBox(&dialog);
    // The decimals come first, because the spin box rounds range and value to the decimals it has
    // at that moment: with Qt's default of 2, a value of 0.001 would become 0.
    number->setDecimals(range.decimals);
    number->setRange(range.lowest, range.highest);
    // A start value outside the range is moved to its nearer end.
    number->setValue(*value);
    number->selectAll();
    auto* buttons = new QDialogButtonBox(QDialogButtonBox::Ok | QDialogButtonBox::Cancel, &dialog);
    QObject::connect(buttons, &QDialogButtonBox::accepted, &dialog, &QDialog::accept);
    QObject::connect(buttons, &QDialogButtonBox::rejected, &dialog, &QDialog::reject);

    auto* rows = new QVBoxLayout(&dialog);
    rows->addWidget(new QLabel(prompt, &dialog));
    rows->addWidget(number);
    rows->addWidget(buttons);
    if (dialog.exec() != QDialog::Accepted) return false;
    *value = number->value();
    return true;
}
