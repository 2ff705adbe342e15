/*
 * Measures the extents and shape counts of cells and keeps them with a proof by which later
 * queries tell whether they still hold. When the proof fails, grow() tries to add a few new
 * elements to the old result. Otherwise measure() gathers shapes level by level downwards and then
 * finishes cells from the bottom up, so that a reference finds its cell measured. The painted
 * extent comes first, and the exact one builds on its proof. Measuring runs under one recursive
 * mutex, which prepare() may take again from within, while queries read the kept values as
 * atomics.
 */
#include "database/cellEditing.h"
#include "database/hastyMeasures.h"
#include "database/knownRows.h"
#include "database/perCell.h"
#include "database/workContext.h"
#include "geometry/extent.h"

#include <QScopedValueRollback>

#include <algorithm>
#include <atomic>
#include <mutex>
#include <optional>
#include <unordered_map>
#include <utility>
#include <vector>

// Readers of a design may be the first to need an extent, several at a time.
static std::recursive_mutex paintInfoMutex;

// A query may read while another thread measures. The atomic access keeps x and y of a point
// together, but relaxed order promises nothing between two separate values.
template <typename value>
static value read(value& shared) {
    return std::atomic_ref(shared).load(std::memory_order_relaxed);
}

template <typename value>
static void write(value& shared, value now) {
    std::atomic_ref(shared).store(now, std::memory_order_relaxed);
}

// Puts its question in place of the previous one, which the destructor restores. Nested objects
// must therefore end in reverse order, and since a pointer to the member is handed out, the object
// has to stay where it is.
hastyMeasures::hastyMeasures(std::function<bool()> s)
    : stops(std::move(s)), outer(std::exchange(workContext::own.hasty, &stops)) {}
hastyMeasures::~hastyMeasures() { workContext::own.hasty = outer; }

// By what a cell knows that its extent is still true.
struct extentProof {
    changeMarks::watch memory;  // where its elements lie, but for those in rows
    std::vector<std::shared_ptr<const knownRows::measured>> rows;
    struct placed {
        const cell* which;
        // The numbers that the placed cell had when the proof was made. know() renews measured at
        // each measuring, but shown only if the painted result differs.
        unsigned shown, measured;
    };
    std::vector<placed> cells;
    std::tuple<QPoint, QPoint, quint64, bool> painted;  // to tell whether it shows something else
    std::shared_ptr<const extentProof> others;          // of what was there before it has grown

    // A cell below that was measured anew with the same painted result leaves a painted proof
    // true. An exact proof fails then, because the exact extent may differ although the painted
    // one doesn't.
    bool isTrue(bool exact) const {
        const auto isSame = [exact](const placed& p) {
            return p.which->isMeasured() && p.which->shown == p.shown && (!exact || p.which->measured == p.measured);
        };
        const auto isTrueRow = [](const auto& r) { return r->isTrue(); };
        return memory.isTrue() && std::ranges::all_of(rows, isTrueRow) && std::ranges::all_of(cells, isSame) &&
               (!others || others->isTrue(exact));
    }
};

void cell::letAboveSee() const {
    // addPlaced() sets countedBy when it enters the cell in a proof. While it is zero, no cell
    // above rests on this one.
    if (countedBy == 0) return;
    changeMarks::see(&firstElement);
    changeMarks::begin();  // or the mark could be one from before
}

// A hierarchy may be deeper than the stack: then its lower part is measured anew.
bool cell::isExtentTrue() const {
    static thread_local int depth = 0;
    static thread_local changeMarks::time now;
    constexpr int deepest = 500;
    const QScopedValueRollback below(depth, depth + 1);
    // Taken once by the outermost call, before anything is checked, and shared by the nested ones.
    // A change made during the check is then later than provenAt.
    if (depth == 1) now = changeMarks::begin();
    letAboveSee();
    const std::shared_ptr<const extentProof> known = extentKnownBy;
    // Elements added in front show as a firstElement that differs from measuredFrom. At the depth
    // limit the answer is false even if the extent still holds, which costs a new measuring but
    // gives no wrong result.
    if (depth == deepest || measuredFrom != firstElement || !known || !known->isTrue(paintInfoState == 2)) return false;
    provenAt = now;
    return true;
}

static void prepare(cell* c) {
    if (c->isMeasured()) return;
    const std::lock_guard lock(paintInfoMutex);
    // Asked again under the lock, as another thread may have measured the cell while this one
    // waited.
    if (!c->isMeasured()) c->paintInfoCalc();
}

