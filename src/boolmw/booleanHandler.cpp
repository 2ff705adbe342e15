/*
 * Collects shapes for two groups, runs the engine on them and hands out or stores what comes of
 * it. Shapes go to the engine at once or, with the cache on, wait as copies until setCache() hands
 * them over, which perform() does before each operation. Results stay in the engine until they are
 * fetched, added to the current cell or turned into a group. The mutex is recursive because the
 * methods that lock it call each other.
 */
#include "boolmw/booleanHandler.h"

#include "boolmw/boolEngine2.h"
#include "boolmw/boolGraphList.h"
#include "database/abortCheck.h"
#include "database/cellEditing.h"
#include "database/outlines.h"
#include "database/polygon.h"
#include "design/layoutDesign.h"
#include "geometry/outlineExtent.h"

#include <unordered_map>

booleanHandler::booleanHandler() : engine(std::make_unique<boolEngine2>()) {
    connect(engine.get(), &boolEngine2::sendState, this, &booleanHandler::SetState);
    engine->setInternalMarge(3);
}

booleanHandler::booleanHandler(layoutDesign* d) : booleanHandler() { drawing = d; }

booleanHandler::booleanHandler(layoutDesign* d, razive* w) : booleanHandler(d) {
    window = w;
    engine->setKeepOrientation(true);
}

// Defined here, where boolEngine2 is a complete type: the header only declares it, and unique_ptr
// needs the whole type to delete it.
booleanHandler::~booleanHandler() = default;

void booleanHandler::enableCache() { cacheEnabled = true; }

// --- shapes for the groups

void booleanHandler::setGroup(GroupType g, pointArray* points) {
    const lock guard(mutex);
    group(g).given = true;
    if (cacheEnabled)
        group(g).cache.push_back(std::make_unique<polygon>(*points, short(-1), short(0)));
    else
        engine->addPointArray(g, points);
}

void booleanHandler::setGroup(GroupType g, element* e) {
    // Without the cache the element itself is handed over and so loses its selection; with it,
    // only the copy does. setElement() takes the lock itself.
    if (!cacheEnabled) return setElement(e, g);
    const lock guard(mutex);
    group(g).given = true;
    group(g).cache.emplace_back(e->copy());
}

void booleanHandler::setA(pointArray* points) { setGroup(GROUP_A, points); }
void booleanHandler::setB(pointArray* points) { setGroup(GROUP_B, points); }
void booleanHandler::setA(element* e) { setGroup(GROUP_A, e); }
void booleanHandler::setB(element* e) { setGroup(GROUP_B, e); }

// Closed: the first point comes again at the end. A QRect made from the points (0, 0) and (10, 10)
// gives a ring from 0 to 10, though its width() is 11.
static pointArray ringOf(QRect r) {
    return {r.bottomLeft(), r.bottomRight(), r.topRight(), r.topLeft(), r.bottomLeft()};
}

void booleanHandler::setA(QRect r) {
    pointArray ring = ringOf(r);
    setA(&ring);
}

void booleanHandler::setB(QRect r) {
    pointArray ring = ringOf(r);
    setB(&ring);
}

void booleanHandler::setElement(element* e, GroupType g) {
    const lock guard(mutex);
    group(g).given = true;
    handOver(e, g);
}

// Goes straight to the engine, also with the cache on, so setCache() knows no source to delete for
// it.
void booleanHandler::addA(pointArray points) {
    const lock guard(mutex);
    groupA.given = true;
    engine->addPointArray(GROUP_A, &points);
}

void booleanHandler::addB(pointArray points) {
    const lock guard(mutex);
    groupB.given = true;
    engine->addPointArray(GROUP_B, &points);
}

// Unlike addA() and addB(), this leaves the group's `given` as it is.
void booleanHandler::addPointArray(GroupType g, pointArray* points) {
    const lock guard(mutex);
    engine->addPointArray(g, points);
}

