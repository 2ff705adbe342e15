/*
 * Reads typed numbers with either a point or a comma as the decimal mark. usePoint() rewrites the
 * text in place and keeps the cursor by its character. takeDecimal(), typedNumber() and the
 * validator call it first; typedValue() works on a copy, since its text need not be a number.
 */
#include "app/widgets/typedNumber.h"

#include "netlist/files/spiceValue.h"

#include <QRegularExpression>

#include <algorithm>

// Also of a mark that follows another one.
static void usePoint(QString& text, int& cursor) {
    // In "1,.5" with the cursor at 3, the match at 1 of length 2 leaves "1.5" and the cursor at 2.
    static const QRegularExpression mark(",\\.{0,2}|\\.\\.");
    for (auto typed = mark.match(text); typed.hasMatch(); typed = mark.match(text, typed.capturedStart() + 1)) {
        const int after = int(typed.capturedStart()) + 1;
        if (cursor > after) cursor = std::max(after, cursor - int(typed.capturedLength()) + 1);
        text.replace(typed.capturedStart(), typed.capturedLength(), '.');
    }
}

bool takeDecimal(QString& text, int& cursor, int decimals) {
    static const QRegularExpression number("^-?\\d{0,11}(?:\\.(\\d*?)(0{0,9}))?$");
    usePoint(text, cursor);
    const auto typed = number.match(text);
    // Trailing zeros fall into the second group and don't count: with 2 decimals "1.2300" passes
    // and is cut to "1.23", while "1.234" is refused.
    if (!typed.hasMatch() || typed.capturedLength(1) > decimals) return false;
    const qsizetype point = text.indexOf('.');
    if (point >= 0 && text.size() - point - 1 > decimals) text.truncate(decimals ? point + 1 + decimals : point);
    cursor = std::min(cursor, int(text.size()));
    return true;
}

double typedNumber(QString text, bool* isNumber) {
    int cursor = 0;
    usePoint(text, cursor);
    return text.toDouble(isNumber);
}

QString typedValue(const QString& text, const QString& before) {
    // The space is possessive, so that "10,000 k" can't match by giving it back; only "10,000 Ohm"
    // counts as thousands.
    static const QRegularExpression thousands(
        R"(^\s*[-+]?[1-9]\d{0,2},\d{3}\s*+(?![\daefgkmnptuEGKMNPTU\x{b5}\x{3bc}]))");
    const QString withPoint = QString(text).replace(',', '.');
    const bool areNumbers = numberIn(before, false) && numberIn(withPoint, false);
    return areNumbers && !text.contains(thousands) ? withPoint : text;
}

numberValidator::numberValidator(QObject* parent) : QDoubleValidator(parent) { setLocale(QLocale::c()); }

numberValidator::numberValidator(double least, double most, QObject* parent) : numberValidator(parent) {
    setRange(least, most, -1);
}

QValidator::State numberValidator::validate(QString& text, int& cursor) const {
    // This has to come before the base class looks, because the C locale has no decimal comma.
    usePoint(text, cursor);
    return QDoubleValidator::validate(text, cursor);
}
