#pragma once

#include <QList>
#include <QString>

#include <variant>

// A user property of an element: a number or a text as its name; an integer, a float or a text as its value.
class propertyItem {
 public:
    propertyItem() = default;
    propertyItem(int n) : name(n) {}
    propertyItem(int n, int v) : name(n), value(v) {}
    propertyItem(const QString& s) : name(s) {}
    propertyItem(const QString& s, const QString& v) : name(s), value(v) {}
    propertyItem(int n, const QString& v) : name(n), value(v) {}

    enum kindOfName { noName, numberName, textName };
    enum kindOfValue { noValue, integerValue, textValue, floatValue };
    kindOfName nameKind() const { return kindOfName(name.index()); }
    kindOfValue valueKind() const { return kindOfValue(value.index()); }

    bool isNum() const { return nameKind() == numberName; }
    int getNum() const;  // of a text name the digits in it, as one number; 0 without any
    QString getString() const;
    int getValueInt() const;         // -1 when the value is no integer
    QString getValueString() const;  // a single blank when there is no value
    double getValueDouble() const;   // 0 when the value is no number

    void setName(const QString& s) { name = s; }
    void setName(int n) { name = n; }
    void setValue(const QString& v) { value = v; }
    void setValue(int v) { value = v; }
    void setValue(float v) { value = v; }

    friend bool operator==(const propertyItem&, const propertyItem&) = default;

 private:
    std::variant<std::monostate, int, QString> name;
    std::variant<std::monostate, int, QString, float> value;
};

using propertyList = QList<propertyItem>;
