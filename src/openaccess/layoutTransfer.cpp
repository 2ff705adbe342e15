#include "database/cell.h"
#include "database/cellList.h"
#include "design/layoutDesign.h"
#include "fileio/designAside.h"
#include "fileio/filegeneral.h"
#include "fileio/loadCells.h"
#include "fileio/loadProgress.h"
#include "openaccess/oaPlugInCore.h"
#include "openaccess/oaView.h"
#include "openaccess/transfer.h"
#include "setup/setup.h"

#include <QSet>

#include <cstdio>
#include <utility>

// Layouts that come from OpenAccess.

static constexpr int layerLimit = 1024, datatypeLimit = 256;

fileResult oaPlugInHelper::load(const QString& fileName, layoutDesign* design, fileOpenType type) {
    const transfer working(this);
    const QString doing = type == fileOpenType::open     ? tr("Open of OpenAccess")
                          : type == fileOpenType::import ? tr("Import of OpenAccess")
                                                         : tr("Update with OpenAccess");
    report.setTitle(doing + " \"" + fileName + '"');
    drawing = design;
    const auto read = [&](const designAside& aside) {
        callPlugIn([&] { loadView(fileName, type); });
        addMissingCells(aside.cells);
    };
    const fileResult result = loadCells(&report, design, type, read);
    if (setup::debug && result != fileResult::failed) std::puts("Load complete");
    return result;
}

// The units of the design that the view joins stay.
void oaPlugInHelper::loadView(const QString& fileName, fileOpenType type) {
    plugIn->setLayerLimits(layerLimit, datatypeLimit);
    const oaView v = oaView::named(fileName, plugIn, "open cell");
    const double userunits = drawing->userunits;
    drawing->fileType = "OpenAccess";
    if (type == fileOpenType::open) drawing->libname = v.library;
    progress.emplace(drawing);
    plugIn->loadRazive(v.library, v.cell, v.view, v.path);
    progress->tell();
    if (type != fileOpenType::open) drawing->userunits = userunits;
}

// The empty cells that references would get anyway, with their origin: the next save names it.
void oaPlugInHelper::addMissingCells(cellList* previous) {
    for (cell* c : cellWalk(previous)) missingCells.remove(c->cellName);
    for (const auto& [name, origin] : missingCells.asKeyValueRange()) {
        addCell(name);
        origin.addTo(&targetCell->properties, {1, 3, 4});
        endCell();
        reportError(filegeneral::tr("Cellref(s) can not be resolved. Empty cell added."), severity::error, name);
    }
}

// The design's cells stand aside until the new ones are whole, and come back when that fails.
cell* oaPlugInHelper::loadLibrary(const oaView& view, const QStringList& names, const QStringList& values,
                                  layoutDesign* design, errorreport* caller) {
    const transfer working(this, caller);
    drawing = design;
    cell* const current = design->currentCell;
    const double userunits = design->userunits;
    designAside aside(design, fileOpenType::import);
    for (cell* c : cellWalk(aside.cells)) cellMap[c->cellName] = c;
    const auto known = cellMap;
    QString name;
    callPlugIn([&] {
        plugIn->setLayerLimits(layerLimit, datatypeLimit);
        if (!plugIn->checkLib(view.library, view.path, false))
            throw fileFailure(tr("Unknown Librtary: ") + view.library);
        if (setup::debug) std::puts("libcheck done");
        name = plugIn->loadDeviceCell(view.library, view.cell, view.view, view.path, names, values);
    });
    addMissingCells(aside.cells);
    cell* const made = cellMap.value(name);
    filegeneral::resolveBrockenCellrefs(caller, design, aside.cells, fileOpenType::import);
    filegeneral::fitDifferentDatabaseunits(caller, design, aside.databaseunits);
    aside.keep();
    cellList* added = std::exchange(design->firstCell, aside.cells);
    for (cell* c : cellWalk(added))
        if (known.contains(c->cellName)) c->cellName = design->freeName(c->cellName + '_');
    cellList** end = &added;
    while (*end) end = &(*end)->nextCell;
    *end = design->firstCell;
    design->firstCell = added;
    design->currentCell = current;
    design->userunits = userunits;
    return made;
}
