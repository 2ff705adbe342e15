/*
 * Brings the cells just read from a file into the design that was open before. finishLoad() leads
 * the way: it starts with the loaded cells in design->firstCell and the earlier ones in `aside`,
 * binds references by name and then numbers equal names, which is all that an open needs. For an
 * import or update it next fits the units, since cells are compared by their content, and then
 * either adds the loaded cells or exchanges those of the same name. Whatever can refuse the load
 * comes before aside.keep().
 */
#include "database/cell.h"
#include "database/cellContent.h"
#include "database/cellList.h"
#include "database/element.h"
#include "database/referenceCycles.h"
#include "design/layoutDesign.h"
#include "fileio/cellNames.h"
#include "fileio/cellOrder.h"
#include "fileio/designAside.h"
#include "fileio/fileFailure.h"
#include "fileio/filegeneral.h"
#include "fileio/fittedLength.h"
#include "fileio/updateConsent.h"
#include "setup/errorreport.h"
#include "setup/notice.h"

#include <QCoreApplication>
#include <QHash>
#include <QSet>

#include <algorithm>
#include <cmath>
#include <limits>
#include <unordered_map>
#include <utility>

// How the cells of a file join the design that was open before.

// Of cells with the same name the first one counts.
static QHash<QString, cell*> byName(cellList* list) {
    QHash<QString, cell*> names;
    for (cell* c : cellWalk(list))
        if (!names.contains(c->cellName)) names.insert(c->cellName, c);
    return names;
}

// Binds each reference that has only a name so far: to a cell of the file, else to one of the
// earlier design unless this is an open, else to a new empty cell. A file that isn't whole may
// count on cells of the design, so the second case is reported only when isWhole is set.
void filegeneral::resolveBrockenCellrefs(errorreport* report, layoutDesign* design, cellList* previous,
                                         fileOpenType type, bool isWhole) {
    QHash<QString, cell*> loaded = byName(design->firstCell);
    const QHash<QString, cell*> before = type == fileOpenType::open ? QHash<QString, cell*>() : byName(previous);
    for (cell* c : cellWalk(design->firstCell)) {
        for (element* e : c->elements()) {
            if (e->isShape() || e->depend() || !(e->isCellref() || e->isCellrefArray())) continue;
            const QString name = e->getName();
            cell* found = loaded.value(name, nullptr);
            if (!found && (found = before.value(name, nullptr)) && isWhole)
                report->addItem(tr("Cellref(s) can not be resolved. The cell of that name in the design is placed."),
                                severity::error, name);
            if (!found) {
                // The new cell is also entered in `loaded`, so that further references to the same
                // missing name share it instead of adding a cell each.
                found = loaded[name] = design->addCell(name);
                report->addItem(tr("Cellref(s) can not be resolved. Empty cell added."), severity::error, name);
            }
            e->setCellRef(found);
        }
        c->clean();
    }
    // Only now are all references bound, and a cycle may have come about through names alone, as
    // when two cells place each other.
    removeReferenceCycles(design->firstCell, report);
}

// References needn't know their cells yet: only their places count.
static bool pointsFit(cellList* design, double factor) {
    // The products are doubles, so they can't overflow before the comparison: x = 300000000 with
    // factor 10 gives 3e9, which is beyond 2147483647, and the answer is false.
    constexpr double most = std::numeric_limits<int>::max();
    for (cell* c : cellWalk(design))
        for (element* e : c->elements())
            for (QPoint p : e->getPoints())
                if (std::max(std::abs(p.x() * factor), std::abs(p.y() * factor)) > most) return false;
    return true;
}

// The units are in metres: 5e-9 is shown as 5 nm.
QString filegeneral::roundedTo(double units) {
    return tr("Shapes were rounded to %1 nm, the unit of this design.").arg(units * 1e9, 0, 'g', 6);
}

