/*
 * Rounds a length in database units to an int coordinate, and records a loss when its magnitude is
 * above 2147483647.
 */
#include "fileio/fittedLength.h"

#include "geometry/rounding.h"
#include "setup/errorreport.h"

#include <QCoreApplication>

#include <cmath>

void reportOutOfRange(errorreport* report) {
    report->addLoss(QCoreApplication::translate("dxf", "Lengths are out of range."));
}

int fittedLength(double units, errorreport* report) {
    if (std::abs(units) > 2147483647.0) reportOutOfRange(report);
    return roundAway(units);
}
