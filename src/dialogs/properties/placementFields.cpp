/*
 * Shows a magnification, an angle and a mirror flag, and builds a placement from them again. The
 * fields hold rounded text, so placement() prefers the values kept in shown.
 */
#include "dialogs/properties/placementFields.h"

#include "app/widgets/typedNumber.h"

placementFields::placementFields(QWidget* parent) : QWidget(parent) {
    setupUi(this);
    mag->setValidator(new numberValidator(1e-6, 1e9, mag));
    angle->setValidator(new numberValidator(0, 360, angle));
}

void placementFields::setPlacement(const strans& placement) {
    shown = placement;
    mag->setText(QString::number(placement.getScale(), 'g', 6));
    angle->setText(QString::number(placement.getAngle(), 'g', 6));
    mirror_x->setChecked(placement.getMirror_x());
}

strans placementFields::placement() const {
    if (!mag->isModified() && !angle->isModified() && mirror_x->isChecked() == shown.getMirror_x()) return shown;
    strans placed;
    // Typing in one field doesn't round the other: with a new angle, a scale of 1.23456789 stays,
    // though its field reads 1.23457.
    placed.scale(mag->isModified() ? mag->text().toDouble() : shown.getScale());
    placed.rotate(-(angle->isModified() ? angle->text().toDouble() : shown.getAngle()));
    if (mirror_x->isChecked()) placed.toggleMirror_x();
    return placed;
}

#include "moc_placementFields.cpp"
