#include "openaccess/cellOrigin.h"

#include "database/cell.h"
#include "database/cellContent.h"
#include "database/cellList.h"
#include "design/layoutDesign.h"

oaView cellOrigin::viewOf(const cell* c) {
    oaView origin{{}, c->cellName, "razive", {}};
    origin.takeFrom(c->properties);
    return origin;
}

QString cellOrigin::nameOf(const cell* c) {
    const oaView origin = viewOf(c);
    return origin.library.isEmpty() ? QString() : origin.name();
}

// A view names the cells that it places by where they are, or will be, and those are fitted to its unit.
static std::size_t contentOf(const layoutDesign* design, cell* c) {
    const auto placeOf = [design](const cell* placed) {
        oaView v = cellOrigin::viewOf(placed);
        if (v.library.isEmpty()) v.library = design->libname;
        return qHash(v.name());
    };
    return qHashMulti(0, design->databaseunits, c->cellName, cellContent(c, placeOf));
}

void cellOrigin::remember(layoutDesign* design, cell* c, bool isWhole) {
    design->files.rememberContent(nameOf(c), isWhole ? contentOf(design, c) : 0);
}

static bool isNew(const cell* c) { return cellOrigin::nameOf(c).isEmpty(); }

// Nothing is lost with an empty one, unless its view has what it had before.
static bool hadAll(const layoutDesign* design, cell* c) {
    return isNew(c) ? !c->firstElement : design->files.hasContent(cellOrigin::nameOf(c), contentOf(design, c));
}

static bool isStillThere(const layoutDesign* design, const cell* c) {
    return !c->firstElement || cellOrigin::viewOf(c).isAsKnownTo(design->files);
}

bool cellOrigin::hadAllOthers(layoutDesign* design) {
    for (const cell* c : cellWalk(design->firstCell))  // mostly the end, and quick
        if (c != design->currentCell && c->firstElement && isNew(c)) return false;
    for (cell* c : cellWalk(design->firstCell))
        if (c != design->currentCell && !hadAll(design, c)) return false;
    return true;
}

bool cellOrigin::areOthersStillThere(layoutDesign* design) {
    for (cell* c : cellWalk(design->firstCell))
        if (c != design->currentCell && !isStillThere(design, c)) return false;
    return true;
}

bool cellOrigin::hasAll(const layoutDesign* design, cell* c) { return hadAll(design, c) && isStillThere(design, c); }
