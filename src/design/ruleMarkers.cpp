/*
 * Remembers which cells of markers a rule has made, and tells the references that place markers
 * from those of the layout. A cell is known by its address and the name it had when it was added,
 * so whoever renames one has to add it again, as renaming a design's cell does here. The remarks
 * then tell what was left out.
 */
#include "design/ruleMarkers.h"

#include "database/bottomUp.h"
#include "database/cellEditing.h"
#include "database/elementRuns.h"
#include "database/errorMark.h"
#include "database/knownRows.h"
#include "database/reference.h"
#include "design/layoutDesign.h"

#include <QCoreApplication>

#include <algorithm>

void ruleMarkers::add(const cell* made, const QString& rule) { all[made] = {made->cellName, rule}; }

QString ruleMarkers::ruleOf(const cell* markers) const {
    const auto found = all.find(markers);
    // Null is the answer for an unknown cell and for one renamed since; hasPlaced() relies on
    // that.
    return found != all.end() && found->second.name == markers->cellName ? found->second.rule : QString();
}

bool ruleMarkers::isMarker(const reference& r, const cell* holder) const { return r.marksErrorsOf(holder); }

std::unordered_set<reference*> ruleMarkers::below(cell* top) const {
    std::unordered_set<reference*> found;
    using references = std::vector<reference*>;
    bottomUp(top, [&](cell* c) {
        const auto add = [&](references& some, element* e) {
            if (auto* r = static_cast<reference*>(e); isReference(e) && isMarker(*r, c)) some.push_back(r);
        };
        for (reference* r : listInRuns<references>(knownRows(c).placingCells(), add)) found.insert(r);
    });
    return found;
}

// A rule that runs again looks for its markers by the name, as who opens the file does.
void layoutDesign::renameCell(cell* c, const QString& name) {
    for (element* e : c->elements()) {
        if (!isReference(e) || !markers.isMarker(*static_cast<reference*>(e), c)) continue;
        cell* const marking = e->depend();
        const QString other = name + marking->cellName.mid(c->cellName.size());
        // When "top" becomes "chip", its "top:width" becomes "chip:width"; where that name is
        // taken, the markers keep theirs.
        if (!marking->cellName.startsWith(c->cellName + ':') || existCellname(other)) continue;
        // Asked before the name changes, since ruleOf() compares it.
        const QString rule = markers.ruleOf(marking);
        marking->cellName = other;
        if (!rule.isNull()) markers.add(marking, rule);
    }
    // Last, as the loop needs the old name.
    c->cellName = name;
}

QStringList layoutDesign::remarks(const std::unordered_set<reference*>& leftOut, const std::vector<int>& layers) const {
    const auto tr = [](const char* text) { return QCoreApplication::translate("layoutDesign", text); };
    QStringList found;
    for (const reference* r : leftOut) {
        cell* const c = r->refCell;
        const auto isUsed = [c](int layer) { return c->useLayer(layer); };
        // Only cells told by their name, without an error mark, and that use one of these layers.
        if (!hasErrorMark(*r) && std::ranges::any_of(layers, isUsed))
            found << tr("without %1, which looks like the markers of an earlier check").arg(c->cellName);
    }
    found.removeDuplicates();
    // The set has no fixed order. What follows is put in front after sorting, so it stays first.
    found.sort();
    if (lacksShapes) found.prepend(tr("without what could not be read of the file"));
    return found;
}
