/*
 * Keeps the four sides and the two sizes of a rectangle in step while one of them is typed. The
 * handlers listen to textEdited, which setText() does not send, so the fields they rewrite do not
 * call them again. setLengths() has to come before the other methods, which convert through it.
 * box() reads the sides alone; the sizes are derived from them.
 */
#include "dialogs/properties/boxEdges.h"

#include "dialogs/userLength.h"
#include "geometry/rectangle.h"

#include <algorithm>

boxEdges::boxEdges(QWidget* parent) : QWidget(parent) {
    setupUi(this);
    connect(lockButton, &QPushButton::clicked, this, [this] { setLocked(!locked); });
    // The last number is the direction to the opposite side: right is left plus the width, left is
    // right minus the width.
    connect(left, &QLineEdit::textEdited, this, [this] { sideEdited(left, right, widthBox, 1); });
    connect(right, &QLineEdit::textEdited, this, [this] { sideEdited(right, left, widthBox, -1); });
    connect(bottom, &QLineEdit::textEdited, this, [this] { sideEdited(bottom, top, heightBox, 1); });
    connect(top, &QLineEdit::textEdited, this, [this] { sideEdited(top, bottom, heightBox, -1); });
    connect(widthBox, &QLineEdit::textEdited, this, [this] { sizeEdited(widthBox, left, right, centre.x()); });
    connect(heightBox, &QLineEdit::textEdited, this, [this] { sizeEdited(heightBox, bottom, top, centre.y()); });
}

void boxEdges::setLengths(const userLength* l) {
    lengths = l;
    for (QLabel* label : {unit1, unit2, unit3, unit4, unit5, unit6}) label->setText(lengths->unit);
    for (QLineEdit* field : fields()) field->setFixedWidth(fontMetrics().horizontalAdvance("-00000000.000"));
}

QList<QLineEdit*> boxEdges::fields() const { return {left, right, top, bottom, widthBox, heightBox}; }

int boxEdges::value(const QLineEdit* field) const { return lengths->length(field->text()); }

bool boxEdges::readable() const {
    const QList<QLineEdit*> all = fields();
    return std::all_of(all.begin(), all.end(), userLength::reads);
}

void boxEdges::setBox(const QRect& b) {
    left->setText(lengths->text(b.left()));
    right->setText(lengths->text(b.right()));
    top->setText(lengths->text(b.top()));
    bottom->setText(lengths->text(b.bottom()));
    followSides();
}

QRect boxEdges::box() const { return rectangle::make(value(left), value(bottom), value(right), value(top)); }

void boxEdges::followSides() {
    const QRect b = box();
    // Added in 64 bits, as two large sides can overflow an int. sizeEdited() uses this centre
    // later.
    centre = QPoint(int((std::int64_t(b.left()) + b.right()) / 2), int((std::int64_t(b.bottom()) + b.top()) / 2));
    widthBox->setText(lengths->text(rectangle::width(b)));
    heightBox->setText(lengths->text(rectangle::height(b)));
}

void boxEdges::sideEdited(QLineEdit* side, QLineEdit* opposite, QLineEdit* size, int toOpposite) {
    emit edited();
    // A half-typed number leaves the other fields as they are, though edited() has already gone
    // out.
    if (!readable()) return;
    // The size field still holds the size from before this edit: with a width of 30, typing 10 on
    // the left puts the right at 40. followSides() must therefore come after.
    if (locked) opposite->setText(lengths->text(value(side) + std::int64_t(toOpposite) * value(size)));
    followSides();
}

void boxEdges::sizeEdited(QLineEdit* size, QLineEdit* low, QLineEdit* high, int centre) {
    emit edited();
    if (!readable()) return;
    // An odd size puts the spare unit on the high side: 5 around 10 runs from 8 to 13. The centre
    // is not computed anew, so it does not drift while several digits are typed.
    const std::int64_t length = value(size), from = centre - length / 2;
    low->setText(lengths->text(from));
    high->setText(lengths->text(from + length));
}

void boxEdges::setLocked(bool on) {
    locked = on;
    lockButton->setIcon(QIcon(locked ? ":/icons/lock.png" : ":/icons/unlock.png"));
}

#include "moc_boxEdges.cpp"
