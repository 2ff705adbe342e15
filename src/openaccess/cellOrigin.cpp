#include "openaccess/cellOrigin.h"

#include "database/cell.h"
#include "database/cellContent.h"
#include "database/cellList.h"
#include "design/layoutDesign.h"
#include "openaccess/oaAPI.h"

#include <QSet>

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

// Others may have deleted or replaced it since.
static bool isStillThere(const layoutDesign* design, const cell* c) {
    const oaView v = cellOrigin::viewOf(c);
    return v.exists() && !design->files.changedElsewhere(oaAPI::getViewFile(v), v.name());
}

bool cellOrigin::hadAllOthers(layoutDesign* design) {
    QSet<QString> views{nameOf(design->currentCell)};
    for (cell* c : cellWalk(design->firstCell)) {
        if (c == design->currentCell) continue;
        const QString view = nameOf(c);
        if (view.isEmpty() || views.contains(view)) return false;  // a view holds one of the cells
        views.insert(view);
    }
    for (cell* c : cellWalk(design->firstCell))
        if (c != design->currentCell && !design->files.hasContent(nameOf(c), contentOf(design, c))) return false;
    return true;
}

bool cellOrigin::areOthersStillThere(layoutDesign* design) {
    for (cell* c : cellWalk(design->firstCell))
        if (c != design->currentCell && c->firstElement && !isStillThere(design, c)) return false;
    return true;  // nothing is lost with an empty one
}