namespace {

// A cell that is being measured.
struct measured {
    changeMarks::time begun = changeMarks::begin();
    extent box;
    unsigned long long shapes = 0;
    quint64 nodes = 0;
    bool placesCells = false, showsTexts = false;
    const elementList* first = nullptr;
    changeMarks::watch memory;
    std::vector<std::shared_ptr<const knownRows::measured>> rows;
    std::vector<element*> others;  // no shapes: references, whose cells answer first, and texts
    std::size_t next = 0;          // of them to look into
    bool isOpen = false;           // it has been, or waits for those cells

    // Joins what one run has found. Rows and the two flags are left out because look() doesn't set
    // them.
    void add(const measured& part) {
        box.add(part.box);
        shapes += part.shapes;
        nodes += part.nodes;
        memory.add(part.memory);
        others.insert(others.end(), part.others.begin(), part.others.end());
    }
    void add(element* e, bool exact) {
        if (exact) {
            e->minimum(&box.lower);
            e->maximum(&box.upper);
        } else {
            e->paintInfo(&box.lower, &box.upper, &shapes);
        }
    }
    void look(const elementList* node, bool exact) {
        nodes++;
        element* const e = node->thisElement;
        // An exact pass watches no memory, since finish() copies the watch from the painted proof.
        if (!exact) {
            memory.add(node, sizeof *node);
            if (e) memory.add(e, shapeMemory::largest);
        }
        // An empty node counts as a node but adds nothing else. References and texts are put off
        // until finish().
        if (e && e->isShape())
            add(e, exact);
        else if (e)
            others.push_back(e);
    }
};

using measures = std::unordered_map<cell*, measured>;

}  // namespace

static std::function<bool()> stops() {
    const auto* hasty = workContext::own.hasty;
    return hasty ? *hasty : std::function<bool()>();
}

// The shapes of a long cell are shared out to all threads. Only what lies in no row is looked at.
static measured measureLong(cell* c, bool exact) {
    measured all;
    std::vector<chainPart> parts;
    const auto take = [&parts](const chainPart& part) { parts.push_back(part); };
    const auto add = [&all](const knownRows::row& r) {
        all.rows.push_back(r.was);
        all.placesCells |= r->placesCells;
        all.showsTexts |= r->showsTexts;
        all.box.add(r->painted);
        all.shapes += r->shapes;
        all.nodes += quint64(r->elements());
    };
    // Rows contribute their painted extent here, so an exact pass has to walk the whole chain.
    if (exact)
        take({c->firstElement, nullptr});
    else
        knownRows::whileMeasuring(c).inOrder(take, add);
    std::mutex mutex;
    const auto measureRun = [&](int, const elementList* node, int count) {
        measured part;
        for (; count > 0; count--, node = node->nextElement) part.look(node, exact);
        // Each run fills a part of its own and takes the lock once, to join it.
        const std::lock_guard lock(mutex);
        all.add(part);
    };
    inRuns(parts, measureRun, stops());
    return all;
}

// Short cells have one thread each. Those that have grown meanwhile may turn out to be long.
static void measureShapes(const std::vector<cell*>& cells, bool exact, measures* all) {
    // A cell that has never been counted is taken to have few nodes. Ten such cells make 10240,
    // below many, and stay on this thread; twenty make 20480 and are shared out.
    constexpr quint64 few = 1024, many = 16384;
    std::vector<cell*> longOnes;
    std::vector<measures::value_type*> shortOnes;
    std::vector<chainPart> chains;
    quint64 nodes = 0;  // as far as they have been counted
    for (cell* c : cells) {
        (*all)[c].first = c->firstElement;
        if (c->nodeCount > many || c->rows.load()) {
            longOnes.push_back(c);
        } else if (c->firstElement) {
            // Pointers to entries of an unordered_map outlive later insertions, so they can be
            // kept here.
            shortOnes.push_back(&*all->find(c));
            chains.push_back({c->firstElement, nullptr, int(std::max(c->nodeCount, few))});
            nodes += c->nodeCount ? c->nodeCount : few;
        }
    }
    const auto measureOne = [&](int number, const elementList* node, int) {
        measured& m = shortOnes[std::size_t(number)]->second;
        // Gives up once 16385 nodes have been looked at, because the chain then counts as long.
        for (; node && m.nodes <= many; node = node->nextElement) m.look(node, exact);
    };
    if (nodes < many)  // other threads would come too late
        for (std::size_t i = 0; i < chains.size(); i++) measureOne(int(i), chains[i].first, 0);
    else
        inRuns(chains, measureOne, stops());
    // What was gathered for such a cell is incomplete; the assignment below replaces it as a
    // whole.
    for (const auto* one : shortOnes)
        if (one->second.nodes > many) longOnes.push_back(one->first);
    for (cell* c : longOnes) {
        // The head from before the measuring has to survive the assignment. Elements put in front
        // meanwhile then show up as a difference from measuredFrom.
        const elementList* const first = (*all)[c].first;
        ((*all)[c] = measureLong(c, exact)).first = first;
    }
}

