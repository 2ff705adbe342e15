/*
 * Converts between text and number for a spin box without using the locale; reading and checking
 * both strip prefix and suffix first.
 */
#include "app/widgets/doubleSpinBox.h"

#include "app/widgets/typedNumber.h"

doubleSpinBox::doubleSpinBox(QWidget* parent) : QDoubleSpinBox(parent) {}

QString doubleSpinBox::textFromValue(double value) const { return QString::number(value, 'f', decimals()); }

QString doubleSpinBox::numberIn(QString text) const {
    if (text.endsWith(suffix())) text.chop(suffix().size());
    return text.startsWith(prefix()) ? text.sliced(prefix().size()) : text;
}

double doubleSpinBox::valueFromText(const QString& text) const { return typedNumber(numberIn(text)); }

QValidator::State doubleSpinBox::validate(QString& input, int& pos) const {
    QString number = numberIn(input);
    const int before = int(prefix().size());
    int cursor = pos - before;
    if (!takeDecimal(number, cursor, decimals())) return QValidator::Invalid;
    input = prefix() + number + suffix();
    pos = cursor + before;
    const double value = number.toDouble();
    // With a range of 10 to 50, "60" is refused at once, while "1" is intermediate, since another
    // digit can make it 12.
    if (value > maximum()) return QValidator::Invalid;
    if (value >= minimum()) return QValidator::Acceptable;
    return value >= 0 ? QValidator::Intermediate : QValidator::Invalid;
}

// The base class would remove the locale's group separator, which in some locales is the point.
void doubleSpinBox::fixup(QString&) const {}

#include "moc_doubleSpinBox.cpp"
