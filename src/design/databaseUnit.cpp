#include "design/databaseUnit.h"

#include "database/cell.h"
#include "database/cellList.h"
#include "design/layoutDesign.h"
#include "geometry/extent.h"

#include <cmath>
#include <limits>

static bool fits(cell* c, double factor) {
    extent all;
    c->minimum(&all.lower);
    c->maximum(&all.upper);
    if (all.isEmpty()) return true;
    for (int coordinate : {all.lower.x(), all.lower.y(), all.upper.x(), all.upper.y()})
        if (std::abs(coordinate * factor) >= std::numeric_limits<int>::max()) return false;
    return true;
}

bool cellsFit(const layoutDesign& design, double factor) {
    if (factor <= 1) return true;
    for (cell* c : cellWalk(design.firstCell))
        if (!fits(c, factor)) return false;
    return true;
}

bool setDatabaseUnit(layoutDesign& design, double metres, bool keepsSize) {
    const double userUnit = design.databaseunits / design.userunits;
    const double factor = keepsSize ? design.databaseunits / metres : 1;
    if (!cellsFit(design, factor)) return false;
    if (factor != 1)
        for (cell* c : cellWalk(design.firstCell)) c->resize(factor);
    design.databaseunits = metres;
    design.userunits = metres / userUnit;
    design.otherCellsChange();
    design.setModifyChanged();
    return true;
}
