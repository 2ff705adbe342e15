#include "database/hastyMeasures.h"
#include "database/perCell.h"
#include "database/restingRuns.h"
#include "geometry/extent.h"

#include <algorithm>
#include <atomic>
#include <iterator>
#include <mutex>
#include <unordered_set>
#include <vector>

// Readers of a design may be the first to need an extent, several at a time.
static std::recursive_mutex paintInfoMutex;

// While a cell is measured others may read its old extent, and an element may be added.
static constexpr quint8 measuring = 3;

template <typename value>
static value read(value& shared) {
    return std::atomic_ref(shared).load(std::memory_order_relaxed);
}

template <typename value>
static void write(value& shared, value now) {
    std::atomic_ref(shared).store(now, std::memory_order_relaxed);
}

static thread_local const std::function<bool()>* hasty = nullptr;

hastyMeasures::hastyMeasures(std::function<bool()> s) : stops(std::move(s)) { hasty = &stops; }
hastyMeasures::~hastyMeasures() { hasty = nullptr; }

static void prepare(cell* c) {
    if (c->isMeasured()) return;
    const std::lock_guard lock(paintInfoMutex);
    if (!c->isMeasured()) c->paintInfoCalc();
}

namespace {

// A cell that is being measured.
struct measured {
    cell* c;
    extent box;
    unsigned long long shapes = 0;
    quint64 nodes = 0;
    bool placesCells = false, showsTexts = false;
    std::vector<element*> others;  // no shapes: references, whose cells answer first, and texts
    std::size_t next = 0;          // of them to look into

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
};

}  // namespace

static measured measureShapes(cell* c, bool exact) {
    c->paintInfoState = measuring;
    measured all{c};
    std::vector<chainPart> parts;
    const auto take = [&parts](const chainPart& part) { parts.push_back(part); };
    if (exact)
        take({c->firstElement, nullptr});
    else
        inOrder(c->firstElement, restingRuns::knownOf(c), take, [&all](const restingRuns::run& r) {
            all.placesCells |= r.whole->placesCells;
            all.showsTexts |= r.whole->placesCells || r.whole->hasTexts;
            all.box.add(r.painted);
            all.shapes += r.shapes;
            all.nodes += r.elements;
        });
    std::mutex mutex;
    const auto measureRun = [&](int, elementList* node, int count) {
        measured part{c};
        part.nodes = count;
        for (; count > 0; count--, node = node->nextElement)
            if (element* e = node->thisElement) {
                if (e->isShape())
                    part.add(e, exact);
                else
                    part.others.push_back(e);
            }
        const std::lock_guard lock(mutex);
        all.add(part);
    };
    inRuns(parts, measureRun, hasty ? *hasty : std::function<bool()>());
    return all;
}

static void finish(measured& m, bool exact) {
    for (element* e : m.others) {
        m.add(e, exact);
        m.placesCells |= !e->isText();
        m.showsTexts |= !e->depend() || !e->depend()->isTextless();
    }
    m.c->placesCells = m.placesCells;
    m.c->showsTexts = m.showsTexts;
    write(m.c->paintMin, m.box.lower);
    write(m.c->paintMax, m.box.upper);
    if (!exact) {
        m.c->defaultLayer = -2;
        write(m.c->shapeCount, quint64(m.shapes));
        write(m.c->nodeCount, m.nodes);
    }
    // An element that was added meanwhile has reset the state: the next reader measures again.
    quint8 expected = measuring;
    m.c->paintInfoState.compare_exchange_strong(expected, exact ? 2 : 1);
}

// Measures a cell and, before it, those below that need it.
static void measure(cell* top, bool exact) {
    std::vector<measured> path;
    std::unordered_set<cell*> seen;
    const auto open = [&](cell* c) {
        if (!c || (c != top && (exact ? c->paintInfoState == 2 : c->isMeasured())) || !seen.insert(c).second) return;
        if (exact) prepare(c);
        path.push_back(measureShapes(c, exact));
    };
    open(top);
    while (!path.empty() && !(hasty && (*hasty)())) {
        measured& here = path.back();
        if (here.next < here.others.size()) {
            open(here.others[here.next++]->depend());
            continue;
        }
        finish(here, exact);
        path.pop_back();
    }
}

// Those of some cells, and below them, that place no others are measured side by side. Asked one by one, each thread
// would wait for the others.
static void measureLeaves(std::vector<cell*> open) {
    std::unordered_set<cell*> seen;
    std::vector<cell*> leaves;
    while (!open.empty()) {
        cell* const next = open.back();
        open.pop_back();
        if (next->paintInfoState == 2 || !seen.insert(next).second) continue;
        prepare(next);
        if (next->placesNothing())
            leaves.push_back(next);
        else
            std::ranges::copy(next->placedCells(), std::back_inserter(open));
    }
    const auto measureOne = [&leaves](int i, elementList*, int) {
        measured one = measureShapes(leaves[std::size_t(i)], true);
        finish(one, true);
    };
    const std::vector<chainPart> each(leaves.size(), {nullptr, nullptr, 1});
    inRuns(each, measureOne, hasty ? *hasty : std::function<bool()>());
}

void cell::paintInfoCalc() {
    const std::lock_guard lock(paintInfoMutex);
    measure(this, false);
}

void cell::paintInfoMinMax() {
    const std::lock_guard lock(paintInfoMutex);
    if (!placesNothing()) measureLeaves({this});
    measure(this, true);
}

void cell::paintInfoGet(QPoint* lower, QPoint* upper, unsigned long long* count) {
    prepare(this);
    *lower = read(paintMin);
    *upper = read(paintMax);
    *count = read(shapeCount);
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
    if (paintInfoState != 2) paintInfoMinMax();
    extent::lowerTo(p, read(paintMin));
}

void cell::maximum(QPoint* p) {
    if (cannotRaise(this, p)) return;
    if (paintInfoState != 2) paintInfoMinMax();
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
    inRuns(restingRuns::between(c), [&](int, elementList* node, int count) {
        QPoint best = known;
        std::vector<element*> own;
        for (; count > 0; count--, node = node->nextElement) {
            element* const e = node->thisElement;
            const cell* const placed = e && e->select ? e->depend() : nullptr;
            if (placed && placed->paintInfoState != 2)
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
    measureLeaves(placed);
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
