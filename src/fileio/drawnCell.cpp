#include "fileio/drawnCell.h"

#include "database/cell.h"
#include "design/layoutDesign.h"
#include "fileio/describedCells.h"
#include "setup/notice.h"

#include <QCoreApplication>

constinit thread_local cell* drawnCell::seen = nullptr;
constinit std::atomic<const cell*> drawnCell::joined = nullptr;

// Null where several top cells show it, or where there is nothing to see.
static cell* topCellAround(cell* seen, const QList<cell*>& tops) {
    cell* found = nullptr;
    for (cell* top : tops) {
        if (top != seen && !top->depend(seen)) continue;
        if (found) return nullptr;
        found = top;
    }
    return found;
}

cell* drawnCell::of(layoutDesign* design, errorreport* report, cell* usual) {
    QList<cell*> tops = design->findTopCells();
    tops.removeIf(&describedCells::isDescription);
    const bool isChosen = seen && seen != joined && seen->firstElement;
    cell* const shown = isChosen ? topCellAround(seen, tops) : nullptr;
    cell* const other = tops.contains(usual) ? usual : design->findTopCell();
    if (!shown || shown == other) return other;
    addNotice(report, QCoreApplication::translate("drawnCell", "The file shows the cell %1.").arg(shown->cellName));
    return shown;
}
