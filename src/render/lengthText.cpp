/*
 * Adds digits until the text reads back within half a database unit.
 */
#include "render/lengthText.h"

#include <cmath>

QString lengthText(double databaseUnits, double userunits) {
    const double value = databaseUnits * userunits;
    QString text;
    for (int digits = 6; digits <= 15; ++digits) {
        text = QString::number(value, 'g', digits);
        // 1234567 comes first as 1.23457e+06 and so takes a seventh digit.
        if (!text.contains("e+") && std::abs(text.toDouble() - value) < std::abs(userunits) / 2) break;
    }
    return text;
}
