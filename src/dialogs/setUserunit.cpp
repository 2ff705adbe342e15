#include "dialogs/setUserunit.h"

#include <QDoubleValidator>

QList<setUserunit::choice> setUserunit::choices() const {
    return {{unitM, "m"},       {unitDm, "dm"},     {unitCm, "cm"},
            {unitMm, "mm"},     {unitInch, "inch"}, {unitUm, "\u03bcm"},
            {unitMils, "mils"}, {unitNm, "nm"},     {unitUinch, "\u03bcinch"},
            {unitA, "A"}};
}

setUserunit::setUserunit(QString unit) {
    setupUi(this);
    auto* metres = new QDoubleValidator(1e-10, 1e9, 10, userunits);
    metres->setLocale(QLocale::c());
    userunits->setValidator(metres);
    unitOther->setChecked(true);
    for (const choice& c : choices())
        if (unit == QString::fromUtf8(c.name)) c.button->setChecked(true);
    if (unitOther->isChecked()) userunits->setText(unit.remove('m').trimmed());
    otherUnits(unitOther->isChecked());
    connect(unitOther, &QRadioButton::toggled, this, &setUserunit::otherUnits);
}

void setUserunit::otherUnits(bool on) { userunits->setEnabled(on); }

void setUserunit::accept() {
    unitName = userunits->text().isEmpty() ? QString() : userunits->text() + 'm';  // empty: the unit stays
    for (const choice& c : choices())
        if (c.button->isChecked()) unitName = QString::fromUtf8(c.name);
    QDialog::accept();
}

#include "moc_setUserunit.cpp"