static unsigned numbers = 0;  // of measures

// False: one of them has grown meanwhile.
static bool addPlaced(const std::vector<element*>& elements, std::vector<extentProof::placed>* cells) {
    // With a fresh number for each call, countedBy tells whether a cell is in this list already: a
    // thousand references to one cell give one entry.
    const unsigned number = ++numbers;
    bool areTrue = true;
    for (element* e : elements) {
        cell* const p = e->depend();
        if (!p || p->countedBy.exchange(number) == number) continue;
        p->letAboveSee();
        cells->push_back({p, p->shown, p->measured});
        // A placed cell with a new head has grown since it was measured, so the result above it
        // can't count as true.
        areTrue &= p->measuredFrom == p->firstElement;
    }
    return areTrue;
}

// The state is 0 for an extent not to be relied on, 1 for a painted one and 2 for an exact one.
static void know(cell* c, std::shared_ptr<extentProof> by, changeMarks::time begun, int state) {
    // Keeping the number when the same is painted lets the proofs of the cells above stay true, so
    // that they needn't be measured again.
    if (const std::shared_ptr<const extentProof> before = c->extentKnownBy; !before || before->painted != by->painted)
        c->shown = ++numbers;
    c->measured = ++numbers;
    c->extentKnownBy = std::move(by);
    c->provenAt = begun;  // others may have added elements since
    c->letAboveSee();
    c->paintInfoState = quint8(state);
}

static void finish(cell* c, measured& m, bool exact) {
    for (element* e : m.others) {
        m.add(e, exact);
        m.placesCells |= !e->isText();
        // An element without a cell counts as showing text, and a reference does so unless its
        // cell is textless.
        m.showsTexts |= !e->depend() || !e->depend()->isTextless();
    }
    c->placesCells = m.placesCells;
    c->showsTexts = m.showsTexts;
    write(c->paintMin, m.box.lower);
    write(c->paintMax, m.box.upper);
    // The exact extent only adds to what proves the painted one.
    auto now = exact ? std::make_shared<extentProof>(*c->extentKnownBy.load()) : std::make_shared<extentProof>();
    // An exact pass keeps the counts, the watched memory and the painted result of the proof it
    // copied. That is why measure() prepares the cells first.
    if (!exact) {
        // Any value from -2 down makes knownDefaultLayer() look again.
        c->defaultLayer = -2;
        write(c->shapeCount, quint64(m.shapes));
        write(c->nodeCount, m.nodes);
        m.memory.close();
        now->memory = std::move(m.memory);
        now->rows = std::move(m.rows);
        now->painted = {m.box.lower, m.box.upper, m.shapes, m.showsTexts};
    }
    // Listed anew even for an exact pass: cells below may have got new numbers when they were made
    // exact, and the copied ones would fail at once.
    now->cells.clear();
    const bool isTrue = addPlaced(m.others, &now->cells);
    c->measuredFrom = m.first;
    know(c, std::move(now), m.begun, !isTrue ? 0 : exact ? 2 : 1);
}

