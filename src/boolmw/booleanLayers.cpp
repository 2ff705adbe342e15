// Boolean operations whose input are whole layers of the design.

#include "boolmw/boolEngine2.h"
#include "boolmw/booleanHandler.h"
#include "boolmw/booleanThreadManager.h"
#include "boolmw/placedShapes.h"
#include "boolmw/tileOperation.h"
#include "database/cell.h"
#include "database/element.h"
#include "design/command.h"
#include "design/layoutDesign.h"
#include "setup/system.h"

#include <new>

// Both forward to addLayer(), which keeps a copy of the layer; the polygons reach the engine later
// through handOverLayers() or combineInTiles().
void booleanHandler::addLayerA(int layer) { addLayer(GROUP_A, layer); }
void booleanHandler::addLayerB(int layer) { addLayer(GROUP_B, layer); }

// What is placed often is kept once, until an operation runs.
bool booleanHandler::addLayer(GroupType g, int layer) {
    std::list<cell> cells;
    // Runs only once `drawing` is known to exist, since || stops at the first true operand. The
    // copy is made before the lock is taken, so a long walk doesn't hold up other callers. An
    // abort cuts it short without an exception, hence the question after it.
    const auto take = [&] { cells = layerCells(drawing->currentCell, layer).copy(g); };
    if (!drawing || !memorySuffices(take) || abortCheck::isAbortedNow()) return false;
    const lock guard(mutex);
    // Moving a std::list keeps the addresses of its cells, and references inside the copies point
    // at other cells of the same list.
    group(g).layers.push_back(std::move(cells));
    return group(g).given = true;
}

static void addPlaced(boolGraphList& polygons, GroupType g, const strans& trans, const layerCells& cells,
                      layoutDesign* design) {
    constexpr double bytesOfOne = 400;  // in the engine, while it grows
    // The count includes each shape at every place, so 10 million would need 4 GB. It is better to
    // fail here than halfway through adding.
    if (cells.top().sizes.count * bytesOfOne > double(system::freeMem())) throw std::bad_alloc();
    placedShapes shapes;
    shapes.collect(cells, trans, placedShapes::everywhere());
    // Reading the cells leaves out the rest on an abort without throwing. This ends the work
    // before a partial set reaches the polygons.
    abortCheck::now();
    constexpr std::size_t step = 100'000;
    // Counting from 1 lets the last shape end a step too: 250,000 shapes are told at 100,000,
    // 200,000 and 250,000.
    for (std::size_t i = 1, count = shapes.items.size(); i <= count; i++) {
        shapes.addTo(polygons, g, shapes.items[i - 1]);
        if (i % step != 0 && i != count) continue;
        if (design) design->tell(QString("Boolean: %1/%2").arg(i).arg(count));
        abortCheck::now();
    }
}

bool booleanHandler::add(GroupType g, strans trans, cell* c, int layer) {
    const lock guard(mutex);
    boolGraphList& polygons = engine->polygons();
    // Kept as a number for keepFirst(), which drops what was half added. `complete` is set as the
    // last step, so an abort and full memory both leave it false.
    const std::ptrdiff_t before = polygons.end() - polygons.begin();
    bool complete = false;
    memorySuffices([&] {
        try {
            addPlaced(polygons, g, trans, layerCells(c, layer), drawing);
            complete = true;
        } catch (const workAborted&) {
        }
    });
    if (!complete) polygons.keepFirst(before);
    return complete;
}

bool booleanHandler::handOverLayers() {
    boolGraphList& polygons = engine->polygons();
    const std::ptrdiff_t before = polygons.end() - polygons.begin();
    // All or nothing: if one layer fails, those handed over before it are taken back too.
    // addLayer() numbered the layer of the copies like their group, so g serves as both.
    for (GroupType g : {GROUP_A, GROUP_B})
        for (std::list<cell>& cells : group(g).layers)
            if (!add(g, strans(), &cells.front(), g)) {
                polygons.keepFirst(before);
                return false;
            }
    return true;
}

