#include "fileio/loadCells.h"

#include "database/cell.h"
#include "database/cellList.h"
#include "design/layoutDesign.h"
#include "fileio/designAside.h"
#include "fileio/fileFailure.h"
#include "fileio/filegeneral.h"
#include "geometry/cleanupCounts.h"
#include "geometry/pointArray.h"
#include "layers/layersBefore.h"
#include "setup/errorreport.h"

#include <optional>
#include <utility>

fileResult loadCells(errorreport* report, layoutDesign* design, fileOpenType type,
                     const std::function<void(const designAside&)>& read) {
    layersBefore table;
    cleanupCounts cleaned;
    std::optional<QString> failure;
    const auto attempt = [&failure](const auto& step) {
        try {
            step();
        } catch (const std::exception& e) {
            if (!failure) failure = fileFailure::textOf(e);
        }
    };
    {
        designAside aside(design, type);
        attempt([&] {
            read(aside);
            aside.requireCells();
        });
        if (!failure || type == fileOpenType::open) {
            attempt([&] {
                pointArray::addStatistic(report);
                design->repairedPolygons += cleaned.selfIntersections;
                filegeneral::finishLoad(report, design, aside, type);
            });
        }
    }  // what a failure leaves is deleted, so that the report has memory again
    if (failure && type != fileOpenType::open) table.putBack();
    if (failure) report->abort(*failure);
    report->showReport();
    return failure ? fileResult::failed : report->hasLoss() ? fileResult::partly : fileResult::done;
}

fileResult loadShapes(errorreport* report, layoutDesign* design, fileOpenType type,
                      const std::function<void(cell*)>& read) {
    const bool open = type == fileOpenType::open;
    layersBefore table;
    cell shapes;
    std::optional<QString> failure;
    try {
        read(&shapes);
    } catch (const std::exception& e) {
        failure = fileFailure::textOf(e);
    }
    if (!failure || open) {
        cleanupCounts cleaned;
        shapes.clean();
        design->repairedPolygons += cleaned.selfIntersections;
        if (open || !design->currentCell) design->currentCell = design->addCell()->thisCell;
        if (open && !shapes.cellName.isEmpty()) design->currentCell->cellName = shapes.cellName;
        if (type == fileOpenType::update) design->currentCell->deleteLayer(design->activeLayer);
        design->currentCell->addElements(std::exchange(shapes.firstElement, nullptr));
        design->setModifyChanged();
        if (!failure) design->currentCell = design->findTopCell();
    }
    if (failure && !open) table.putBack();
    if (failure) report->abort(*failure);
    report->showReport();
    return failure ? fileResult::failed : report->hasLoss() ? fileResult::partly : fileResult::done;
}

QString loadTitle(fileOpenType type, const QString& fileName, const QString& open, const QString& import,
                  const QString& update) {
    const QString& doing = type == fileOpenType::open ? open : type == fileOpenType::import ? import : update;
    return doing + " \"" + fileName + '"';
}

void dropCells(layoutDesign* design, const QSet<cell*>& going) {
    if (going.isEmpty()) return;
    for (cell* c : cellWalk(design->firstCell))
        if (!going.contains(c)) c->deleteRefs(going);
    for (cellList** link = &design->firstCell; cellList* node = *link;) {
        if (going.contains(node->thisCell)) {
            *link = node->nextCell;
            delete node;
        } else {
            link = &node->nextCell;
        }
    }
}
