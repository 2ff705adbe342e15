#pragma once

#include <QMap>
#include <QString>

// The value of a device that adds up where several are one: the width of transistors beside each other, the resistance
// of resistors in a row, the area of bipolars. Where none tells how large they are, each counts as 1.
class joinedValue {
 public:
    enum kinds { none, width, resistance, capacitance, area };  // none: devices that are never taken for one

    joinedValue() = default;
    joinedValue(kinds kind, const QString& name, double value) : kind(kind), name(name), value(value) {}

    void repeat(double times);  // side by side
    void addBeside(const joinedValue& other) { add(other, kind == resistance); }
    void addBehind(const joinedValue& other) { add(other, false); }
    double strength() const { return kind == resistance ? 1 / value : value; }  // that adds up side by side
    bool isWhole() const { return parts.isEmpty(); }                            // and doesn't consist of several
    QString partsText() const;  // the same for what consists of the same

    // Parts of both sides that are alike count one by one, and the others by what they come to. One too few has to show
    // there, however many there are: so the values of long rows have to agree better than others do.
    bool agreesWith(const joinedValue& drawn) const;
    double differenceTo(const joinedValue& drawn) const { return drawn.value / value - 1; }

    static constexpr double typedError = 0.001, measuredError = 0.02;
    double mostError() const { return isMeasured ? measuredError : typedError; }

    kinds kind = none;
    QString name = {};        // of the parameter; empty where none tells it
    double value = 1;         // never 0
    bool isMeasured = false;  // by an extraction, between the contacts of a resistor

 private:
    using sizes = QMap<double, double>;  // and how many have each
    void add(const joinedValue& other, bool asInverse);
    sizes partsIn(bool asInverse) const;

    sizes parts = {};
    bool areInverse = false;  // the parts, as conductances of resistors side by side are
    double least = 1;         // the share that the smallest part of all has in the value
};
