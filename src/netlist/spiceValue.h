#pragma once

#include "components/componentParameter.h"

#include <QList>

// "5 MOhm" as SPICE reads it, 5Meg. A name is that of a parameter; other texts stay.
QString spiceValue(QString value);

// The other way: the number that SPICE reads in "5MEGohm", 5000000, or in "4UM", 4e-06. Other texts stay.
QString fromSpiceValue(const QString& value);

// "w=2u l = {2 * k}": names and their values. A value goes on up to the next name.
QList<componentParameter> spiceParameters(const QString& text);
