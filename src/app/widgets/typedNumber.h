#pragma once

#include <QDoubleValidator>

// How a number is typed, in every field and every language: with a decimal point, for which a comma counts as well.
// Fields show the point as soon as the comma is typed, and leave sign and digits alone.

// Whether a text is a plain number of at most so many decimals, or the beginning of one. Zeros beyond them go.
bool takeDecimal(QString& text, int& cursor, int decimals);

// The number that a text stands for; 0 where `isNumber` says that there is none.
double typedNumber(QString text, bool* isNumber = nullptr);

// The value of a device that is typed in place of another one, as it is kept. It may be any text, so a comma is a point
// only between two numbers: not in "1,2,3", and not in "10,000 Ohm", which may be ten thousand.
QString typedValue(const QString& text, const QString& before);

// Takes any number of a range, with as many digits as it needs, or with an exponent.
class numberValidator : public QDoubleValidator {
 public:
    explicit numberValidator(QObject* parent);
    numberValidator(double least, double most, QObject* parent);
    State validate(QString& text, int& cursor) const override;
};
