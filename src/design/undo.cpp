#include "boolmw/parallelJobs.h"
#include "database/cell.h"
#include "database/cellList.h"
#include "database/deletedParts.h"
#include "database/element.h"
#include "database/elementList.h"
#include "design/layoutDesign.h"
#include "setup/system.h"

#include <algorithm>
#include <deque>
#include <system_error>
#include <thread>
#include <utility>

// Undo swaps the current cell with a snapshot of it. Together the snapshots hold some 800,000 elements at most, more on
// a machine with much memory and fewer on one with little. The cells that grouping and pasting add leave and come back
// with their level.

static int elementLimit() {
    constexpr std::uint64_t always = 800000, most = 6000000, bytesOfEach = 128, partOfMemory = 8;
    return int(std::clamp(system::freeMem() / bytesOfEach / partOfMemory, always, most));
}

// A snapshot of a larger cell would take longer than a user wants to wait before each change.
static constexpr int largestCell = 3000000;

// Some elements of a chain, and their copies.
struct run {
    elementList* from;
    elementList* first = nullptr;
    elementList* last = nullptr;

    void copy(int count) {
        for (elementList* node = from; node && count > 0; node = node->nextElement, count--) {
            if (!node->thisElement) continue;
            last = (last ? last->nextElement : first) = new elementList;
            last->thisElement = node->thisElement->copy();
            last->thisElement->select = node->thisElement->select;  // element::copy() lets go of texts
        }
    }
};

// On all processors when there are many. False: some of them found no memory.
static bool copyElements(cell* source, cell* to) {
    constexpr int inRun = 20000;
    std::deque<run> runs;
    int n = 0;
    for (elementList* node = source->firstElement; node; node = node->nextElement)
        if (n++ % inRun == 0) runs.push_back({node});
    bool complete = true;
    const auto copyAll = [&] {
        complete = parallelJobs(int(runs.size()), system::getProcessors(), [&](int i) { runs[i].copy(inRun); });
    };
    if (runs.size() > 1) {
        // A thread of its own belongs to no worker: whoever ends a macro wants to undo what it has done.
        try {
            std::thread(copyAll).join();
        } catch (const std::system_error&) {  // the system gives no more
            copyAll();
        }
    } else if (!runs.empty()) {
        runs.front().copy(inRun);
    }
    elementList** end = &to->firstElement;
    for (run& r : runs) {
        if (!r.first) continue;
        *end = r.first;
        end = &r.last->nextElement;
    }
    return complete;
}

// An exact copy, in the same order, which cell::copy() would turn round. The elements share their points. Null when it
// can't be had.
static cell* snapshot(cell* source) {
    cell* copy = new cell;
    copy->cellName = source->cellName;
    copy->createdDate = source->createdDate;
    copy->createdTime = source->createdTime;
    copy->modifiedDate = source->modifiedDate;
    copy->modifiedTime = source->modifiedTime;
    copy->properties = source->properties;
    copy->buildMarker = bool(source->buildMarker);
    if (copyElements(source, copy)) return copy;
    delete copy;
    return nullptr;
}

static bool memoryIsShort(int elements) {
    const std::uint64_t room = system::freeMem() / 2048;
    return room && room < std::uint64_t(elements);
}

void layoutDesign::drop(undoHistory& history, int level) {
    delete std::exchange(history.cells[level], nullptr);
    qDeleteAll(history.lists[level].restore);
    history.lists[level] = {};
}

// Makes room for a new level in front. Levels beyond `keep` are given up.
void layoutDesign::push(undoHistory& history, int keep) {
    drop(history, 19);
    for (int i = 18; i >= 0; --i) {
        if (i > keep) drop(history, i);
        history.cells[i + 1] = std::exchange(history.cells[i], nullptr);
        history.lists[i + 1] = std::exchange(history.lists[i], {});
    }
}