void filegeneral::fitDifferentDatabaseunits(errorreport* report, layoutDesign* design, double previousUnits) {
    // The design gets its own units back at once, even if the early return finds nothing to fit.
    const double units = std::exchange(design->databaseunits, previousUnits);
    // How many units of the design make one of the file: a file at 1e-9 in a design at 1e-10 gives
    // 10, and its coordinates grow tenfold. The other way round gives 0.1 and a step of 10.
    double factor = units / previousUnits;
    if (std::abs(factor - 1) <= 1e-6) return;
    const QString unit = QString::number(units, 'g', 10);
    report->addItem(tr("Database units are different. Import is fitted."), severity::information, unit);
    const int step = element::runden(1 / factor);
    // 1e-10 / 1e-9 is a little less than a tenth, and would round halves the wrong way.
    if (factor < 1 && std::abs(1 / factor - step) < 1e-6) factor = 1.0 / step;
    // Shrinking can't leave the range of int, so only growing is checked.
    if (factor > 1 && !pointsFit(design->firstCell, factor)) reportOutOfRange(report);
    // One flag serves all cells, so that the loss of precision is reported once and not for each
    // cell.
    bool reduced = false;
    for (cell* c : cellWalk(design->firstCell)) {
        if (factor >= 1) {
            c->resize(factor);
        } else {
            c->resize(factor, step, &reduced);
        }
    }
    if (!reduced) return;
    report->addItem(tr("Database units are different. Precision is reduced!"), severity::information, unit);
    addNotice(report, roundedTo(previousUnits));
}

// --- import

namespace {

bool isEmpty(const cell* c) { return !c->firstElement && c->properties.isEmpty(); }

// The names of the cells that it places may change.
std::size_t drawnIn(cell* c) {
    // Each placed cell counts as 0 whatever it is called, so giving it a new name doesn't make the
    // cells that place it look edited.
    return cellContent(c, [](cell*) { return std::size_t(0); });
}

// True only for a cell noted in cellsAsRead whose content still gives the value noted then. One
// that was never noted, or was edited since, gives false.
bool isAsRead(const layoutDesign* design, cell* c) {
    const auto read = design->cellsAsRead.find(c);
    return read != design->cellsAsRead.end() && read->second == drawnIn(c);
}

// What was read of a cell holds for the one that takes its place, as long as that shows the same.
void passOn(layoutDesign* design, const cell* from, cell* to) {
    design->descriptions.passOn(from, to);
    if (design->drawnCell == from) design->drawnCell = to;
    const auto read = design->cellsAsRead.find(from);
    // emplace() leaves an entry that `to` already has as it is.
    if (read != design->cellsAsRead.end()) design->cellsAsRead.emplace(to, read->second);
}

// The references to each cell of a design, so that they can be redirected without a search.
class referenceIndex {
 public:
    // The index is built on first use, so an import that shares no name with the design walks
    // nothing. It knows only the references inside the list given here, not those of the loaded
    // cells.
    explicit referenceIndex(cellList* design) : design(design) {}

    bool isPlaced(cell* c) {
        if (!built) build();
        return users.contains(c);
    }
    void redirect(cell* from, cell* to) {
        if (!built) build();
        const auto found = users.find(from);
        if (found == users.end()) return;
        for (element* e : found->second) e->setCellRef(to);
        // The moved references aren't entered under `to`, so the index can't be asked about that
        // cell afterwards.
        users.erase(found);
    }

 private:
    void build() {
        for (cell* c : cellWalk(design))
            for (element* e : c->elements())
                if (cell* used = e->depend()) users[used].push_back(e);
        built = true;
    }

    cellList* design;
    bool built = false;
    std::unordered_map<cell*, std::vector<element*>> users;
};

// Gives the address of the null link at the end. For an empty list that is the link passed in, so
// the caller can append without a special case.
cellList** endOf(cellList** link) {
    while (*link) link = &(*link)->nextCell;
    return link;
}

// The nodes of a list in the order of their cells; the others follow.
cellList* sorted(cellList* list, const std::vector<cell*>& order) {
    // `order` must name each cell of the list exactly once, because the new chain is made only of
    // the nodes found through it.
    std::unordered_map<cell*, cellList*> nodeOf;
    for (cellList* node = list; node; node = node->nextCell) nodeOf[node->thisCell] = node;
    cellList* first = nullptr;
    cellList** link = &first;
    for (cell* c : order) {
        *link = nodeOf[c];
        link = &(*link)->nextCell;
    }
    *link = nullptr;
    return first;
}

// What a cell says beyond its shapes, in no order of its own.
QStringList propertiesOf(const cell* c) {
    // One line for each property, with its owner in front: nothing for the cell itself, 0 for a
    // reference, the hash for other elements. Sorting makes the lists of two cells comparable
    // whatever the order of their elements.
    QStringList all;
    const auto add = [&all](const QString& owner, const QList<propertyItem>& items) {
        for (const propertyItem& p : items) all << owner + ' ' + p.getString() + '=' + p.getValueString();
    };
    add({}, c->properties);
    for (element* e : c->elements())
        if (!e->properties.isEmpty())
            add(QString::number(e->isCellref() || e->isCellrefArray() ? 0 : e->hash()), e->properties);
    all.sort();
    return all;
}

}  // namespace

