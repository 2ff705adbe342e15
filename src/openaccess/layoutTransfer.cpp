#include "database/cell.h"
#include "database/cellList.h"
#include "database/element.h"
#include "design/layoutDesign.h"
#include "fileio/cellOrder.h"
#include "fileio/designAside.h"
#include "fileio/filegeneral.h"
#include "fileio/loadCells.h"
#include "fileio/loadProgress.h"
#include "openaccess/cellOrigin.h"
#include "openaccess/oaAPI.h"
#include "openaccess/oaPlugInCore.h"
#include "openaccess/oaView.h"
#include "openaccess/transfer.h"
#include "setup/setup.h"

#include <QHash>
#include <QSet>

#include <cstdio>
#include <utility>

// Layouts that come from OpenAccess.

static constexpr int layerLimit = 1024, datatypeLimit = 256;

fileResult oaPlugInHelper::load(const QString& fileName, layoutDesign* design, fileOpenType type) {
    const transfer working(this);
    report.setTitle(
        loadTitle(type, fileName, tr("Open of OpenAccess"), tr("Import of OpenAccess"), tr("Update with OpenAccess")));
    drawing = design;
    QSet<const cell*> before;
    const auto read = [&](designAside& aside) {
        aside.isWhole = false;
        for (const cell* c : cellWalk(aside.cells)) before.insert(c);
        const oaView chosen = loadView(fileName, type);
        for (const cell* c : std::as_const(cellMap)) {
            const oaView v = cellOrigin::viewOf(c);
            const QString file = oaAPI::getViewFile(v);
            type == fileOpenType::import ? design->files.add(file, v.name()) : design->files.remember(file, v.name());
        }
        if (aside.cells) takeNames(aside.cells, chosen);
        addMissingCells(aside.cells);
    };
    const fileResult result = loadCells(&report, design, type, read);
    if (result != fileResult::failed)
        for (cell* c : cellWalk(design->firstCell))
            if (!before.contains(c)) cellOrigin::remember(design, c);
    if (setup::debug && result != fileResult::failed) std::puts("Load complete");
    return result;
}

// The units of the design that the view joins stay.
oaView oaPlugInHelper::loadView(const QString& fileName, fileOpenType type) {
    plugIn->setLayerLimits(layerLimit, datatypeLimit);
    const oaView v = oaView::named(fileName, plugIn, "open cell");
    const double userunits = drawing->userunits;
    drawing->fileType = "OpenAccess";
    if (type == fileOpenType::open) drawing->libname = v.library;
    progress.emplace(drawing);
    plugIn->loadRazive(v.library, v.cell, v.view, v.path);
    requireWhole();
    if (cellMap.isEmpty()) throw fileFailure(QObject::tr("The file holds no cells."));
    progress->tell();
    if (type != fileOpenType::open) drawing->userunits = userunits;
    return v;
}

// A plug-in may end in the middle without a word.
void oaPlugInHelper::requireWhole() const {
    if (targetCell) throw fileFailure(tr("The OpenAccess plug-in has ended in the middle of a cell."));
}

