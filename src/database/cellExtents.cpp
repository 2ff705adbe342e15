#include "database/grownExtent.h"
#include "database/hastyMeasures.h"
#include "database/perCell.h"
#include "database/knownRows.h"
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

// While a cell is measured others may read its old extent, and an element may be added.
static constexpr quint8 measuring = 3;
static constexpr quint8 grown = 4;

template <typename value>
static value read(value& shared) {
    return std::atomic_ref(shared).load(std::memory_order_relaxed);
}

template <typename value>
static void write(value& shared, value now) {
    std::atomic_ref(shared).store(now, std::memory_order_relaxed);
}

static std::atomic<unsigned> measuresSoFar = 0;
unsigned measuredCells() { return measuresSoFar; }

static thread_local const std::function<bool()>* hasty = nullptr;

hastyMeasures::hastyMeasures(std::function<bool()> s) : stops(std::move(s)) { hasty = &stops; }
hastyMeasures::~hastyMeasures() { hasty = nullptr; }

// Other threads may lose extents while cells are measured: these count as they were at the start.
static thread_local std::optional<unsigned> lostAtStart;
static unsigned lostSoFar() { return lostAtStart.value_or(extentState::lost()); }

bool cell::isExact() const { return paintInfoState == 2 && (!placesCells || lostBefore == lostSoFar()); }

static void prepare(cell* c) {
    if (c->isMeasured()) return;
    const std::lock_guard lock(paintInfoMutex);
    if (!c->isMeasured()) c->paintInfoCalc();
}

namespace {

// A cell that is being measured.
struct measured {
    extent box;
    unsigned long long shapes = 0;
    quint64 nodes = 0;
    bool placesCells = false, showsTexts = false;
    std::vector<element*> others;  // no shapes: references, whose cells answer first, and texts
    std::size_t next = 0;          // of them to look into
    bool isOpen = false;           // it has been, or waits for those cells

    void add(const measured& part) {
        box.add(part.box);
        shapes += part.shapes;
        nodes += part.nodes;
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
        if (e && e->isShape())
            add(e, exact);
        else if (e)
            others.push_back(e);
    }
};

using measures = std::unordered_map<cell*, measured>;

}  // namespace

static std::function<bool()> stops() { return hasty ? *hasty : std::function<bool()>(); }

// The shapes of a long cell are shared out to all threads. What has changed since the runs came into use is looked at.
static measured measureLong(cell* c, bool exact) {
    measured all;
    std::vector<chainPart> parts;
    const auto take = [&parts](const chainPart& part) { parts.push_back(part); };
    const auto add = [&all](const knownRows::row& r) {
        all.placesCells |= r->placesCells;
        all.showsTexts |= r->showsTexts;
        all.box.add(r->painted);
        all.shapes += r->shapes;
        all.nodes += quint64(r->elements());
    };
    if (exact)
        take({c->firstElement, nullptr});
    else
        knownRows::whileMeasuring(c).inOrder(take, add);
    std::mutex mutex;
    const auto measureRun = [&](int, const elementList* node, int count) {
        measured part;
        for (; count > 0; count--, node = node->nextElement) part.look(node, exact);
        const std::lock_guard lock(mutex);
        all.add(part);
    };
    inRuns(parts, measureRun, stops());
    return all;
}

// Short cells have one thread each. Those that have grown meanwhile may turn out to be long.
static void measureShapes(const std::vector<cell*>& cells, bool exact, measures* all) {
    constexpr quint64 few = 1024, many = 16384;
    std::vector<cell*> longOnes;
    std::vector<measures::value_type*> shortOnes;
    std::vector<chainPart> chains;
    for (cell* c : cells) {
        c->paintInfoState = measuring;
        if (c->nodeCount > many || c->rows.load()) {
            longOnes.push_back(c);
        } else if (c->firstElement) {
            shortOnes.push_back(&*all->find(c));
            chains.push_back({c->firstElement, nullptr, int(std::max(c->nodeCount, few))});
        }
    }
    const auto measureOne = [&](int number, const elementList* node, int) {
        measured& m = shortOnes[std::size_t(number)]->second;
        for (; node && m.nodes <= many; node = node->nextElement) m.look(node, exact);
    };
    inRuns(chains, measureOne, stops());
    for (const auto* one : shortOnes)
        if (one->second.nodes > many) longOnes.push_back(one->first);
    for (cell* c : longOnes) (*all)[c] = measureLong(c, exact);
}

