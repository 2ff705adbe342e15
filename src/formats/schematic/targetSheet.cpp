/*
 * Gives sheets that are read a place and a free name in the design.
 */
#include "formats/schematic/targetSheet.h"

#include "schematic/schematicDesign.h"
#include "schematic/sheetList.h"

#include <QFileInfo>

#include <utility>

QString freeSheetname(schematicDesign* design, const QString& name) {
    return design->existSheetname(name) ? design->freeName(name + '_') : name;
}

sheet* sheetForFile(schematicDesign* design, const QString& fileName) {
    sheet* const target = design->blankSheet();
    target->sheetName = freeSheetname(design, QFileInfo(fileName).baseName());
    design->setSheet(target);
    return target;
}

void takeOver(schematicDesign* design, sheet* target, sheet* read) {
    // Cleared first, so that the target's own old name doesn't count as taken: reading "amp" into
    // a sheet "amp" keeps the name.
    target->sheetName.clear();
    target->sheetName = freeSheetname(design, read->sheetName);
    target->swap(read);
    // Exchanged and not copied: `read` leaves with the target's former values.
    std::swap(target->subComponent, read->subComponent);
    std::swap(target->properties, read->properties);
    std::swap(target->storedNets, read->storedNets);
}
