#pragma once

#include "app/widgets/doubleSpinBox.h"
#include "dialogs/userLength.h"
#include "dialogs/valueDialog.h"
#include "layoutwindow/razive.h"

#include <QLabel>
#include <QLineEdit>

// A form that asks for the parameters of a command. Lengths are shown and typed in user units.
template <typename form>
class parameterDialog : public valueDialog, public form {
 public:
    explicit parameterDialog(razive* window) : lengths(*window->drawing) {
        this->setupUi(this);
        setModal(true);
    }

    void addLength(doubleSpinBox* field, QLabel* unit, double value) {
        field->setDecimals(lengths.decimals);
        field->setValue(value);
        unit->setText(lengths.unit);
    }
    void addLength(QLineEdit* field, QLabel* unit) { lengths.prepare(field, unit); }

    // In database units.
    int length(const doubleSpinBox* field) const { return lengths.length(field->value()); }
    int length(const QLineEdit* field) const { return lengths.length(field->text()); }

    bool accepted() { return exec() == Accepted; }

    const userLength lengths;
};