constexpr int namesInNotice = 3;

// Five names give the first three and ", ..."; three names are shown without the dots.
static QString firstOf(const QStringList& names) {
    return names.mid(0, namesInNotice).join(", ") + (names.size() > namesInNotice ? ", ..." : "");
}

static void reportNewNames(errorreport* report, const QStringList& renamed) {
    addNotice(report,
              filegeneral::tr("Cells with new names, since the design has others of theirs: %1").arg(firstOf(renamed)));
    // The notice shows up to three names in full, so single items are added only when it had to
    // cut the list.
    for (const QString& names : renamed.size() > namesInNotice ? renamed : QStringList())
        report->addItem(filegeneral::tr("New name"), severity::warning, names);
}

// Each loaded cell is compared when all cells that it places are settled, so that whole trees are found to be the same.
void filegeneral::import(errorreport* report, layoutDesign* design, cellList* previous) {
    const std::vector<cell*> order = cellOrder(design->firstCell);
    // From here the design holds its earlier cells again, and the loaded ones wait in a list of
    // their own until they are appended below.
    cellList* loaded = sorted(std::exchange(design->firstCell, previous), order);
    QHash<QString, cell*> known = byName(previous);
    // Holds the names of both lists, so that a new name meets neither a cell of the design nor one
    // of the file that is still to come.
    QSet<QString> taken;
    for (cellList* list : {previous, loaded})
        for (cell* c : cellWalk(list)) taken.insert(c->cellName);

    referenceIndex references(previous);
    QList<cell*> replaced;
    QStringList renamed;
    bool isFilled = false;
    // One that waits for its shapes: the program has made it, for a netlist or for a reference without its cell, or
    // nothing places it. In a file, it may be empty on purpose.
    const auto isWaiting = [&](cell* c) { return isEmpty(c) && !(isAsRead(design, c) && references.isPlaced(c)); };
    for (cell* c : order) {
        cell* old = known.value(c->cellName, nullptr);
        if (!old) continue;
        const bool isSame = old->identical(c) && propertiesOf(old) == propertiesOf(c);
        // Even if both are the same, the loaded cell stays and the old one goes, since the other
        // loaded cells already point to the loaded one. Only the references in the design have to
        // be redirected.
        if (isSame || isWaiting(old)) {
            if (isSame) report->addItem(tr("Identical cell exists, cell not added"), severity::warning, c->cellName);
            isFilled |= !isSame;
            references.redirect(old, c);
            passOn(design, old, c);
            replaced.append(old);
            known.remove(c->cellName);
            continue;
        }
        // If the design has another A and the file brings A and A1, the loaded A becomes A2.
        // References hold the cell itself by now, so they follow the new name.
        int n = 1;
        while (taken.contains(c->cellName + QString::number(n))) ++n;
        const QString name = c->cellName + QString::number(n);
        renamed << c->cellName + " -> " + name;
        taken.insert(name);
        c->cellName = name;
    }
    if (!renamed.isEmpty()) reportNewNames(report, renamed);
    *endOf(&design->firstCell) = loaded;
    // Filling an empty cell can close a cycle: the design's B places an empty A, and the file's A
    // places B, which it found in the design.
    if (isFilled) removeReferenceCycles(design->firstCell, report);
    // The design's references to these cells were redirected in the loop, so deleting them takes
    // no placement away.
    if (!replaced.isEmpty()) design->deleteCells(replaced);
    design->setModifyAdded();
}

// --- update

