#include "fileio/loadCells.h"

#include "design/layoutDesign.h"
#include "fileio/designAside.h"
#include "fileio/filegeneral.h"
#include "geometry/pointArray.h"
#include "setup/errorreport.h"

#include <optional>

fileResult loadCells(errorreport* report, layoutDesign* design, fileOpenType type,
                     const std::function<void(const designAside&)>& read) {
    pointArray::selfIntersections = pointArray::notNeededPoints = 0;
    designAside aside(design, type);
    std::optional<QString> failure;
    try {
        read(aside);
    } catch (const QString& message) {
        failure = message;
    }
    if (failure && type != fileOpenType::open) {
        aside.putBack();
    } else {
        if (type == fileOpenType::open) design->userunits = design->databaseunits / 1e-6;  // micrometres
        pointArray::addStatistic(report);
        filegeneral::finishLoad(report, design, aside, type);
    }
    if (failure) report->abort(*failure);
    report->showReport();
    return failure ? fileResult::failed : fileResult::done;
}
