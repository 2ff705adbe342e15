// Boolean operations whose input are whole layers of the design.

#include "boolmw/boolEngine2.h"
#include "boolmw/booleanHandler.h"
#include "boolmw/booleanThreadManager.h"
#include "boolmw/parallelJobs.h"
#include "boolmw/placedShapes.h"
#include "boolmw/tileOperation.h"
#include "boolmw/tiledRun.h"
#include "database/cell.h"
#include "design/command.h"
#include "design/layoutDesign.h"
#include "setup/system.h"

#include <cmath>
#include <new>

void booleanHandler::addLayerA(int layer) { addLayer(GROUP_A, layer); }
void booleanHandler::addLayerB(int layer) { addLayer(GROUP_B, layer); }

// What is placed often is kept once, until an operation runs.
bool booleanHandler::addLayer(GroupType g, int layer) {
    std::list<cell> cells;
    const auto take = [&] { cells = layerCells(drawing->currentCell, layer).copy(g); };
    if (!drawing || !memorySuffices(take) || abortCheck::isAbortedNow()) return false;
    const lock guard(mutex);
    group(g).layers.push_back(std::move(cells));
    return group(g).given = true;
}

static void addPlaced(boolGraphList& polygons, GroupType g, const strans& trans, const layerCells& cells,
                      layoutDesign* design) {
    constexpr double bytesOfOne = 400;  // in the engine, while it grows
    if (cells.top().sizes.count * bytesOfOne > double(system::freeMem())) throw std::bad_alloc();
    placedShapes shapes;
    shapes.collect(cells, trans, placedShapes::everywhere());
    abortCheck::now();
    constexpr std::size_t step = 100'000;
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

static constexpr QLatin1String oddOverlap("A xor");

QString booleanHandler::warningAbout(const QString& operation) {
    const QStringList names = QStringList(oddOverlap) + tileOperation::names();
    if (names.contains(operation)) return {};
    return tr("\"%1\" is no operation: the result is A+B. There are %2").arg(operation, names.join(", "));
}

void booleanHandler::boolOnLayer(int layerA, int layerB, int resultLayer, QString operation, int nx, int ny,
                                 int mergeMode) {
    if (!drawing) return;
    if (operation == oddOverlap) {
        memorySuffices([&] { addOddOverlap(layerA, resultLayer, nx, ny); });
        return;
    }
    booleanThreadManager tiles;
    tiles.setSource(drawing->currentCell, layerA, layerB);
    tiles.setDest(drawing->currentCell, resultLayer);
    constexpr frameBorder borders[] = {frameMergeSmall, frameNoMerge, frameMergeAll};  // as the user chooses among them
    if (mergeMode < 3) tiles.setFrame(nx, ny, borders[std::max(0, mergeMode)]);
    const elementList* const before = drawing->currentCell->firstElement;
    run(tiles, operation);
    if (drawing->currentCell->firstElement != before) drawing->setModifyAdded();
}

void booleanHandler::run(booleanThreadManager& tiles, const QString& operation) {
    connect(
        &tiles, &booleanThreadManager::showMessage, this, [this](const QString& text) { drawing->tell(text); },
        Qt::DirectConnection);
    memorySuffices([&] {
        tiles.doOperation(operation);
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
    tiles.setFrame(0, 0, frameMergeAll);
    tiles.setInternalMarge(engine->GetInternalMarge());
    run(tiles, operation);
    return !tiles.failed();
}

namespace {

// Tiles that hold some 10000 shapes each. 0 leaves a number open.
void chooseTiles(double shapes, double width, double height, int* nx, int* ny) {
    const double tiles = shapes / 10000, ratio = width / height;
    if (*nx == 0) *nx = truncate(*ny == 0 ? std::sqrt(tiles * ratio) : tiles * ratio / *ny);
    *nx = std::clamp(*nx, 1, tileGrid::most);
    if (*ny == 0) *ny = truncate(tiles / ratio / *nx);
    *ny = std::clamp(*ny, 1, tileGrid::most);
}

}  // namespace

// What an odd number of shapes covers, in one piece for each tile.
void booleanHandler::addOddOverlap(int layer, int resultLayer, int nx, int ny) {
    extent all;
    unsigned long long count = 0;
    drawing->currentCell->paintInfoGet(&all.lower, &all.upper, &count);
    if (all.isEmpty()) return;
    const std::int64_t width = std::int64_t(all.upper.x()) - all.lower.x(),
                       height = std::int64_t(all.upper.y()) - all.lower.y();
    if (width == 0 || height == 0) return;
    chooseTiles(double(count), double(width), double(height), &nx, &ny);
    const tileGrid grid(QPoint(saturatedSum(all.lower.x(), -1), saturatedSum(all.lower.y(), -1)), nx, ny,
                        width / nx + nx + 1, height / ny + ny + 1);
    layerCells cells(drawing->currentCell, layer);
    cells.buildIndexes();

    std::vector<shapeChain> results(grid.count());
    const auto combine = [&](int tile) {
        if (tiledRun::memoryIsShort()) throw std::bad_alloc();
        placedShapes shapes;
        shapes.collect(cells, strans(), grid.boxOf(tile));
        boolEngine odd;
        odd.setWindow(grid.tile(tile));
        for (const placedShapes::item& i : shapes.items) shapes.addTo(odd.polygons(), GROUP_A, i);
        odd.oddOverlap();
        if (odd.memoryRanOut()) throw std::bad_alloc();
        if (odd.failed()) throw std::exception();
        for (const pointArray& ring : odd.results()) results[tile].add(ring, resultLayer);
    };
    const auto tell = [&](int k) { drawing->tell(QString("Boolean: %1/%2").arg(k - 1).arg(grid.count())); };
    memoryJobs jobs;
    const bool complete = jobs.run(grid.count(), system::getProcessors(), combine, tell);
    if (jobs.memoryRanOut()) throw std::bad_alloc();
    if (!abortCheck::isAbortedNow()) {
        for (shapeChain& tile : results) drawing->currentCell->addElements(tile.take());
        drawing->setModifyAdded();
    }
    drawing->tell(complete ? QStringLiteral("Boolean: complete")
                           : tr("Boolean: failed, a part of the result is missing"));
}
