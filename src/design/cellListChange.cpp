/*
 * Applies a change to a design's list of cells and returns the change that leads back. applyTo()
 * notes what it overwrites, takes cells out, renames, puts cells back in and finally arranges the
 * list. The set of used names is shared by renaming and restoring, so it has to follow each new
 * name. takeOut() keeps cells that remaining ones still place, and the way back records only those
 * that really left.
 */
#include "design/cellListChange.h"

#include "database/cell.h"
#include "database/cellList.h"
#include "database/knownRows.h"
#include "database/partWatch.h"
#include "database/scriptHandles.h"
#include "design/layoutDesign.h"

#include <algorithm>
#include <iterator>
#include <unordered_map>

designHeader::designHeader(const layoutDesign& design)
    : libname(design.libname), userunits(design.userunits), databaseunits(design.databaseunits) {}

std::vector<cell*> listedCells(const layoutDesign& design) {
    std::vector<cell*> cells;
    for (cell* c : cellWalk(design.firstCell)) cells.push_back(c);
    return cells;
}

bool cellListChange::isEmpty() const {
    return remove.isEmpty() && restore.isEmpty() && rename.isEmpty() && describe.isEmpty() && order.empty() && !header;
}

// Marks those of some cells that the others in the list place, and what these place.
static void markUsed(cellList* first, const QSet<cell*>& cells) {
    first->clearMarker();
    std::vector<chainPart> parts;
    for (cell* c : cellWalk(first))
        if (!cells.contains(c)) std::ranges::copy(knownRows(c).placingCells(), std::back_inserter(parts));
    using found = QSet<cell*>;
    const auto add = [&cells](found& used, element* e) {
        if (cell* const placed = e->depend(); placed && cells.contains(placed)) used.insert(placed);
    };
    // The markers are set once the gathering is over. takeOut() then reads them as a sign that a
    // cell has to stay.
    for (const found& used : gatherInRuns<found>(parts, add))
        for (cell* c : used) c->markDepend();
}

// A macro's variables don't follow a cell out of the design.
static void endVariables(cell* c) {
    // Nodes are asked about separately from their elements, since a script may hold either.
    std::vector<void*> parts{c};
    for (elementList* node = c->firstElement; node; node = node->nextElement)
        for (void* part : {static_cast<void*>(node), static_cast<void*>(node->thisElement)})
            if (scriptHandles::mayHold(part)) parts.push_back(part);
    partWatch::leaveDesign(parts.data(), parts.size());
}

QList<cell*> takeOut(layoutDesign& design, const QList<cell*>& cells) {
    if (cells.isEmpty()) return {};
    const QSet<cell*> wanted(cells.begin(), cells.end());
    cellList*& first = design.firstCell;
    markUsed(first, wanted);
    QSet<cell*> gone;
    for (cellList** link = &first; *link;) {
        cellList* entry = *link;
        // A marked cell stays although it was wanted. Walking by the link and not by the entry
        // lets the first entry be removed like the others.
        if (entry->thisCell->marker || !wanted.contains(entry->thisCell)) {
            link = &entry->nextCell;
            continue;
        }
        *link = entry->nextCell;
        gone.insert(entry->thisCell);
        endVariables(std::exchange(entry->thisCell, nullptr));  // lives on in the history
        delete entry;
    }
    QList<cell*> taken = cells;
    // The result keeps the caller's order and leaves out cells that stayed or weren't listed.
    taken.removeIf([&gone](cell* c) { return !gone.contains(c); });
    return taken;
}

// Any number of cells may have none of their own yet.
static bool isTaken(const QString& name, const QSet<QString>& names) {
    return names.contains(name) && name != u"noname";
}

