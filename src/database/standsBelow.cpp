/*
 * Searches the cells below top with a list of those still to open; seen keeps a cell placed twice,
 * or in a circle, from being opened again.
 */
#include "database/standsBelow.h"

#include "database/cell.h"
#include "database/element.h"

#include <QSet>

bool standsBelow(const element* searched, cell* top) {
    QSet<cell*> seen{top};
    QList<cell*> open{top};
    while (!open.isEmpty())
        for (element* e : open.takeLast()->elements()) {
            if (e == searched) return true;
            cell* below = e->depend();
            if (!below || seen.contains(below)) continue;
            seen << below;
            open << below;
        }
    return false;
}
