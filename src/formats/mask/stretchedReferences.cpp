#include "formats/mask/stretchedReferences.h"

#include "database/cell.h"
#include "database/cellList.h"
#include "database/element.h"
#include "database/referenceCycles.h"
#include "design/layoutDesign.h"
#include "fileio/cellOrder.h"
#include "setup/errorreport.h"

#include <QCoreApplication>

#include <map>

// Cells come behind those that they place, so that each copy has all that belongs to it.
QSet<cell*> stretchedReferences::resolve(layoutDesign* design, errorreport* report) {
    if (factors.empty()) return {};
    removeReferenceCycles(design->firstCell, report);
    const QList<cell*> tops = design->findTopCells();
    std::map<std::pair<cell*, std::pair<double, double>>, cell*> copies;
    for (cell* c : cellOrder(design->firstCell))
        for (element* e : c->elements()) {
            const auto found = factors.find(e);
            if (found == factors.end()) continue;
            const auto [fx, fy] = found->second;
            if (!e->depend()) {
                e->scale((fx + fy) / 2);
                report->addItem(QCoreApplication::translate("stretchedReferences",
                                                            "A block that isn't in the file can't be stretched."),
                                severity::error, e->getName());
                continue;
            }
            cell*& copy = copies[{e->depend(), {fx, fy}}];
            if (!copy) copy = design->scaledCell(e->depend(), fx, fy);
            e->setCellRef(copy);
        }
    QHash<cell*, bool> unplaced;
    for (cell* c : cellWalk(design->firstCell)) unplaced[c] = true;
    for (cell* top : tops) unplaced[top] = false;
    for (cell* top : tops) top->removeDependMultilevel(&unplaced);
    unplaced.removeIf([](const auto& entry) { return !entry.value(); });
    return QSet<cell*>(unplaced.keyBegin(), unplaced.keyEnd());
}
