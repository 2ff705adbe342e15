/*
 * Changes the length that one coordinate step stands for, either scaling the coordinates so that
 * sizes stay, or keeping the numbers so that sizes change. setDatabaseUnit checks all cells before
 * it touches one, so a refusal leaves the design as it was. roundedShapesOf tries the same scaling
 * on copies and counts the shapes that rounding would alter or destroy.
 */
#include "design/databaseUnit.h"

#include "database/cell.h"
#include "database/cellList.h"
#include "database/element.h"
#include "database/elementRuns.h"
#include "design/layoutDesign.h"
#include "geometry/extent.h"

#include <algorithm>
#include <cmath>
#include <limits>
#include <memory>

static bool fits(cell* c, double factor) {
    extent all;
    c->minimum(&all.lower);
    c->maximum(&all.upper);
    // A cell without any extent has no coordinate that could overflow.
    if (all.isEmpty()) return true;
    for (int coordinate : {all.lower.x(), all.lower.y(), all.upper.x(), all.upper.y()})
        if (std::abs(coordinate * factor) >= std::numeric_limits<int>::max()) return false;
    return true;
}

bool cellsFit(const layoutDesign& design, double factor) {
    // A factor up to 1 can't enlarge a coordinate, so the walk over the cells is spared.
    if (factor <= 1) return true;
    for (cell* c : cellWalk(design.firstCell))
        if (!fits(c, factor)) return false;
    return true;
}

roundedShapes roundedShapesOf(const layoutDesign& design, double metres) {
    // From 1e-9 to 5e-9 metres the factor is 0.2: a coordinate of 10 becomes 2 and stays exact,
    // while 12 would become 2.4 and has to be rounded.
    const double factor = design.databaseunits / metres;
    const auto isWhole = [factor](int coordinate) {
        constexpr double nothing = 1e-6;  // more than the factor may be off
        return std::abs(coordinate * factor - std::round(coordinate * factor)) < nothing;
    };
    const auto add = [&](roundedShapes& found, element* e) {
        const bool staysWide = !e->isPath() || isWhole(e->getWidth());
        const auto stays = [&](QPoint p) { return isWhole(p.x()) && isWhole(p.y()); };
        if (staysWide && std::ranges::all_of(e->getPoints(), stays)) return;
        const std::unique_ptr<element> scaled(e->copy());
        scaled->resize(factor);
        // A path whose width was 0 from the start loses nothing; one whose width is rounded down
        // to 0 counts as vanishing.
        const bool isLost = !scaled->correct() || (e->isPath() && e->getWidth() != 0 && scaled->getWidth() == 0);
        isLost ? found.vanishing++ : found.changing++;
    };
    roundedShapes all;
    for (cell* c : cellWalk(design.firstCell))
        for (const roundedShapes& found : gatherInRuns<roundedShapes>(c->firstElement, add)) {
            all.vanishing += found.vanishing;
            all.changing += found.changing;
        }
    return all;
}

bool setDatabaseUnit(layoutDesign& design, double metres, bool keepsSize) {
    // The user unit in metres, which stays the same: 1e-9 over 0.001 gives 1e-6, so a new database
    // unit of 5e-9 leads to userunits of 0.005.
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
