#pragma once

#include <QString>

// "5 MOhm" as SPICE reads it, 5Meg. A name is that of a parameter; other texts stay.
QString spiceValue(QString value);
