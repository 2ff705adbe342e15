/*
 * Converts a wire to a polygon and, if its width is odd, puts the points of fineOutline in place
 * of the converted ones where the wire accepts them.
 */
#include "formats/mask/wireOutline.h"

#include "database/path.h"
#include "database/polygon.h"
#include "setup/errorreport.h"

#include <QCoreApplication>

std::unique_ptr<element> wireOutline(const path& wire, errorreport* report) {
    std::unique_ptr<element> outline(wire.convertToPolygon());
    if (!outline && wire.width > 0)
        report->addLoss(QCoreApplication::translate(
            "wireOutline", "Wires at the end of the drawing area can't be saved as outlines."));
    // With width 4 the sides lie 2 units from the line, with 5 it would be 2.5.
    if (!outline || wire.width % 2 == 0) return outline;
    report->addItem(
        QCoreApplication::translate("wireOutline", "Wires of odd width lie half a database unit beside their line."),
        severity::information);
    const auto fine = std::make_unique<polygon>(wire.fineOutline(wire.width), wire.layerNum);
    if (wire.isHeldBy(fine->points)) outline->getPolygon()->points = fine->points;
    return outline;
}