// What has no outline stays selected.
void booleanHandler::handOver(element* e, GroupType g) {
    if (!e->isBox() && !e->isPolygon() && !(e->isPath() && e->getWidth() > 0)) return;
    e->select = false;
    if (!e->isPolygon()) return engine->addElement(g, e);
    // Turned to one direction because with kept orientation a clockwise ring would take away
    // instead of give.
    pointArray outline = counterClockwise(e->getPolygon()->points);  // clean-up leaves very long ones as they are
    engine->addPointArray(g, &outline);
}

bool booleanHandler::handOverGroups() {
    boolGraphList& polygons = engine->polygons();
    // A count, since an iterator may not survive the adding. It is taken ahead of the layers, so
    // that an abort takes their polygons back as well.
    const std::ptrdiff_t before = polygons.end() - polygons.begin();
    if (!handOverLayers()) return false;
    abortCheck check;
    for (GroupType g : {GROUP_A, GROUP_B})
        for (const auto& e : group(g).cache) {
            if (check.isAborted()) {
                polygons.keepFirst(before);
                return false;
            }
            handOver(e.get(), g);
        }
    return true;
}

// The pointers belong to the caches and are good only until dropShapes().
std::vector<element*> booleanHandler::copiesOf(bool ofA, bool ofB) {
    std::vector<element*> copies;
    for (GroupType g : {GROUP_A, GROUP_B})
        if (g == GROUP_A ? ofA : ofB)
            for (const auto& e : group(g).cache)  // the cell of a reference may have gone since it was taken
                if (!e->depend() || drawing->validCell(e->depend())) copies.push_back(e.get());
    return copies;
}

// Tells which elements of the current cell they were made from.
static std::function<bool(element*)> sourcesOf(const std::vector<element*>& copies) {
    // The hash only narrows the search, identical() decides. Several copies may share one hash,
    // hence the multimap. It holds pointers, so the copies must outlive the returned function.
    std::unordered_multimap<unsigned int, element*> known;
    for (element* e : copies) known.emplace(hashInPlace(e), e);
    return [known = std::move(known)](element* e) {
        if (known.empty()) return false;
        const auto [first, last] = known.equal_range(hashInPlace(e));
        return std::any_of(first, last, [e](const auto& entry) { return entry.second->identical(e); });
    };
}

// Leaves `given` alone; callers reset it where the groups are used up.
void booleanHandler::dropShapes() {
    for (GroupType g : {GROUP_A, GROUP_B}) {
        group(g).cache.clear();
        group(g).layers.clear();
    }
}

void booleanHandler::setCache(bool delA, bool delB) {
    const lock guard(mutex);
    const bool isDone = handOverGroups();
    // Sources go only when all shapes have reached the engine: after an abort none is deleted. The
    // shapes are dropped last, as the copies are needed to find their sources.
    if (const auto copies = isDone && drawing ? copiesOf(delA, delB) : std::vector<element*>(); !copies.empty())
        deleteSources(copies);
    dropShapes();
}

// Few are found where they lie, without a look at the rest of a large cell.
void booleanHandler::deleteSources(const std::vector<element*>& copies) {
    constexpr std::size_t few = 2048;
    cell* const c = drawing->currentCell;
    // Starts with the whole chain of elements; up to 2048 copies narrow it to the places at their
    // lower corners, from 2049 on it stays.
    std::vector<chainPart> places{{c->firstElement, nullptr}};
    if (copies.size() <= few) {
        std::vector<QPoint> points;
        for (element* e : copies) points.push_back(paintedExtent(*e).lower);
        places = knownRows::found(c).at(points);
    }
    deleteIf(c, places, sourcesOf(copies));
    drawing->setModifyChanged();
}

void booleanHandler::replaceSources(bool ofA, bool ofB, int layer, cell* results) {
    const std::vector<element*> copies = copiesOf(ofA, ofB);
    drawing->prepareUndo();
    // The old shapes go before the new ones come, else a result identical to a source would be
    // deleted with it. The undo step has to be opened before both.
    if (!copies.empty()) deleteSources(copies);
    dropShapes();
    groupA.given = groupB.given = false;
    // The exchange leaves `results` without its elements, so that the chain has one owner only.
    drawing->currentCell->addElements(std::exchange(results->firstElement, nullptr));
    addResults(layer);
}

