#pragma once

#include <QString>

// A measured length in the user's unit: with six digits, or as many more as a database unit needs to show.
QString lengthText(double databaseUnits, double userunits);
