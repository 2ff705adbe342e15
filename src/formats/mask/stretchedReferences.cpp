/*
 * Turns references with two different factors into plain ones to scaled copies of their cells,
 * then drops the cells that no top cell leads to any more. The top cells and the head of the cell
 * list are noted before the first copy is made, because the later steps depend on how the design
 * looked then. An update keeps all cells.
 */
#include "formats/mask/stretchedReferences.h"

#include "database/cell.h"
#include "database/cellList.h"
#include "database/element.h"
#include "database/referenceCycles.h"
#include "design/layoutDesign.h"
#include "fileio/cellOrder.h"
#include "fileio/designAside.h"
#include "fileio/loadCells.h"
#include "setup/errorreport.h"

#include <QCoreApplication>
#include <QSet>

#include <map>

// Cells come behind those that they place, so that each copy has all that belongs to it.
void stretchedReferences::resolve(layoutDesign* design, designAside* aside, errorreport* report) {
    const bool isUpdate = aside->type == fileOpenType::update;
    // Stands before the return below, so that the names are added even when nothing is stretched.
    if (isUpdate) aside->blocks += design->cellNames();
    if (factors.empty()) return;
    removeReferenceCycles(design->firstCell, report);
    // Taken before references move to copies: a cell that loses its last reference would count as
    // a top cell afterwards and stay.
    const QList<cell*> tops = design->findTopCells();
    const cellList* const ofFile = design->firstCell;
    std::map<std::pair<cell*, std::pair<double, double>>, cell*> copies;
    for (cell* c : cellOrder(design->firstCell))
        for (element* e : c->elements()) {
            const auto found = factors.find(e);
            if (found == factors.end()) continue;
            const auto [fx, fy] = found->second;
            if (!e->depend()) {
                // Factors 2 and 1 become 1.5.
                e->scale((fx + fy) / 2);
                report->addItem(QCoreApplication::translate("stretchedReferences",
                                                            "A block that isn't in the file can't be stretched."),
                                severity::error, e->getName());
                continue;
            }
            // References to one cell with factors 2 and 1 share a copy, and one with 1 and 2 gets
            // another.
            cell*& copy = copies[{e->depend(), {fx, fy}}];
            if (!copy) copy = design->scaledCell(e->depend(), fx, fy);
            e->setCellRef(copy);
        }
    // New cells stand before the old head of the list, so the walk ends there.
    for (const cellList* node = design->firstCell; node != ofFile; node = node->nextCell) aside->made << node->thisCell;
    if (isUpdate) return;  // cells of the user may place what has no place in the file
    QHash<cell*, bool> unplaced;
    for (cell* c : cellWalk(design->firstCell)) unplaced[c] = true;
    for (cell* top : tops) unplaced[top] = false;
    // Whatever a top cell places, at any depth, loses its mark. The cells still marked are
    // dropped.
    for (cell* top : tops) top->removeDependMultilevel(&unplaced);
    unplaced.removeIf([](const auto& entry) { return !entry.value(); });
    dropCells(design, QSet<cell*>(unplaced.keyBegin(), unplaced.keyEnd()));
}
