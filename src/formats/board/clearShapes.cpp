#include "formats/board/clearShapes.h"

#include "database/abortableJobs.h"
#include "database/bottomUp.h"
#include "database/cellEditing.h"
#include "fileio/copyBudget.h"
#include "geometry/boxIndex.h"
#include "geometry/outlineExtent.h"
#include "geometry/placing.h"

#include <new>
#include <optional>
#include <set>
#include <utility>

namespace {

class clearing {
 public:
    clearing(int darkLayer, int clearLayer) : dark{darkLayer, {}}, clear{clearLayer, {}} {}

    void cut(cell* c);            // after those that it places
    void takeOut(cell* c) const;  // the same way, when all are cut

 private:
    struct polarity {
        int layer;
        std::set<const cell*> cells;  // that show something on it

        bool has(element* e) const { return e->depend() ? cells.contains(e->depend()) : e->layerNum == layer; }
    };
    using nodes = std::vector<elementList*>;
    // What was drawn without a clear shape in between.
    struct run {
        int firstAfter;  // of the clear shapes
        nodes drawn;
        elementChain::owned rest;  // of those that lie near a clear shape
    };

    void sort(cell* c);
    std::set<int> findNear(run& r) const;
    void punch(run& r) const;

    polarity dark, clear;
    std::vector<run> runs;
    std::vector<element*> cleared;  // in their order
    std::optional<boxIndex> index;  // of them
};

QRect boxOf(const element& e) { return rectOf(paintedExtent(e)); }

double shapesIn(const element& e) {
    QPoint lower, upper;
    unsigned long long count = 0;
    e.paintInfo(&lower, &upper, &count);
    return double(count);
}

void clearing::sort(cell* c) {
    runs.clear();
    cleared.clear();
    nodes all;  // the newest comes first
    for (elementList* n = c->firstElement; n; n = n->nextElement) all.push_back(n);
    std::vector<QRect> boxes;
    for (; !all.empty(); all.pop_back()) {
        element* const e = all.back()->thisElement;
        if (clear.has(e)) {  // a cell may have both, and has cut its own shapes then
            cleared.push_back(e);
            boxes.push_back(boxOf(*e));
        }
        if (!dark.has(e)) continue;
        const int after = int(cleared.size());
        if (runs.empty() || runs.back().firstAfter != after) runs.push_back({after, {}, {}});
        runs.back().drawn.push_back(all.back());
    }
    if (!cleared.empty()) clear.cells.insert(c);
    if (!runs.empty()) dark.cells.insert(c);
    index.emplace(std::move(boxes));
}

void clearing::cut(cell* c) {
    sort(c);
    if (cleared.empty()) return;
    abortableJobs(runs.size(), 1, [this](std::size_t i) { punch(runs[i]); });
    for (run& r : runs) {
        for (elementList* n : r.drawn) emptyNode(n);
        c->addElements(r.rest.release());
    }
    c->clean();
}

// The cells that have only cleared are empty then.
void clearing::takeOut(cell* c) const {
    if (!clear.cells.contains(c)) return;
    deleteIf(c, [this](element* e) {
        const cell* placed = e->depend();
        return placed ? !placed->firstElement : e->layerNum == clear.layer;
    });
}

// Of what was drawn only that which may be cut stays in the run. Returns the shapes that may cut it.
std::set<int> clearing::findNear(run& r) const {
    std::set<int> later;
    std::erase_if(r.drawn, [&](const elementList* n) {
        bool isNear = false;
        index->search(boxOf(*n->thisElement), [&](int i) {
            if (i < r.firstAfter) return;
            isNear = true;
            later.insert(i);
        });
        return !isNear;
    });
    double shapes = 0;
    for (const elementList* n : r.drawn) shapes += shapesIn(*n->thisElement);
    for (int i : later) shapes += shapesIn(*cleared[i]);
    if (!copyBudget().grant(shapes, 200)) throw std::bad_alloc();
    return later;
}

// Whether a placed cell has a shape where one of the others is.
bool touches(element* reference, const std::vector<element*>& others, const boxIndex& index) {
    cell placed;
    placed.addElement(reference->copy());
    placed.selectAll();
    placed.flatAllSelect();
    for (element* e : placed.elements()) {
        bool found = false;
        index.search(boxOf(*e), [&](int i) { found = found || (*e && *others[i]); });
        if (found) return true;
    }
    return false;
}

// What isn't cut stays as it is; a placed cell that is gives way to its shapes.
void clearing::punch(run& r) const {
    cell work;
    for (int i : findNear(r)) work.addElement(cleared[i]->copy());
    work.selectAll();
    work.flatAllSelect();
    work.deleteLayer(dark.layer);
    std::vector<element*> shapes;
    std::vector<QRect> boxes;
    for (element* e : work.elements()) {
        shapes.push_back(e);
        boxes.push_back(boxOf(*e));
    }
    const boxIndex around(std::move(boxes));
    std::erase_if(r.drawn, [&](const elementList* n) {
        return n->thisElement->depend() && !touches(n->thisElement, shapes, around);
    });
    if (r.drawn.empty()) return;
    for (const elementList* n : r.drawn) work.addElement(n->thisElement->copy());
    work.punchWithSelection();
    r.rest.reset(std::exchange(work.firstElement, nullptr));
}

}  // namespace

void cutClearShapes(cell* top, int darkLayer, int clearLayer) {
    clearing work(darkLayer, clearLayer);
    bottomUp(top, [&work](cell* c) { work.cut(c); });
    bottomUp(top, [&work](cell* c) { work.takeOut(c); });
}
