/*
 * Adds references to other cells, finds out which cells are placed directly or at any depth, and
 * redirects or deletes references. It all rests on element::depend(), which gives the placed cell,
 * or null for an element without one. Questions about the whole hierarchy go through bottomUp() or
 * a stack, and marks or tables keep shared cells from being entered again. The hierarchy must stay
 * free of cycles: relink() and relinkSelect() test for that, while updateCellref() leaves it to
 * its caller.
 */
#include "database/bottomUp.h"
#include "database/cellEditing.h"
#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "database/knownRows.h"
#include "geometry/rounding.h"

#include <QSet>

#include <algorithm>
#include <iterator>
#include <map>
#include <utility>
#include <vector>

using cells = std::vector<cell*>;

// --- reference adders

cellref* cell::addCellref() { return static_cast<cellref*>(addElement(new cellref)); }

cellref* cell::addCellref(cell* c, QPoint position) {
    return static_cast<cellref*>(addElement(new cellref(c, position)));
}

cellrefArray* cell::addCellrefArray() { return static_cast<cellrefArray*>(addElement(new cellrefArray)); }

cellrefArray* cell::addCellrefArray(cell* c, QPoint position, QPoint corner, int nx, int ny) {
    return static_cast<cellrefArray*>(addElement(new cellrefArray(c, position, corner, nx, ny)));
}

cellrefArray* cell::addCellrefArray(cell* c, QPoint position, QPoint corner, int nx, int ny, strans t) {
    return static_cast<cellrefArray*>(addElement(new cellrefArray(c, position, corner, nx, ny, t)));
}

cellrefArray* cell::addCellrefArray(cell* c, pointArray points, int nx, int ny) {
    return static_cast<cellrefArray*>(addElement(new cellrefArray(c, points, nx, ny)));
}

// --- queries

bool cell::useCell(cell* c) {
    if (!c) return false;
    // Atomic because several threads look at once; the first hit makes the others stop early.
    std::atomic<bool> found = false;
    const auto look = [&](int, elementList* node, int count) {
        for (; count > 0 && !found; count--, node = node->nextElement)
            if (node->thisElement && node->thisElement->depend() == c) found = true;
    };
    inRuns(knownRows(this).placingCells(), look, [&found] { return bool(found); });
    return found;
}

bool cell::depend(cell* c) {
    if (!c) return false;
    bool start = true;
    bool found = false;
    bottomUp(
        this,
        [&](cell* below) {
            // The first cell asked about is this one. It is entered without a comparison, so a
            // cell doesn't depend on itself just by being the start.
            if (std::exchange(start, false)) return true;
            found |= below == c;
            // After a hit no further cell is entered.
            return !found;
        },
        [](cell*) {});
    return found;
}

// Tells whether placing c in this cell would close a circle. If a places b, then b->wouldCycle(a)
// is true, because a depends on b.
bool cell::wouldCycle(cell* c) { return c && (c == this || c->depend(this)); }

cells cell::placedCells() const {
    const auto add = [](cells& found, element* e) {
        cell* const placed = e->depend();
        // Drops only repeats that follow each other: a, a, b, a becomes a, b, a. Callers that need
        // each cell once must filter, as usedCells() does.
        if (placed && (found.empty() || found.back() != placed)) found.push_back(placed);
    };
    return listInRuns<cells>(knownRows(this).placingCells(), add);
}

QStringList cell::usedCells() {
    QStringList names;
    QSet<cell*> seen;
    for (cell* c : placedCells()) {
        if (seen.contains(c)) continue;
        seen.insert(c);
        names.append(c->cellName);
    }
    return names;
}

QList<cell*> cell::unusedRefs(QList<cell*> candidates) {
    QSet<cell*> used;
    for (element* e : elements())
        if (e->depend()) used.insert(e->depend());
    candidates.removeIf([&](cell* c) { return used.contains(c); });
    return candidates;
}

bool cell::dependMarked() {
    for (element* e : elements())
        if (e->depend() && e->depend()->marker) return true;
    return false;
}

