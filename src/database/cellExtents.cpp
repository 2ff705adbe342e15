#include "database/perCell.h"
#include "geometry/extent.h"

#include <mutex>

// Readers of a design may be the first to need an extent, several at a time.
static std::recursive_mutex paintInfoMutex;

static void calculatePaintInfo(cell* c) {
    extent box;
    unsigned long long shapes = 0;
    quint64 nodes = 0;
    for (elementList* node = c->firstElement; node; node = node->nextElement, nodes++)
        if (node->thisElement) node->thisElement->paintInfo(&box.lower, &box.upper, &shapes);
    c->defaultLayer = -2;
    c->paintMin = box.lower;
    c->paintMax = box.upper;
    c->shapeCount = shapes;
    c->nodeCount = nodes;
    c->paintInfoState = 1;
}

void cell::paintInfoCalc() {
    const std::lock_guard lock(paintInfoMutex);
    bottomUp(
        this, [this](cell* c) { return c == this || c->paintInfoState == 0; }, calculatePaintInfo);
}

static void prepare(cell* c) {
    if (c->paintInfoState != 0) return;
    const std::lock_guard lock(paintInfoMutex);
    if (c->paintInfoState == 0) c->paintInfoCalc();
}

static void calculateExactExtent(cell* c) {
    prepare(c);
    extent box;
    for (element* e : c->elements()) {
        e->minimum(&box.lower);
        e->maximum(&box.upper);
    }
    c->paintMin = box.lower;
    c->paintMax = box.upper;
    c->paintInfoState = 2;
}

void cell::paintInfoMinMax() {
    const std::lock_guard lock(paintInfoMutex);
    bottomUp(
        this, [this](cell* c) { return c == this || c->paintInfoState < 2; }, calculateExactExtent);
}

void cell::paintInfoGet(QPoint* lower, QPoint* upper, unsigned long long* count) {
    prepare(this);
    *lower = paintMin;
    *upper = paintMax;
    *count = shapeCount;
}

// Whether nothing in the cell can move the running extreme.
static bool cannotLower(cell* c, const QPoint* p) {
    prepare(c);
    return c->paintMin.x() > p->x() && c->paintMin.y() > p->y();
}

static bool cannotRaise(cell* c, const QPoint* p) {
    prepare(c);
    return c->paintMax.x() < p->x() && c->paintMax.y() < p->y();
}

void cell::minimum(QPoint* p) {
    if (cannotLower(this, p)) return;
    if (paintInfoState < 2) paintInfoMinMax();
    extent::lowerTo(p, paintMin);
}

void cell::maximum(QPoint* p) {
    if (cannotRaise(this, p)) return;
    if (paintInfoState < 2) paintInfoMinMax();
    extent::raiseTo(p, paintMax);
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