// Scripts add elements by the thousand, and may ask after each. False: more than a few new ones has changed.
static bool grow(cell* c) {
    constexpr std::size_t few = 64;
    const changeMarks::time begun = changeMarks::begin();
    const int state = c->paintInfoState;
    const elementList* const first = c->firstElement;
    std::vector<element*> added;
    extentProof more;
    const elementList* node = first;
    // Walks from the new head to the one measured last. With 64 new elements the walk ends at
    // measuredFrom and succeeds; with 65 it stops one short, and the cell is measured as a whole.
    for (; node && node != c->measuredFrom && added.size() < few; node = node->nextElement) {
        element* const e = node->thisElement;
        // A placed cell must be known at least as well as this one, or its share couldn't be added
        // without measuring.
        if (!e || (e->depend() && !(state == 2 ? e->depend()->isExact() : e->depend()->isMeasured()))) return false;
        added.push_back(e);
        more.memory.add(node, sizeof *node);
        more.memory.add(e, shapeMemory::largest);
    }
    const std::shared_ptr<const extentProof> known = c->extentKnownBy;
    // All reasons to give up come before the first write, so the cell is unchanged when this
    // returns false. The old part must still be true, since its extent is taken over unseen.
    if (state == 0 || !known || added.empty() || node != c->measuredFrom || !known->isTrue(state == 2)) return false;
    // In state 2 the cell's own fields hold the exact extent, so the painted one has to come from
    // the proof. Both are then extended side by side.
    extent box{c->paintMin, c->paintMax}, painted{std::get<0>(known->painted), std::get<1>(known->painted)};
    quint64 shapes = std::get<2>(known->painted);
    for (element* e : added) {
        unsigned long long own = 0;
        e->paintInfo(&painted.lower, &painted.upper, &own);
        shapes += own;
        if (state == 2) {
            e->minimum(&box.lower);
            e->maximum(&box.upper);
        }
        if (isReference(e)) c->placesCells = true;
        if (e->isText() || (e->depend() && !e->depend()->isTextless())) c->showsTexts = true;
    }
    if (state == 1) box = painted;
    write(c->paintMin, box.lower);
    write(c->paintMax, box.upper);
    write(c->shapeCount, shapes);
    write(c->nodeCount, c->nodeCount + added.size());
    c->defaultLayer = -2;
    const bool isTrue = addPlaced(added, &more.cells);
    more.memory.close();
    // The first growth puts a small proof on top of the large one, which it refers to as others.
    // Later growths copy and extend the small one where its memory allows, instead of lengthening
    // the chain of proofs each time.
    const bool joins = known->others && known->memory.mayGrowBy(more.memory);
    auto now = std::make_shared<extentProof>(joins ? *known : extentProof());
    now->memory.add(more.memory);
    now->memory.close();
    now->cells.insert(now->cells.end(), more.cells.begin(), more.cells.end());
    if (!joins) now->others = known;
    now->painted = {painted.lower, painted.upper, shapes, c->showsTexts};
    c->measuredFrom = first;
    know(c, std::move(now), begun, isTrue ? state : 0);
    return true;
}

// Measures some cells and, before them, those below that need it.
static void measure(const std::vector<cell*>& tops, bool exact) {
    const auto isKnown = [exact](const cell* c) { return exact ? c->isExact() : c->isMeasured(); };
    const auto isStopped = [hasty = workContext::own.hasty] { return hasty && (*hasty)(); };
    measures all;
    std::vector<cell*> level;
    const auto add = [&](cell* c) {
        // A cell gets in once, however often it is placed, so shared cells aren't measured twice
        // and a cycle can't keep the loop going.
        if (all.try_emplace(c).second) level.push_back(c);
    };
    std::ranges::for_each(tops, add);
    while (!level.empty() && !isStopped()) {
        const std::vector<cell*> cells = std::exchange(level, {});
        // The exact proof is made from the painted one, which must therefore exist.
        if (exact) std::ranges::for_each(cells, prepare);
        measureShapes(cells, exact, &all);
        // add() may insert into the map meanwhile, but its entries stay in place, and so does the
        // list being walked.
        for (cell* c : cells)
            for (element* e : all[c].others)
                if (cell* below = e->depend(); below && !isKnown(below)) add(below);
    }
    // A stack of its own in place of recursion, so that the depth of the hierarchy isn't limited
    // by the thread's stack.
    std::vector<measures::value_type*> path;
    const auto open = [&](cell* c) {
        const auto found = all.find(c);
        // Setting isOpen on entry keeps a cell from being opened twice, also when it lies below
        // itself.
        if (found != all.end() && !std::exchange(found->second.isOpen, true)) path.push_back(&*found);
    };
    for (cell* top : tops) {
        open(top);
        // When the work is stopped, cells still on the path aren't finished and get no result from
        // this pass.
        while (!path.empty() && !isStopped()) {
            auto& [c, here] = *path.back();
            // Looks into one placed cell per round. The cell is finished when none is left, hence
            // after those below it.
            if (here.next < here.others.size()) {
                cell* const below = here.others[here.next++]->depend();
                if (below && !isKnown(below)) open(below);
                continue;
            }
            finish(c, here, exact);
            path.pop_back();
        }
    }
}

void cell::paintInfoCalc() {
    const std::lock_guard lock(paintInfoMutex);
    if (!grow(this)) measure({this}, false);
}

void cell::paintInfoMinMax() {
    const std::lock_guard lock(paintInfoMutex);
    measure({this}, true);
}

void cell::paintInfoGet(QPoint* lower, QPoint* upper, unsigned long long* count) {
    prepare(this);
    *lower = read(paintMin);
    *upper = read(paintMax);
    *count = read(shapeCount);
}

extent cell::paintedExtent() {
    prepare(this);
    return {read(paintMin), read(paintMax)};
}

