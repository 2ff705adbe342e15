/*
 * Turns file lengths into whole database units with one factor, scale, which the constructor and
 * set derive from the unit of the design. When a file is opened, set first gives the design the
 * unit of the file; otherwise the design keeps its own and lengths are fitted to it. So set
 * belongs before the first length.
 */
#include "formats/board/lefDefUnit.h"

#include "design/layoutDesign.h"
#include "fileio/filegeneral.h"
#include "fileio/fittedLength.h"
#include "fileio/textValues.h"
#include "geometry/rounding.h"
#include "setup/errorreport.h"

#include <cmath>

// Whole units in a micrometre are the rule, and then no length should miss them by the error of a quotient.
static double unitsInMicrometre(const layoutDesign* design) {
    const double exact = 1e-6 / design->databaseunits, whole = std::round(exact);
    return std::abs(exact - whole) < 1e-6 * exact ? whole : exact;
}

lefDefUnit::lefDefUnit(layoutDesign* d, errorreport* r, fileOpenType type, lengths k)
    : design(d), report(r), isOpening(type == fileOpenType::open), kind(k) {
    if (kind == micrometres) scale = unitsInMicrometre(design);
}

void lefDefUnit::set(QByteArrayView partsOfMicrometre) {
    const double n = numberIn(partsOfMicrometre);
    if (n < 1e-3 || n > 1e9) return;  // nanometres to kilometres: no damaged number
    if (isOpening) {
        design->databaseunits = 1 / (1e6 * n);  // the nearest number to 1e-9, not its neighbour
        design->userunits = 1 / n;
    } else if (kind == micrometres && std::abs(unitsInMicrometre(design) / n - 1) > 1e-6) {
        report->addItem(filegeneral::tr("Database units are different. Import is fitted."), severity::information,
                        QString::number(1e-6 / n, 'g', 10));
    }
    // The unit is read again because the design may have just got a new one. With 1000 units in
    // the design and 2000 parts in a file that joins it, scale is 0.5.
    scale = unitsInMicrometre(design) / (kind == micrometres ? 1 : n);
}

int lefDefUnit::length(double inFile) {
    const double exact = inFile * scale;
    const int rounded = fittedLength(exact, report);
    // At a scale of 0.5, 3 parts make 1.5, which no whole unit meets; isReduced keeps this to one
    // report.
    if (!isOpening && !isReduced && std::abs(exact - rounded) > 1e-3) {
        isReduced = true;
        report->addItem(filegeneral::tr("Database units are different. Precision is reduced!"), severity::information,
                        QString::number(design->databaseunits, 'g', 10));
    }
    return rounded;
}

int lefDefUnit::length(QByteArrayView inFile) { return length(numberIn(inFile)); }

int lefDefUnit::fromMicrometres(double length) const { return roundAway(length * unitsInMicrometre(design)); }
