#include "database/cell.h"
#include "database/cellList.h"
#include "database/element.h"
#include "design/cellState.h"
#include "design/undoSteps.h"

#include <algorithm>

// Cells that leave the design, and come back with a step, or are gone for all of them.

void undoSteps::deleteUnused(const QList<cell*>& cells) {
    if (!isAbout(past)) return design.deleteUnusedCells(cells);
    const QList<cell*> taken = takeOut(design, cells);
    const QSet<cell*> going(taken.begin(), taken.end());
    design.cellsLeaving(going);
    past.front().list.restore += taken;
    design.cellsLeft(going);
    design.setModifyChanged();
}

// A cell that others place too leaves for good, and undo with it: it would not give them their references back.
void undoSteps::deleteCell(cell* c) {
    if (isAbout(past)) {
        design.currentCell->deleteRefs(c);
        deleteUnused({c});
        if (!design.validCell(c)) return;
        otherCellsChange();
    }
    design.deleteCell(c);
}

QSet<cell*> undoSteps::comingBack(const QSet<cell*>& going) {
    QSet<cell*> kept;
    if (const step* const all = ofAll())
        for (const designBefore::listed& l : all->before->cells)
            if (going.contains(l.of)) kept.insert(l.of);
    return kept;
}

void undoSteps::leave(const QSet<cell*>& comingBack) {
    if (comingBack.isEmpty()) return;
    endCommands();
    for (cell* c : cellWalk(design.firstCell))
        if (!comingBack.contains(c)) c->deleteRefs(comingBack);
    ofAll()->list.restore += takeOut(design, comingBack.values());
}

// A state that places one of them could not be restored any more.
void undoSteps::forget(const QSet<cell*>& gone) {
    const auto isNew = [this](cell* c) { return isPrepared && isAbout(past) && past.front().list.remove.contains(c); };
    if (!outer && !std::ranges::all_of(gone, isNew)) ended = {};  // nothing before the edit places what it has made
    if (ofAll())  // what a script has deleted gets its earlier contents back
        for (const history* steps : histories())
            for (const step& s : *steps)
                for (cell* c : s.list.restore) c->deleteRefs(gone);
    const auto places = [&gone](cell* c) {
        for (element* e : c->elements())
            if (gone.contains(e->depend())) return true;
        return false;
    };
    const auto isNeeded = [&](const history* steps) {
        return std::ranges::any_of(*steps, [&](const step& s) {
            return gone.contains(s.shown) || std::any_of(s.list.restore.begin(), s.list.restore.end(), places);
        });
    };
    if (gone.contains(remembered) || isNeeded(&past) || isNeeded(&future) || needs(gone, gone))
        return otherCellsChange();
    for (history* steps : histories())
        for (step& s : *steps) {
            const auto isGone = [&gone](const auto& entry) { return gone.contains(entry.first); };
            std::erase_if(s.cells, [&gone](const auto& kept) { return gone.contains(kept.of); });
            s.list.remove.removeIf([&gone](cell* c) { return gone.contains(c); });
            s.list.rename.removeIf(isGone);
            s.list.describe.removeIf(isGone);
        }
}

// Whether a state of another cell than these places some. Those of a script's step that is going on, and those before
// it, can't: it lets none go that it has seen.
bool undoSteps::needs(const QSet<cell*>& cells, const QSet<cell*>& except) const {
    for (const history* steps : {&past, &future})
        for (const step& s : *steps)
            for (const auto& kept : s.cells)
                if (!s.before && !except.contains(kept.of) && kept.state->places(cells)) return true;
    return false;
}

void undoSteps::forgetAside(const QSet<cell*>& going) {
    const auto forget = [&going](layoutDesign::placementsAside& placements) {
        for (auto& ofDevice : placements)
            ofDevice.removeIf([&going](const auto& e) { return going.contains(e->depend()); });
    };
    forget(design.aside);
    for (history* steps : histories())
        for (step& s : *steps) {
            forget(s.aside);
            s.missed.forget(going);
        }
}
