/*
 * Offers a length in metres as a radio button for each usual unit, with a text field for other
 * lengths. build() makes the widgets and has to come first. setMetres() checks the fitting button
 * and remembers two numbers: the exact length, and what the widgets say for it. metres() and
 * isLength() compare the widgets with the second one to tell whether the user has changed the
 * choice.
 */
#include "dialogs/preferences/unitSelector.h"

#include "app/widgets/typedNumber.h"
#include "layoutwindow/razive.h"

#include <QGridLayout>
#include <QLabel>
#include <QLineEdit>
#include <QRadioButton>

#include <algorithm>
#include <cmath>

namespace {

// Row 0 of the grid is left for the user units and row 7 for the typed length, so presets belong
// in rows 1 to 6.
struct preset {
    const char* name;  // ends the button's object name
    const char* label;
    double metres;
    int row, column;
};

constexpr preset presets[] = {
    {"M", "m", 1, 1, 0},
    {"Dm", "dm", 0.1, 2, 0},
    {"Cm", "cm", 0.01, 3, 0},
    {"Mm", "mm", 0.001, 4, 0},
    {"Um", "µm", 1e-6, 5, 0},
    {"Nm", "nm", 1e-9, 6, 0},
    {"Inch", "inch", 0.0254, 1, 1},
    {"Mils", "mils", 2.54e-5, 2, 1},
    {"Uinch", "µinch", 2.54e-8, 3, 1},
    {"A", "A", 1e-10, 4, 1},
};

}  // namespace

void unitSelector::build(const QString& fieldName, double least, bool offersUserUnits) {
    auto* grid = new QGridLayout(this);
    grid->setContentsMargins(0, 0, 0, 0);
    const auto add = [&](const QString& label, int row, int column) {
        auto* button = new QRadioButton(label, this);
        grid->addWidget(button, row, column);
        return button;
    };
    if (offersUserUnits) {
        units.push_back({add(tr("use user units"), 0, 0), 0});
        units.back().button->setObjectName("DXFUserUnits");
    }
    for (const preset& p : presets) {
        units.push_back({add(QString::fromUtf8(p.label), p.row, p.column), p.metres});
        // The name is read here, so the selector needs its own object name before build(): one
        // called "grid" gets a button "gridMm".
        units.back().button->setObjectName(objectName() + QLatin1String(p.name));
    }
    other = add(tr("other:"), 7, 0);
    other->setObjectName(objectName() + "Other");
    field = new QLineEdit(this);
    field->setObjectName(fieldName);
    field->setMinimumWidth(70);
    field->setValidator(new numberValidator(least, 1e9, field));
    field->setEnabled(false);
    grid->addWidget(field, 7, 1);
    grid->addWidget(new QLabel("m", this), 7, 2);
    grid->setColumnStretch(3, 1);
    // toggled also follows setChecked(), so setMetres() enables the field as well. The two clicked
    // connections answer the user alone, and the program never pulls the focus here.
    connect(other, &QRadioButton::toggled, field, &QLineEdit::setEnabled);
    connect(other, &QRadioButton::clicked, field, qOverload<>(&QLineEdit::setFocus));
    connect(other, &QRadioButton::clicked, field, &QLineEdit::selectAll);
}

// 0 matches nothing but the entry for user units; without that entry it goes into the field as
// "0".
void unitSelector::setMetres(double metres) {
    set = metres;
    // Units are told apart by their name: that of a size is the same a little above and below it.
    const QString name = razive::getUserunits(metres);
    const auto known = std::find_if(units.begin(), units.end(), [&](const unit& u) {
        return metres == 0 ? u.metres == 0 : u.metres != 0 && razive::getUserunits(u.metres) == name;
    });
    if (known != units.end()) {
        known->button->setChecked(true);
    } else {
        field->setText(QString::number(metres, 'g', 6));
        other->setChecked(true);
    }
    // Read back from the widgets, since the text holds six digits: 0.12345678 is shown as
    // 0.123457. As long as that stands, metres() returns 0.12345678 from set.
    shown = chosen();
}

// With no listed unit checked the field decides, and text that is no number counts as 0.
double unitSelector::chosen() const {
    for (const unit& u : units)
        if (u.button->isChecked()) return u.metres;
    return field->text().toDouble();
}

// An exact comparison is enough: an untouched choice gives the same table entry or the same text
// again.
bool unitSelector::isChanged() const { return chosen() != shown; }

bool unitSelector::isLength() const { return isChanged() && metres() > 0 && std::isfinite(metres()); }

double unitSelector::metres() const { return isChanged() ? chosen() : set; }

#include "moc_unitSelector.cpp"
