/*
 * Loads MEBES patterns into cells, opening a pattern before reading it. loadPattern() puts one
 * file into a new cell and leaves report and copy budget to its caller, while load() makes its own
 * report and has loadShapes() provide the cell.
 */
#include "formats/mask/mebes.h"

#include "database/cell.h"
#include "database/cellList.h"
#include "design/layoutDesign.h"
#include "fileio/fileFailure.h"
#include "fileio/loadCells.h"
#include "formats/mask/mebesPattern.h"
#include "setup/errorreport.h"

// What a damaged file held before its end stays; it is reported.
cell* mebes::loadPattern(QString fileName, layoutDesign* design, int layer, errorreport* report, copyBudget* budget,
                         bool* whole) {
    mebesPattern pattern(fileName, design->databaseunits, report);
    pattern.share(budget);
    cell* c = nullptr;
    try {
        pattern.open();
        // Assigned before reading, so a failure in read() still returns the cell with its shapes,
        // while one in open() returns null.
        c = design->currentCell = design->addCell()->thisCell;
        pattern.read(c, layer);
    } catch (const std::exception& e) {
        // The flag is cleared on failure and never set to true here; the caller has to do that
        // beforehand.
        report->abort(fileFailure::textOf(e));
        *whole = false;
    }
    if (!c) return nullptr;
    c->clean();
    if (pattern.date.isValid()) design->modificationDate = design->accessDate = pattern.date;
    return c;
}

fileResult mebes::load(QString fileName, layoutDesign* design, fileOpenType type) {
    errorreport report;
    report.setTitle(
        loadTitle(type, fileName, tr("Open of MEBES-File"), tr("Import of MEBES-File"), tr("Update with MEBES-File")));
    return loadShapes(&report, design, type, [&](cell* shapes) {
        mebesPattern pattern(fileName, design->databaseunits, &report);
        pattern.open();
        pattern.read(shapes, design->activeLayer);
        if (type == fileOpenType::open && pattern.date.isValid())
            design->modificationDate = design->accessDate = pattern.date;
    });
}
