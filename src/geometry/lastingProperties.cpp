/*
 * Writes a property as a kind byte and the name, then a kind byte and the value, and reads it back
 * in the same order. Both operators have to change together, or everything behind the property in
 * the stream is misread. A kind that is not known sets nothing and takes no further bytes.
 */
#include "geometry/lastingProperties.h"

#include <QDataStream>

// Name and value each say first which of their kinds they are.

QDataStream& operator<<(QDataStream& stream, const propertyItem& p) {
    stream << qint8(p.nameKind());
    if (p.nameKind() == propertyItem::numberName) stream << p.getNum();
    if (p.nameKind() == propertyItem::textName) stream << p.getString();
    stream << qint8(p.valueKind());
    if (p.valueKind() == propertyItem::integerValue) stream << p.getValueInt();
    if (p.valueKind() == propertyItem::textValue) stream << p.getValueString();
    if (p.valueKind() == propertyItem::floatValue) stream << p.getValueDouble();
    return stream;
}

template <class kind>
static kind next(QDataStream& stream) {
    kind value{};
    stream >> value;
    return value;
}

QDataStream& operator>>(QDataStream& stream, propertyItem& p) {
    // Clears what the item held before, since an unknown kind sets nothing below.
    p = {};
    const auto name = next<qint8>(stream);
    if (name == propertyItem::numberName) p.setName(next<int>(stream));
    if (name == propertyItem::textName) p.setName(next<QString>(stream));
    const auto value = next<qint8>(stream);
    if (value == propertyItem::integerValue) p.setValue(next<int>(stream));
    if (value == propertyItem::textValue) p.setValue(next<QString>(stream));
    // Read as a double because it was written as one; reading a float directly could leave the
    // stream out of step.
    if (value == propertyItem::floatValue) p.setValue(float(next<double>(stream)));
    return stream;
}
