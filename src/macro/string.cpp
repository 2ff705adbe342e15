/*
 * Gives macros a text that can read and write numbers with scale letters, pick a value out of a
 * list of parameters and find the closing bracket to an opening one. The methods work on the text
 * itself, and setEng() replaces it. Nothing is thrown: 0, an empty text or -1 tell that there was
 * no result.
 */
#include "macro/string.h"

namespace pseudoClasses {

namespace {

struct scale {
    QStringView letters;
    double factor;
};

// Tried in this order: the longer and the upper case ones take their letters first.
constexpr scale readScales[] = {
    {u"Y", 1e24},  {u"Z", 1e21},  {u"MEG", 1e6}, {u"E", 1e18},  {u"P", 1e15},      {u"T", 1e12}, {u"G", 1e9},
    {u"Meg", 1e6}, {u"meg", 1e6}, {u"X", 1e6},   {u"M", 1e6},   {u"k", 1e3},       {u"K", 1e3},  {u"h", 1e2},
    {u"da", 1e1},  {u"d", 1e-1},  {u"c", 1e-2},  {u"m", 1e-3},  {u"\u03bc", 1e-6}, {u"u", 1e-6}, {u"n", 1e-9},
    {u"p", 1e-12}, {u"f", 1e-15}, {u"a", 1e-18}, {u"z", 1e-21}, {u"y", 1e-24},
};

// From large to small, as setEng() takes the first that is not above the number. The entry without
// letters is for numbers from 1 to below 1000.
constexpr scale writtenScales[] = {
    {u"Y", 1e24},  {u"Z", 1e21},  {u"E", 1e18},  {u"P", 1e15},  {u"T", 1e12},  {u"G", 1e9},
    {u"M", 1e6},   {u"k", 1e3},   {u"", 1},      {u"m", 1e-3},  {u"u", 1e-6},  {u"n", 1e-9},
    {u"p", 1e-12}, {u"f", 1e-15}, {u"a", 1e-18}, {u"z", 1e-21}, {u"y", 1e-24},
};

}  // namespace

double string::toDoubleFromEng() const {
    constexpr qsizetype longest = 1100;  // with all digits that a number can have
    if (size() > longest) return 0;
    bool plain;
    const double number = toDouble(&plain);
    // Plain numbers are done before any letter is looked for, or the E of "1E3" would count as a
    // scale.
    if (plain) return number;
    QString rest = *this;
    double factor = 1;
    for (const scale& s : readScales) {
        const QString letters = s.letters.toString();
        if (!rest.contains(letters)) continue;
        // Removed at once, so that no shorter entry finds the same letters again: "2MEG" leaves
        // "2" with the factor 1e6, and "M" then matches nothing. Other letters that remain, as in
        // "5V", make the result 0.
        rest.remove(letters);
        factor *= s.factor;
    }
    return rest.toDouble() * factor;
}

QString string::setEng(double number) {
    QStringView letter;
    double mantissa = number;
    for (const scale& s : writtenScales) {
        // Zero, negative numbers and NaN reach no scale and are written without a letter.
        if (!(number >= s.factor)) continue;
        letter = s.letters;
        mantissa = number / s.factor;
        break;
    }
    // Without a letter the number may be far below 1.
    const double tolerance = 1e-6 * std::min(1.0, std::abs(mantissa));
    // Takes the fewest digits that give the number back: 4700 has the mantissa 4.7, "5" is too far
    // off, "4.7" fits, and the text becomes "4.7k". The limit reaches down to the smallest
    // doubles, and the negated test lets NaN end at once.
    for (int digits = 0; digits <= 330; digits++) {
        setNum(mantissa, 'f', digits);
        if (!(std::abs(toDouble() - mantissa) > tolerance)) break;
    }
    append(letter);
    return *this;
}

QString string::parameter(const QString& name) const {
    const qsizetype found = indexOf(name + QLatin1Char('='));
    if (found < 0) return {};
    const QString value = mid(found + name.size() + 1);
    // Quotes let a value contain blanks: in w=2u l="3 4" the value of l is 3 4, while that of w
    // ends at the blank.
    if (value.startsWith(u'"')) return value.mid(1, value.indexOf(u'"', 1) - 1).trimmed();
    const qsizetype blank = value.indexOf(u' ');
    return blank > 0 ? value.left(blank).trimmed() : value;
}

// The bracket at pos is taken as open without a look at it, hence the depth of 1. For "(a(b)c)"
// and pos 0 the depth goes to 2, back to 1 and reaches 0 at 6. The closing text is tried first, so
// if both are the same, the next one ends the search.
int string::matchParenthesis(int pos, const QString& open, const QString& close) const {
    if (open.isEmpty() || close.isEmpty() || pos < 0) return -1;
    int depth = 1;
    for (qsizetype i = pos + open.size(); i < size();) {
        if (QStringView(*this).mid(i).startsWith(close)) {
            if (--depth == 0) return int(i);
            i += close.size();
        } else if (QStringView(*this).mid(i).startsWith(open)) {
            depth++;
            i += open.size();
        } else {
            i++;
        }
    }
    return -1;
}

int string::matchParenthesis(int pos) const { return matchParenthesis(pos, QStringLiteral("("), QStringLiteral(")")); }

}  // namespace pseudoClasses
