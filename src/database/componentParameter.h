#pragma once

#include <QString>
#include <QStringList>

class componentPlacement;

// The last result of an expression. Pictures and netlists evaluate and copy parameters at the same time, so it has a
// lock of its own.
class evaluatedValue {
 public:
    evaluatedValue() = default;
    evaluatedValue(const evaluatedValue& other) { *this = other; }
    evaluatedValue& operator=(const evaluatedValue& other);
    QString get() const;
    void set(const QString& result);

 private:
    QString text;  // empty: to be evaluated
};

// One typed parameter of a library component, or of a placed one, where the value is that of the instance. A value
// type; whoever owns the list that it stands in guards it.
class componentParameter {
 public:
    enum valueType { isString, isInt, isDouble, isList };

    componentParameter() = default;
    componentParameter(QString definition, QString options);  // the texts that write() puts together
    QString write() const;

    QString getValue() const;       // as text; doubles with six digits
    QString getExactValue() const;  // as text that reads back as the same value
    void setString(QString text);
    int getIntValue() const;  // doubles are cut off; 0 for a text that is no whole number
    double getDoubleValue() const;

    // Values that are expressions, for one placed component. A failed evaluation gives the expression itself.
    QString getParsedValue(const componentPlacement* placement) const;
    QString getCachedValue(const componentPlacement* placement) const;  // the last result, if there is one
    void clearCache() const { cachedValue.set(QString()); }

    // How editors and the evaluation treat the value, as lines of the form key=value.
    void readOptions(QString options);  // keeps what the text doesn't name
    QString getOptions() const;         // only what differs from the defaults
    void resetOptions();

    int type = isString;  // a valueType; tells which of the values counts
    QString name;
    double doubleValue = 0;
    int intValue = 0;
    QString stringValue;     // also the chosen entry of a list
    QStringList listValues;  // the choices
    QString callback, info, unit, edit, display;
    bool parse = false;
    bool parseAsNum = true;

 private:
    mutable evaluatedValue cachedValue;
};