// For those who take polygons out, or over to another group, without an operation.
boolEngine2& booleanHandler::withLayers() {
    if (handOverLayers())
        for (GroupType g : {GROUP_A, GROUP_B}) group(g).layers.clear();
    return *engine;
}

void booleanHandler::addRegion(int layer, QPoint p1, QPoint p2, bool toA, cell* c) {
    placedShapes shapes;
    extent window;
    window.add(p1);
    window.add(p2);
    shapes.collect(layerCells(c, layer), strans(), window);
    for (const placedShapes::item& i : shapes.items) {
        pointArray outline = shapes.outline(i);
        toA ? setA(&outline) : setB(&outline);
    }
}

QString booleanHandler::warningAbout(const QString& operation) {
    const QStringList names = tileOperation::names();
    if (names.contains(operation)) return {};
    return tr("\"%1\" is no operation: the result is A+B. There are %2").arg(operation, names.join(", "));
}

void booleanHandler::boolOnLayer(int layerA, int layerB, int resultLayer, QString operation, int nx, int ny,
                                 int mergeMode) {
    if (!drawing) return;
    booleanThreadManager tiles;
    tiles.setSource(drawing->currentCell, layerA, layerB);
    tiles.setDest(drawing->currentCell, resultLayer);
    constexpr frameBorder borders[] = {frameMergeFitting, frameNoMerge, frameMergeAll};  // as the user chooses
    // The enum is ordered differently from the user's numbers: 1 is frameNoMerge, 2 is
    // frameMergeAll, and 0 or a number out of range, such as 7, is frameMergeFitting.
    tiles.setFrame(nx, ny, borders[mergeMode == 1 || mergeMode == 2 ? mergeMode : 0]);
    // Asked before the run, because afterwards the results themselves can lie on that layer.
    const bool isAbove = drawing->currentCell->useLayer(resultLayer);
    const elementList* const before = drawing->currentCell->firstElement;
    run(tiles, operation);
    if (drawing->currentCell->firstElement == before) return;
    drawing->setModifyAdded();
    if (isAbove && !tiles.failed())
        drawing->tell(
            tr("Boolean: complete. The result lies above the shapes that layer %1 had before.").arg(resultLayer));
}

void booleanHandler::run(booleanThreadManager& tiles, const QString& operation) {
    // A direct connection calls tell() in the thread that emits, so progress doesn't wait for an
    // event loop while doOperation() blocks.
    connect(
        &tiles, &booleanThreadManager::showMessage, this, [this](const QString& text) { drawing->tell(text); },
        Qt::DirectConnection);
    memorySuffices([&] {
        tiles.doOperation(operation);
        // doOperation() catches bad_alloc itself and leaves a flag; throwing again lets
        // memorySuffices() see it.
        if (tiles.memoryRanOut()) throw std::bad_alloc();
    });
}

bool booleanHandler::isForTiles() {
    std::size_t shapes = 0;
    for (GroupType g : {GROUP_A, GROUP_B}) {
        shapes += group(g).cache.size();
        for (std::list<cell>& cells : group(g).layers) {
            cells.front().paintedExtent();
            shapes += cells.front().shapeCount;
        }
    }
    // combineInTiles() takes just the caches and layers, so polygons already in the engine would
    // be missing from its result.
    return shapes > shapesAtOnce && engine->polygons().isEmpty();
}

// The groups lie on two layers of one cell then.
bool booleanHandler::combineInTiles(const char* operation, int layer, cell* results) {
    cell both;
    for (GroupType g : {GROUP_A, GROUP_B}) {
        for (std::list<cell>& cells : group(g).layers) both.addCellref(&cells.front(), {});
        for (const auto& e : group(g).cache)
            if (!e->depend()) both.addElement(e->copy())->layerNum = g;
    }
    booleanThreadManager tiles;
    tiles.setSource(&both, GROUP_A, GROUP_B);
    tiles.setDest(results, layer);
    // Zero leaves the number of tiles open, and frameMergeAll joins results across the cuts.
    tiles.setFrame(0, 0, frameMergeAll);
    tiles.setInternalMarge(engine->GetInternalMarge());
    run(tiles, operation);
    return !tiles.failed();
}