// Whether nothing in the cell can move the running extreme.
static bool cannotLower(cell* c, const QPoint* p) {
    prepare(c);
    const QPoint lower = read(c->paintMin);
    // Both coordinates must lie strictly beyond. For p at (0, 0), a lower corner of (1, 1) rules
    // the cell out, while (1, -3) doesn't.
    return lower.x() > p->x() && lower.y() > p->y();
}

static bool cannotRaise(cell* c, const QPoint* p) {
    prepare(c);
    const QPoint upper = read(c->paintMax);
    return upper.x() < p->x() && upper.y() < p->y();
}

void cell::minimum(QPoint* p) {
    if (cannotLower(this, p)) return;
    // An exact extent that prepare() has just grown stays exact, so no full measuring follows.
    if (!isExact()) paintInfoMinMax();
    extent::lowerTo(p, read(paintMin));
}

void cell::maximum(QPoint* p) {
    if (cannotRaise(this, p)) return;
    if (!isExact()) paintInfoMinMax();
    extent::raiseTo(p, read(paintMax));
}

// Another thread may reset it at any time.
short cell::knownDefaultLayer() {
    // Works on a copy, so that a reset by another thread between the test and the return doesn't
    // reach the caller. An empty cell has -1, which differs from the mark for unknown.
    short layer = defaultLayer;
    if (layer <= -2) defaultLayer = layer = firstElement ? firstElement->getDefaultLayer() : -1;
    return layer;
}

static extent layerExtent(cell* c, int layer) {
    thread_local perCell<extent> extents;
    // One walk gathers both corners, as minimumLayer() and maximumLayer() ask with the same cell
    // and layer. Each thread has its own table and needs no lock for it.
    return extents.ask(c, layer, [layer](cell* below) {
        extent box;
        for (element* e : below->elements()) {
            e->minimumLayer(layer, &box.lower);
            e->maximumLayer(layer, &box.upper);
        }
        return box;
    });
}

void cell::minimumLayer(int layer, QPoint* p) {
    if (!cannotLower(this, p)) extent::lowerTo(p, layerExtent(this, layer).lower);
}

void cell::maximumLayer(int layer, QPoint* p) {
    if (!cannotRaise(this, p)) extent::raiseTo(p, layerExtent(this, layer).upper);
}

// References to cells that have to be measured answer when all of these have been.
static void askAll(cell* c, void (element::*ask)(QPoint*), void (*join)(QPoint*, QPoint), QPoint* p) {
    const QPoint known = *p;
    std::vector<element*> waiting;
    std::mutex mutex;
    inRuns(knownRows(c).awake(), [&](int, elementList* node, int count) {
        QPoint best = known;
        std::vector<element*> own;
        for (; count > 0; count--, node = node->nextElement) {
            element* const e = node->thisElement;
            const cell* const placed = e && e->select ? e->depend() : nullptr;
            // Put off so that one call of measure() takes all these cells together, instead of
            // runs starting to measure one by one.
            if (placed && !placed->isExact())
                own.push_back(e);
            else if (e)
                (e->*ask)(&best);
        }
        const std::lock_guard lock(mutex);
        join(p, best);
        waiting.insert(waiting.end(), own.begin(), own.end());
    });
    if (waiting.empty()) return;
    std::vector<cell*> placed;
    for (element* e : waiting) placed.push_back(e->depend());
    // measure() expects its caller to hold this lock.
    const std::lock_guard lock(paintInfoMutex);
    measure(placed, true);
    for (element* e : waiting) (e->*ask)(p);
}

void cell::minimumSelect(QPoint* p) {
    if (!cannotLower(this, p)) askAll(this, &element::minimumSelect, extent::lowerTo, p);
}

void cell::maximumSelect(QPoint* p) {
    if (!cannotRaise(this, p)) askAll(this, &element::maximumSelect, extent::raiseTo, p);
}

// --- the same from the far end of the integers

template <class Query>
static QPoint lowest(Query query) {
    // If nothing lowers it, as in an empty cell, the caller gets this start value back and not a
    // place in the cell.
    QPoint p = extent().lower;
    query(&p);
    return p;
}

template <class Query>
static QPoint highest(Query query) {
    QPoint p = extent().upper;
    query(&p);
    return p;
}

QPoint cell::minimum() {
    return lowest([this](QPoint* p) { minimum(p); });
}

QPoint cell::maximum() {
    return highest([this](QPoint* p) { maximum(p); });
}

QPoint cell::minimumLayer(int layer) {
    return lowest([&](QPoint* p) { minimumLayer(layer, p); });
}

QPoint cell::maximumLayer(int layer) {
    return highest([&](QPoint* p) { maximumLayer(layer, p); });
}