// What cells are called follows from the order in which a view places them: "pad" may be that of another library this
// time. Those that the design has from the same place take its names, and the others none that it has for one from
// elsewhere.
void oaPlugInHelper::takeNames(cellList* previous, const oaView& chosen) {
    QHash<QString, oaView> before, loaded = missingCells;
    QMultiHash<QString, QString> namesAt;
    for (const cell* c : cellWalk(previous)) {
        before.insert(c->cellName, cellOrigin::viewOf(c));
        namesAt.insert(cellOrigin::nameOf(c), c->cellName);
    }
    for (const cell* c : cellWalk(drawing->firstCell)) loaded.insert(c->cellName, cellOrigin::viewOf(c));

    // The user may have chosen a view for a cell from another library, which then stands for that one.
    oaView replaced = before.value(chosen.cell);
    if (replaced.library.isEmpty() || namesAt.contains(chosen.name())) replaced = chosen;
    const auto nameOf = [&](const QString& name, oaView v) {
        if (v.library.isEmpty()) return name;
        if (v.library == chosen.library && v.view == chosen.view) v = {replaced.library, v.cell, replaced.view, {}};
        const QStringList same = namesAt.values(v.name());
        if (!same.isEmpty()) return same.contains(name) ? name : same.contains(v.cell) ? v.cell : same[0];
        QString free = name;
        if (!before.value(name).library.isEmpty())
            for (int n = 1; before.contains(free) || loaded.contains(free); n++) free = name + '_' + QString::number(n);
        return free;
    };
    QHash<QString, QString> names;
    for (const auto& [name, origin] : loaded.asKeyValueRange()) names[name] = nameOf(name, origin);
    for (cell* c : cellWalk(drawing->firstCell)) {
        c->cellName = names[c->cellName];
        for (element* e : c->elements())
            if ((e->isCellref() || e->isCellrefArray()) && !e->depend())
                e->setName(names.value(e->getName(), e->getName()));
    }
    for (const auto& [name, origin] : std::exchange(missingCells, {}).asKeyValueRange())
        missingCells[names[name]] = origin;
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

// Whether the cell that a library has just made was in the design before. Devices share it then, also after the user
// has changed it. A file may have lost its origin.
static bool isSame(cell* before, cell* made) {
    const bool sameOrigin = !before->properties.isEmpty() && before->properties == made->properties;
    if (sameOrigin && before->cellName == made->cellName) return true;
    return (sameOrigin || before->properties.isEmpty()) && before->identical(made);
}

// By the cells that a library has made, those that the design had.
static QHash<cell*, cell*> knownCells(cellList* made, cellList* previous) {
    if (!made) return {};
    QMultiHash<QString, cell*> before;
    for (cell* c : cellWalk(previous)) {
        before.insert(c->cellName, c);
        if (const QString origin = cellOrigin::nameOf(c); !origin.isEmpty()) before.insert(origin, c);
    }
    QHash<cell*, cell*> known;
    for (cell* c : cellOrder(made)) {
        for (element* e : c->elements())
            if (cell* had = known.value(e->depend())) e->setCellRef(had);
        for (cell* candidate : before.values(c->cellName) + before.values(cellOrigin::nameOf(c)))
            if (!known.contains(c) && isSame(candidate, c)) known[c] = candidate;
    }
    return known;
}

// The design's cells stand aside until the new ones are whole, and come back when that fails. The plug-in asks by
// names, which other cells may have: only those from the same place count as there.
cell* oaPlugInHelper::loadLibrary(const oaView& view, const QStringList& names, const QStringList& values,
                                  layoutDesign* design, errorreport* caller) {
    const transfer working(this, caller);
    drawing = design;
    cell* const current = design->currentCell;
    const double userunits = design->userunits;
    designAside aside(design, fileOpenType::import);
    const QString place = view.name();
    for (cell* c : cellWalk(aside.cells))
        if (cellOrigin::nameOf(c) == place) cellMap[c->cellName] = c;
    plugIn->setLayerLimits(layerLimit, datatypeLimit);
    if (!plugIn->checkLib(view.library, view.path, false)) throw fileFailure(tr("Unknown Librtary: ") + view.library);
    if (setup::debug) std::puts("libcheck done");
    const QString name = plugIn->loadDeviceCell(view.library, view.cell, view.view, view.path, names, values);
    requireWhole();
    for (const cell* c : std::as_const(cellMap))
        design->files.add(oaAPI::getViewFile(cellOrigin::viewOf(c)), cellOrigin::viewOf(c).name());
    addMissingCells(aside.cells);
    cell* made = cellMap.value(name);
    filegeneral::resolveBrockenCellrefs(caller, design, aside.cells, fileOpenType::import, false);
    filegeneral::fitDifferentDatabaseunits(caller, design, aside.databaseunits);
    const QHash<cell*, cell*> known = knownCells(design->firstCell, aside.cells);
    made = known.value(made, made);
    dropCells(design, QSet(known.keyBegin(), known.keyEnd()));
    aside.keep();
    QSet<QString> taken;
    for (const cell* c : cellWalk(aside.cells)) taken.insert(c->cellName);
    QList<cell*> renamed;
    cellList** end = &design->firstCell;
    for (; *end; end = &(*end)->nextCell)
        if (taken.contains((*end)->thisCell->cellName)) renamed += (*end)->thisCell;
    *end = aside.cells;
    for (cell* c : renamed) c->cellName = design->freeName(c->cellName + '_');
    design->currentCell = current;
    design->userunits = userunits;
    for (cellList* node = design->firstCell; node != aside.cells; node = node->nextCell)
        cellOrigin::remember(design, node->thisCell);
    return made;
}