void layoutDesign::pop(undoHistory& history) {
    std::move(history.cells.begin() + 1, history.cells.end(), history.cells.begin());
    std::move(history.lists.begin() + 1, history.lists.end(), history.lists.begin());
    history.cells[19] = nullptr;
    history.lists[19] = {};
}

void layoutDesign::clear(undoHistory& history) {
    for (int i = 0; i < 20; ++i) drop(history, i);
}

QList<layoutDesign::undoHistory*> layoutDesign::histories() {
    QList<undoHistory*> all{&undoList, &redoList};
    if (outer) all << &outer->undo;
    return all;
}

void layoutDesign::resetUndo() {
    for (undoHistory* history : histories()) clear(*history);
    historyChanged();
}

void layoutDesign::prepareUndo() {
    const int elements = currentCell->countElements(), limit = elementLimit();
    if (elements > std::min(limit, largestCell)) return resetUndo();
    int keep = elements > 0 ? limit / elements : 20;
    const bool checkMemory = elements > 1024 && memoryIsShort(elements);
    if (checkMemory) {
        const auto& older = undoList.cells;
        const int held = int(std::count_if(older.begin() + 1, older.end(), [](cell* c) { return c; }));
        keep = (keep <= held - 2 ? keep : held) - 2;
        if (keep < 1) return resetUndo();
    }
    push(undoList, keep);
    clear(redoList);
    if (checkMemory && memoryIsShort(elements)) return resetUndo();
    undoList.cells[0] = snapshot(currentCell);
    if (!undoList.cells[0]) return resetUndo();
    undoList.lists[0].recorded = recordedState();
    historyChanged();
}

void layoutDesign::undo() {
    if (!restore(undoList, redoList)) return;
    historyChanged();
    setModifyChanged();
}

void layoutDesign::redo() {
    if (!restore(redoList, undoList)) return;
    historyChanged();
    setModifyChanged();
}

// The newest snapshot takes the place of the current cell, which becomes the newest snapshot of the other direction.
bool layoutDesign::restore(undoHistory& from, undoHistory& to) {
    if (!from.cells[0]) return false;
    reset();
    deletedParts++;  // what was in the current cell leaves the design
    cellList* place = firstCell;
    while (place->thisCell != currentCell) place = place->nextCell;
    push(to, 20);
    cell* const left = currentCell;
    currentCell = place->thisCell = from.cells[0];
    currentCell->cellName = left->cellName;  // a name given since then stays
    currentCell->paintInfoState = 0;
    to.cells[0] = left;
    updateCellref(left, currentCell);
    if (outer && outer->current == left) outer->current = currentCell;
    for (undoHistory* history : histories())
        for (listChange& change : history->lists)
            for (auto& named : change.rename)
                if (named.first == left) named.first = currentCell;
    to.lists[0] = apply(from.lists[0]);
    to.lists[0].recorded = recordedState();
    restoreRecording(from.lists[0].recorded);
    pop(from);
    return true;
}

// Takes cells out of the list, except for those that the design uses elsewhere by now, and returns them.
static QList<cell*> takeOut(cellList*& first, const QList<cell*>& cells) {
    if (cells.isEmpty()) return {};
    first->clearMarker();
    for (cell* c : cellWalk(first))
        if (!c->marker && !cells.contains(c)) c->markDepend();
    QList<cell*> taken;
    for (cell* c : cells)
        if (!c->marker) taken.append(c);
    for (cellList** link = &first; *link;) {
        cellList* entry = *link;
        if (!taken.contains(entry->thisCell)) {
            link = &entry->nextCell;
            continue;
        }
        *link = entry->nextCell;
        entry->thisCell = nullptr;  // lives on in the history
        delete entry;
    }
    return taken;
}

