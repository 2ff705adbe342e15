/*
 * Measures what a cell shows together with the letters of its texts, through all levels of
 * references. Cells are measured from the bottom up, and each result is kept in a map, from which
 * the cells that place it read. Two extents travel together, because growing texts scale with a
 * placement while labels do not.
 */
#include "render/shownExtent.h"

#include "database/bottomUp.h"
#include "database/cell.h"
#include "database/knownRows.h"
#include "database/reference.h"
#include "geometry/rounding.h"

#include <unordered_map>
#include <vector>

// All four corners are mapped, since a turned box has other extremes. Empty contents stay empty,
// as their corners mean nothing.
static extent placedExtent(const reference& r, const extent& contents) {
    extent one;
    if (contents.isEmpty()) return one;
    for (const int x : {contents.lower.x(), contents.upper.x()})
        for (const int y : {contents.lower.y(), contents.upper.y()}) one.add(r.trans->mapIn(QPoint(x, y)));
    return r.places().around(one);
}

// Labels are as large in cells that are placed larger.
extent shownExtent::in(const reference& r) const {
    // Only the part beyond the growing extent is divided, as the placement multiplies it again.
    // With growing at -10, all at -50 and magnification 2, the side becomes -30, which is placed
    // at -60: -20 for the growing part and the unchanged 40 of the label.
    const double larger = r.trans->magnification;
    if (larger == 1 || larger == 0 || growing.isEmpty()) return all;
    const auto beyond = [larger](int side, int grown) { return saturate(grown + (double(side) - grown) / larger); };
    extent result;
    result.add({beyond(all.lower.x(), growing.lower.x()), beyond(all.lower.y(), growing.lower.y())});
    result.add({beyond(all.upper.x(), growing.upper.x()), beyond(all.upper.y(), growing.upper.y())});
    return result;
}

shownExtent shownWithLetters(cell* top, bool isSelection, const std::function<extent(cell*)>& shapesOf,
                             const addsLetters& add) {
    struct texts {
        shownExtent shown;
        std::vector<reference*> placed;
    };
    std::unordered_map<cell*, shownExtent> known;
    const auto measure = [&](cell* c) {
        const bool isPart = isSelection && c == top;
        const extent shapes = shapesOf(c);
        const auto look = [&](texts& found, element* e) {
            // The selection matters in the top cell only; cells placed by a selected reference
            // count whole.
            if (isPart && !e->select) return;
            found.shown.growing.add(shapes);  // most texts lie within
            found.shown.all.add(shapes);
            if (const txt* t = e->getText())
                add(t, &found.shown);
            else if (e->depend() && !e->depend()->isTextless())
                found.placed.push_back(static_cast<reference*>(e));
        };
        shownExtent parts{shapes, {}};
        for (const texts& found : gatherInRuns<texts>(knownRows(c).showingTexts(), look)) {
            parts.growing.add(found.shown.growing);
            parts.all.add(found.shown.all);
            for (const reference* r : found.placed) {
                // Reads the results of placed cells, so they must have been measured before this
                // one.
                parts.growing.add(placedExtent(*r, known[r->refCell].growing));
                parts.all.add(placedExtent(*r, known[r->refCell].in(*r)));
            }
        }
        parts.all.add(parts.growing);
        known[c] = parts;
    };
    bottomUp(
        top, [](const cell* c) { return !c->isTextless(); }, measure);
    // A top cell that was not measured has no letters to add, so its shapes serve for both
    // extents.
    if (known.contains(top)) return known[top];
    const extent shapes = shapesOf(top);
    return {shapes, shapes};
}

extent pictureExtent(cell* top, const addsLetters& add) {
    const auto exact = [](cell* c) { return extent{c->minimum(), c->maximum()}; };
    return shownWithLetters(top, false, exact, add).all;
}
