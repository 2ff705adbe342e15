/*
 * Chains copies of the selected elements onto the cell's list; the selection moves on to them with
 * each call.
 */
#include "drawing/copySeries.h"

#include "database/abortCheck.h"
#include "database/cellEditing.h"
#include "database/element.h"
#include "database/elementList.h"

copySeries::copySeries(cell* c) : end(endOf(c)) {
    for (element* e : c->selection())
        if (e->select) last.append(e);
}

void copySeries::next(QPoint d) {
    QList<element*> copies;
    for (auto e = last.rbegin(); e != last.rend() && !abortCheck::isAbortedNow(); ++e) {
        element* copy = (*e)->copy();
        (*e)->select = false;
        copy->select = true;
        copy->move(d);
        *end = new elementList(copy);
        // Stays on the last link, where the next copy will be hung.
        end = &(*end)->nextElement;
        copies.append(copy);
    }
    last = copies;
}
