#include "drawing/copySeries.h"

#include "database/abortable.h"
#include "database/cell.h"
#include "database/element.h"
#include "database/elementList.h"
#include "database/restingRuns.h"

copySeries::copySeries(cell* c) : end(&c->firstElement) {
    for (element* e : c->selection())
        if (e->select) last.append(e);
    const auto& mapped = restingRuns::mappedIn(c);
    if (!mapped.empty()) end = &mapped.back().last->nextElement;
    while (*end) end = &(*end)->nextElement;
    c->paintInfoState = 0;
}

void copySeries::next(QPoint d) {
    QList<element*> copies;
    for (auto e = last.rbegin(); e != last.rend() && !abortable::ended(); ++e) {
        element* copy = (*e)->copy();
        (*e)->select = false;
        copy->select = true;
        copy->move(d);
        *end = new elementList(copy);
        end = &(*end)->nextElement;
        copies.append(copy);
    }
    last = copies;
}
