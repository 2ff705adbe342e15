#include "components/componentParameter.h"

#include "geometry/rounding.h"

QString componentParameter::getValue() const {
    switch (type) {
        case isString:
        case isList:
            return stringValue;
        case isInt:
            return QString::number(intValue);
        case isDouble:
            return QString::number(doubleValue, 'g', 6);
    }
    return QStringLiteral("type error");
}

void componentParameter::setString(QString text) {
    if (type == isDouble) {
        doubleValue = text.toDouble();
        return;
    }
    if (type == isInt) intValue = text.toInt();
    stringValue = text;
}

int componentParameter::getIntValue() const {
    switch (type) {
        case isString:
        case isList:
            return stringValue.toInt();
        case isInt:
            return intValue;
        case isDouble:
            return truncate(doubleValue);
    }
    return 0;
}

double componentParameter::getDoubleValue() const {
    switch (type) {
        case isString:
        case isList:
            return stringValue.toDouble();
        case isInt:
            return intValue;
        case isDouble:
            return doubleValue;
    }
    return 0;
}

namespace {

// In the order in which they are written.
constexpr struct {
    const char* key;
    QString componentParameter::*text;
} textOptions[] = {
    {"callback", &componentParameter::callback}, {"unit", &componentParameter::unit},
    {"info", &componentParameter::info},         {"edit", &componentParameter::edit},
    {"display", &componentParameter::display},
};

}  // namespace

void componentParameter::readOptions(QString options) {
    for (const QString& line : options.split(u'\n')) {
        const qsizetype sign = line.indexOf(u'=');
        if (sign < 1) continue;
        const QString key = line.left(sign).trimmed(), value = line.mid(sign + 1).trimmed();
        for (const auto& option : textOptions)
            if (key == QLatin1String(option.key)) this->*option.text = value;
        // Each flag knows only the words that take it away from its default.
        if (key == u"parse" && QStringList{"true", "True", "TRUE", "t"}.contains(value)) parse = true;
        if (key == u"parseAsNum" && QStringList{"false", "False", "FALSE", "f"}.contains(value)) parseAsNum = false;
    }
}

QString componentParameter::getOptions() const {
    QString text;
    for (const auto& option : textOptions)
        if (const QString& value = this->*option.text; !value.isEmpty())
            text += QLatin1String(option.key) + u'=' + value + u'\n';
    if (parse) text += u"parse=true\n";
    if (!parseAsNum) text += u"parseAsNum=false\n";
    return text;
}

void componentParameter::resetOptions() {
    for (const auto& option : textOptions) (this->*option.text).clear();
    parse = false;
    parseAsNum = true;
}