void filegeneral::update(errorreport* report, layoutDesign* design, cellList* previous) {
    cellList* loaded = std::exchange(design->firstCell, previous);
    QHash<QString, cellList*> places;
    for (cellList* node = previous; node; node = node->nextCell)
        if (!places.contains(node->thisCell->cellName)) places.insert(node->thisCell->cellName, node);

    std::unordered_map<cell*, cell*> successor;
    for (cellList* node = loaded; node; node = node->nextCell) {
        cellList* place = places.value(node->thisCell->cellName, nullptr);
        if (!place) continue;
        report->addItem(tr("Cell(s) updated."), severity::information, node->thisCell->cellName);
        // The new cell takes the old one's place in the design's list, and the old one moves to
        // the file's list, where it is dropped at the end.
        std::swap(place->thisCell, node->thisCell);
        successor[node->thisCell] = place->thisCell;
        passOn(design, node->thisCell, place->thisCell);
    }
    for (cell* c : cellWalk(previous)) {
        // Each reference moves on until its cell has no successor. Shapes place no cell, and null
        // is never a key, so they pass through untouched.
        for (element* e : c->elements())
            for (auto next = successor.find(e->depend()); next != successor.end(); next = successor.find(e->depend()))
                e->setCellRef(next->second);
    }
    // The new version of a cell may place one that the design has placing it, and that closes a
    // cycle.
    removeReferenceCycles(previous, report);
    design->currentCell = design->findTopCell();

    QSet<cell*> replaced;
    for (const auto& [old, next] : successor) replaced.insert(old);
    // The design hears of the leaving cells before their nodes are deleted below.
    design->cellsLeaving(replaced);

    // Of the file's other cells only those stay that the design uses now.
    for (cellList* list : {loaded, previous})
        if (list) list->clearMarker();
    // The markers of both lists were cleared first, since one left from earlier would keep a cell
    // that the design doesn't use.
    for (cell* c : cellWalk(previous)) c->markDepend();
    while (loaded) {
        // The node is taken off the list before its fate is decided, because both ways end its old
        // link: one sets nextCell anew, the other deletes the node.
        cellList* node = std::exchange(loaded, loaded->nextCell);
        if (node->thisCell->marker) {
            report->addItem(tr("Cell(s) added."), severity::warning, node->thisCell->cellName);
            node->nextCell = design->firstCell;
            design->firstCell = node;
        } else {
            delete node;
        }
    }
    design->setModifyChanged();
}

// Those of the design that look otherwise in the file. What they place is updated, too, and goes by its name.
static QStringList replacedCells(cellList* loaded, cellList* previous) {
    // A placed cell counts by its name and not by its content: if A places B and only B looks
    // different in the file, only B is listed.
    const auto content = [](cell* c) { return cellContent(c, [](cell* placed) { return qHash(placed->cellName); }); };
    const QHash<QString, cell*> known = byName(previous);
    QStringList names;
    for (cell* c : cellWalk(loaded))
        if (cell* old = known.value(c->cellName); old && content(old) != content(c)) names << c->cellName;
    names.sort();
    return names;
}

static void requireKnownCell(cellList* loaded, cellList* previous) {
    const QHash<QString, cell*> known = byName(previous);
    for (cell* c : cellWalk(loaded))
        if (known.contains(c->cellName)) return;
    throw fileFailure(filegeneral::tr("No cell of the file has the name of one in the design, nothing is updated."));
}

// Names and not pointers, because an update puts other cell objects under the same names, and the
// sets from before and after it must be comparable.
static QSet<QString> placedIn(cellList* list) {
    QSet<QString> names;
    for (cell* c : cellWalk(list))
        for (const cell* placed : c->placedCells()) names << placed->cellName;
    return names;
}

