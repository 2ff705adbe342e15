#include "boolmw/tiledRun.h"
#include "database/abortCheck.h"
#include "database/abortableJobs.h"
#include "database/cell.h"
#include "database/cellEditing.h"
#include "database/cellList.h"
#include "database/element.h"
#include "database/elementList.h"
#include "database/hastyMeasures.h"
#include "design/extractedDevices.h"
#include "design/layoutDesign.h"
#include "design/longWork.h"
#include "design/undoSteps.h"
#include "design/whenEmptied.h"
#include "fileio/loadCells.h"
#include "geometry/rounding.h"
#include "layers/layersOfDesign.h"
#include "setup/setup.h"

#include <QBitArray>
#include <QScopeGuard>
#include <QThreadPool>

#include <algorithm>
#include <cmath>
#include <malloc.h>
#include <memory>
#include <new>
#include <utility>
#include <vector>

// The cells of the design: making, deriving, finding and deleting them.

// --- the list

bool layoutDesign::validCell(cell* c) {
    for (cellList* l = firstCell; l; l = l->nextCell)
        if (l->thisCell == c) return c;
    return false;
}

cell* layoutDesign::findCell(QString name) {
    for (cell* c : cellWalk(firstCell))
        if (c && c->cellName == name) return c;
    return nullptr;
}

bool layoutDesign::existCellname(QString name) { return findCell(name); }

QSet<QString> layoutDesign::cellNames() {
    QSet<QString> names;
    for (cell* c : cellWalk(firstCell)) names.insert(c->cellName);
    return names;
}

bool layoutDesign::depend(cell* c) {
    for (cellList* l = firstCell; l; l = l->nextCell)
        if (l->thisCell->useCell(c)) return true;
    return false;
}

bool layoutDesign::useLayer(int layer) { return firstCell && firstCell->useLayer(layer); }

int layoutDesign::unusedLayer(int layer) {
    const QBitArray used = layersIn(firstCell);
    for (int i = std::max(layer, 0); i < used.size(); ++i)
        if (used.testBit(i)) return i;
    return -1;
}

QString layoutDesign::freeName(const QString& stem) {
    QSet<QString> taken;
    for (cell* c : cellWalk(firstCell))
        if (c->cellName.startsWith(stem)) taken.insert(c->cellName);
    int n = 1;
    while (taken.contains(stem + QString::number(n))) ++n;
    return stem + QString::number(n);
}

// --- new cells

cellList* layoutDesign::addCell() {
    cellList* entry = new cellList;
    entry->nextCell = firstCell;
    firstCell = entry;
    cellsAsRead.erase(entry->thisCell);  // one that has gone may have lain there
    modify(1);
    return entry;
}

cell* layoutDesign::addCell(const QString& name) {
    cell* c = addCell()->thisCell;
    c->cellName = name;
    return c;
}

void layoutDesign::newCellPure() { addCell(freeName("noname_")); }

namespace {

// Neighbours in a cell, and their copies.
struct copiedRun {
    elementList* first = nullptr;
    int elements = 0;
    elementChain::owned copies{};

    void copy() {
        constexpr int many = 8192;
        if (elements > many && tiledRun::memoryIsShort()) throw std::bad_alloc();
        for (elementList* n = first; elements > 0; n = n->nextElement) {
            if (!n->thisElement) continue;
            std::unique_ptr<element> one(n->thisElement->copy());
            copies.reset(new elementList(one.release(), copies.release()));
            elements--;
        }
    }
};

}  // namespace

void layoutDesign::copyCurrentCell() {
    const auto add = [](copiedRun& run, elementList* n) {
        if (run.elements++ == 0) run.first = n;
    };
    std::vector<copiedRun> runs = gatherInRuns<copiedRun>(currentCell->firstElement, add);
    try {
        abortableJobs(
            runs.size(), 1, [&runs](std::size_t i) { runs[i].copy(); }, tellsShare("Copy Current Cell"));
        abortCheck::last();
    } catch (const workAborted&) {
        return;
    }
    const QString source = currentCell->cellName;
    const QString name = existCellname(source + "_copy") ? freeName(source + "_copy") : source + "_copy";
    cell* const copy = addCell(name);
    for (copiedRun& run : runs) copy->addElements(run.copies.release());
    copy->deselectAll();
    setCell(copy);
}

