/*
 * Edits a circle or an arc in fields and makes its points from them. setLengths() comes first,
 * because the other methods convert text through it. setCircle() or setArc() then fills the fields
 * and decides which of the two points() builds. Both hold back edited() meanwhile, so that it
 * reports the user's changes and not their own.
 */
#include "dialogs/properties/arcFields.h"

#include "database/element.h"
#include "dialogs/userLength.h"
#include "geometry/affine.h"
#include "geometry/rounding.h"

arcFields::arcFields(QWidget* parent) : QWidget(parent) {
    setupUi(this);
    for (QLineEdit* field : fields()) connect(field, &QLineEdit::textEdited, this, &arcFields::edited);
    for (QDoubleSpinBox* angle : {angleStart, angleEnd})
        connect(angle, &QDoubleSpinBox::valueChanged, this, &arcFields::edited);
    connect(numPoints, &QSpinBox::valueChanged, this, &arcFields::edited);
}

void arcFields::setLengths(const userLength* l) {
    lengths = l;
    for (QLabel* label : {unit1, unit2, unit3}) label->setText(lengths->unit);
}

QList<QLineEdit*> arcFields::fields() const { return {centerX, centerY, radius}; }

void arcFields::set(QPoint centre, int r, int points) {
    // Setting the number of points sends valueChanged, which would go on as edited().
    const QSignalBlocker quiet(this);
    centerX->setText(lengths->text(centre.x()));
    centerY->setText(lengths->text(centre.y()));
    radius->setText(lengths->text(r));
    numPoints->setValue(points);
}

void arcFields::setCircle(QPoint centre, int r, int points) {
    circle = true;
    angles->hide();
    set(centre, r, points);
}

void arcFields::angle::show(QDoubleSpinBox* field, double value) {
    // The field rounds, so its value is read back: with two decimals 33.3333 becomes 33.33, and
    // value() still returns 33.3333 while the field says 33.33.
    field->setValue(exact = value);
    shown = field->value();
}

void arcFields::setArc(QPoint centre, int r, double startAngle, double endAngle, int points) {
    circle = false;
    // Needed here too, as the angles are filled before set() blocks the signals itself.
    const QSignalBlocker quiet(this);
    angles->show();
    start.show(angleStart, startAngle);
    end.show(angleEnd, endAngle);
    set(centre, r, points);
}

QPoint arcFields::centre() const { return {lengths->length(centerX->text()), lengths->length(centerY->text())}; }

pointArray arcFields::points() const {
    const int r = lengths->length(radius->text()), count = numPoints->value();
    const auto at = [&](double angle) {
        affine turn;
        turn.rotate(angle);
        const QPoint offset = turn.map(QPoint(r, 0)), c = centre();
        // Added in 64 bits, because the sum of two large coordinates can overflow an int.
        return QPoint(saturate(std::int64_t(c.x()) + offset.x()), saturate(std::int64_t(c.y()) + offset.y()));
    };
    // A circle has as many steps as points: 36 points are 10 degrees apart.
    if (circle) return element::spirale(centre(), at(0), at(0), 360.0 / count);
    const double from = start.value(angleStart), to = end.value(angleEnd);
    // From 350 to 10 degrees the sweep is 10 - 350 + 360 = 20. Both ends are points, so 11 points
    // make 10 steps of 2 degrees.
    const double sweep = to > from ? to - from : to - from + 360;
    return element::spirale(centre(), at(from), at(to), sweep / (count - 1));
}

#include "moc_arcFields.cpp"