// Of the cells that the design placed before an update, which places them no more.
static void leaveUnplaced(errorreport* report, layoutDesign* design, const QSet<QString>& placedBefore,
                          const QSet<QString>& blocks) {
    // A cell that has lost its last placement goes if its name is among the blocks, or if it has
    // elements and is unchanged since it was read. Others may hold the user's work, so they stay
    // and are reported.
    const QSet<QString> unplaced = placedBefore - placedIn(design->firstCell);
    QList<cell*> going;
    for (cell* c : cellWalk(design->firstCell))
        if (unplaced.contains(c->cellName) &&
            (blocks.contains(c->cellName) || (c->firstElement && isAsRead(design, c))))
            going << c;
    if (!going.isEmpty()) {
        for (const cell* c : going)
            report->addItem(filegeneral::tr("Cell(s) removed."), severity::warning, c->cellName);
        design->deleteCells(going);
        // If B was the only one to place C, C turns up only after B is gone. Each round deletes at
        // least one cell, so the recursion ends.
        return leaveUnplaced(report, design, placedBefore, blocks);  // what these have placed
    }
    QStringList left;
    for (cell* c : cellWalk(design->firstCell))
        if (unplaced.contains(c->cellName)) {
            left << c->cellName;
            report->addItem(filegeneral::tr("Nothing places these cells any more."), severity::strongWarning,
                            c->cellName);
        }
    if (!left.isEmpty()) addNotice(report, filegeneral::tr("Old cells left: %1").arg(firstOf(left)));
}

// --- the whole way

// A mask has empty cells that its designer's netlists have made, and nothing places them: they say nothing about the
// cells of this design.
static void leaveOutUndrawn(layoutDesign* design, cellList* previous) {
    const QHash<QString, cell*> known = byName(previous);
    const QSet<QString> placed = placedIn(design->firstCell);
    // `link` points to the pointer that leads to the current node, so the first node is unlinked
    // like any other. After a removal it stays, since it already leads to the next node.
    for (cellList** link = &design->firstCell; cellList* const node = *link;) {
        const cell* c = node->thisCell;
        // Relies on finishLoad() having chosen the current cell already: an empty top cell of the
        // file is kept.
        const bool isSaid = !isEmpty(c) || c == design->currentCell || placed.contains(c->cellName);
        if (isSaid || !known.contains(c->cellName)) {
            link = &node->nextCell;
        } else {
            *link = node->nextCell;
            delete node;
        }
    }
}

bool filegeneral::finishLoad(errorreport* report, layoutDesign* design, designAside& aside, fileOpenType type) {
    if (type == fileOpenType::open)
        design->descriptions.takeFrom(design);
    else if (describedCells().takeFrom(design))
        report->addItem(
            QCoreApplication::translate("describedCells", "Only the opened file keeps the parameters of cells."),
            severity::information);
    aside.requireCells();
    // Empty cells are noted before the references are resolved. Those that the resolving adds for
    // missing names stay unnoted, and so a later import may fill them.
    for (cell* c : cellWalk(design->firstCell))
        if (isEmpty(c)) design->cellsAsRead[c] = drawnIn(c);
    resolveBrockenCellrefs(report, design, aside.cells, type, aside.isWhole);
    numberEqualNames(design->firstCell, report);  // only now: references find their cells by the names in the file
    design->currentCell = design->findTopCell();
    // Cells with content are noted only now, because removing cycles can take references out of
    // them.
    for (cell* c : cellWalk(design->firstCell))
        if (aside.made.contains(c)) design->cellsAsRead[c] = drawnIn(c);
    if (type == fileOpenType::open) {
        design->descriptions.rememberCells();
        return true;
    }
    // Comes before requireKnownCell(), so that an empty cell which is left out can't count as the
    // name that file and design share.
    leaveOutUndrawn(design, aside.cells);
    if (type == fileOpenType::update) requireKnownCell(design->firstCell, aside.cells);
    // Has to precede replacedCells() and import(), which compare coordinates and would otherwise
    // find the same shape different in another unit.
    fitDifferentDatabaseunits(report, design, aside.databaseunits);
    const auto replaced = [&] { return replacedCells(design->firstCell, aside.cells); };
    // A refusal returns before aside.keep() and before the two lists are joined.
    if (type == fileOpenType::update && !updateConsent::isGiven(replaced)) return false;
    aside.keep();
    design->resetUndo();
    if (type == fileOpenType::import) {
        import(report, design, aside.cells);
    } else {
        // Noted before update() exchanges the cells; afterwards the earlier placements could no
        // longer be found.
        const QSet<QString> placed = placedIn(aside.cells);
        update(report, design, aside.cells);
        leaveUnplaced(report, design, placed, aside.blocks);
    }
    return true;
}