static bool isUpright(const strans& t) { return std::fmod(t.angle, 90) == 0; }

// Readers of formats whose placements stretch a cell unevenly ask for this one. The cells in it are stretched as well;
// of those that stand at a slant only the shapes remain, as no placement can express that.
cell* layoutDesign::scaledCell(cell* c, double sx, double sy) {
    const QString name = c->cellName + "_scaled_" + QString::number(sx) + "_" + QString::number(sy);
    if (cell* known = findCell(name)) return known;
    cell* scaled = addCell(name);
    for (element* e : c->elements()) {
        element* copy = scaled->addElement(e->copy());
        copy->select = copy->depend() && !isUpright(copy->getTrans());
    }
    scaled->flatAllSelect();
    QList<std::pair<element*, strans>> placed;
    for (element* e : scaled->elements()) {
        e->select = true;  // on locked layers too
        if (e->depend()) placed.emplaceBack(e, e->getTrans());
    }
    const int from = int(1e9 / std::max({1.0, std::abs(sx), std::abs(sy)}));  // far out, where the factors are exact
    scaled->scaleSelect(QPoint(0, 0), QPoint(from, from), QPoint(roundAway(from * sx), roundAway(from * sy)));
    for (const auto& [e, trans] : placed) {
        const bool lies = std::fmod(trans.angle, 180) != 0;
        e->setTrans(trans);
        e->setCellRef(lies ? scaledCell(e->depend(), sy, sx) : scaledCell(e->depend(), sx, sy));
    }
    scaled->deselectAll();
    return scaled;
}

// --- top cells

// The cells of the list that no other one places.
QList<cell*> layoutDesign::findTopCells() {
    if (!firstCell) currentCell = addCell()->thisCell;
    QHash<cell*, bool> unused;
    for (cell* c : cellWalk(firstCell)) unused.insert(c, true);
    for (cell* c : cellWalk(firstCell)) c->removeDepend(&unused);
    QList<cell*> tops;
    for (cell* c : cellWalk(firstCell))
        if (unused.value(c)) tops.append(c);
    return tops;
}

QSet<cell*> layoutDesign::cellsOutside(cell* top) {
    QHash<cell*, bool> outside;
    for (cell* c : cellWalk(firstCell)) outside.insert(c, c != top);
    top->removeDependMultilevel(&outside);
    QSet<cell*> cells;
    for (auto c = outside.cbegin(); c != outside.cend(); ++c)
        if (c.value()) cells.insert(c.key());
    return cells;
}

// The cell whose count is the largest and above 0, the first of equal ones.
template <typename function>
static cell* largest(const QList<cell*>& cells, function count) {
    cell* best = nullptr;
    unsigned long long most = 0;
    for (cell* c : cells)
        if (const unsigned long long n = count(c); n > most) {
            most = n;
            best = c;
        }
    return best;
}

cell* layoutDesign::findTopCell() {
    const QList<cell*> tops = findTopCells();
    firstCell->clearMarker();
    for (cell* c : tops) c->marker = true;
    if (tops.size() == 1) return tops.first();
    QHash<cell*, int> known;
    if (cell* c = largest(tops, [&known](cell* top) { return std::max(top->countDepend(&known), 0); })) return c;
    const auto shapes = [](cell* top) {
        QPoint lower, upper;
        unsigned long long count = 0;
        top->paintInfoGet(&lower, &upper, &count);
        return count;
    };
    if (cell* c = largest(tops, shapes)) return c;
    return firstCell->thisCell;
}

