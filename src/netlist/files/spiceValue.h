#pragma once

#include "database/componentParameter.h"

#include <QHash>
#include <QList>

#include <optional>

// "5 MOhm" as SPICE reads it, 5Meg. A name is that of a parameter; other texts stay.
QString spiceValue(QString value);

// What "4.7k", "10 µF" and "4um" are. "M" is mega, but milli for SPICE, which takes small and capital letters alike.
// None for other texts.
std::optional<double> numberIn(const QString& value, bool isSpice);

// What macros and formulas read in a text: "10u", "10 µm" and "10U" as the netlist has them, and else numbers with any
// letter of toDoubleFromEng(). 0 for none. Macros get values as they were typed.
double numberForMacro(const QString& text);

// What stands for a number in a SPICE file: the number itself, or sums and products of numbers and names, which are in
// small letters; in braces or quotes or not. None for other formulas. Outer names count where the others lack them.
std::optional<double> computed(const QString& value, const QHash<QString, QString>& names,
                               const QHash<QString, QString>& outer = {});

// "w=2u l = {2 * k}": names and their values. A value goes on up to the next name.
QList<componentParameter> spiceParameters(const QString& text);
