/*
 * Turns a cell hierarchy into groups, one for each way a cell is turned, that can be searched,
 * flattened or given other shapes. add() and addReference() call each other downwards: whole units
 * of a move go into the array, while the rest stays in the matrix and is part of the key, so
 * equally turned places share a group. A group joins `all` after those it uses, which lets one
 * pass handle them from the bottom up. Shapes and arrays point into the lists `turns` and `all`,
 * whose nodes keep their addresses.
 */
#include "boolmw/layerTree.h"

#include "boolmw/nesting.h"
#include "boolmw/parallelJobs.h"
#include "database/cell.h"
#include "database/reference.h"
#include "geometry/cleanRectangle.h"
#include "geometry/outlineExtent.h"
#include "geometry/placing.h"
#include "setup/system.h"

#include <bit>
#include <new>

namespace {

bool isWhole(double v) { return std::abs(v - std::round(v)) < 1e-9; }

// Splits a move into whole units, which it returns, and the rest, which stays in the matrix.
QPoint takeMove(affine* m) {
    // Floor keeps the rest from 0 up to 1: 7.25 gives 7 and 0.25, -2.25 gives -3 and 0.75. The
    // small addend makes 4.9999999999 count as 5. A whole move leaves exactly 0, since the keys of
    // groups are compared without tolerance.
    const QPoint whole(saturate(std::floor(m->dx + 1e-9)), saturate(std::floor(m->dy + 1e-9)));
    const auto rest = [](double v, int taken) { return isWhole(v) ? 0 : v - taken; };
    m->dx = rest(m->dx, whole.x());
    m->dy = rest(m->dy, whole.y());
    return whole;
}

// A step of an array, as the top cell sees it; false when it isn't whole there.
bool mapStep(const affine& m, QPoint step, QPoint* mapped) {
    // A step is a difference, so dx and dy play no part. Turned by 45 degrees, (10, 0) becomes
    // about (7.07, 7.07), which isn't whole.
    const double x = m.m11 * step.x() + m.m21 * step.y(), y = m.m12 * step.x() + m.m22 * step.y();
    *mapped = QPoint(roundUp(x), roundUp(y));
    return isWhole(x) && isWhole(y);
}

bool isSquare(const affine& m) { return (m.m12 == 0 && m.m21 == 0) || (m.m11 == 0 && m.m22 == 0); }

bool leavesInPlace(const affine& m) {
    return m.m11 == 1 && m.m22 == 1 && m.m12 == 0 && m.m21 == 0 && m.dx == 0 && m.dy == 0;
}

}  // namespace

bool layerTree::turned::operator==(const turned& o) const {
    return source == o.source && asDrawn == o.asDrawn && matrix.m11 == o.matrix.m11 && matrix.m12 == o.matrix.m12 &&
           matrix.m21 == o.matrix.m21 && matrix.m22 == o.matrix.m22 && matrix.dx == o.matrix.dx &&
           matrix.dy == o.matrix.dy;
}

std::size_t layerTree::turnedHash::operator()(const turned& t) const {
    std::uint64_t h = std::uint64_t(reinterpret_cast<std::uintptr_t>(t.source)) + t.asDrawn;
    for (double v : {t.matrix.m11, t.matrix.m12, t.matrix.m21, t.matrix.m22, t.matrix.dx, t.matrix.dy})
        h = (h ^ std::bit_cast<std::uint64_t>(v + 0.0)) * 0x9E3779B97F4A7C15u;  // + 0.0: there are two zeros
    return std::size_t(h ^ (h >> 32));
}

static std::size_t mixed(std::initializer_list<std::uint64_t> values) {
    std::uint64_t h = 0;
    // Shifts bind tighter than ^, so it is the old h, shifted, that is mixed into the product.
    for (std::uint64_t v : values) h = (h ^ v) * 0x9E3779B97F4A7C15u ^ h >> 29;
    return std::size_t(h ^ h >> 32);
}
// Each half is cut to 32 bits first; otherwise a negative y would fill the half of x with ones.
// (1, -1) gives 0x1FFFFFFFF.
static std::uint64_t number(QPoint p) { return std::uint64_t(std::uint32_t(p.x())) << 32 | std::uint32_t(p.y()); }
static std::uint64_t number(const void* p) { return std::uint64_t(reinterpret_cast<std::uintptr_t>(p)); }

std::size_t layerTree::hash::operator()(const neighbours& n) const {
    return mixed({number(n.a), number(n.b), number(n.offset)});
}
std::size_t layerTree::hash::operator()(const place& p) const { return mixed({number(p.s), number(p.at)}); }

std::unique_ptr<element> layerTree::shape::copyAt(QPoint at) const {
    if (asDrawn && at.isNull()) return std::unique_ptr<element>(source->copy());
    std::unique_ptr<element> copy(source->isBox() ? source->convertToPolygon() : source->copy());
    // A copy, because all shapes of a group share the matrix that `placed` points to.
    strans there = *placed;
    there.matrix.dx += at.x();
    there.matrix.dy += at.y();
    copy->map(there);
    return copy;
}