// One walk up from the current cell: asking every cell for what lies below it would visit the hierarchy once for each.
QStringList layoutDesign::undependendCells() {
    QHash<cell*, QList<cell*>> users;
    for (cell* c : cellWalk(firstCell)) {
        if (c->placesNothing()) continue;
        for (cell* used : c->placedCells()) {
            QList<cell*>& known = users[used];
            if (known.isEmpty() || known.last() != c) known.append(c);
        }
    }
    QSet<cell*> dependent{currentCell};
    for (QList<cell*> open{currentCell}; !open.isEmpty();)
        for (cell* user : users.value(open.takeLast()))
            if (!dependent.contains(user)) {
                dependent.insert(user);
                open.append(user);
            }
    QStringList names;
    for (cell* c : cellWalk(firstCell))
        if (!dependent.contains(c)) names.append(c->cellName);
    return names;
}

// --- deleting

void layoutDesign::cellsLeaving(const QSet<cell*>& going) {
    for (cell* c : looseCells) c->deleteRefs(going);
    steps->forgetAside(going);
}

void layoutDesign::allCellsLeaving() {
    whenEmptied::tell(this);
    for (cell* c : looseCells) deleteIf(c, isReference);
    aside.clear();
}

// The only way out for single cells: whatever points at them lets go first. True: the current cell was among them.
bool layoutDesign::removeCells(QSet<cell*> going) {
    QSet<cell*> listed;
    for (cell* c : cellWalk(firstCell))
        if (going.contains(c)) listed.insert(c);
    if (listed.isEmpty()) return false;
    going = std::move(listed);

    const QSet<cell*> kept = steps->comingBack(going), gone = going - kept;
    if (!gone.isEmpty()) steps->forget(gone);
    for (cell* c : gone) cellsAsRead.erase(c);
    cellsLeaving(going);
    dropCells(this, gone);
    steps->leave(kept);
    cellsLeft(going);
    const bool current = going.contains(currentCell);
    if (current) {
        EIP_Reset();
        otherCellsChange();
        currentCell = firstCell ? firstCell->thisCell : nullptr;
    }
    modify(2);
    return current;
}

// For commands that may delete every cell.
void layoutDesign::keepOneCell() {
    if (!firstCell) currentCell = addCell()->thisCell;
}

void layoutDesign::deleteCell(cell* c) { deleteCells({c}); }

static QSet<cell*> extractedDevices(cellList* first, const QSet<cell*>& in) {
    QSet<cell*> devices;
    for (cell* c : cellWalk(first)) {
        if (!in.contains(c)) continue;
        for (element* e : c->elements())
            if (isExtractedDevice(e, c) && hasOnlyTexts(e->depend())) devices.insert(e->depend());
    }
    return devices;
}

// The cells of extracted devices go with the one around them, but for those that others place, too, or would again
// after an undo.
void layoutDesign::deleteCells(QList<cell*> cells) {
    QSet<cell*> going(cells.begin(), cells.end()), devices = extractedDevices(firstCell, going);
    if (!devices.isEmpty()) {
        const auto keep = [&](cell* c) {
            if (!going.contains(c))
                for (cell* placed : c->placedCells()) devices.remove(placed);
        };
        for (cell* c : cellWalk(firstCell)) keep(c);
        for (cell* c : looseCells) keep(c);
        if (steps->needs(devices, going)) devices.clear();
        going.unite(devices);
    }
    bool all = true;
    for (cell* c : cellWalk(firstCell)) all &= going.contains(c);
    if (all) addCell();  // first: there is always a current one
    if (removeCells(going)) currentCellReplaced();
}

void layoutDesign::deleteCurrentCell() {
    reset();
    EIP_Reset();
    deleteCell(currentCell);
}

void layoutDesign::deleteAllCell() {
    reset();
    EIP_Reset();
    resetUndo();
    allCellsLeaving();
    currentCell = nullptr;
    quint64 elements = 0;
    for (const cell* c : cellWalk(firstCell)) elements += c->nodeCount;
    while (firstCell) delete std::exchange(firstCell, firstCell->nextCell);
    if (elements > longWork::design)  // the heap would keep their memory, which other programs may need
        QThreadPool::globalInstance()->start([] { malloc_trim(0); });
    fileLayerOf.clear();
    typedLayers.clear();
    layersOfFiles->forget();
    cellsAsRead.clear();
    descriptions = {};
    libraryOutlines.clear();
    lacksShapes = openFailed = false;
    repairedPolygons = 0;
    setModifyChanged();
}

