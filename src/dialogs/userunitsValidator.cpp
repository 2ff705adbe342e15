/*
 * Judges a length while it is being typed. validate() first limits the size of the text, then lets
 * takeDecimal() try it as a plain number with decimalCount places; what fails there can still pass
 * as an exponent form. Both branches compare the value with minimum, unless that is noMinimum.
 */
#include "dialogs/userunitsValidator.h"

#include "app/widgets/typedNumber.h"

#include <QRegularExpression>

userunitsValidator::userunitsValidator(double factor, QObject* parent) : QValidator(parent), userunits(factor) {
    calDecimals();
}

int userunitsValidator::decimals(double userunits) {
    // Zero would keep the loop below running for ever, and the negated test catches NaN too.
    if (!(userunits > 0)) return 0;
    int places = 0;
    for (; userunits < 1.0; userunits *= 10.0) ++places;
    return places;
}

void userunitsValidator::setUserunits(double factor) {
    if (factor == userunits) return;
    userunits = factor;
    calDecimals();
}

QValidator::State userunitsValidator::validate(QString& text, int& cursor) const {
    // A leading minus isn't counted, so 11 characters fit after it.
    if (text.size() - text.startsWith('-') > 11 || text.contains(' ')) return Invalid;
    return takeDecimal(text, cursor, decimalCount) ? checkPlain(text) : checkExponent(text);
}

QValidator::State userunitsValidator::checkPlain(const QString& text) const {
    if (minimum == noMinimum || text.toDouble() >= minimum) return Acceptable;
    if (minimum >= 0 && text.contains('-')) return Invalid;
    return (text + '9').toDouble() >= minimum ? Intermediate : Invalid;  // one more digit can reach it
}

QValidator::State userunitsValidator::checkExponent(const QString& text) const {
    if (!text.contains('e', Qt::CaseInsensitive)) return Invalid;
    bool isNumber;
    double value = text.toDouble(&isNumber);
    if (!isNumber) {
        // An exponent that is still being typed, or one beyond the range of numbers.
        static const QRegularExpression exponent("[Ee][+-]?(\\d*)$");
        const auto match = exponent.match(text);
        if (!match.hasMatch()) return Invalid;
        if (match.capturedStart() == 0) return Intermediate;
        value = text.left(match.capturedStart()).toDouble(&isNumber);
        // The count refuses "1e5e", where the part before the last e is a number by itself.
        if (!isNumber || text.count('e', Qt::CaseInsensitive) != 1) return Invalid;
        if (match.captured(1).isEmpty()) return Intermediate;
    }
    if (minimum == noMinimum || value >= minimum) return Acceptable;
    // A larger exponent can still lift a positive value to the minimum, but takes a negative one
    // further down.
    return value < 0 ? Invalid : Intermediate;
}

#include "moc_userunitsValidator.cpp"