QRect layerTree::shape::boxAt(QPoint at) const { return rectOf(moved(box, at)); }

QRect layerTree::everywhere() {
    constexpr int low = std::numeric_limits<int>::min(), high = std::numeric_limits<int>::max();
    return rectangle::make(low, low, high, high);
}

const boxIndex& layerTree::group::index() const {
    if (built) return *built;
    std::vector<QRect> boxes;
    // Numbers below shapes.size() are shapes, the others arrays: with 3 shapes, 4 is arrays[1].
    // each() relies on this, so a change of either vector needs forgetIndex(). Nothing locks
    // `built`, hence buildIndexes() before threads search.
    boxes.reserve(shapes.size() + arrays.size());
    for (const shape& s : shapes) boxes.push_back(rectOf(s.box));
    for (const array& a : arrays) boxes.push_back(rectOf(a.box));
    built = std::make_unique<boxIndex>(std::move(boxes), abortCheck::now, parallelParts);
    return *built;
}

// The top group stands last, and nothing uses it.
void layerTree::setRoot(group g) {
    for (const shape& s : g.shapes) g.box.add(s.box);
    for (const array& a : g.arrays) g.box.add(a.box);
    root = &all.emplace_back(std::move(g));
}

void layerTree::replaceShapes(shapeLists lists) {
    // Used groups come first, so their new boxes and counts are ready when an array needs them. 2
    // shapes and 3 by 2 places of a group with 5 make 32. A group without an entry in `lists`
    // loses its shapes, and arrays of emptied groups go.
    for (group& g : all) {
        g.shapes = std::move(lists[&g]);
        g.forgetIndex();
        g.box = {};
        g.count = g.shapes.size();
        for (const shape& s : g.shapes) g.box.add(s.box);
        std::erase_if(g.arrays, [](const array& a) { return a.used->count == 0; });
        for (array& a : g.arrays) {
            a.box = a.places.around(a.used->box);
            g.box.add(a.box);
            g.count += a.used->count * a.places.count();
        }
    }
}

layerTree::shape layerTree::shapeOf(element* polygon, short layer) {
    // Calls in a row share one matrix that moves nothing. The shape keeps the bare pointer to the
    // polygon, which must outlive it.
    if (turns.empty() || !leavesInPlace(turns.back().matrix)) turns.emplace_back();
    const extent box = outlineExtent(*polygon);
    pointArray ring = polygon->getPoints();
    return {polygon, &turns.back(), box, layer, cleanRectangle(ring), true, false};
}

void layerTree::buildIndexes() const {
    std::vector<const group*> each;
    for (const group& g : all) each.push_back(&g);
    parallelJobs(int(each.size()), system::getProcessors(), [&](int i) { each[i]->index(); });
}

layerTree::layerTree(cell* top, const std::vector<int>& layerNumbers, filter leaveOut)
    : layers(layerNumbers), isLeftOut(std::move(leaveOut)) {
    root = add(top, strans(), true);
    // of() finds nothing in a tree of a single cell; the constructor for many keeps the map for
    // it.
    known.clear();
}

layerTree::layerTree(const std::vector<cell*>& cells, const std::vector<int>& layerNumbers, filter leaveOut)
    : layers(layerNumbers), isLeftOut(std::move(leaveOut)) {
    for (cell* c : cells) root = add(c, strans(), false);
}

const layerTree::group* layerTree::of(cell* c) const {
    const auto found = known.find({c, affine(), false});
    return found == known.end() ? nullptr : found->second;
}

layerTree::group* layerTree::add(cell* c, const strans& placed, bool asDrawn) {
    const turned key{c, placed.matrix, asDrawn};
    if (const auto found = known.find(key); found != known.end()) return found->second;
    const nesting level(&depth);
    known[key] = nullptr;  // a cell that holds itself is not entered again
    const strans* turn = &turns.emplace_back(placed);
    group g;
    g.source = c;
    const bool square = isSquare(placed.matrix);
    for (element* e : c->elements()) {
        check();
        if (e->depend()) {
            addReference(g, e, placed, asDrawn);
            continue;
        }
        // The loop goes on after a match, so a layer asked for twice gives the element a shape
        // under each of its numbers.
        for (std::size_t layer = 0; layer < layers.size(); layer++) {
            if (e->layerNum != layers[layer]) continue;
            extent box = outlineExtent(*e);
            if (box.isEmpty()) continue;
            if (!asDrawn) box = placedBox(box, placed.matrix);
            const bool solid = e->isBox() || e->isPolygon() || (e->isPath() && e->getWidth() > 0);
            g.shapes.push_back({e, turn, box, short(layer), e->isBox() && square, solid, asDrawn});
            g.box.add(box);
        }
    }
    g.count += g.shapes.size();
    return known[key] = &all.emplace_back(std::move(g));
}

