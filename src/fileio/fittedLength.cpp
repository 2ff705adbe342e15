#include "fileio/fittedLength.h"

#include "geometry/rounding.h"
#include "setup/errorreport.h"

#include <QCoreApplication>

#include <cmath>

int fittedLength(double units, errorreport* report) {
    if (std::abs(units) > 2147483647.0)
        report->addLoss(QCoreApplication::translate("dxf", "Lengths are out of range."));
    return roundAway(units);
}