// Only direct references count, in one pass over the list.
void layoutDesign::deleteUnusedCells(QList<cell*> cells) {
    QSet<cell*> unused(cells.begin(), cells.end());
    for (cellList* l = firstCell; l && !unused.isEmpty(); l = l->nextCell) {
        if (unused.contains(l->thisCell)) continue;
        for (element* e : l->thisCell->elements()) unused.remove(e->depend());
    }
    deleteCells(unused.values());
}

void layoutDesign::extractCurrentCell() {
    EIP_Reset();
    {
        const auto leave = qScopeGuard([this] { currentCell->deselectAll(); });  // also when the user ends it
        currentCell->selectAll();
        currentCell->flatAllSelect();
    }
    if (!currentCell->usedCells().isEmpty()) return;  // too many shapes to be flattened: it still needs its cells
    QSet<cell*> others;
    for (cell* c : cellWalk(firstCell))
        if (c != currentCell) others.insert(c);
    removeCells(others);
    otherCellsChange();
}

// Cells that held nothing but empty cells are empty themselves after a round.
bool layoutDesign::stripEmptyCellsCore() {
    bool current = false;
    for (;;) {
        QSet<cell*> empty;
        for (cell* c : cellWalk(firstCell))
            if (!c->firstElement) empty.insert(c);
        if (empty.isEmpty()) return current;
        if (removeCells(empty)) current = true;
    }
}

void layoutDesign::stripEmptyCells() {
    const bool current = stripEmptyCellsCore();
    keepOneCell();
    if (current) currentCell = findTopCell();
}

void layoutDesign::stripUnneeded() {
    setup::centralTimer.restart();
    keepOneCell();
    removeCells(cellsOutside(currentCell));
}

// --- references. In all cells or in none: nothing takes back what the user has ended.

static void referencesReplaced(layoutDesign* design) {
    design->cellsLeft({});
    design->setModifyChanged();
}

void layoutDesign::removeCellArrays() {
    const toTheEnd allCells;
    bool found = false;
    for (cell* c : cellWalk(firstCell))
        for (element* e : c->elements()) found |= e->isCellrefArray();
    if (!found) return;
    setModifyChanged();  // the memory may end it
    for (cell* c : cellWalk(firstCell)) c->flatCellrefArray();
    referencesReplaced(this);
}

static void makePlain(layoutDesign* design, void (cell::*treat)(QHash<QString, cell*>, layoutDesign*)) {
    const toTheEnd allCells;
    const unsigned before = design->changeCount();  // each reference that is replaced leads to a new cell
    for (cell* c : cellWalk(design->firstCell)) (c->*treat)({}, design);
    if (design->changeCount() == before) return;
    design->otherCellsChange();
    referencesReplaced(design);
}

static void tellArrays(layoutDesign* design, bool (*isMeant)(const strans&)) {
    int count = 0;
    for (cell* c : cellWalk(design->firstCell))
        for (element* e : c->elements()) count += e->isCellrefArray() && isMeant(e->getTrans());
    if (count > 0)
        design->tell(
            QObject::tr("Arrays stay as they are: %1. Remove Cell Arrays makes single references of them.").arg(count));
}

void layoutDesign::removeNotOrthogonalCellref() {
    makePlain(this, &cell::removeNotOrthogonalCellref);
    tellArrays(this, [](const strans& t) { return !isUpright(t); });
}

void layoutDesign::removeScaledCellref() {
    makePlain(this, &cell::removeScaledCellref);
    tellArrays(this, [](const strans& t) { return t.magnification != 1; });
}

void layoutDesign::relink(const QString& name) {
    cell* target = findCell(name);
    if (!target || currentCell->wouldCycle(target)) return;
    currentCell->relinkSelect(target);
    setModifyChanged();
}