// Returns what takes the list of cells back. Names are given while nobody else has them.
layoutDesign::listChange layoutDesign::apply(const listChange& change) {
    listChange back;
    back.restore = takeOut(firstCell, change.remove);
    for (auto named = change.rename.rbegin(); named != change.rename.rend(); ++named) {
        back.rename.append({named->first, named->first->cellName});
        named->first->cellName = named->second;
    }
    for (cell* c : change.restore) {
        while (existCellname(c->cellName)) c->cellName += "_";
        cellList* entry = new cellList;
        delete std::exchange(entry->thisCell, c);
        entry->nextCell = std::exchange(firstCell, entry);
        back.remove.append(c);
    }
    return back;
}

void layoutDesign::keepForUndo(cell* added) {
    if (undoList.cells[0]) undoList.lists[0].remove.append(added);
}

// A cell that others place too leaves for good.
void layoutDesign::deleteForUndo(cell* c) {
    if (undoList.cells[0]) {
        cellsLeaving({c});
        currentCell->deleteRefs(c);
        const QList<cell*> taken = takeOut(firstCell, {c});
        undoList.lists[0].restore += taken;
        cellsLeft({c});
        setModifyChanged();
        if (!taken.isEmpty()) return;
    }
    deleteCell(c);
}

void layoutDesign::keepNameForUndo(cell* renamed) {
    if (undoList.cells[0]) undoList.lists[0].rename.append({renamed, renamed->cellName});
}

// Cells leave the design: a snapshot that places one of them could not be restored any more.
void layoutDesign::forgetInHistory(const QSet<cell*>& going) {
    const auto uses = [&going](cell* c) {
        if (!c) return false;
        for (element* e : c->elements())
            if (going.contains(e->depend())) return true;
        return false;
    };
    for (undoHistory* history : histories())
        for (int i = 0; i < 20; ++i) {
            listChange& change = history->lists[i];
            if (uses(history->cells[i]) || std::any_of(change.restore.begin(), change.restore.end(), uses))
                return resetUndo();
            change.remove.removeIf([&going](cell* c) { return going.contains(c); });
            change.rename.removeIf([&going](const auto& named) { return going.contains(named.first); });
        }
}

// --- Macro runs ---

// Two contents of a cell that differ have the same number only by a chance of 2^-64. References count by their cell,
// except for the current one, which undo exchanges.
static std::size_t contentOf(cell* c, const cell* current) {
    std::size_t sum = qHash(c->cellName);
    const auto add = [&sum](auto... values) { sum = qHashMulti(sum, values...); };
    for (element* e : c->elements()) {
        const cell* placed = e->depend() == current ? nullptr : e->depend();
        add(e->layerNum, e->datatype, e->getWidth(), e->getCap(), e->isPolygon(), e->isPath(), quintptr(placed));
        const pointArray points = e->getPoints();
        sum = qHashBits(points.constData(), std::size_t(points.size()) * sizeof(QPoint), sum);
        if (e->isShape()) continue;
        const strans t = e->getTrans();
        add(e->getName(), t.angle, t.magnification, t.mirror_x, e->getNx(), e->getNy());
    }
    return sum;
}

void layoutDesign::beginUndoRun() {
    if (outer) return;
    prepareUndo();
    outer = outerHistory{std::exchange(undoList, {}), currentCell, {}};
    if (outer->undo.cells[0])
        for (cell* c : cellWalk(firstCell))
            if (c != currentCell) outer->others.insert(c, contentOf(c, currentCell));
    historyChanged();
}

bool layoutDesign::endUndoRun() {
    if (!outer) return true;
    clear(undoList);
    clear(redoList);
    outerHistory before = *std::exchange(outer, std::nullopt);
    QList<cell*> added;
    qsizetype unchanged = 0;
    for (cell* c : cellWalk(firstCell)) {
        const auto known = before.others.constFind(c);
        if (known != before.others.cend())
            unchanged += *known == contentOf(c, currentCell);
        else if (c != before.current)
            added << c;
    }
    const bool undoable = before.undo.cells[0] && currentCell == before.current && unchanged == before.others.size();
    if (undoable) {
        undoList = std::move(before.undo);
        for (cell* c : added) keepForUndo(c);
    } else {
        clear(before.undo);
    }
    historyChanged();
    return undoable;
}
