/*
 * Chooses among the top cells: the single one around drawnCell, else the usual one, else the one
 * that findTopCell() gives.
 */
#include "fileio/drawnCell.h"

#include "database/cell.h"
#include "design/layoutDesign.h"
#include "setup/notice.h"

#include <QCoreApplication>

// Two tops around the wanted cell give null, so that the caller's usual choice decides and not
// their order in the list.
static cell* onlyTopAround(const cell* wanted, const QList<cell*>& tops) {
    cell* found = nullptr;
    for (cell* top : tops) {
        if (top != wanted && !top->depend(const_cast<cell*>(wanted))) continue;
        if (found) return nullptr;
        found = top;
    }
    return found;
}

cell* drawnTopCell(layoutDesign* design, errorreport* report, cell* usual) {
    const cell* const wanted = design->drawnCell;
    const QList<cell*> tops = design->findTopCells();
    cell* top = wanted ? onlyTopAround(wanted, tops) : nullptr;
    // A usual cell that another one places isn't among the tops.
    if (!top) top = tops.contains(usual) ? usual : design->findTopCell();
    if (tops.size() > 1 && top != design->shownCell())
        addNotice(report, QCoreApplication::translate("drawnCell", "The file shows the cell %1.").arg(top->cellName));
    return top;
}
