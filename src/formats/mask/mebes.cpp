#include "formats/mask/mebes.h"

#include "database/cell.h"
#include "database/cellList.h"
#include "design/layoutDesign.h"
#include "formats/mask/mebesPattern.h"
#include "setup/errorreport.h"

#include <utility>

// Reads a pattern into a new cell. What a damaged file held before its end stays; it is reported.
static bool readNew(mebesPattern& pattern, layoutDesign* design, int layer, errorreport& report) {
    cell* c = design->currentCell = design->addCell()->thisCell;
    bool complete = true;
    try {
        pattern.read(c, layer);
    } catch (const QString& message) {
        report.abort(message);
        complete = false;
    }
    c->clean();
    if (!pattern.name.isEmpty()) c->cellName = pattern.name;
    if (pattern.date.isValid()) design->modificationDate = design->accessDate = pattern.date;
    return complete;
}

// Reads a pattern beside the current cell, which changes only when all went well.
static bool readInto(mebesPattern& pattern, layoutDesign* design, bool replace, errorreport& report) {
    cell figures;
    try {
        pattern.read(&figures, design->activeLayer);
    } catch (const QString& message) {
        report.abort(message);
        return false;
    }
    figures.clean();
    if (!design->currentCell) design->currentCell = design->addCell()->thisCell;
    if (replace) design->currentCell->deleteLayer(design->activeLayer);
    design->currentCell->addElements(std::exchange(figures.firstElement, nullptr));
    design->setModifyChanged();
    return true;
}

cell* mebes::loadPattern(QString fileName, layoutDesign* design, int layer, errorreport* report,
                         copyBudget* budget) {
    mebesPattern pattern(fileName, design->databaseunits, report);
    pattern.share(budget);
    if (!pattern.open()) return nullptr;
    readNew(pattern, design, layer, *report);
    return design->currentCell;
}

fileResult mebes::load(QString fileName, layoutDesign* design, fileOpenType type) {
    errorreport report;
    report.setTitle((type == fileOpenType::open     ? tr("Open of MEBES-File")
                     : type == fileOpenType::import ? tr("Import of MEBES-File")
                                                    : tr("Update with MEBES-File")) +
                    " \"" + fileName + "\"");
    mebesPattern pattern(fileName, design->databaseunits, &report);
    const bool done = pattern.open() &&
                      (type == fileOpenType::open ? readNew(pattern, design, design->activeLayer, report)
                                                  : readInto(pattern, design, type == fileOpenType::update, report));
    if (done) design->currentCell = design->findTopCell();
    report.showReport();
    return done ? fileResult::done : fileResult::failed;
}

fileResult mebes::open(QString fileName, layoutDesign* design) { return load(fileName, design, fileOpenType::open); }
fileResult mebes::import(QString fileName, layoutDesign* design) {
    return load(fileName, design, fileOpenType::import);
}
fileResult mebes::update(QString fileName, layoutDesign* design) {
    return load(fileName, design, fileOpenType::update);
}
