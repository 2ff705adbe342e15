/*
 * Reads a component's parameter from its library text, converts its value between text and
 * numbers, and writes it back. The type decides which field holds the value: stringValue for
 * strings and lists, intValue or doubleValue for numbers. The constructor and write() are
 * counterparts, as are readOptions() and getOptions(), so a change to one needs its match in the
 * other. Defaults are left out when writing and come back by themselves when reading. Evaluated
 * results are kept apart in evaluatedValue, whose text is guarded by a mutex.
 */
#include "database/componentParameter.h"

#include "geometry/rounding.h"
#include "schematic/sElement.h"

#include <QLocale>
#include <QMutex>

// One mutex serves all evaluated values. A copy thus guards its source and its target with a
// single lock, and there is no order of locking to keep.
static QMutex valueMutex;

evaluatedValue& evaluatedValue::operator=(const evaluatedValue& other) {
    QMutexLocker guard(&valueMutex);
    text = other.text;
    return *this;
}

QString evaluatedValue::get() const {
    QMutexLocker guard(&valueMutex);
    return text;
}

void evaluatedValue::set(const QString& result) {
    QMutexLocker guard(&valueMutex);
    text = result;
}

// The type, the name and the value or the choices, with blanks between them. A text without a blank is a value.
componentParameter::componentParameter(QString definition, QString options) {
    const QString text = definition.trimmed();
    const qsizetype blank = text.indexOf(u' ');
    QStringList fields = blank < 0 ? QStringList() : text.mid(blank + 1).split(u' ');
    // Fields are decoded after the split, so a blank that getString() might put back can't divide
    // a field.
    for (QString& field : fields) field = sElement::getString(field.trimmed());
    const QString word = text.left(blank);
    const int known = int(QStringList{"string", "int", "double", "list"}.indexOf(word));  // in the order of valueType
    if (blank < 0) {
        stringValue = text;
    } else if (known >= 0) {
        // For "int w 5" the word is at index 1, the name is "w" and the value 5. An unknown word
        // before the blank leaves type, name and value at their defaults, but the options are
        // still read.
        type = known;
        name = fields[0];
        // The first choice is also the value: "list mode a b" gives the choices a and b, and
        // stringValue a.
        listValues = type == isList ? fields.mid(1) : QStringList();
        const QString value = fields.value(1);
        if (type == isInt) intValue = value.toInt();
        if (type == isDouble) doubleValue = value.toDouble();
        if (type == isString || type == isList) stringValue = value;
    }
    readOptions(sElement::getSigns(std::move(options), u"<"));
}

QString componentParameter::write() const {
    QString text;
    switch (type) {
        case isString:
            text = "string " + sElement::putString(name);
            if (!stringValue.isEmpty()) text += ' ' + sElement::putString(stringValue);
            break;
        case isInt:
            text = "int " + sElement::putString(name);
            // Zero is left out. "int w" has no second field when read, and the empty text converts
            // to 0 again.
            if (intValue) text += ' ' + getExactValue();
            break;
        case isDouble:
            text = "double " + sElement::putString(name);
            if (doubleValue != 0) text += ' ' + getExactValue();
            break;
        case isList:
            text = "list " + sElement::putString(name) + ' ';
            // The blank after the last choice does no harm, because the constructor trims the
            // definition before it splits it.
            for (const QString& choice : listValues) text += sElement::putString(choice) + ' ';
            break;
    }
    // The next definition begins at a bracket, so the options hold none.
    const QString options = sElement::putSigns(getOptions(), u"<");
    // getOptions() ends each option with a line end, and the last of them is cut off here. An int
    // w of 5 with a unit um becomes "<int w 5>" and, on the next line, "unit=um".
    return '<' + text + '>' + (options.isEmpty() ? QString() : '\n' + options.chopped(1));
}

QString componentParameter::getValue() const {
    switch (type) {
        case isString:
        case isList:
            return stringValue;
        case isInt:
            return QString::number(intValue);
        case isDouble:
            // Six digits are meant for showing: 0.12345678 becomes "0.123457". getExactValue() is
            // the one for storing.
            return QString::number(doubleValue, 'g', 6);
    }
    return QStringLiteral("type error");
}

QString componentParameter::getExactValue() const {
    const QString value = getValue();
    // The short form is kept if it reads back as the same number, as 2.5 does. Otherwise the
    // fewest digits that restore the double are used.
    const bool isExact = type != isDouble || value.toDouble() == doubleValue;
    return isExact ? value : QString::number(doubleValue, 'g', QLocale::FloatingPointShortest);
}

QString componentParameter::getCachedValue(const componentPlacement* placement) const {
    const QString value = cachedValue.get();
    // An empty cache counts as not evaluated, so the value is then worked out on each call. The
    // result isn't stored here.
    return value.isEmpty() ? getParsedValue(placement) : value;
}

void componentParameter::setString(QString text) {
    // A double keeps only the number and leaves stringValue as it was, while an int sets both
    // fields. Text that is no number gives 0.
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
            // The whole text has to be an integer: "12" gives 12, but "2.5" gives 0.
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
    // Points to the member that holds the option's text. Reading, writing and resetting all go
    // through this table, so a further text option needs only a row here.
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
        // Skips lines without a sign and those with nothing before it.
        if (sign < 1) continue;
        // Only the first sign divides the line, so "info=a=b" sets info to "a=b".
        const QString key = line.left(sign).trimmed(), value = line.mid(sign + 1).trimmed();
        for (const auto& option : textOptions)
            if (key == QLatin1String(option.key)) this->*option.text = value;
        // Each flag knows only the words that take it away from its default.
        if (key == u"parse" && QStringList{"true", "True", "TRUE", "t"}.contains(value)) parse = true;
        if (key == u"parseAsNum" && QStringList{"false", "False", "FALSE", "f"}.contains(value)) parseAsNum = false;
    }
}

QString componentParameter::getOptions() const {
    // Only what differs from the defaults is listed. A parameter without options gives an empty
    // text, and write() then adds no line.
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
    // These two must stay the defaults that getOptions() leaves out, or a flag would change
    // between writing and reading.
    parse = false;
    parseAsNum = true;
}