static void finish(cell* c, measured& m, bool exact) {
    for (element* e : m.others) {
        m.add(e, exact);
        m.placesCells |= !e->isText();
        m.showsTexts |= !e->depend() || !e->depend()->isTextless();
    }
    c->placesCells = m.placesCells;
    c->showsTexts = m.showsTexts;
    write(c->paintMin, m.box.lower);
    write(c->paintMax, m.box.upper);
    if (!exact) {
        c->defaultLayer = -2;
        write(c->shapeCount, quint64(m.shapes));
        write(c->nodeCount, m.nodes);
    }
    measuresSoFar++;
    // An element that was added meanwhile has reset the state: the next reader measures again.
    c->lostBefore = lostSoFar();
    c->paintInfoState.replace(measuring, exact ? 2 : 1);
}

// Measures some cells and, before them, those below that need it.
static void measure(const std::vector<cell*>& tops, bool exact) {
    const auto isKnown = [exact](const cell* c) { return exact ? c->isExact() : c->isMeasured(); };
    const auto isStopped = [] { return hasty && (*hasty)(); };
    const QScopedValueRollback start(lostAtStart, std::optional(lostSoFar()));
    measures all;
    std::vector<cell*> level;
    const auto add = [&](cell* c) {
        if (all.try_emplace(c).second) level.push_back(c);
    };
    std::ranges::for_each(tops, add);
    while (!level.empty() && !isStopped()) {
        const std::vector<cell*> cells = std::exchange(level, {});
        if (exact) std::ranges::for_each(cells, prepare);
        measureShapes(cells, exact, &all);
        for (cell* c : cells)
            for (element* e : all[c].others)
                if (cell* below = e->depend(); below && !isKnown(below)) add(below);
    }
    std::vector<measures::value_type*> path;
    const auto open = [&](cell* c) {
        const auto found = all.find(c);
        if (found != all.end() && !std::exchange(found->second.isOpen, true)) path.push_back(&*found);
    };
    for (cell* top : tops) {
        open(top);
        while (!path.empty() && !isStopped()) {
            auto& [c, here] = *path.back();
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
    if (!paintInfoState.replace(grown, 2)) measure({this}, false);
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

grownExtent::grownExtent(cell* c) {
    const quint8 state = c->paintInfoState;
    const bool isKnown = state == 2 || state == grown;
    if (!isKnown || (c->placesCells && c->lostBefore != extentState::lost())) return;
    owner = c;
    first = c->firstElement;
}

bool grownExtent::isUnasked(const cell* c) { return c->paintInfoState == grown; }

void grownExtent::end() {
    const elementList* const node = owner ? owner->firstElement : nullptr;
    element* const e = node && node->nextElement == first ? node->thisElement : nullptr;
    cell* const placed = e ? e->depend() : nullptr;
    if (!e || (placed && !placed->isExact())) return;  // who asks measures that, too
    const std::lock_guard lock(paintInfoMutex);
    if (owner->paintInfoState != 0) return;  // measured meanwhile
    extent box{owner->paintMin, owner->paintMax}, painted;
    unsigned long long shapes = 0;
    e->minimum(&box.lower);
    e->maximum(&box.upper);
    e->paintInfo(&painted.lower, &painted.upper, &shapes);
    write(owner->paintMin, box.lower);
    write(owner->paintMax, box.upper);
    write(owner->shapeCount, owner->shapeCount + shapes);
    write(owner->nodeCount, owner->nodeCount + 1);
    owner->defaultLayer = -2;
    if (!e->isShape()) {
        if (!e->isText()) owner->placesCells = true;
        if (!placed || !placed->isTextless()) owner->showsTexts = true;
    }
    owner->lostBefore = extentState::lost();  // none below: the call has the design
    owner->paintInfoState.replace(0, grown);
}

extent cell::paintedExtent() {
    prepare(this);
    return {read(paintMin), read(paintMax)};
}

// Whether nothing in the cell can move the running extreme.
static bool cannotLower(cell* c, const QPoint* p) {
    prepare(c);
    const QPoint lower = read(c->paintMin);
    return lower.x() > p->x() && lower.y() > p->y();
}

static bool cannotRaise(cell* c, const QPoint* p) {
    prepare(c);
    const QPoint upper = read(c->paintMax);
    return upper.x() < p->x() && upper.y() < p->y();
}

void cell::minimum(QPoint* p) {
    if (cannotLower(this, p)) return;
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
    short layer = defaultLayer;
    if (layer <= -2) defaultLayer = layer = firstElement ? firstElement->getDefaultLayer() : -1;
    return layer;
}

static extent layerExtent(cell* c, int layer) {
    thread_local perCell<extent> extents;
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
