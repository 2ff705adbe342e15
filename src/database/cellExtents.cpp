#include "database/perCell.h"
#include "geometry/extent.h"

#include <atomic>
#include <mutex>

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

static bool isMeasured(const cell* c) { return c->paintInfoState == 1 || c->paintInfoState == 2; }

// An element that was added meanwhile has reset the state: the next reader measures again.
static void finish(cell* c, quint8 state) {
    quint8 expected = measuring;
    c->paintInfoState.compare_exchange_strong(expected, state);
}

static void calculatePaintInfo(cell* c) {
    c->paintInfoState = measuring;
    extent box;
    unsigned long long shapes = 0;
    quint64 nodes = 0;
    for (elementList* node = c->firstElement; node; node = node->nextElement, nodes++)
        if (node->thisElement) node->thisElement->paintInfo(&box.lower, &box.upper, &shapes);
    c->defaultLayer = -2;
    write(c->paintMin, box.lower);
    write(c->paintMax, box.upper);
    write(c->shapeCount, quint64(shapes));
    write(c->nodeCount, nodes);
    finish(c, 1);
}

void cell::paintInfoCalc() {
    const std::lock_guard lock(paintInfoMutex);
    bottomUp(
        this, [this](cell* c) { return c == this || !isMeasured(c); }, calculatePaintInfo);
}

static void prepare(cell* c) {
    if (isMeasured(c)) return;
    const std::lock_guard lock(paintInfoMutex);
    if (!isMeasured(c)) c->paintInfoCalc();
}

static void calculateExactExtent(cell* c) {
    prepare(c);
    c->paintInfoState = measuring;
    extent box;
    for (element* e : c->elements()) {
        e->minimum(&box.lower);
        e->maximum(&box.upper);
    }
    write(c->paintMin, box.lower);
    write(c->paintMax, box.upper);
    finish(c, 2);
}

void cell::paintInfoMinMax() {
    const std::lock_guard lock(paintInfoMutex);
    bottomUp(
        this, [this](cell* c) { return c == this || c->paintInfoState != 2; }, calculateExactExtent);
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

void cell::minimumSelect(QPoint* p) {
    if (cannotLower(this, p)) return;
    for (element* e : elements()) e->minimumSelect(p);
}

void cell::maximumSelect(QPoint* p) {
    if (cannotRaise(this, p)) return;
    for (element* e : elements()) e->maximumSelect(p);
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
