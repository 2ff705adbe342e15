/*
 * Adds up the values of devices that act as one and compares such sums. Besides the total it keeps
 * how often each size occurs, as conductances for resistors side by side, so that agreesWith() can
 * match part by part first and judge only the rest by its sum.
 */
#include "netlist/comparison/joinedValue.h"

#include <algorithm>
#include <cmath>

static double sizeOf(double value, bool asInverse) { return asInverse ? 1 / value : value; }

joinedValue::sizes joinedValue::partsIn(bool asInverse) const {
    // Parts kept in the other form are no use here: 100 and 200 in a row count as one conductance
    // of 1/300.
    return parts.isEmpty() || areInverse != asInverse ? sizes{{sizeOf(value, asInverse), 1}} : parts;
}

QString joinedValue::partsText() const {
    QString text;
    for (const auto& [size, count] : parts.asKeyValueRange())
        text += QString::number(size, 'g', 15) + '*' + QString::number(count) + ' ';
    return text;
}

void joinedValue::repeat(double times) {
    const bool asInverse = kind == resistance;
    // Four resistors of 100: one is 0.01, the total becomes 25 and the smallest share 0.25.
    const double one = sizeOf(value, asInverse);
    parts = {{one, times}};
    areInverse = asInverse;
    value = sizeOf(one * times, asInverse);
    least = std::min(1.0, 1 / times);
}

void joinedValue::add(const joinedValue& other, bool asInverse) {
    const double own = sizeOf(value, asInverse), more = sizeOf(other.value, asInverse);
    if (parts.isEmpty() || areInverse != asInverse) parts = partsIn(asInverse);
    for (const auto& [size, count] : other.partsIn(asInverse).asKeyValueRange()) parts[size] += count;
    areInverse = asInverse;
    // Needs the old shares, before the total changes: 1 beside 3 gives 0.25.
    least = std::min(own * least, more * other.least) / (own + more);
    value = sizeOf(own + more, asInverse);
    isMeasured |= other.isMeasured;
}

bool joinedValue::agreesWith(const joinedValue& drawn) const {
    const double error = drawn.mostError();
    const auto differ = [error](double a, double b) { return std::abs(a - b) > (a + b) / 2 * error; };
    const bool asInverse = isWhole() ? drawn.areInverse : areInverse;
    sizes own = partsIn(asInverse), others = drawn.partsIn(asInverse);
    double rest = 0, otherRest = 0;
    // Both maps are sorted by size, so one pass pairs like sizes and puts the others into the
    // rests.
    for (auto a = own.begin(), b = others.begin(); a != own.end() || b != others.end();) {
        const bool isOver = a == own.end() || b == others.end();
        if (!isOver && !differ(a.key(), b.key())) {
            const double both = std::min(*a, *b);
            *a -= both;
            *b -= both;
            if (*a <= 0) ++a;
            if (*b <= 0) ++b;
        } else if (b == others.end() || (!isOver && a.key() < b.key())) {
            rest += a.key() * *a;
            ++a;
        } else {
            otherRest += b.key() * *b;
            ++b;
        }
    }
    // Something left on one side only is a missing part, whatever its size.
    if (rest == 0 || otherRest == 0) return rest == otherRest;
    if (isWhole() && drawn.isWhole()) return false;
    const double smallest = std::min(sizeOf(value, asInverse) * least, sizeOf(drawn.value, asInverse) * drawn.least);
    // What the strips of a long row measure too much may be as large as one that is missing.
    constexpr double usualError = 0.005;
    // With rests around 100, an error of 2 % would allow 2; a smallest part of 1 lowers that to
    // 0.5.
    const double whole = (rest + otherRest) / 2, clear = std::max(whole * typedError, smallest - whole * usualError);
    return std::abs(rest - otherRest) < std::min({whole * error, smallest / 2, clear});
}