// --- operations

void booleanHandler::perform(BOOL_OP operation) {
    const lock guard(mutex);
    // Hands over what is cached and deletes nothing. Who wants the sources gone calls setCache()
    // with true beforehand; the caches are then already empty here.
    setCache(false, false);
    groupA.given = groupB.given = false;
    engine->Do_Operation(operation);
}

QList<pointArray> booleanHandler::get(BOOL_OP operation) {
    // Held over both steps, so that no other thread can take the results or start an operation in
    // between.
    const lock guard(mutex);
    perform(operation);
    return resultingPointArrays();
}

void booleanHandler::performAPlusB() { perform(OP_OR); }
void booleanHandler::performAMinusB() { perform(OP_A_SUB_B); }
void booleanHandler::performBMinusA() { perform(OP_B_SUB_A); }
void booleanHandler::performAMultiB() { perform(OP_AND); }
void booleanHandler::performAEorB() { perform(OP_EXOR); }
bool booleanHandler::failed() const { return engine->failed(); }

QList<pointArray> booleanHandler::getAPlusB() { return get(OP_OR); }
QList<pointArray> booleanHandler::getAMinusB() { return get(OP_A_SUB_B); }
QList<pointArray> booleanHandler::getBMinusA() { return get(OP_B_SUB_A); }
QList<pointArray> booleanHandler::getAMultiB() { return get(OP_AND); }
QList<pointArray> booleanHandler::getAExorB() { return get(OP_EXOR); }

// --- results

pointArray booleanHandler::getPointArray(bool* found) {
    const lock guard(mutex);
    return withLayers().getPointArray(found);
}

pointArray booleanHandler::getResultingPolygon() {
    const lock guard(mutex);
    groupA.given = groupB.given = false;
    return withLayers().getPointArray(nullptr);
}

QList<pointArray> booleanHandler::resultingPointArrays() {
    const lock guard(mutex);
    groupA.given = groupB.given = false;
    return withLayers().results();
}

void booleanHandler::addResult(const pointArray& ring, int layer) {
    auto* shape = new polygon(ring, short(layer), short(0));
    shape->select = true;
    drawing->currentCell->addElement(shape);
}

void booleanHandler::addResults(int layer) {
    // The engine tells with each call whether it found a ring. The test comes before the ring is
    // used, so what the last call returns is not added.
    bool more = true;
    for (pointArray ring = engine->getPointArray(&more); more; ring = engine->getPointArray(&more))
        addResult(ring, layer);
    drawing->setModifyAdded();
}

void booleanHandler::result() {
    if (!drawing) return;
    const lock guard(mutex);
    groupA.given = groupB.given = false;
    withLayers();
    addResults(drawing->activeLayer);
}

void booleanHandler::setResultToA() {
    const lock guard(mutex);
    // Set even if there are no results: an empty result is still a group that was given.
    groupA.given = true;
    withLayers().allToGroup(GROUP_A);
}

void booleanHandler::setResultToB() {
    const lock guard(mutex);
    groupB.given = true;
    withLayers().allToGroup(GROUP_B);
}

void booleanHandler::clean() {
    const lock guard(mutex);
    // A fresh group also resets `given`, which dropShapes() would not.
    groupA = {};
    groupB = {};
    engine->reset();
}

// What another thread has told arrives later: the design may have gone by then.
void booleanHandler::SetState(QString text) {
    // The pointer is passed to a static function before anything is read through it. Each call
    // that begins has to be ended below.
    if (quiet || !drawing || !layoutDesign::beginScriptCall(drawing)) return;
    drawing->tell("Boolean: " + text);
    scriptCalls::end(&drawing->scripts);
}

void booleanHandler::debug(int) {}

#include "moc_booleanHandler.cpp"
