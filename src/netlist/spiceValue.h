#pragma once

#include <QString>

// "5 MOhm" as SPICE reads it, 5Meg. What is no number with a unit stays.
QString spiceValue(QString value);
