/*
 * Reads files whole and turns pieces of their text into strings and numbers, and numbers back into
 * text. Parsing of numbers never throws: text that isn't wholly a number gives 0, so a caller
 * can't tell it from a real 0. Doubles take a short way first and leave exponents and long digit
 * strings to std::from_chars.
 */
#include "fileio/textValues.h"

#include "fileio/fileFailure.h"
#include "setup/openToRead.h"
#include "setup/setup.h"

#include <QFile>
#include <QObject>

#include <algorithm>
#include <charconv>
#include <cmath>
#include <cstdint>

QByteArray contentOf(const QString& fileName, const QString& notOpened) {
    QFile file(fileName);
    if (!openToRead(file)) throw fileFailure(notOpened);
    QByteArray content = file.readAll();
    // readAll returns what it got even when reading breaks off, so only error() tells a short file
    // from a whole one.
    if (file.error() != QFileDevice::NoError) throw fileFailure(file.errorString());
    if (content.startsWith("\xef\xbb\xbf")) content.remove(0, 3);
    return content;
}

// The first line that begins so, from 1 on; 0 for none.
static qsizetype lineWith(const QByteArray& text, const QByteArray& start) {
    if (text.startsWith(start)) return 1;
    const qsizetype end = text.indexOf('\n' + start);
    // One is for the line after the last counted break, one for counting from 1. In "a\nb\n<<<<<<<
    // " the match is at 3, one break stands before it, and the result is 3.
    return end < 0 ? 0 : text.first(end).count('\n') + 2;
}

void refuseUnmerged(const QByteArray& text) {
    // Both marks must begin a line; one alone may be ordinary text.
    if (const qsizetype line = lineWith(text, "<<<<<<< "); line && lineWith(text, ">>>>>>> "))
        throw fileFailure(
            QObject::tr("A merge has left both versions in the file, from line %1 on. Keep one of them in "
                        "a text editor.")
                .arg(line));
}

QString decodedText(QByteArrayView text) {
    return text.isValidUtf8() ? QString::fromUtf8(text) : setup::fromBytes(text);
}

static QByteArrayView withoutSign(QByteArrayView text) {
    text = text.trimmed();
    // std::from_chars takes a minus but no plus.
    return text.startsWith('+') ? text.sliced(1) : text;
}

// Up to 15 digits and a power of ten up to 22 are exact doubles, and so is their quotient, but for its last rounding.
static bool readShort(QByteArrayView text, double* result) {
    static constexpr double powers[] = {1,   1e1, 1e2,  1e3,  1e4,  1e5,  1e6,  1e7,
                                        1e8, 1e9, 1e10, 1e11, 1e12, 1e13, 1e14, 1e15};
    const char *p = text.data(), *const end = p + text.size();
    const bool negative = p < end && *p == '-';
    if (negative) ++p;
    // Room for 15 digits and a point. A longer text, or a lone minus, goes on to std::from_chars.
    if (end - p > 16 || p == end) return false;
    std::uint64_t digits = 0;
    const char* point = nullptr;
    for (; p < end; ++p) {
        if (*p >= '0' && *p <= '9') {
            digits = digits * 10 + (*p - '0');
        } else if (*p == '.' && !point) {
            point = p;
        } else {
            return false;
        }
    }
    if (digits > 999'999'999'999'999) return false;
    // For "-12.50" digits is 1250 and two characters follow the point: 1250 / 100 = 12.5, then the
    // sign. At most 15 can follow it, the last index of powers.
    const double value = double(digits) / powers[point ? end - point - 1 : 0];
    *result = negative ? -value : value;
    return true;
}

double numberIn(QByteArrayView text) {
    text = withoutSign(text);
    double value = 0;
    if (readShort(text, &value)) return value;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
    // The whole text must be used up, so "12abc" gives 0, as do "inf" and "nan".
    return error == std::errc() && end == text.data() + text.size() && std::isfinite(value) ? value : 0;
}

int integerIn(QByteArrayView text) {
    text = withoutSign(text);
    int value = 0;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
    // "3.7" gives 0, not 3, because the point is left over.
    return error == std::errc() && end == text.data() + text.size() ? value : 0;
}

QByteArray fixedNumber(double value, int decimals) {
    // The largest double has 309 digits before the point; with sign, point and 30 decimals that is
    // 341 characters.
    char text[400];
    // `decimals` must be at least 1: the loop below relies on the point to stop it, and "100"
    // would become "1". With it, "12.500" becomes "12.5" and "3.000" becomes "3".
    const char* end = std::to_chars(text, std::end(text), value, std::chars_format::fixed, decimals).ptr;
    while (end[-1] == '0') --end;  // there is a point
    if (end[-1] == '.') --end;
    return QByteArray(text, end - text);
}

// The 1e-9 keeps a tiny error of the logarithm from adding a decimal: 0.001 gives 3, not 4.
int decimalsOf(double unit, int least) { return std::clamp(int(std::ceil(-std::log10(unit) - 1e-9)), least, 30); }