// Who has a name by now keeps it. `names` are those of the listed cells.
static QList<std::pair<cell*, QString>> renameCells(const QList<std::pair<cell*, QString>>& earlier,
                                                    QSet<QString>& names, cellList* list) {
    if (earlier.isEmpty()) return {};
    QList<std::pair<cell*, QString>> back;
    QSet<cell*> listed, done;
    for (cell* c : cellWalk(list)) listed.insert(c);
    for (const auto& [c, name] : earlier)
        if (listed.contains(c)) names.remove(c->cellName);
    // The present names of these listed cells are no longer in names, so two can trade: of a and
    // b, the first finds b free, then the second finds a free. If another cell has the wanted
    // name, the cell keeps its present one, with underscores added while that is taken too.
    for (const auto& [c, name] : earlier) {  // the first name of each counts
        if (done.contains(c)) continue;
        done.insert(c);
        back.append({c, c->cellName});
        // A cell outside the list gets its name unchecked; applyTo() compares it with the others
        // when the cell is restored.
        if (!listed.contains(c) || !isTaken(name, names)) c->cellName = name;
        if (!listed.contains(c)) continue;
        while (isTaken(c->cellName, names)) c->cellName += "_";
        names.insert(c->cellName);
    }
    return back;
}

// Those that it doesn't have stay in front.
static void arrange(cellList*& first, const std::vector<cell*>& order) {
    std::unordered_map<const cell*, cellList*> entries;
    for (cellList* entry = first; entry; entry = entry->nextCell) entries.emplace(entry->thisCell, entry);
    // With A, B, C, D in the list and the order C, A, this gives B, D, C, A. Extracting an entry
    // makes a repeated cell count once, and cells that aren't listed are passed over.
    std::vector<cellList*> known, all;
    for (cell* c : order)
        if (const auto found = entries.extract(c)) known.push_back(found.mapped());
    for (cellList* entry = first; entry; entry = entry->nextCell)
        if (entries.contains(entry->thisCell)) all.push_back(entry);
    all.insert(all.end(), known.begin(), known.end());
    cellList** link = &first;
    for (cellList* entry : all) link = &(*link = entry)->nextCell;
    *link = nullptr;
}

cellListChange cellListChange::applyTo(layoutDesign& design) const {
    cellListChange back;
    if (header) {
        back.header = designHeader(design);
        design.libname = header->libname;
        design.userunits = header->userunits;
        design.databaseunits = header->databaseunits;
    }
    cellList*& first = design.firstCell;
    // Noted before anything is taken out, so that the way back knows the places of the removed
    // cells too.
    if (!order.empty()) back.order = listedCells(design);
    back.restore = takeOut(design, remove);
    if (!back.restore.isEmpty()) design.cellsLeaving({back.restore.cbegin(), back.restore.cend()});
    const bool isNaming = !rename.isEmpty() || !restore.isEmpty();
    // Collected after takeOut(), so the names of cells that have left are free for others.
    QSet<QString> names = isNaming ? design.cellNames() : QSet<QString>();
    back.rename = renameCells(rename, names, first);
    for (const auto& [c, properties] : describe) {
        // A skipped cell isn't entered in back either, so going back leaves its properties alone.
        if (!c->properties.isEmpty() && !properties.isEmpty()) continue;  // it was saved somewhere else since
        back.describe.append({c, std::exchange(c->properties, properties)});
    }
    for (cell* c : restore) {
        // Such a cell isn't put in the list, but is entered on both sides again so that the way
        // back still knows it.
        if (remove.contains(c)) {  // it was made and deleted in this step
            back.remove.append(c);
            back.restore.append(c);
            continue;
        }
        while (isTaken(c->cellName, names)) c->cellName += "_";
        names.insert(c->cellName);
        cellList* entry = new cellList;
        // The cell that a new entry may bring along is deleted before c takes its place.
        delete std::exchange(entry->thisCell, c);
        // Each one goes to the front, so A and B stand as B, A until arrange() sorts them.
        entry->nextCell = std::exchange(first, entry);
        back.remove.append(c);
    }
    if (!order.empty()) arrange(first, order);
    return back;
}
