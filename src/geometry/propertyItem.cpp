/*
 * Reads the name and value of a property in the form a caller asks for. Each getter tries the
 * types it can convert by std::get_if, so a kind that does not fit gives a fixed default instead
 * of an exception.
 */
#include "geometry/propertyItem.h"

int propertyItem::getNum() const {
    if (const int* number = std::get_if<int>(&name)) return *number;
    if (const QString* text = std::get_if<QString>(&name)) {
        QString digits;
        for (QChar c : *text)
            if (c >= u'0' && c <= u'9') digits += c;
        // "a1b2" gives 12; digits too large for an int give 0.
        return digits.toInt();
    }
    return 0;
}

QString propertyItem::getString() const {
    if (const int* number = std::get_if<int>(&name)) return QString::number(*number);
    if (const QString* text = std::get_if<QString>(&name)) return *text;
    return {};
}

int propertyItem::getValueInt() const {
    const int* number = std::get_if<int>(&value);
    return number ? *number : -1;
}

QString propertyItem::getValueString() const {
    if (const int* number = std::get_if<int>(&value)) return QString::number(*number);
    // QString::number() writes six significant digits, so 1234567 held as a float reads
    // "1.23457e+06".
    if (const float* number = std::get_if<float>(&value)) return QString::number(double(*number));
    if (const QString* text = std::get_if<QString>(&value)) return *text;
    return QStringLiteral(" ");
}

double propertyItem::getValueDouble() const {
    if (const int* number = std::get_if<int>(&value)) return *number;
    if (const float* number = std::get_if<float>(&value)) return double(*number);
    return 0;
}