bool cell::dependNotSaved() {
    // A saved cell gives false whatever it places.
    if (saved) return false;
    for (element* e : elements())
        if (e->depend() && !e->depend()->saved) return true;
    return false;
}

int cell::countDepend() {
    QHash<cell*, int> known;
    return countDepend(&known);
}

int cell::countDepend(QHash<cell*, int>* known) {
    const auto count = [&](cell* c) {
        std::int64_t sum = 0;
        // Each reference counts as one plus all those below its cell, and an array counts as one
        // reference. If b places c three times and this cell places b twice, b has 3 and this cell
        // 2 * (3 + 1) = 8.
        for (element* e : c->elements())
            if (e->depend()) sum += known->value(e->depend()) + std::int64_t(1);
        // The sum is formed in 64 bits and then limited to the range of int.
        known->insert(c, saturate(sum));
    };
    // Cells in the table aren't entered again. Passing the same table to several calls saves work,
    // but its entries must still be true.
    bottomUp(
        this, [&](cell* c) { return !known->contains(c); }, count);
    return known->value(this);
}

void cell::listDepend() {
    using table = std::map<cell*, int>;
    const auto add = [](table& found, element* e) {
        if (e->depend()) found[e->depend()]++;
    };
    // Counts go by name, so cells of the same name share an entry. The map is sorted, which makes
    // keys() and values() two lists in matching order.
    QMap<QString, int> counts;
    for (const table& found : gatherInRuns<table>(knownRows(this).placingCells(), add))
        for (const auto& [c, count] : found) counts[c->cellName] += count;
    dependNames = counts.keys();
    dependCounts = counts.values();
}

// --- marks

void cell::markDepend() {
    for (cells open{this}; !open.empty();) {
        cell* const next = open.back();
        open.pop_back();
        // A cell may lie on the stack several times, and this exchange decides who enters it. A
        // mark left from an earlier walk hides everything below that cell, so marks have to be
        // cleared beforehand.
        if (next->marker.exchange(true)) continue;
        std::ranges::copy_if(next->placedCells(), std::back_inserter(open), [](const cell* c) { return !c->marker; });
    }
}

void cell::removeDepend(QHash<cell*, bool>* table) {
    for (cell* c : placedCells()) table->insert(c, false);
}

// Enters each cell whose entry is still true. An entry that is missing is made, and its cell not entered.
static void removeBelow(cell* c, QHash<cell*, bool>* table) {
    bottomUp(
        c,
        [&](cell* below) {
            bool& open = (*table)[below];
            // The entry turns false on the first visit, which both removes the cell from the
            // candidates and keeps it from being entered again.
            return std::exchange(open, false);
        },
        [](cell*) {});
}

void cell::removeDependMultilevel(QHash<cell*, bool>* table) {
    // Starts with the placed cells, so this cell's own entry isn't touched on the way in.
    for (cell* c : placedCells()) removeBelow(c, table);
}

void cell::removeDependSelectMultilevel(QHash<cell*, bool>* table) {
    for (element* e : elements())
        if (e->select && e->depend()) removeBelow(e->depend(), table);
}

// --- rewiring and pruning

void cell::relink(cell* from, cell* to) {
    if (!from || !to || from == to || !useCell(from) || wouldCycle(to)) return;
    updateCellref(from, to);
}

void cell::relinkSelect(cell* to) {
    // One test is enough, since all the references get the same target.
    if (!to || wouldCycle(to)) return;
    eachInRuns(knownRows(this).placingSelected(), [to](element* e) {
        if (e->select) e->setCellRef(to);
    });
}

void cell::updateCellref(cell* from, cell* to) {
    // Without the test for null, a null from would match every element that places no cell.
    for (element* e : elements())
        if (from && e->depend() == from) e->setCellRef(to);
}

void cell::deleteRefs(cell* c) { deleteRefs(QSet<cell*>{c}); }

void cell::deleteRefs(const QSet<cell*>& cells) {
    // Several threads ask this at once, which works because the set is only read. Elements without
    // a cell stay, even if the set holds a null.
    deleteIf(this, [&](element* e) { return e->depend() && cells.contains(e->depend()); });
}
