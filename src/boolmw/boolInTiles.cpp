// What an engine does with very many polygons: it works on all processors, tile by tile.

#include "boolmw/boolEngine.h"
#include "boolmw/boolLink.h"
#include "boolmw/parallelJobs.h"
#include "boolmw/tilePieces.h"
#include "boolmw/tiledRun.h"
#include "database/abortCheck.h"
#include "geometry/placing.h"
#include "setup/system.h"

#include <algorithm>
#include <limits>
#include <new>
#include <optional>
#include <stdexcept>
#include <vector>

namespace {

using ring = boolGraphList::ring;

extent around(const boolGraphList& list, const ring& r) {
    extent box;
    for (const boolNode* n = list.corners(r); n != list.corners(r) + r.count; n++) {
        const auto below = [](std::int64_t v) { return saturate(v >> 16); };
        const auto above = [](std::int64_t v) { return saturate((v + point64::unit - 1) >> 16); };
        box.add(QPoint(below(n->at.x), below(n->at.y)));
        box.add(QPoint(above(n->at.x), above(n->at.y)));
    }
    return box;
}

// The rings of several lists, the topmost first, those that reach equally high from the right.
void gather(const std::vector<boolGraphList>& lists, boolGraphList* all) {
    struct place {
        std::int64_t top, x;
        const boolGraphList* in;
        const ring* r;
    };
    std::vector<place> order;
    for (const boolGraphList& list : lists)
        for (const ring& r : list) {
            place p{std::numeric_limits<std::int64_t>::min(), 0, &list, &r};
            for (std::size_t i = 0; i < r.count; i++) {
                const point64 a = list.corners(r)[i].at, b = list.corners(r)[i + 1 == r.count ? 0 : i + 1].at;
                const std::int64_t top = std::max(a.y, b.y), x = std::min(a.x, b.x);
                if (top > p.top || (top == p.top && x > p.x)) p = {top, x, &list, &r};
            }
            order.push_back(p);
        }
    std::stable_sort(order.begin(), order.end(),
                     [](const place& a, const place& b) { return a.top != b.top ? a.top > b.top : a.x > b.x; });
    for (const place& p : order) all->add(GROUP_A, *p.in, *p.r);
}

// Nothing where tiles would be no faster.
std::optional<tileGrid> tilesFor(const boolGraphList& input, const std::vector<extent>& boxes) {
    shapeSizes sizes;
    extent all;
    for (const extent& box : boxes) {
        sizes.add(box);
        all.add(box);
    }
    const tileGrid grid(rectOf(all), sizes, 0, 0);
    // A large polygon is looked at as a whole in each of its tiles.
    double corners = 0, seen = 0;
    for (std::size_t i = 0; i < boxes.size(); i++) {
        corners += double(input.begin()[i].count);
        seen += double(input.begin()[i].count) * double(grid.tilesOf(boxes[i]).count());
    }
    return grid.count() == 1 || seen > 3 * corners ? std::nullopt : std::optional(grid);
}

// For each tile the numbers of the boxes that touch it.
std::vector<std::vector<int>> distribute(const std::vector<extent>& boxes, const tileGrid& grid) {
    std::vector<std::vector<int>> near(grid.count());
    for (std::size_t i = 0; i < boxes.size(); i++)
        grid.each(grid.tilesOf(boxes[i]), [&](int tile) { near[tile].push_back(int(i)); });
    return near;
}

// Jobs of which none may fail.
void work(int count, const std::function<void(int)>& job, const std::function<void(int)>& started) {
    memoryJobs jobs;
    if (jobs.run(count, system::getProcessors(), job, started)) return;
    abortCheck::now();
    if (jobs.memoryRanOut()) throw std::bad_alloc();
    throw std::runtime_error("a tile failed");
}

}  // namespace

// Uses up the input. False: it would be no faster, and the input is still there.
bool boolEngine::runInTiles(boolGraphList& input, const std::function<bool(windings)>& isResult) {
    if (m_atOnce || m_holesApart || m_window || !input.parts.empty() || input.end() - input.begin() < manyPolygons)
        return false;
    std::vector<extent> boxes;
    for (const ring& r : input) boxes.push_back(around(input, r));
    const std::optional<tileGrid> chosen = tilesFor(input, boxes);
    if (!chosen) return false;
    const tileGrid& grid = *chosen;
    std::vector<std::vector<int>> near = distribute(boxes, grid);
    const auto tell = [this](int count) {
        return [this, count](int k) { SetState(QString("%1/%2").arg(k).arg(count)); };
    };

    std::vector<boolGraphList> complete(grid.count());
    std::vector<cutResults> cut(grid.count());
    const auto combine = [&](int tile) {
        if (tiledRun::memoryIsShort()) throw std::bad_alloc();
        boolEngine engine;
        engine.setWindow(grid.tile(tile));
        engine.setKeepOrientation(m_keepOrientation);
        for (int i : near[tile]) {
            const ring& r = input.begin()[i];
            engine.polygons().add(r.group, input, r);
        }
        near[tile] = {};
        engine.run(isResult);
        const int i = tile / grid.ny, j = tile % grid.ny;
        for (const ring& r : engine.polygons())
            if (tilePieces::leaves(grid, {i, i, j, j}, engine.polygons(), r))
                cut[tile].add(tile, engine.polygons(), r);
            else
                complete[tile].add(GROUP_A, engine.polygons(), r);
    };
    work(grid.count(), combine, tell(grid.count()));
    input = {};  // the results need the memory

    tilePieces pieces(grid);
    for (const cutResults& c : cut) pieces.add(c);
    const std::vector<tilePieces::group> groups = pieces.groups();
    complete.resize(complete.size() + groups.size());
    const auto join = [&](int g) {
        boolEngine engine;
        engine.m_atOnce = true;  // or strips that hang together at one end would be cut again and again
        for (const tilePieces::piece& p : groups[g]) engine.polygons().add(GROUP_A, p.in->rings, p.ring());
        if (groups[g].size() > 1) engine.run([](windings w) { return w.a != 0; });
        std::swap(complete[grid.count() + g], engine.polygons());
    };
    work(int(groups.size()), join, tell(int(groups.size())));
    gather(complete, m_graphlist.get());
    return true;
}