void layerTree::addReference(group& g, element* e, const strans& placed, bool asDrawn) {
    auto* r = static_cast<reference*>(e);
    const lattice places = r->places();
    if (places.count() == 0) return;
    // Places are counted before the filter is asked, so leaving out a reference doesn't shift the
    // numbers of later ones. References with 6 and 4 places start at 0 and 6.
    const std::int64_t first = std::exchange(g.places, g.places + places.count());
    if (isLeftOut && isLeftOut(*r, g.source)) {
        others.insert(r);
        return;
    }
    const auto addPlaces = [&](lattice here, std::int64_t number) {
        strans own = placedAt(placed, here.pos, r->trans);
        // Must be asked before takeMove(), which removes the whole units: afterwards a cell that
        // is merely moved would pass as one left in place.
        const bool inPlace = asDrawn && here.count() == 1 && leavesInPlace(own.matrix);
        here.pos = takeMove(&own.matrix);
        const group* used = add(r->refCell, own, inPlace);
        if (!used || used->count == 0) return;
        const array a{used, here, here.around(used->box), number};
        g.box.add(a.box);
        g.count += used->count * here.count();
        g.arrays.push_back(a);
    };
    lattice mapped = places;
    // With whole steps the array stays one entry. Otherwise each member is added alone, numbered
    // by columns: in an array with ny 2, member (2, 1) gets first + 5.
    if (mapStep(placed.matrix, places.columnStep, &mapped.columnStep) &&
        mapStep(placed.matrix, places.rowStep, &mapped.rowStep))
        return addPlaces(mapped, first);
    // Turned by an odd angle, each member rounds its points differently.
    for (int i = 0; i < places.nx; i++)
        for (int j = 0; j < places.ny; j++)
            addPlaces({places.at(i, j), {}, {}, 1, 1}, first + std::int64_t(i) * places.ny + j);
}

void layerTree::flatten(const QRect& window, const placeSet* wanted) {
    if (root->arrays.empty() && window == everywhere()) return;
    group flat;
    if (window == everywhere()) {
        // Twice the size of a shape leaves room for the index. The test comes before the reserve,
        // which is exact because every shape is taken.
        constexpr double withIndex = 2 * sizeof(shape);
        if (double(root->count) * withIndex > double(system::freeMem())) throw std::bad_alloc();
        flat.shapes.reserve(root->count);
    }
    // Shapes of one group at the same place share one moved matrix instead of each adding its own
    // to `turns`.
    std::unordered_map<const strans*, std::unordered_map<std::uint64_t, const strans*>> placings;
    const auto placing = [&](const strans* turn, QPoint at) {
        const strans*& known = placings[turn][std::uint64_t(std::uint32_t(at.x())) << 32 | std::uint32_t(at.y())];
        if (known) return known;
        strans there = *turn;
        there.matrix.dx += at.x();
        there.matrix.dy += at.y();
        return known = &turns.emplace_back(there);
    };
    const auto take = [&](const shape& s, QPoint at) {
        check();
        // The window of flattenConnected() is the box around all it found, so shapes that merely
        // lie in between are dropped by the set.
        if (!rectangle::touches(s.boxAt(at), window) || (wanted && !wanted->contains({&s, at}))) return;
        shape placed = s;
        placed.box = moved(s.box, at);
        if (!at.isNull()) placed.placed = placing(s.placed, at);
        flat.shapes.push_back(placed);
    };
    each(*root, window, QPoint(0, 0), take, wanted != nullptr);
    flat.count = flat.shapes.size();
    // The places in `wanted` point to shapes of these groups, so they may go only after the walk.
    // `turns` stays, since the flat shapes use it.
    all.clear();
    setRoot(std::move(flat));
}

void layerTree::flattenConnected(const QRect& window) {
    buildIndexes();
    std::vector<place> found;
    placeSet taken;
    // Boxes decide here, not outlines. A place is appended only when the set didn't have it yet,
    // so the search ends even where shapes touch in a circle.
    const auto takeNear = [&](const QRect& box) {
        each(*root, box, {}, [&](const shape& s, QPoint at) {
            check();
            const place p{&s, at};
            if (rectangle::touches(p.box(), box) && taken.insert(p).second) found.push_back(p);
        });
    };
    takeNear(window);
    QRect reached = window;
    // `found` grows during the loop and may move its items, hence the index. If the window touches
    // A, A touches B and B touches C, all three are taken, one after the other.
    for (std::size_t i = 0; i < found.size(); i++) {
        const QRect box = found[i].box();
        takeNear(box);
        reached = rectangle::united(reached, box);
    }
    flatten(reached, &taken);
}
