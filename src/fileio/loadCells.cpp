/*
 * Runs a reader and brings what it read into the design. loadCells() serves formats with cells:
 * designAside keeps the old cells while read() fills the design, then finishLoad() joins both.
 * loadShapes() collects elements in a cell of its own and adds them to the current one. Both turn
 * exceptions into a text for the report, and a failure outranks a loss in their result.
 * dropCells() removes cells together with the references to them.
 */
#include "fileio/loadCells.h"

#include "database/cell.h"
#include "database/cellList.h"
#include "design/layoutDesign.h"
#include "design/recording.h"
#include "fileio/designAside.h"
#include "fileio/fileFailure.h"
#include "fileio/filegeneral.h"
#include "geometry/cleanupCounts.h"
#include "geometry/pointArray.h"
#include "layers/layers.h"
#include "layers/layersOfDesign.h"
#include "setup/errorreport.h"
#include "setup/notice.h"
#include "setup/setup.h"

#include <QBitArray>

#include <algorithm>
#include <optional>
#include <utility>
#include <vector>

// The layers stay as the user has them. But one that the file calls otherwise is another one, unless its own bundle has
// it out of use. One that was only out of use in the design because nothing lay on it is back, and a window that shows
// nothing needs a reason.
static void showLayers(const QBitArray& used, cellList* joined, errorreport* report) {
    if (setup::autoDisableUnusedLayers) return;  // which shows them
    const auto isOff = [](const layer& l) { return !l.enabled || !l.visible; };
    QList<int> suspect;
    for (int n = 0; n < layers::count; ++n)
        if (used[n] && (isOff(layers::num[n]) || layers::num[n].locked)) suspect << n;
    if (suspect.isEmpty()) return;
    const std::vector<layer> users = layersOfDesign::ofUser();
    const QBitArray known = layersIn(joined);
    for (int n : suspect) {
        layer& l = layers::num[n];
        // Layers that the earlier cells use keep their present state.
        if (known[n]) continue;
        if (l.name != users[n].name && (l.enabled || !workContext::own.layers->opensBundle)) l.enable();
        if (joined && !isOff(users[n])) l.enabled = l.visible = true;
    }
    // Looked at after the loop, so that layers which it has just shown cause no notice. One that
    // is merely locked causes none either.
    if (std::ranges::any_of(suspect, [&](int n) { return isOff(layers::num[n]); }))
        addNotice(report, filegeneral::tr("Layers of the file are hidden: Enable All Layers shows them."));
}

static void tellVanished(const cleanupCounts& cleaned, errorreport* report) {
    if (cleaned.vanished > 0)
        addNotice(report,
                  filegeneral::tr("%1 shapes left out that cover next to nothing.").arg(cleaned.vanished.load()));
}

fileResult loadCells(errorreport* report, layoutDesign* design, fileOpenType type,
                     const std::function<void(designAside&)>& read) {
    cleanupCounts cleaned;
    std::optional<QString> failure;
    bool isWanted = true;  // by the user, who needs no report otherwise
    const auto attempt = [&failure](const auto& step) {
        try {
            step();
        } catch (const std::exception& e) {
            // Only the first failure is kept, so that one in the finishing steps can't hide why
            // the reading stopped.
            if (!failure) failure = fileFailure::textOf(e);
        }
    };
    {
        designAside aside(design, type);
        attempt([&] { read(aside); });
        // A failed open still shows what was read so far; a failed import or update skips the
        // joining.
        if (!failure || type == fileOpenType::open) {
            attempt([&] {
                pointArray::addStatistic(report);
                design->repairedPolygons += cleaned.selfIntersections;
                // Has to come before finishLoad(), which joins the two lists: afterwards the
                // layers of the old cells couldn't be told from those of the file.
                showLayers(layersIn(design->firstCell), aside.cells, report);
                isWanted = filegeneral::finishLoad(report, design, aside, type);
                tellVanished(cleaned, report);
            });
        }
    }  // what a failure leaves is deleted, so that the report has memory again
    // An update that the user refuses ends without a report.
    if (!isWanted) return fileResult::failed;
    if (failure) report->abort(*failure);
    report->showReport();
    return failure ? fileResult::failed : report->hasLoss() ? fileResult::partly : fileResult::done;
}

fileResult loadShapes(errorreport* report, layoutDesign* design, fileOpenType type,
                      const std::function<void(cell*)>& read) {
    const bool open = type == fileOpenType::open;
    if (!open) design->resetUndo();
    // The shapes stay in this cell until the reading is over, so a failed import adds none of them
    // to the design.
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
        tellVanished(cleaned, report);
        design->repairedPolygons += cleaned.selfIntersections;
        QBitArray used(layers::count);
        shapes.useLayer(&used);
        showLayers(used, open ? nullptr : design->firstCell, report);
        // An opened file gets a new cell in any case, an import or update only when there is no
        // current one.
        if (open || !design->currentCell) design->currentCell = design->addCell()->thisCell;
        if (open && !shapes.cellName.isEmpty()) design->currentCell->cellName = shapes.cellName;
        if (!open) recordLayer(*design);  // which most of these formats have their shapes on
        // The old shapes of the active layer go before the new ones come; the other way round, new
        // ones on that layer would be deleted too.
        if (type == fileOpenType::update) design->currentCell->deleteLayer(design->activeLayer);
        // The list changes hands: shapes is left without elements, so that they don't have two
        // owners when it goes out of scope.
        design->currentCell->addElements(std::exchange(shapes.firstElement, nullptr));
        design->setModifyChanged();
    }
    if (failure) report->abort(*failure);
    report->showReport();
    return failure ? fileResult::failed : report->hasLoss() ? fileResult::partly : fileResult::done;
}

QString loadTitle(fileOpenType type, const QString& fileName, const QString& open, const QString& import,
                  const QString& update) {
    // With "Importing" as the word for import, the file a.gds gives: Importing "a.gds".
    const QString& doing = type == fileOpenType::open ? open : type == fileOpenType::import ? import : update;
    return doing + " \"" + fileName + '"';
}

void dropCells(layoutDesign* design, const QSet<cell*>& going) {
    if (going.isEmpty()) return;
    // The references go first, while the cells they point to still exist. Cells that are to go
    // themselves are passed over.
    for (cell* c : cellWalk(design->firstCell))
        if (!going.contains(c)) c->deleteRefs(going);
    // link is the pointer that leads to node, either firstCell or a nextCell, so the first node
    // needs no case of its own. After a removal link stays, because it already leads to the
    // following node: when A and B go from A, B, C, firstCell points to B, then to C.
    for (cellList** link = &design->firstCell; cellList* node = *link;) {
        if (going.contains(node->thisCell)) {
            *link = node->nextCell;
            delete node;
        } else {
            link = &node->nextCell;
        }
    }
}
