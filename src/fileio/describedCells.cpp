#include "fileio/describedCells.h"

#include "database/cell.h"
#include "database/cellList.h"
#include "database/element.h"
#include "design/layoutDesign.h"
#include "fileio/loadCells.h"
#include "setup/errorreport.h"

#include <QCoreApplication>
#include <QHash>
#include <QSet>

bool describedCells::isDescription(const cell* c) { return c->cellName == "$$$CONTEXT_INFO$$$"; }

// Of everything that is drawn in a cell and below it.
static std::size_t fingerprint(cell* c, std::unordered_map<const cell*, std::size_t>& known) {
    if (const auto found = known.find(c); found != known.end()) return found->second;
    std::size_t sum = 0;
    for (element* e : c->elements()) {
        sum = qHashMulti(sum, e->hash(), e->layerNum, e->getDatatype());
        for (QPoint p : e->getPoints()) sum = qHashMulti(sum, p.x(), p.y());
        if (cell* placed = e->depend()) sum = qHashMulti(sum, fingerprint(placed, known));
    }
    return known[c] = sum;
}

void describedCells::remember(layoutDesign* opened) {
    for (cell* c : cellWalk(opened->firstCell))
        if (isDescription(c))
            for (element* e : c->elements())
                if (cell* described = e->depend()) fingerprint(described, opened->cellsAsRead);
}

std::set<element*> describedCells::asRead(const layoutDesign* design, cell* descriptions) {
    std::set<element*> same;
    std::unordered_map<const cell*, std::size_t> now;
    for (element* e : descriptions->elements()) {
        const auto read = design->cellsAsRead.find(e->depend());
        if (read != design->cellsAsRead.end() && fingerprint(e->depend(), now) == read->second) same.insert(e);
    }
    return same;
}

void describedCells::leaveOut(std::vector<cell*>* order, errorreport* report) {
    if (std::erase_if(*order, isDescription))
        report->addItem(QCoreApplication::translate("describedCells", "Only GDSII files keep the parameters of cells."),
                        severity::information);
}

void describedCells::leaveOut(layoutDesign* joining, errorreport* report) {
    QSet<cell*> descriptions;
    for (cell* c : cellWalk(joining->firstCell))
        if (isDescription(c)) descriptions.insert(c);
    if (descriptions.isEmpty()) return;
    dropCells(joining, descriptions);
    report->addItem(
        QCoreApplication::translate("describedCells", "Only the opened file keeps the parameters of cells."),
        severity::information);
}
